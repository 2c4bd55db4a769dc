namespace Mewkin2.Net;

/// <summary>The collection-book entries that an action advanced.</summary>
[Serializable]
public class UserResearchProgress
{
    public ResearchNotification[]? Notifications;
}

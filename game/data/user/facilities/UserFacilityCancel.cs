namespace Mewkin2.Net;

/// <summary>How often the player may still cancel a production.</summary>
[Serializable]
public class UserFacilityCancel
{
    public int CancelCount;
    public DateTime NextResetAt;
    public int MaxCancelCount;

    /// <summary>What won't be made. Of all that was ordered, the server alone knows what is done already.</summary>
    public string[]? UserFacilityCreationIds;
}

namespace Mewkin2.Net;

[Serializable]
public partial class UserSearchingIndex
{
    /// <summary>The code that the player gives to others.</summary>
    public string UserCode;

    /// <summary>The id that the player quotes to support.</summary>
    public string SupportId;
}

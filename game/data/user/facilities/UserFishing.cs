namespace Mewkin2.Net;

/// <summary>The player's fishing spot, which the game treats as a facility.</summary>
[Serializable]
public partial class UserFishing
{
    public string UserFishingId;
    public int FishingId;
    public int Level;
    public UserCharaAssignment[]? UserCharaAssignment;
}

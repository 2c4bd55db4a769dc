namespace Mewkin2.Net;

/// <summary>The puzzle tickets that the player holds of one kind.</summary>
[Serializable]
public partial class UserPuzzlePass : IServerData<string>
{
    public string UserPuzzlePassId;
    public int PuzzlePassId;
    public int Amount;
    public int ClearCount;
    public DateTime LastObtainedAt;

    public string GetKey() => UserPuzzlePassId;
}

using Mewkin2.Net;
using Mewkin2.Puzzle;

namespace Mewkin2;

/// <summary>What is kept of a game until the server has heard of its end, one for each area.</summary>
[Serializable]
public sealed class PuzzleSaveData
{
    public static string Key => $"PuzzleSaveData_Key_{ServerDataManager.I.User?.CurrentAreaId}";

    /// <summary>With the board as the server dealt it last: beginning anew returns there, wherever the game stands.</summary>
    public PuzzleStartResponse StartResponse = null!;

    public UserPuzzlePass SelectedPass = null!;

    /// <summary>Flat, column by column; empty before the first move.</summary>
    public int[] MapData = [];

    /// <summary>Empty until the board is open: the ticket is used, and the game begins when the player comes back.</summary>
    public int[] InitialMapData = [];
    public int[] UniqueIds = [];
    public int Score;
    public int RewardCoinCount;
    public Reward[] RewardItems = [];
    public int CurrentRetryCount;
    public int CurrentStep;
    public int[] SkillUsableCounts = [];
    public PuzzleProcess[] Process = [];
    public PuzzleLocalProcess[] LocalProcess = [];
    public bool IsFinish;
    public bool IsAllDelete;

    /// <summary>What the wheel of fortune shows in this game.</summary>
    public int RandomSeed;

    /// <summary>No move has been made on the board that was dealt.</summary>
    public void ForgetMoves()
    {
        MapData = [];
        UniqueIds = [];
        Process = [];
        LocalProcess = [];
        Score = 0;
        RewardCoinCount = 0;
        RewardItems = [];
        IsFinish = false;
        IsAllDelete = false;
    }
}

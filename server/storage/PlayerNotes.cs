// Players' files know these classes and their fields by name: what is renamed here is lost to whoever has it.

namespace Server;

/// <summary>Something that stands on the island: where, and what it is.</summary>
[Serializable]
public sealed class Placement
{
    public AreaPositionObjectType Type;
    public int AreaId;

    /// <summary>The player's record of a facility or a decoration; the table's number of anything else.</summary>
    public string Id = "";

    public PositionInfo Position = new();

    /// <summary>When the decoration last gave a reward, or was put there.</summary>
    public DateTime RewardedAt;
}

/// <summary>How far a mission is.</summary>
[Serializable]
public sealed class MissionState
{
    public int MissionId;
    public UserMissionStatus Status = UserMissionStatus.InProgress;
    public int Count;
    public bool New = true;
    public DateTime ReceivedAt;

    /// <summary>When a daily mission starts anew.</summary>
    public DateTime EndAt;

    /// <summary>Who has told the player of it, if somebody has.</summary>
    public string UserCharaId = "";
}

/// <summary>What somebody wished for on a day, or in a week, that is over.</summary>
[Serializable]
public sealed class PastWish
{
    public const int Most = 100;

    public MissionState State = new();
}

/// <summary>An object that the player tapped on the field.</summary>
[Serializable]
public sealed class SpawnState
{
    public string InstanceId = "";
    public int SpawnObjectId, AreaId;
    public int Taps;
    public DateTime FirstSeenAt;
}

/// <summary>When something happened in an area.</summary>
[Serializable]
public sealed class AreaDate
{
    public int AreaId;
    public DateTime At;
}

/// <summary>What the server remembers of the player beside the records.</summary>
[Serializable]
public sealed class Diary
{
    public DateTime RegisteredAt;
    public DateTime WeedsGrownAt;

    /// <summary>The same for each area where some have come up since; elsewhere the date above holds.</summary>
    public AreaDate[]? WeedsGrownIn;

    /// <summary>What was hidden on the islands, by its kind, whether it has been found or not.</summary>
    public List<int> Buried = [];

    /// <summary>Coins that came to lie at decorations until then have been picked up.</summary>
    public DateTime CoinsFoundUpTo;

    /// <summary>How often the player has found something at a plaything.</summary>
    public int Finds;

    public int Cancelled;
    public DateTime CancelledResetAt;

    // The card of the gifts for coming back.
    public DateTime StampedAt;
    public int Stamps;

    /// <summary>The days that had one, the latest last.</summary>
    public List<int> StampedDays = [];

    // What the pages of the news looked like at the last visit.
    public string NewsRead = "", ImportantNewsRead = "";

    // When listening teaches something again, the talks so far, which they were (the latest last), and the stories.
    public DateTime[]? ListenAgainAt;
    public int Heard;
    public List<string> Thoughts = [];
    public int LastStory;
    public bool HasHeardAllStories;
    public DateTime NextStoryAt;

    // The day on which the player last had time for a Mewkin, and those who have had their share of it.
    public int VisitedOn;
    public List<string> Visited = [];

    /// <summary>The player has turned the drum of a lottery.</summary>
    public bool HasDrawn;

    // The lines of the profile.
    public int Made;
    public int Weeded;
    public int Tapped;
    public int Served;
    public int Granted;

    /// <summary>Friends who live elsewhere now.</summary>
    public int Parted;
}

/// <summary>One from the mayor.</summary>
[Serializable]
public sealed class Letter
{
    public string Id = "";
    public string Words = "";

    /// <summary>What the player had written to him.</summary>
    public string About = "";

    public DateTime ArrivesAt;
    public bool IsRead;

    /// <summary>The game knows that it is there.</summary>
    public bool IsTold;
}

/// <summary>When the player last asked for something: who comes back earlier than that has a clock that was set back.</summary>
[Serializable]
public sealed class LastSeen
{
    public DateTime At;

    public List<ClockFall> Falls = [];

    // Older versions knew of one only.
    public DateTime Reached, WentBackTo;
}

/// <summary>The clock went back: until it reaches again what it had reached, it may be behind.</summary>
[Serializable]
public sealed class ClockFall
{
    public DateTime From, To;

    /// <summary>When the player had come, by the clock of before.</summary>
    public DateTime RegisteredAt;
}

/// <summary>The puzzle that the player is at, one for each area.</summary>
[Serializable]
public sealed class PuzzleGame
{
    public string Id = "";
    public int AreaId = Arrival.FirstArea;
    public int PassId;
    public PuzzleBoard Board = new();

    // These are for problems.
    public int BoardNumber;
    public int Steps;
    public int Retries;

    /// <summary>The helpers that were paid for, in their order.</summary>
    public List<int> Skills = [];
}

/// <summary>How often the player has solved one of the problems.</summary>
[Serializable]
public sealed class SolvedPuzzle
{
    public int BoardNumber;
    public int Count;
}

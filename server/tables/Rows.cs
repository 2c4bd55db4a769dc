using Mewkin2.Puzzle;

namespace Server;

public class RecipeRow : Recipe
{
    /// <summary>What the player learns by one run.</summary>
    public int Exp;
}

public class TutorialRow : Tutorial
{
    /// <summary>What the player can use from the end of this lesson on.</summary>
    public GameFeature[] Features = [];
}

public class MewkinRow : Chara
{
    /// <summary>The thing that it likes best.</summary>
    public int FavoriteItemId;

    /// <summary>What it likes to say.</summary>
    public string Phrase = "";

    /// <summary>The same in another coat, under another name; only where the first one is about these.</summary>
    public string OtherPhrase = "";

    /// <summary>How good it is at each kind of work, from 0 to 100, in the order of <see cref="CharaParam"/>.</summary>
    public int[] Talents = [];

    public UserCharaParamView[] Params => View(static talent => talent);

    /// <summary>As good as it could ever get.</summary>
    public UserCharaParamView[] LimitParams => View(static talent => Math.Min(talent / Star * Star + 2 * Star, BestTalent));

    const int Star = CharaParamSetting.OneLevelPoint, BestTalent = 100;

    UserCharaParamView[] View(Func<int, int> level)
        => [.. Talents.Select((talent, i) => new UserCharaParamView { Id = i + 1, Level = level(talent) })];
}

/// <summary>A story, and who has a part in it.</summary>
public class StoryRow : Conversation
{
    public int[] Cast = [];
}

/// <summary>A lawn, and the cells on it.</summary>
public class ParkRow : Park
{
    public int Columns;
    public int Rows;
}

/// <summary>A ticket, and the boards that it stands for.</summary>
public class PuzzlePassRow : PuzzlePass
{
    public int Columns;
    public int Rows;

    /// <summary>How many pieces are of the kind that the ticket is about.</summary>
    public int Main;

    /// <summary>How many other kinds there are; one of them is coins.</summary>
    public int Others;

    /// <summary>Raises what the main pieces bring.</summary>
    public double Worth = 1;

    // Problems only
    public int Moves;
    public int SpareMoves;
    public int Retries;
    public int RubyForRetry;
    public Reward? Reward;
    public Reward? FailReward;

    /// <summary>Coins are worth no more points for being what the ticket is about.</summary>
    public int? GetScoredPiece(GameTables tables)
        => tables.PuzzlePiece(MainPuzzlePieceId).IsMain(MainPuzzlePieceId) ? MainPuzzlePieceId : null;

    /// <summary>Coins first, and then those that bring nothing.</summary>
    public IEnumerable<int> OtherPieceIds(GameTables tables) => tables.Fixed.PuzzlePiece!
        .Where(piece => piece.PuzzlePieceId != MainPuzzlePieceId
            && (piece.PuzzlePieceType == PuzzlePieceType.Other || piece.PuzzlePieceType == PuzzlePieceType.Coin && !IsProblem))
        .OrderByDescending(static piece => piece.PuzzlePieceType == PuzzlePieceType.Coin)
        .Select(static piece => piece.PuzzlePieceId).Take(Others);
}

static class Homes
{
    /// <summary>Some houses belong to one area, others may stand anywhere.</summary>
    public static bool IsIn(this Facility kind, int areaId) => kind.AreaId == 0 || kind.AreaId == areaId;
}

public class LureRewardRow : LureReward
{
    /// <summary>What weighs twice as much bites twice as often.</summary>
    public int Weight;
}

public class ExpeditionRow : Expedition
{
    /// <summary>What the player learns from those who come back.</summary>
    public int Exp;
}

public class ExpeditionRewardRow : ExpeditionReward
{
    public int Amount = 1;

    /// <summary>What weighs twice as much is found twice as often.</summary>
    public int Weight;
}

/// <summary>What reaching a level brings on any island; <see cref="GameTables.RewardsOf"/> leaves out what belongs to others.</summary>
public class PlayerLevel
{
    public int Level;

    /// <summary>The experience that this level takes; 0 for the last one.</summary>
    public int NextExp;

    public string TopMessage = "";
    public Reward[] Rewards = [];
}

/// <summary>What is told of a level on an island of which something else is true.</summary>
public class LevelTitle
{
    public int AreaId;
    public int Level;
    public string Message = "";
}

public class Mission
{
    public int MissionId;
    public MissionCategory Category = MissionCategory.Fixed;
    public int AreaId = Arrival.FirstArea;
    public string Name = "";
    public MissionGoal Goal;

    /// <summary>The item, facility or whatever else the goal is about; 0 for any.</summary>
    public int Target;

    public int Count = 1;
    public int OpenLevel = 1;

    /// <summary>The mission that must be done and paid before.</summary>
    public int After;

    /// <summary>Each place of the day has one mission at a time, counted from 1.</summary>
    public int DailyPlace;

    /// <summary>Belongs to a feast and comes back with it; 0 for all others.</summary>
    public int Feast;

    /// <summary>How many days into the feast it begins.</summary>
    public int FeastDay;

    /// <summary>It begins when somebody has told the player of it, and ends with thanks. Both talks are named after it.</summary>
    public bool IsTold;

    /// <summary>Of what is to be repaired on the island.</summary>
    public string Icon = "";

    public Reward[] Rewards = [];
    public string Hint = "";
    public TransitionDestinationType Way;
    public string WayTo = "";
}

/// <summary>They take turns, a week each.</summary>
public class Feast
{
    public int FeastId;
    public string Name = "";

    /// <summary>What the news says of it.</summary>
    public string Story = "";

    /// <param name="week">The one of the clock, or one to come.</param>
    public static Feast Of(GameTables tables, int week) => tables.Feasts[week % tables.Feasts.Length];
}

public enum MissionGoal
{
    Make,
    Work,
    Build,
    LevelUp,
    Assign,
    Decorate,
    Dress,
    Meet,
    Clear,
    Tap,
    Level,
    Mission,
    Deliver,

    // Customers served, puzzles solved, things bought, places repaired, ships and expeditions sent off, lots drawn.
    Serve,
    Puzzle,
    Buy,
    Repair,
    Ship,
    Explore,
    Lottery,

    /// <summary>To what a Mewkin tells.</summary>
    Listen,
}

/// <summary>Grows on free ground.</summary>
public class Weed : RemovalObject
{
    public Reward[] Rewards = [];

    /// <summary>How often it comes up, beside the others of its area; 0 for what lies there from the start only.</summary>
    public int Weight = 1;

    /// <summary>Where it grows already when a player comes to the area for the first time.</summary>
    public PositionInfo[] First = [];
}

/// <summary>Lies on the island from the start.</summary>
public class Rubble : DismantlingObject
{
    public int Exp;
    public Reward[] Rewards = [];

    /// <summary>The same, on these cells.</summary>
    public Rubble On(PositionInfo[] cells)
    {
        var lying = (Rubble)MemberwiseClone();
        lying.UsePositionInfos = cells;
        return lying;
    }
}

/// <summary>
/// What a player finds on coming to an area for the first time: a thing to own and, with a position, to see in its place.
/// </summary>
public class Gift : Reward
{
    public int AreaId = Arrival.FirstArea;

    /// <summary>The level of the player there with which it comes instead.</summary>
    public int Level;

    public PositionInfo? Position;
}

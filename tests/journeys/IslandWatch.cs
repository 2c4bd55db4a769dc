using System.Numerics;
using Engine.Physics;

namespace Journeys.Tests;

/// <summary>Looks at everybody on the island once a second, and writes down who seems to be in trouble.</summary>
sealed class IslandWatch
{
    /// <summary>Nobody needs so many seconds for anything.</summary>
    const int LongestDeed = 150, LongestHalt = 20, ShortestTrouble = 10;

    const float Edge = 80f, Width = 0.3f;

    sealed class Note
    {
        public Vector3 Place;
        public string Deed = "";
        public int Same, Halt, InWall, Doubled, Lost;
    }

    readonly Dictionary<MewkinBase, Note> notes = [];
    readonly List<FacilityControl> houses = FieldManager.I.CurrentArea!.GetFacilityAll();

    /// <summary>How many stood around each house in the last seconds.</summary>
    readonly int[][] crowds;

    public IslandWatch() => crowds = [.. houses.Select(static _ => new int[ShortestTrouble])];

    /// <summary>What they did, and for how many seconds all together.</summary>
    public SortedDictionary<string, int> Deeds { get; } = [];

    public List<string> Troubles { get; } = [];

    /// <summary>The most who ever stayed around one house. For a moment, many more may happen to pause there.</summary>
    public int LargestCrowd { get; private set; }

    public void Look(int second)
    {
        var charas = ServiceLocator<ICharaManager>.Instance;
        MewkinBase[] mewkins = [.. charas.GetAllPlayerMewkin(), .. charas.GetAllNPCMewkinByState(NPCMewkin.State.Idle)];
        foreach (var mewkin in mewkins)
        {
            if (!notes.TryGetValue(mewkin, out var note))
                notes.Add(mewkin, note = new Note());
            var (here, deed) = (mewkin.CachedTransform.Position, DeedOf(mewkin));
            Deeds[deed] = Deeds.GetValueOrDefault(deed) + 1;
            var isWalking = mewkin.MoveControl is { IsMove: true, IsMovePause: false };
            // Whoever has a wish waits for the player as long as it takes.
            note.Same = deed == note.Deed && here == note.Place && mewkin.Call is null ? note.Same + 1 : 0;
            note.Halt = isWalking && here == note.Place ? note.Halt + 1 : 0;
            (note.Place, note.Deed) = (here, deed);
            Tell(note.Same == LongestDeed, "is stuck");
            Tell(note.Halt == LongestHalt, "walks on the spot");
            var isAtHome = mewkin is PlayerMewkin { StateWork: not null } || mewkin.IsPlayingDecoParts || mewkin.IsCommunication;
            Tell(Count(ref note.Lost, MathF.Abs(here.X) > Edge || MathF.Abs(here.Z) > Edge || here.Y < -1f
                || !isAtHome && mewkin.IsFree && mewkin.MovePoint is null), "is lost");
            Tell(
                Count(
                    ref note.InWall,
                    !isAtHome
                        && houses.Exists(house => Array.Exists(
                            house.Colliders,
                            wall => wall is { IsGone: false, Enabled: true, IsTrigger: false } && IsWithin(wall, here)))),
                "stands in a wall");
            Tell(
                Count(
                    ref note.Doubled,
                    !isWalking
                        && Array.Exists(mewkins, other => other != mewkin && !other.MoveControl.IsMove
                            && Vector3.Distance(other.CachedTransform.Position, here) < Width)),
                "stands in another one");

            void Tell(bool isTrouble, string what)
            {
                if (isTrouble)
                    Troubles.Add(
                        $"{second / 60}:{second % 60:00} {mewkin.Name} {what} at {here}, {deed}, {(mewkin.AIRunner.Peek()?.SMEvaluator?.Place)}");
            }
        }
        foreach (var (house, crowd) in houses.Zip(crowds))
        {
            crowd[second % ShortestTrouble] = mewkins.Count(mewkin => mewkin.IsFree && !mewkin.MoveControl.IsMove
                && Vector3.Distance(mewkin.CachedTransform.Position, house.CachedTransform.Position) < 3.4f);
            LargestCrowd = Math.Max(LargestCrowd, crowd.Min());
        }
    }

    public override string ToString()
        => $"{string.Join(", ", Deeds.Select(static deed => $"{deed.Key} {deed.Value} s"))}; {LargestCrowd} around a house";

    /// <summary>Straight ways cut the corner of a house by a few centimetres, and somebody may have a fancy just there.</summary>
    static bool IsWithin(Collider wall, Vector3 here)
    {
        const float corner = 0.1f;
        return Array.TrueForAll(
            (Vector3[])[new(corner, 0.5f, 0), new(-corner, 0.5f, 0), new(0, 0.5f, corner), new(0, 0.5f, -corner)],
            step => wall.Contains(here + step));
    }

    /// <summary>True in the second in which it has lasted too long.</summary>
    static bool Count(ref int seconds, bool isSo)
    {
        seconds = isSo ? seconds + 1 : 0;
        return seconds == ShortestTrouble;
    }

    static string DeedOf(MewkinBase mewkin) => mewkin switch
    {
        NPCMewkin { StopFreeAction: true } => "visitor comes",
        { IsRandomAction: true } => $"fancy {mewkin.CurrentRandomActionType}",
        { StatePlayDeco: { } play } => $"play {play.CurrentSequence}",
        { StateCommunication: { } meeting } => $"meet {meeting.CurrentState}",
        { StateFree: { MoveType: var type } } => $"free {(StateFree.FreeMoveType)type}",
        _ => mewkin.CurrentState?.GetType().Name ?? "nothing",
    };
}

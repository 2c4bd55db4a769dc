/*
 * Lets Mewkins find each other and pass events between their free-time scripts. FindFriend puts
 * the nearest idle one under Target, and TellFriend and TurnToFriend then work on that Target, so
 * the search comes first. TellAround needs no Target and reaches several at once. Both ways of
 * telling end in TellFriendImpl.Tell, which writes the teller into the listener's blackboard and
 * then emits the event there. FindFriendImpl.HasTime is the shared test of who is idle enough to
 * be found or told around.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

/// <summary>What Mewkins let each other know in their free time. Whoever hears it finds the other one under "Target".</summary>
[ScriptNames(NameKind.Event)]
public static class FriendEvent
{
    public const string Called = "Called";
    public const string Met = "Met";

    /// <summary>There is something to enjoy together.</summary>
    public const string Invited = "Invited";

    // What spreads from one to the other.
    public const string Startled = "Startled", Danced = "Danced", Yawned = "Yawned";

    // Games that one begins and others join.
    public const string Leapt = "Leapt", Marched = "Marched", Froze = "Froze", Hid = "Hid";

    /// <summary>Somebody has come down beside it, out of the sky.</summary>
    public const string Landed = "Landed";
}

[UniversalAction(PathPrefix.RandomAction + "友達を探す"), Desc("半径内で一番近い、暇なミュウキンをTargetに書き込みます。いなければTargetを消します。")]
public sealed class FindFriend : CharaActionParam
{
    [Slot("Radius"), Desc("半径")] public float Radius = 7f;

    public override IUniversalAction Derive() => new FindFriendImpl();
}

public sealed class FindFriendImpl : InstantMewkinAction<FindFriend>
{
    ParameterBinding<float> m_Radius = "Radius";

    protected override void Act(MewkinBase mewkin)
    {
        // Stored as CharaBase, the type Tell also uses for Target. When nobody is found the key is
        // removed, so that later steps don't go on with an earlier friend.
        if (Nearest(mewkin.CachedTransform.Position, m_Radius.Resolve(this), mewkin) is { } nearest)
            Blackboard.Set<CharaBase>(BlackboardKey.Target, nearest);
        else
            Blackboard.Remove(BlackboardKey.Target);
    }

    static MewkinBase? Nearest(Vector3 here, float radius, CharaBase except)
    {
        // The squared radius is the first distance to beat, so one comparison checks both range
        // and nearness. With radius 7 the limit is 49; a friend 5 away lowers it to 25, and one
        // exactly 7 away is never taken.
        var (least, nearest) = (radius * radius, (MewkinBase?)null);
        foreach (var other in ServiceLocator<ICharaManager>.Instance.Mewkins)
            if (HasTime(other, except) && Vector3.DistanceSquared(here, other.CachedTransform.Position) is var distance && distance < least)
                (least, nearest) = (distance, other);
        return nearest;
    }

    /// <summary>Whoever has a place of its own is no company.</summary>
    internal static bool HasTime(MewkinBase mewkin, CharaBase? except)
        => mewkin != except && mewkin.IsAvailable
            && mewkin is { IsShow: true, IsRandomAction: false } and not UniqueNPC { isFreeAction: false };
}

[UniversalAction(PathPrefix.RandomAction + "友達に伝える"), Desc("Targetの自由行動にイベントを送ります。相手のTargetは本人になります。")]
public sealed class TellFriend : TargetActionParam
{
    [Slot("Event"), Desc("イベント"), DontOverride] public string Event = "";

    public override string GetReadableString() => Event;
    public override IUniversalAction Derive() => new TellFriendImpl();
}

/// <summary>The other one may have something else to do by now, and doesn't listen then.</summary>
public sealed class TellFriendImpl : TargetAction<TellFriend>
{
    protected override void OnUpdate()
    {
        if (Self is { } self && Target is MewkinBase { IsGone: false, IsFree: true, IsRandomAction: false } friend)
            Tell(self, friend, Param.Event);
        Terminate();
    }

    /// <summary>
    /// Self is null when a thing tells it and not a character; the listener's Target is then set to
    /// null.
    /// </summary>
    internal static void Tell(CharaBase? self, MewkinBase friend, string what)
    {
        // Without a script at the top of its AI runner the friend has nothing that could listen,
        // and the event is dropped.
        if (friend.AIRunner.Peek() is not { } script)
            return;
        // Target must be set before the event is emitted, so that whatever reacts to it already
        // finds the teller there.
        script.Blackboard.Set(BlackboardKey.Target, self);
        script.Context.Events.Emit(what);
    }
}

[UniversalAction(PathPrefix.RandomAction + "友達の方を向く"), Desc("Targetの方を向きます。")]
public sealed class TurnToFriend : TargetActionParam
{
    [Slot("Duration"), Desc("秒数")] public float Duration = 0.3f;

    public override IUniversalAction Derive() => new TurnToFriendImpl();
}

public sealed class TurnToFriendImpl : TargetAction<TurnToFriend>
{
    ParameterBinding<float> m_Duration = "Duration";

    protected override void OnUpdate()
    {
        // Only starts the turn; the action ends in the same update and doesn't wait for Duration
        // to pass.
        if (Self is { IsGone: false } self && Target is { IsGone: false } friend)
            self.MoveControl.RotationToPosition(friend.CachedTransform.Position, m_Duration.Resolve(this), null);
        Terminate();
    }
}

[UniversalAction(PathPrefix.RandomAction + "周りに伝える"), Desc("半径内の暇なミュウキンの自由行動に、近い順にイベントを送ります。相手のTargetは本人になります。")]
public sealed class TellAround : CharaActionParam
{
    [Slot("Radius"), Desc("半径")] public float Radius = 4f;
    [Slot("Most"), Desc("最大人数")] public int Most = 5;
    [Slot("Event"), Desc("イベント"), DontOverride] public string Event = "";

    public override string GetReadableString() => Event;
    public override IUniversalAction Derive() => new TellAroundImpl();
}

/// <summary>Things tell it, too: a tune is heard by all around.</summary>
public sealed class TellAroundImpl : CharaAction<TellAround>, ISequenceAction
{
    static readonly Comparison<(float Distance, MewkinBase Mewkin)> nearestFirst = static (a, b) => a.Distance.CompareTo(b.Distance);
    /// <summary>
    /// One list for all instances. FindAround only adds to it, so it has to be empty beforehand,
    /// and OnUpdate clears it after telling.
    /// </summary>
    static readonly List<(float Distance, MewkinBase Mewkin)> around = new(64);

    ParameterBinding<float> m_Radius = "Radius";
    ParameterBinding<int> m_Most = "Most";

    /// <summary>
    /// A sequence fires it directly, which does the same work as an update, Terminate included.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    protected override void OnUpdate()
    {
        // The centre is the character itself or, without one, the PlayableHolder in the
        // blackboard. If neither is there, nobody is told.
        if ((Self.OrNull()?.CachedTransform
            ?? Blackboard.Get<PlayableHolder>(BlackboardKey.PlayableHolder).OrNull()?.CachedTransform) is { } here)
        {
            FindAround(here.Position, m_Radius.Resolve(this));
            var most = m_Most.Resolve(this);
            // With Most at 5 and eight around, the five nearest are told; with zero or less,
            // nobody is.
            for (var i = 0; i < around.Count && i < most; i++)
                TellFriendImpl.Tell(Self, around[i].Mewkin, Param.Event);
            around.Clear();
        }
        Terminate();
    }

    /// <summary>Whoever has time, the nearest first.</summary>
    void FindAround(Vector3 here, float radius)
    {
        // Distances stay squared, as their order is the same: radius 4 lets in anything below 16.
        // Without a Self nobody is left out as the teller.
        foreach (var other in ServiceLocator<ICharaManager>.Instance.Mewkins)
            if (FindFriendImpl.HasTime(other, Self)
                && Vector3.DistanceSquared(here, other.CachedTransform.Position) is var distance && distance < radius * radius)
                around.Add((distance, other));
        around.Sort(nearestFirst);
    }
}

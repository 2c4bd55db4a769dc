/*
 * Decides where a free Mewkin goes next: to a facility to watch, or to a deco to play with or wait
 * for. MoveLotteryAction resets the blackboard, gathers the objects that can invite, draws one by
 * percentages and lets the subclass's EndLottery turn it into a number. Subclasses supply the
 * lists, the conditions and the chances. Reserve takes a waiting place and writes it to the
 * blackboard, so it must run after the reset. A decision of 0 means that nothing came of it.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

/// <summary>Draws a placed object that a free Mewkin goes to, and keeps a place there for it.</summary>
public abstract class MoveLotteryParam : CharaActionParam
{
    /// <summary>
    /// With an empty key the step ends without drawing, reserving or writing anything.
    /// </summary>
    [Slot("NextAction"), Desc("決まった行動を書き込むキー"), BlackboardKey] public string NextAction = "";
}

/// <summary>
/// The nearest suitable object takes what the others leave. Behaviours read the decision under their own key, and the
/// place under "WaitPointInfo".
/// </summary>
public abstract class MoveLotteryAction<TParam, TObject> : CharaAction<TParam> where TParam : MoveLotteryParam
    where TObject : ObjectBase, IGridObject
{
    protected const int ToFreeLottery = 0;
    const string WaitPointInfo = "WaitPointInfo";

    /// <summary>Where so many wait or watch already, it is no fun any more.</summary>
    const int LongestLine = 3;

    /// <summary>
    /// One list for each closed generic type, so facilities and decos don't mix, but actions of the
    /// same type share it. It is valid only within one OnUpdate, so a draw mustn't be spread over
    /// several frames.
    /// </summary>
    static readonly List<TObject> candidates = new(16);

    /// <summary>Those who are drawn with a chance of their own, in the order in which they are tried.</summary>
    protected abstract ReadOnlySpan<(Predicate<TObject> IsOne, int Percent)> Chances { get; }

    /// <summary>
    /// Counts in the total whenever there is a candidate, unlike the Chances, which count only if
    /// one of them fits. The percentages needn't add up to 100.
    /// </summary>
    protected abstract int NearPercent { get; }
    protected abstract List<TObject> AllIn(ParkControl park);
    protected abstract bool IsCanInvite(TObject candidate);

    /// <summary>Without a single one of these nobody sets out, not even to the others.</summary>
    protected virtual bool IsReason(TObject thing) => true;

    /// <summary>What becomes of the drawn one: the decision to write.</summary>
    protected abstract int EndLottery(TObject drawn, MewkinBase? mewkin);

    protected sealed override void OnUpdate()
    {
        if (!string.IsNullOrEmpty(Param.NextAction))
        {
            // Both keys are reset before the draw, so that a draw without result leaves neither an
            // old place nor an old decision behind.
            Blackboard.Set<(ObjectBase?, MovePoint?)>(WaitPointInfo, default);
            Blackboard.Set(Param.NextAction, ToFreeLottery);
            if (Draw() is { } drawn)
                Blackboard.Set(Param.NextAction, EndLottery(drawn, Self as MewkinBase));
            // When the player has left the island, nothing here holds on to it.
            candidates.Clear();
        }
        Terminate();
    }

    /// <summary>
    /// Null when the character is gone, there is no area, or FindCandidates finds nothing to set
    /// out for.
    /// </summary>
    TObject? Draw()
    {
        if (Self is not { IsGone: false } self || FieldManager.Here is not { } area)
            return null;
        if (FindCandidates(area, self.CachedTransform.Position) is not { } nearest)
            return null;
        // Read once, as the getter resolves the bindings and refills its array each time.
        var chances = Chances;
        var total = NearPercent;
        // A chance that no candidate fits adds nothing here and is skipped below too; the two
        // loops must agree on that.
        foreach (var (isOne, percent) in chances)
            total += candidates.Exists(isOne) ? percent : 0;
        // With 33 each for working, new and near, and nothing new, the total is 66. If 20 is
        // drawn, 20 - 33 is below zero and a working one is taken. If 50 is drawn, 17 are left,
        // the new ones are skipped, and the nearest is returned.
        var left = GlobalRandom.Range(0, total);
        foreach (var (isOne, percent) in chances)
            if (candidates.Exists(isOne) && (left -= percent) <= 0)
                return DrawOne(isOne);
        return nearest;
    }

    /// <returns>The nearest of them.</returns>
    TObject? FindCandidates(AreaControl area, Vector3 here)
    {
        candidates.Clear();
        var (nearest, least, isReason) = (default(TObject), float.MaxValue, false);
        foreach (var park in area.ReadyParks)
            foreach (var candidate in AllIn(park))
            {
                if (!candidate.IsAlive())
                    continue;
                // Asked before the filter below, so an object that is hidden or being edited can
                // still be a reason, though it can't be drawn.
                isReason = isReason || IsReason(candidate);
                if (candidate is not { IsEditMode: false, IsShow: true } || !IsCanInvite(candidate))
                    continue;
                candidates.Add(candidate);
                // Squared distances give the same order without a root. At equal distance the
                // first one found stays.
                if (Vector3.DistanceSquared(candidate.CachedTransform.Position, here) is var distance && distance < least)
                    (nearest, least) = (candidate, distance);
            }
        // Without a reason the result is null even if there are candidates, and Draw gives up.
        return isReason ? nearest : null;
    }

    /// <summary>
    /// Moves the fitting ones to the front of the list and draws among them. If those at 1 and 4
    /// fit, they land at 0 and 1, and the draw is from 0 to 1. The list is spoilt afterwards, so
    /// Draw must return at once; it has also made sure that at least one fits.
    /// </summary>
    static TObject DrawOne(Predicate<TObject> isOne)
    {
        var kept = 0;
        for (var i = 0; i < candidates.Count; i++)
            if (isOne(candidates[i]))
                candidates[kept++] = candidates[i];
        return candidates[GlobalRandom.Range(0, kept)];
    }

    /// <summary>Nobody else gets the point; the object knows who comes.</summary>
    protected bool Reserve(TObject target, MewkinBase? mewkin)
    {
        // Everything that can fail is checked before anything is changed, so false means that no
        // point, key or line was touched.
        if (mewkin is null || target.WaitMewkinCount >= LongestLine || target.GetMewkinWaitPoint() is not { } point)
            return false;
        point.ReserveGoal(mewkin);
        Blackboard.Set<(ObjectBase?, MovePoint?)>(WaitPointInfo, (target, point));
        target.AddWaitMewkin(mewkin);
        return true;
    }
}

[UniversalAction(PathPrefix.Chara + "自由行動/施設へ向かう抽選"), Desc("向かう施設を抽選し、待機場所を予約します。(0:抽選に戻る 1:施設へ)")]
public sealed class LotteryMoveToFacility : MoveLotteryParam
{
    [Slot("ToWorkingPercent"), Desc("稼働中の施設(%)")] public int ToWorkingPercent = 33;
    [Slot("ToNewPercent"), Desc("新しい施設(%)")] public int ToNewPercent = 33;
    [Slot("ToNearPercent"), Desc("近くの施設(%)")] public int ToNearPercent = 33;

    public override IUniversalAction Derive() => new LotteryMoveToFacilityImpl();
}

public sealed class LotteryMoveToFacilityImpl : MoveLotteryAction<LotteryMoveToFacility, FacilityControl>
{
    const int ToFacility = 1;

    /// <summary>
    /// The percentages are only placeholders until the getter of Chances fills them in by index, so
    /// the order here must match the one there. Working facilities are tried before new ones.
    /// </summary>
    readonly (Predicate<FacilityControl> IsOne, int Percent)[] chances =
    [
        (static facility => facility.Data is { IsWorking: true }, 0),
        (static facility => FieldManager.I.IsInNewFacilityMinute(facility.NewPutTime), 0),
    ];

    ParameterBinding<int> m_ToWorkingPercent = "ToWorkingPercent";
    ParameterBinding<int> m_ToNewPercent = "ToNewPercent";
    ParameterBinding<int> m_ToNearPercent = "ToNearPercent";

    protected override int NearPercent => m_ToNearPercent.Resolve(this);

    protected override ReadOnlySpan<(Predicate<FacilityControl>, int)> Chances
    {
        get
        {
            (chances[0].Percent, chances[1].Percent) = (m_ToWorkingPercent.Resolve(this), m_ToNewPercent.Resolve(this));
            return chances;
        }
    }

    protected override List<FacilityControl> AllIn(ParkControl park) => park.FacilityList;

    /// <summary>Where nobody works, there is nothing to see.</summary>
    protected override bool IsCanInvite(FacilityControl facility)
        => facility.Data?.GetAssignedSlotCount() is null or > 0 && facility.GetMewkinWaitPoint() is not null;

    /// <summary>
    /// Candidates aren't checked for the length of their line, so one with three waiting can be
    /// drawn; Reserve then refuses and the decision is 0.
    /// </summary>
    protected override int EndLottery(FacilityControl drawn, MewkinBase? mewkin) => Reserve(drawn, mewkin) ? ToFacility : ToFreeLottery;
}

[UniversalAction(PathPrefix.Chara + "自由行動/デコで遊ぶ抽選"), Desc("遊ぶデコを抽選し、参加するか順番を待ちます。(0:抽選に戻る 1:参加 2:待機場所へ)")]
public sealed class LotteryPlayDeco : MoveLotteryParam
{
    [Slot("WaitPercent"), Desc("満員の時に待つ確率(%)")] public int WaitPercent = 50;
    [Slot("ToUniqueActionPercent"), Desc("固有アクションのデコ(%)"), Advanced] public int ToUniqueActionPercent = 30;
    [Slot("ToNewPercent"), Desc("新しいデコ(%)")] public int ToNewPercent = 20;
    [Slot("ToMovedPercent"), Desc("動かしたデコ(%)")] public int ToMovedPercent = 10;
    [Slot("ToNearPercent"), Desc("近くのデコ(%)")] public int ToNearPercent = 50;

    public override IUniversalAction Derive() => new LotteryPlayDecoImpl();
}

public sealed class LotteryPlayDecoImpl : MoveLotteryAction<LotteryPlayDeco, DecoControl>
{
    const int ToJoinDeco = 1, ToWaitPoint = 2;

    readonly (Predicate<DecoControl> IsOne, int Percent)[] chances =
    [
        (static deco => FieldManager.I.IsInNewFacilityMinute(deco.NewPutTime), 0),
        (static deco => FieldManager.I.IsInNewFacilityMinute(deco.MovedTime), 0),
    ];

    ParameterBinding<int> m_WaitPercent = "WaitPercent";
    ParameterBinding<int> m_ToNewPercent = "ToNewPercent";
    ParameterBinding<int> m_ToMovedPercent = "ToMovedPercent";
    ParameterBinding<int> m_ToNearPercent = "ToNearPercent";

    protected override int NearPercent => m_ToNearPercent.Resolve(this);

    /// <summary>
    /// With 20, 10 and 50, and both a new and a moved deco there, the total is 80. A draw of 25
    /// leaves 5 after the new ones and -5 after the moved ones, so a moved one is taken.
    /// </summary>
    protected override ReadOnlySpan<(Predicate<DecoControl>, int)> Chances
    {
        get
        {
            (chances[0].Percent, chances[1].Percent) = (m_ToNewPercent.Resolve(this), m_ToMovedPercent.Resolve(this));
            return chances;
        }
    }

    protected override List<DecoControl> AllIn(ParkControl park) => park.DecoList;

    /// <summary>While the player has yet to fetch what was found at every toy, nobody goes to look for more.</summary>
    protected override bool IsReason(DecoControl deco) => !deco.IsExistDecoReward && deco.Get<DecoPlayable>() is { MaxCapacity: > 0 };

    /// <summary>
    /// A waiting point or a free place is enough, so EndLottery has to find out which of them there
    /// is.
    /// </summary>
    protected override bool IsCanInvite(DecoControl deco)
        => deco.Get<DecoPlayable>() is { MaxCapacity: > 0 } playable && (deco.GetMewkinWaitPoint() is not null || playable.CanInvite);

    protected override int EndLottery(DecoControl drawn, MewkinBase? mewkin)
    {
        // Never null here, since IsCanInvite let only decos with a DecoPlayable through.
        var playable = drawn.Get<DecoPlayable>()!;
        // Whoever waits already goes first, so a newcomer lines up even if there is room. The
        // chance is rolled before Reserve, so a failed roll reserves nothing.
        if (playable.IsFull || drawn.IsExistWaitMewkin)
            return GlobalRandom.Range(0, 100) < m_WaitPercent.Resolve(this) && Reserve(drawn, mewkin) ? ToWaitPoint : ToFreeLottery;
        // Asked again, because the deco may be a candidate only for its waiting point.
        if (mewkin is null || !playable.CanInvite)
            return ToFreeLottery;
        // Joining needs no waiting place, so "WaitPointInfo" stays empty.
        playable.JoinDeco(mewkin);
        return ToJoinDeco;
    }
}

/*
 * Chooses and runs what a character does in its free time. LotFreeAction draws one kind by weight
 * and writes its number under "MoveType" for the rest of the script to branch on. RandomAction
 * hands over to the Mewkin and lasts until it calls back, while CheckFreeMewkinNearby writes a yes
 * or no under a key and ends in the same update.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "自由行動/次の行動の抽選"), Desc("重みに応じて次の自由行動を決め、MoveTypeに書き込みます。")]
public sealed class LotFreeAction : CharaActionParam
{
    public enum FreeActionType
    {
        RandomAction = 0,
        Deco = 1,
        Facility = 2,
        RandomWalk = 3,
        Communication = 4,
    }

    [Serializable]
    public sealed class FreeActionData
    {
        public FreeActionType Type;

        /// <summary>How often it comes, compared with the others.</summary>
        public int Value;
    }

    [Slot("FreeActionDatas"), Desc("行動と重み")] public FreeActionData[] FreeActionDatas = [];

    public override IUniversalAction Derive() => new LotFreeActionImpl();
}

/// <summary>It is decided before the first update, so that the ways out of its state know at once.</summary>
public sealed class LotFreeActionImpl : CharaAction<LotFreeAction>
{
    const string MoveType = "MoveType";

    /// <summary>
    /// Kept between draws to save allocations, so Draw has to empty it first.
    /// </summary>
    readonly List<LotFreeAction.FreeActionData> lotTargets = new(5);
    ParameterBinding<LotFreeAction.FreeActionData[]> m_FreeActionDatas = "FreeActionDatas";

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // If the character is no Mewkin or the list is empty, nothing is written and an earlier
        // MoveType stays as it was.
        if (Self is MewkinBase mewkin && Draw(m_FreeActionDatas.Resolve(this) ?? []) is { } chosen)
            mewkin.Blackboard?.Set(MoveType, (int)chosen.Type);
        Terminate();
    }

    protected override void OnUpdate() { }

    /// <summary>
    /// Picks by weight among the kinds possible now. With weights 10, 30 and 60 the total is 100; a
    /// roll of 35 passes the first, leaving 25, which is below 30, so the second is chosen.
    /// </summary>
    LotFreeAction.FreeActionData? Draw(LotFreeAction.FreeActionData[] freeActionDatas)
    {
        lotTargets.Clear();
        var total = 0;
        foreach (var data in freeActionDatas)
            if (IsPossible(data.Type))
            {
                lotTargets.Add(data);
                total += data.Value;
            }
        var left = GlobalRandom.Range(0, total);
        // Stands only when no kind is possible: the first entry is then taken although it failed
        // the check, so a list with entries always gives a result.
        var chosen = freeActionDatas is [var first, ..] ? first : null;
        foreach (var data in lotTargets)
        {
            // Set before the test, so the last candidate remains if no weight stops the loop.
            chosen = data;
            if (left < data.Value)
                break;
            left -= data.Value;
        }
        return chosen;
    }

    /// <summary>
    /// Without a current field, Facility and Deco are both ruled out, and their weights don't count
    /// in the total.
    /// </summary>
    bool IsPossible(LotFreeAction.FreeActionType type) => type switch
    {
        LotFreeAction.FreeActionType.Communication => Self is PlayerMewkin,
        LotFreeAction.FreeActionType.Facility => FieldManager.Here is { HasFacility: true },
        LotFreeAction.FreeActionType.Deco => FieldManager.Here is { HasDeco: true },
        _ => true,
    };
}

[UniversalAction(PathPrefix.Chara + "自由行動/ランダムアクション"), Desc("ランダムアクションを一つ行ないます。")]
public sealed class RandomAction : CharaActionParam
{
    [Slot("Probability"), Desc("衣装アクションの確率(%)")] public float Probability;
    [Slot("Personality"), Desc("性格アクションの確率(%)")] public float Personality;

    public override IUniversalAction Derive() => new RandomActionImpl();
}

public sealed class RandomActionImpl : LastingMewkinAction<RandomAction>
{
    /// <summary>
    /// Made once, so that beginning again needs no new delegate for Terminate.
    /// </summary>
    readonly Action terminate;
    ParameterBinding<float> m_Probability = "Probability";
    ParameterBinding<float> m_Personality = "Personality";

    public RandomActionImpl() => terminate = Terminate;

    protected override void OnBegin(MewkinBase mewkin)
        => mewkin.StartRandomAction(m_Probability.Resolve(this), m_Personality.Resolve(this), WhileRunning(terminate));
}

[UniversalAction(PathPrefix.Chara + "自由行動/近くの自由なミュウキンの確認"), Desc("半径内に自由なミュウキンがいるかどうかを書き込みます。")]
public sealed class CheckFreeMewkinNearby : CharaActionParam
{
    [Slot("Key"), Desc("結果のキー"), BlackboardKey] public string Key = "";
    [Slot("Radius"), Desc("半径")] public float Radius;

    public override IUniversalAction Derive() => new CheckFreeMewkinNearbyImpl();
}

public sealed class CheckFreeMewkinNearbyImpl : CharaAction<CheckFreeMewkinNearby>
{
    ParameterBinding<float> m_Radius = "Radius";

    protected override void OnUpdate()
    {
        // With an empty key the search is skipped too, as there is nowhere to put the answer.
        if (!string.IsNullOrEmpty(Param.Key))
            Blackboard.Set(Param.Key, IsSomebodyNear());
        Terminate();
    }

    bool IsSomebodyNear()
    {
        // A character that is gone counts as having nobody near, so false is written rather than
        // an old answer kept.
        if (Self is not { IsGone: false } self)
            return false;
        var (here, radius) = (self.CachedTransform.Position, m_Radius.Resolve(this));
        foreach (var other in ServiceLocator<ICharaManager>.Instance.Mewkins)
            if (other != self && other.IsAvailable && Utility.InDistance(here, other.CachedTransform.Position, radius))
                return true;
        return false;
    }
}

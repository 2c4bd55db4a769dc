/*
 * Tasks of a behaviour tree that start or end what a character does of its own accord. A param
 * class holds the slots and derives the instance that runs; its OnStart decides between success
 * and failure at once, and the base class hands that to the tree with the next tick.
 */
using Vorneth.BT;
using Vorneth.VisualScripting;

namespace Mewkin2.BT.Chara;

[Behaviour(PathPrefix.Chara + "ランダムアクション"), Desc("指定の確率でランダムアクションを始めます。")]
public sealed class RandomSleep : CharaTaskParam
{
    [Slot("Probability"), Desc("確率(%)")] public float Probability;

    public override BehaviourInstance Derive() => new RandomSleepImpl();
}

public sealed class RandomSleepImpl : CharaTask<RandomSleep>
{
    /// <summary>Most of those whose clothes have an action of their own do that.</summary>
    const float UniqueActionProbability = 80f;

    ParameterBinding<float> m_Probability = "Probability";

    protected override void OnStart()
    {
        // With a probability of 30, a roll of 12.5 goes on and one of 30.5 fails; with 100 no roll
        // is high enough to fail.
        if (GlobalRandom.Range(0f, 100f) > m_Probability.Resolve(this))
        {
            Failure();
            return;
        }
        (Self as MewkinBase).OrNull()?.StartRandomAction(UniqueActionProbability, 0f, null);
        // Success means that the roll was won: the action isn't waited for, and a Self that is no
        // MewkinBase succeeds too.
        Terminate();
    }
}

[Behaviour(PathPrefix.Chara + "起こす"), Desc("ランダムアクション中のミュウキンを起こします。")]
public sealed class WakeUpMewkin : CharaTaskParam
{
    public override BehaviourInstance Derive() => new WakeUpMewkinImpl();
}

public sealed class WakeUpMewkinImpl : CharaTask<WakeUpMewkin>
{
    protected override void OnStart()
    {
        // A null Self doesn't match either, so it ends in failure.
        if (Self is MewkinBase { IsGone: false, IsRandomAction: true } mewkin)
        {
            mewkin.TappedWhileRandomAction();
            Terminate();
        }
        else
        {
            Failure();
        }
    }
}

[Behaviour(PathPrefix.Chara + "周りのデコを探す"), Desc("半径内で一番近い、遊べるデコに参加します。")]
public sealed class SearchDecoAround : CharaTaskParam
{
    [Slot("Radius"), Desc("半径")] public float Radius;

    public override BehaviourInstance Derive() => new SearchDecoAroundImpl();
}

public sealed class SearchDecoAroundImpl : CharaTask<SearchDecoAround>
{
    ParameterBinding<float> m_Radius = "Radius";

    protected override void OnStart()
    {
        if (VisualScripting.Chara.SearchDecoAroundImpl.Join(Self, m_Radius.Resolve(this)))
            Terminate();
        else
            Failure();
    }
}

/*
 * Tests, takes and advances values on the blackboard that a placed object shares, so that its
 * users can coordinate through it. The conditions add only their value type to
 * BlackboardCondition. The actions derive from PublicAction, which hands the shared blackboard to
 * Act and then ends the step. In Act, shared is the common side and Blackboard is the step's own
 * side, where the results go.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable.PublicBlackboard;

[UniversalCondition(PathPrefix.Playable + "共有Blackboard/Bool条件"), Desc("共有の値が指定の値かどうか")]
public sealed class ConditionBool : BlackboardConditionParam<bool>
{
    public override IUniversalCondition Derive() => new ConditionBoolImpl();
}

public sealed class ConditionBoolImpl : BlackboardCondition<ConditionBool, bool>;

[UniversalCondition(PathPrefix.Playable + "共有Blackboard/Int条件"), Desc("共有の値が指定の値かどうか")]
public sealed class ConditionInt : BlackboardConditionParam<int>
{
    public override IUniversalCondition Derive() => new ConditionIntImpl();
}

public sealed class ConditionIntImpl : BlackboardCondition<ConditionInt, int>;

[UniversalAction(PathPrefix.Playable + "共有Blackboard/Boolを読み込んで反転"), Desc("共有の値を読み込み、共有側を反転します。")]
public sealed class LoadBoolAndReverse : BlackboardLoadParam<bool>
{
    public override IUniversalAction Derive() => new LoadBoolAndReverseImpl();
}

/// <summary>So that those who come one after another take turns.</summary>
public sealed class LoadBoolAndReverseImpl : PublicAction<LoadBoolAndReverse>
{
    protected override void Act(Vorneth.VisualScripting.Blackboard shared)
    {
        // The step's own side gets the value from before the turn: if false is shared, the first
        // comer takes false and leaves true, and the second takes true and leaves false.
        var value = shared.Get<bool>(Param.Key);
        Blackboard.Set(Param.Target, value);
        shared.Set(Param.Key, !value);
    }
}

[UniversalAction(PathPrefix.Playable + "共有Blackboard/Intを読み込んで加算"), Desc("共有の番号を受け取り、次の番号に進めます。")]
public sealed class LoadIntAndIncrement : BlackboardLoadParam<int>
{
    [Saved] int m_delta;
    [Saved] int m_mod;

    [Slot("Delta"), Desc("増分")] public int Delta { get => m_delta; set => m_delta = value; }
    [Slot("Mod"), Desc("この数で一周する(0以下:しない)")] public int Mod { get => m_mod; set => m_mod = value; }

    public override IUniversalAction Derive() => new LoadIntAndIncrementImpl();
}

public sealed class LoadIntAndIncrementImpl : PublicAction<LoadIntAndIncrement>
{
    ParameterBinding<int> m_Delta = "Delta";
    ParameterBinding<int> m_Mod = "Mod";

    protected override void Act(Vorneth.VisualScripting.Blackboard shared)
    {
        var value = shared.Get<int>(Param.Key);
        Blackboard.Set(Param.Target, value);
        // Target already has the old number, and only the shared one moves on. With value 2, Delta
        // 1 and Mod 3 the step takes 2 and leaves 3 % 3 = 0. Past int.MaxValue the sum wraps
        // instead of throwing, and a negative sum keeps its sign through the remainder.
        var next = unchecked(value + m_Delta.Resolve(this));
        shared.Set(Param.Key, m_Mod.Resolve(this) is >= 1 and var mod ? next % mod : next);
    }
}

[UniversalAction(PathPrefix.Playable + "共有Blackboard/立っているフラグ"), Desc("共有の値がtrueのキーから一つ選び、その名前を書き込みます。")]
public sealed class RandomKey : PlayableActionParam
{
    [Slot("KeyList"), Desc("候補のキー")] public string[] KeyList = [];
    [Slot("Target"), Desc("書き込むキー")] public string Target = "";
    [Slot("IsReverse"), Desc("falseのキーから選ぶ"), Advanced] public bool IsReverse;

    public override IUniversalAction Derive() => new RandomKeyImpl();
}

public sealed class RandomKeyImpl : PublicAction<RandomKey>
{
    ParameterBinding<string[]> m_KeyList = "KeyList";
    ParameterBinding<string> m_Target = "Target";
    ParameterBinding<bool> m_IsReverse = "IsReverse";

    protected override void Act(Vorneth.VisualScripting.Blackboard shared)
    {
        // What gets written is the name of the chosen key, not its value. Without a drawn key or a
        // target name, nothing is written.
        if (VisualScripting.Blackboard.RandomStringKeyImpl.Draw(m_KeyList.Resolve(this), shared, m_IsReverse.Resolve(this)) is { } chosen
            && m_Target.Resolve(this) is { } target)
            Blackboard.Set(target, chosen);
    }
}

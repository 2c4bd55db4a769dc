/*
 * Draws random values and writes them to the blackboard. Flags and ranges come straight from
 * GlobalRandom, the weighted int and float share WeightedDraw, and the last step picks one of
 * several keys by its flag and writes the key's name. All of them are InstantActions, so each run
 * makes one new draw and ends in the same update. For whole numbers the upper end given to
 * GlobalRandom.Range is left out of the draw, and the arithmetic here rests on that.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Blackboard;

[UniversalAction(PathPrefix.Blackboard + "ランダム/Bool"), Desc("半々の確率でtrueかfalseを書き込みます。")]
public sealed class RandomBool : TargetParam
{
    public override IUniversalAction Derive() => new RandomBoolImpl();
}

public sealed class RandomBoolImpl : InstantAction<RandomBool>
{
    /// <summary>
    /// The draw is 0 or 1, so each answer has an even chance.
    /// </summary>
    protected override void Act() => Blackboard.Set(Param.Target, GlobalRandom.Range(0, 2) == 0);
}

[UniversalAction(PathPrefix.Blackboard + "ランダム/確率のBool"), Desc("指定の確率でtrueを書き込みます。")]
public sealed class RandomBoolPercent : TargetParam
{
    [Slot("TruePercent"), Desc("trueの確率(%)")] public int TruePercent;

    public override IUniversalAction Derive() => new RandomBoolPercentImpl();
}

public sealed class RandomBoolPercentImpl : InstantAction<RandomBoolPercent>
{
    ParameterBinding<int> m_TruePercent = "TruePercent";

    /// <summary>
    /// The draw is one of 0 to 99: a TruePercent of 25 is met by 0 to 24, zero is never met and 100
    /// always is.
    /// </summary>
    protected override void Act() => Blackboard.Set(Param.Target, GlobalRandom.Range(0, 100) < m_TruePercent.Resolve(this));
}

[UniversalAction(PathPrefix.Blackboard + "ランダム/Intの範囲"), Desc("最小から最大までの整数を書き込みます。")]
public sealed class RandomRangeInt : TargetParam
{
    [Slot("Min"), Desc("最小")] public int Min;
    [Slot("Max"), Desc("最大(含む)")] public int Max;

    public override IUniversalAction Derive() => new RandomRangeIntImpl();
}

public sealed class RandomRangeIntImpl : InstantAction<RandomRangeInt>
{
    ParameterBinding<int> m_Min = "Min";
    ParameterBinding<int> m_Max = "Max";

    /// <summary>
    /// One is added because the slot promises that Max can come up, while Range leaves its upper
    /// end out: 1 and 6 become Range(1, 7), which gives 1 to 6.
    /// </summary>
    protected override void Act() => Blackboard.Set(Param.Target, GlobalRandom.Range(m_Min.Resolve(this), m_Max.Resolve(this) + 1));
}

[UniversalAction(PathPrefix.Blackboard + "ランダム/Floatの範囲"), Desc("最小から最大までの小数を書き込みます。")]
public sealed class RandomRangeFloat : TargetParam
{
    [Slot("Min"), Desc("最小")] public float Min;
    [Slot("Max"), Desc("最大")] public float Max;

    public override IUniversalAction Derive() => new RandomRangeFloatImpl();
}

public sealed class RandomRangeFloatImpl : InstantAction<RandomRangeFloat>
{
    ParameterBinding<float> m_Min = "Min";
    ParameterBinding<float> m_Max = "Max";

    /// <summary>
    /// Unlike the int step, this one passes Max on as it is; adding one would draw values beyond
    /// the range.
    /// </summary>
    protected override void Act() => Blackboard.Set(Param.Target, GlobalRandom.Range(m_Min.Resolve(this), m_Max.Resolve(this)));
}

[UniversalAction(PathPrefix.Blackboard + "ランダム/重み付きのInt"), Desc("重みに応じて整数を一つ書き込みます。")]
public sealed class RandomIntPercent : TargetParam
{
    [Serializable]
    public sealed class Pair
    {
        public int Num;
        public int Percent;
    }

    [Slot("Table"), Desc("値と重み")] public Pair[] Table = [];

    public override IUniversalAction Derive() => new RandomIntPercentImpl();
}

public sealed class RandomIntPercentImpl : InstantAction<RandomIntPercent>
{
    /// <summary>
    /// Kept in a static field so that a draw doesn't need a new delegate.
    /// </summary>
    static readonly Func<RandomIntPercent.Pair, int> weight = static pair => pair.Percent;

    ParameterBinding<RandomIntPercent.Pair[]> m_Table = "Table";

    /// <summary>
    /// A missing table counts as an empty one. When no entry is drawn, 0 is written, which a reader
    /// of the key can't tell from a drawn 0.
    /// </summary>
    protected override void Act() => Blackboard.Set(Param.Target, WeightedDraw.From(m_Table.Resolve(this) ?? [], weight)?.Num ?? 0);
}

[UniversalAction(PathPrefix.Blackboard + "ランダム/重み付きのFloat"), Desc("重みに応じて小数を一つ書き込みます。")]
public sealed class RandomFloatPercent : TargetParam
{
    [Serializable]
    public sealed class Pair
    {
        public float Num;
        public int Percent;
    }

    [Slot("Table"), Desc("値と重み")] public Pair[] Table = [];

    public override IUniversalAction Derive() => new RandomFloatPercentImpl();
}

public sealed class RandomFloatPercentImpl : InstantAction<RandomFloatPercent>
{
    static readonly Func<RandomFloatPercent.Pair, int> weight = static pair => pair.Percent;

    ParameterBinding<RandomFloatPercent.Pair[]> m_Table = "Table";

    protected override void Act() => Blackboard.Set(Param.Target, WeightedDraw.From(m_Table.Resolve(this) ?? [], weight)?.Num ?? 0f);
}

/// <summary>
/// Entries are limited to classes so that null can stand for no entry; both callers turn it into
/// zero.
/// </summary>
static class WeightedDraw
{
    /// <summary>The weights needn't add up to anything. The first entry takes the draw's lower end as well.</summary>
    public static T? From<T>(T[] table, Func<T, int> weight) where T : class
    {
        // The sum of the weights sets the range of the draw, so weights of 1 and 3 work as well as
        // 25 and 75.
        var total = 0;
        foreach (var entry in table)
            total += weight(entry);
        var left = GlobalRandom.Range(0, total);
        // Each weight is taken off the draw until nothing is left. With weights 30 and 70 the draw
        // is 0 to 99: 0 to 30 stop at the first entry, 31 to 99 go on to the second. The order of
        // the table therefore matters to the result.
        foreach (var entry in table)
            if ((left -= weight(entry)) <= 0)
                return entry;
        // Reached when the table is empty. With positive weights the loop returns first, as the
        // draw is below their sum.
        return null;
    }
}

[UniversalAction(PathPrefix.Blackboard + "ランダム/立っているフラグ"), Desc("trueのキーから一つ選び、その名前を書き込みます。")]
public sealed class RandomStringKey : UniversalActionParam
{
    [Slot("KeyList"), Desc("候補のキー")] public string[] KeyList = [];
    [Slot("Target"), Desc("書き込むキー")] public string Target = "";
    [Slot("IsReverse"), Desc("falseのキーから選ぶ"), Advanced] public bool IsReverse;

    public override IUniversalAction Derive() => new RandomStringKeyImpl();
}

public sealed class RandomStringKeyImpl : InstantAction<RandomStringKey>
{
    /// <summary>
    /// One scratch list for all instances, which saves a new list on each draw. Its content only
    /// counts within a single call of Draw, so calls must not overlap.
    /// </summary>
    static readonly List<string> raised = new(8);

    ParameterBinding<string[]> m_KeyList = "KeyList";
    ParameterBinding<string> m_Target = "Target";
    ParameterBinding<bool> m_IsReverse = "IsReverse";

    protected override void Act()
    {
        // Target is resolved only after a key was found. With no candidate, or no target, nothing
        // is written and the old value stays.
        if (Draw(m_KeyList.Resolve(this), Blackboard, m_IsReverse.Resolve(this)) is { } chosen && m_Target.Resolve(this) is { } target)
            Blackboard.Set(target, chosen);
    }

    /// <summary>One of the keys whose flag is up, or down. None when there is no such key.</summary>
    internal static string? Draw(string[]? keys, Vorneth.VisualScripting.Blackboard flags, bool isReverse)
    {
        // Names from the previous draw are still in the list and would otherwise take part. With A
        // and C true and B false, the list becomes A and C, or just B when reversed.
        raised.Clear();
        foreach (var key in keys ?? [])
            if (flags.Get<bool>(key) != isReverse)
                raised.Add(key);
        // Each listed name has the same chance, and a key given twice counts twice. The count is
        // tested first, as an empty list has nothing to index.
        return raised.Count > 0 ? raised[GlobalRandom.Range(0, raised.Count)] : null;
    }
}

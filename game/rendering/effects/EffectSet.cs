namespace Mewkin2;

/// <summary>Effects that are loaded together.</summary>
public sealed class EffectSet : DataAsset
{
    public int[] effects = [];

    public IReadOnlyList<int> GetAll() => effects;
}

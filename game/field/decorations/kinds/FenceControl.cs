namespace Mewkin2;

/// <summary>A piece of a fence. It grows together with its neighbours of the same kind.</summary>
public sealed class FenceControl : DecoControl
{
    public override bool IsFence => true;
    protected override bool IsUseMewkinWaitPoints => false;
}

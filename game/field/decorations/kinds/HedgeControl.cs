namespace Mewkin2;

/// <summary>Low green that Mewkins walk through.</summary>
public sealed class HedgeControl : DecoControl
{
    public override bool IsPassThrough => true;
    protected override bool IsUseMewkinWaitPoints => false;
}

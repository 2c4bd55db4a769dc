namespace Mewkin2;

/// <summary>Tells the scripts of the house about a product that has arrived.</summary>
public abstract class FacilityLoopWriteAction : FacilityLoopSimpleAction
{
    public string blackboardKey = "";

    protected PlayableHolder? Holder { get; private set; }

    protected override void OnCreate() => Holder = Owner.FindInParents<PlayableHolder>(inactive: true);
}

public sealed class FacilityLoopWriteBoolAction : FacilityLoopWriteAction
{
    public bool value = true;

    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
        => Holder?.PublicBlackboard?.Set(blackboardKey, value);
}

public sealed class FacilityLoopWriteProductAction : FacilityLoopWriteAction
{
    /// <summary>Nobody shall find it any more.</summary>
    public bool NeedRemove;

    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        Holder?.PublicBlackboard?.Set(blackboardKey, product);
        if (NeedRemove)
            Holder?.PublicBlackboard?.Remove(blackboardKey);
    }
}

public sealed class FacilityLoopWriteProductIdAction : FacilityLoopWriteAction
{
    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
        => Holder?.PublicBlackboard?.Set(blackboardKey, product.ProductId);
}

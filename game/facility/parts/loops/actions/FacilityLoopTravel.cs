namespace Mewkin2;

/// <summary>Some products go no further than here.</summary>
public sealed class FacilityLoopEndAction : FacilityLoopSimpleAction
{
    public int[] targetIds = [];

    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (Array.IndexOf(targetIds, product.ProductId) >= 0)
            product.End();
    }
}

/// <summary>Draws a product aside, as far as its own way lets it.</summary>
public sealed class FacilityLoopMoveAction : FacilityLoopSimpleAction
{
    public Transform? targetPath;
    public float time;

    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (targetPath.IsAlive())
            product.ObjectRoot.Transform.MoveTo(targetPath.Position, time).Forget();
    }
}

/// <summary>Holds a product, or the whole line, for a while.</summary>
public sealed class FacilityLoopStopAction : FacilityLoopSimpleAction
{
    public enum Type
    {
        CreateLine = 0,
        Product = 1,
    }

    public Type type;
    public float time;

    readonly Action<FacilityLoopCreateObject.Product> resume;

    public FacilityLoopStopAction() => resume = ResumeAtWork;

    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (type == Type.CreateLine)
            line.Pause();
        else
            product.Pause();
        line.After(time, product, resume);
    }

    void ResumeAtWork(FacilityLoopCreateObject.Product product)
    {
        if (!product.Line.IsAlive() || product.Line.Owner.FindInParents<PlayableHolder>(inactive: true) is not { IsPlayable: true })
            return;
        if (type == Type.CreateLine)
            product.Line.Resume();
        else if (product.CurrentState != FacilityLoopCreateObject.Product.State.End)
            product.Resume();
    }
}

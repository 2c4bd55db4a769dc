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

    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (type == Type.CreateLine)
        {
            line.Pause();
            line.After(time, () => ResumeAtWork(line, line.Resume));
        }
        else
        {
            product.Pause();
            line.After(time, () =>
            {
                if (product.CurrentState != FacilityLoopCreateObject.Product.State.End)
                    ResumeAtWork(line, product.Resume);
            });
        }
    }

    static void ResumeAtWork(FacilityLoopCreateObject line, Action resume)
    {
        if (line.IsAlive() && line.Owner.FindInParents<PlayableHolder>(inactive: true) is { IsPlayable: true })
            resume();
    }
}

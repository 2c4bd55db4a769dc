using Engine.Animation;

namespace Mewkin2;

/// <summary>Dough becomes a loaf: another part of the product is seen from here on.</summary>
public sealed class FacilityLoopVisibleAction : FacilityLoopSimpleAction
{
    /// <summary>Which part.</summary>
    public int slot;

    /// <summary>Below 0 for every product.</summary>
    public int productId = -1;

    public float delayTime;
    public FacilityLoopCreateObject.Product.VisibleEffectType effectType;
    public float effTime;

    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (productId < 0 || productId == product.ProductId)
            product.Visible(effectType, effTime, delayTime, slot);
    }
}

/// <summary>The product itself moves; if wanted, that is the last of it.</summary>
public sealed class FacilityLoopPlayAnimationAction : FacilityLoopActionBase
{
    public string AnimationBoolKey = "";

    /// <summary>Which part of the product.</summary>
    public int ObjectId;

    public bool endDelete;

    readonly List<CancellationTokenSource> cancelTokens = [];

    public override void OnArrived(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (ObjectId < 0 || ObjectId >= product.Objects.Length || !product.Objects[ObjectId].Animator.IsAlive())
        {
            if (endDelete)
                product.End();
            return;
        }
        if (IsIncludeIgnore(product))
            return;
        var animator = product.Objects[ObjectId].Animator!;
        animator.SetBool(AnimationBoolKey, true);
        if (endDelete)
            EndAfterAnimation(product, animator).Forget();
    }

    async Task EndAfterAnimation(FacilityLoopCreateObject.Product product, Animator animator)
    {
        var cancel = new CancellationTokenSource();
        cancelTokens.Add(cancel);
        try
        {
            await Wait.NextFrame(cancel.Token);
            var before = 0f;
            await Wait.Until(() => !animator.IsAlive() || HasPlayed(animator, ref before), cancel.Token);
        }
        catch (OperationCanceledException) { }
        cancelTokens.Remove(cancel);
        if (!animator.IsAlive())
            return;
        animator.SetBool(AnimationBoolKey, false);
        product.End();
    }

    /// <summary>To its end, or round to its start again.</summary>
    static bool HasPlayed(Animator animator, ref float before)
    {
        var at = animator.State().NormalizedTime;
        var hasPlayed = at >= 1f || at < before;
        before = at;
        return hasPlayed;
    }

    public override void OnStop()
    {
        foreach (var cancel in cancelTokens.ToArray())
            cancel.Cancel();
    }

    protected override void OnDestroy() => OnStop();
}

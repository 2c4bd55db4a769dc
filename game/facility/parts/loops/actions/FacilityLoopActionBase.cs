namespace Mewkin2;

/// <summary>On a point of a line of products: what happens to those that arrive there.</summary>
public abstract class FacilityLoopActionBase : Component
{
    /// <summary>Numbers of the products that pass by untouched.</summary>
    public int[] ignoreProductIds = [];

    /// <summary>A product passes by, too, while one of these parts of it is seen.</summary>
    public int[] ignoreObjectIds = [];

    public virtual void OnInit(FacilityLoopCreateObject line) { }
    public virtual void OnArrived(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line) { }
    public virtual void OnStop() { }
    public virtual void OnRun() { }

    protected bool IsIncludeIgnore(FacilityLoopCreateObject.Product product)
    {
        if (Array.IndexOf(ignoreProductIds, product.ProductId) >= 0)
            return true;
        foreach (var index in ignoreObjectIds)
            if (index >= 0 && index < product.Objects.Length && product.Objects[index].ProductObject.Active)
                return true;
        return false;
    }
}

/// <summary>An action that does one thing to every product that it doesn't ignore.</summary>
public abstract class FacilityLoopSimpleAction : FacilityLoopActionBase
{
    public sealed override void OnArrived(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (!IsIncludeIgnore(product))
            Act(product, line);
    }

    protected abstract void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line);
}

using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>A cell of a <see cref="ScrollView"/>: it shows one item after the other.</summary>
public interface IScrollViewItemHandler
{
    RectTransform RectTransform { get; }

    /// <returns>True when the cell's layout must be brought up to date at once.</returns>
    bool UpdateData(object? data);

    /// <param name="rate">1 at the middle of the list, or at its snap anchor, and 0 at the edge; negative beyond the middle.</param>
    void UpdateByVisibleRate(float rate);
}

public interface IScrollViewItemHandler<T>
{
    bool UpdateData(T? data);
}

public static class IScrollViewItemHandlerExtension
{
    public static void SetActive(this IScrollViewItemHandler cell, bool on) => (cell as Component)?.Owner.SetActive(on);
    public static void Destroy(this IScrollViewItemHandler cell) => (cell as Component)?.Owner.Destroy();
}

/// <summary>A cell that shows a T.</summary>
public abstract class ScrollViewItemBase<T> : Component, IScrollViewItemHandler<T>, IScrollViewItemHandler
{
    public virtual RectTransform RectTransform => Owner.RectTransform;

    bool IScrollViewItemHandler.UpdateData(object? data) => UpdateData((T?)data);

    public abstract bool UpdateData(T? data);
    public virtual void UpdateByVisibleRate(float rate) { }
}

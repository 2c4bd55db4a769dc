using Engine.UI;

namespace Mewkin2;

/// <summary>Makes a window of the interface smaller where its title and its buttons would lie beyond the display.</summary>
public sealed class WideWindowScale : FitsWindow
{
    /// <summary>What stands out above, and as much below: the title's sign, a close button, a shadow.</summary>
    public float overhang = 84f;

    protected override void Fit()
    {
        if (Canvas.Above(Transform)?.Root is not { } canvas)
            return;
        Transform.LocalScale = new Vector3(Math.Min(1f, canvas.LeastHeight / (Owner.RectTransform.SizeDelta.Y + 2f * overhang)));
    }
}

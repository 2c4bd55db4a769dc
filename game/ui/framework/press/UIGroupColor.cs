/*
 * Gives the graphics found at creation one of two colours, again at each enabling and each change
 * of Interactable.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Colours everything below its object by whether it can be used.</summary>
public sealed class UIGroupColor : Component
{
    public Color defaultColor = Color.White;
    public Color disabledColor = new(0.7f, 0.7f, 0.7f);
    public bool interactable = true;
    public bool includeInactive;

    /// <summary>
    /// The disabled colour as it was at creation, kept for ResetDisabledColor.
    /// </summary>
    Color defaultDisabledColor;
    Graphic[] graphics = [];

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            Reload();
        }
    }

    protected override void OnCreate()
    {
        // Gathered only once, so graphics added below later keep their own colour.
        graphics = [.. Owner.FindAll<Graphic>(includeInactive)];
        defaultDisabledColor = disabledColor;
    }

    protected override void OnEnable() => Reload();

    public void Reload()
    {
        // The array can outlive its graphics, so destroyed ones are passed over.
        foreach (var graphic in graphics)
            if (graphic.IsAlive())
                graphic.Color = interactable ? defaultColor : disabledColor;
    }

    /// <summary>Seen from the next reload on.</summary>
    public void SetDisabledColor(Color color) => disabledColor = color;

    /// <summary>
    /// Recolours nothing by itself; Reload must follow.
    /// </summary>
    public void ResetDisabledColor() => disabledColor = defaultDisabledColor;
}

/*
 * Tints a stored list of graphics by an on or off state. ChangeEnable stores the state and paints;
 * enabling the component paints it again. Reset only gathers the graphics anew, so a paint has to
 * follow.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Pales everything below its object while it is off.</summary>
public sealed class UIImageGroup : Component
{
    public Color defaultColor = Color.White, disabledColor = new(0.5f, 0.5f, 0.5f);

    Graphic[] graphics = [];
    bool isEnable = true;

    protected override void OnCreate() => Reset();
    protected override void OnEnable() => DoColorTransition(isEnable);

    /// <summary>Things came or went below it.</summary>
    public void Reset() => graphics = [.. Owner.FindAll<Graphic>(inactive: true)];

    public void ChangeEnable(bool isEnable)
    {
        this.isEnable = isEnable;
        Reload();
    }

    public void Reload()
    {
        if (graphics.Length == 0)
            Reset();
        DoColorTransition(isEnable);
    }

    /// <summary>
    /// Paints without storing the state, so the next Reload or OnEnable returns to the stored one.
    /// </summary>
    public void DoColorTransition(bool isEnable)
    {
        foreach (var graphic in graphics)
            if (graphic.IsAlive())
                graphic.Tint = isEnable ? defaultColor : disabledColor;
    }
}

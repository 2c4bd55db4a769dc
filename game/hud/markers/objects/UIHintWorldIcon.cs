using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Carries a hint that belongs to a place on the island, as long as it is read.</summary>
public sealed class UIHintWorldIcon : WorldSpaceUIBase
{
    /// <param name="Text">What it says.</param>
    /// <param name="WorldPos">What it speaks of.</param>
    /// <param name="Above">Units of the screen that stay free between them.</param>
    public sealed record Data(string Text, Vector3 WorldPos, float Above = 0f);

    Vector3 worldPos;
    float above;
    UIHintWindow? hint;

    Vector3 Place => CachedTransform.Position + new Vector3(0, above * Canvas.ScaleAt(CachedTransform), 0);

    protected override IEnumerator? OnOpen(object? param)
    {
        var data = (Data)param!;
        (worldPos, above) = (data.WorldPos, data.Above);
        ApplyPosition();
        hint = GameUI.I.FrontUI.Open(FrontUIType.HintWindow, new UIHintWindow.HintParam(data.Text, Place.ToVector2(), () =>
        {
            hint = null;
            Close();
        })) as UIHintWindow;
        return null;
    }

    public override void ApplyPosition()
    {
        base.ApplyPosition();
        if (hint is null)
            return;
        // What it speaks of may be above the screen; the hint is read all the same.
        var (place, balloon) = (Place, hint.bg.Rect);
        var highest = Display.Size.Y
            - (balloon.LocalPosition.Y + balloon.Size.Y + GameUI.I.FrontUI.ScreenMargin.Y) * Canvas.ScaleAt(CachedTransform);
        hint.Transform.Position = place with { Y = Math.Min(place.Y, highest) };
        GameUI.I.FrontUI.KeepOnScreen(balloon);
    }

    protected override Vector3 GetWorldPosition() => worldPos;
}

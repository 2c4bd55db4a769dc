using Engine.UI;

namespace Authoring.Screens;

/// <summary>Nothing is to be seen of it but what it does with the island.</summary>
sealed class PickupScreen : IContent
{
    /// <summary>The share of the screen along each edge where the view moves on.</summary>
    const float Edge = 0.1f;

    public void Declare(ContentList list) => list.Screen<UIPickup>(UIPickup.AssetPath, Make);

    static void Make(SceneObject top, UIPickup screen)
    {
        (screen.leftRect, screen.rightRect) = (Mark("Left", new(Edge, 0.5f)), Mark("Right", new(1 - Edge, 0.5f)));
        (screen.bottomRect, screen.topRect) = (Mark("Bottom", new(0.5f, Edge)), Mark("Top", new(0.5f, 1 - Edge)));
        (screen.cameraMoveValueX, screen.cameraMoveValueY) = (0.32f, 0.32f);
        screen.mewkinPositionYOffset = Curve.Linear(0, 0.35f, 1, 0.8f);
        screen.mewkinThrowYCurve = new Curve(new CurveKey(0, 0, 7, 7), new CurveKey(0.45f, 1.8f), new CurveKey(1, 0, -6, -6));
        screen.mewkinThrowScaleCurve = new Curve(new CurveKey(0, 1), new CurveKey(0.45f, 1.12f), new CurveKey(1, 1));
        screen.targetBlinkData = new BlinkData(
            0.02f, 0.16f, 7f, Colored("pickup_enable", "#D8FFC4"), Colored("error", "#FFC9BE")) { Name = "pickup-blink" };

        RectTransform Mark(string name, Vector2 at) => top.Box(name, Place.At(at.X, at.Y, 0, 0, 0, 0)).RectTransform;

        static BlinkData.ColorData Colored(string key, string color) => new() { Key = key, Color = Color.Hex(color) };
    }
}

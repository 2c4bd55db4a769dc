using Engine.UI;

namespace Authoring.Screens;

/// <summary>What lies over the game to lead the player's eye.</summary>
sealed class Overlays : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UIShieldWithRectHole>(UIShieldWithRectHole.AssetPath, MakeShield);
        list.Screen<UIBlur>(UIBlur.AssetPath, MakeBlur);
    }

    /// <summary>The hole cuts the shade and lets a finger through to its own button only.</summary>
    static void MakeShield(SceneObject top, UIShieldWithRectHole shield)
    {
        var shade = top.Picture("Shade", Place.Fill(-4, -4, -4, -4), null, Style.Dim);
        shade.TouchTarget = true;
        var hole = top.Box("Hole", Place.Center(0, 0, 300, 200));
        var cut = hole.Add<Mask>();
        cut.Shape = MaskShape.Rectangle;
        cut.CornerRadius = Style.CardCorner;
        cut.Inverse = true;
        cut.CutsOnly = shade;
        hole.Add<TouchArea>();
        hole.Add<Button>().Calls(shield.OnTap);
        shield.Fitter = hole.Add<TargetRectFitter>();
        // The window may get another shape meanwhile.
        shield.Fitter.FitOnLateUpdate = true;
    }

    static void MakeBlur(SceneObject top, UIBlur blur)
    {
        blur.fade = top.Add<CanvasGroup>();
        top.Glass("Glass");
    }
}

using Engine.UI;

namespace Mewkin2;

/// <summary>Things that the player doesn't know yet are flat shapes in one colour.</summary>
static class Silhouettes
{
    /// <param name="icon">What shows the thing.</param>
    /// <param name="colour">Beside it on the same object.</param>
    /// <param name="isUnknown">Whether the shape is all there is to see.</param>
    public static void SetSilhouette(this Image icon, UIAddColor colour, bool isUnknown)
    {
        colour.Enabled = isUnknown;
        if (isUnknown && GameUI.IsValid)
            colour.AddColor = GameUI.I.ColorSetting.SilhouetteColor;
        icon.Color = isUnknown ? Color.Black : Color.White;
    }
}

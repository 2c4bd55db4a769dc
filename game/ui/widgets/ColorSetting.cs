/*
 * Keeps five interface colours in one asset: the public fields carry the stored values, and a
 * get-only property beside each lets other code read the colour without setting it.
 */
namespace Mewkin2;

/// <summary>The colours that code gives to parts of the interface.</summary>
public sealed class ColorSetting : DataAsset
{
    public const string AssetPath = "ui/colorsetting";

    public Color textColor;
    public Color TextColor => textColor;

    public Color warningColor;
    public Color WarningColor => warningColor;

    public Color alertColor;
    public Color AlertColor => alertColor;

    public Color disableColor;
    public Color DisableColor => disableColor;

    public Color silhouetteColor;
    public Color SilhouetteColor => silhouetteColor;
}

namespace Mewkin2;

/// <summary>The colours that code gives to parts of the interface.</summary>
public sealed class ColorSetting : DataAsset
{
    public const string AssetPath = "ui/colorsetting";

    [field: Saved]
    public Color TextColor { get; set; }

    [field: Saved]
    public Color WarningColor { get; set; }

    [field: Saved]
    public Color AlertColor { get; set; }

    [field: Saved]
    public Color DisableColor { get; set; }

    [field: Saved]
    public Color SilhouetteColor { get; set; }
}

using Engine;
using Mewkin2;

namespace Authoring.Screens;

sealed class SharedColors : IContent
{
    /// <summary>Whatever can't be used now is tinted so.</summary>
    public static readonly Color Disabled = new(1, 1, 1, 0.5f);

    public void Declare(ContentList list) => list.BuiltIn(ColorSetting.AssetPath, static () => new ColorSetting
    {
        TextColor = Style.Ink,
        WarningColor = Style.Go.Bottom,
        AlertColor = Style.Mark,
        DisableColor = Disabled,
        // What is still unknown is a violet shadow, never a black one.
        SilhouetteColor = Color.Lerp(Style.Shadow, Style.Paper, 0.35f),
    });
}

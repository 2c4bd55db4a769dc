namespace Authoring.Screens;

sealed class SharedColors : IContent
{
    /// <summary>Whatever can't be used now is tinted so.</summary>
    public static readonly Color Disabled = new(1, 1, 1, 0.5f);

    public void Declare(ContentList list) => list.BuiltIn(ColorSetting.AssetPath, static () => new ColorSetting
    {
        textColor = Style.Ink,
        warningColor = Style.Go.Bottom,
        alertColor = Style.Mark,
        disableColor = Disabled,
        // What is still unknown is a violet shadow, never a black one.
        silhouetteColor = Color.Lerp(Style.Shadow, Style.Paper, 0.35f),
    });
}

using System.Runtime.CompilerServices;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// The canvas above everything, from the start of the program to the next return to the title: system dialogs, the input
/// shield, fades, clouds, and what tells that the game is busy.
/// </summary>
public sealed partial class CommonUI : Singleton<CommonUI>
{
    [field: Saved]
    public SystemGUIStacker Stacker { get; set; } = null!;

    /// <summary>Holds the screen that covers the start.</summary>
    [field: Saved]
    public UIStacker SplashStacker { get; set; } = null!;

    [field: Saved]
    public UIShield Shield { get; set; } = null!;

    [field: Saved]
    public UIFade Fade { get; set; } = null!;

    [field: Saved]
    public UILoading Loading { get; set; } = null!;

    [field: Saved]
    public UIDataDownloading DataDownloading { get; set; } = null!;

    [field: Saved]
    public TransitionCloud TransitionCloud { get; set; } = null!;

    [field: Saved]
    public UITips Tips { get; set; } = null!;

    /// <summary>Holds overlays that belong above the dialogs.</summary>
    [field: Saved]
    public RectTransform FrontUI { get; set; } = null!;

    public UIFullScreenBG? fullScreenBG;

    public Canvas Canvas => Get<Canvas>()!;

    public void ShowFullScreenBG(Sprite? sprite) => fullScreenBG?.Show(sprite);
    public void HideFullScreenBG() => fullScreenBG?.Hide();

    /// <summary>Dialogs open without a wait.</summary>
    protected override void Init()
    {
        if (Stacker.IsAlive())
        {
            Stacker.AddCache(UIDialog.AssetPath);
            stackerPlace = Stacker.Transform.SiblingIndex;
        }
        ServiceLocator<ICurrencySprites>.Provide(this);
        foreach (var sprite in textSprites)
            TextSprites.Add(sprite.Name, sprite);
    }

    protected override void OnUpdate()
    {
        UpdateEscape();
        UpdateEnter();
    }

    /// <summary>Keeps the player's touches off the interface until the result is disposed; null without an interface.</summary>
    public static UIShield.Hold? KeepTouchesOff([CallerFilePath] string file = "", [CallerMemberName] string member = "")
        => IsValid ? I.Shield.Keep(file, member) : null;
}

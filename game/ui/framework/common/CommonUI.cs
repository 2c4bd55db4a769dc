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
    public SystemGUIStacker m_Stacker = null!;
    public SystemGUIStacker Stacker => m_Stacker;

    /// <summary>Holds the screen that covers the start.</summary>
    public UIStacker m_splashStacker = null!;
    public UIStacker SplashStacker => m_splashStacker;

    public UIShield shield = null!;
    public UIShield Shield => shield;

    public UIFade fade = null!;
    public UIFade Fade => fade;

    public UILoading loading = null!;
    public UILoading Loading => loading;

    public UIDataDownloading dataDownloading = null!;
    public UIDataDownloading DataDownloading => dataDownloading;

    public TransitionCloud transitionCloud = null!;
    public TransitionCloud TransitionCloud => transitionCloud;

    public UITips tips = null!;
    public UITips Tips => tips;

    /// <summary>Holds overlays that belong above the dialogs.</summary>
    public RectTransform frontUI = null!;
    public RectTransform FrontUI => frontUI;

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
        Shield.EndForgotten(IsWaitTold);
    }

    /// <summary>The player sees why nothing else answers.</summary>
    public bool IsWaitTold => IsAskingAboveShield && !Stacker.IsEmpty || Loading.OrNull() is { IsShown: true }
        || DataDownloading.OrNull() is { IsShown: true } || TransitionCloud.OrNull() is { IsActive: true };

    /// <summary>Keeps the player's touches off the interface until the result is disposed; null without an interface.</summary>
    public static Holds.Hold? KeepTouchesOff([CallerFilePath] string file = "", [CallerMemberName] string member = "")
        => IsValid ? I.Shield.Keep(file, member) : null;
}

using System.Runtime.CompilerServices;
using Engine.UI;

namespace Mewkin2;

/// <summary>The canvas above everything: system dialogs, the input shield, fades and clouds. It lives as long as the program runs.</summary>
public sealed partial class CommonUI : Singleton<CommonUI>
{
    [field: Saved]
    public SystemGUIStacker Stacker { get; set; } = null!;

    [field: Saved]
    public UIShield Shield { get; set; } = null!;

    [field: Saved]
    public UIFade Fade { get; set; } = null!;

    [field: Saved]
    public TransitionCloud TransitionCloud { get; set; } = null!;

    [field: Saved]
    public UITips Tips { get; set; } = null!;

    /// <summary>Holds overlays that belong above the dialogs.</summary>
    [field: Saved]
    public RectTransform FrontUI { get; set; } = null!;

    /// <summary>Dialogs open without a wait.</summary>
    protected override void Init() => Stacker.OrNull()?.AddCache(UIDialog.AssetPath);

    /// <summary>Keeps the player's touches off the interface until the result is disposed; null without an interface.</summary>
    public static UIShield.Hold? KeepTouchesOff(bool isFade = false, [CallerFilePath] string file = "", [CallerMemberName] string member = "")
        => IsValid ? I.Shield.Keep(isFade, file, member) : null;
}

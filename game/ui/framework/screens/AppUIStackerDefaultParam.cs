using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>How a screen of the game is opened; every screen's own parameter derives from it.</summary>
public class AppUIStackerDefaultParam : UIStacker.DefaultParam
{
    /// <summary>What lies beneath the screen is dimmed.</summary>
    public bool enableFader;

    /// <summary>The main screen's header is drawn in front of the stacked screens while this one is on top.</summary>
    public bool isForegroundTopUI;

    /// <summary>The dimming moves directly behind the new screen.</summary>
    public bool changeBGSibling = true;

    /// <summary>The screen below stays as it is, dimmed.</summary>
    public bool IsDialog { set => (enableFader, canHideAnimation, canHideCallback) = (value, !value, !value); }
}

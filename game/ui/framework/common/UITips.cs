using Engine.UI;

namespace Mewkin2;

/// <summary>The panel with tips that shortens the wait behind the clouds.</summary>
public sealed partial class UITips : Component
{
    public CanvasGroup rootCanvasGroup = null!;

    /// <summary>Holds what floats above the clouds.</summary>
    public Image? shadowImage;

    /// <summary>Seconds of its coming and going.</summary>
    public float fadeTime = 0.2f;

    /// <summary>Meanwhile something is loaded in many small steps.</summary>
    const int StepsAPicture = 4;

    bool isShown;

    public bool IsShown => isShown;

    protected override void OnCreate() => rootCanvasGroup.Owner.SetActive(false);

    protected override void OnDestroy()
    {
        if (isShown)
            World.Current.StepsAPicture = 1;
    }

    /// <summary>Does nothing when the panel is already as wanted, or while the clouds around it stay closed for somebody.</summary>
    public async Task SetFade(bool isIn, bool enableShadow)
    {
        if (isShown == isIn || CommonUI.I.TransitionCloud is { IgnoreAutoClose: true })
            return;
        isShown = isIn;
        World.Current.StepsAPicture = isIn ? StepsAPicture : 1;
        shadowImage?.Owner.SetActive(enableShadow);
        rootCanvasGroup.Owner.SetActive(true);
        await rootCanvasGroup.FadeTo(isIn ? 1f : 0f, fadeTime).Unscaled();
        if (!isShown)
            rootCanvasGroup.Owner.SetActive(false);
    }
}

using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>The island's canvas with its screens and the overlays above them.</summary>
public sealed partial class GameUI : Singleton<GameUI>
{
    [field: Saved]
    public GameUIStacker Stacker { get; set; } = null!;

    [field: Saved]
    public FrontUIManager FrontUI { get; set; } = null!;

    /// <summary>Tells news over the island.</summary>
    [field: Saved]
    public PopupController PopupController { get; set; } = null!;

    /// <summary>Everything of the island's interface.</summary>
    [field: Saved]
    public CanvasGroup? RootCanvasGroup { get; set; }

    /// <summary>Holds effects that belong to things on the island, beneath everything else.</summary>
    [field: Saved]
    public RectTransform? WorldUIEffectRoot { get; set; }

    /// <summary>Holds the header and the buttons of the main screen.</summary>
    [field: Saved]
    public RectTransform? TopRoot { get; set; }

    /// <summary>Holds the list of what is being collected, beneath or above the screens.</summary>
    [field: Saved]
    public RectTransform? m_ItemCollectingRoot { get; set; }

    [field: Saved]
    public RectTransform? m_ItemCollectingRootFrontLayer { get; set; }

    /// <summary>Offers the neighbouring island at the display's edge.</summary>
    [field: Saved]
    public UIScreenPull? ScreenPull { get; set; }

    public UIFullScreenBG? fullScreenBG;

    public Canvas Canvas => Get<Canvas>()!;

    public ColorSetting ColorSetting => colorSetting ??= Assets.Load<ColorSetting>(ColorSetting.AssetPath);
    ColorSetting? colorSetting;

    /// <summary>Somebody else decides when the main screen's parts come back.</summary>
    public bool IsIgnoreAutoChangeTopVisible { get; set; }

    protected override void Init()
    {
        Stacker.OrNull()?.AddListener(OnStackChanged);
        if (CommonUI.IsValid && Stacker.IsAlive())
            CommonUI.I.AddEscapableStacker(Stacker);
        FrontUI.OrNull()?.Init();
        WorldSpaceUI.OrNull()?.Init();
    }

    protected override void OnRelease()
    {
        if (CommonUI.IsValid)
            CommonUI.I.RemoveEscapableStacker(Stacker);
    }

    public void ShowFullScreenBG(Sprite? sprite) => fullScreenBG?.Show(sprite);
    public void HideFullScreenBG() => fullScreenBG?.Hide();

    /// <summary>The main screen comes back once the last screen has closed.</summary>
    void OnStackChanged()
    {
        if (!IsIgnoreAutoChangeTopVisible && Stacker.IsEmpty
            && GameManager.IsValid && GameManager.I.IsInGameScene
            && ServiceLocator<IGameHud>.Instance is { IsMenuOpen: false, IsEditing: false } hud
            && ServiceLocator<IMapView>.Instance is not { IsPlayingMapAnimation: true })
            hud.Show(true);
    }
}

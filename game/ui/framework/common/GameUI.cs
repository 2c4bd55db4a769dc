using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>The island's canvas with its screens and the overlays above them.</summary>
public sealed partial class GameUI : Singleton<GameUI>
{
    public GameUIStacker m_Stacker = null!;
    public GameUIStacker Stacker => m_Stacker;

    public FrontUIManager m_FrontUI = null!;
    public FrontUIManager FrontUI => m_FrontUI;

    /// <summary>Tells news over the island.</summary>
    public PopupController m_PopupController = null!;
    public PopupController PopupController => m_PopupController;

    /// <summary>Everything of the island's interface.</summary>
    public CanvasGroup? rootCanvasGroup;
    public CanvasGroup? RootCanvasGroup => rootCanvasGroup;

    /// <summary>Holds effects that belong to things on the island, beneath everything else.</summary>
    public RectTransform? m_WorldUIEffectRoot;
    public RectTransform? WorldUIEffectRoot => m_WorldUIEffectRoot;

    /// <summary>Holds the header and the buttons of the main screen.</summary>
    [field: Saved]
    public RectTransform? TopRoot { get; set; }

    /// <summary>Holds the list of what is being collected, beneath or above the screens.</summary>
    public RectTransform? m_ItemCollectingRoot, m_ItemCollectingRootFrontLayer;
    public RectTransform? ItemCollectingRoot => m_ItemCollectingRoot;
    public RectTransform? ItemCollectingRootFront => m_ItemCollectingRootFrontLayer;

    /// <summary>Offers the neighbouring island at the display's edge.</summary>
    public UIScreenPull? m_ScreenPull;
    public UIScreenPull? ScreenPull => m_ScreenPull;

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

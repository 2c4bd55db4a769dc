using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// The main screen, which lies over the island: counters, buttons and panels in six parts that come and go by
/// themselves. Every screen that opens over the island says which of them it leaves on show.
/// </summary>
public sealed partial class UIGameTop : Component, IGameHud
{
    /// <summary>The parts in the order of their anchors.</summary>
    public enum Type { Left = 0, LeftTop = 1, Header = 2, Menu = 3, Right = 4, Exp = 5 }

    public UIGameTopHeader m_Header = null!;
    public UIGameTopMenu m_Menu = null!;
    public UIHomeLeft m_Left = null!;
    public UIGameTopLeftTop m_LeftTop = null!;
    public UIHomeRight m_Right = null!;
    public UIHomeExp m_Exp = null!;

    /// <summary>The same six, one for each bit of an anchor.</summary>
    public GameTopTransitionalUI[] transitionalUIs = [];

    public UIGameTopHint hint = null!;
    public UIGameTopMewkinInfo mewkinInfo = null!;
    public UIGameTopCollect collect = null!;
    public UIGameTopTalkIcon talkIcon = null!;

    /// <summary>What hides the island: markers keep clear of it.</summary>
    public RectTransform[] coveringRects = [];

    public UIItemInventory itemInventory = null!;
    public WorldUIScreenAdjuster worldUIScreenAdjuster = new();

    readonly Dictionary<Type, (Vector2 Min, Vector2 Max)> defaultOffset = [];
    CanvasGroup canvasGroup = null!;
    bool m_visibleComplete;

    /// <summary>The parts that are wanted at present.</summary>
    public TransitionAnchor Visible { get; set; } = TransitionAnchor.All;

    /// <summary>The parts that may show at all: lessons hold back what the player doesn't know yet.</summary>
    public TransitionAnchor VisibleAnchor = TransitionAnchor.All;

    public UIGameTopHeader Header => m_Header;
    public UIGameTopMenu Menu => m_Menu;
    public UIHomeLeft Left => m_Left;
    public UIHomeRight Right => m_Right;
    public UIHomeExp Exp => m_Exp;
    public UIExpController UIExp => m_Exp.uiExpController;
    public UIGameTopHint Hint => hint;
    public UIGameTopMewkinInfo MewkinInfo => mewkinInfo;

    /// <summary>Carries everything that flies home to the main screen.</summary>
    public UIItemInventory ItemInventory => itemInventory;

    public bool IsChangingVisible => Array.Exists(transitionalUIs, static part => part.IsMoving);

    protected override void OnCreate()
    {
        canvasGroup = Owner.GetOrAdd<CanvasGroup>();
        ServiceLocator<IGameHud>.Provide(this);
        ServiceLocator<IFieldScreens>.Provide(this);
        ServiceLocator<ILoginBonusScreens>.Provide(this);
    }

    protected override void OnStart()
    {
        UpdateTalkIcon();
        m_Right.Banner.Init();
        hint.ChangeVisible(Visible);
        BadgeAllHidden();
        SetEnableBadge(BadgeType.RubyItemShop, IsEnableRubyItemShopBadge);
        SetEnableBadge(BadgeType.Clothes, ServerDataManager.I.UserCharaModel.NeedNoticeBadge());
        SetEnableBadge(BadgeType.Setting, ServerDataManager.I.UserMessageSummary is { HasUnreadMessage: true });
        SaveDefaultOffset();
    }

    protected override void OnUpdate() => UpdateGameTopBackkey();

    public bool IsVisible(TransitionAnchor anchor) => (Visible & anchor) == anchor;

    /// <summary>Shows exactly these parts, as far as the player knows them.</summary>
    /// <param name="visible">All others leave.</param>
    /// <param name="onComplete">Called when nothing moves any more.</param>
    /// <param name="isSkip">Without sliding.</param>
    public void ChangeVisible(TransitionAnchor visible, Action? onComplete = null, bool isSkip = false)
    {
        visible &= VisibleAnchor;
        m_visibleComplete = visible == Visible;
        if (m_visibleComplete)
        {
            onComplete?.Invoke();
            return;
        }
        Visible = visible;
        for (var i = 0; i < transitionalUIs.Length; i++)
            if (((int)visible >> i & 1) != 0)
                transitionalUIs[i].Show(isSkip);
            else
                transitionalUIs[i].Hide(isSkip);
        m_Header.presentBoxButton.UpdateVisible();
        hint.ChangeVisible(visible);
        collect.ChangeVisible(visible);
        mewkinInfo.ChangeVisible(visible == TransitionAnchor.All);
        m_Left.ChangeVisiblePuzzleButton();
        CompleteVisible(onComplete).Forget();
    }

    async Task CompleteVisible(Action? onComplete)
    {
        await Wait.Until(() => !IsChangingVisible, DestroyToken);
        onComplete?.Invoke();
        m_visibleComplete = true;
        if (Visible == TransitionAnchor.All)
            m_Header.SaveShowPosition();
    }

    public void SkipChangeVisible()
    {
        foreach (var part in transitionalUIs)
            part.SkipTransition();
        hint.SkipHiding();
    }

    public void SetEnableBlockRaycasts(bool enable)
    {
        foreach (var part in transitionalUIs)
            part.SetEnableBlockRaycasts(enable);
    }

    public bool IsButtonEnable => canvasGroup.BlocksTouches;

    /// <summary>Off, all touches go through the main screen.</summary>
    public bool SetButtonEnables(bool isEnable) => canvasGroup.BlocksTouches = isEnable;

    public GameTopTransitionalUI GetTransitionUI(Type type) => transitionalUIs[(int)type];
    public RectTransform GetTargetRect(Type type) => GetTransitionUI(type).Rect;

    public void SaveDefaultOffset()
    {
        for (var type = Type.Left; type <= Type.Exp; type++)
            SaveDefaultOffset(type);
    }

    public void SaveDefaultOffset(Type type) => defaultOffset[type] = (GetTargetRect(type).OffsetMin, GetTargetRect(type).OffsetMax);

    /// <summary>Moves a part's edges inwards; those that aren't named stay.</summary>
    public void ChangeOffset(Type type, float? left = null, float? top = null, float? right = null, float? bottom = null)
    {
        var rect = GetTargetRect(type);
        rect.OffsetMin = new Vector2(left ?? rect.OffsetMin.X, bottom ?? rect.OffsetMin.Y);
        rect.OffsetMax = new Vector2(-right ?? rect.OffsetMax.X, -top ?? rect.OffsetMax.Y);
    }

    public void ResetOffset(Type type)
    {
        if (defaultOffset.TryGetValue(type, out var offset))
            (GetTargetRect(type).OffsetMin, GetTargetRect(type).OffsetMax) = offset;
    }

    public void UpdateMewkinAmount() => m_LeftTop.UpdateMewkinAmount();
    public void SetVisibleMewkinAmount(bool isVisible) => m_LeftTop.SetVisibleMewkinAmount(isVisible);

    /// <summary>Somebody waits to tell the player something.</summary>
    public void UpdateTalkIcon()
    {
        if (!UserUnlockedGameFeature.IsLocked(GameFeature.TopUI)
            && ServerDataManager.I.UserConversation.GetAllByList() is [var waiting, ..])
            talkIcon.Setup(waiting.ConversationId);
        else
            talkIcon.Owner.SetActive(false);
    }

    /// <summary>Somebody waits, but it is the lesson that knows what for.</summary>
    public void ShowTalkIconForTutorial() => talkIcon.Owner.SetActive(true);

    public void UpdateBanner()
    {
        m_Right.Banner.Init();
        m_Right.Banner.Restart();
        m_Menu.Banner.Init();
    }
}

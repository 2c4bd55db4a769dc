using Engine.UI;

namespace Mewkin2;

/// <summary>
/// Holds the screens of the island. The main screen's header lies behind or in front of them, as the uppermost one wants.
/// </summary>
public sealed class GameUIStacker : EventUIStacker
{
    /// <param name="isForegroundTopUI">The header lies in front.</param>
    readonly record struct StackOption(bool isForegroundTopUI);

    /// <summary>One an open screen.</summary>
    readonly Stack<StackOption> stackOption = new();

    /// <summary>Holds the main screen's header and buttons, beside this stacker.</summary>
    public RectTransform? topUI;

    bool isForegroundTopUIPrev;
    int defaultTopUISiblingIndex;

    CanvasGroup Group => Owner.GetOrAdd<CanvasGroup>();

    protected override void OnCreate()
    {
        base.OnCreate();
        defaultTopUISiblingIndex = topUI?.SiblingIndex ?? 0;
    }

    /// <summary>Puts all screens out of sight and reach at once; they stay open.</summary>
    public void Hide(float duration = 0f) => (Group.Alpha, Group.BlocksTouches) = (0f, false);

    public void Show(float duration = 0f) => (Group.Alpha, Group.BlocksTouches) = (1f, true);

    protected override IFuture OnBeginPush()
    {
        var begun = base.OnBeginPush();
        stackOption.Push(new((Running?.Param as AppUIStackerDefaultParam)?.isForegroundTopUI ?? false));
        ChangeGameTopUIHierarchy(stackOption.Peek().isForegroundTopUI);
        ServiceLocator<IWorldSpaceUI>.Instance?.OnStackChangedGameUI(isVisible: false);
        return begun;
    }

    protected override IFuture OnEndPush()
    {
        var ended = base.OnEndPush();
        UpdateHud();
        return ended;
    }

    protected override IFuture OnEndPop()
    {
        var ended = base.OnEndPop();
        UpdateHud();
        return ended;
    }

    static void UpdateHud()
    {
        ServiceLocator<IGameHud>.Instance?.UpdateItemCollecting();
        ServiceLocator<IGameHud>.Instance?.UpdateCollectIcons();
    }

    protected override void OnEmptied()
    {
        if (ServiceLocator<IGameHud>.Instance is { IsFromMenu: true } menu)
        {
            menu.IsFromMenu = false;
            if (!menu.IsMenuOpen)
                menu.OpenMenu(isImmediate: true);
        }
        ServiceLocator<IWorldSpaceUI>.Instance?.OnStackChangedGameUI(isVisible: true);
        base.OnEmptied();
    }

    protected override void OnWorking(bool isWorking)
    {
        if (isWorking)
            return;
        while (stackOption.Count > Count)
            stackOption.Pop();
        ChangeGameTopUIHierarchy(stackOption.TryPeek(out var top) && top.isForegroundTopUI);
    }

    void ChangeGameTopUIHierarchy(bool isForegroundTopUI)
    {
        if (topUI is null || isForegroundTopUI == isForegroundTopUIPrev)
            return;
        isForegroundTopUIPrev = isForegroundTopUI;
        topUI.SiblingIndex = isForegroundTopUI ? Transform.SiblingIndex : defaultTopUISiblingIndex;
    }
}

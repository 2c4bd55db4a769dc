using UI.TweenAnimation;

namespace Mewkin2;

// How the panels come, go and make room.
public abstract partial class UIAssignBase
{
    protected const int AnimIndex_In = 0, AnimIndex_Out = 1, AnimIndex_Left = 2;

    /// <summary>How long the camera may take until the screen goes on without it.</summary>
    const float CameraPatience = 3f;

    public SimpleTweenSequencePlayer transition = null!;

    /// <summary>What was played last to its end.</summary>
    protected int currentTransitionIndex = -1;

    /// <summary>Nothing moves.</summary>
    protected bool isTransitionEnd;

    bool isViewMode, isViewModeChanging;

    /// <summary>The names of those who work here, while the player only looks.</summary>
    readonly List<UIAssignMewkinInfo> uiMewkinInfoList = [];

    public bool IsViewMode => isViewMode;

    protected virtual void OnStartTransition(int animIndex) { }

    /// <summary>Ends when the panels are in their places, also when another move took over.</summary>
    protected async Task Transition(int animIndex, bool isSkip = false)
    {
        if (animIndex == currentTransitionIndex)
            return;
        isTransitionEnd = false;
        OnStartTransition(animIndex);
        var isOver = false;
        await transition.PlayAsync(
            new TweenAnimationPlayParameter { targetDataIndex = animIndex, onEnd = () => isOver = true }, isSkip, DestroyToken);
        if (!isOver)
            return;
        (isTransitionEnd, currentTransitionIndex) = (true, animIndex);
    }

    public void SkipTransition()
    {
        if (!isTransitionEnd)
            transition.Skip();
    }

    /// <summary>Asks the scene to frame the house in another way, and waits for the camera.</summary>
    protected Task MoveCamera(FacilityViewScene.ViewModeType mode, Vector3? offset = null)
        => MoveCamera(
            FacilityViewScene.Event.StartViewMode,
            arrived => new FacilityViewScene.ViewParam(mode, arrived) { Offset = offset ?? Vector3.Zero });

    protected Task MoveCameraBack(FacilityViewScene.ViewModeType mode)
        => MoveCamera(FacilityViewScene.Event.EndViewMode, arrived => new FacilityViewScene.EndViewParam(mode, arrived));

    async Task MoveCamera(FacilityViewScene.Event way, Func<Action, object> param)
    {
        if (AppGameSceneManager.Instance is null)
            return;
        var isCameraMoveEnd = false;
        AppGameSceneManager.Dispatch(way, param(() => isCameraMoveEnd = true));
        var until = Clock.UnscaledNow + CameraPatience;
        await Wait.Until(() => isCameraMoveEnd || Clock.UnscaledNow > until, DestroyToken);
    }

    public void OnClickViewMode() => SetEnableViewMode(!isViewMode).Forget();

    /// <summary>The panels leave, and the house can be looked at in its surroundings.</summary>
    public async Task SetEnableViewMode(bool isView)
    {
        if (isViewModeChanging || isView == isViewMode || IsCloseUI)
            return;
        isViewModeChanging = true;
        try
        {
            using var hold = CommonUI.KeepTouchesOff();
            HideMewkinInfo();
            Gathering?.ChangeVisible(!isView, isImmediate: false);
            if (isView)
                ShowFieldObjects();
            else
                HideFieldObjects();
            await (isView ? StartViewMode() : EndViewMode());
            isViewMode = isView;
            if (isView && !IsCloseUI)
                ShowMewkinInfo();
        }
        finally
        {
            isViewModeChanging = false;
        }
    }

    void ShowMewkinInfo()
    {
        var workers = GetSlotWorkers();
        for (var slot = 0; slot < workers.Length; slot++)
            if (workers[slot].OrNull() is { } worker)
                uiMewkinInfoList.Add(GameUI.I.WorldSpaceUI.OpenAssignMewkinInfo(worker, slot));
    }

    void HideMewkinInfo()
    {
        foreach (var info in uiMewkinInfoList)
            info.OrNull()?.Close();
        uiMewkinInfoList.Clear();
    }

    protected abstract Task StartViewMode();
    protected abstract Task EndViewMode();
}

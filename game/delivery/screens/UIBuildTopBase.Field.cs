namespace Mewkin2;

// The field around it, and the way back there.
public abstract partial class UIBuildTopBase
{
    const float LookDuration = 0.2f, MoveAwayDelay = 0.3f;

    IDisposable? cameraHold;
    protected bool startEscaping;
    bool isMovingOn, isFinishing;

    protected virtual void MoveCamera()
    {
        var camera = CameraManager.I.Control;
        if (!TargetFacility.IsSeenInPlace)
        {
            camera.StartBuildView(TargetFacility);
            return;
        }
        cameraHold = camera.StopControl();
        var place = TargetFacility.CachedTransform.Position;
        camera.MoveLookAtAndDistance(
            place, camera.Distance, LookDuration, Ease.InOutQuad, SetupDropTargetPosition, autoXRotation: true,
            toPosOffsetY: place.Y);
    }

    /// <summary>The view of building sites has arrived, or has left.</summary>
    public void OnCompleteCameraMove(bool isZoomIn)
    {
        if (isZoomIn)
            SetupDropTargetPosition();
    }

    protected void SetupDropTargetPosition()
    {
        if (!this.IsAlive() || !TargetFacility.IsAlive())
            return;
        var screen = CameraManager.I.Main.OnScreen(TargetFacility.GetDropTargetPos + dropTargetOffset);
        dropTargetRect.Position = new Vector3(Engine.UI.Canvas.FromScreen(dropTargetRect, screen), dropTargetRect.Position.Z);
    }

    protected virtual void HideFieldObjects()
    {
        FacilityManager.GetInstance()?.HideAll(
            facility => facility != TargetFacility && facility is not IFixedAreaFacilityTarget, isImmediate: true);
        FacilityManager.GetInstance()?.GetStoreControl()?.Hide(isImmediate: true);
        ServiceLocator<ICharaManager>.Instance?.HideAllMewkin(
            mewkin => !(mewkin is UniqueNPC && (mewkin == GetMewkin || IsNoIgnoreHide(mewkin))), isImmediate: true);
        FieldManager.Here?.HideAllDeco(isImmediate: true, ignore: null);
        FieldManager.GetInstance()?.SpawnObjectController?.HideAll(isImmediate: true);
    }

    protected virtual void ShowFieldObjects()
    {
        FacilityManager.GetInstance()?.ShowAll(isImmediate: true);
        FacilityManager.GetInstance()?.GetStoreControl()?.Show(isImmediate: true);
        ServiceLocator<ICharaManager>.Instance?.ShowAllMewkin(isImmediate: true);
        FieldManager.Here?.ShowAllDeco(isImmediate: true, ignore: null);
        FieldManager.GetInstance()?.SpawnObjectController?.ShowAll(isImmediate: true);
    }

    /// <summary>A tap on the field means the way back, unless somebody was petted.</summary>
    void OnTapUp(Vector2 position, SceneObject? touched)
    {
        if (isDelivering || Stacker.OrNull()?.Peek is not UIBuildTopBase || touched?.FindInParents<CharaBase>(inactive: true) is not null
            || ServiceLocator<ITutorials>.Instance is { IsTutorial: true })
            return;
        OnEscape(null);
    }

    public void OnTapReturn()
    {
        if (!isDelivering)
            OnEscape(null);
    }

    public override void OnEscape(Action? onComplete)
    {
        ShowFieldObjects();
        PlayEscape(isSkip: false, onComplete);
    }

    protected void PlayEscape(bool isSkip, Action? onComplete)
    {
        if (startEscaping)
        {
            onComplete?.Invoke();
            return;
        }
        startEscaping = true;
        Leave(isSkip, onComplete).Forget();
    }

    async Task Leave(bool isSkip, Action? onComplete)
    {
        // What was built is seen first.
        using var quiet = GameManager.KeepPopupsOff();
        using var hold = CommonUI.KeepTouchesOff();
        InputManager.OnTapUpGlobal -= OnTapUp;
        TargetFacility.OrNull()?.SetEnableCollider(true);
        Hud?.Header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, 0, isShowBadge: false);
        Hud?.Header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.AreaOpenToken, 0, isShowBadge: false);
        GetMewkin?.Model.ForceAllAimEnd(AimDuration);
        headerFooter?.Hide(isImmidiate: true);
        if (!isSkip)
            await mainTransition.PlayAsync(new UI.TweenAnimation.TweenAnimationPlayParameter { targetDataIndex = (int)AnimType.Out });
        ResetReserveItemCount();
        AppGameScene.PopScene();
        await Wait.Until(static () => AppGameSceneManager.Instance is not { IsBusy: true });
        var isPopped = false;
        base.OnEscape(() => isPopped = true);
        await Wait.Until(() => isPopped || !this.IsAlive());
        Desk.Release();
        cameraHold?.Dispose();
        hold?.Dispose();
        TargetFacility.OrNull()?.OnCloseUIScene(Desk.IsAccepted);
        onComplete?.Invoke();
    }

    /// <summary>To where something that is missing can be had. A small panel there leads back.</summary>
    protected void OnTapLackExplanationDialogMove(UIItemLackDialog.TransitionParam way) => GoTo(way).Forget();

    async Task GoTo(UIItemLackDialog.TransitionParam way)
    {
        using var quiet = GameManager.KeepPopupsOff();
        using var hold = CommonUI.KeepTouchesOff();
        var target = TargetFacility;
        isMovingOn = true;
        await GameUI.I.Stacker.Pop();
        ShowFieldObjects();
        IsPlayCancelSE = false;
        await Wait.For(done => PlayEscape(isSkip: true, done));
        await Wait.Seconds(MoveAwayDelay);
        way.ReturnTransitionParam = new UIItemCollecting.ReturnTransitionParam(
            UIItemCollecting.ReturnTransitionParam.TransitionType.Wasteland, target);
        UIOpen.OpenUIFromLackDialog(way);
    }
}

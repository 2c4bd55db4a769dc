using Engine.Input;
using Engine.Physics;

namespace Mewkin2;

// A short tap is a greeting; a finger that rests on somebody who can be moved begins an edit.
public abstract partial class CharaBase
{
    const float LongTapTime = 0.4f;
    const float PressDelay = 0.6f;
    const float TapTweenTime = 0.06f;
    const float TapScale = 1f;
    const float ReturnTime = 0.05f;

    readonly List<TapEventReceiver> tapReceivers = [];
    TweenSequence? tapSequence;
    Tween? scaleTween;
    IDisposable? tapAndHoldGage;

    static IFieldScreens? Screens => ServiceLocator<IFieldScreens>.Instance;

    static MultipleEditModeUtility.EditModeType EditModeType
        => FieldManager.GetInstance()?.CurrentEditModeType ?? MultipleEditModeUtility.EditModeType.None;

    protected virtual bool IsTapable => true;

    protected virtual bool CanTapDownDerived() => true;
    protected virtual bool CanTapUpDerived() => true;
    protected virtual void OnTapDownAction() { }
    protected virtual void OnTapAction() { }
    protected virtual void OnLongTap() { }

    /// <summary>A gauge stands over it, or it is being moved about.</summary>
    public bool IsShowTapAndHoldGage => tapAndHoldGage is not null || IsEditMode;

    void SetUpTapAction()
    {
        tapReceivers.Clear();
        if (CachedCollider is not { } collider || collider.Owner.Get<TapEventReceiver>() is not null)
            return;
        var receiver = AddReceiver(collider);
        receiver.SetLongTapAction(OnLongTap);
        receiver.LongTapTime = LongTapTime;
    }

    /// <summary>For another collider of the character; none when that has one already.</summary>
    public TapEventReceiver? AttachEventReceiver(Collider? collider)
    {
        if (!IsTapable || !collider.IsAlive() || collider.Owner.Get<TapEventReceiver>() is not null)
            return null;
        var receiver = AddReceiver(collider);
        receiver.IsTarget = this is IGridObject;
        return receiver;
    }

    TapEventReceiver AddReceiver(Collider collider)
    {
        var receiver = collider.Owner.Add<TapEventReceiver>();
        receiver.SetOnTapDown(OnTapDown);
        receiver.SetOnTapLeave(OnTapLeave);
        receiver.SetOnTapUp(OnTapUp);
        RegisterTapEventReceiverList(receiver);
        return receiver;
    }

    public void RegisterTapEventReceiverList(TapEventReceiver receiver) => tapReceivers.Add(receiver);

    protected virtual void OnTapDown()
    {
        if (IsEditMode || !CanTapDownDerived())
            return;
        OnTapDownAction();
        if (!IsEditable || EditModeType != MultipleEditModeUtility.EditModeType.None || IsEditOutOfReach)
            return;
        RenewTapSequence().Interval(PressDelay).Append(CachedTransform.ScaleTo(DefaultScale * TapScale, TapTweenTime).Ease(Ease.OutCubic))
            .OnComplete(() =>
            {
                BeginEditMode();
                CloseTapAndHoldGage();
            })
            .OnKill(CloseTapAndHoldGage);
        OpenTapAndHoldGage(PressDelay + TapTweenTime);
    }

    static bool IsEditOutOfReach => ServiceLocator<IFieldCamera>.Instance?.IsCharaViewMode == true && Screens?.IsEditPark != true
        || FieldManager.GetInstance()?.IsShowcaseArea == true
        || ServiceLocator<ITutorials>.Instance?.IsTutorial == true;

    protected virtual void OnTapLeave()
    {
        if (IsEditMode)
            return;
        RenewTapSequence();
        scaleTween?.Kill();
        scaleTween = CachedTransform.ScaleTo(DefaultScale, TapTweenTime).Ease(Ease.InBack);
    }

    protected virtual void OnTapUp()
    {
        if (IsEditMode)
            return;
        RenewTapSequence();
        if (!CanTapUpDerived())
            return;
        if (EditModeType == MultipleEditModeUtility.EditModeType.None)
            OnTapAction();
        else if (EditModeType == MultipleEditModeUtility.EditModeType.Remodeling)
            BeginEditMode();
    }

    protected TweenSequence RenewTapSequence()
    {
        tapSequence?.Kill();
        return tapSequence = new TweenSequence().EndWith(this);
    }

    protected void OpenTapAndHoldGage(float duration)
    {
        CloseTapAndHoldGage();
        if (CanEditStart)
            tapAndHoldGage = Screens?.OpenTapAndHoldGage(CachedTransform.Position + Vector3.UnitY * Bounds.Size.Y, duration, CloseTapAndHoldGage);
    }

    protected void CloseTapAndHoldGage()
    {
        var gage = tapAndHoldGage;
        tapAndHoldGage = null;
        gage?.Dispose();
    }

    /// <summary>Something else has the player's attention.</summary>
    protected static bool IsDisableTapAction()
        => PlayerInput.Touches.Count > 1
        || GameUI.IsValid && !GameUI.I.Stacker.IsEmpty && Screens?.IsMultipleEditOpen != true
        || CommonUI.IsValid && CommonUI.I.Shield.IsFilled
        || AppGameSceneManager.Instance?.GetPeekScene() is not (null or InGameScene)
        || Screens?.IsMenuOpen == true;
}

using Engine.Physics;

namespace Mewkin2;

// A short tap is a greeting; a finger that rests on somebody who can be moved begins an edit.
public abstract partial class CharaBase
{
    const float LongTapTime = 0.4f;
    const float TapTweenTime = 0.06f;
    const float TapScale = 1f;
    const float ReturnTime = 0.05f;

    readonly List<TapEventReceiver> tapReceivers = [];
    readonly TapHold tapHold = new();
    Tween? scaleTween;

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
    public bool IsShowTapAndHoldGage => tapHold.IsGageOpen || IsEditMode;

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
        tapHold.Press(this, CachedTransform.ScaleTo(DefaultScale * TapScale, TapTweenTime).Ease(Ease.OutCubic), BeginEditMode);
        OpenTapAndHoldGage(TapHold.PressDelay + TapTweenTime);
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

    protected TweenSequence RenewTapSequence() => tapHold.Renew(this);

    protected void OpenTapAndHoldGage(float duration)
    {
        if (CanEditStart)
            tapHold.OpenGage(CachedTransform.Position + Vector3.UnitY * Bounds.Size.Y, duration);
    }

    protected void CloseTapAndHoldGage() => tapHold.CloseGage();

    /// <summary>Something else has the player's attention.</summary>
    protected static bool IsDisableTapAction() => TapHold.IsPlayerBusy;
}

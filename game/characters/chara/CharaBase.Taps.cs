using Engine.Physics;

namespace Mewkin2;

// A short tap is a greeting; a finger that rests on somebody who can be moved begins an edit.
public abstract partial class CharaBase
{
    const float LongTapTime = 0.4f;
    const float TapTweenTime = 0.06f;
    const float TapScale = 1f;
    const float ReturnTime = 0.05f;

    readonly Handling handling;
    TapEventReceiver? body;
    Tween? scaleTween;

    static IFieldScreens? Screens => ServiceLocator<IFieldScreens>.Instance;

    static MultipleEditModeUtility.EditModeType EditModeType => Handling.EditModeType;

    protected CharaBase() => (handling, endBeginning) = (new Handling(OnTapDown, OnTapLeave, OnTapUp), EndBeginning);

    protected virtual bool IsTapable => true;

    /// <summary>Whoever has no time leaves a tap to what stands behind.</summary>
    protected virtual bool AnswersTaps => true;

    protected virtual bool CanTapDownDerived() => true;
    protected virtual bool CanTapUpDerived() => true;
    protected virtual void OnTapDownAction() { }
    protected virtual void OnTapAction() { }
    protected virtual void OnLongTap() { }

    /// <summary>A gauge stands over it, or it is being moved about.</summary>
    public bool IsShowTapAndHoldGage => handling.IsGageOpen || IsEditMode;

    protected bool IsTouched => body is not null && InputManager.GetInstance()?.IsTouched(body) == true;

    /// <summary>It can be tapped also where little else can.</summary>
    public bool IsTapTarget { set => body.OrNull()?.IsTarget = value; }

    void SetUpTapAction()
    {
        if (handling.Receive(CachedCollider) is not { } receiver)
            return;
        body = receiver;
        receiver.SetLongTapAction(OnLongTap);
        (receiver.LongTapTime, receiver.IsBody) = (LongTapTime, true);
        // Nobody who strolls by keeps the player from the few things that are to be tapped.
        receiver.CanAnswer = () => AnswersTaps && (receiver.IsTarget || !InputManager.I.IsLimitTapObject);
    }

    /// <summary>For another collider of the character; none when that has one already.</summary>
    public TapEventReceiver? AttachEventReceiver(Collider? collider)
    {
        var receiver = IsTapable ? handling.Receive(collider) : null;
        receiver?.IsTarget = this is IGridObject;
        return receiver;
    }

    public void RegisterTapEventReceiverList(TapEventReceiver receiver) => handling.Add(receiver);

    protected virtual void OnTapDown()
    {
        if (IsEditMode || !CanTapDownDerived())
            return;
        OnTapDownAction();
        if (!IsEditable || EditModeType != MultipleEditModeUtility.EditModeType.None || IsEditOutOfReach)
            return;
        handling.Press(this, CachedTransform.ScaleTo(DefaultScale * TapScale, TapTweenTime).Ease(Ease.OutCubic), BeginEditMode);
        OpenTapAndHoldGage(Handling.PressDelay + TapTweenTime);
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
        if (TapLog.Refuses(IsEditMode))
            return;
        RenewTapSequence();
        if (TapLog.Refuses(!CanTapUpDerived()))
            return;
        if (EditModeType == MultipleEditModeUtility.EditModeType.None)
            OnTapAction();
        else if (EditModeType == MultipleEditModeUtility.EditModeType.Remodeling)
            BeginEditMode();
    }

    protected TweenSequence RenewTapSequence() => handling.Renew(this);

    protected void OpenTapAndHoldGage(float duration)
    {
        if (CanEditStart)
            handling.OpenGage(CachedTransform.Position + Vector3.UnitY * Bounds.Size.Y, duration);
    }

    protected void CloseTapAndHoldGage() => handling.CloseGage();

    /// <summary>Something else has the player's attention.</summary>
    protected static bool IsDisableTapAction() => Handling.IsPlayerBusy;
}

using Engine.Physics;

namespace Mewkin2;

// A short tap runs the object's feature; a finger that rests on it begins an edit.
public abstract partial class ObjectBase
{
    const float PressDuration = 0.15f, PressScale = 0.9f, ReleaseDuration = 0.1f;

    public static readonly Color TapDownColor = new(0.5f, 0.5f, 0.5f);

    readonly Handling handling;
    Action? onTapUpOtherAction;

    protected virtual bool IsTapable => true;

    /// <summary>Something happens when it is tapped.</summary>
    protected virtual bool AnswersTaps => true;

    /// <summary>Can be tapped also while the camera shows a character or a park is edited.</summary>
    protected virtual bool IsTapableMewkinPlayingObject => false;

    /// <summary>What of it gives way below the finger, and its scale at rest.</summary>
    protected virtual (Transform Part, Vector3 Scale) Pressed => (Model, DefaultScale);

    protected virtual Vector3 PressedTop => CachedTransform.Position + new Vector3(0, fullBounds.Size.Y, 0);

    protected virtual void TintPressed() => SetColor(TapDownColor);

    protected virtual bool CanTapDownDerived() => Screens?.TargettingObj is null;
    protected virtual bool CanTapDownAfterChangingColor() => true;
    protected virtual bool CanTapUpDerived() => true;

    protected virtual bool IsDisableLongTap()
        => Camera?.IsCharaViewMode == true && Screens?.IsEditPark != true || Screens?.IsCameraMode == true || IsBuildingByShop;

    protected virtual bool IsDisableTapAction() => Handling.IsPlayerBusy;

    /// <summary>Pressed, while things are neither put away nor rearranged.</summary>
    protected virtual void OnTapDownAction() { }

    /// <summary>The object's own feature.</summary>
    protected virtual void OnTapAction() { }

    static IFieldScreens? Screens => ServiceLocator<IFieldScreens>.Instance;
    static IFieldCamera? Camera => ServiceLocator<IFieldCamera>.Instance;

    static MultipleEditModeUtility.EditModeType EditModeType => Handling.EditModeType;

    protected ObjectBase() => handling = new Handling(OnTapDown, OnTapLeave, OnTapUp);

    bool IsOutOfReach => (Camera?.IsCharaViewMode == true || Screens?.IsEditPark == true) && !IsTapableMewkinPlayingObject;

    protected void InitTap()
    {
        if (!IsTapable)
            return;
        handling.ForgetReceivers();
        foreach (var collider in Colliders)
            if (collider.IsAlive())
                handling.Receive(collider.Owner.GetOrAdd<TapEventReceiver>()).CanAnswer = () => AnswersTaps;
    }

    /// <summary>For a collider that got none so far.</summary>
    public TapEventReceiver? AttachEventReceiver(Collider? collider) => IsTapable ? handling.Receive(collider) : null;

    public void RegisterTapEventReceiverList(TapEventReceiver receiver) => handling.Add(receiver);

    public bool HasTapEventReceiver(SceneObject? target) => handling.IsReceiver(target);

    public void AddListenerOnTapUpOtherAction(Action action) => onTapUpOtherAction += action;
    public void RemoveListenerOnTapUpOtherAction(Action action) => onTapUpOtherAction -= action;
    public void OnTapUpOtherAction() => onTapUpOtherAction?.Invoke();

    protected bool CanTapDown() => !IsOutOfReach && Camera?.IsBuildViewMode != true && CanTapDownDerived();

    protected virtual void OnTapDown()
    {
        if (IsEditMode || !CanTapDown())
            return;
        switch (EditModeType)
        {
            case MultipleEditModeUtility.EditModeType.Storage:
                SelectStorageObject();
                return;
            case MultipleEditModeUtility.EditModeType.None:
                OnTapDownAction();
                TintPressed();
                break;
        }
        if (CanTapDownAfterChangingColor() && !IsDisableLongTap() && IsEditable
            && ServiceLocator<ITutorials>.Instance is null or { IsTutorial: false, IsFeatureTutorial: false })
            StartLongTap();
    }

    void StartLongTap()
    {
        var (part, scale) = Pressed;
        handling.Press(this, part.ScaleTo(scale * PressScale, PressDuration).Ease(Ease.InCubic), () =>
        {
            if (EditModeType == MultipleEditModeUtility.EditModeType.Remodeling)
                SelectRemodelingObject();
            else
                BeginEditMode();
        });
        OpenTapAndHoldGage(Handling.PressDelay + PressDuration);
    }

    protected virtual void OnTapLeave()
    {
        if (IsEditMode)
            return;
        if (EditModeType == MultipleEditModeUtility.EditModeType.None)
            SetDefaultColor();
        LetGo(ReleaseDuration, Ease.InBack);
    }

    void LetGo(float duration, Ease ease)
    {
        var (part, scale) = Pressed;
        RenewTapSequence().Append(part.ScaleTo(scale, duration).Ease(ease));
    }

    protected virtual void OnTapUp()
    {
        OnTapUpOtherAction();
        if (TapLog.Refuses(IsEditMode))
            return;
        handling.Stop();
        if (IsDisableTapAction() || TapLog.Refuses(!CanTapUpDerived()) || TapLog.Refuses(IsOutOfReach))
            return;
        switch (EditModeType)
        {
            case MultipleEditModeUtility.EditModeType.None:
                OnTapAction();
                break;
            case MultipleEditModeUtility.EditModeType.Remodeling:
                SelectRemodelingObject();
                break;
            case MultipleEditModeUtility.EditModeType.Storage when !CanStorage:
                OpenHintWindow(GetNotStorageMessage() ?? "");
                break;
        }
    }

    protected TweenSequence RenewTapSequence() => handling.Renew(this);

    /// <summary>Shows above the object how long the finger still has to rest.</summary>
    protected void OpenTapAndHoldGage(float duration)
    {
        if (CanEditStart)
            handling.OpenGage(PressedTop, duration);
    }

    protected void CloseTapAndHoldGage() => handling.CloseGage();
}

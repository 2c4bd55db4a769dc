using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// Moving the object about, and putting it away.
public abstract partial class ObjectBase
{
    const float HintInterval = 1.3f, StretchDuration = 0.05f;

    static readonly Vector3 HiddenScale = new(1f, 0.5f, 1f);

    /// <summary>Where its hints open.</summary>
    public Vector3 alertDialogOffset;

    protected virtual Vector3 HintPlace => CachedTransform.Position + alertDialogOffset;

    /// <summary>Units of the screen between there and the hint, for what is to stay in sight.</summary>
    protected virtual float HintAbove => 0f;

    float delayTapInterval;

    public bool IsEditMode => handling.IsEditMode;

    /// <summary>It has never stood anywhere before.</summary>
    public bool IsNewPlacement { get; protected set; }

    public bool IsSelectStorage { get; protected set; }

    protected virtual bool IsEditable => false;
    protected virtual bool CanEditStart => true;

    /// <summary>It may stay where it is being held.</summary>
    public virtual bool IsCanEditApply => true;

    public virtual bool CanStorage => false;

    /// <summary>Belongs to the island, though the player has things like it: it steps back while those are rearranged.</summary>
    protected virtual bool IsFixture => false;

    protected virtual void OnBeginEditMode(EditModeParam data) { }
    protected virtual void OnEditApply() { }
    protected virtual void OnEditCancel() { }
    protected virtual void OnEndEditMode(bool isApply) { }

    /// <summary>After a long press.</summary>
    public void BeginEditMode()
    {
        LetGo(StretchDuration, Ease.OutBack);
        if (!Handling.IsEditShut && !IsDisableTapAction())
            StartEditMode(null);
    }

    public virtual void StartEditMode(EditModeParam? data)
    {
        if (!CanEditStart)
            return;
        handling.BeginEdit();
        StartBlinkColor(BlinkType.Light);
        OnBeginEditMode(data ?? new EditModeParam(EditModeFlag.None));
    }

    public void EndEditMode(bool isApply, Action? onEndMoveControl = null)
    {
        if (isApply)
            FieldManager.Here?.UpdateAllMewkinWaitPoints(false);
        // What never stood anywhere has no place to go back to: the ground below it may be somebody else's.
        Action settle = isApply ? OnEditApply : IsNewPlacement ? static () => { } : OnEditCancel;
        handling.EndEdit(settle + EndBlinkColor, onEndMoveControl);
        OnEndEditMode(isApply);
    }

    public virtual void OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType type)
    {
        if (type == MultipleEditModeUtility.EditModeType.None)
            OnChangeHideMode(false);
        IsSelectStorage = false;
        if (!IsFixture)
            return;
        if (type == MultipleEditModeUtility.EditModeType.None)
            SetDefaultColor();
        else
            SetColor(TapDownColor);
    }

    protected virtual void SelectRemodelingObject()
    {
        if (IsEditable)
            BeginEditMode();
        else
            OpenHintWindow(Text(TextIdMultipleEditMode.NotRemodelingMessage));
    }

    public virtual void SelectStorageObject()
    {
        if (this is not IGridObject self || !CanStorage || FieldManager.GetInstance() is not { } field)
            return;
        field.CanStorageObject = true;
        Hide(true);
        field.OnSelectStorageObject(self);
        IsSelectStorage = true;
    }

    public virtual void UnSelectStorageObject()
    {
        Show(true);
        IsSelectStorage = false;
        OnChangeHideMode(FieldManager.GetInstance()?.IsHideMode ?? false);
    }

    /// <summary>Why it can't be put away.</summary>
    public virtual string? GetNotStorageMessage() => Text(TextIdMultipleEditMode.NotStorageMessage);

    /// <summary>Hidden things still take taps.</summary>
    public virtual void OnChangeHideMode(bool isHideMode)
    {
        if (this is not IGridObject { EditParam.CreatedGridDisplay: true } || IsSelectStorage
            || isHideMode && Screens?.TargettingObj == this)
            return;
        if (isHideMode)
            Hide(true, () => SetEnableCollider(true));
        else
            Show(true);
        SetFlat(isHideMode);
    }

    void SetFlat(bool isFlat)
    {
        var wasFlat = CachedTransform.LocalScale == HiddenScale;
        CachedTransform.LocalScale = isFlat ? HiddenScale : Vector3.One;
        // Whatever was put beside it meanwhile found its roof on the ground. What the player still holds closes nothing yet.
        if (wasFlat && !isFlat && isPathClosed && IsNeedMovePathClose)
            Path?.UpdateConnection(this, isForce: true);
    }

    /// <summary>Only floors can be touched then.</summary>
    public virtual void OnChangeFloorMode(bool isFloorMode)
    {
        UpdateReach();
        if (this is not IGridObject { EditParam.CreatedGridDisplay: true, IsFloor: false } || IsSelectStorage)
            return;
        if (isFloorMode || IsFixture && EditModeType != MultipleEditModeUtility.EditModeType.None)
            SetColor(TapDownColor);
        else
            SetDefaultColor();
    }

    public void OpenHintWindow(string text)
    {
        if (delayTapInterval > 0f)
            return;
        Screens?.OpenHintWindow(text, HintPlace, HintAbove);
        delayTapInterval = HintInterval;
    }
}

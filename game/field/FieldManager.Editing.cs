using EditModeType = Mewkin2.MultipleEditModeUtility.EditModeType;

namespace Mewkin2;

// The screen on which many things are moved or put away.
public sealed partial class FieldManager
{
    Action<IGridObject>? onSelectStorageObject;

    public EditModeType CurrentEditModeType { get; private set; } = EditModeType.None;

    /// <summary>Something was picked to be put away, and the finger still rests on it.</summary>
    public bool CanStorageObject { get; set; }

    public bool IsHideMode { get; private set; }
    public bool IsFloorMode { get; private set; }

    public void OnStartMultipleEditMode(Action<IGridObject>? onSelectStorageObject)
    {
        this.onSelectStorageObject = onSelectStorageObject;
        Begin(EditModeType.Remodeling);
        CurrentArea.OrNull()?.OnStartMultipleEditMode();
    }

    public void OnEndMultipleEditMode()
    {
        Begin(EditModeType.None);
        CurrentArea.OrNull()?.OnEndMultipleEditMode();
    }

    void Begin(EditModeType type)
    {
        CanStorageObject = IsHideMode = IsFloorMode = false;
        CurrentEditModeType = type;
    }

    public void OnChangeMultipleEditModeType(EditModeType type)
    {
        CurrentEditModeType = type;
        CurrentArea.OrNull()?.OnChangeMultipleEditModeType(type);
        CanStorageObject = false;
    }

    public void OnChangeHideMode(bool isHideMode)
    {
        IsHideMode = isHideMode;
        CurrentArea.OrNull()?.OnChangeHideMode(isHideMode);
    }

    public void OnChangeFloorMode(bool isFloorMode)
    {
        IsFloorMode = isFloorMode;
        CurrentArea.OrNull()?.OnChangeFloorMode(isFloorMode);
    }

    public void OnSelectStorageObject(IGridObject target)
    {
        if (CanStorageObject)
            SetCameraDrag(false);
        onSelectStorageObject?.Invoke(target);
    }

    static void SetCameraDrag(bool isEnabled)
    {
        if (ServiceLocator<IFieldCamera>.Instance is { } camera)
            camera.IsEnableDrag = isEnabled;
    }
}

using Engine.Physics;
using EditModeType = Mewkin2.MultipleEditModeUtility.EditModeType;

namespace Mewkin2;

// The screen on which many things are moved or put away.
public sealed partial class FieldManager
{
    const float TapReach = 200f;

    /// <summary>In pixels of a phone.</summary>
    const float SweepStep = 12f;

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
        StopListening();
        InputManager.OnDragGlobal += OnDragGlobal;
    }

    public void OnEndMultipleEditMode()
    {
        Begin(EditModeType.None);
        CurrentArea.OrNull()?.OnEndMultipleEditMode();
        StopListening();
    }

    void StopListening()
    {
        InputManager.OnDragGlobal -= OnDragGlobal;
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

    /// <summary>The finger sweeps on over more things to put away.</summary>
    void OnDragGlobal(Vector2 position, Vector2 delta)
    {
        if (CurrentEditModeType != EditModeType.Storage || !CanStorageObject || ServiceLocator<IFieldCamera>.Instance is not { } camera)
            return;
        // However fast it moves, it leaves nothing out.
        var steps = (int)(delta.Length() / (SweepStep * Display.PhonePixel)) + 1;
        for (var i = 1; i <= steps; i++)
            if (Cast.Ray(
                camera.ScreenPointToRay(position - delta * (1f - (float)i / steps)), TapReach, out var hit,
                InputManager.DefaultTapTargetLayer))
                CurrentArea.OrNull()?.OnDragStorageObject(hit.Collider.Owner);
    }

    protected override void OnUpdate()
    {
        if (ServiceLocator<IGameSession>.Instance is not { IsPause: true })
            SpawnObjectController?.Update();
        if (!CanStorageObject || InputManager.IsTouching)
            return;
        SetCameraDrag(true);
        CanStorageObject = false;
    }

    protected override void OnRelease()
    {
        StopListening();
        SpawnObjectController?.Release();
    }

    static void SetCameraDrag(bool isEnabled)
    {
        if (ServiceLocator<IFieldCamera>.Instance is { } camera)
            camera.IsEnableDrag = isEnabled;
    }
}

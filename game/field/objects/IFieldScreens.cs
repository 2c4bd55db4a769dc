namespace Mewkin2;

/// <summary>What the island's screens do with things on the field. Without screens nothing keeps a tap from them.</summary>
public interface IFieldScreens
{
    /// <summary>A park is being edited.</summary>
    bool IsEditPark { get; }

    /// <summary>The photo screen is open.</summary>
    bool IsCameraMode { get; }

    /// <summary>The store is open: what is in the way disappears at once.</summary>
    bool IsStoreOpen { get; }

    /// <summary>The screen is open on which many things are moved or put away.</summary>
    bool IsMultipleEditOpen { get; }

    /// <summary>What the edit buttons are for, if they are shown.</summary>
    IGridObject? TargettingObj { get; }

    /// <summary>How things blink that have no way of their own.</summary>
    BlinkData? CommonBlinkData { get; }

    /// <summary>A gauge that fills while a finger rests on something. It stays until the result is disposed.</summary>
    IDisposable? OpenTapAndHoldGage(Vector3 worldPos, float duration, Action onComplete);

    /// <summary>A short text over a place, with so many units of the screen between them.</summary>
    void OpenHintWindow(string text, Vector3 worldPos, float above);

    void OpenMapView();
}

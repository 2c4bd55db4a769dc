namespace Mewkin2;

// What things on the field ask of the screens over them.
public sealed partial class UIGameTop : IFieldScreens
{
    static bool IsCameraAt(CameraControl.Event view) => CameraManager.IsValid && CameraManager.I.Control.CurrentEvent == view;

    bool IFieldScreens.IsEditPark => IsCameraAt(CameraControl.Event.ToParkView);
    bool IFieldScreens.IsCameraMode => CameraManager.IsValid && CameraManager.I.Control.CurrentState is CameraControlStatePhotoModeView;
    bool IFieldScreens.IsStoreOpen => IsCameraAt(CameraControl.Event.ToStore);
    bool IFieldScreens.IsMultipleEditOpen => IsCameraAt(CameraControl.Event.ToMultipleEditMode);
    IGridObject? IFieldScreens.TargettingObj => GameUI.I.editButtons.OrNull()?.TargetObj;
    BlinkData? IFieldScreens.CommonBlinkData => GameUI.I.editButtons.OrNull()?.blinkData;

    IDisposable? IFieldScreens.OpenTapAndHoldGage(Vector3 worldPos, float duration, Action onComplete)
        => new OpenMarker(GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.TapAndHoldGage, new UITapAndHoldGage.Data
        {
            WorldPos = worldPos, Duration = duration, OnComplete = onComplete,
        }));

    void IFieldScreens.OpenHintWindow(string text, Vector3 worldPos, float above)
        => GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.HintWindowIcon, new UIHintWorldIcon.Data(text, worldPos, above));

    void IFieldScreens.OpenMapView() => UIOpen.OpenMapView();

    /// <summary>Closes the marker when it is disposed, unless that has gone to somebody else by now.</summary>
    sealed class OpenMarker : IDisposable
    {
        WorldSpaceUIBase? marker;

        public OpenMarker(WorldSpaceUIBase marker)
        {
            this.marker = marker;
            marker.AddReturnedAction(() => this.marker = null);
        }

        public void Dispose() => marker?.Close();
    }
}

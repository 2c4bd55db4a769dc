/*
 * Lets the pointer and wheel orbit the camera around a target. The view is kept as two angles, a
 * distance and an offset from the target; each frame input changes these, and the camera's
 * position and rotation are then rebuilt from them. InitCameraControl has to come first: it
 * supplies both transforms and takes the hold on the field camera's control, which lasts until
 * this component is destroyed.
 */
using Engine.Input;

namespace Mewkin2;

/// <summary>Walks around a thing with the mouse: a drag turns, with Shift it shifts, with Alt or the wheel it comes closer.</summary>
public sealed class ViewerCameraManager : Component
{
    public enum CameraOperationMode
    {
        None = 0,
        LeftButtonRotate = 1,
        LeftButtonTranslate = 2,
        WheelScale = 3,
        RightButtonScale = 4,
    }

    const float CameraRotationMinAngle = 0.1745329f,
        CameraRotationMaxAngle = 1.5707964f,
        CameraLeftButtonTranslateBaseRate = -0.00015f,
        CameraRightButtonBaseRate = 0.002f,
        CameraWheelScrollBaseRate = -50;

    public float CameraMinDistance = 5, CameraMaxDistance = 30;
    public float cameraRotationDragSpeedRate = 1,
        cameraTranslateDragSpeedRate = 4,
        cameraDistanceWheelSpeedRate = 1,
        cameraDistanceDragSpeedRate = 1;

    CameraOperationMode operationMode;
    Transform? cameraTrans, targetObjectTransform;
    Vector2 preMousePosition, deltaMousePosition;
    float wheelScroll;
    bool isDragging;
    IDisposable? control;

    /// <summary>From the thing to what the camera looks at.</summary>
    public Vector3 CurrentCameraOffset { get; private set; }

    /// <summary>Around the upright, and from it, in radians.</summary>
    public Vector2 CurrentCameraRotation { get; private set; }

    public float CurrentCameraDistance { get; private set; }

    /// <summary>From where the camera stands now.</summary>
    public void InitCameraControl(Transform target)
    {
        // A second call, for another target, keeps the hold already taken.
        control ??= CameraManager.I.Control.StopControl();
        (cameraTrans, targetObjectTransform, CurrentCameraOffset) = (CameraManager.I.Control.CachedTransform, target, default);
        var away = cameraTrans.Position - target.Position;
        // Splits the present position into distance and angles, the reverse of ApplyCameraControl.
        // With the camera at (0, 10, 10) from the target, the distance is about 14.1, X is π/2 and
        // Y is π/4. The lower limit of 0.001 avoids a division by zero when both stand at one
        // point.
        CurrentCameraDistance = away.Length();
        CurrentCameraRotation = new Vector2(
            MathF.Atan2(away.Z, away.X), Steep(MathF.Acos(Math.Clamp(away.Y / Math.Max(CurrentCameraDistance, 0.001f), -1, 1))));
    }

    /// <summary>
    /// Keeps the angle from the upright between 10 and 90 degrees, so a drag takes the camera
    /// neither straight overhead nor below the point it looks at.
    /// </summary>
    static float Steep(float angle) => Math.Clamp(angle, CameraRotationMinAngle, CameraRotationMaxAngle);

    /// <summary>
    /// Takes radians and stores them unclamped; rotation.Z is ignored.
    /// </summary>
    public void SetCameraData(Vector3 rotation, float distance, Vector3 offset)
        => (CurrentCameraRotation, CurrentCameraDistance, CurrentCameraOffset) = (new Vector2(rotation.X, rotation.Y), distance, offset);

    protected override void OnUpdate()
    {
        if (cameraTrans.IsAlive() && targetObjectTransform.IsAlive())
            UpdateCamera();
    }

    protected override void OnDestroy() => control?.Dispose();

    public void UpdateCamera()
    {
        InputCameraControl();
        UpdateCameraControl(operationMode, deltaMousePosition, wheelScroll);
        ApplyCameraControl();
    }

    void InputCameraControl()
    {
        // The wheel counts only while no pointer is down, since a held pointer picks its mode from
        // the keys, Shift before Alt.
        wheelScroll = PlayerInput.Wheel.Notches.Y;
        if (PlayerInput.Touches is not [var pointer, ..])
        {
            (operationMode, isDragging) = (wheelScroll != 0 ? CameraOperationMode.WheelScale : CameraOperationMode.None, false);
            return;
        }
        operationMode = PlayerInput.IsHeld(Key.Shift)
            ? CameraOperationMode.LeftButtonTranslate
            : PlayerInput.IsHeld(Key.Alt) ? CameraOperationMode.RightButtonScale : CameraOperationMode.LeftButtonRotate;
        // The first frame of a drag gives no movement, or the view would jump by the way from the
        // last drag's end.
        deltaMousePosition = isDragging ? pointer.Position - preMousePosition : default;
        (preMousePosition, isDragging) = (pointer.Position, true);
    }

    public void UpdateCameraControl(CameraOperationMode mode, Vector2 moved, float wheel)
    {
        switch (mode)
        {
            case CameraOperationMode.LeftButtonRotate:
                // A drag across the whole width is one full turn at rate 1, and a quarter of it
                // turns by π/2.
                CurrentCameraRotation = new Vector2(
                    (CurrentCameraRotation.X + moved.X * 2 * -MathF.PI / Display.Size.X * cameraRotationDragSpeedRate) % MathF.Tau,
                    Steep(CurrentCameraRotation.Y + moved.Y * MathF.PI / Display.Size.Y * cameraRotationDragSpeedRate));
                break;
            case CameraOperationMode.LeftButtonTranslate:
                // Grows with the distance, so that a drag feels alike near and far: 100 along X at
                // distance 10 and rate 4 shifts the point by 0.6 against the drag.
                CurrentCameraOffset += (cameraTrans!.Right * moved.X + cameraTrans.Up * moved.Y) * CurrentCameraDistance
                    * CameraLeftButtonTranslateBaseRate * cameraTranslateDragSpeedRate;
                break;
            case CameraOperationMode.WheelScale:
                ComeCloser(cameraDistanceWheelSpeedRate * wheel * CameraWheelScrollBaseRate);
                break;
            case CameraOperationMode.RightButtonScale:
                // The squared length makes quick drags count more: a step of 10 changes the
                // distance by 0.2, one of 20 by 0.8. The sign of X + Y decides between farther and
                // nearer.
                ComeCloser(
                    cameraDistanceDragSpeedRate * moved.LengthSquared() * (moved.X + moved.Y >= 0 ? 1 : -1) * CameraRightButtonBaseRate);
                break;
        }
    }

    /// <summary>
    /// A positive amount moves away. A starting distance outside the limits stays until the first
    /// call here.
    /// </summary>
    void ComeCloser(float by) => CurrentCameraDistance = Math.Clamp(CurrentCameraDistance + by, CameraMinDistance, CameraMaxDistance);

    void ApplyCameraControl()
    {
        var lookAt = targetObjectTransform!.Position + CurrentCameraOffset;
        var ((sinX, cosX), (sinY, cosY)) = (MathF.SinCos(CurrentCameraRotation.X), MathF.SinCos(CurrentCameraRotation.Y));
        cameraTrans!.Position = lookAt + CurrentCameraDistance * new Vector3(cosX * sinY, cosY, sinX * sinY);
        // Needs the position set just above. The control then gets the same point and distance,
        // from which CameraManager works out shadows and haze.
        cameraTrans.Rotation = Angles.LookAlong(lookAt - cameraTrans.Position);
        (CameraManager.I.Control.LookAtPosition, CameraManager.I.Control.Distance) = (lookAt, CurrentCameraDistance);
    }
}

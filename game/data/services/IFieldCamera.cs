using System.Runtime.CompilerServices;

namespace Mewkin2;

/// <summary>The island's camera as the field sees it. Without one nothing is near, and nothing is in the way.</summary>
public interface IFieldCamera
{
    Transform CachedTransform { get; }

    /// <summary>Where the player is now.</summary>
    AreaControl? Area { set; }

    /// <summary>Whether the player may drag the camera; switched on, it ends the camera's own move.</summary>
    bool IsEnableDrag { set; }

    /// <summary>Keeps the player from moving the camera until the result is disposed, which may happen more than once.</summary>
    Holds.Hold StopControl([CallerFilePath] string file = "", [CallerMemberName] string member = "");

    bool IsCharaViewMode { get; }
    bool IsBuildViewMode { get; }

    // How things in front of the camera fade.
    float VanishDuration { get; }
    float VanishStartDistance { get; }
    float NotVanishDistance { get; }
    float NotVanishAngleX { get; }

    /// <summary>Flies high up, to where areas are left and entered.</summary>
    void StartFarMode();

    void SetAreaParam(CameraControlProfile? profile, Vector3 lookAt, float eulerY, float distance);

    /// <summary>Where the camera may look, as polygons on the ground.</summary>
    void UpdateMoveRange(Vector3[] near, Vector3[] far, Vector3[] editNear, Vector3[] editFar);

    void UpdateCameraBounds(Vector3[] near, Vector3[] far);

    Ray ScreenPointToRay(Vector2 position);
}

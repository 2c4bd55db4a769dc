using Engine.Rendering;

namespace Mewkin2;

/// <summary>The dressing room, with a camera of its own. While the player looks in, the field's camera rests.</summary>
public sealed class InRoomUIManager : Singleton<InRoomUIManager>, IRoomView
{
    /// <summary>
    /// How far the picture is moved aside, so that the screen's panel covers
    /// nobody: upwards, and to the left in wide windows.
    /// </summary>
    const float Rise = 0.47f, Aside = 1000f / 2160;

    public Camera inRoomCamera = null!;
    public ObliqueParspectiveCamera obliqueParspective = null!;

    /// <summary>Where the Mewkin stands.</summary>
    public Transform mewkinPos = null!;

    /// <summary>Everything in it.</summary>
    public SceneObject room = null!;

    public (Vector3 Position, Quaternion Rotation) MewkinPosition => (mewkinPos.Position, mewkinPos.Rotation);
    public Transform CameraLookTarget => inRoomCamera.Transform;

    protected override void Init()
    {
        ServiceLocator<IRoomView>.Provide(this);
        room.SetLayerRecursively(LayerDefine.MewkinDetail);
        Deactivate();
        Fit();
        Display.Resized += Fit;
    }

    protected override void OnRelease() => Display.Resized -= Fit;

    void Fit()
    {
        (obliqueParspective.H, obliqueParspective.V) = Display.IsWide ? (Aside, 0f) : (0f, -Rise);
    }

    public void Activate() => room.SetActive(true);
    public void Deactivate() => room.SetActive(false);
}

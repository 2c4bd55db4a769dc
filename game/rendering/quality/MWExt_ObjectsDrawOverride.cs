using Engine.Rendering;

namespace Mewkin2;

public enum MWCameraType { World, UI }

/// <summary>Says how the camera on the same object draws.</summary>
public abstract class MWExt_ObjectsDrawOverride : Component
{
    public MWCameraType Type;

    protected Camera m_Camera { get; private set; } = null!;

    /// <summary>How high its picture is, in pixels.</summary>
    public int PxHeight
    {
        get => m_Camera.PixelHeight;
        set => m_Camera.PixelHeight = value;
    }

    /// <summary>Keeps the last picture and draws nothing.</summary>
    public bool Sleep
    {
        get => m_Camera.Sleeping;
        set => m_Camera.Sleeping = value;
    }

    public ref BloomConfig Bloom => ref m_Camera.Bloom;

    protected override void OnCreate() => m_Camera = Get<Camera>()!;
}

using Engine.Rendering;

namespace Mewkin2;

/// <summary>Lies beside a camera of the game and lets it draw as finely as the player's quality says.</summary>
public sealed class MWCamera_App : MWExt_ObjectsDrawOverride
{
    static readonly List<MWCamera_App> s_Cameras = [];

    static MWCamera_App() => World.Ended += s_Cameras.Clear;

    /// <summary>The first one of this type that is on; none while the program ends.</summary>
    public static MWCamera_App? TryFind(MWCameraType type)
        => s_Cameras.Find(camera => camera.Type == type && camera.m_Camera.ActiveAndEnabled);

    /// <inheritdoc cref="TryFind"/>
    /// <exception cref="InvalidOperationException">There is none.</exception>
    public static MWCamera_App Find(MWCameraType type)
        => TryFind(type)
            ?? throw new InvalidOperationException(
                $"MWCamera_App.Find({type}) failed ({string.Join(", ", s_Cameras.Select(c => c.Owner.Name))})");

    protected override void OnEnable()
    {
        s_Cameras.Add(this);
        QualityManagerProbe.OnSetLevel += Resize;
        Display.Resized += Resize;
        Resize();
    }

    protected override void OnDisable()
    {
        s_Cameras.Remove(this);
        QualityManagerProbe.OnSetLevel -= Resize;
        Display.Resized -= Resize;
    }

    void Resize()
        => PxHeight = Math.Min(Display.Height, (int)(Type == MWCameraType.World ? QualityManagerProbe.World : QualityManagerProbe.UI));
}

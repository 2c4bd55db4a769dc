using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>What one world gives to see: its renderers, cameras and lights.</summary>
public sealed class RenderWorld
{
    static RenderWorld current = new(World.Current);

    readonly World world;
    readonly List<Renderer> renderers = [];
    readonly List<Camera> cameras = [];

    RenderWorld(World world) => this.world = world;

    public static RenderWorld Current => current.world == World.Current ? current : current = new RenderWorld(World.Current);

    /// <summary>The active cameras in the order in which they draw.</summary>
    internal List<Camera> Cameras
    {
        get
        {
            SortCameras();
            return cameras;
        }
    }

    internal EffectValues BaseEffects { get; set; } = new();
    internal List<Light> Lights { get; } = [];
    internal List<EffectVolume> Volumes { get; } = [];
    internal ReadOnlySpan<Renderer> Renderers => CollectionsMarshal.AsSpan(renderers);

    internal void Add(Camera camera) => cameras.Add(camera);
    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Add(Renderer renderer)
    {
        renderer.Place = renderers.Count;
        renderers.Add(renderer);
    }

    internal void Remove(Renderer renderer)
    {
        // Objects of an earlier world may go after it.
        if (renderer.Place >= renderers.Count || renderers[renderer.Place] != renderer)
            return;
        var last = renderers[^1];
        renderers[renderer.Place] = last;
        last.Place = renderer.Place;
        renderers.RemoveAt(renderers.Count - 1);
        renderer.Place = -1;
    }

    /// <summary>Few and nearly always sorted; equal ones keep the order in which they were switched on.</summary>
    void SortCameras()
    {
        for (var i = 1; i < cameras.Count; i++)
            for (var j = i; j > 0 && cameras[j].Order < cameras[j - 1].Order; j--)
                (cameras[j], cameras[j - 1]) = (cameras[j - 1], cameras[j]);
    }
}

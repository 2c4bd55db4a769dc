using Engine.Rendering;

namespace Mewkin2;

/// <summary>Vanishes together with an object of the field.</summary>
public sealed class RendererVanisher : Component
{
    Renderer[] renderers = [];

    public ObjectBase? LinkedObjectBase { get; set; }

    protected override void OnCreate() => renderers = [.. Owner.FindAll<Renderer>(inactive: true)];

    /// <summary>Whoever has the effect next sees it.</summary>
    protected override void OnDestroy() => Enable(true);

    protected override void OnUpdate()
    {
        if (LinkedObjectBase.OrNull() is { } linked)
            Enable(!linked.IsApplyVanish);
    }

    void Enable(bool on)
    {
        foreach (var renderer in renderers)
            if (renderer.IsAlive())
                renderer.Enabled = on;
    }
}

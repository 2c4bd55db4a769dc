using Engine.Rendering;

namespace Mewkin2;

/// <summary>Vanishes together with an object of the field.</summary>
public sealed class RendererVanisher : Component
{
    Renderer[] renderers = [];

    public ObjectBase? LinkedObjectBase { get; set; }

    protected override void OnCreate() => renderers = [.. Owner.FindAll<Renderer>(inactive: true)];

    protected override void OnUpdate()
    {
        if (LinkedObjectBase.OrNull() is not { } linked)
            return;
        foreach (var renderer in renderers)
            if (renderer.IsAlive())
                renderer.Enabled = !linked.IsApplyVanish;
    }
}

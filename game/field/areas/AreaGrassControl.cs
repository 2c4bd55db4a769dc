/*
 * Finds the grass below its owner and shows, hides or fades it as a whole for whoever asks the
 * service locator for IGrassRendering. OnCreate fills both lists and binds the service, OnStart
 * hides the grass, and OnDestroy leaves a dummy bound, so callers still get an object.
 */
using Engine.Rendering;

namespace Mewkin2;

public sealed class AreaGrassControl : Component, IGrassRendering
{

    List<Renderer> renderers = [];
    Material[] materials = [];

    protected override void OnCreate()
    {
        // The lists are filled once, so renderers that are still inactive have to be found now.
        renderers = Owner.FindAll<Renderer>(inactive: true);
        materials = [.. renderers.SelectMany(static renderer => renderer.Materials).OfType<Material>()];
        ServiceLocator<IGrassRendering>.Bind(this);
    }

    protected override void OnStart()
    {
        SetRenderingEnabled(false);
        SetAlpha(0f);
    }

    public void SetAlpha(float alpha)
    {
        foreach (var material in materials)
            material.Set(ShaderPropertyId._Alpha, alpha);
    }

    public void SetRenderingEnabled(bool isEnabled)
    {
        foreach (var renderer in renderers)
            renderer.SetEnableCheck(isEnabled);
    }

    protected override void OnDestroy()
    {
        // A new area's grass may be there already.
        if (ReferenceEquals(ServiceLocator<IGrassRendering>.Instance, this))
            ServiceLocator<IGrassRendering>.Bind(new DummyGrassRendering());
    }
}

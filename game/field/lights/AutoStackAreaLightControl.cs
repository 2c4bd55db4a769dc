/*
 * Takes the place of the registered area light while enabled, and gives it back when disabled.
 * OnEnable remembers the former light, switches it off and registers this one; OnDisable undoes
 * that. In between, each update applies the profile.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>The sun of a scene that lies over the field: while it is there, the area's own sun is off.</summary>
[FrameOrder(ManagerOrder.Light)]
public sealed class AutoStackAreaLightControl : Component, IAreaLightControl
{
    public AreaLightProfile? m_Profile;

    IAreaLightControl? m_PrevControl;

    public Light? Light => Get<Light>();

    public bool Active
    {
        get => !IsGone && Owner.Active;
        set
        {
            if (Owner.ActiveSelf != value)
                Owner.SetActive(value);
        }
    }

    public void ChangeStore() => throw new NotSupportedException("only an area has a store");
    public void RestoreStore() => throw new NotSupportedException("only an area has a store");

    protected override void OnEnable()
    {
        // With no light to replace, this one isn't registered either, though its updates still
        // apply the profile.
        if (!LightManager.IsValid || LightManager.I.AreaLightControl.OrNull() is not { } before)
            return;
        m_PrevControl = before;
        before.Active = false;
        LightManager.I.SetAreaLight(this);
    }

    protected override void OnUpdate() => m_Profile?.ApplyGlobalShadingParameters(Light);

    protected override void OnDisable()
    {
        if (!LightManager.IsValid)
            return;
        // Clearing comes before the former light returns, so that it can't wipe what that light
        // sets.
        m_Profile?.Disable();
        var before = m_PrevControl.OrNull();
        m_PrevControl = null;
        if (before is not null)
            before.Active = true;
        // If the former light is gone by now, null is registered.
        LightManager.I.SetAreaLight(before);
    }
}

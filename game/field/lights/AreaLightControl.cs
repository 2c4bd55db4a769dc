/*
 * Applies the current profile to the light beside it in each update. The profile is lightProfile
 * from creation on, and ChangeStore and RestoreStore swap it. Being disabled makes the profile
 * clear the lighting constants, which all lights share.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>Lies beside an area's sun and lets it shine as its profile says.</summary>
[FrameOrder(ManagerOrder.Light)]
public sealed class AreaLightControl : Component, IAreaLightControl
{
    public AreaLightProfile? lightProfile;
    public AreaLightProfile? storeProfile;

    AreaLightProfile? currentProfile;

    public Light? Light => IsGone ? null : Get<Light>();

    public bool Active
    {
        get => !IsGone && Owner.Active;
        set => Owner.SetActive(value);
    }

    public AreaLightProfile? CurrentLightProfile
    {
        get => IsGone ? null : currentProfile;
        // A profile set here shows from the next update on, whereas Change applies its own at
        // once.
        set => currentProfile = value ?? throw new ArgumentNullException(nameof(value), $"null profile ({Owner.Name})");
    }

    public void ChangeStore() => Change(storeProfile);
    public void RestoreStore() => Change(lightProfile);

    /// <summary>The picture of this frame has it already.</summary>
    void Change(AreaLightProfile? profile)
    {
        currentProfile = profile;
        // A sun that is off must not write the shared constants, or it would overwrite those of
        // the light that has replaced it.
        if (Active)
            Shine();
    }

    void Shine() => currentProfile?.ApplyGlobalShadingParameters(Light);

    protected override void OnCreate() => currentProfile = lightProfile;
    protected override void OnUpdate() => Shine();
    protected override void OnDisable() => currentProfile?.Disable();
}

namespace Engine.Rendering;

/// <summary>Lays a profile over the picture while it is active. Volumes with a higher priority come later and win.</summary>
public sealed class EffectVolume : Component
{
    public EffectProfile? Profile;
    public float Weight = 1;
    public float Priority;

    protected override void OnEnable() => RenderWorld.Current.Volumes.Add(this);
    protected override void OnDisable() => RenderWorld.Current.Volumes.Remove(this);
}

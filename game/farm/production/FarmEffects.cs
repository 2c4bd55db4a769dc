namespace Mewkin2;

/// <summary>Small effects that last as long as a state of an animal or a crop.</summary>
static class FarmEffects
{
    /// <summary>One that isn't loaded is simply not seen.</summary>
    public static void Rent(ref ParticleEffect? slot, int id, Transform place)
    {
        if (slot is not null || !EffectManager.IsValid || !EffectManager.I.IsLoaded(id) || EffectManager.I.Rent(id) is not { } effect)
            return;
        slot = effect;
        effect.Transform.SetParent(place);
        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, new Vector3(0.5f));
        effect.Play();
    }

    public static void Return(ref ParticleEffect? slot)
    {
        if (slot is not null)
            EffectManager.ReturnEffect(slot);
        slot = null;
    }
}

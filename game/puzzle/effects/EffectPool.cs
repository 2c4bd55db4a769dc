namespace Mewkin2.Puzzle;

/// <summary>Copies of one effect. A few wait from the start, the others come when they are needed, up to a limit.</summary>
sealed class EffectPool(Template template, Transform parent, Action<SceneObject>? onInstantiateEffect)
{
    const int Ready = 12;

    readonly List<ParticleEffect> effects = [];
    int limit;

    public ParticleEffect? First => effects.Count > 0 ? effects[0] : null;

    public void Allow(int count)
    {
        limit = Math.Max(limit, count);
        while (effects.Count < Math.Min(limit, Ready))
            Make();
    }

    ParticleEffect Make()
    {
        var owner = template.Instantiate(parent);
        owner.SetActive(false);
        var effect = owner.Get<ParticleEffect>() ?? owner.Add<ParticleEffect>();
        effect.Initialize();
        owner.SetActive(false);
        onInstantiateEffect?.Invoke(owner);
        effects.Add(effect);
        return effect;
    }

    /// <summary>None when all that may exist are in use.</summary>
    public ParticleEffect? Rent()
    {
        foreach (var effect in effects)
            if (effect.IsAlive() && !effect.Owner.Active)
                return effect;
        effects.RemoveAll(static effect => !effect.IsAlive());
        return effects.Count < limit ? Make() : null;
    }
}

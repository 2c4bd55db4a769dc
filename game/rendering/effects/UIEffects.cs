namespace Mewkin2;

/// <summary>Small effects on screens. One that can't be loaded is simply not seen.</summary>
static class UIEffects
{
    public static void Preload(params ReadOnlySpan<int> ids)
    {
        foreach (var id in ids)
            if (EffectManager.IsValid)
                EffectManager.I.Preload(id, null, static error => Faults.Warn(error.Message));
    }

    /// <param name="id">The number of the effect.</param>
    /// <param name="parent">What it belongs to; it is drawn with that.</param>
    /// <param name="position">In the world, which is the screen.</param>
    /// <param name="onComplete">Always comes: at once, when there is nothing to see.</param>
    public static ParticleEffect? Play(int id, Transform parent, Vector3 position, Action? onComplete = null)
    {
        if (EffectManager.IsValid && EffectManager.I.IsLoaded(id))
            return EffectManager.I.PlayOneShotForUI(id, parent, position, isWorld: true, onComplete);
        onComplete?.Invoke();
        return null;
    }
}

namespace Mewkin2;

/// <summary>Something that Mewkins do now and then.</summary>
public class RandomActionData : DataAsset
{
    [Saved] CharaActionStateMachine? mainAI;
    [Saved] HoldObjectGroup[] holdObjectGroup = [];
    [NotSaved] readonly List<ParticleEffect> particleEffects = [];

    [field: Saved] public string ActionName { get; set; } = "";

    /// <summary>It leads somewhere else: nothing for two who have just met.</summary>
    [field: Saved] public bool IsOuting { get; set; }

    public CharaActionStateMachine? MainAI { get => mainAI; set => mainAI = value; }

    /// <summary>What may be taken up meanwhile.</summary>
    public HoldObjectGroup[] HoldObjectGroups { get => holdObjectGroup; set => holdObjectGroup = value; }

    public HoldObject? GetHoldObject(string name)
    {
        foreach (var group in holdObjectGroup)
            if (group.GetHoldObject(name) is { } found)
                return found;
        return null;
    }

    /// <summary>The effect goes when the action ends.</summary>
    public void AddParticleEffect(ParticleEffect effect)
    {
        if (!particleEffects.Contains(effect))
            particleEffects.Add(effect);
    }

    public void RemoveParticleEffect(ParticleEffect effect)
    {
        if (particleEffects.Remove(effect))
            Utility.DestroySceneObject(effect, immediate: true);
    }

    public void CleanParticleEffect()
    {
        foreach (var effect in particleEffects)
            if (effect.IsAlive())
                Utility.DestroySceneObject(effect, immediate: true);
        particleEffects.Clear();
    }
}

/// <summary>
/// A step for which something appears on the field. What can be made before
/// somebody comes to it is made while the island loads.
/// </summary>
interface IBringsThings
{
    void Prepare(Transform field);
}

/// <summary>Belongs to clothes.</summary>
public sealed class UniqueClothesActionData : RandomActionData
{
    /// <summary>The series of the clothes that it was loaded for. Within one, things stay in hand.</summary>
    [field: NotSaved] public int SeriesId { get; set; }
}

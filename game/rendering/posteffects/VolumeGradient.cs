using Engine.Rendering;

namespace Mewkin2;

/// <summary>Looks that come on one after the other while a rate runs from 0 to 1.</summary>
[Serializable]
public sealed class VolumeGradient
{
    [Serializable]
    public sealed class Key
    {
        public EffectProfile? Profile;

        /// <summary>When this look is fully there.</summary>
        public float Time;

        [NotSaved] public EffectVolume? Volume;
    }

    public SceneObject? volumeObject;
    public Curve curve = Curve.Linear();
    public Key[] keys = [];

    public void Initialize(int priorityOffset)
    {
        Array.Sort(keys, static (a, b) => a.Time.CompareTo(b.Time));
        for (var i = 0; i < keys.Length && volumeObject is not null; i++)
        {
            var volume = keys[i].Volume = volumeObject.Add<EffectVolume>();
            (volume.Weight, volume.Priority, volume.Profile) = (0, priorityOffset + i, keys[i].Profile);
        }
    }

    public void ApplyWeight(float rawRate, float masterWeight)
    {
        var now = curve.Evaluate(rawRate);
        for (var i = 0; i < keys.Length; i++)
            if (keys[i].Volume.OrNull() is { } volume)
                volume.Weight = masterWeight * (i == 0 ? 1 : PartOf(now, keys[i - 1].Time, keys[i].Time));
    }

    static float PartOf(float now, float before, float full) => now >= full ? 1 : now <= before ? 0 : (now - before) / (full - before);

    public void Disable()
    {
        foreach (var key in keys)
            if (key.Volume.OrNull() is { } volume)
                volume.Weight = 0;
    }
}

namespace Engine.Rendering;

/// <summary>The effects over the picture: some values that hold always, and the volumes of the scene on top.</summary>
public static class Effects
{
    /// <summary>What holds always, in the current world.</summary>
    public static EffectValues Base
    {
        get => RenderWorld.Current.BaseEffects;
        set => RenderWorld.Current.BaseEffects = value;
    }

    /// <summary>What the current frame is drawn with.</summary>
    public static EffectValues Now { get; private set; } = new();

    internal static void Blend(List<EffectVolume> volumes)
    {
        // Few, and nearly always in order already; equal ones keep theirs.
        for (var i = 1; i < volumes.Count; i++)
            for (var j = i; j > 0 && volumes[j].Priority < volumes[j - 1].Priority; j--)
                (volumes[j], volumes[j - 1]) = (volumes[j - 1], volumes[j]);
        var values = Base;
        foreach (var volume in volumes)
            if (volume.Weight > 0)
                volume.Profile.OrNull()?.Blend(ref values, Math.Min(1, volume.Weight));
        Now = values;
    }
}

using System.ComponentModel;

namespace Engine;

public readonly record struct GradientKey(float Time, Color Color);

/// <summary>A colour over time, straight from key to key. Never changes, so copies share it.</summary>
[Serializable, ImmutableObject(true)]
public sealed class Gradient
{
    [Saved] readonly GradientKey[] keys = [];

    Gradient() { }

    public Gradient(params GradientKey[] keys) => this.keys = [.. keys.OrderBy(k => k.Time)];

    public Color Evaluate(float time)
    {
        if (keys.Length == 0)
            return Color.White;
        for (var i = 0; i < keys.Length; i++)
            if (time < keys[i].Time)
                return i == 0
                    ? keys[0].Color
                    : Color.Lerp(keys[i - 1].Color, keys[i].Color, (time - keys[i - 1].Time) / (keys[i].Time - keys[i - 1].Time));
        return keys[^1].Color;
    }
}

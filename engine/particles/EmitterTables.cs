using System.Numerics;

namespace Engine.Particles;

/// <summary>An emitter's curves as rows of numbers: evaluating a curve for each particle would take most of a frame's time.</summary>
sealed class EmitterTables
{
    public const int Last = 255;

    public readonly float[] Size, Speed, Spin;
    public readonly Vector4[] Color;

    public EmitterTables(Emitter emitter)
    {
        (Size, Speed, Spin) = (Fill(emitter.SizeOverLife), Fill(emitter.SpeedOverLife), Fill(emitter.SpinOverLife));
        Color = new Vector4[Last + 1];
        for (var i = 0; i <= Last; i++)
        {
            var time = i / (float)Last;
            Color[i] = emitter.ColorOverLife?.Evaluate(time) ?? Engine.Color.White;
            Color[i].W *= Math.Clamp(emitter.AlphaOverLife?.Evaluate(time) ?? 1, 0, 1);
        }
    }

    static float[] Fill(Curve? curve)
    {
        var row = new float[Last + 1];
        for (var i = 0; i <= Last; i++)
            row[i] = curve?.Evaluate(i / (float)Last) ?? 1;
        return row;
    }
}

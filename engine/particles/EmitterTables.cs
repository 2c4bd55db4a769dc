using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Particles;

/// <summary>
/// An emitter's curves as rows of numbers: evaluating a curve for each particle would take most of a frame's time.
/// Emitters with the same curve share its row.
/// </summary>
sealed class EmitterTables(Emitter emitter)
{
    public const int Last = 255;

    static readonly float[] Ones = Fill(static _ => 1f);
    static readonly Vector4[] White = Fill(static _ => (Vector4)Engine.Color.White);
    static readonly ConditionalWeakTable<Curve, float[]> Rows = [];
    static readonly ConditionalWeakTable<Gradient, Vector4[]> Colors = [];

    public readonly float[] Size = RowOf(emitter.SizeOverLife), Speed = RowOf(emitter.SpeedOverLife), Spin = RowOf(emitter.SpinOverLife);

    readonly float[] alpha = RowOf(emitter.AlphaOverLife);
    readonly Vector4[] color = emitter.ColorOverLife is { } colors
        ? Colors.GetValue(colors, static colors => Fill(time => (Vector4)colors.Evaluate(time)))
        : White;

    public Vector4 Color(int moment)
    {
        var found = color[moment];
        found.W *= Math.Clamp(alpha[moment], 0, 1);
        return found;
    }

    static float[] RowOf(Curve? curve) => curve is null ? Ones : Rows.GetValue(curve, static curve => Fill(curve.Evaluate));

    static T[] Fill<T>(Func<float, T> evaluate)
    {
        var row = new T[Last + 1];
        for (var i = 0; i <= Last; i++)
            row[i] = evaluate(i / (float)Last);
        return row;
    }
}

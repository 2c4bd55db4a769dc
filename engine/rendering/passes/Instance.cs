using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>What differs between the instances of one draw call: the place, and the values that shaders declare as such.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Instance
{
    public Vector4 Row0, Row1, Row2;
    public float FirstBone, Spotlight, Free0, Free1;
    public Vector4 Value0, Value1, Value2;

    /// <summary>The rows with which shaders multiply a point.</summary>
    public static (Vector4, Vector4, Vector4) RowsOf(in Matrix4x4 m)
        => (new(m.M11, m.M21, m.M31, m.M41), new(m.M12, m.M22, m.M32, m.M42), new(m.M13, m.M23, m.M33, m.M43));

    public static readonly int Size = Unsafe.SizeOf<Instance>();

    public static readonly VertexInput[] Inputs =
    [
        .. Enumerable.Range(0, 7).Select(i => new VertexInput((uint)(6 + i), 4, VertexKind.Float, i * 16)),
    ];
}

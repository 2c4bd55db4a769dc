using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>What differs between the instances of one draw call: the place, and the values that shaders declare as such.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Instance
{
    public Vector4 Row0, Row1, Row2;
    public float FirstBone, Spotlight, Faded, Free;
    public Vector4 Value0, Value1, Value2;

    public static readonly int Size = Unsafe.SizeOf<Instance>();

    public static readonly VertexInput[] Inputs = [.. Enumerable.Range(0, 7).Select(i => new VertexInput((uint)(6 + i), 4, VertexKind.Float, i * 16))];
}

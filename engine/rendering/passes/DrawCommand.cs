using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>One batch, in the form in which the graphics side reads what to draw.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly struct DrawCommand(in DrawBatch batch, in MeshPlace place)
{
    public readonly uint IndexCount = (uint)batch.IndexCount,
        Instances = (uint)batch.Count,
        FirstIndex = (uint)(place.FirstIndex + batch.FirstIndex);
    public readonly int FirstVertex = place.FirstVertex;
    public readonly uint FirstInstance = (uint)batch.FirstInstance;

    public long Triangles => (long)IndexCount / 3 * Instances;
}

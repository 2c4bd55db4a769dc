namespace Mewkin2;

public static partial class WaterHelper
{
    /// <summary>Sorts triangles by the cell in which their middle lies, measured from the mesh's own middle.</summary>
    public static List<List<int>> SplitTriangles<TVertex>(
        TVertex[] vertices, int[] indices, int division, Vector3 cellSize) where TVertex : struct, IVertex
    {
        var bins = new List<List<int>>();
        for (var k = 0; k < division * division; k++)
            bins.Add([]);
        for (var i = 0; i < indices.Length; i += 3)
        {
            var middle = (vertices[indices[i]].Position + vertices[indices[i + 1]].Position + vertices[indices[i + 2]].Position) / 3f;
            bins[Cell(middle.X / cellSize.X) + division * Cell(middle.Z / cellSize.Z)].AddRange(indices.AsSpan(i, 3));
        }
        return bins;

        // What lies on the very edge belongs to the cells there.
        int Cell(float at) => Math.Clamp((int)(at + division / 2), 0, division - 1);
    }

    /// <summary>The vertices that a piece uses, in the order of their first use; its indices count them from then on.</summary>
    /// <param name="map">Room to work in.</param>
    public static TVertex[] Reindex<TVertex>(TVertex[] vertices, List<int> bin, Dictionary<int, int> map) where TVertex : struct
    {
        map.Clear();
        var used = new List<TVertex>();
        for (var i = 0; i < bin.Count; i++)
        {
            if (!map.TryGetValue(bin[i], out var next))
            {
                map.Add(bin[i], next = used.Count);
                used.Add(vertices[bin[i]]);
            }
            bin[i] = next;
        }
        return [.. used];
    }
}

using Authoring.Clay;

namespace Authoring.Models.Decorations;

/// <summary>What hangs, turns or flies about a point of its own.</summary>
static class Loose
{
    /// <param name="about">What it moves about; the lumps lie around there.</param>
    public static Part Piece(string name, Vector3 about, int triangles, params Shape[] lumps)
        => new(name, [.. lumps.Select(lump => lump.Moved(about))]) { Pivot = about, Triangles = triangles };
}

namespace Authoring.Clay;

/// <summary>
/// A thing made of clay. Each is a record named after what it is, with its variants as parameters; it only says which
/// parts it has. Units are those of the island: a Mewkin is 1 tall, a square of a park 0.5 wide. Models stand on y = 0
/// and look along +z.
/// </summary>
public abstract record ClayModel
{
    public abstract IEnumerable<Part> Parts();
}

/// <summary>
/// What ends up as one mesh. Its lumps stay separate pieces that touch with a crisp line; use <see cref="Shape.Join"/>
/// where they shall melt together.
/// </summary>
public sealed record Part(string Name, params Shape[] Lumps)
{
    /// <summary>The most triangles that it may have; plain parts end up with fewer.</summary>
    public int Triangles { get; init; } = 1200;

    /// <summary>The size of the cells in units, for parts with thin places; otherwise each lump's size decides.</summary>
    public float Cell { get; init; }

    /// <summary>How much the surface may move when triangles are taken out.</summary>
    public float Tolerance { get; init; } = 0.002f;

    /// <summary>What the part turns about; its mesh has this point as origin.</summary>
    public Vector3 Pivot { get; init; }

    /// <summary>The bones that bend the part; none for a stiff one.</summary>
    public Skeleton? Skeleton { get; init; }

    /// <summary>Whether the colours come from a texture that wraps the part, painted by a <see cref="Wrapping"/>.</summary>
    public bool Wrapped { get; init; }

    /// <summary>How dark corners and folds get, from 0 to 1.</summary>
    public float Shade { get; init; } = 0.7f;
}

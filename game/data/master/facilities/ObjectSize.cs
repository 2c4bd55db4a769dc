namespace Mewkin2.Net;

/// <summary>The footprint of a placed object, in grid cells.</summary>
[Serializable]
public class ObjectSize
{
    public int X;
    public int Y;

    public int Area => X * Y;

    /// <summary>Columns and rows, as it looks forward.</summary>
    public Vector2Int ToCells() => new(X, Y);

    /// <summary>Columns and rows, turned by so many degrees.</summary>
    public Vector2Int ToCells(int direction) => direction / 90 % 2 == 0 ? new(X, Y) : new(Y, X);

    public FacilitySize ToFacilitySize() => Area switch
    {
        < 64 => FacilitySize.SS,
        < 100 => FacilitySize.S,
        _ => FacilitySize.M,
    };
}

public enum FacilitySize
{
    SS = 1,
    S = 2,
    M = 3,
    L = 4,
}

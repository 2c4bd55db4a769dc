namespace Mewkin2.Net;

/// <summary>The footprint of a placed object, in grid cells.</summary>
[Serializable]
public class ObjectSize
{
    public int X;
    public int Y;

    public int Area => X * Y;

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

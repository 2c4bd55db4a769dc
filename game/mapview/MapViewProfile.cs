using Engine.Rendering;

namespace Mewkin2;

/// <summary>What the map shows, and how its camera moves.</summary>
public sealed class MapViewProfile : DataAsset
{
    public MapViewAreaObjectProfile[] AreaObjectProfiles = [];

    /// <summary>The player's ship, where an island has none of its own.</summary>
    public Sprite[] ShipSprites = [];
    public float MoveShipTime = 0.9f;
    public Ease MoveShipEase = Ease.InOutSine;

    /// <summary>How far the view is shifted during the main lesson.</summary>
    public Vector2 TutorialCameraPosOffset = new(-0.7f, 0);

    // Distances count from the camera's rig towards the sea.
    public float InitDistance = 13, MinDistance, MaxDistance = 25;

    /// <summary>Opposite corners of what can be looked at.</summary>
    public Vector3 MinRangePos = new(-9.77f, -150, -6.91f), MaxRangePos = new(12.56f, -150, 11.08f);

    public float ZoomInDistance = 20, ZoomInTime = 0.9f;
    public Ease ZoomInEase = Ease.InOutSine;
}

/// <summary>One island on the map.</summary>
public sealed class MapViewAreaObjectProfile : DataAsset
{
    public int AreaID = -1;
    public Vector3 InitPosition;

    /// <summary>Some who live there.</summary>
    public Sprite[] MewkinSprites = [];
    public Sprite[] ShipSprites = [];

    /// <summary>The ship while there is still something great to do here.</summary>
    public Sprite[] NotClearShipSprites = [];
    public Vector3 ShipPositionOffset = new(-1.5f, 0, 0);

    // Below 1 for none.
    public int PrevAreaId = -1, NextAreaId = -1;

    public Vector3 ArrivalPointOffset, DeparturePointOffset;

    /// <summary>At least two, where there is a route.</summary>
    public int DotCount;

    /// <summary>Where the route ends that leads to no island yet.</summary>
    public Vector3 DotEndPointOffset;
}

/// <summary>The sea below the islands.</summary>
public sealed class MapViewOcean : Component;

using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A house that is to be put up.</summary>
public sealed class CreateFacilityParam(
    IUserFacility data, UserFacilityPosition positionData, PositionInfo positionInfo, bool isPreload = true,
    float startingScale = 1f)
{
    public IUserFacility Data { get; } = data;
    public UserFacilityPosition PositionData { get; } = positionData;

    /// <summary>The one of its places that is meant.</summary>
    public PositionInfo PositionInfo { get; } = positionInfo;

    /// <summary>Its inside is loaded before it counts as there.</summary>
    public bool IsPreload { get; } = isPreload;

    public float StartingScale { get; } = startingScale;
}

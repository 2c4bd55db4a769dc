namespace Mewkin2;

// The port and the expedition site, which belong to the area and not to the player's houses.
public sealed partial class FacilityManager
{
    readonly List<TripControl> trips = [];

    IReadOnlyList<FacilityControlBase> TripPlaces => trips;

    /// <summary>The ports of this island.</summary>
    public IReadOnlyList<ShippingControl> ShippingControls => [.. trips.OfType<ShippingControl>()];

    public ExpeditionControl? CurrentExpeditionControl => trips.OfType<ExpeditionControl>().FirstOrDefault();

    /// <summary>Mewkins can go on trips from there.</summary>
    public void AddTrip(TripControl place)
    {
        if (!trips.Contains(place))
            trips.Add(place);
        AddFixedAreaFacilityTarget(place);
    }

    public void RemoveTrip(TripControl place)
    {
        trips.Remove(place);
        RemoveFixedAreaFacilityTarget(place);
    }
}

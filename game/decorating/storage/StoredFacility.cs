using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A facility that the player owns: one that stands on the island, or one in storage.</summary>
/// <param name="Placed">None while it is in storage.</param>
public sealed record StoredFacility(IFacility Facility, UserFacilityPossession Possession, IUserFacility? Placed)
{
    /// <summary>How many of them are in storage.</summary>
    public int Amount => Possession.PossessionCount - Possession.BuildCount;

    public bool CanBuild => Amount > 0 && (Placed is null || Facility.IsGridFacility);

    /// <summary>Those of this area. All plots of a farm are one facility.</summary>
    public static List<StoredFacility> GetAll()
    {
        var all = new List<StoredFacility>();
        foreach (var owned in ServerDataManager.I.UserFacilityPossession.GetAllByList().Where(static owned => owned.PossessionCount > 0))
        {
            if (owned.Facility is not { IsOtherAreaFacility: false } facility)
                continue;
            var placed = ServerDataManager.I.UserFacility.GetFacilityById(owned.FacilityId);
            if (facility.IsGridFacility)
            {
                all.Add(new StoredFacility(facility, owned, placed.FirstOrDefault()));
                continue;
            }
            all.AddRange(placed.Select(record => new StoredFacility(facility, owned, record)));
            for (var i = placed.Length; i < owned.PossessionCount; i++)
                all.Add(new StoredFacility(facility, owned, null));
        }
        return all;
    }
}

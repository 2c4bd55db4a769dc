using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A facility that the player owns: one that stands on the island, or one in storage.</summary>
/// <param name="Placed">None while it is in storage.</param>
public sealed record StoredFacility(IFacility Facility, UserFacilityPossession Possession, IUserFacility? Placed)
{
    /// <summary>How many of them are in storage.</summary>
    public int Amount => Possession.PossessionCount - Possession.BuildCount;

    public bool CanBuild => Amount > 0 && (Placed is null || Facility.IsGridFacility);

    /// <summary>The house that comes next to this area, and with which level: with that its first recipe can be made.</summary>
    public static (Facility House, int Level)? Coming
    {
        get
        {
            // On a building site the player works towards its house already.
            var owned = ServerDataManager.I.UserFacilityPossession.GetAllByList().SelectMany(
                static owned => (int[])[
                    owned.FacilityId, FacilityPlan.GetByFacilityId(owned.FacilityId)?.CreateFacilityId ?? 0,
                ]).ToHashSet();
            var coming = ServerDataManager.I.Facility.GetAll().OfType<Facility>()
                .Where(facility => facility is { IsCreateItemFacility: true, IsOtherAreaFacility: false, Recipes: not [] }
                    && !owned.Contains(facility.FacilityId))
                .Select(static facility => (House: facility, Level: facility.Recipes.Min(static recipe => recipe.OpenUserLevel)))
                .Where(static next => next.Level > PlayerArea.Level);
            return coming.OrderBy(static next => next.Level)
                .ThenBy(static next => next.House.FacilityId).Cast<(Facility, int)?>().FirstOrDefault();
        }
    }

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

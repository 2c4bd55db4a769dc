/*
 * Lets a fishing spot stand in for a facility by answering IFacility with fixed values where its
 * record has none. Its area comes from the FixedAreaFacility that turns into it, and its number of
 * places from the level of the player's own spot. Recipes are collected once from the lure
 * rewards, while the slots are rebuilt when the number of places changes.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class Fishing : IFacility
{
    /// <summary>Of a bridge that no area tells of.</summary>
    const int DefaultAreaId = 102;
    const int IconId = 7021;
    const int DummyIconId = 9991;

    public Sprite? CachedSprite { get; private set; }

    public int FacilityId => FishingId;
    public int SkinId => 0;
    /// <summary>
    /// The type is matched along with the id, as an after-object of another type may have the same
    /// number.
    /// </summary>
    public int AreaId => FixedAreaFacility.GetByAfterObject(FixedAreaFacilityAfterObjectType.Fishing, FishingId)?.AreaId ?? DefaultAreaId;
    public int AssetPrefixId => IconId;
    string IFacility.Name => Name;
    public string Description => "";
    public int FacilityType => (int)Net.FacilityType.Default;
    public ObjectSize ObjectSize => new();
    public int CreationCount => SpotCount;
    public int FacilityCharaModelSeriesId => 0;
    public bool IsOtherAreaFacility => PlayerArea.IsOther(AreaId);
    public bool IsWasteland => false;
    public bool IsGridFacility => false;
    public bool IsCreateItemFacility => true;
    public bool IsObtained => true;

    /// <summary>The places at the level of the player's fishing spot.</summary>
    public int AssignCount
    {
        get
        {
            var data = ServerDataManager.I;
            if (data.UserFacility.GetByFacilityId(FishingId) is not { } spot)
                return SpotCount;
            // The cast gives null for a missing record or one of another class, and the base count
            // is used then. With a base of 2 and a level record of 4, the result is 4.
            var level = data.FacilityLevel.GetData(spot.TypeOfIFacility, spot.FacilityId, spot.Level) as FishingLevel;
            return level?.SpotCount ?? SpotCount;
        }
    }

    /// <summary>The hidden recipes of what can be caught here.</summary>
    public Recipe[] Recipes => field ??= ServerDataManager.I.LureReward.GetAllByList()
        .Select(reward => reward.Recipe)
        .OfType<Recipe>()
        .Where(recipe => recipe.FacilityId == FishingId)
        .InDisplayOrder();

    /// <summary>A new level brings more of them.</summary>
    Facility.SlotInfo[] Slots => field?.Length == AssignCount ? field : field = Facility.SlotInfo.ForCount(AssignCount);

    public string GetName() => Name;

    /// <summary>
    /// It is 1 even when the player has no record of the spot.
    /// </summary>
    public int GetUserAmount() => 1;

    public bool CanCreate(int itemId) => Array.Exists(Recipes, recipe => recipe.CreateItemId == itemId);

    public Facility.SlotInfo[] GetSlotInfo() => Slots;

    /// <summary>
    /// The icon is the same for every spot: 7021 with skin 0 gives facility/icn_fct_702100.
    /// </summary>
    public string GetIconPath() => Facility.IconPath(IconId, 0);

    public string GetDummyIconPath() => Facility.IconPath(DummyIconId, 0);

    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        RecordAssets.LoadIcon(CachedSprite, GetIconPath(), GetDummyIconPath(), cache ? icon => CachedSprite = icon : null, cancellation);

    public void IconCacheClear() => CachedSprite = null;

    public void SetCachedSprite(Sprite? sprite) => CachedSprite = CachedSprite.OrNull() ?? sprite;
}

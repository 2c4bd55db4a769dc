using Engine.Rendering;

namespace Mewkin2.Net;

public partial class FixedAreaFacility : IPlanningData
{
    const int DummyIconId = 9993;

    public Sprite? CachedSprite { get; private set; }

    public ItemAmount[] PlanningRequireItems => RepairItemAmount;

    public int GetRequireCoin() => Coin;

    /// <summary>It is listed together with the ordinary facilities.</summary>
    public bool IsIncludableFacilityList => Type is FixedAreaFacilityType.Facility or FixedAreaFacilityType.Fishing;

    /// <summary>It is what the mayor of its island collects things for.</summary>
    public bool IsMayorsDream => Type == FixedAreaFacilityType.AreaMoveSymbol || UnlockConditionType == ConditionType.MissionAchieved;

    /// <summary>The first one that turns into an object of this id, of whatever type.</summary>
    public static FixedAreaFacility? GetByAfterObjectId(int id) => ServerDataManager.I.FixedAreaFacility
        .Find(facility => Array.Exists(facility.AfterObjects ?? [], after => after.AfterObjectId == id));

    public static FixedAreaFacility? GetByAfterObject(FixedAreaFacilityAfterObjectType type, int id)
        => ServerDataManager.I.FixedAreaFacility
            .Find(facility => Array.Exists(facility.AfterObjects ?? [], after => after.Type == type && after.AfterObjectId == id));

    /// <summary>The one of this type in the area that the field shows.</summary>
    public static FixedAreaFacility? GetByType(FixedAreaFacilityType type)
    {
        if (ServiceLocator<IFieldAreas>.Instance is not { } field)
            return null;
        var areaId = field.CurrentAreaId;
        return ServerDataManager.I.FixedAreaFacility.Find(facility => facility.AreaId == areaId && facility.Type == type);
    }

    /// <summary>The same, or else one in another area that the player has reached.</summary>
    public static FixedAreaFacility? GetNearestByType(FixedAreaFacilityType type)
        => GetByType(type) ?? ServerDataManager.I.FixedAreaFacility.Find(facility => facility.Type == type && facility.Record is not null);

    /// <summary>The player's; none in areas that the player hasn't reached.</summary>
    public UserFixedAreaFacility? Record => ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(FixedAreaFacilityId);

    public string GetIconPath(int skinId) => $"facility/icn_fct_{BeforeAssetName}{skinId:D2}";

    public string GetDummyIconPath(int skinId) => Facility.IconPath(DummyIconId, skinId);

    public void LoadIcon(Action<Sprite?>? callback = null, int skinId = 0, bool cache = true) => RecordAssets
        .LoadIcon(CachedSprite, GetIconPath(skinId), GetDummyIconPath(skinId), cache ? icon => CachedSprite = icon : null)
        .HandTo(callback);

    public void IconCacheClear() => CachedSprite = null;
}

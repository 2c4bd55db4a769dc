/*
 * Gives facilities and fishing spots one keyed shape; the key pairs a TypeOfIFacility with a
 * number, so equal numbers of the two kinds stay distinct.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

/// <summary>What facilities and fishing spots have in common.</summary>
public interface IFacility : IServerData<(TypeOfIFacility, int)>, IFixedData, IItemInfo, IIconRecord
{
    int FacilityId { get; }
    int SkinId { get; }
    int AreaId { get; }
    int AssetPrefixId { get; }
    string Name { get; }
    string Description { get; }
    /// <summary>
    /// A plain int can hold numbers that FacilityType doesn't define, so a switch over it needs a
    /// default.
    /// </summary>
    int FacilityType { get; } // a FacilityType value
    ObjectSize ObjectSize { get; }
    int CreationCount { get; }
    int AssignCount { get; }
    int FacilityCharaModelSeriesId { get; }
    bool IsOtherAreaFacility { get; }
    bool IsWasteland { get; }
    bool IsGridFacility { get; }
    bool IsCreateItemFacility { get; }
    bool CanCreate(int itemId);
    Recipe[] Recipes { get; }
    Facility.SlotInfo[] GetSlotInfo();
    string GetIconPath();
    void IconCacheClear();
    void SetCachedSprite(Sprite? sprite);
}

/*
 * Gives a facility record the behaviour that callers use through IFacility: its kind, recipes,
 * working places and icon. Recipes and places are worked out on first use and then kept with the
 * record, while a loaded icon stays in CachedSprite until IconCacheClear drops it. The amount the
 * player owns is looked up in ServerDataManager at each call.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class Facility : IFacility
{
    public const int ReserveCountM = 4;
    public const int ReserveCountL = 7;
    public const int ReserveCountLarge = 11;

    const int SmallDummyIconId = 9991;
    const int LargeDummyIconId = 9992;

    public Sprite? CachedSprite { get; private set; }

    int IFacility.FacilityId => FacilityId;
    /// <summary>
    /// A building reports skin 0 through the interface, whatever its record holds.
    /// </summary>
    int IFacility.SkinId => FacilityType == (int)Net.FacilityType.Building ? 0 : SkinId;
    int IFacility.AreaId => AreaId;
    int IFacility.AssetPrefixId => AssetPrefixId;
    string IFacility.Name => Name;
    string IFacility.Description => Description;
    int IFacility.FacilityType => FacilityType;
    ObjectSize IFacility.ObjectSize => ObjectSize;
    int IFacility.CreationCount => CreationCount;
    int IFacility.AssignCount => AssignCount;
    int IFacility.FacilityCharaModelSeriesId => FacilityCharaModelSeriesId;

    public bool IsOtherAreaFacility => PlayerArea.IsOther(AreaId);
    /// <summary>
    /// Both ends are excluded: 8001 and 8999 are wasteland, 8000 and 9000 are not.
    /// </summary>
    public bool IsWasteland => FacilityId is > 8000 and < 9000;
    public bool IsGridFacility => (FacilityType)FacilityType is Net.FacilityType.Farmland or Net.FacilityType.AnimalFarm;
    public bool IsCreateItemFacility => IsGridFacility || FacilityType == (int)Net.FacilityType.Default;

    /// <summary>What can be made here, easiest first. Kept with the record: recipes that come later don't show.</summary>
    public Recipe[] Recipes => field ??= ServerDataManager.I.Recipe.GetAllByList()
        .Where(recipe => recipe.FacilityId == FacilityId)
        .InDisplayOrder();

    public string GetName() => Name;

    public int GetUserAmount() => ServerDataManager.I.UserFacilityPossession.Get(FacilityId)?.PossessionCount ?? 0;

    public bool IsObtained => true;

    public bool CanCreate(int itemId) => Array.Exists(Recipes, recipe => recipe.CreateItemId == itemId);

    SlotInfo[] Slots => field ??= SlotInfo.ForCount(AssignCount);

    public SlotInfo[] GetSlotInfo() => Slots;

    public string GetIconPath() => IconPath(AssetPrefixId, SkinId);

    /// <summary>
    /// An area of 100 cells or more, such as 10 by 10, gets the large dummy. A missing ObjectSize
    /// makes the comparison false and gets the small one.
    /// </summary>
    public string GetDummyIconPath() => IconPath(ObjectSize?.Area > 99 ? LargeDummyIconId : SmallDummyIconId, 0);

    /// <summary>
    /// Pads the number to four digits and the skin to two: number 12 with skin 3 gives
    /// facility/icn_fct_001203.
    /// </summary>
    internal static string IconPath(int number, int skinId) => $"facility/icn_fct_{number:D4}{skinId:D2}";

    /// <summary>
    /// With cache off no callback is passed, so a newly loaded icon isn't stored in CachedSprite.
    /// </summary>
    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        RecordAssets.LoadIcon(CachedSprite, GetIconPath(), GetDummyIconPath(), cache ? icon => CachedSprite = icon : null, cancellation);

    public void IconCacheClear() => CachedSprite = null;

    public void SetCachedSprite(Sprite? sprite) => CachedSprite = CachedSprite.OrNull() ?? sprite;

    /// <summary>A place where a Mewkin works.</summary>
    public class SlotInfo(CharaParam paramType)
    {
        public int idx = -1;
        public readonly CharaParam ParamType = paramType;

        /// <summary>
        /// A negative count gives an empty array instead of an exception; a count of 3 gives idx 0,
        /// 1 and 2.
        /// </summary>
        internal static SlotInfo[] ForCount(int count)
        {
            var slots = new SlotInfo[Math.Max(count, 0)];
            for (var i = 0; i < slots.Length; i++)
                slots[i] = new SlotInfo(CharaParam.COOK) { idx = i };
            return slots;
        }
    }
}

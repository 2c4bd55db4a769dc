using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>Every facility of the player, and what there will be to build.</summary>
public sealed class UIFacilityDeco_Facility : UIFacilityShelf
{
    /// <summary>How many are listed.</summary>
    public Label kindCount = null!;

    /// <summary>Names the next house.</summary>
    public Label coming = null!;

    public StoredFacility? Find(int facilityId) => Entries.Find(entry => entry.Facility.FacilityId == facilityId);

    protected override void UpdateAmount()
    {
        kindCount.Text = $"{Entries.Count}";
        coming.Text = StoredFacility.Coming is var (house, level)
            ? Text(TextIdGame.Shelf_NextHouse, level, house.Name)
            : Text(ServerDataManager.I.UserShopItemPackages.GetOnSale(ShopItemCategory.Facility).Any()
                ? TextIdGame.Shelf_AllHouses
                : TextIdGame.Shelf_NoMoreHouses);
    }
}

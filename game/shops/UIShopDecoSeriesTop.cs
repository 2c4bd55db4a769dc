using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Decorations that belong together: all of them at once, and below them one by one.</summary>
public sealed class UIShopDecoSeriesTop : Component
{
    /// <param name="ShopTop">Where it lies on the shelf.</param>
    /// <param name="CategorySetting">How the shelf looks there.</param>
    /// <param name="OnClose">The player is back at the shelf.</param>
    public sealed record Param(UIShopTop ShopTop, int SeriesId, UIShopTop.CategorySetting CategorySetting, Action OnClose);

    const int CellCount = 8;

    public ScrollView scrollView = null!;
    public SceneObject cellTemplate = null!;

    readonly List<UIShopTopCell.Data> itemPackages = [];
    Param? param;

    public bool IsShow => Owner.ActiveSelf;

    public void Show(Param param)
    {
        this.param = param;
        Owner.SetActive(true);
        FillShelf();
        scrollView.Build(itemPackages, cellTemplate, CellCount, ScrollView.DefaultScrollPosition);
    }

    public void Hide()
    {
        Owner.SetActive(false);
        param!.OnClose();
    }

    void FillShelf()
    {
        itemPackages.Clear();
        var (shop, seriesId, setting, _) = param!;
        var goods = ServerDataManager.I.UserShopItemPackages.Get((int)setting.CategoryId)?.ShopItemPackageStructs ?? [];
        foreach (var board in goods.Where(package => package.SeriesId == seriesId && !package.IsSoldOut)
            .GroupBy(static package => package.IsSetBuy).OrderByDescending(static kind => kind.Key))
        {
            var type = board.Key ? UIShopTopCell.PartsType.DecoSet : UIShopTopCell.PartsType.Default;
            foreach (var row in board.Chunk(UIShopTopCell.CountOn(type)))
                itemPackages.Add(new UIShopTopCell.Data(row, type, setting, ShowLabel: false, shop.OnPushCell));
        }
    }

    /// <summary>Something was bought. Whoever has all of it is back at the shelf.</summary>
    public void ReloadShopData()
    {
        var place = scrollView.NormalizedPosition;
        FillShelf();
        if (itemPackages.Count == 0)
            Hide();
        else
            scrollView.Rebuild(itemPackages, place);
    }

    /// <summary>All of it flies into storage.</summary>
    public Task StartBuyDecoSetDirection(ShopItemPackage package)
    {
        var icon = UIShopTop.GetImage(scrollView, package);
        var (picture, start) = (icon?.Sprite, icon?.Transform.Position ?? default);
        ReloadShopData();
        return picture is null ? Task.CompletedTask : UIFacilityDecoStockDirection.FlyToStorage(picture, start);
    }
}

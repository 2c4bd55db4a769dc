using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// What happens when the player takes something: most things change hands here, and what needs a place on the island is paid there.
public sealed partial class UIShopTop
{
    const EditModeFlag FromShop = EditModeFlag.NewPlacement | EditModeFlag.Buy | EditModeFlag.DisableStock;
    const int MaxItemAnimCount = 7;
    const float DistanceAnimalCamera = 20f;
    const float DropItemAnimDelay = 0.1f;

    async Task OnCompleteBuy(ShopItemPackage package, int amount)
    {
        if (package.ShopItemDisabled is { ShopItemDisabledType: not (int)ShopItemDisabledType.NoLimit } disabled)
        {
            await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdShopUI.DialogTitle), disabled.DisabledMessage);
            await LeaveShop();
            return;
        }
        var isHouse = package.Category == ShopItemCategory.Facility;
        if (package.IsFacilityAnimal)
            await ChangeModeWatchAnimal(package);
        else if ((isHouse || IsSingleDeco(package)) && HasRoom(package))
            await Place(package);
        else if (isHouse)
            await ParkControl.OpenNoFreeGridDialog(null, isHouse: true);
        else
            await HandOver(package, amount);
    }

    static bool IsSingleDeco(ShopItemPackage package) => package is { Category: ShopItemCategory.Deco, IsSetBuy: false };

    /// <summary>The player pays, and sees where it goes.</summary>
    async Task HandOver(ShopItemPackage package, int amount)
    {
        var set = package.IsSetBuy ? GetImage(package) : null;
        var (picture, start) = (set?.Sprite, set?.Transform.Position ?? default);
        if (!await AgreeToPay(package, amount) || await ShopCounter.Buy(package, amount) is null)
            return;
        Say(TextIdShopUI.Clerk_Thanks);
        Clerk?.Buy();
        shopPopup.Close();
        ReloadShopData();
        if (picture is not null)
            await UIFacilityDecoStockDirection.FlyToStorage(picture, start);
        else if (IsSingleDeco(package))
            await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, "お知らせ", "置ける場所がないため、倉庫に入れました");
        else if (package.itemCategory == (int)ItemCategory.Item)
            await ShowInventory(package, amount);
        else if (package.Category == ShopItemCategory.Chara)
            await ShowJoin(package);
        else if (package.IsPuzzlePass && ServerDataManager.I.PuzzlePass.Get(package.GetContentId()) is { } ticket)
            await getPuzzlePassAnimation.Play(ticket);
        else
            await OpenCompleteBuyDialog(package, TextIdShopUI.DialogBody1);
    }

    protected override void OpenAgain(ShopItemPackage package)
        => UIOpen.OpenShop(package.Category, package.IsSetBuy ? package.SeriesId : package.GetContentId(), package.IsSetBuy);

    /// <summary>The shop closes, the camera turns to the barn, and the newcomer hops over the fence.</summary>
    async Task ChangeModeWatchAnimal(ShopItemPackage package)
    {
        if (!await AgreeToPay(package) || await ShopCounter.Buy(package, 1) is not { UserStorage.UserFacility: [{ UserFacilityId: var barnId }, ..] } answer)
            return;
        Clerk?.Buy();
        var barn = FacilityManager.I.GetFacilityById(barnId);
        if (barn is not null && CameraManager.I.Control.CurrentState is CameraControlStateShopView view)
        {
            view.SetTargetPosition(barn.CachedTransform.Position);
            view.SetFromDistance(DistanceAnimalCamera);
        }
        IsPlayCancelSE = false;
        await LeaveShop();
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        if (barn.OrNull() is { } home)
            GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.CoinConsumptionIcon, new UIItemConsumptionIcon.Data { Type = package.priceItemCategory, ConsumptionCount = package.price, WorldPos = home.CachedTransform.Position });
        answer.Save();
    }

    /// <summary>Nothing is begun that could not be finished.</summary>
    static bool HasRoom(ShopItemPackage package)
    {
        var size = package.Category == ShopItemCategory.Deco ? DecoManager.GetDecoSize(package.GetContentId()) : ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, package.GetContentId()))?.ObjectSize.ToCells() ?? default;
        return ParkControl.HasRoom(FieldManager.I.CurrentArea!.GetParkAll(), size);
    }

    /// <summary>The shop closes, and the player has the thing in hand.</summary>
    async Task Place(ShopItemPackage package)
    {
        var camera = CameraManager.I.Control;
        (camera.CurrentState as CameraControlStateShopView)?.SetPrepareLookAt();
        var near = camera.LookAtPosition;
        IsPlayCancelSE = false;
        await LeaveShop();
        using var hold = CommonUI.KeepTouchesOff();
        var param = new EditModeParam(FromShop, package) { IsFromShop = true };
        if (package.Category == ShopItemCategory.Deco)
            await DecoManager.I.PutOut(UserDeco.CreateInternalDeco(package.GetContentId()), near, param);
        else
            await FacilityManager.I.PutOut(package.GetContentId(), near, param);
    }

    /// <summary>What was bought falls into the player's basket.</summary>
    async Task ShowInventory(ShopItemPackage package, int amount)
    {
        if (GetImage(package) is not { } image)
            return;
        using var hold = CommonUI.KeepTouchesOff();
        var (top, start) = (GameUI.I.Top, image.Transform.Position);
        for (var i = 0; i < Math.Min(amount, MaxItemAnimCount); i++)
        {
            top.ItemInventory.Show(new UIItemCollectIcon.ShowParam(ItemCategory.Item)
            {
                ScreenPosition = new Vector2(start.X, start.Y), IsFrontLayer = true, IsForceShow = true, IconSprite = image.Sprite, Target = top.Header.GetCollectTargetRectTransform(),
            });
            await Wait.Seconds(DropItemAnimDelay);
        }
        SoundEffects.Play(SE_ID.UI_ItemMoveToInventory);
    }

    /// <summary>What is seen of it on the shelf.</summary>
    Image? GetImage(ShopItemPackage package)
        => scrollView.Content!.Owner.FindAll<UIShopTopCellParts>().Find(part => part.Package?.ShopItemPackageId == package.ShopItemPackageId)?.GetImage();

    static Task OpenCompleteBuyDialog(ShopItemPackage package, TextIdShopUI words)
        => CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdShopUI.DialogTitle), Text(words, package.PackageName));
}

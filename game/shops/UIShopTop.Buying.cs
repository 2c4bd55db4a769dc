/*
 * Takes a purchase from the button to its end. Buy first checks the offer, then whether its sale
 * is barred, then whether the player can pay. Houses and single decorations that have room go
 * through PutInHand; other goods are paid through RequestBuyApi and shown by OnCompleteBuy.
 * PutInHand and ChangeModeWatchAnimal deal with the shop's camera before LeaveShop, because that
 * sends it back.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

// What happens when the player takes something: most things change hands here, and what needs a place on the island is paid there.
public sealed partial class UIShopTop
{
    const EditModeFlag FromShop = EditModeFlag.NewPlacement | EditModeFlag.Buy | EditModeFlag.DisableStock;
    const float DropItemAnimDelay = 0.1f;

    /// <summary>The most pictures that fly for one purchase.</summary>
    public int maxItemAnimCount = 7;

    /// <summary>From how far away the player sees the barn to which a new animal comes.</summary>
    public float distanceAnimalCamera = 20f;

    async Task Buy(ShopItemPackage package, int amount)
    {
        // Only goods with an end date ask this. On a yes nothing is bought, and the shelf is
        // filled again.
        if (package.EndAt is not null && await ShopCounter.BeginsAnew())
        {
            shopPopup.Close();
            ReloadShopData();
            Welcome();
            return;
        }
        // No entry at all lets the purchase go on, as NoLimit does. Any other type shows its
        // message and closes the whole shop.
        if (package.ShopItemDisabled is { ShopItemDisabledType: not (int)ShopItemDisabledType.NoLimit } disabled)
        {
            await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdShopUI.DialogTitle), disabled.DisabledMessage);
            await LeaveShop();
            return;
        }
        // RequestBuyApi asks as well, but what goes into the player's hand never passes there, so
        // this check has to come before the paths part. Whatever is answered here, this call buys
        // nothing.
        if (!ShopCounter.PriceOf(package, amount).IsEnough)
        {
            // Told before anybody looks for a place for it.
            await AgreeToPay(package, amount);
            return;
        }
        // Without room a house isn't sold, while a single decoration is bought all the same and
        // OnCompleteBuy says that it went to storage. An animal for a barn doesn't count as a
        // house, so no room is looked for and it is bought at once.
        var isHouse = package is { Category: ShopItemCategory.Facility, IsFacilityAnimal: false };
        if ((isHouse || IsSingleDeco(package)) && HasRoom(package))
            await (isHouse ? ChangeModeEditFacility(package) : ChangeModeEditDeco(package));
        else if (isHouse)
            await ParkControl.OpenNoFreeGridDialog(null, isHouse: true);
        else if (await RequestBuyApi(package, amount) is { } response)
            await OnCompleteBuy(package, response);
    }

    /// <summary>
    /// Null when the player didn't agree or the purchase gave no response; Buy then does nothing
    /// more.
    /// </summary>
    async Task<ItemShopBuyResponse?> RequestBuyApi(ShopItemPackage package, int amount)
        => await AgreeToPay(package, amount) ? await ShopCounter.Buy(package, amount) : null;

    static bool IsSingleDeco(ShopItemPackage package) => package is { Category: ShopItemCategory.Deco, IsSetBuy: false };

    /// <summary>The player has paid, and sees where it goes.</summary>
    async Task OnCompleteBuy(ShopItemPackage package, ItemShopBuyResponse response)
    {
        standMewkinAI?.Buy();
        if (package.IsFacilityAnimal)
        {
            await ChangeModeWatchAnimal(response, package);
            return;
        }
        Say(TextIdShopUI.Clerk_Thanks);
        shopPopup.Close();
        // StartBuyDecoSetDirection reloads the series shelf itself, after taking the picture from
        // it, so sets leave before the reload below.
        if (package.IsSetBuy)
        {
            await uiShopDecoSeriesTop.StartBuyDecoSetDirection(package);
            return;
        }
        ReloadShopData();
        if (IsSingleDeco(package))
            await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, "お知らせ", "置ける場所がないため、倉庫に入れました");
        else if (package.itemCategory == (int)ItemCategory.Item)
            await ShowInventory(package, response.BuyAmount);
        else if (package.Category == ShopItemCategory.Chara)
            await ShowJoin(package);
        else if (package.IsPuzzlePass)
            await ShowTicket(package);
        else
            await OpenCompleteBuyDialog(package);
    }

    /// <summary>
    /// A set is found again by its series, anything else by its content id; the last argument tells
    /// which of the two the number is.
    /// </summary>
    protected override void OpenAgain(ShopItemPackage package)
        => UIOpen.OpenShop(package.Category, package.IsSetBuy ? package.SeriesId : package.GetContentId(), package.IsSetBuy);

    /// <summary>The shop closes, the camera turns to the barn, and the newcomer hops over the fence.</summary>
    async Task ChangeModeWatchAnimal(ItemShopBuyResponse response, ShopItemPackage package)
    {
        // The first facility in the response is the barn. Without one the camera isn't turned and
        // no icon shows, but the rest goes on.
        var barn = response.UserStorage?.UserFacility is [{ UserFacilityId: var barnId }, ..]
            ? FacilityManager.I.GetFacilityById(barnId)
            : null;
        if (barn is not null && CameraManager.I.Control.CurrentState is CameraControlStateShopView view)
        {
            view.SetTargetPosition(barn.CachedTransform.Position);
            view.SetFromDistance(distanceAnimalCamera);
        }
        IsPlayCancelSE = false;
        await LeaveShop();
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        if (barn.OrNull() is { } home)
            GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.CoinConsumptionIcon, new UIItemConsumptionIcon.Data
            {
                Type = package.priceItemCategory,
                ConsumptionCount = package.price,
                WorldPos = home.CachedTransform.Position,
            });
        // Comes last, so the response is saved only when the shop has closed and the camera is
        // back.
        response.Save();
    }

    /// <summary>Nothing is begun that could not be finished.</summary>
    static bool HasRoom(ShopItemPackage package)
    {
        var size = package.Category == ShopItemCategory.Deco
            ? DecoManager.GetDecoSize(package.GetContentId())
            : ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, package.GetContentId()))?.ObjectSize.ToCells() ?? default;
        return ParkControl.HasRoom(FieldManager.I.CurrentArea!.GetParkAll(), size);
    }

    Task ChangeModeEditFacility(ShopItemPackage package)
        => PutInHand(package, (near, param) => FacilityManager.I.PutOut(package.GetContentId(), near, param));

    Task ChangeModeEditDeco(ShopItemPackage package)
        => PutInHand(package, (near, param) => DecoManager.I.PutOut(UserDeco.CreateInternalDeco(package.GetContentId()), near, param));

    /// <summary>The shop closes, and the player has the thing in hand. It is paid when it stands.</summary>
    async Task PutInHand(ShopItemPackage package, Func<Vector3, EditModeParam, Task> putOut)
    {
        standMewkinAI?.Buy();
        var camera = CameraManager.I.Control;
        (camera.CurrentState as CameraControlStateShopView)?.SetPrepareLookAt();
        // Read after SetPrepareLookAt and before LeaveShop moves the camera; the thing is put out
        // near this spot.
        var near = camera.LookAtPosition;
        IsPlayCancelSE = false;
        await LeaveShop();
        // LeaveShop has let go of its own hold by now, so touches are kept off again until the
        // thing is out.
        using var hold = CommonUI.KeepTouchesOff();
        await putOut(near, new EditModeParam(FromShop, package) { IsFromShop = true });
    }

    /// <summary>What was bought falls into the player's basket.</summary>
    async Task ShowInventory(ShopItemPackage package, int amount)
    {
        // OnCompleteBuy has reloaded the shelf before this, so what is no longer on it has no
        // picture, and nothing flies or sounds.
        if (GetImage(scrollView, package) is not { } image)
            return;
        using var hold = CommonUI.KeepTouchesOff();
        var (top, start) = (GameUI.I.Top, image.Transform.Position);
        // With a limit of 7, 3 bought show 3 pictures and 20 show 7, a tenth of a second apart, so
        // touches stay off for about 0.7 seconds at the longest.
        for (var i = 0; i < Math.Min(amount, maxItemAnimCount); i++)
        {
            top.ItemInventory.Show(new UIItemCollectIcon.ShowParam(ItemCategory.Item)
            {
                ScreenPosition = new Vector2(start.X, start.Y), IsFrontLayer = true, IsForceShow = true,
                IconSprite = image.Sprite, Target = top.Header.GetCollectTargetRectTransform(),
            });
            await Wait.Seconds(DropItemAnimDelay);
        }
        SoundEffects.Play(SE_ID.UI_ItemMoveToInventory);
    }

    /// <summary>What is seen of it on the shelf.</summary>
    internal static Image? GetImage(ScrollView shelf, ShopItemPackage package)
        => shelf.Content!.Owner.FindAll<UIShopTopCellParts>().Find(
            part => part.Package?.ShopItemPackageId == package.ShopItemPackageId)?.GetImage();

    /// <summary>
    /// A pass that isn't found plays nothing and counts as done.
    /// </summary>
    Task ShowTicket(ShopItemPackage package)
        => ServerDataManager.I.PuzzlePass.Get(package.GetContentId()) is { } ticket ? puzzlePassAnimation.Play(ticket) : Task.CompletedTask;

    static Task OpenCompleteBuyDialog(ShopItemPackage package)
        => CommonUI.I.OpenDialogAsync(
            UIDialog.Type.OK, Text(TextIdShopUI.DialogTitle), Text(TextIdShopUI.DialogBody1, package.PackageName));
}

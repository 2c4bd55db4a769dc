using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A shelf beside which somebody keeps the shop.</summary>
public abstract class UICounterTop<TParam> : AppStackableUIBase<TParam>, ICameraControlStateShop where TParam : class
{
    public UITransitionBase transition = null!;
    public UIHeaderFooter headerFooter = null!;
    public ScrollView scrollView = null!;

    /// <summary>Where the keeper is to be seen.</summary>
    public RectTransform npcPosition = null!;

    bool isLeaving;

    public Vector3 GetNPCScreenPosition => npcPosition.Position;

    public sealed override UITransitionBase GetTransition() => transition;

    protected void ShowHeader(string title)
    {
        headerFooter.ChangeTitle(title);
        headerFooter.Show();
        GameUI.I.Top.Header.ChangeVisible(Purse);
    }

    /// <summary>The title leaves room for one counter: another one shows while something with its price is chosen.</summary>
    public virtual UIGameTopHeader.ViewType Purse => UIGameTopHeader.ViewType.Coin;

    public override IEnumerator? OnClose()
    {
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        return null;
    }

    /// <summary>Only the first one who asks closes the shop.</summary>
    protected override bool TryLeave()
    {
        var isFirst = !isLeaving;
        return isLeaving = isFirst;
    }

    /// <summary>
    /// Ends when the player is back on the island, and the camera too. A new level
    /// that has waited for the island is celebrated before.
    /// </summary>
    protected async Task LeaveShop()
    {
        isLeaving = true;
        // Whoever came through the menu would stand before it again.
        GameUI.I.Top.Menu.IsFromMenu = false;
        using (CommonUI.KeepTouchesOff())
        {
            await Stacker!.PopAll();
            await Wait.Until(static () => GameManager.I.IsInGameScene);
        }
        // Waiting takes a frame at least, in which the player could touch something.
        if (!IsIslandFree)
            await Wait.Until(static () => IsIslandFree);
        using var hold = CommonUI.KeepTouchesOff();
        await CameraManager.I.Control.ComeBack();
    }

    /// <summary>Whoever goes to look for rubies finds the shop open again afterwards.</summary>
    /// <param name="package">What is wanted.</param>
    /// <param name="amount">How often.</param>
    /// <param name="name">What the player knows it by, where that isn't the name on the shelf.</param>
    /// <returns>The player can pay, and wants to.</returns>
    protected Task<bool> AgreeToPay(ShopItemPackage package, int amount = 1, string? name = null)
        => ShopCounter.Agree(
            ShopCounter.PriceOf(package, amount) with { Name = name ?? package.PackageName }, LeaveShop,
            () => ComeBack(package).Forget());

    async Task ComeBack(ShopItemPackage package)
    {
        await Wait.Until(static () => IsIslandFree);
        OpenAgain(package);
    }

    /// <summary>Called when this screen is long gone.</summary>
    protected abstract void OpenAgain(ShopItemPackage package);

    static bool IsIslandFree => GameManager.I.IsGameTop && !GameUI.I.Stacker.IsProcessing;

    /// <summary>The shop closes meanwhile, and the newcomer goes to the island by itself.</summary>
    protected async Task ShowJoin(ShopItemPackage package)
    {
        var joined = ServerDataManager.I.UserChara.GetAllByList().Where(mewkin => mewkin.CharaId == package.GetContentId())
            .MaxBy(static mewkin => mewkin.MeetAt);
        if (joined is not null)
            await CommonUI.I.Stacker.Open<UIMewkinShopDirector>(UIMewkinShopDirector.AssetPath, new UIMewkinShopDirector.Param
            {
                Mewkin = joined,
                OnCloseUI = () => LeaveShop().Forget(),
            });
    }
}

using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Everybody who would like to live here, and what the way costs.</summary>
public sealed class UIMewkinShopTop : UICounterTop<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/MewkinShop/MewkinShopTop";
    const int CellPool = 12;

    public Template cellTemplate = null!;
    public SceneObject emptyBg = null!;

    /// <summary>What the shopkeeper says.</summary>
    public Label npcSerif = null!;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        ShowHeader(Text(TextIdMewkinShopUI.Title));
        ShowShelf();
        return null;
    }

    static ShopItemPackage[] Packages
        => ServerDataManager.I.UserShopItemPackages.Get((int)ShopItemCategory.Chara)?.ShopItemPackageStructs ?? [];

    /// <summary>At first, whoever can come asks for rubies.</summary>
    public override UIGameTopHeader.ViewType Purse
        => Array.FindAll(Packages, static package => package is { IsSoldOut: false, IsLevelLocked: false }) is [_, ..] open
            && Array.TrueForAll(open, static package => package.priceItemCategory != ItemCategory.Coin)
                ? UIGameTopHeader.ViewType.Gold
                : base.Purse;

    /// <summary>Those who can come at once stand in front.</summary>
    void ShowShelf()
    {
        ShopItemPackage[] packages =
        [
            .. Packages.Where(static package => !package.IsSoldOut)
                .OrderBy(static package => package.IsLevelLocked).ThenBy(static package => package.PurchaseLimitLevel),
        ];
        MewkinShopUtil.RegisterNewBadge(
            packages.Where(static package => !package.IsLevelLocked).Select(static package => package.GetContentId()));
        emptyBg.SetActive(packages.Length == 0);
        scrollView.Build(packages.Select(package => new UIMewkinShopTopCell.Data(package, OnPushCell)), cellTemplate.Root, CellPool);
        Say(packages.Length == 0 ? TextIdMewkinShopUI.Clerk_Nobody : TextIdMewkinShopUI.Clerk_Welcome);
    }

    public void OnClickClerk() => Say(emptyBg.Active ? TextIdMewkinShopUI.Clerk_ComeLater : TextIdMewkinShopUI.Clerk_Praise);

    void Say(TextIdMewkinShopUI id, int level = 0) => npcSerif.Text = Text(id, level);

    void OnPushCell(ShopItemPackage package)
    {
        if (package.IsLevelLocked)
            Say(
                package.AreaId == 0 ? TextIdMewkinShopUI.Clerk_LevelAnywhere : TextIdMewkinShopUI.Clerk_LevelHere,
                package.PurchaseLimitLevel);
        else
            Open(package);
    }

    void Open(ShopItemPackage package)
        => Stacker!.Push<UIMewkinShopSelect>(UIMewkinShopSelect.AssetPath, new UIMewkinShopSelect.Param
        {
            Package = package,
            OnBuy = (coatId, name) => OnPushBuy(package, coatId, name).Forget(),
            IsDialog = true,
        });

    async Task OnPushBuy(ShopItemPackage package, int coatId, string name)
    {
        if (await AgreeToPay(package, name: name) && await ShopCounter.Buy(package, 1, coatId, name) is not null)
            await ShowJoin(package);
    }

    protected override void OpenAgain(ShopItemPackage package) => UIOpen.OpenMewkinShopUI();

    public override IEnumerator? OnClose()
    {
        ReloadNewBadge();
        return base.OnClose();
    }

    /// <summary>The button of the shop bears its mark as long as the player hasn't looked at everybody.</summary>
    static void ReloadNewBadge()
    {
        var isNew = MewkinShopUtil.IsAnybodyNew;
        MewkinShopUtil.SetNewIcon(isNew);
        GameUI.I.Top.SetEnableBadge(UIGameTop.BadgeType.MewkinShop, isNew);
    }
}

/// <summary>Somebody who would like to come.</summary>
public sealed class UIMewkinShopTopCell : ScrollViewItemBase<UIMewkinShopTopCell.Data>
{
    public sealed record Data(ShopItemPackage Package, Action<ShopItemPackage> OnPush);

    public UIMewkinManekin mewkin = null!;
    public Label nameText = null!;
    public Image rarityIcon = null!;
    public UIItemPrice itemPrice = null!;
    public SceneObject newIcon = null!;
    public SceneObject lockRoot = null!;
    public Label limitedLvText = null!;

    Data? data;

    public override bool UpdateData(Data? data)
    {
        this.data = data;
        if (data?.Package is not { } package)
            return false;
        mewkin.Setup(package);
        nameText.Text = package.PackageName;
        rarityIcon.Sprite = CommonUI.I.GetCharaRaritySprite(
            ServerDataManager.I.Chara.Get(package.GetContentId())?.Rarity ?? CharaRarity.First);
        itemPrice.Owner.SetActiveCheck(!package.IsLevelLocked);
        itemPrice.Setup(package);
        lockRoot.SetActiveCheck(package.IsLevelLocked);
        limitedLvText.Text = $"Lv.{package.PurchaseLimitLevel}";
        newIcon.SetActiveCheck(!package.IsLevelLocked && MewkinShopUtil.IsNewItemBadge(package.GetContentId()));
        return false;
    }

    public void OnPushCell()
    {
        if (data is null)
            return;
        if (!data.Package.IsLevelLocked)
        {
            MewkinShopUtil.SetNewItemBadge(data.Package.GetContentId(), isEnable: false, isSave: true);
            newIcon.SetActiveCheck(false);
        }
        data.OnPush(data.Package);
    }
}

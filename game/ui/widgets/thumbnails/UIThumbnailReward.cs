/*
 * Shows one reward by turning on the object that suits its kind. Initialize, run by OnCreate or
 * the first Setup, turns off the direct children. Setup then puts out the object of the previous
 * reward, lets Fill choose and fill the next, and keeps it in currentActiveIconObject. The Show
 * methods hand back the component to turn on, or null when there is nothing to show. SetGrayout
 * colours the object now shown, so it has to come after Setup.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Shows any reward with the icon of its kind.</summary>
public sealed class UIThumbnailReward : Component, IItemInfoSource
{
    static readonly Color gray = new(0.5f, 0.5f, 0.5f);

    public bool isShowAmount;
    public bool isShowClothesRarity = true;

    // One object a kind of reward; a template may leave out those that never come.
    public UILotteryMewkinCellParts? mewkinIcon;
    public UIPuzzleTicket? puzzleTicket;
    public UIThumbnailBase? itemIcon;
    public UIThumbnailBase? buildingIcon;
    public UIThumbnailTreasure? treasureItem;
    public UIPuzzleSkillItemThumbnail? puzzleSkillItem;
    public UIGoldIcon? goldIcon;
    public Image? coinIcon;
    public Image? lotteryTicketIcon;
    public Image? lotteryCoinIcon;
    public Image? expIcon;
    public Image? openAreaTokenIcon;

    public UIItemAmount? itemAmount;
    public Image? clothesRarityIcon;
    public SceneObject? clothesMotionIconObj;

    /// <summary>Turns the icon into a silhouette.</summary>
    public UIAddColor? itemUIAddColor;

    bool isInitialized;
    SceneObject? currentActiveIconObject;

    public Reward? Reward { get; private set; }
    public IItemInfo? ShownItem => Reward;

    static ServerDataManager Data => ServerDataManager.I;

    protected override void OnCreate() => Initialize();

    void Initialize()
    {
        // Setup may come before OnCreate; a second pass would turn off the icon it has just shown.
        if (isInitialized)
            return;
        isInitialized = true;
        foreach (var child in Transform.Children)
            child.Owner.SetActive(false);
        // The amount may be among the children just turned off, so it gets its state after the
        // loop.
        itemAmount?.Owner.SetActive(isShowAmount);
        SetSilhouette(false);
    }

    public void Setup(Reward reward, bool isReceived = false)
    {
        Initialize();
        Reward = reward;
        // Only ShowClothes turns these two marks on, so those of an earlier reward have to go
        // here.
        clothesRarityIcon?.Owner.SetActive(false);
        clothesMotionIconObj?.SetActive(false);
        // Among the kinds in Fill only the currencies write this amount again; for the rest it
        // stays cleared.
        itemAmount?.Clear();
        // Off before on: when two rewards share one object, the other order would leave it hidden.
        // If Fill gives null, no icon is shown.
        currentActiveIconObject.SetActiveCheck(false);
        currentActiveIconObject = Fill(reward)?.Owner;
        currentActiveIconObject.SetActiveCheck(true);
    }

    /// <returns>What shows the reward; none for unknown things and for kinds without an icon.</returns>
    Component? Fill(Reward reward) => reward.Type switch
    {
        ItemCategory.Chara => ShowMewkin(reward.Id),
        ItemCategory.Item when Data.Item.Get(reward.Id) is { ItemType: (int)ItemType.ExpeditionTreasure } treasure => ShowTreasure(treasure),
        ItemCategory.Coin => ShowCurrency(coinIcon, Data.User?.Coin ?? 0, reward.Amount),
        ItemCategory.StarRuby or ItemCategory.FreeStarRuby or ItemCategory.AnyStarRuby => ShowRuby(reward.Amount),
        ItemCategory.LotteryTicket => lotteryTicketIcon,
        ItemCategory.UserExp => expIcon,
        ItemCategory.Facility or ItemCategory.FacilityPlan => ShowIcon(buildingIcon, reward),
        ItemCategory.LotteryCoin => lotteryCoinIcon,
        ItemCategory.PuzzleSkill => ShowSkill(Data.UserPuzzleSkill.Get(reward.Id)),
        ItemCategory.CharaModel => ShowClothes(reward, Data.CharaModel.Get(reward.Id)),
        ItemCategory.PuzzlePass => ShowTicket(Data.PuzzlePass.Get(reward.Id)),
        ItemCategory.Token => ShowCurrency(openAreaTokenIcon, Data.UserToken.GetSum(reward.Id), reward.Amount),
        _ => ShowIcon(itemIcon, reward),
    };

    static UIThumbnailBase? ShowIcon(UIThumbnailBase? icon, Reward reward)
    {
        // Needs both the icon object and a record for type and id; lacking either, it fills
        // nothing and the reward has no icon.
        if (icon is null || Grantable.GetIconRecord(reward.Type, reward.Id) is not { } record)
            return null;
        icon.SetIcon(record);
        return icon;
    }

    UILotteryMewkinCellParts? ShowMewkin(int charaId)
    {
        mewkinIcon?.Setup(charaId);
        return mewkinIcon;
    }

    /// <summary>
    /// Only items whose record has the type ExpeditionTreasure come here; other items, and ones
    /// without a record, go on to ShowIcon with itemIcon.
    /// </summary>
    UIThumbnailTreasure? ShowTreasure(Item treasure)
    {
        treasureItem?.Setup(treasure.ItemId);
        return treasureItem;
    }

    /// <summary>The amount tells what the player holds, measured against what is asked for.</summary>
    T? ShowCurrency<T>(T? icon, int held, int needed) where T : Component
    {
        // Holding 120 with a reward amount of 50 passes on 120 and 50. The switch governs the
        // numbers only; the icon is returned either way.
        if (isShowAmount)
            itemAmount?.UpdateData(held, needed, 0f);
        return icon;
    }

    /// <summary>
    /// The three ruby kinds all land here and share the Paid icon and one sum, which is 0 without a
    /// UserGold.
    /// </summary>
    UIGoldIcon? ShowRuby(int needed)
    {
        goldIcon?.SetIcon(UIGoldIcon.Type.Paid);
        return ShowCurrency(goldIcon, Data.UserGold?.Sum ?? 0, needed);
    }

    UIThumbnailBase? ShowClothes(Reward reward, CharaModel? model)
    {
        // isShowClothesRarity governs the motion mark too. Without a model both marks stay off, as
        // Setup left them.
        if (model is not null && isShowClothesRarity)
        {
            if (clothesRarityIcon is not null)
            {
                // A rarity of 0 is raised to 1, so the lookup gets at least 1; 3 stays 3.
                clothesRarityIcon.Sprite = CommonUI.I.GetDetailRaritySprite(Math.Max((int)model.Rarity, 1));
                clothesRarityIcon.Owner.SetActive(true);
            }
            clothesMotionIconObj?.SetActive(model.IsMotionModel);
        }
        return ShowIcon(itemIcon, reward);
    }

    /// <summary>Only one that the player knows.</summary>
    UIPuzzleSkillItemThumbnail? ShowSkill(UserPuzzleSkill? skill)
    {
        if (skill is null || puzzleSkillItem is null)
            return null;
        puzzleSkillItem.Setup(skill);
        // This thumbnail has an amount of its own, which the switch in Initialize doesn't reach.
        puzzleSkillItem.amount.Owner.SetActive(isShowAmount);
        return puzzleSkillItem;
    }

    UIPuzzleTicket? ShowTicket(PuzzlePass? pass)
    {
        // An unknown pass gives null even where puzzleTicket exists, or the ticket would appear
        // with an earlier pass on it.
        if (pass is null)
            return null;
        puzzleTicket?.Setup(pass);
        return puzzleTicket;
    }

    /// <summary>Something still unknown shows its outline only.</summary>
    public void SetSilhouette(bool flag)
    {
        // Reaches itemIcon alone and needs itemUIAddColor as well. Setup doesn't take it back, so
        // it lasts into the next reward until called with false.
        if (itemUIAddColor is not null && itemIcon is not null)
            itemIcon.iconImage.SetSilhouette(itemUIAddColor, flag);
    }

    public void SetGrayout(bool flag)
    {
        // There is nothing to colour before the first Setup or for a reward without an icon.
        if (!currentActiveIconObject.IsAlive())
            return;
        // Hidden images are coloured too, so they match if they are turned on later. False sets
        // plain white, not the colour an image had before.
        foreach (var image in currentActiveIconObject.FindAll<Image>(inactive: true))
            image.Color = flag ? gray : Color.White;
    }
}

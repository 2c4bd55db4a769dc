using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>A reward with its amount.</summary>
public sealed class UIMissionItem : Component
{
    const string TicketName = "チケット";

    public sealed record Data(int Id, ItemCategory Type, int Amount, Item? Item = null);

    public RectTransform iconRoot = null!;
    public UIThumbnailBase? itemIcon, facilityIcon;
    public UIPuzzleTicket? puzzleTicketIcon;
    public UIThumbnailReward rewardIcon = null!;
    public SceneObject? rewardCountTextRoot;
    public Label? rewardCountText;
    public Image? bgImage;
    public Sprite? normalBG, achievedBG, receivedBG;
    public bool m_isShowName, m_isShowAmount = true, m_isChangeColor;

    Vector3 defaultScale;

    public Data? MissionItemData { get; private set; }
    public RectTransform IconRoot => iconRoot;
    public string NameText { get; private set; } = "";
    public string DetailText { get; private set; } = "";

    protected override void OnCreate() => defaultScale = iconRoot.LocalScale;

    /// <param name="reward">Of any kind.</param>
    /// <param name="status">Of its mission; a reward of none has no colour of its own.</param>
    public void Setup(Reward reward, UserMissionStatus? status = null)
    {
        rewardIcon.Setup(reward, status == UserMissionStatus.Received);
        SetAmountText(reward.Type == ItemCategory.Coin ? Utility.FormatNumber(reward.Amount) : reward.Amount.ToString());
        if (status is { } known)
            SetIconColor(known);
    }

    public void SetIconColor(UserMissionStatus status)
    {
        if (m_isChangeColor && bgImage is not null)
            bgImage.Sprite = status switch
            {
                UserMissionStatus.Received => receivedBG,
                UserMissionStatus.Achieved => achievedBG,
                _ => normalBG,
            };
    }

    public void SetAmountText(string? amount, string name = "")
    {
        if (rewardCountText is null || amount is null)
            return;
        rewardCountText.Text = m_isShowName && name != "" ? $"{name}\n{amount}" : amount;
        rewardCountTextRoot.SetActiveCheck(m_isShowAmount);
    }

    public void UpdateIconScele(float scale) => iconRoot.LocalScale = defaultScale * scale;

    public void Setup(Data? data)
    {
        if (data is not null)
            Setup(data.Id, data.Type, data.Amount, data.Item);
    }

    /// <summary>The same with the name and the description of the thing at hand.</summary>
    public void Setup(int id, ItemCategory type, int amount, Item? item)
    {
        MissionItemData = new Data(id, type, amount, item);
        Utility.SetActiveAllSceneObject([itemIcon, facilityIcon, puzzleTicketIcon], false);
        rewardCountTextRoot.SetActiveCheck(false);
        Fill(MissionItemData)?.Owner.SetActiveCheck(true);
    }

    /// <returns>What shows the thing; none for what isn't known.</returns>
    Component? Fill(Data data)
    {
        var records = ServerDataManager.I;
        var (plain, grouped) = (data.Amount.ToString(), Utility.FormatNumber(data.Amount));
        switch (data.Type)
        {
            case ItemCategory.Item when (data.Item ?? records.Item.Get(data.Id)) is { } item:
                return Show(itemIcon, item, item.Name, item.Description, plain);
            case ItemCategory.Recipe when records.Recipe.Get(data.Id)?.GetCreateItem() is { } product:
                return Show(itemIcon, product, product.Name, product.Description, amount: null);
            case ItemCategory.Deco when records.Deco.Get(data.Id) is { } deco:
                return Show(facilityIcon, deco, deco.Name, "", plain);
            case ItemCategory.Facility when records.Facility.Get((TypeOfIFacility.Facility, data.Id)) is { } facility:
                return Show(facilityIcon, facility, facility.Name, facility.Description, amount: null);
            case ItemCategory.PuzzleSkill when records.PuzzleSkill.Get(data.Id) is { } skill:
                itemIcon?.SetIconByPath(string.Format(PuzzleSkill.IconImagePath, skill.PuzzleSkillId));
                return Describe(itemIcon, skill.Name, "", grouped);
            case ItemCategory.PuzzlePass when records.PuzzlePass.Get(data.Id) is { } pass:
                puzzleTicketIcon?.Setup(pass);
                return Describe(puzzleTicketIcon, pass.Name, "", plain);
            case ItemCategory.Coin:
                return ShowCurrency(CommonUI.I.CoinSprite, CommonText(TextIdCommon.CoinName), grouped);
            case ItemCategory.FreeStarRuby:
                return ShowCurrency(CommonUI.I.GetGoldSprite(UIGoldIcon.Type.Paid), CommonText(TextIdCommon.GoldName), grouped);
            case ItemCategory.LotteryTicket:
                return ShowCurrency(CommonUI.I.LotteryTicketSprite, TicketName, grouped);
            default:
                return null;
        }
    }

    static string CommonText(TextIdCommon id) => TextHolder.I.Get(Category.Common, id) ?? "";

    UIThumbnailBase? Show(UIThumbnailBase? icon, IIconRecord record, string name, string detail, string? amount)
    {
        icon?.SetIcon(record);
        return Describe(icon, name, detail, amount);
    }

    UIThumbnailBase? ShowCurrency(Sprite? sprite, string name, string amount)
    {
        itemIcon?.SetIcon(sprite);
        return Describe(itemIcon, name, "", amount);
    }

    T? Describe<T>(T? icon, string name, string detail, string? amount) where T : Component
    {
        (NameText, DetailText) = (name, detail);
        SetAmountText(amount, name);
        return icon;
    }
}

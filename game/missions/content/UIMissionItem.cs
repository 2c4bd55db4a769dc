using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A reward with its amount.</summary>
public sealed class UIMissionItem : Component
{
    public sealed record Data(int Id, ItemCategory Type, int Amount, Item? Item = null);

    public RectTransform iconRoot = null!;
    public UIThumbnailReward rewardIcon = null!;
    public SceneObject? rewardCountTextRoot;
    public Label? rewardCountText;
    public Image? bgImage;
    public Sprite? normalBG, achievedBG, receivedBG;
    public bool m_isShowName, m_isShowAmount = true, m_isChangeColor;

    Vector3 defaultScale;

    public RectTransform IconRoot => iconRoot;
    public Data? MissionItemData { get; private set; }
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

    public void Setup(Data? data)
    {
        if (data is not null)
            Setup(data.Id, data.Type, data.Amount, data.Item);
    }

    /// <summary>The same with what the thing is called and what is told of it. Houses and recipes come without a number.</summary>
    public void Setup(int id, ItemCategory type, int amount, Item? item)
    {
        MissionItemData = new Data(id, type, amount, item);
        var (reward, records) = (new Reward(type, id, amount), ServerDataManager.I);
        Setup(reward);
        NameText = reward.GetName() ?? "";
        DetailText = type switch
        {
            ItemCategory.Item => (item ?? reward.RewardItem)?.Description,
            ItemCategory.Recipe => records.Recipe.Get(id)?.GetCreateItem()?.Description,
            ItemCategory.Facility => records.Facility.Get((TypeOfIFacility.Facility, id))?.Description,
            _ => null,
        } ?? "";
        if (type is ItemCategory.Recipe or ItemCategory.Facility)
            rewardCountTextRoot.SetActiveCheck(false);
        else
            SetAmountText(
                type is ItemCategory.Coin or ItemCategory.LotteryTicket or ItemCategory.PuzzleSkill
                    ? Utility.FormatNumber(amount)
                    : $"{amount}",
                NameText);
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
}

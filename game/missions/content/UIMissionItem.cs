using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A reward with its amount.</summary>
public sealed class UIMissionItem : Component
{
    public RectTransform iconRoot = null!;
    public UIThumbnailReward rewardIcon = null!;
    public SceneObject? rewardCountTextRoot;
    public Label? rewardCountText;
    public Image? bgImage;
    public Sprite? normalBG, achievedBG, receivedBG;
    public bool m_isShowName, m_isShowAmount = true, m_isChangeColor;

    Vector3 defaultScale;

    public RectTransform IconRoot => iconRoot;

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
}

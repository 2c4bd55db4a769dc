using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>One ball of a draw, and the prize that is in it.</summary>
public sealed class UILotteryResultItem : Component
{
    /// <summary>How balls of one colour come and open.</summary>
    [Serializable]
    public sealed class AnimationData
    {
        public int LotteryGroupId;

        /// <summary>Seconds until the next ball opens.</summary>
        public float NextPlayAnimationTime = 0.25f;

        // Sequences of the player.
        public int TargetShowDataIndex, TargetPlayDataIndex;

        /// <summary>Shines behind the ball.</summary>
        public SceneObject? Shine;
    }

    public SceneObject itemRoot = null!;
    public UILotteryItems lotteryItems = null!;
    public Label nameText = null!;
    public SceneObject ballIconRoot = null!;
    public ImageWithLoading ballImage = null!;
    public SceneObject newBadge = null!;
    public SimpleTweenSequencePlayer AnimationPlayer = null!;
    public AnimationData normalAnimationData = new(), goldAnimationData = new(), rainbowAnimationData = new();

    LotteryItem? data;
    Action<LotteryItem>? onClick;

    /// <summary>That of the ball's colour; unknown colours come like ordinary ones.</summary>
    public AnimationData ChoiseAnimationData { get; private set; } = new();

    /// <summary>Closed, and out of sight until it comes.</summary>
    public void SetupBall(LotteryAppearanceGroup appearanceGroupData)
    {
        AnimationData[] animationDatas = [normalAnimationData, goldAnimationData, rainbowAnimationData];
        ChoiseAnimationData = Array.Find(
            animationDatas, animation => animation.LotteryGroupId == appearanceGroupData.LotteryAppearanceGroupId)
            ?? normalAnimationData;
        foreach (var animation in animationDatas)
            animation.Shine.SetActiveCheck(false);
        ballImage.LoadIcon(appearanceGroupData.GetBallIconPath());
        itemRoot.SetActive(false);
        ballIconRoot.SetActive(false);
    }

    /// <summary>What is in it.</summary>
    public void Setup(LotteryItem data, Action<LotteryItem> onClick)
    {
        (this.data, this.onClick) = (data, onClick);
        lotteryItems.Setup(data.Content.ObjectId, data.Content.ObjectType);
        nameText.Text = UILotteryItems.NameOf(data.Content);
        newBadge.SetActive(false);
    }

    public async Task ShowAnimation()
    {
        ballIconRoot.SetActive(true);
        await AnimationPlayer.PlayAsync(ChoiseAnimationData.TargetShowDataIndex);
        if (this.IsAlive())
            ChoiseAnimationData.Shine.SetActiveCheck(true);
    }

    public async Task PlayAnimation()
    {
        itemRoot.SetActive(true);
        await AnimationPlayer.PlayAsync(ChoiseAnimationData.TargetPlayDataIndex);
        if (this.IsAlive())
            ballIconRoot.SetActive(false);
    }

    /// <summary>Open, however far it was.</summary>
    public void ShowComplete()
    {
        AnimationPlayer.Stop();
        ballIconRoot.SetActive(false);
        ChoiseAnimationData.Shine.SetActiveCheck(true);
        itemRoot.SetActive(true);
        itemRoot.Transform.LocalScale = Vector3.One;
    }

    public void OnClick()
    {
        if (data is { } prize)
            onClick?.Invoke(prize);
    }
}

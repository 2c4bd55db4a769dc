/*
 * Counts one reward up in the header, or shows the fixed amount of a problem's prize. Init sets
 * reward and start value; each AddCount raises the target, and the text follows over time.
 * OnCreate must have run before Init, since it makes the counter.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>How much of one thing has been won.</summary>
public sealed class CanvasUIPuzzleHeaderRewardItem : CanvasUIBase
{
    enum Animation
    {
        In = 0,
        Out = 1,
    }

    public Image icon = null!;
    public Label countText = null!;
    public SimpleTweenSequencePlayer? animationPlayer;

    readonly LatestIcon latest = new();
    CountUp count = null!;
    bool isProblem, isShow;

    public Reward? ItemReward { get; private set; }

    /// <summary>All that was added, whatever the text shows by now.</summary>
    public int ItemCount => count.Target;

    protected override void OnCreate() => count = new CountUp(
        this,
        value => countText.Text = ItemReward is { Type: ItemCategory.Coin } ? Utility.FormatNumber(value) : value.ToString());

    public void Init(Reward reward, bool isProblem)
    {
        Owner.SetActive(true);
        (ItemReward, this.isProblem) = (reward, isProblem);
        latest.Load(reward, icon.ShowLoaded);
        // A prize shows its full amount at once, and AddCount then ignores it; a normal reward
        // starts at 0.
        count.Set(isProblem ? reward.Amount : 0);
    }

    public async Task AddCount(int amount)
    {
        if (isProblem)
            return;
        if (!isShow)
            animationPlayer?.Play((int)Animation.In);
        isShow = true;
        // Adds to the target, not to the shown number: with a target of 10 and 7 on screen, adding
        // 5 runs to 15. If RunTo gives false, Out isn't played and isShow stays true, so the next
        // addition doesn't repeat In.
        if (!await count.RunTo(count.Target + amount, Data.PuzzleConfig.HeaderRewardAddAnimTime))
            return;
        isShow = false;
        animationPlayer?.Play((int)Animation.Out);
    }

    public void ShowIcon(bool enable)
    {
        if (!isProblem)
            icon.Owner.SetActiveCheck(enable);
    }
}

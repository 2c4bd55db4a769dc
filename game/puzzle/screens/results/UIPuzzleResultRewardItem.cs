/*
 * Shows one reward slot in the results, either openly or under a cloche. Setup stores the Param,
 * fills the thumbnail and decides whether the slot is covered. A covered slot then goes through
 * Show, which brings in the cloche, and OpenCloche, which swaps it for the thumbnail. The stored
 * Param also supplies the callbacks that run when the animations end, so Setup has to come first.
 */
using Mewkin2.Net;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>One thing that was won. What a bonus brought waits under a cloche.</summary>
public sealed class UIPuzzleResultRewardItem : Component
{
    public sealed class Param
    {
        public Item? item;
        public int totalAmount;
        public bool isScoreBonus, isNeedEffect, isConsolationReward, isSum, needShowAnimation, isCoin;
        public Action? onCompleteShow, onCompleteScoreBonus;
    }

    public enum Animation
    {
        In = 0,
        ScoreBonus = 1,
    }

    const int OpenEffectId = 166;

    public UIThumbnail thumbnail = null!;
    public SceneObject rewardObject = null!;
    public SceneObject consolationLabelObject = null!;
    public SceneObject clocheObject = null!;
    public SceneObject effectObject = null!;
    public SceneObject amountObject = null!;

    /// <summary>By <see cref="Animation"/>.</summary>
    public SimpleTweenSequencePlayer animationPlayer = null!;

    readonly LatestIcon icon = new();
    Param? param;

    public void Setup(Param param)
    {
        this.param = param;
        rewardObject.SetActive(false);
        effectObject.SetActive(param.isNeedEffect);
        thumbnail.SetParam(new UIThumbnail.Param { name = param.item?.Name ?? "", amount = param.totalAmount });
        // A plain slot stands for a single unit and needs no number.
        amountObject.SetActive(param.isSum || param.isCoin);
        consolationLabelObject.SetActive(param.isConsolationReward);
        // While covered, the whole rewardObject stays hidden until Show, and the thumbnail until
        // OpenCloche.
        var isCovered = param is { isScoreBonus: true, needShowAnimation: true };
        clocheObject.SetActive(isCovered);
        thumbnail.Owner.SetActive(!isCovered);
        ShowIcon();
        rewardObject.SetActive(!isCovered);
    }

    void ShowIcon()
    {
        // Coins come without an Item to take the icon from, so a Reward of the coin category is
        // built for it.
        if (param!.isCoin)
            icon.Load(new Reward(ItemCategory.Coin, -1, 0), thumbnail.SetIcon);
        else
            icon.Load(param.item, thumbnail.SetIcon);
    }

    public void Show()
    {
        rewardObject.SetActive(true);
        if (clocheObject.ActiveSelf)
            SoundEffects.Play(SE_ID.Puzzle_Result_Cloche_Advent);
        Play(Animation.In, param?.onCompleteShow);
    }

    public async Task ShowDelay(float delay)
    {
        // The wait is cancelled when the component is destroyed, and Show is then not reached.
        await Wait.Seconds(delay, DestroyToken);
        Show();
    }

    public async Task ShowTotalAmount(float delay)
    {
        await Wait.Seconds(delay, DestroyToken);
        ShowScoreBonus();
    }

    public void ShowScoreBonus()
    {
        // The full amount is written before the animation starts, so the player sees it grow into
        // the new number.
        thumbnail.SetAmount(param?.totalAmount ?? 0);
        Play(Animation.ScoreBonus, param?.onCompleteScoreBonus);
    }

    void Play(Animation animation, Action? onEnd)
        => animationPlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = (int)animation, onEnd = onEnd });

    public void OpenCloche()
    {
        // ShowIcon reads param without a check, so before Setup there is nothing to open.
        if (param is null)
            return;
        SoundEffects.Play(SE_ID.Puzzle_Result_Cloche_Open);
        clocheObject.SetActive(false);
        thumbnail.Owner.SetActive(true);
        PuzzleEffectManager.PlayShared(OpenEffectId, rewardObject.Transform, Vector3.Zero);
        ShowIcon();
    }
}

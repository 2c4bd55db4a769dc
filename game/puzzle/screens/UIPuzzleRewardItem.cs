using Mewkin2.Net;
using Mewkin2.Puzzle;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A prize that pops up, and grows with what is added to it.</summary>
public sealed class UIPuzzleRewardItem : ScrollViewItemBase<UIPuzzleRewardItem.Param>
{
    public sealed class Param(Reward reward)
    {
        public readonly Reward Reward = reward;
    }

    enum AnimType
    {
        Show = 0,
        AddBonus_In = 1,
        AddBonus_Out = 2,
        AddBonus_Shake = 3,
    }

    /// <summary>A bonus of so many is counted in one go, a smaller one step by step.</summary>
    public int loopShakeCount = 10;

    public float maxLoopShakeDuration = 1f;
    public SceneObject contentsRoot = null!;
    public ImageWithLoading icon = null!;
    public UIItemAmount itemAmount = null!;

    /// <summary>By <see cref="AnimType"/>.</summary>
    public SimpleTweenSequencePlayer transition = null!;

    int currentAmount;

    public Reward? Reward { get; private set; }

    public override bool UpdateData(Param? data)
    {
        if ((Reward = data?.Reward) is not { } reward)
            return false;
        icon.PlayLoading();
        // Coins are won by the heap, and have a large picture for that.
        reward.LoadLargeIcon(sprite =>
        {
            if (Reward != reward)
                return;
            icon.Cancel();
            icon.SetSprite(sprite);
        });
        itemAmount.IsUseComma = reward.Type == ItemCategory.Coin;
        ShowAmount(reward.Amount);
        return false;
    }

    void ShowAmount(int amount, float duration = 0f) => itemAmount.UpdateData(currentAmount = amount, 0, duration);

    public void Show(Action? onComplete)
    {
        contentsRoot.SetActive(true);
        transition.Play(new TweenAnimationPlayParameter { targetDataIndex = (int)AnimType.Show, onEnd = onComplete });
    }

    public void ShowSkip()
    {
        transition.Skip();
        transition.Stop();
    }

    public void Hide() => contentsRoot.SetActive(false);

    public void BonusReset()
    {
        transition.Skip();
        ShowAmount(Reward?.Amount ?? 0);
    }

    /// <summary>Counts a bonus in, together with its row.</summary>
    public async Task AddBonusReward(int addCount, UIPuzzleResultBonusListCell bonus, bool isImmediate, CancellationToken token)
    {
        transition.Skip();
        if (isImmediate)
        {
            ShowAmount(currentAmount + addCount);
            itemAmount.Transform.LocalScale = Vector3.One;
            bonus.SetAmount(0, addCount, 0f);
            return;
        }
        await Wait.Seconds(Data.PuzzleConfig.ResultScoreBonusDelay, token);
        SoundEffects.Play(SE_ID.Puzzle_Result_ScoreBonus);
        await Play(AnimType.AddBonus_In, token);
        if (addCount < loopShakeCount)
            for (var i = 1; i <= addCount; i++)
            {
                ShowAmount(currentAmount + 1);
                bonus.SetAmount(0, i, 0f);
                await Play(AnimType.AddBonus_Shake, token);
            }
        else
            await CountAll(addCount, bonus, token);
        SoundEffects.Play(SE_ID.Puzzle_Result_ScoreBonus_Value);
        PuzzleEffectManager.PlayShared(
            EffectId.Puzzle_Result_ScoreBonusItem, Transform, icon.Transform.Position,
            isWorld: true)?.Transform.SetAsFirstSibling();
        await Play(AnimType.AddBonus_Out, token);
    }

    async Task Play(AnimType type, CancellationToken token) => await transition.PlayAsync((int)type, token: token);

    async Task CountAll(int addCount, UIPuzzleResultBonusListCell bonus, CancellationToken token)
    {
        var place = itemAmount.Transform.LocalPosition;
        var shaking = transition.CreateSequence((int)AnimType.AddBonus_Shake)?.Loops(Tween.Endless).Pass(TweenPass.Fixed).Unscaled();
        try
        {
            ShowAmount(currentAmount + addCount, maxLoopShakeDuration);
            bonus.SetAmount(0, addCount, maxLoopShakeDuration);
            await Wait.Seconds(maxLoopShakeDuration, token);
        }
        finally
        {
            shaking?.Kill();
            if (this.IsAlive())
                itemAmount.Transform.LocalPosition = place;
        }
    }
}

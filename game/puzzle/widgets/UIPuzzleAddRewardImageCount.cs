/*
 * Shows a rising number at the header, with an effect and an icon that grow with its grade. Init
 * loads the icon and sets the limits of the grades, which the base class needs before any number
 * can be shown. StartAddAnimation then runs a tween whose whole numbers go through Show, and Show
 * calls back OnStart or OnGradeUp, where the effect and the icon animation are started. Finish
 * plays the closing look of the grade reached and ends in Stop, which clears everything for the
 * next round.
 */
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Counts at the header what flies there.</summary>
public sealed class UIPuzzleAddRewardImageCount : UIPuzzleGradeImageCount
{
    /// <summary>
    /// Five consecutive effect ids, indexed by grade, so there may be no more than five grades. The
    /// same holds for the two tables below.
    /// </summary>
    static readonly int[] AddEffectIds = [.. Enumerable.Range(EffectId.Puzzle_Add_Reward_Lv1, 5)];
    static readonly int[] FinishNearEffectIds = [.. Enumerable.Range(EffectId.Puzzle_Add_Reward_Finish_Near_Lv1, 5)];
    static readonly int[] FinishFarEffectIds = [.. Enumerable.Range(EffectId.Puzzle_Add_Reward_Finish_Far_Lv1, 5)];

    /// <summary>Shown at the end, one for each grade.</summary>
    public SceneObject[] getImageObjs = [];

    public SceneObject[] itemIconRoots = [];

    /// <summary>One for each grade.</summary>
    public SimpleTweenSequencePlayer[] itemIconPlayer = [];

    readonly LatestIcon icon = new();
    ParticleEffect? addEffect, finishFarEffect;
    /// <summary>
    /// currentValue is the last number the tween has handed on, kept even if it was too small for a
    /// grade. currentIconIndex is the icon player started last, or -1.
    /// </summary>
    int currentValue, currentIconIndex = -1;
    Tween? currentTween;

    public void Init(PuzzlePiece? piece)
    {
        icon.Load(piece, sprite =>
        {
            foreach (var image in itemIconRoots.SelectMany(static root => root.FindAll<Image>(inactive: true)))
                image.DrawSprite(sprite);
        });
        Init([.. Data.PuzzleConfig.CreateItemBGEffectCounts, ThresholdTable.Beyond]);
    }

    public override void Stop()
    {
        base.Stop();
        foreach (var picture in getImageObjs)
            picture.SetActive(false);
        EndCount();
        (currentValue, currentIconIndex) = (0, -1);
        Change(ref addEffect, null);
        Change(ref finishFarEffect, null);
    }

    void EndCount()
    {
        currentTween?.Kill(complete: true);
        currentTween = null;
    }

    public void StartAddAnimation(Vector2 position, int count, float time)
    {
        // Brings a count that is still running to its target, so that the new one goes on from
        // there.
        EndCount();
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        // The first number appears at once instead of after the tween's first step. For a count of
        // 5 this shows 1, and the tween then runs from 1 to 5.
        if (currentValue == 0)
            Count(1);
        currentTween = Tweens.FromTo(currentValue, count, time, Count).Ease(Ease.Linear).OnComplete(() => Count(count)).EndWith(this);

        void Count(int value)
        {
            // The tween may report the same whole number many times; only a change is drawn.
            if (value == currentValue)
                return;
            currentValue = value;
            Show(position, value);
        }
    }

    public override void OnStart(Vector2 position) => Celebrate();

    public override void OnGradeUp(Vector2 position)
    {
        PlayTween(UIPuzzleImageCount.AnimType.GradeUp);
        Celebrate();
    }

    void Celebrate()
    {
        PlayAddEffect(currentGrade);
        PlayIconAnimation();
    }

    public void PlayAddEffect(int grade)
    {
        Change(ref addEffect, PuzzleEffectManager.PlayShared(AddEffectIds[grade], Shown.Transform, Vector3.Zero));
        addEffect?.Transform.SetAsFirstSibling();
    }

    public void PlayIconAnimation()
    {
        // The old player has to be stopped before the index is overwritten, since after a grade-up
        // it is a different one.
        if (currentIconIndex >= 0)
            itemIconPlayer[currentIconIndex].Stop();
        currentIconIndex = currentGrade;
        itemIconPlayer[currentIconIndex].Play(0);
    }

    public async Task Finish(Action? onComplete, CancellationToken token)
    {
        EndCount();
        // Without a grade there is no picture, effect or animation to index, and onComplete is not
        // called.
        if (currentGrade < 0)
            return;
        getImageObjs[currentGrade].SetActive(true);
        Change(ref addEffect, null);
        PuzzleEffectManager.PlayShared(FinishNearEffectIds[currentGrade], Shown.Transform, Vector3.Zero)?.Transform.SetAsLastSibling();
        Change(ref finishFarEffect, PuzzleEffectManager.PlayShared(FinishFarEffectIds[currentGrade], Shown.Transform, Vector3.Zero));
        finishFarEffect?.Transform.SetAsFirstSibling();
        await Shown.animationPlayer.PlayAsync((int)UIPuzzleImageCount.AnimType.Finish, token: token);
        // Runs before Stop, so the callback still finds the final look on the screen.
        onComplete?.Invoke();
        Stop();
    }
}

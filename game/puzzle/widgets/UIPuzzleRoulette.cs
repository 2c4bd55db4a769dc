/*
 * Shows a wheel, spins it to a given field and presents the result. Show resets angle, lights and
 * numbers and plays the appearance; Play then runs the spin, reveals the number of the field and
 * waits until the result has been seen. Spin does the turning in three steps, run-up, constant
 * speed and braking, the first two through Advance and the last straight to a computed angle.
 */
using Engine.Animation;
using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The wheel of fortune with its six fields.</summary>
public sealed class UIPuzzleRoulette : Component
{
    public enum AnimationType
    {
        Start = 0,
        Spin = 1,
        Result = 2,
    }

    /// <summary>
    /// Two whole turns, added to the stopping angle so that the wheel goes on turning while it
    /// brakes.
    /// </summary>
    const float FinishStopOffsetAngle = 720f;
    const string AnimationEndStateName = "End";

    /// <summary>How far beside the middle of its field it may stop, as shares of the field.</summary>
    static readonly float[] PanelFinishOffsetAngle = [0, 1 / 3f];

    public Transform panelObj = null!;
    public SceneObject spotlightObj = null!;
    public SceneObject illuminationObj = null!;

    /// <summary>Holds a picture of the number of each field.</summary>
    public SceneObject resultNumRootObj = null!;

    public SceneObject startRootObj = null!;

    /// <summary>By <see cref="AnimationType"/>.</summary>
    public SimpleTweenSequencePlayer animationPlayer = null!;

    public Animator animator = null!;

    /// <summary>
    /// The angle summed up by Advance during run-up and loop; it may pass 360. The braking doesn't
    /// use it.
    /// </summary>
    float spinValue;

    static PuzzleSkillConfig Config => Data.PuzzleSkillConfig;

    public void Show(bool isShow)
    {
        Turn(0);
        Owner.SetActive(isShow);
        SetLights(false);
        resultNumRootObj.SetActive(false);
        startRootObj.SetActive(isShow);
        if (!isShow)
            return;
        SoundEffects.Play(SE_ID.PuzzleSkill_Roulette_Appear);
        animationPlayer.Play((int)AnimationType.Start);
    }

    void SetLights(bool on)
    {
        spotlightObj.SetActive(on);
        illuminationObj.SetActive(on);
    }

    void Turn(float angle) => panelObj.LocalEuler = panelObj.LocalEuler with { Z = angle };

    /// <summary>Spins, and stops at the field.</summary>
    public async Task Play(int stopIndex, CancellationToken token)
    {
        // stopIndex picks from this array, so the children must lie in the order of the fields. A
        // child without an Image is left out and would move those after it down by one.
        var numbers = resultNumRootObj.Transform.Children.Select(static child => child.Owner.Get<Image>()).OfType<Image>().ToArray();
        SetLights(true);
        startRootObj.SetActive(false);
        resultNumRootObj.SetActive(true);
        foreach (var number in numbers)
            number.Enabled = false;
        SoundEffects.Play(SE_ID.PuzzleSkill_Roulette_Progress);
        animator.Play(AnimationEndStateName);
        animationPlayer.Play((int)AnimationType.Spin);
        var focus = PuzzleEffectManager.PlayShared(EffectId.Puzzle_Roulette_FocusLines, Transform, Vector3.Zero);
        // Spin takes no token, so a cancellation during it isn't looked at before the wait that
        // follows.
        await Spin(stopIndex);
        await Wait.Seconds(Config.MainBoostRouletteResultNumDelay, token);
        focus.OrNull()?.Stop();
        numbers[stopIndex].Enabled = true;
        animationPlayer.Play((int)AnimationType.Result);
        // The last field counts as the high result: with six sets that is stopIndex 5.
        var isHigh = stopIndex + 1 == Config.MainBoostRandomSets.Length;
        PuzzleEffectManager.PlayShared(
            isHigh ? EffectId.Puzzle_Roulette_Result_High : EffectId.Puzzle_Roulette_Result_Low, resultNumRootObj.Transform,
            Vector3.Zero)?.Transform.SetAsFirstSibling();
        SoundEffects.Play(
            isHigh ? SE_ID.PuzzleSkill_Roulette_Result_High : SE_ID.PuzzleSkill_Roulette_Result_Low,
            Config.MainBoostRouletteResultSEDelay);
        await Wait.Seconds(Config.MainBoostRouletteResultWaitTime, token);
    }

    async Task Spin(int stopIndex)
    {
        var maxSpinSpeed = Config.MainBoostRouletteMaxSpinSpeed;
        spinValue = 0;
        // Before it runs it is drawn back a little.
        await Tweens.FromTo(0f, 1f, Config.MainBoostRouletteStartTime, share => Advance(maxSpinSpeed * (share < 0 ? share / 10 : share)))
            .Ease(Ease.InBack).EndWith(this);
        await Tweens.FromTo(0f, 1f, Config.MainBoostRouletteLoopTime, _ => Advance(maxSpinSpeed)).EndWith(this);
        // The braking starts from the angle the panel has now, so the wheel doesn't jump.
        var currentAngle = panelObj.LocalEuler.Z;
        var (middle, width) = Config.GetMainBoostField(stopIndex);
        // For a field with its middle at 90 and a width of 60, this gives 810, or 830 with the
        // offset of a third.
        var targetAngle = PanelFinishOffsetAngle[Random.Shared.Next(PanelFinishOffsetAngle.Length)] * width + middle
            + FinishStopOffsetAngle;
        // The curve shapes the braking, hence the linear ease. It has to end at 1 for the panel to
        // land on targetAngle.
        await Tweens.FromTo(
            0f, 1f, Config.MainBoostRouletteFinishTime,
            share => Turn(currentAngle + Config.MainBoostRouletteFinishCurve.Evaluate(share) * (targetAngle - currentAngle)))
            .Ease(Ease.Linear).EndWith(this);
    }

    /// <summary>The speed is that of a phone's frame.</summary>
    void Advance(float spinSpeed)
    {
        // The speed is degrees per FixedDelta: at speed 10, a frame lasting twice FixedDelta turns
        // the wheel by 20.
        spinValue += spinSpeed * Time.deltaTime / Clock.FixedDelta;
        Turn(spinValue);
    }
}

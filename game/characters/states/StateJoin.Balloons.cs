using Engine.Animation;

namespace Mewkin2;

// The bunch that the newcomer hangs on.
public sealed partial class StateJoin
{
    const string BalloonABPath = "event/evn_0003_fall_balloon";
    const string BalloonName = "fall_balloon";
    const string Knot = "joint1/joint2/joint3/joint4";
    const string AnimationKey_End = "IsEnd";
    const float LengthAnim = 1.833f;

    static readonly Vector3 Offset_Balloon = new(0, 1.35f, 0);

    Animator[]? balloonsAnimators;
    SceneObject? bunch;
    int currentBalloonCount;

    bool HasBalloons => balloonsAnimators is not null;

    /// <summary>On top of houses and trees, so that a finger finds them.</summary>
    async Task HangOnBalloons(CancellationToken token)
    {
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(BalloonABPath);
        if (token.IsCancellationRequested || IsTouchDown)
            return;
        bunch = template.Instantiate(Owner.CachedTransform);
        (bunch.Name, bunch.Transform.LocalPosition) = (BalloonName, Offset_Balloon);
        bunch.Find<TapEventReceiver>(inactive: true)?.AddOnTapUp(TapAction);
        balloonsAnimators = [.. bunch.FindAll<Animator>(inactive: true)];
        currentBalloonCount = balloonsAnimators.Length;
        var usual = RenderingUtility.SetMostTopMaterialParameters(Owner.Owner);
        onFinish += usual.Dispose;
    }

    /// <summary>False when it was the last one.</summary>
    bool BurstBalloon()
    {
        var isLast = --currentBalloonCount < 1;
        var balloon = balloonsAnimators![Math.Max(currentBalloonCount, 0)].Owner;
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        SoundEffects.Play(isLast ? SE_ID.RECRUIT_Ballonn_PopSound_LAST : SE_ID.RECRUIT_Ballonn_PopSound);
        var place = (balloon.FindPath(Knot) ?? balloon).Transform.Position;
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(
            isLast ? EffectId.RecruitLastBurstBalloon : EffectId.RecruitBurstBalloon, place);
        balloon.SetActive(false);
        return !isLast;
    }

    async Task LetBalloonsGo(CancellationToken token)
    {
        foreach (var balloon in balloonsAnimators!)
            if (balloon.Owner.ActiveSelf)
                balloon.SetBool(AnimationKey_End, true);
        await Wait.Seconds(LengthAnim, token);
        RemoveBalloons();
    }

    void RemoveBalloons()
    {
        balloonsAnimators = null;
        bunch.OrNull()?.DestroyNow();
        bunch = null;
    }
}

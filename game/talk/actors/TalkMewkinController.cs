using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>A place in a talk. It borrows a Mewkin of the field, and gives it back as it was.</summary>
public sealed class TalkMewkinController : Component
{
    public UIMewkinDialogAnimator dialogAnimator = null!;
    public UIMewkinDialogEffect dialogEffect = null!;

    MewkinSnapshot? snapshot;
    bool isStayEnd, isField, isTemporaryMewkin;
    MewkinBase? replaceMewkin;

    public MewkinBase? Mewkin { get; private set; }
    public bool IsEmpty => Mewkin is null;

    /// <summary>Somebody of the field is to be found where this one stood.</summary>
    public bool IsBind => replaceMewkin is not null;

    /// <param name="mewkin">Nobody is no harm.</param>
    /// <param name="isField">It stays on the field; otherwise it is shown among the screens.</param>
    /// <param name="isStayEnd">It stays where the talk has led it.</param>
    /// <param name="isTemporaryMewkin">It was made for this talk only.</param>
    public void Setup(MewkinBase? mewkin, bool isField, bool isStayEnd, bool isTemporaryMewkin)
    {
        if (mewkin is null)
            return;
        (Mewkin, this.isField, this.isStayEnd, this.isTemporaryMewkin) = (mewkin, isField, isStayEnd, isTemporaryMewkin);
        mewkin.Director?.Stop();
        if (mewkin.IsPlayingDecoParts)
            mewkin.ForceEndPlayDecoParts();
        // A newcomer would talk hanging on its balloons.
        mewkin.ForceEndJoin();
        // Friends who part would take it along.
        mewkin.ForceEndCommunication();
        // Nobody greets the player asleep, or lost in thoughts.
        mewkin.ForceEndRandomAction();
        mewkin.CalmDown();
        (mewkin as PlayerMewkin)?.EndPastime();
        snapshot = new MewkinSnapshot(mewkin);
        if (!isField)
            mewkin.Model.StartUIMode();
        dialogAnimator.CurrentMewkin = mewkin;
        SetEnableTalkAnimation(true);
    }

    public void Resume()
    {
        if (Mewkin is not { } mewkin)
            return;
        (Mewkin, var bound) = (null, replaceMewkin);
        replaceMewkin = null;
        StopEffect();
        if (mewkin.IsGone)
            return;
        if (isTemporaryMewkin)
        {
            ServiceLocator<ICharaManager>.Instance?.RemoveManekinModel(mewkin as ManekinMewkin);
            return;
        }
        var (position, rotation) = (mewkin.CachedTransform.Position, mewkin.CachedTransform.Rotation);
        mewkin.Animator?.SetBool(CharaBase.APH_Talk, false);
        if (!isField)
            mewkin.Model.EndUIMode();
        mewkin.Model.ForceAllAimEnd(0);
        mewkin.Model.SetEnableMotionUpdate(true);
        mewkin.Director?.Stop();
        if (isStayEnd)
            LetStay(mewkin, position);
        snapshot?.Resume(needResumePosition: !isStayEnd);
        PutMewkin(bound, position, rotation);
        if (isField)
            return;
        mewkin.PlayAnimation(CharaBase.ASH_Idle, 0, applyMoveValue: false);
        mewkin.MoveControl.MoveResume();
    }

    static void LetStay(MewkinBase mewkin, Vector3 position)
    {
        mewkin.MoveControl.MoveStop(false);
        mewkin.StateFree?.StartOver(pause: 0f);
        mewkin.SetMovePoint(FieldManager.I.Path.GetNearFreePoint(position, isPassThrough: false), true);
        if (mewkin is PlayerMewkin { IsStateTutorial: true })
            mewkin.ForceFree();
    }

    /// <summary>Whatever it was doing, it stands there now.</summary>
    public static void PutMewkin(MewkinBase? mewkin, Vector3 position, Quaternion rotation)
    {
        if (!mewkin.IsAlive())
            return;
        mewkin.ForceEndPlayDecoParts();
        mewkin.ForceEndRandomAction();
        mewkin.ResetAnimatorController();
        mewkin.SetMovePoint(FieldManager.I.Path.GetNearFreePoint(position, isPassThrough: false), true);
        (mewkin.CachedTransform.Position, mewkin.CachedTransform.Rotation) = (position, rotation);
        mewkin.Show(isImmediate: true);
    }

    public void SetEnableTalkAnimation(bool isTalkAnim) => Mewkin?.Animator?.SetBool(CharaBase.APH_Talk, isTalkAnim);

    /// <param name="sequence">A gesture.</param>
    /// <param name="isLoop">On and on; the end is told at once then.</param>
    /// <param name="onEnd">It is over.</param>
    public void PlayAnimation(Sequence? sequence, bool isLoop, Action? onEnd = null)
        => AsyncTaskUtility.WaitCompletion(dialogAnimator.RunAnimation(sequence, isLoop), () => onEnd?.Invoke()).Forget();

    public void StopAnimation() => dialogAnimator.StopAnimation();
    public void PlayEffect(EmotionID emoId, bool isField) => PlayEffect((int)emoId, isField);
    public void PlayEffect(int emoId, bool isField) => dialogEffect.PlayEmotionEffect(Mewkin, emoId, isField, null);
    public void StopEffect() => dialogEffect.StopEmotionEffect();
    public bool IsPlayingEffect() => dialogEffect.IsPlaying;

    public bool BindPlayerMewkin(int charaId)
        => Bind(Array.Find(ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin(), mewkin => mewkin.Data.CharaId == charaId));

    /// <summary>Inhabitants can only stand for themselves.</summary>
    public bool BindUniqueNPCMewkin(int uniqueNPCId)
        => ServiceLocator<ICharaManager>.Instance.GetUniqueNPCById(uniqueNPCId) is { } npc && npc == Mewkin && Bind(npc);

    public bool BindManekinMewkin(string manekinKey)
        => Bind(Array.Find(ServiceLocator<ICharaManager>.Instance.GetAllManekins(), manekin => manekin.Owner.Name == manekinKey));

    bool Bind(MewkinBase? mewkin)
    {
        replaceMewkin = mewkin ?? replaceMewkin;
        return mewkin is not null;
    }
}

/// <summary>Plays the gestures of whoever stands in a talk's place.</summary>
public sealed class UIMewkinDialogAnimator : Component
{
    [NotSaved] public MewkinBase? CurrentMewkin;

    /// <summary>Ends with the gesture; one that goes on and on counts as over when it has begun.</summary>
    public async Task RunAnimation(Sequence? sequence, bool isLooping, CancellationToken cancellation = default)
    {
        if (sequence is null || CurrentMewkin?.Director is not { } director)
            return;
        director.Prepare(sequence);
        director.Play(sequence, isLooping ? PlayerMode.Loop : PlayerMode.None);
        if (!isLooping)
            await Wait.Until(() => !director.IsAlive() || !director.IsPlaying || director.Sequence != sequence, cancellation);
    }

    public void StopAnimation()
    {
        if (CurrentMewkin.IsAlive() && CurrentMewkin.Director is { IsPlaying: true } director)
            director.Stop();
    }
}

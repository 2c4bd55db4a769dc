/*
 * Plays things on the animators of a placed object: a sequence through a Director, or a sound
 * effect at the animator's place. A param class holds the slots and its Derive makes the step that
 * runs, whose bindings find the slots by name. The sequence step starts everything in OnInitialize
 * and then only counts down, while the sound step plays and ends in one OnUpdate, which OnFire
 * calls as well. Both reach the animator by its number through Holder.
 */
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable;

[UniversalAction(PathPrefix.Playable + "シーケンス/再生"), Desc("アニメーターのオブジェクトでシーケンスを再生します。")]
public sealed class PlaySequence : PlayableAnimatorParam
{
    [Slot("Sequence"), Desc("シーケンス")] public Sequence? Sequence;
    [Slot("IsLoop"), Desc("ループする")] public bool IsLoop;
    [Slot("IsImmidiate"), Desc("終わりを待たない")] public bool IsImmidiate;

    public override string GetReadableString() => $"{AnimatorNo}: {Sequence?.Name}";
    public override IUniversalAction Derive() => new PlaySequenceImpl();
}

/// <summary>Begins with the step itself. What loops goes on without it.</summary>
public sealed class PlaySequenceImpl : PlayableAction<PlaySequence>
{
    ParameterBinding<Sequence> m_Sequence = "Sequence";
    ParameterBinding<bool> m_IsLoop = "IsLoop";
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";
    ParameterBinding<int> m_AnimatorNo = "AnimatorNo";
    /// <summary>
    /// Seconds left until the step ends, taken from the sequence's Duration; the Director isn't
    /// asked. With a Duration of 1 and frames of 0.4 seconds the third update brings it to -0.2 and
    /// ends the step.
    /// </summary>
    float timer;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var isLoop = m_IsLoop.Resolve(this);
        if (Holder is not { } holder || holder.GetAnimator(m_AnimatorNo.Resolve(this)) is not { } animator
            || m_Sequence.Resolve(this) is not { IsGone: false } sequence)
        {
            Terminate();
            return;
        }
        animator.Enabled = true;
        // A Director that is already on the object is reused with the UserData it has; AddDirector
        // gives the shared blackboard only to a new one.
        var director = animator.Get<Director>() ?? AddDirector(animator.Owner, holder);
        timer = sequence.Duration;
        director.Prepare(sequence, false);
        director.Play(sequence, isLoop ? PlayerMode.Loop : PlayerMode.None);
        // A loop has no end to wait for, so IsImmidiate makes no difference there. Terminate ends
        // the step and not the Director.
        if (isLoop || m_IsImmidiate.Resolve(this))
            Terminate();
    }

    /// <summary>The steps of its sequences see what the object shares with everybody.</summary>
    static Director AddDirector(SceneObject owner, IPlayableHolder holder)
    {
        var director = owner.Add<Director>();
        director.UserData = new Context(holder.PublicBlackboard);
        return director;
    }

    protected override void OnUpdate()
    {
        timer -= Time.deltaTime;
        if (timer <= 0f)
            Terminate();
    }
}

[UniversalAction(PathPrefix.Playable + "サウンド/SEを再生"), Desc("デコ施設の位置でSEを再生します。")]
public sealed class PlayPlayableSE : PlayableAnimatorParam
{
    [Slot("AudioData"), Desc("鳴らすSE")] public AudioData? AudioData;
    [Slot("IsLoop"), Desc("ループする")] public bool IsLoop;
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー"), BlackboardKey, Advanced] public string AudioHandlerKey = "";
    [Slot("NeedDummy"), Desc("オブジェクトが消えても鳴らし続ける"), Advanced] public bool NeedDummy;

    public override IUniversalAction Derive() => new PlayPlayableSEImpl();
}

public sealed class PlayPlayableSEImpl : PlayableAction<PlayPlayableSE>, ISequenceAction
{
    ParameterBinding<AudioData> m_AudioData = "AudioData";
    ParameterBinding<int> m_AnimatorNo = "AnimatorNo";
    ParameterBinding<bool> m_NeedDummy = "NeedDummy";
    ParameterBinding<bool> m_IsLoop = "IsLoop";

    void ISequenceAction.OnFire() => OnUpdate();

    protected override void OnUpdate()
    {
        Play();
        Terminate();
    }

    void Play()
    {
        var key = Param.AudioHandlerKey;
        // The sound kept under the key is released before the checks below, so a step without
        // usable data still lets go of the earlier one.
        if (key.Length > 0)
            Blackboard.Get<AudioHandler>(key)?.Release(isImmidiate: false);
        if (m_AudioData.Resolve(this) is not { IsGone: false } data || Holder is not { } holder || !SoundManager.IsValid)
            return;
        var place = holder.GetAnimator(m_AnimatorNo.Resolve(this))?.Owner ?? holder.sceneObject;
        // With NeedDummy the sound hangs on an object of its own that stays for the length of the
        // clip, so it doesn't depend on place. Without a clip that time is 0.
        var ownerTarget = m_NeedDummy.Resolve(this) ? SoundSpot.At(place.Transform, data.clip?.Length ?? 0f) : place;
        var handler = SoundManager.I.SE.Play(
            data, ownerTarget, AudioSEController.DefaultOption with { isLoop = m_IsLoop.Resolve(this) })?.LatestAudioHandler;
        // Kept so that the next step with this key can release it.
        if (handler is not null && key.Length > 0)
            Blackboard.Set(key, handler);
    }

    /// <summary>Stays behind where something sounded, until the sound is over. Each sound has its own.</summary>
    static class SoundSpot
    {
        public static SceneObject At(Transform place, float seconds)
        {
            var spot = new SceneObject("ForSoundObject");
            (spot.Transform.Position, spot.Transform.Rotation) = (place.Position, place.Rotation);
            // Not awaited, because the caller needs the spot at once to play the sound on it.
            EndAfter(spot, seconds).Forget();
            return spot;
        }

        static async Task EndAfter(SceneObject spot, float seconds)
        {
            await Wait.Seconds(seconds);
            // Something else may have destroyed the spot during the wait.
            if (!spot.IsGone)
                spot.DestroyNow();
        }
    }
}

/*
 * Plays, prepares, pauses and stops sounds that belong to a Mewkin. Its steps derive from
 * SoundAction, which does its work in Act, in one go. With a key, Play stores the handler on the
 * Mewkin's blackboard and tells its AudioObjectControl of the key, and later steps with the same
 * key find the handler through HandlerOf. One-off sounds go through PlayOnce, voices through Speak
 * on top of it. Loops depend on the key, because StopSound needs it to reach them.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

/// <summary>Something with a sound that a Mewkin makes. With a key, later steps can reach it.</summary>
public abstract class SoundParam : CharaActionParam
{
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー"), BlackboardKey, Advanced] public string AudioHandlerKey = "";
}

public abstract class SoundAction<T> : InstantMewkinAction<T> where T : SoundParam
{
    protected static readonly AudioControlGroup.Option Loop = AudioSEController.DefaultOption with { isLoop = true };
    /// <summary>
    /// Built from Loop, so it has to stay below it: static fields are set in the order they are
    /// written.
    /// </summary>
    protected static readonly AudioControlGroup.Option PreparedLoop = Loop with { isRegist = true };

    protected string Key => Param.AudioHandlerKey;
    protected bool HasKey => !string.IsNullOrEmpty(Key);

    /// <summary>
    /// Null without a key or a blackboard, so callers can use ?. and do nothing.
    /// </summary>
    protected AudioHandler? HandlerOf(MewkinBase mewkin) => HasKey ? mewkin.Blackboard?.Get<AudioHandler>(Key) : null;

    /// <summary>
    /// Starts a sound and returns its handler, or null if the data is missing or gone, the sound
    /// manager isn't valid, or nothing was started.
    /// </summary>
    protected AudioHandler? Play(MewkinBase mewkin, AudioData? data, AudioControlGroup.Option option, bool isSpatial = true)
    {
        if (!data.IsAlive() || !SoundManager.IsValid)
            return null;
        // Only the spatial call hands over the Mewkin's Owner; the other has no place in the
        // scene.
        var handler = isSpatial
            ? SoundManager.I.SE.Play(data, mewkin.Owner, option)?.LatestAudioHandler
            : SoundManager.I.SE.Play(data, option);
        // Without a key the sound still plays and the caller still gets its handler, but no later
        // step can reach it.
        if (handler is null || !HasKey || mewkin.Blackboard is not { } blackboard)
            return handler;
        // The key is recorded in two places, and StopSound removes it from both. Keep them in
        // step.
        blackboard.Set(Key, handler);
        mewkin.AudioObjectControl?.AddAudioHandlerKey(Key);
        return handler;
    }

    /// <summary>What lay under the key fades.</summary>
    protected AudioHandler? PlayOnce(MewkinBase mewkin, AudioData? data, bool isSpatial = true)
    {
        // Fetched before Play, which puts the new handler under the same key and would leave the
        // old one out of reach.
        HandlerOf(mewkin)?.Release(isImmidiate: false);
        return Play(mewkin, data, AudioSEController.DefaultOption, isSpatial);
    }

    /// <summary>
    /// Says something in the Mewkin's own pitch. Each kind of voice has as many
    /// places in the set, one kind after the other.
    /// </summary>
    protected void Speak(MewkinBase mewkin, SESet? voices, bool isSpatial = true)
    {
        if (!voices.IsAlive())
            return;
        // Whole division: 12 sounds for 3 kinds would give 4 ways each, and kind 1 would then
        // start at index 4. With 13 sounds the last would never be reached.
        var ways = voices.AudioDatas.Length / (int)MewkinBase.Voice.Max;
        // The pitch is set on the handler after the start, and only if a sound did start.
        if (PlayOnce(mewkin, voices.AudioDatas[(int)mewkin.VoiceType * ways + mewkin.NextMew(ways)], isSpatial) is { } voice)
            voice.Pitch = mewkin.VoicePitch;
    }
}

[UniversalAction(PathPrefix.Sound + "キャラSE/ループSEのハンドラを登録"), Desc("ループSEを鳴らさずに登録します。必ず一時停止解除or再生停止を呼んで下さい。")]
public sealed class EntryLoopSpatialSEHandler : SoundParam
{
    [Slot("AudioData"), Desc("鳴らすSE")] public AudioData? AudioData;

    public override IUniversalAction Derive() => new EntryLoopSpatialSEHandlerImpl();
}

public sealed class EntryLoopSpatialSEHandlerImpl : SoundAction<EntryLoopSpatialSEHandler>
{
    ParameterBinding<AudioData> m_AudioData = "AudioData";

    protected override void Act(MewkinBase mewkin)
    {
        // Plays only if there is a blackboard and the key is still free, so running the step again
        // doesn't register a second loop. A missing blackboard gives null, which is not false, and
        // so nothing is played.
        if (HasKey && mewkin.Blackboard?.Contains(Key) == false)
            Play(mewkin, m_AudioData.Resolve(this), PreparedLoop);
    }
}

[UniversalAction(PathPrefix.Sound + "キャラSE/ループSEの再生"), Desc("ループSEの再生を始めます。必ず再生停止を呼んで下さい。")]
public sealed class PlayLoopSpatialSE : SoundParam
{
    [Slot("AudioData"), Desc("鳴らすSE")] public AudioData? AudioData;

    public override IUniversalAction Derive() => new PlayLoopSpatialSEImpl();
}

public sealed class PlayLoopSpatialSEImpl : SoundAction<PlayLoopSpatialSE>
{
    ParameterBinding<AudioData> m_AudioData = "AudioData";

    protected override void Act(MewkinBase mewkin)
    {
        // A loop without a key could not be stopped by a later step, so none is started.
        if (!HasKey)
            return;
        // Cut off at once, not faded as in PlayOnce, so the old loop doesn't overlap the new one.
        HandlerOf(mewkin)?.Release(isImmidiate: true);
        // If Play then starts nothing, no released handler is left under the key.
        mewkin.Blackboard?.Remove(Key);
        Play(mewkin, m_AudioData.Resolve(this), Loop);
    }
}

[UniversalAction(PathPrefix.Sound + "キャラSE/SEを再生"), Desc("キャラの位置でSEを再生します。")]
public sealed class PlaySpatialSE : SoundParam
{
    [Slot("AudioData"), Desc("鳴らすSE")] public AudioData? AudioData;

    public override IUniversalAction Derive() => new PlaySpatialSEImpl();
}

public sealed class PlaySpatialSEImpl : SoundAction<PlaySpatialSE>
{
    ParameterBinding<AudioData> m_AudioData = "AudioData";

    protected override void Act(MewkinBase mewkin) => PlayOnce(mewkin, m_AudioData.Resolve(this));
}

[UniversalAction(PathPrefix.Sound + "キャラSE/SEをランダムに再生"), Desc("セットからランダムに選んだSEをキャラの位置で再生します。")]
public sealed class PlaySpatialRandomSE : SoundParam
{
    /// <summary>
    /// Read straight from Param and not through a ParameterBinding, as are the voice sets below.
    /// </summary>
    [Slot("RandomSet"), Desc("SEのセット"), DontOverride] public SESet? RandomSet;

    public override IUniversalAction Derive() => new PlaySpatialRandomSEImpl();
}

public sealed class PlaySpatialRandomSEImpl : SoundAction<PlaySpatialRandomSE>
{
    /// <summary>
    /// A set that is missing, gone or empty gives null data. PlayOnce then plays nothing new, but
    /// still fades what lay under the key.
    /// </summary>
    protected override void Act(MewkinBase mewkin)
        => PlayOnce(
            mewkin,
            Param.RandomSet is { IsGone: false, AudioDatas: { Length: > 0 } sounds } ? sounds[GlobalRandom.Range(0, sounds.Length)] : null);
}

[UniversalAction(PathPrefix.Sound + "キャラSE/声を再生"), Desc("キャラの声をその位置で再生します。")]
public sealed class PlaySpatialMewkinSE : SoundParam
{
    [Slot("VoiceSet"), Desc("声のセット"), DontOverride] public SESet? VoiceSet;

    public override IUniversalAction Derive() => new PlaySpatialMewkinSEImpl();
}

public sealed class PlaySpatialMewkinSEImpl : SoundAction<PlaySpatialMewkinSE>
{
    protected override void Act(MewkinBase mewkin) => Speak(mewkin, Param.VoiceSet);
}

[UniversalAction(PathPrefix.Sound + "キャラSE/声をシステムSEとして再生"), Desc("キャラの声をシステムSEとして再生します。")]
public sealed class PlaySystemMewkinSE : SoundParam
{
    [Slot("VoiceSet"), Desc("声のセット"), DontOverride] public SESet? VoiceSet;

    public override IUniversalAction Derive() => new PlaySystemMewkinSEImpl();
}

public sealed class PlaySystemMewkinSEImpl : SoundAction<PlaySystemMewkinSE>
{
    /// <summary>
    /// Goes without the Mewkin's position, but keeps its pitch, its voice type and the key.
    /// </summary>
    protected override void Act(MewkinBase mewkin) => Speak(mewkin, Param.VoiceSet, isSpatial: false);
}

[UniversalAction(PathPrefix.Sound + "キャラSE/一時停止"), Desc("指定キーのサウンドを一時停止します。")]
public sealed class PauseSound : SoundParam
{
    [Slot("IsImmidiate"), Desc("フェードを入れずに即一時停止"), Advanced] public bool IsImmidiate = true;

    public override IUniversalAction Derive() => new PauseSoundImpl();
}

public sealed class PauseSoundImpl : SoundAction<PauseSound>
{
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";

    /// <summary>
    /// The handler stays under its key, which is how UnPauseSound finds it again.
    /// </summary>
    protected override void Act(MewkinBase mewkin) => HandlerOf(mewkin)?.Pause(m_IsImmidiate.Resolve(this));
}

[UniversalAction(PathPrefix.Sound + "キャラSE/一時停止を解除"), Desc("指定キーのサウンドを再開します。")]
public sealed class UnPauseSound : SoundParam
{
    [Slot("ForceTime"), Desc("再生開始位置(秒) マイナス値で前回停止位置から"), Advanced] public float ForceTime = -1f;
    [Slot("IsImmidiate"), Desc("フェードを入れずに即再生開始"), Advanced] public bool IsImmidiate;

    public override IUniversalAction Derive() => new UnPauseSoundImpl();
}

public sealed class UnPauseSoundImpl : SoundAction<UnPauseSound>
{
    ParameterBinding<float> m_ForceTime = "ForceTime";
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";

    protected override void Act(MewkinBase mewkin) => HandlerOf(mewkin)?.UnPause(m_ForceTime.Resolve(this), m_IsImmidiate.Resolve(this));
}

[UniversalAction(PathPrefix.Sound + "キャラSE/再生を停止"), Desc("指定キーのサウンドを停止し、ハンドラを破棄します。")]
public sealed class StopSound : SoundParam
{
    [Slot("IsImmidiate"), Desc("フェードを入れずに即停止"), Advanced] public bool IsImmidiate = true;

    public override IUniversalAction Derive() => new StopSoundImpl();
}

public sealed class StopSoundImpl : SoundAction<StopSound>
{
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";

    /// <summary>
    /// The handler has to be released before the key is removed, because the key is the way to it.
    /// Both records of the key are cleared even if no handler was found.
    /// </summary>
    protected override void Act(MewkinBase mewkin)
    {
        if (!HasKey)
            return;
        HandlerOf(mewkin)?.Release(m_IsImmidiate.Resolve(this));
        mewkin.Blackboard?.Remove(Key);
        mewkin.AudioObjectControl?.RemoveAudioHandlerKey(Key);
    }
}

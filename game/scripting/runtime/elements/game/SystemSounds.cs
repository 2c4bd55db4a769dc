/*
 * Steps that play, prepare, pause, resume and stop interface sounds. They share no fields: what
 * links them is the AudioHandler that Play stores on the blackboard, so steps meant for the same
 * sound must name the same key. Each param makes its action through Derive; the base class runs
 * the action's Act once and then terminates the step. A loop or interval sound is therefore
 * started by one step and paused or stopped by a later one, which finds the handle under the key.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>A step that does something to a sound of the interface. It keeps the sound's handle under a key, as it is written.</summary>
public abstract class SystemSoundAction<T> : UniversalAction<T>, ISequenceAction where T : UniversalActionParam
{
    protected static readonly AudioControlGroup.Option Loop = AudioSEController.DefaultOption with { isLoop = true };
    /// <summary>
    /// For a loop whose handle is wanted first and whose sound comes later, through the step that
    /// lifts the pause.
    /// </summary>
    protected static readonly AudioControlGroup.Option PreparedLoop = Loop with { isRegist = true };
    /// <summary>
    /// For the interval step, which hands the handle to IntervalAudio and lets that do the playing.
    /// </summary>
    protected static readonly AudioControlGroup.Option Prepared = AudioSEController.DefaultOption with { isRegist = true };

    protected abstract string AudioHandlerKey { get; }
    /// <summary>
    /// Without a key a sound can still be played, but its handle is not stored and no later step
    /// can reach it.
    /// </summary>
    protected bool HasKey => !string.IsNullOrEmpty(AudioHandlerKey);
    /// <summary>
    /// Read from the blackboard at each access, so it reflects what other steps have stored or
    /// removed since.
    /// </summary>
    protected AudioHandler? Handler => HasKey ? Blackboard.Get<AudioHandler>(AudioHandlerKey) : null;

    /// <summary>
    /// Fired from a sequence, the step takes the same path as in an update, Terminate included.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    /// <summary>
    /// Sealed so that subclasses supply only Act and can't leave out Terminate: these steps last
    /// for one update, however long the sound goes on.
    /// </summary>
    protected sealed override void OnUpdate()
    {
        Act();
        Terminate();
    }

    protected abstract void Act();

    /// <summary>Null when nothing could be played.</summary>
    protected AudioHandler? Play(AudioData data, in AudioControlGroup.Option option)
    {
        // With no valid SoundManager there is no handle, and the null goes back to the caller.
        var handler = SoundManager.IsValid ? SoundManager.I.SE.Play(data, option) : null;
        // A play that fails does not overwrite what the key already holds.
        if (handler is not null && HasKey)
            Blackboard.Set(AudioHandlerKey, handler);
        return handler;
    }

    /// <summary>Ends the sound under the key, and forgets it.</summary>
    protected void Drop(bool isImmidiate)
    {
        // The release must come before the removal, because Handler looks the sound up under that
        // same key. Callers check HasKey first, as the removal itself does not.
        Handler?.Release(isImmidiate);
        Blackboard.Remove(AudioHandlerKey);
    }
}

[UniversalAction(PathPrefix.Sound + "システムSE/SEを再生"), Desc("指定のSEをシステムSEとして再生します。")]
public sealed class PlaySystemSE : UniversalActionParam
{
    [Slot("AudioData"), Desc("鳴らすSE")] public AudioData? AudioData;
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー登録"), BlackboardKey, Advanced] public string AudioHandlerKey = "";

    public override IUniversalAction Derive() => new PlaySystemSEImpl();
}

public sealed class PlaySystemSEImpl : SystemSoundAction<PlaySystemSE>
{
    ParameterBinding<AudioData> m_AudioData = "AudioData";

    protected override string AudioHandlerKey => Param.AudioHandlerKey;

    /// <summary>
    /// The earlier sound under the key is released without the immediate flag, and this happens
    /// even if there is no new sound to follow it.
    /// </summary>
    protected override void Act()
    {
        Handler?.Release(isImmidiate: false);
        // The pattern rejects null as well as an asset that is gone.
        if (m_AudioData.Resolve(this) is { IsGone: false } data)
            Play(data, AudioSEController.DefaultOption);
    }
}

[UniversalAction(PathPrefix.Sound + "システムSE/SEをランダムに再生"), Desc("指定のSESetからランダムにSEを選んでシステムSEとして再生します")]
public sealed class PlaySystemRandomSE : CharaActionParam
{
    [Slot("SESet"), Desc("SEのセット")] public SESet? RandomSet;
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー登録"), BlackboardKey, Advanced] public string AudioHandlerKey = "";

    public override IUniversalAction Derive() => new PlaySystemRandomSEImpl();
}

/// <summary>
/// Takes the set straight from the param, where the other playing steps resolve their sound through
/// a binding.
/// </summary>
public sealed class PlaySystemRandomSEImpl : SystemSoundAction<PlaySystemRandomSE>
{
    protected override string AudioHandlerKey => Param.AudioHandlerKey;

    protected override void Act()
    {
        Handler?.Release(isImmidiate: false);
        // The order matters: the set must be alive and its list not empty before a sound is picked
        // by index. The pick is tested last and not repeated, so an empty or gone entry means that
        // nothing plays this time.
        if (Param.RandomSet is { IsGone: false, AudioDatas: { Length: > 0 } sounds } && sounds[GlobalRandom.Range(0, sounds.Length)] is { IsGone: false } data)
            Play(data, AudioSEController.DefaultOption);
    }
}

[UniversalAction(PathPrefix.Sound + "システムSE/ループSEの再生"), Desc("指定のSEをシステムSEとして、ループ再生を開始します。必ず再生停止を呼んで下さい。")]
public sealed class PlayLoopSystemSE : UniversalActionParam
{
    [Slot("AudioData"), Desc("鳴らすSE")] public AudioData? AudioData;
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー登録"), BlackboardKey] public string AudioHandlerKey = "";
    [Slot("IsContinued"), Desc("同じSEのループ再生が既に行われている場合に継続させるか"), Advanced] public bool IsContinued = true;

    public override IUniversalAction Derive() => new PlayLoopSystemSEImpl();
}

public sealed class PlayLoopSystemSEImpl : SystemSoundAction<PlayLoopSystemSE>
{
    ParameterBinding<AudioData> m_AudioData = "AudioData";

    protected override string AudioHandlerKey => Param.AudioHandlerKey;

    protected override void Act()
    {
        // A loop without a key could not be found again by the stop step, so it is not started at
        // all.
        if (!HasKey)
            return;
        Drop(isImmidiate: true);
        if (m_AudioData.Resolve(this) is { IsGone: false } data)
            Play(data, Loop);
    }
}

[UniversalAction(PathPrefix.Sound + "システムSE/ループSEのハンドラを登録"), Desc("指定のシステムSEのハンドラの生成/設定だけを行ないます。必ず一時停止解除or再生停止を呼んで下さい。")]
public sealed class EntryLoopSystemSEHandler : UniversalActionParam
{
    [Slot("AudioData"), Desc("鳴らすSE")] public AudioData? AudioData;
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー登録"), BlackboardKey] public string AudioHandlerKey = "";

    public override IUniversalAction Derive() => new EntryLoopSystemSEHandlerImpl();
}

/// <summary>Once a key; the loop is silent until it is resumed.</summary>
public sealed class EntryLoopSystemSEHandlerImpl : SystemSoundAction<EntryLoopSystemSEHandler>
{
    ParameterBinding<AudioData> m_AudioData = "AudioData";

    protected override string AudioHandlerKey => Param.AudioHandlerKey;

    protected override void Act()
    {
        // A key that already holds something is left as it is, so running the step again neither
        // makes a second loop nor replaces the first. Once the stop step has removed the key, a
        // loop can be registered anew. The data is resolved only when the key is free.
        if (HasKey && !Blackboard.Contains(AudioHandlerKey) && m_AudioData.Resolve(this) is { IsGone: false } data)
            Play(data, PreparedLoop);
    }
}

[UniversalAction(PathPrefix.Sound + "システムSE/SEのインターバル再生"), Desc("指定のSEをシステムSEとして、間隔を開けて再生します。必ず再生停止を呼んで下さい。")]
public sealed class PlayIntervalSystemSE : UniversalActionParam
{
    [Slot("AudioData"), Desc("鳴らすSE")] public AudioData? AudioData;
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー登録"), BlackboardKey] public string AudioHandlerKey = "";
    [Slot("Interval"), Desc("SEの再生間隔(秒)")] public float Interval;
    [Slot("RandomInterval"), Desc("SEの再生間隔のランダムな振れ幅(0:振れ幅無し ~ 1:interval分の振れ幅)")] public float RandomInterval;

    public override IUniversalAction Derive() => new PlayIntervalSystemSEImpl();
}

public sealed class PlayIntervalSystemSEImpl : SystemSoundAction<PlayIntervalSystemSE>
{
    /// <summary>
    /// One for each action, and set up afresh by Init at each run that gets a handle.
    /// </summary>
    readonly IntervalAudio intervalAudio = new();
    ParameterBinding<AudioData> m_AudioData = "AudioData";
    ParameterBinding<float> m_Interval = "Interval";
    ParameterBinding<float> m_RandomInterval = "RandomInterval";

    protected override string AudioHandlerKey => Param.AudioHandlerKey;

    protected override void Act()
    {
        // As with loops, repeated playing needs a key by which it can be stopped.
        if (!HasKey)
            return;
        // Ends what the key held before Play stores the new handle there; the other way round,
        // Drop would release the new sound.
        Drop(isImmidiate: true);
        // Both the data and a handle are needed from here on. Play has by then stored the handle
        // under the key, so the pause and stop steps can reach it.
        if (m_AudioData.Resolve(this) is not { IsGone: false } data || Play(data, Prepared) is not { } handler)
            return;
        // The interval and its spread are resolved once and passed as plain numbers, so later
        // changes to their sources don't reach this run. Init has to come before the start, which
        // takes no arguments.
        intervalAudio.Init(data, handler, m_Interval.Resolve(this), m_RandomInterval.Resolve(this));
        // Not awaited: the step terminates at once while the interval playing goes on by itself.
        intervalAudio.StartIntervalAndPlayAudio().Forget();
    }
}

[UniversalAction(PathPrefix.Sound + "システムSE/SEの一時停止"), Desc("指定キーのサウンドを一時停止します")]
public sealed class PauseSystemSound : UniversalActionParam
{
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー"), BlackboardKey] public string AudioHandlerKey = "";
    [Slot("IsImmidiate"), Desc("フェードを入れずに即一時停止"), Advanced] public bool IsImmidiate = true;

    public override IUniversalAction Derive() => new PauseSystemSoundImpl();
}

public sealed class PauseSystemSoundImpl : SystemSoundAction<PauseSystemSound>
{
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";

    protected override string AudioHandlerKey => Param.AudioHandlerKey;
    /// <summary>
    /// With no handle nothing happens, and the flag is not resolved either. The key stays, which
    /// lets the resume step find the sound.
    /// </summary>
    protected override void Act() => Handler?.Pause(m_IsImmidiate.Resolve(this));
}

[UniversalAction(PathPrefix.Sound + "システムSE/SEの一時停止を解除"), Desc("指定キーのサウンドの一時停止を解除し、再生を再開します")]
public sealed class UnPauseSystemSound : UniversalActionParam
{
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー"), BlackboardKey] public string AudioHandlerKey = "";
    [Slot("ForceTime"), Desc("再生開始位置(秒) マイナス値で前回停止位置から再生を開始"), Advanced] public float ForceTime = -1f;
    /// <summary>
    /// False by default, unlike the same flag for pausing and stopping, so a resumed sound fades in
    /// unless the author says otherwise.
    /// </summary>
    [Slot("IsImmidiate"), Desc("フェードを入れずに即再生開始"), Advanced] public bool IsImmidiate;

    public override IUniversalAction Derive() => new UnPauseSystemSoundImpl();
}

public sealed class UnPauseSystemSoundImpl : SystemSoundAction<UnPauseSystemSound>
{
    ParameterBinding<float> m_ForceTime = "ForceTime";
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";

    protected override string AudioHandlerKey => Param.AudioHandlerKey;
    /// <summary>
    /// Also gives the first sound to a loop that EntryLoopSystemSEHandler has only prepared. With
    /// no handle under the key it does nothing.
    /// </summary>
    protected override void Act() => Handler?.UnPause(m_ForceTime.Resolve(this), m_IsImmidiate.Resolve(this));
}

[UniversalAction(PathPrefix.Sound + "システムSE/SEの再生を停止"), Desc("指定キーのサウンドを停止し、オーディオハンドラを破棄させます")]
public sealed class StopSystemSound : UniversalActionParam
{
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー"), BlackboardKey] public string AudioHandlerKey = "";
    [Slot("IsImmidiate"), Desc("フェードを入れずに即停止"), Advanced] public bool IsImmidiate = true;

    public override IUniversalAction Derive() => new StopSystemSoundImpl();
}

public sealed class StopSystemSoundImpl : SystemSoundAction<StopSystemSound>
{
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";

    protected override string AudioHandlerKey => Param.AudioHandlerKey;

    protected override void Act()
    {
        // Drop removes the key without a check of its own, so a missing key has to be caught here.
        if (HasKey)
            Drop(m_IsImmidiate.Resolve(this));
    }
}

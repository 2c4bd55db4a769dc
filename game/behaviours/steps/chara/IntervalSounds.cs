/*
 * Repeats a sound on a Mewkin with pauses between. The parameter class holds the settings and
 * derives the action, whose Act frees the key first, then plays the new sound and hands its
 * handler to an IntervalAudio. Without sound data, Act stops once the key is free.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Sound + "キャラSE/一定間隔で再生"), Desc("キャラの位置で、間をおいてSEを繰り返し再生します。SEなしで登録を外します。")]
public sealed class PlayIntervalSpatialSE : SoundParam
{
    [Slot("AudioData"), Desc("鳴らすSE")] public AudioData? AudioData;
    [Slot("Interval"), Desc("間隔(秒)")] public float Interval;
    [Slot("RandomInterval"), Desc("間隔のゆらぎ"), Advanced] public float RandomInterval;

    public override IUniversalAction Derive() => new PlayIntervalSpatialSEImpl();
}

/// <summary>What played under the key ends, whether or not something takes its place.</summary>
public sealed class PlayIntervalSpatialSEImpl : SoundAction<PlayIntervalSpatialSE>
{
    static readonly AudioControlGroup.Option Prepared = AudioSEController.DefaultOption with { isRegist = true };

    ParameterBinding<AudioData> m_AudioData = "AudioData";
    ParameterBinding<float> m_Interval = "Interval";
    ParameterBinding<float> m_RandomInterval = "RandomInterval";

    protected override void Act(MewkinBase mewkin)
    {
        if (!HasKey)
            return;
        HandlerOf(mewkin)?.Release(isImmidiate: true);
        mewkin.Blackboard?.Remove(Key);
        if (m_AudioData.Resolve(this) is not { IsGone: false } data)
            return;
        // The handler is asked for again only after Play, since the earlier one was released
        // above; without a new one nothing repeats.
        Play(mewkin, data, Prepared);
        if (HandlerOf(mewkin) is not { } handler)
            return;
        // The last one's may still be counting down.
        var sounds = new IntervalAudio();
        sounds.Init(data, handler, m_Interval.Resolve(this), m_RandomInterval.Resolve(this));
        // Nothing awaits the repeating, so Act returns while it goes on.
        sounds.StartIntervalAndPlayAudio().Forget();
    }
}

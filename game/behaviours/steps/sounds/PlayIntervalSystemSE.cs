/*
 * Plays an interface sound again and again with pauses between. The step itself ends at once; an
 * IntervalAudio carries on with the handle that Play stored under the key.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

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
    ParameterBinding<AudioData> m_AudioData = "AudioData";
    ParameterBinding<float> m_Interval = "Interval";
    ParameterBinding<float> m_RandomInterval = "RandomInterval";

    protected override string AudioHandlerKey => Param.AudioHandlerKey;

    protected override void Act()
    {
        // A key is required, since a later step can only find and stop the sound through the
        // handle stored under it.
        if (!HasKey)
            return;
        // The old sound goes before the new data is looked at, so without usable data the result
        // is silence and a free key.
        Drop(isImmidiate: true);
        if (m_AudioData.Resolve(this) is not { IsGone: false } data || Play(data, Prepared) is not { } handler)
            return;
        var intervalAudio = new IntervalAudio();
        // Both numbers are read once, here, and handed over as plain values.
        intervalAudio.Init(data, handler, m_Interval.Resolve(this), m_RandomInterval.Resolve(this));
        // Not awaited, or the step would last as long as the repetition does.
        intervalAudio.StartIntervalAndPlayAudio().Forget();
    }
}

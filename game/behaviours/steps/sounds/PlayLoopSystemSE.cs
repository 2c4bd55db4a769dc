/*
 * Starts a looping interface sound under a key, in place of the one that was there.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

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
        // Without a key the loop isn't started, as no later step could find its handle to end it.
        if (!HasKey)
            return;
        // Has to come before Play, which overwrites the key: the old handle would be lost while
        // its loop went on.
        Drop(isImmidiate: true);
        if (m_AudioData.Resolve(this) is { IsGone: false } data)
            Play(data, Loop);
    }
}

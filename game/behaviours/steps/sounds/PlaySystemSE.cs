/*
 * Plays an interface sound once through, with the default options, and keeps its handle only when
 * a key is given.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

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

    protected override void Act()
    {
        // Lets the previous sound under this key end without cutting it off at once. The key isn't
        // removed, as Play overwrites it with the new handle.
        Handler?.Release(isImmidiate: false);
        if (m_AudioData.Resolve(this) is { IsGone: false } data)
            Play(data, AudioSEController.DefaultOption);
    }
}

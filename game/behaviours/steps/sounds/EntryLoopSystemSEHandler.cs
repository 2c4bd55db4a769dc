/*
 * Creates the handle of a looping interface sound ahead of time and stores it under a blackboard
 * key, for the steps that resume or stop it to find.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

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
        // The key is checked before the data, so a second run with the same key leaves the first
        // handle alone. If Play gets no handle, the key stays free and a later run can try again.
        if (HasKey && !Blackboard.Contains(AudioHandlerKey) && m_AudioData.Resolve(this) is { IsGone: false } data)
            Play(data, PreparedLoop);
    }
}

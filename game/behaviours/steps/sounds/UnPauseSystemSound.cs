/*
 * Resumes a paused interface sound, or starts one that EntryLoopSystemSEHandler has only prepared,
 * through the handle under its key.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Sound + "システムSE/SEの一時停止を解除"), Desc("指定キーのサウンドの一時停止を解除し、再生を再開します")]
public sealed class UnPauseSystemSound : UniversalActionParam
{
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー"), BlackboardKey] public string AudioHandlerKey = "";
    /// <summary>
    /// The default is negative because 0 is a position of its own, the very beginning.
    /// </summary>
    [Slot("ForceTime"), Desc("再生開始位置(秒) マイナス値で前回停止位置から再生を開始"), Advanced] public float ForceTime = -1f;
    [Slot("IsImmidiate"), Desc("フェードを入れずに即再生開始"), Advanced] public bool IsImmidiate;

    public override IUniversalAction Derive() => new UnPauseSystemSoundImpl();
}

public sealed class UnPauseSystemSoundImpl : SystemSoundAction<UnPauseSystemSound>
{
    ParameterBinding<float> m_ForceTime = "ForceTime";
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";

    protected override string AudioHandlerKey => Param.AudioHandlerKey;
    /// <summary>
    /// Without a handle under the key nothing is resumed, and no sound is created in its stead.
    /// </summary>
    protected override void Act() => Handler?.UnPause(m_ForceTime.Resolve(this), m_IsImmidiate.Resolve(this));
}

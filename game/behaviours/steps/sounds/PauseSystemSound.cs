/*
 * Pauses the interface sound whose handle an earlier step stored under the same key.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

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
    /// With an empty key or nothing stored, Handler is null and nothing happens. The handle stays
    /// on the blackboard, so the sound can still be resumed or stopped by its key.
    /// </summary>
    protected override void Act() => Handler?.Pause(m_IsImmidiate.Resolve(this));
}

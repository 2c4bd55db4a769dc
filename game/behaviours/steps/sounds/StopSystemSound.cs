/*
 * Ends the interface sound under a key and removes the key from the blackboard.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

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
        // Drop removes the key even if no handle is found, so an empty one has to be kept out
        // here. Once removed, the key can be registered again by EntryLoopSystemSEHandler.
        if (HasKey)
            Drop(m_IsImmidiate.Resolve(this));
    }
}

/*
 * Lets a script send a message, through three steps for debug, warning and error. They share one
 * path: OnUpdate resolves the text, Compose may change it, Tell hands it to Faults.Warn, and the
 * step terminates in the same update. Only the error step has a Compose of its own.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>What an author wants to be told while the script runs; only the development build says it.</summary>
public abstract class LogParam : UniversalActionParam
{
    [Slot("Message"), Desc("メッセージ")] public string Message = "";

    public override string GetReadableString() => Message;
}

public abstract class LogAction<T> : UniversalAction<T>, ISequenceAction where T : LogParam
{
    ParameterBinding<string> m_Message = "Message";

    /// <summary>
    /// Terminate runs on this path as well, since it is part of OnUpdate.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        Tell(Compose(m_Message.Resolve(this) ?? ""));
        Terminate();
    }

    internal virtual string Compose(string message) => message;

    /// <summary>
    /// Without DEBUG the compiler drops the call along with its argument, so Resolve and Compose
    /// don't run either. Nothing the script depends on may happen in them.
    /// </summary>
    [System.Diagnostics.Conditional("DEBUG")]
    static void Tell(string message) => Faults.Warn($"a script says: {message}");
}

[UniversalAction(PathPrefix.Log + "Debug"), Desc("デバッグログを表示します。")]
public sealed class DebugLog : LogParam
{
    public override IUniversalAction Derive() => new DebugLogImpl();
}

public sealed class DebugLogImpl : LogAction<DebugLog>;

[UniversalAction(PathPrefix.Log + "Warning"), Desc("警告を表示します。")]
public sealed class LogWarning : LogParam
{
    public override IUniversalAction Derive() => new LogWarningImpl();
}

public sealed class LogWarningImpl : LogAction<LogWarning>;

[UniversalAction(PathPrefix.Log + "Error"), Desc("エラーを表示します。{Self}で発してるキャラを表示")]
public sealed class LogError : LogParam
{
    public override IUniversalAction Derive() => new LogErrorImpl();
}

/// <summary>Knows who says it.</summary>
public sealed class LogErrorImpl : LogAction<LogError>
{
    /// <summary>
    /// With an owner named Momo, "{Self} fell" becomes "Momo fell"; with no character under the key
    /// it becomes "missing fell". The blackboard is asked only when the placeholder is there.
    /// </summary>
    internal override string Compose(string message)
        => message.Contains("{Self}")
            ? message.Replace("{Self}", Blackboard.Get<CharaBase>(BlackboardKey.Self)?.Owner.Name ?? "missing")
            : message;
}

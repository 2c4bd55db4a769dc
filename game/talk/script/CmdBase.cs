namespace Mewkin2;

/// <summary>One step of a talk, as whoever plays it sees it.</summary>
public interface ICmdData
{
    CmdCategory Category { get; }
    int CommandCode { get; }

    /// <param name="replace">Fills names into the step's texts.</param>
    void Setup(Func<string, string> replace);
}

public abstract class CmdBase : DataAsset, ICmdData
{
    public string cmdName = "";

    /// <summary>Whom of the talk it is about.</summary>
    public int slotId;

    Func<string, string>? replaceFunc;

    public string CmdName => cmdName;
    public int SlotId => slotId;

    public virtual CmdCategory Category => CmdCategory.Command;
    public abstract int CommandCode { get; }

    public void Setup(Func<string, string> replace) => replaceFunc = replace;

    /// <summary>No text as long as nobody fills names in.</summary>
    public virtual string? ReplaceString(string text) => replaceFunc?.Invoke(text);
}

/// <summary>A step whose effect takes time. It says itself whether the talk waits for it.</summary>
public abstract class WaitableCmdBase : CmdBase
{
    public const string WaitParamLabelName = "WaitParam";

    public WaitType waitType = WaitType.Complete;

    /// <summary>Seconds, for <see cref="Mewkin2.WaitType.Time"/>.</summary>
    public float waitTime;

    public virtual WaitType WaitType => waitType;
    public float WaitTime => waitTime;

    /// <param name="onComplete">Goes on with the talk.</param>
    /// <param name="predicate">The effect is over.</param>
    /// <param name="cancellation">The talk is over, and doesn't go on.</param>
    public Task NextCommand(Action? onComplete, Func<bool> predicate, CancellationToken cancellation = default)
    {
        switch (WaitType)
        {
            case WaitType.Complete:
                return Until(predicate, onComplete, cancellation);
            case WaitType.Time:
                return Delay(waitTime, onComplete, cancellation);
            case WaitType.Immediate:
                onComplete?.Invoke();
                break;
        }
        return Task.CompletedTask;
    }

    public static async Task Until(Func<bool> predicate, Action? onComplete, CancellationToken cancellation = default)
    {
        await Wait.Until(predicate, cancellation);
        onComplete?.Invoke();
    }

    /// <summary>In game time; what is shorter than a millisecond is no wait at all.</summary>
    public static async Task Delay(float seconds, Action? onComplete, CancellationToken cancellation = default)
    {
        if ((int)(seconds * 1000) is var milliseconds and >= 1)
            await Wait.Seconds(milliseconds / 1000f, cancellation);
        onComplete?.Invoke();
    }
}

/// <summary>How the authors of scripts call a step.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ADVCmdAttribute(string command) : Attribute
{
    public string Cmd { get; } = command;
}

namespace Mewkin2;

/// <summary>A Mewkin that may wait for its turn at something on the field.</summary>
public interface IWaitingMewkin
{
    /// <summary>What it waits for in its free time; none while it does something else.</summary>
    ObjectBase? WaitsFor { get; }
}

namespace Engine;

/// <summary>Anything that a routine can wait for by asking each frame.</summary>
public interface IPoll
{
    bool Done { get; }
}

/// <summary>Waits in scaled game time, for one frame at least.</summary>
public sealed class WaitSeconds(float seconds) : IPoll
{
    readonly double until = Clock.Now + seconds;
    readonly int frame = Clock.Frame;
    public bool Done => Clock.Now >= until && Clock.Frame > frame;
}

public sealed class WaitUntil(Func<bool> condition) : IPoll
{
    public bool Done => condition();
}

namespace UI.TweenAnimation;

/// <summary>One play: which sequence, and who wants to know of its steps.</summary>
public sealed class TweenAnimationPlayParameter
{
    public Action? onReset;
    public Action? onLoad;
    public Action? onStart;
    public Action<TweenSequence>? onPlay;
    public Action? onEnd;
    public int targetDataIndex;

    public static implicit operator TweenAnimationPlayParameter(int index) => new() { targetDataIndex = index };
}

/// <summary>How a sequence is built.</summary>
public sealed class CreateSequenceParameter
{
    static readonly CreateSequenceParameter defaultParam = new();

    /// <summary>Multiplies every delay and duration.</summary>
    public float timeScale = 1f;

    /// <summary>The asset's own loops don't count.</summary>
    public bool isOverrideLoop;

    /// <summary>None for a single pass.</summary>
    public TweenLoop? overrideLoopType;

    public static CreateSequenceParameter GetDefaultParam() => defaultParam;
}

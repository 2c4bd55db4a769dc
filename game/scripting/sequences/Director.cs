namespace Vorneth.Sequences;

public enum PlayerMode
{
    None = 0,
    Loop = 1,
}

/// <summary>Plays sequences on its object.</summary>
public partial class Director : Component
{
    PlayerMode mode;

    public Sequence? Sequence { get; private set; }
    public bool IsPlaying { get; private set; }

    /// <summary>In seconds from the sequence's start.</summary>
    public float Time { get; set; }

    public void Prepare(Sequence sequence, bool clear) { }

    public void Play(Sequence sequence, PlayerMode mode = PlayerMode.None) => (Sequence, this.mode, Time, IsPlaying) = (sequence, mode, 0f, true);
    public void Stop() => IsPlaying = false;

    protected override void OnUpdate()
    {
        if (!IsPlaying || Sequence is null)
            return;
        Time += Clock.Delta;
        if (Time < Sequence.Duration)
            return;
        IsPlaying = mode == PlayerMode.Loop;
        Time = IsPlaying ? Time % Sequence.Duration : Sequence.Duration;
    }
}

/*
 * Keeps the clock of one sequence: its time, speed, mode and state. Progress turns a time step
 * into a span, has Advance play it through Sequence.Progress, and at the end either stops or lets
 * Wrap begin anew. Behaviours run inside these calls and may call back into the player, so Advance
 * checks after each span whether the same play still goes on. Without a context the state changes,
 * but nothing is played.
 */
using Vorneth.Logging;

namespace Vorneth.Sequences;

public enum PlayerState
{
    Play = 0,
    Pause = 1,
    Stop = 2,
}

public enum PlayerMode
{
    None = 0,
    Loop = 1,
}

/// <summary>Moves through one sequence. A new one counts as playing.</summary>
[Serializable]
public sealed class Player
{
    [Saved] Sequence? sequence;
    [Saved] PlayerState state;
    [Saved] PlayerMode mode;
    [Saved] float time;
    [Saved] float speed = 1f;
    /// <summary>
    /// Counts the calls of Play. State alone could not show that a behaviour stopped the show and
    /// began another, since it would read Play again.
    /// </summary>
    int plays;

    public event Action? OnStop;
    public event Action? OnLoop;

    public Sequence? Sequence => sequence;
    public SequenceContext? SequenceContext { get; private set; }
    public PlayerState State => state;
    public PlayerMode Mode { get => mode; set => mode = value; }

    /// <summary>In seconds since the sequence's start. Setting it passes over the keys in between.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            if (SequenceContext is not null)
                Sequence.SetTime(SequenceContext, time);
        }
    }

    public float Speed
    {
        get => speed;
        set
        {
            speed = value;
            if (SequenceContext is not null)
                Sequence.SetSpeed(SequenceContext, speed);
        }
    }

    /// <summary>
    /// Tells neither the old nor the new behaviours anything; the caller stops the old show first.
    /// </summary>
    public void SetSequence(Sequence? sequence, SequenceContext? context) => (this.sequence, SequenceContext) = (sequence, context);

    /// <summary>From the start.</summary>
    public void Play()
    {
        plays++;
        state = PlayerState.Play;
        Time = 0f;
        // Looks idle, but the setter passes the speed on to the behaviours of this context, which
        // may not have heard it yet.
        Speed = speed;
        if (SequenceContext is not null)
            Sequence.Play(SequenceContext);
    }

    public void Stop()
    {
        state = PlayerState.Stop;
        // With no context there was no show, so OnStop is not raised either.
        if (SequenceContext is null)
            return;
        Sequence.Stop(SequenceContext);
        Hooks.Call(OnStop, static told => told());
    }

    public void Pause()
    {
        if (state != PlayerState.Play)
            return;
        state = PlayerState.Pause;
        if (SequenceContext is not null)
            Sequence.Pause(SequenceContext);
    }

    public void Resume()
    {
        if (state != PlayerState.Pause)
            return;
        state = PlayerState.Play;
        if (SequenceContext is not null)
            Sequence.Resume(SequenceContext);
    }

    public void Progress(float deltaTime)
    {
        if (state != PlayerState.Play || SequenceContext is not { } context)
            return;
        var from = time;
        var to = from + speed * deltaTime;
        // Plays no further than the end. With a duration of 1, a step from 0.9 to 1.1 plays 0.9 to
        // 1 and leaves 0.1 for Wrap. Landing exactly on the end neither stops nor wraps; the next
        // step that goes beyond it does.
        if (!Advance(context, from, Math.Min(to, context.Duration)) || to <= context.Duration)
            return;
        if (mode == PlayerMode.None)
            Stop();
        else
            Wrap(context, to - context.Duration);
    }

    /// <summary>False when a behaviour has stopped the show meanwhile, or begun another one.</summary>
    bool Advance(SequenceContext context, float from, float to)
    {
        var play = plays;
        // Set before the behaviours run, so they read the new time, and a time they set themselves
        // is not overwritten.
        time = to;
        Sequence.Progress(context, from, to);
        return play == plays && state == PlayerState.Play;
    }

    /// <summary>Begins anew, as often as the step was long, with a rest of it to go.</summary>
    void Wrap(SequenceContext context, float rest)
    {
        var duration = context.Duration;
        // Plays each whole round that the step skipped. With a duration of 1 and a rest of 2.5,
        // two rounds run here and 0.5 is left. The check for a duration above zero keeps an empty
        // sequence from looping forever.
        for (; duration > 0f && rest >= duration; rest -= duration)
        {
            Sequence.SetTime(context, 0f);
            if (!Advance(context, 0f, duration))
                return;
        }
        Sequence.SetTime(context, 0f);
        // OnLoop is raised once for the step, however many rounds it held.
        if (Advance(context, 0f, duration > 0f ? rest : 0f))
            Hooks.Call(OnLoop, static told => told());
    }
}

static class Log
{
    internal static readonly LogContext Context = LibraryLogs.Context.CreateContext("Sequences", LogForwardMode.Mixed);
}

/*
 * Lets a component play sequences through one Player, and keeps a bound context for each sequence
 * it has met until that is forgotten. Play stops the current show, gets a context from ContextOf,
 * hands it to the player and starts it; OnUpdate or UpdateManually then moves it on, depending on
 * the update mode. ContextOf and Forget are the two ends of a context's stay here: the one takes
 * it from the sequence's reserve or makes it, the other returns or destroys it.
 */
namespace Vorneth.Sequences;

public enum DirectorUpdateMode
{
    Auto = 0,
    Manual = 1,
}

/// <summary>What behaviours see of whoever plays them.</summary>
public interface IDirector
{
    BindingResolver BindingResolver { get; }
    object? UserData { get; set; }
}

/// <summary>
/// Plays sequences on its object. Behaviours read <see cref="UserData"/> and the bindings when their sequence is first
/// prepared or played here, and not again until it was forgotten.
/// </summary>
public class Director : Component, IDirector
{
    [Saved] BindingResolver bindingResolver = new();
    [Saved] Player player = new();
    [Saved] DirectorUpdateMode updateMode;
    /// <summary>
    /// What is in here is bound to this director. A context must leave through Forget before
    /// another director can have it.
    /// </summary>
    readonly Dictionary<Sequence, SequenceContext> sequenceContexts = new(16);

    public event Action? OnStop;
    public event Action? OnLoop;

    public object? UserData { get; set; }
    public BindingResolver BindingResolver => bindingResolver;
    public DirectorUpdateMode UpdateMode { get => updateMode; set => updateMode = value; }
    public Sequence? Sequence => player.Sequence;
    public bool IsPlaying => player.State == PlayerState.Play;

    /// <inheritdoc cref="Player.Time"/>
    public float Time { get => player.Time; set => player.Time = value; }

    public float Speed { get => player.Speed; set => player.Speed = value; }

    /// <summary>Takes the work of a first play ahead.</summary>
    /// <param name="clear">Forgets the other sequences, except the one that plays.</param>
    public void Prepare(Sequence sequence, bool clear = false)
    {
        if (clear)
            ClearContexts();
        ContextOf(sequence);
    }

    /// <inheritdoc cref="Prepare(Sequence, bool)"/>
    public void Prepare(Sequence[] sequences, bool clear = false)
    {
        if (clear)
            ClearContexts();
        foreach (var sequence in sequences)
            ContextOf(sequence);
    }

    public void Play(Sequence sequence, PlayerMode mode = PlayerMode.None)
    {
        // Comes before SetSequence, since the player can only tell the old behaviours to stop
        // while it still holds their context.
        player.Stop();
        player.Mode = mode;
        player.SetSequence(sequence, ContextOf(sequence));
        player.Play();
    }

    /// <summary>The same one again.</summary>
    public void Play(PlayerMode mode)
    {
        player.Stop();
        player.Mode = mode;
        player.Play();
    }

    public void Stop() => player.Stop();
    public void Pause() => player.Pause();
    public void Resume() => player.Resume();

    public void UpdateManually(float deltaTime)
    {
        // In Auto mode this does nothing, so time is not counted twice.
        if (updateMode == DirectorUpdateMode.Manual)
            player.Progress(deltaTime);
    }

    /// <summary>Forgets all sequences except the one that plays.</summary>
    public void ClearContexts()
    {
        // Spares the context that the player holds, even when it is stopped or paused, because
        // Play(mode) may start it again.
        foreach (var (sequence, context) in sequenceContexts)
            if (context != player.SequenceContext)
                Forget(sequence, context);
        sequenceContexts.Clear();
        if (player is { Sequence: { } current, SequenceContext: { } playing })
            sequenceContexts.Add(current, playing);
    }

    static void Forget(Sequence sequence, SequenceContext context)
    {
        // A rested context goes back to the sequence's reserve, where any director may take it.
        // One without a behaviour cannot rest and is destroyed.
        if (context.CanRest)
        {
            context.Rest();
            sequence.Reserve.Return(context);
        }
        else
        {
            context.Destroy();
        }
    }

    SequenceContext ContextOf(Sequence sequence)
    {
        if (sequenceContexts.TryGetValue(sequence, out var known))
            return known;
        // Both ways end in a bound context: a reserved one is bound here, a new one inside
        // CreateContext.
        if (sequence.Reserve.Take() is { } ready)
            ready.Bind(this);
        else
            ready = sequence.CreateContext(this);
        sequenceContexts.Add(sequence, ready);
        return ready;
    }

    protected override void OnCreate()
    {
        player.OnStop += () => OnStop?.Invoke();
        player.OnLoop += () => OnLoop?.Invoke();
    }

    protected override void OnStart()
    {
        // The player saves its sequence but not the context, so that has to be found again here.
        if (player.Sequence is { } sequence)
            player.SetSequence(sequence, ContextOf(sequence));
        // A saved state of Play starts the show from zero, whatever time was saved with it.
        if (IsPlaying)
            player.Play();
    }

    protected override void OnUpdate()
    {
        if (updateMode == DirectorUpdateMode.Auto)
            player.Progress(Clock.Delta);
    }

    protected override void OnDestroy()
    {
        // Stops first, so that behaviours get OnStop before their contexts rest or are destroyed.
        player.Stop();
        foreach (var (sequence, context) in sequenceContexts)
            Forget(sequence, context);
        sequenceContexts.Clear();
    }
}

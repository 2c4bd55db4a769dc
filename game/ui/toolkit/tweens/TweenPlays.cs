namespace UI.TweenAnimation;

/// <summary>What every player keeps: a controller for each of its sequences, and the play that runs.</summary>
public sealed class TweenPlays(Component owner)
{
    TweenAnimationController?[] controllers = [];

    /// <summary>The steps of the present play; null once it was stopped.</summary>
    public Routine? Running { get; private set; }

    /// <summary>The sequence of the present play.</summary>
    public TweenSequence? Sequence { get; private set; }

    /// <summary>The player has one sequence only, whatever index it is asked for.</summary>
    public bool IsSingle { get; init; }

    public bool IsInitialized { get; private set; }

    ITweenAnimationPlayer Player => (ITweenAnimationPlayer)owner;

    public void Init(params TweenDataSequence?[] data)
    {
        IsInitialized = true;
        controllers = Array.ConvertAll(data, Control);
    }

    TweenAnimationController? Control(TweenDataSequence? data)
    {
        if (data is null)
            return null;
        var controller = new TweenAnimationController(owner);
        controller.Init(data);
        return controller;
    }

    public TweenAnimationController? Find(int index)
    {
        index = IsSingle ? 0 : index;
        return (uint)index < (uint)controllers.Length ? controllers[index] : null;
    }

    public int Count => controllers.Length;

    /// <summary>Ends the play that runs, without its last callbacks, and begins another.</summary>
    public void Play(TweenAnimationPlayParameter? parameter)
    {
        Stop();
        Run(TweenDataUtility.Play(Player, parameter));
    }

    /// <summary>Makes these steps the present play.</summary>
    public void Run(System.Collections.IEnumerator steps)
    {
        // The steps may have ended already, and begun another play at their end.
        if (owner.Owner.Active && owner.StartRoutine(steps) is { Done: false } started)
            Running = started;
    }

    public void Stop()
    {
        var running = Running;
        Running = null;
        running?.Stop();
        StopSequence();
    }

    /// <summary>For a list of plays, of which one after the other ends.</summary>
    public void StopSequence()
    {
        foreach (var controller in controllers)
            controller?.StopLoad();
        Sequence?.Kill();
        Sequence = null;
    }

    /// <summary>Jumps to the end of the present play, or of the first sequence when nothing plays.</summary>
    public void Skip()
    {
        if (Sequence is { } playing)
        {
            Sequence = null;
            Finish(playing);
        }
        else
            Player.Play(new TweenAnimationPlayParameter
            {
                onPlay = sequence =>
                {
                    Sequence = null;
                    Finish(sequence);
                },
            });
    }

    static void Finish(TweenSequence sequence) => sequence.Kill(complete: true);

    public TweenSequence? CreateSequence(int index, CreateSequenceParameter? parameter)
        => Sequence = Find(index)?.CreateSequence(parameter);

    public void Forget() => Sequence = null;

    public void Destroy()
    {
        Stop();
        foreach (var controller in controllers)
            controller?.OnDestroy();
    }
}

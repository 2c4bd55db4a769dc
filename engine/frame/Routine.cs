using System.Collections;

namespace Engine;

/// <summary>
/// A timed sequence that reads from top to bottom. Yields a nested sequence or an <see cref="IPoll"/>, which costs no
/// frame when it is done already; null and anything else cost one frame.
/// </summary>
public sealed class Routine : IPoll
{
    static readonly Stack<Stack<IEnumerator>> Spare = [];

    readonly Component owner;
    IEnumerator? step;

    /// <summary>Those around the one that runs; most routines have none.</summary>
    Stack<IEnumerator>? outer;

    IPoll? wait;
    List<Routine>? waiters;
    int waitedFrame;
    bool running;

    Routine(Component owner) => this.owner = owner;

    public bool Done { get; private set; }

    internal static Routine Start(Component owner, IEnumerator first)
    {
        var routine = new Routine(owner);
        if (owner.IsGone || !owner.Owner.Active)
        {
            Faults.Warn($"no routine starts on {owner.Owner.Path}: it is not active");
            routine.Done = true;
            return routine;
        }
        routine.step = first;
        (owner.Routines ??= []).Add(routine);
        World.Current.Routines.Add(routine);
        routine.Run();
        return routine;
    }

    public void Stop()
    {
        if (Done)
            return;
        Done = true;
        owner.Routines?.Remove(this);
        // A routine that stops itself is still inside its steps; Run leaves them as soon as they yield.
        if (!running)
            Leave();
    }

    internal void Resume()
    {
        if (!Done && !running && !owner.IsGone && Clock.Frame > waitedFrame && IsWaitOver())
            Run();
    }

    bool IsWaitOver()
    {
        try
        {
            return wait?.Done ?? true;
        }
        catch (Exception error)
        {
            Fail(error);
            return false;
        }
    }

    void Run()
    {
        running = true;
        wait = null;
        try
        {
            while (!Done && step is { } top)
            {
                if (!top.MoveNext())
                    EndStep();
                else if (!Done && MustWait(top.Current))
                    return;
            }
            Stop();
        }
        catch (Exception error)
        {
            Fail(error);
        }
        finally
        {
            running = false;
            if (Done)
                Leave();
        }
        // Whoever waits for this one may have been asked before it ended; it goes on now instead of a frame late.
        for (var i = 0; i < waiters?.Count; i++)
            waiters[i].GoOnAfter(this);
    }

    void GoOnAfter(Routine other)
    {
        if (wait == other && !Done && !running && !owner.IsGone)
            Run();
    }

    bool MustWait(object? yielded)
    {
        switch (yielded)
        {
            case IPoll { Done: true }:
                return false;
            case IPoll poll:
                wait = poll;
                if (poll is Routine other)
                    (other.waiters ??= []).Add(this);
                break;
            case IEnumerator nested:
                (outer ??= Spare.TryPop(out var spare) ? spare : []).Push(step!);
                step = nested;
                return false;
        }
        waitedFrame = Clock.Frame;
        return true;
    }

    /// <summary>The one around it goes on.</summary>
    void EndStep()
    {
        var ended = step as IDisposable;
        step = outer is { Count: > 0 } ? outer.Pop() : null;
        if (step is null && outer is not null)
        {
            Spare.Push(outer);
            outer = null;
        }
        ended?.Dispose();
    }

    void Fail(Exception error)
    {
        Faults.Report(error, owner, "a routine");
        Stop();
    }

    void Leave()
    {
        while (step is not null)
        {
            try
            {
                EndStep();
            }
            catch (Exception error)
            {
                Faults.Report(error, owner, "the end of a routine");
            }
        }
    }
}

/// <summary>Resumes every waiting routine once a frame, in the order in which they started.</summary>
sealed class RoutineList
{
    readonly List<Routine> routines = [];

    public void Add(Routine routine) => routines.Add(routine);

    public void Run()
    {
        var count = routines.Count;
        for (var i = 0; i < count; i++)
            routines[i].Resume();
        routines.RemoveAll(static r => r.Done);
    }
}

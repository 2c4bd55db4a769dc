using System.Collections;

namespace Vorneth.SceneManagement;

/// <summary>One change of the stack under way. A step that throws is reported and passed over, so that every transition ends.</summary>
sealed class Transition(GameSceneManager manager, GameScene? next, Transition.Ended ended)
{
    /// <summary>Hears of the new scene, if there is one, and why it could not be created.</summary>
    public delegate void Ended(GameScene? next, Exception? error);

    /// <summary>The scene that the transition creates.</summary>
    public GameScene? Next => next;

    /// <summary>The first fault in the new scene's own steps.</summary>
    public Exception? CreationError { get; private set; }

    /// <summary>The three steps of a phase.</summary>
    public IEnumerator Run(Action start, Func<IEnumerator?> steps, Action complete)
    {
        Guard(start);
        yield return Guard(steps);
        Guard(complete);
    }

    /// <summary>A phase of the new scene; once one has failed, those after it are left out.</summary>
    public IEnumerator Create(Action start, Func<IEnumerator?>? steps = null)
    {
        if (CreationError is null)
            CreationError = Guard(start);
        if (CreationError is not null || steps is null)
            yield break;
        var creation = new GuardedSteps(steps, Report);
        yield return creation;
        CreationError = creation.Error;
    }

    public IEnumerator Guard(Func<IEnumerator?> steps) => new GuardedSteps(steps, Report);

    public Exception? Guard(Action call)
    {
        try
        {
            call();
            return null;
        }
        catch (Exception error)
        {
            Report(error);
            return error;
        }
    }

    public void Finish() => Guard(() => ended(next, CreationError));

    void Report(Exception error) => Faults.Report(error, manager, "a scene transition");

    /// <summary>The task of a transition; it fails when the new scene could not be created.</summary>
    public static Task<T> Await<T>(Action<Ended> begin) where T : GameScene?
    {
        var done = new TaskCompletionSource<T>();
        try
        {
            begin((scene, error) =>
            {
                if (error is null)
                    done.SetResult((T)scene!);
                else
                    done.SetException(error);
            });
        }
        catch (Exception error)
        {
            done.SetException(error);
        }
        return done.Task;
    }
}

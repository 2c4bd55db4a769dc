using System.Collections;

namespace Vorneth;

/// <summary>
/// Runs steps that others wrote, nested ones and their waits included. What they throw ends these steps only and is
/// kept in <see cref="Error"/>, so that whoever runs them can clean up and go on.
/// </summary>
public sealed class GuardedSteps(Func<IEnumerator?> start, Action<Exception>? onError = null) : IEnumerator, IDisposable
{
    readonly Stack<IEnumerator> running = new();
    Func<IEnumerator?>? start = start;
    IPoll? wait;

    public Exception? Error { get; private set; }

    public object? Current { get; private set; }

    public bool MoveNext()
    {
        Current = null;
        try
        {
            return Advance();
        }
        catch (Exception error)
        {
            Error = error;
            Dispose();
            onError?.Invoke(error);
            return false;
        }
    }

    bool Advance()
    {
        if (start is { } first)
        {
            start = null;
            if (first() is { } steps)
                running.Push(steps);
        }
        // Polled here rather than by the engine: a condition may throw too.
        if (wait is { Done: false })
            return true;
        wait = null;
        while (running.TryPeek(out var top))
        {
            if (!top.MoveNext())
            {
                (running.Pop() as IDisposable)?.Dispose();
                continue;
            }
            switch (top.Current)
            {
                case Routine { Done: false } routine:
                    Current = routine;
                    return true;
                case IPoll { Done: true }:
                    break;
                case IPoll poll:
                    wait = poll;
                    return true;
                case IEnumerator nested:
                    running.Push(nested);
                    break;
                default:
                    return true;
            }
        }
        return false;
    }

    public void Dispose()
    {
        while (running.TryPop(out var step))
        {
            try
            {
                (step as IDisposable)?.Dispose();
            }
            catch (Exception error)
            {
                Error ??= error;
            }
        }
    }

    public void Reset() => throw new NotSupportedException();
}

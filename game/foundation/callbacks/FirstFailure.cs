using System.Runtime.ExceptionServices;

namespace Vorneth;

/// <summary>
/// For whoever gives several others their turn, one after the other: what one of them throws costs nobody else the turn.
/// The first failure goes on to the caller afterwards, the others are reported.
/// </summary>
public struct FirstFailure
{
    ExceptionDispatchInfo? first;

    public void Add(Exception error)
    {
        if (first is null)
            first = ExceptionDispatchInfo.Capture(error);
        else if (error != first.SourceException)
            Faults.Report($"and after {first.SourceException.GetType().Name}: {error}");
    }

    public readonly void Throw() => first?.Throw();
}

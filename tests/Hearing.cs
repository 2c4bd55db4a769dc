using Engine;

/// <summary>All that is reported until this is disposed, in place of the log.</summary>
sealed class Hearing : List<string>, IDisposable
{
    readonly Action<string> usual = Faults.Sink;

    public Hearing() => Faults.Sink = Add;

    public void Dispose() => Faults.Sink = usual;
}

namespace Vorneth.VisualScripting;

/// <summary>A running graph of steps, whatever kind of graph it is.</summary>
public interface IEvaluator : IDisposable
{
    Context Context { get; }

    /// <summary>True once it has come to its end.</summary>
    bool Tick();

    void ResetHard();
}

/// <summary>A step of a graph failed. The message tells where in the graph.</summary>
public sealed class ScriptException(string place, Exception error) : Exception($"{place} failed: {error.Message}", error);

namespace Mewkin2;

/// <summary>What grown-ups want to be asked before anything is spent.</summary>
public interface ISpendingGuard
{
    /// <summary>Whoever has set nothing is asked nothing.</summary>
    bool HasQuestions { get; }

    Task<bool> Agree();
}

namespace Mewkin2;

/// <summary>A queue of Mewkins at a shop.</summary>
public interface ILocatorControl
{
    bool IsMax { get; }
    bool IsServicing { get; }
    void Clear();

    /// <returns>False when there is no room.</returns>
    bool Join(MewkinBase mewkin);

    void Leave(MewkinBase mewkin);

    /// <summary>Whoever is nearer goes first.</summary>
    void Rejoin(MewkinBase mewkin);

    /// <param name="mewkin">Who stands there.</param>
    /// <param name="diffIndex">So many places behind its own.</param>
    Transform? Get(MewkinBase mewkin, int diffIndex);

    /// <summary>It is this one's turn.</summary>
    bool IsInServiceOf(MewkinBase mewkin);

    void BeginService(MewkinBase mewkin);

    /// <summary>Whoever is served isn't any more.</summary>
    void EndService(MewkinBase mewkin);

    void Tick();

    /// <returns>-1 for whoever isn't there.</returns>
    int IndexAt(MewkinBase mewkin);

    int Count { get; }
}

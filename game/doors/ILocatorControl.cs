namespace Mewkin2;

/// <summary>A queue of Mewkins at a shop.</summary>
public interface ILocatorControl
{
    /// <summary>Whoever is served isn't any more.</summary>
    void EndService(MewkinBase mewkin);

    void Leave(MewkinBase mewkin);
}

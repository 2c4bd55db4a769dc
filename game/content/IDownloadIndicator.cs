namespace Mewkin2;

/// <summary>Tells the player about downloads while the game goes on.</summary>
public interface IDownloadIndicator
{
    /// <summary>One more package is on its way.</summary>
    void AddShowCount();

    /// <summary>One of them has arrived or failed.</summary>
    void SubShowCount();

    /// <summary>Something that was asked for is still being made. So many of all packages are there by now.</summary>
    void ShowMaking(int made, int all);

    /// <summary>A package didn't fit on this device any more. May come several times in a row.</summary>
    void ShowDiskFull();
}

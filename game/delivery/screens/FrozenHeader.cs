namespace Mewkin2;

/// <summary>
/// Holds a counter of the header still while the server takes the price, and keeps a new level of the player from bursting in.
/// If nothing comes of it, both go on as before.
/// </summary>
public sealed class FrozenHeader : IDisposable
{
    readonly UIGameTopHeader.ViewType counter;
    bool isKept;

    public FrozenHeader(UIGameTopHeader.ViewType counter)
    {
        this.counter = counter;
        Set(isFrozen: true);
    }

    static UIGameTop? Hud => GameUI.GetInstance()?.Top.OrNull();

    void Set(bool isFrozen)
    {
        Hud?.Header.SetDisableUpdateCurrencyAmount(counter, isFrozen);
        UIExpController.AllowLevelUp(!isFrozen);
    }

    /// <summary>The price is paid. The counter goes on when it is shown to be, and the player's level when the work is seen.</summary>
    public void Keep() => isKept = true;

    public void Dispose()
    {
        if (!isKept)
            Set(isFrozen: false);
    }
}

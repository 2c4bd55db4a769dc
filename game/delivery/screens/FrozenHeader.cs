namespace Mewkin2;

/// <summary>Holds a counter of the header still while the server takes the price. If nothing comes of it, it goes on as before.</summary>
public sealed class FrozenHeader : IDisposable
{
    readonly UIGameTopHeader.ViewType counter;
    bool isKept;

    public FrozenHeader(UIGameTopHeader.ViewType counter)
    {
        this.counter = counter;
        Set(isFrozen: true);
    }

    void Set(bool isFrozen) => GameUI.GetInstance()?.Top.OrNull()?.Header.SetDisableUpdateCurrencyAmount(counter, isFrozen);

    /// <summary>The price is paid. The counter goes on when it is shown to be.</summary>
    public void Keep() => isKept = true;

    public void Dispose()
    {
        if (!isKept)
            Set(isFrozen: false);
    }
}

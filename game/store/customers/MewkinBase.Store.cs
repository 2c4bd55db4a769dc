namespace Mewkin2;

// How it comes to the store, as a customer or to help.
public abstract partial class MewkinBase
{
    public StateStore? StateStore => CurrentState as StateStore;

    /// <summary>In the store, it goes on as the new parameters say.</summary>
    public void StartStore(StateStore.Param param)
    {
        if (StateStore is { } state)
            state.ChangeParam(param);
        else
            Dispatch(Event.ToStore, param);
    }
}

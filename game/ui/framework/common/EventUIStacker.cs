using Vorneth.CanvasUIExtension;
using Vorneth.SimpleEvent;

namespace Mewkin2;

/// <summary>A stacker whose events reach every open screen that has a method for them.</summary>
public abstract class EventUIStacker : AppUIStacker
{
    readonly EventDispatcher<EventHandlerAttribute> eventDispatcher = new();

    /// <summary>Passes something on to whoever can answer it.</summary>
    /// <param name="eventValue">Of an enumeration that the receiver knows.</param>
    public void Dispatch(object eventValue, object? param = null) => eventDispatcher.Dispatch(eventValue, param);

    public void Bind(object receiver) => eventDispatcher.Bind(receiver);
    public void Unbind(object receiver) => eventDispatcher.Unbind(receiver);

    protected override IFuture OnEndPush()
    {
        var ended = base.OnEndPush();
        if (Peek is { } top)
        {
            // One that could not open leaves the former top, which is bound already.
            Unbind(top);
            Bind(top);
        }
        return ended;
    }

    protected override void OnTaken(IStackableUI screen)
    {
        base.OnTaken(screen);
        Unbind(screen);
    }
}

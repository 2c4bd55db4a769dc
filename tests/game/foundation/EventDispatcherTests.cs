using Vorneth.SimpleEvent;

namespace Game.Tests.Foundation;

public sealed class EventDispatcherTests : IDisposable
{
    enum Event { Open, Close }
    enum Other { Open }

    readonly EventDispatcher<EventHandlerAttribute> dispatcher = new();
    readonly Hearing faults = new();

    public void Dispose() => faults.Dispose();

    class Screen
    {
        public readonly List<string> Heard = [];

        [EventHandler(Event.Open)]
        protected virtual void Open(string name) => Heard.Add("open " + name);

        [EventHandler(Event.Close), EventHandler("back")]
        void Close() => Heard.Add("close");
    }

    sealed class CountingScreen
    {
        public int Sum;

        [EventHandler(Event.Open)]
        void Open(int number) => Sum += number;

        [EventHandler(Other.Open)]
        void Bad(Event unsupported) => Sum = -1;
    }

    [Fact]
    public void Events_reach_the_bound_receivers_only()
    {
        var screen = new Screen();
        dispatcher.Dispatch(Event.Open, "nobody");
        dispatcher.Bind(screen);
        dispatcher.Dispatch(Event.Open, "shop");
        dispatcher.Dispatch(Other.Open, "other");
        dispatcher.Dispatch("back", "ignored");
        dispatcher.Unbind(screen);
        dispatcher.Dispatch(Event.Close);

        Assert.Equal(["open shop", "close"], screen.Heard);
        Assert.Equal(0, dispatcher.CacheCount);
        Assert.Throws<ArgumentException>(() => dispatcher.Dispatch(5));
    }

    [Fact]
    public void A_handler_that_does_not_fit_is_reported_and_left_out()
    {
        var (screen, counting) = (new Screen(), new CountingScreen());
        dispatcher.Bind(screen);
        dispatcher.Bind(counting);
        dispatcher.Dispatch(Event.Open, "shop");
        Assert.Throws<InvalidCastException>(() => dispatcher.Dispatch(Event.Open, 3));

        Assert.Equal(["open shop"], screen.Heard);
        Assert.Equal(0, counting.Sum);
        Assert.Equal(2, faults.Count);
        Assert.Contains(faults, fault => fault.Contains("Enum型のパラメーターは未サポートです CountingScreen.Bad"));

        dispatcher.Unbind(screen);
        dispatcher.Bind(counting);
        dispatcher.Dispatch(Event.Open, 3);
        Assert.Equal(3, counting.Sum);
    }
}

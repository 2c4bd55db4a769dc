using Engine.UI;
using Vorneth;
using Vorneth.SimpleEvent;

namespace Game.Tests.Ui;

public class AppUIStackerTests
{
    readonly World world = new();
    readonly GameUIStacker stacker;

    public AppUIStackerTests()
    {
        var draft = SceneObject.DraftRect("stacker");
        draft.Add<GameUIStacker>().fader = SceneObject.Rect("dim", draft.Transform).Add<Image>();
        stacker = Template.From(draft).Instantiate<GameUIStacker>();
    }

    enum Event { Rain }

    sealed class Letter : AppStackableUIBase<AppUIStackerDefaultParam>
    {
        public static int Wet;

        [EventHandlerAttribute(Event.Rain)]
        public void OnRain() => Wet++;
    }

    Letter Open(bool isDim) => Open<Letter>(isDim);

    T Open<T>(bool isDim) where T : Component, new()
    {
        var letter = SceneObject.DraftRect("letter");
        letter.Add<T>();
        var loaded = Future.From(Template.From(letter));
        var push = stacker.Push<T>("letter", new AppUIStackerDefaultParam { enableFader = isDim, loadFunction = _ => loaded })!;
        // What is at hand is there with the tap itself.
        Assert.NotNull(stacker.Peek);
        Run();
        return push.Value;
    }

    void Run()
    {
        for (var i = 0; i < 15; i++)
            world.Step(1 / 30f);
    }

    string Order => string.Join(' ', stacker.Transform.Children.Where(child => child.Owner.ActiveSelf).Select(child => child.Owner.Name));

    [Fact]
    public void The_dimming_lies_behind_the_top_screen_that_wants_it()
    {
        Open(isDim: true);
        Assert.Equal("dim letter", Order);
        var second = Open(isDim: true);
        Assert.Equal("letter dim letter", Order);
        var isAnswered = false;
        second.OnEscape(() => isAnswered = true);
        Run();
        Assert.True(isAnswered);
        Assert.Equal("dim letter", Order);
        var plain = Open(isDim: false);
        Assert.Equal("letter letter", Order);
        Open(isDim: true);
        plain.OnEscape(null);
        Run();
        Assert.Equal("letter dim letter", Order);
        stacker.PopAll();
        Run();
        Assert.Equal("", Order);
    }

    [Fact]
    public void A_screen_that_leaves_closes_no_other_in_its_place()
    {
        var first = Open(isDim: false);
        // Another one is on its way while the player closes this one, twice.
        var draft = SceneObject.DraftRect("news");
        draft.Add<Desk>();
        var news = Future.From(Template.From(draft));
        stacker.Push<Desk>("news", new AppUIStackerDefaultParam { loadFunction = _ => news });
        first.OnEscape(null);
        first.OnEscape(null);
        Run();
        Assert.Equal("news", Order);
        Assert.True(stacker is { Count: 1, Peek: Desk });
    }

    public static TheoryData<string, int, Func<GameUIStacker, IFuture>> WaysToClose() => new()
    {
        { "one", 2, static stacker => stacker.Pop() },
        { "those above", 1, static stacker => stacker.PopTo<Desk>() },
        { "those above, together", 1, static stacker => stacker.PopTo<Desk>(new(isParallel: true, isTargetHide: false)) },
        { "all", 0, static stacker => stacker.PopAll() },
    };

    sealed class Desk : AppStackableUIBase<AppUIStackerDefaultParam>
    {
        [EventHandlerAttribute(Event.Rain)]
        public void OnRain() => Letter.Wet++;
    }

    [Theory, MemberData(nameof(WaysToClose))]
    public void Screens_that_have_closed_hear_nothing_more(string which, int left, Func<GameUIStacker, IFuture> close)
    {
        Open<Desk>(isDim: false);
        Open(isDim: false);
        Open(isDim: false);
        Letter.Wet = 0;
        stacker.Dispatch(Event.Rain);
        Assert.Equal(3, Letter.Wet);
        close(stacker);
        Run();
        stacker.Dispatch(Event.Rain);
        Assert.Equal((which, 3 + left, true), (which, Letter.Wet, stacker.IsEmptyQueue));
    }
}

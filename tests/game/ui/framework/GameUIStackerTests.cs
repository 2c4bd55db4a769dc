using Vorneth;
using Vorneth.SimpleEvent;

namespace Game.Tests.Ui;

public class GameUIStackerTests
{
    readonly World world = new();
    readonly GameUIStacker stacker;
    readonly SceneObject canvas;
    static readonly List<string> heard = [];

    public enum Event { Sun, Rain }

    sealed class Harbour : AppStackableUIBase<AppUIStackerDefaultParam>
    {
        [EventHandler(Event.Sun)]
        public void OnSun(string where) => heard.Add($"harbour {where}");
    }

    sealed class Bakery : AppStackableUIBase<AppUIStackerDefaultParam>
    {
        [EventHandler(Event.Sun)]
        public void OnSun(string where) => heard.Add($"bakery {where}");
    }

    public GameUIStackerTests()
    {
        heard.Clear();
        var draft = SceneObject.DraftRect("canvas");
        var hud = SceneObject.Rect("hud", draft.Transform);
        SceneObject.Rect("map", draft.Transform);
        SceneObject.Rect("screens", draft.Transform).Add<GameUIStacker>().topUI = hud.RectTransform;
        canvas = Template.From(draft).Instantiate();
        stacker = canvas.Find<GameUIStacker>()!;
    }

    void Open<T>(bool isForegroundTopUI = false) where T : Component
    {
        var draft = SceneObject.DraftRect("screen");
        draft.Add<T>();
        var loaded = new Future<Template>();
        loaded.Success(Template.From(draft));
        stacker.Push<T>("screen", new AppUIStackerDefaultParam { isForegroundTopUI = isForegroundTopUI, loadFunction = _ => loaded });
        Step();
    }

    void Step()
    {
        for (var i = 0; i < 10; i++)
            world.Step(1 / 30f);
    }

    [Fact]
    public void Events_reach_every_open_screen_that_answers_them()
    {
        Open<Harbour>();
        Open<Bakery>();
        stacker.Dispatch(Event.Sun, "above");
        stacker.Dispatch(Event.Rain);
        Assert.Equal(["harbour above", "bakery above"], heard);
        stacker.Pop();
        stacker.Dispatch(Event.Sun, "again");
        Step();
        stacker.Dispatch(Event.Sun, "still");
        Assert.Equal(["harbour again", "harbour still"], heard.Skip(2));
    }

    sealed class Marks : IWorldSpaceUI
    {
        public readonly List<bool> Told = [];
        public void OnStackChangedSystemGUI(bool isVisible) { }
        public void OnStackChangedGameUI(bool isVisible) => Told.Add(isVisible);
    }

    [Fact]
    public void Marks_on_the_island_come_back_when_the_only_screen_can_not_open()
    {
        Reports.Expect("Push screen");
        var marks = new Marks();
        ServiceLocator<IWorldSpaceUI>.Bind(marks);
        var missing = new Future<Template>();
        missing.Fail(new FileNotFoundException());
        stacker.Push<Harbour>("screen", new AppUIStackerDefaultParam { loadFunction = _ => missing });
        Step();
        Assert.Equal([false, true], marks.Told);
        ServiceLocator<IWorldSpaceUI>.Unbind(marks);
    }

    [Fact]
    public void The_header_lies_where_the_uppermost_screen_wants_it()
    {
        Open<Harbour>();
        Assert.Equal("hud map screens", Order());
        Open<Bakery>(isForegroundTopUI: true);
        Assert.Equal("map screens hud", Order());
        stacker.Pop();
        Step();
        Assert.Equal("hud map screens", Order());

        string Order() => string.Join(' ', canvas.Transform.Children.Select(child => child.Owner.Name));
    }
}

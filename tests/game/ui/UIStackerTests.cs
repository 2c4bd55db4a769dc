using System.Collections;
using Vorneth;
using Vorneth.CanvasUIExtension;

namespace Game.Tests.Ui;

public class UIStackerTests
{
    static readonly List<string> Log = [];

    readonly World world = new();
    readonly Hooked stacker = SceneObject.Rect("stacker").Add<Hooked>();

    public UIStackerTests()
    {
        Log.Clear();
        foreach (var type in new[] { typeof(Menu), typeof(Letter), typeof(Broken), typeof(Unwilling) })
        {
            var draft = SceneObject.DraftRect(type.Name);
            draft.Add(type);
            Assets.Provide(type.Name, Template.From(draft));
        }
    }

    sealed class Hooked : UIStacker
    {
        int begun;
        protected override IFuture OnBeginPush() => Cover(1);
        protected override IFuture OnEndPush() => Cover(-1);
        protected override IFuture OnBeginPop() => Cover(1);
        protected override IFuture OnEndPop() => Cover(-1);
        protected override void OnAbandoned() => begun--;

        public bool IsCovered => begun != 0;

        IFuture Cover(int by)
        {
            begun += by;
            return Done;
        }
    }

    abstract class Screen : StackableUIBase<UIStacker.DefaultParam>
    {
        public override void OnEscape(Action? onComplete) => onComplete?.Invoke();
        public override IEnumerator? OnOpen(UIStacker.DefaultParam? param) => Note("open");
        public override IEnumerator? OnShow() => Note("show");
        public override IEnumerator? OnHide() => Note("hide");
        public override IEnumerator? OnClose() => Note("close");

        IEnumerator? Note(string step)
        {
            Log.Add($"{GetType().Name} {step}");
            return null;
        }
    }

    sealed class Menu : Screen;

    sealed class Letter : Screen;

    sealed class Broken : Screen
    {
        public override IEnumerator? OnShow() => throw new InvalidDataException("torn");
    }

    sealed class Unwilling : Screen
    {
        public override void OnEscape(Action? onComplete)
        {
            Stacker!.Push<Letter>(nameof(Letter));
            onComplete?.Invoke();
        }
    }

    [Fact]
    public void A_screen_that_wants_to_stay_goes_with_its_reasons()
    {
        Wait(stacker.Push<Menu>(nameof(Menu))!);
        Wait(stacker.Push<Unwilling>(nameof(Unwilling))!);
        var leaving = stacker.Leave(stacker.Peek!, patience: 1);
        Wait(() => leaving.IsCompletedSuccessfully);
        Assert.True(stacker is { Count: 1, Peek: Menu });
    }

    void Step(int frames = 6)
    {
        for (var i = 0; i < frames; i++)
            world.Step(1 / 30f);
    }

    void Wait(IFuture future) => Wait(() => future.Completed);

    void Wait(Func<bool> isDone) => world.StepUntil(isDone);

    [Fact]
    public void Screens_cover_and_uncover_each_other()
    {
        Wait(stacker.Push<Menu>("Menu")!);
        Wait(stacker.Push<Letter>("Letter")!);
        var pop = stacker.Pop();
        Wait(pop);
        Assert.Equal(
            ["Menu open", "Menu show", "Menu hide", "Letter open", "Letter show", "Letter hide", "Letter close", "Menu show"],
            Log);
        Assert.IsType<Menu>(pop.Value);
        Assert.Equal(1, stacker.Count);
        Assert.False(stacker.IsCovered);
    }

    [Fact]
    public void A_second_push_is_refused_until_the_first_has_ended_but_an_open_waits()
    {
        var first = stacker.Push<Menu>("Menu")!;
        Assert.Null(stacker.Push<Letter>("Letter"));
        IFuture<Letter>? within = null;
        first.Observe(_ => within = stacker.Push<Letter>("Letter"));
        var (second, third) = (stacker.Open<Letter>("Letter"), stacker.Open<Menu>("Menu"));
        Wait(third);
        Assert.Null(within);
        Assert.True(second.Succeeded);
        Assert.Equal(3, stacker.Count);
        Step();
        Assert.NotNull(stacker.Push<Letter>("Letter"));
    }

    [Theory]
    [InlineData("Broken", typeof(InvalidDataException))]
    [InlineData("Missing", typeof(FileNotFoundException))]
    [InlineData("Missing", typeof(FileNotFoundException), true)]
    public void A_screen_that_fails_to_open_gives_way_to_the_one_below(string path, Type error, bool staysInView = false)
    {
        Reports.Expect($"Push {path}");
        Wait(stacker.Push<Menu>("Menu")!);
        var push = stacker.Push<Screen>(path, new UIStacker.DefaultParam { canHideAnimation = !staysInView })!;
        Wait(push);
        Assert.IsType(error, push.Error);
        Assert.IsType<Menu>(stacker.Peek);
        Assert.Equal("Menu show", Log[^1]);
        // Whatever it took while it opened, it gives back.
        Assert.Equal(Log.Contains($"{path} open"), Log.Contains($"{path} close"));
        Assert.False(stacker.IsCovered);
        Wait(stacker.Push<Letter>("Letter")!);
    }

    [Fact]
    public void Requests_end_with_their_stacker()
    {
        var (push, open, pop) = (stacker.Push<Menu>("Menu")!, stacker.Open<Letter>("Letter"), stacker.Pop());
        stacker.Owner.Destroy();
        Step(2);
        Assert.True(push.Failed && open.Failed && pop.Failed);
        Assert.False(stacker.IsCovered);
    }

    [Fact]
    public void Pop_to_finds_the_exact_screen()
    {
        Wait(stacker.Push<Menu>("Menu")!);
        Wait(stacker.Push<Letter>("Letter")!);
        Wait(stacker.Push<Letter>("Letter")!);
        var missing = stacker.PopTo<Broken>();
        Wait(missing);
        Assert.Equal($"{typeof(Broken).FullName}型のUIがPushされていません", missing.Error!.Message);

        var menu = stacker.PopTo<Menu>(new UIStacker.PopToParam(isParallel: true, isTargetHide: false));
        Wait(menu);
        Assert.Same(stacker.Peek, menu.Value);
        var nothing = stacker.PopTo<Menu>();
        Wait(nothing);
        Assert.Null(nothing.Value);
        Wait(stacker.PopAll());
        Assert.True(stacker.IsEmpty);
    }
}

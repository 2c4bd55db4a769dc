using Xunit;

namespace Engine.Tests;

/// <summary>The order and the conditions of the hooks, on which every component leans.</summary>
public sealed class LifecycleTests
{
    const float Frame = 1f / 30f;
    static readonly List<string> Log = [];
    readonly World world = new();

    public LifecycleTests() => Log.Clear();

    class Teller : Component
    {
        protected void Tell(string hook) => Log.Add($"{hook} {Owner.Name}");
        protected override void OnCreate() => Tell("create");
        protected override void OnEnable() => Tell("enable");
        protected override void OnDisable() => Tell("disable");
        protected override void OnStart() => Tell("start");
        protected override void OnUpdate() => Tell("update");
        protected override void OnLateUpdate() => Tell("late");
        protected override void OnDestroy() => Tell("destroy");
    }

    sealed class Adder : Component
    {
        protected override void OnUpdate()
        {
            if (Get<Teller>() is null)
                Owner.Add<Teller>();
        }
    }

    [FrameOrder(-5, Late = 5)]
    sealed class Early : Teller;

    sealed class Broken : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException("on purpose");
    }

    static void AssertLog(params string[] expected)
    {
        Assert.Equal(expected, Log);
        Log.Clear();
    }

    [Fact]
    public void Hooks_come_in_their_order()
    {
        var cat = new SceneObject("cat");
        cat.Add<Teller>();
        AssertLog("create cat", "enable cat");
        world.Step(Frame);
        AssertLog("start cat", "update cat", "late cat");
        world.Step(Frame);
        AssertLog("update cat", "late cat");
        cat.Destroy();
        AssertLog();
        world.Step(Frame);
        AssertLog("disable cat", "destroy cat");
    }

    [Fact]
    public void What_is_put_aside_reads_as_gone_and_ends_its_tasks_until_it_is_brought_back()
    {
        var house = new SceneObject("house");
        var cat = new SceneObject("cat", house.Transform).Add<Teller>();
        var life = cat.DestroyToken;
        house.PutAside();
        Assert.Equal((true, true, true), (house.IsGone, cat.IsGone, life.IsCancellationRequested));
        AssertLog("create cat", "enable cat", "disable cat");
        house.BringBack();
        Assert.Equal((false, false, false), (cat.IsGone, cat.DestroyToken.IsCancellationRequested, cat.ActiveAndEnabled));
        house.SetActive(true);
        AssertLog("enable cat");
        house.PutAside();
        house.Destroy();
        house.BringBack();
        Assert.True(cat.IsGone);
        world.Step(Frame);
        AssertLog("disable cat", "destroy cat");
    }

    [Fact]
    public void What_was_put_aside_is_destroyed_with_what_it_hangs_from()
    {
        var house = new SceneObject("house");
        var cat = new SceneObject("cat", house.Transform);
        cat.PutAside();
        house.Destroy();
        world.Step(Frame);
        cat.BringBack();
        Assert.True(cat.IsGone);
    }

    [Fact]
    public void What_is_added_during_an_update_starts_in_the_next_frame()
    {
        new SceneObject("cat").Add<Adder>();
        world.Step(Frame);
        AssertLog("create cat", "enable cat");
        world.Step(Frame);
        AssertLog("start cat", "update cat", "late cat");
    }

    [Fact]
    public void The_enable_hooks_follow_both_switches()
    {
        var house = new SceneObject("house");
        var cat = new SceneObject("cat", house.Transform);
        house.SetActive(false);
        var teller = cat.Add<Teller>();
        AssertLog("create cat");
        teller.Enabled = false;
        house.SetActive(true);
        world.Step(Frame);
        AssertLog();
        teller.Enabled = true;
        AssertLog("enable cat");
        house.SetActive(false);
        AssertLog("disable cat");
        world.Step(Frame);
        house.SetActive(true);
        world.Step(Frame);
        AssertLog("enable cat", "start cat", "update cat", "late cat");
        cat.Transform.SetParent(null);
        house.SetActive(false);
        AssertLog();
    }

    [Fact]
    public void Order_numbers_hold_whoever_came_first()
    {
        new SceneObject("plain").Add<Teller>();
        new SceneObject("early").Add<Early>();
        world.Step(Frame);
        Assert.Equal(["update early", "update plain", "late plain", "late early"], Log[^4..]);
    }

    [Fact]
    public void Those_who_stay_are_called_once_a_frame_however_many_leave()
    {
        var cats = Enumerable.Range(0, 100).Select(i => new SceneObject($"cat{i}")).ToArray();
        foreach (var cat in cats)
            cat.Add<Teller>();
        world.Step(Frame);
        foreach (var cat in cats[..90])
            cat.DestroyNow();
        world.Step(Frame);
        cats[95].SetActive(false);
        Log.Clear();
        world.Step(Frame);
        int[] staying = [90, 91, 92, 93, 94, 96, 97, 98, 99];
        AssertLog([.. staying.Select(i => $"update cat{i}"), .. staying.Select(i => $"late cat{i}")]);
    }

    [Fact]
    public void A_destroyed_tree_reads_as_gone_at_once_and_ends_from_the_top()
    {
        var house = new SceneObject("house");
        var cat = new SceneObject("cat", house.Transform);
        var (atHouse, atCat) = (house.Add<Teller>(), cat.Add<Teller>());
        var token = atCat.DestroyToken;
        Log.Clear();
        house.Destroy();
        Assert.False(house.IsAlive() || cat.IsAlive() || atHouse.IsAlive() || atCat.IsAlive());
        Assert.Null(world.FindByName("cat", inactive: true));
        world.Step(Frame);
        AssertLog("disable house", "disable cat", "destroy house", "destroy cat");
        Assert.True(token.IsCancellationRequested);
        Assert.Empty(world.Roots);
    }

    [Fact]
    public void DestroyNow_is_over_when_it_returns()
    {
        var cat = new SceneObject("cat");
        var teller = cat.Add<Teller>();
        teller.DestroyNow();
        AssertLog("create cat", "enable cat", "disable cat", "destroy cat");
        Assert.True(cat.IsAlive());
        Assert.Null(cat.Get<Teller>());
        cat.Add<Teller>();
        cat.Destroy();
        cat.DestroyNow();
        AssertLog("create cat", "enable cat", "disable cat", "destroy cat");
        world.Step(Frame);
        AssertLog();
    }

    [Fact]
    public void A_fault_costs_its_own_hook_only_and_names_the_object()
    {
        using var reports = new Hearing();
        new SceneObject("bad", new SceneObject("house").Transform).Add<Broken>();
        new SceneObject("cat").Add<Teller>();
        world.Step(Frame);
        Assert.Contains("late cat", Log);
        Assert.Contains("house/bad", Assert.Single(reports));
    }

    [Fact]
    public void Searches_go_depth_first_and_skip_the_inactive_unless_asked()
    {
        var top = new SceneObject("top");
        var first = new SceneObject("branch", top.Transform);
        var deep = new SceneObject("leaf", first.Transform).Add<Teller>();
        var second = new SceneObject("leaf", top.Transform).Add<Teller>();
        Assert.Equal([deep, second], top.FindAll<Teller>());
        Assert.Same(deep.Owner, top.FindByName("leaf"));
        Assert.Same(deep.Owner, top.FindPath("branch/leaf"));
        first.SetActive(false);
        Assert.Same(second, top.Find<Teller>());
        Assert.Same(deep, top.Find<Teller>(inactive: true));
        first.Destroy();
        Assert.Same(second, top.Find<Teller>(inactive: true));
        Assert.Null(top.FindPath("branch"));
    }

    [Fact]
    public void The_others_go_on_after_many_have_left()
    {
        var cats = Enumerable.Range(0, 100).Select(i => new SceneObject($"{i}")).ToArray();
        foreach (var cat in cats)
            cat.Add<Teller>();
        world.Step(Frame);
        foreach (var cat in cats[..98])
            cat.Destroy();
        world.Step(Frame);
        Log.Clear();
        world.Step(Frame);
        cats[98].Destroy();
        world.Step(Frame);
        AssertLog("update 98", "update 99", "late 98", "late 99", "update 99", "late 99", "disable 98", "destroy 98");
    }
}

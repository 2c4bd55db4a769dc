using System.Collections;
using Xunit;

namespace Engine.Tests;

/// <summary>Hooks that move, switch and destroy what is being created, enabled or destroyed around them.</summary>
public sealed class UnrulyHookTests
{
    readonly World world = new();

    /// <summary>Does something in one of its hooks, chosen by the object's name, and counts them all.</summary>
    sealed class Rascal : Component
    {
        public static readonly Dictionary<string, Action<Rascal>> Deeds = [];
        public static readonly List<string> Log = [];

        void Tell(string hook)
        {
            Log.Add($"{hook} {Owner.Name}");
            if (Deeds.TryGetValue($"{hook} {Owner.Name}", out var deed))
                deed(this);
        }

        protected override void OnCreate() => Tell("create");
        protected override void OnEnable() => Tell("enable");
        protected override void OnDisable() => Tell("disable");
        protected override void OnDestroy() => Tell("destroy");
    }

    public UnrulyHookTests()
    {
        Rascal.Deeds.Clear();
        Rascal.Log.Clear();
    }

    /// <summary>A house with three cats, each with a component.</summary>
    static Template House()
    {
        var house = SceneObject.Draft("house");
        house.Add<Rascal>();
        foreach (var name in (string[])["a", "b", "c"])
            new SceneObject(name, house.Transform).Add<Rascal>();
        return Template.From(house);
    }

    static string[] Sorted(string hook) => [.. Rascal.Log.Where(line => line.StartsWith(hook)).Order()];

    public static TheoryData<string, Action<Component>> Deeds => new()
    {
        { "create a", cat => cat.Transform.SetAsLastSibling() },
        { "enable a", cat => cat.Transform.SetAsLastSibling() },
        { "create house", house => house.Owner.FindByName("b")!.Transform.SetParent(null) },
        { "create b", cat => cat.Transform.SetParent(null) },
        { "enable b", cat => cat.Transform.SetParent(null) },
        { "create b", cat => (cat.Enabled, cat.Enabled) = (false, true) },
        { "create b", cat => { cat.Transform.Parent!.Owner.SetActive(false); cat.Transform.Parent!.Owner.SetActive(true); } },
    };

    [Theory]
    [MemberData(nameof(Deeds))]
    public void All_are_created_then_enabled_once_wherever_a_hook_puts_them(string when, Action<Component> deed)
    {
        Rascal.Deeds[when] = deed;
        House().Instantiate();
        Assert.Equal(["create a", "create b", "create c", "create house"], Rascal.Log[..4].Order());
        Assert.Equal(["enable a", "enable b", "enable c", "enable house"], Rascal.Log[4..].Order());
    }

    [Fact]
    public void The_whole_tree_is_active_and_can_be_searched_while_it_is_created()
    {
        var steps = 0;
        Rascal.Deeds["create house"] = house =>
        {
            Assert.NotNull(house.Owner.FindByName("c", inactive: false));
            Assert.False(house.StartRoutine(Steps()).Done);
        };
        House().Instantiate();
        world.Step(0.1f);
        Assert.Equal(2, steps);

        IEnumerator Steps()
        {
            steps++;
            yield return null;
            steps++;
        }
    }

    [Fact]
    public void Switching_reaches_everybody_though_the_order_changes_meanwhile()
    {
        var house = House().Instantiate();
        Rascal.Log.Clear();
        Rascal.Deeds["disable a"] = Rascal.Deeds["enable b"] = cat => cat.Transform.SetAsLastSibling();
        house.SetActive(false);
        Assert.Equal(4, Sorted("disable").Length);
        house.SetActive(true);
        Assert.Equal(["enable a", "enable b", "enable c", "enable house"], Sorted("enable"));
    }

    [Fact]
    public void Nobody_leaves_a_destroyed_tree_and_whoever_comes_goes_with_it()
    {
        var (house, guest) = (House().Instantiate(), new SceneObject("guest").Add<Rascal>());
        var cat = house.FindByName("a")!;
        house.Destroy();
        cat.Transform.SetParent(null);
        guest.Transform.SetParent(house.Transform);
        var late = new SceneObject("late", house.Transform).Add<Rascal>();
        var more = house.Add<Rascal>();
        Assert.False(guest.IsAlive() || late.IsAlive() || late.Owner.IsAlive() || more.IsAlive());
        world.Step(0.1f);
        Assert.Equal(["destroy a", "destroy b", "destroy c", "destroy guest", "destroy house"], Sorted("destroy"));
        Assert.Empty(world.Roots);
        Rascal.Log.Clear();
        Assert.False(cat.Add<Rascal>().IsAlive() || House().Instantiate(house.Transform).IsAlive());
        Assert.Empty(Rascal.Log);
    }

    [Fact]
    public void A_second_one_of_its_kind_may_end_itself_while_it_is_created()
    {
        Rascal.Deeds["create house"] = house => house.Owner.Destroy();
        Assert.False(House().Instantiate().IsAlive());
        Rascal.Deeds["create house"] = house => house.Owner.DestroyNow();
        Assert.False(House().Instantiate().IsAlive());
        world.Step(0.1f);
        Assert.Equal(["create house", "create house", "destroy house", "destroy house"], Rascal.Log.Order());
        Assert.Empty(world.Roots);
    }
}

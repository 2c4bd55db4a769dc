using Vorneth;

namespace Game.Tests.Foundation;

public class SingletonTests
{
    readonly World world = new();

    sealed class Harbour : Singleton<Harbour>, IHarbour
    {
        public static readonly List<string> Calls = [];
        protected override void Init() => Calls.Add("init " + Owner.Name);
        protected override void OnRelease() => Calls.Add("release " + Owner.Name);
    }

    interface IHarbour;

    public SingletonTests() => Harbour.Calls.Clear();

    [Fact]
    public void Only_the_first_living_component_registers()
    {
        var first = new SceneObject("first").Add<Harbour>();
        var second = new SceneObject("second").Add<Harbour>();
        Assert.Same(first, Harbour.I);

        second.Owner.DestroyNow();
        Assert.True(Harbour.IsValid);

        Harbour.Release();
        Assert.False(Harbour.IsValid);
        var third = new SceneObject("third").Add<Harbour>();
        world.Step(0.1f);

        Assert.Same(third, Harbour.I);
        Assert.Equal(["init first", "release second", "init third", "release first"], Harbour.Calls);
    }

    [Fact]
    public void A_provider_serves_until_its_object_goes_unless_another_took_over()
    {
        var old = new SceneObject().Add<Harbour>();
        var current = new SceneObject().Add<Harbour>();
        ServiceLocator<IHarbour>.Provide(old);
        ServiceLocator<IHarbour>.Provide(current);

        old.Owner.DestroyNow();
        Assert.Same(current, ServiceLocator<IHarbour>.Instance);
        current.Owner.DestroyNow();
        Assert.Null(ServiceLocator<IHarbour>.Instance);
    }
}

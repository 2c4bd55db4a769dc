using Vorneth;

namespace Game.Tests.Foundation;

public class SceneObjectPoolTests
{
    readonly World world = new();

    sealed class Balloon : Component, IPoolBehaviour
    {
        public readonly List<string> Calls = [];
        public int Id => Owner.Id;
        void IPoolBehaviour.OnCreate() => Calls.Add("create");
        void IPoolBehaviour.OnRent() => Calls.Add("rent");
        void IPoolBehaviour.OnReturned() => Calls.Add("return");
    }

    [Fact]
    public void Copies_are_reused_and_never_exceed_the_maximum()
    {
        var root = new SceneObject("pool").Transform;
        var template = new SceneObject("balloon");
        var pool = new SceneObjectPool<int, Balloon>(root, minCount: 1, maxCount: 2);
        pool.Add(1, template);
        Assert.Equal(1, root.ChildCount);
        Assert.False(root.Child(0).Owner.ActiveSelf);

        var (first, second) = (pool.Rent(1)!, pool.Rent(1)!);
        Assert.Null(pool.Rent(1));
        Assert.Null(pool.Rent(2));

        Assert.True(pool.Return(first));
        Assert.False(pool.Return(first));
        Assert.True(pool.Return(second));
        Assert.Same(second, pool.Rent(1));
        Assert.Equal(["create", "rent", "return", "rent"], second.Calls);

        pool.Remove(1);
        world.Step(0.1f);
        Assert.Equal("return", second.Calls[^1]);
        Assert.Equal(0, root.ChildCount);
    }
}

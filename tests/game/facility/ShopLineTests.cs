using Game.Tests.Characters;

namespace Game.Tests.Facilities;

public sealed class ShopLineTests : IDisposable
{
    readonly Village village = new();
    readonly Transform root = new SceneObject("line").Transform;

    public void Dispose() => village.Dispose();

    PlayerMewkin Somebody(int x)
    {
        var mewkin = Doll.Bare.Instantiate(village.Meadow.Manager.CachedTransform).Add<PlayerMewkin>();
        mewkin.SetUp(village.Meadow[x, 0]);
        return mewkin;
    }

    OutLineControl Line(int places)
    {
        for (var i = 0; i < places; i++)
            new SceneObject($"{i}", root).Transform.LocalPosition = new System.Numerics.Vector3(-i, 0, 0);
        var line = new OutLineControl { m_LocatorsRoot = root };
        line.Init();
        return line;
    }

    [Fact]
    public void Whoever_has_arrived_keeps_the_place_and_of_the_others_the_nearest_comes_next()
    {
        var line = Line(3);
        var near = Somebody(1);
        var far = Somebody(3);
        var late = Somebody(2);
        Assert.True(line.Join(far));
        line.Arrived(far);
        Assert.True(line.Join(late) && line.Join(near));
        Assert.Equal([0, 1, 2], [line.IndexAt(far), line.IndexAt(near), line.IndexAt(late)]);
        Assert.False(line.Join(Somebody(0)));
        Assert.Same(root.Child(2), line.Get(late, 5));
        line.Leave(far);
        Assert.True(line.IsInServiceOf(near) && !far.IsExistLocator);
    }

    [Fact]
    public void At_places_that_stay_the_same_the_nearest_is_first_even_if_it_comes_last()
    {
        Line(2);
        var (line, far, near) = (new LineLocator([.. root.Children]), Somebody(3), Somebody(1));
        Assert.True(line.Join(far) && line.Join(near));
        Assert.True(line.IsInServiceOf(near) && line.Get(far, 0) == root.Child(1) && !far.IsExistLocator);
        Assert.False(line.Join(Somebody(0)));
    }

    [Fact]
    public void At_a_single_place_there_is_room_for_all_and_without_any_for_nobody()
    {
        var alone = Line(0);
        Assert.True(alone.Join(Somebody(0)) && alone.Join(Somebody(1)));
        var nowhere = new OutLineControl();
        nowhere.Init();
        Assert.False(nowhere.Join(Somebody(2)));
    }
}

using System.Numerics;
using Engine.Physics;

namespace Game.Tests.Field;

/// <summary>What Mewkins meet at: it comes with them, and goes with them.</summary>
public sealed class GatheringTests : IDisposable
{
    const int Rug = 9000;

    readonly Island island = new();

    public GatheringTests()
    {
        island.Enter();
        var rug = SceneObject.Draft("rug");
        rug.Add<CommunicationControl>();
        rug.Add<BoxCollider>();
        rug.Add<DecoPlayable>().slotInfos = [new() { EntryPoint = rug.Transform, AI = new CommonRootStateMachine() }];
        _ = new SceneObject(ObjectBase.ModelPrefix + "rug", rug.Transform);
        DecoManager.I.CacheDecoTemplate(Rug, Template.From(rug));
    }

    public void Dispose() => island.Dispose();

    ParkControl Park => island.Area.GetParkAll()[0];

    CommunicationControl PutUp(int x, int y)
        => DecoManager.I.PutUpGathering(Park, Rug, new(x, y), DecoManager.DirectionType.Forward);

    [Fact]
    public void The_next_who_meet_find_nothing_of_those_before()
    {
        var first = PutUp(4, 4);
        var (place, playable) = (first.CachedTransform.Position, first.Playable!);
        playable.PublicBlackboard!.Set("Fish", 3);
        first.SetColor(ObjectBase.TapDownColor);
        first.Hide(isImmediate: true);
        // It is taken down while it still falls into its place.
        first.PlayBuildAnimation();
        island.Step();
        first.Abort(needWarp: false);
        DecoManager.I.TakeDown(first);
        Assert.False(first.IsAlive());
        Assert.Null(Park.Grid[4, 4]!.UseDeco);
        island.Step();

        var next = PutUp(8, 8);
        island.Step();
        Assert.Same(first, next);
        Assert.Equal((true, true, true, false, false), (next.IsAlive(), next.IsShow, next.CanJoin, next.IsAbort, next.IsMax));
        Assert.Equal((Vector3.Zero, Vector3.One), (next.Model.LocalPosition, next.Model.LocalScale));
        Assert.Equal(0, playable.PublicBlackboard!.Get<int>("Fish"));
        Assert.NotEqual(place, next.CachedTransform.Position);
        Assert.Same(next, Park.Grid[8, 8]!.UseDeco);
        Assert.NotSame(next, PutUp(12, 4));
    }
}

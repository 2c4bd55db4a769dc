using Game.Tests.Characters;
using Mewkin2.Net;

namespace Game.Tests.Field;

/// <summary>Somebody whom everyone knows has a spot in a park.</summary>
public sealed class InhabitantTests : IDisposable
{
    static readonly PositionInfo Spot = new() { PosX = 4, PosY = 6, Direction = 0, ParkId = Island.ParkId, UserAreaPositionId = "spot" };

    readonly Island island = new();
    readonly UniqueNPC mayor;

    public InhabitantTests()
    {
        island.Data.Npc.Save([new Npc { NpcId = 18, Name = "Mayor" }]);
        island.Enter();
        var manager = new SceneObject("characters").Add<CharaManager>();
        island.Step();
        island.Shelf[CharaResourceHolder.AssetPath] = new CharaResourceHolder();
        manager.StartRoutine(manager.LoadResourceHolder());
        mayor = Doll.Bare.Instantiate(manager.CachedTransform).Add<UniqueNPC>();
        mayor.SetUpId(18);
        Steps(3);
    }

    public void Dispose() => island.Dispose();

    void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            island.Step();
    }

    [Fact]
    public void He_waits_out_of_sight_until_he_has_a_spot_and_goes_back_there()
    {
        Assert.Equal((UniqueNPC.PositionStandby, false), (mayor.CachedTransform.Position, mayor.IsCalled));
        mayor.OnBuildEditParam(Spot, isNotSetup: false);
        Steps(3);
        var home = mayor.CachedTransform.Position;
        Assert.True(home.Y > -1 && mayor.IsCalled);
        Assert.Same(mayor, island.Area.GetPark(Island.ParkId)!.Grid.Get(new(5, 7))!.UseDeco);
        mayor.ShowToTransform(new System.Numerics.Vector3(1, 2, 3));
        mayor.Return();
        Assert.Equal((UniqueNPC.PositionStandby, false), (mayor.CachedTransform.Position, mayor.IsCalled));
        mayor.ResetPosition();
        Assert.Equal((home, true), (mayor.CachedTransform.Position, mayor.IsCalled));
    }

    [Fact]
    public void The_server_hears_where_the_player_puts_him()
    {
        mayor.OnBuildEditParam(Spot, isNotSetup: false);
        Steps(3);
        island.Asked.Clear();
        island.Await(mayor.SavePosition(new PositionInfo { PosX = 4, PosY = 6, Direction = 0, ParkId = Island.ParkId }));
        Assert.Empty(island.Asked);
        var home = mayor.CachedTransform.Position;
        var to = new PositionInfo { PosX = 8, PosY = 2, Direction = 90, ParkId = Island.ParkId };
        // It refuses, and he is back; then it agrees.
        mayor.EditParam!.Move(mayor.EditParam.Park, to.Point);
        island.Await(mayor.SavePosition(to));
        Assert.Equal((home, Spot), (mayor.CachedTransform.Position, mayor.PositionInfo));
        island.IsWilling = true;
        island.Await(mayor.SavePosition(to));
        var told = Assert.IsType<NpcMoveRequest>(island.Asked[^1]);
        Assert.Equal((18, "spot", Spot, to), (told.NpcId, told.PositionInfo.UserAreaPositionId, told.PositionInfoFrom, mayor.PositionInfo));
    }
}

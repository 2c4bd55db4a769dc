using System.Numerics;
using Engine.Physics;
using Mewkin2.Net;

namespace Game.Tests.Field;

/// <summary>Houses in a park, as the server has them.</summary>
public sealed class HouseTests : IDisposable
{
    const int Bakery = 1001, Ruin = 1002;

    readonly Island island = new();
    readonly FacilityManager manager = new SceneObject("houses").Add<FacilityManager>();

    public void Dispose() => island.Dispose();

    /// <summary>What lies on the shelf can be put up.</summary>
    void Own(string id, int kind, int x)
    {
        island.Data.Facility.Save(
            new Facility { FacilityId = kind, AssetPrefixId = kind, ObjectSize = new ObjectSize { X = 4, Y = 4 } }, true);
        island.Data.UserFacility.Save(new UserFacility { UserFacilityId = id, FacilityId = kind, AreaId = Island.AreaId }, true);
        island.Top!.FacilityPositionInfo =
        [
            .. island.Top.FacilityPositionInfo ?? [],
            new UserFacilityPosition
            {
                UserFacilityId = id,
                PositionInfo = [new PositionInfo { PosX = x, PosY = 2, ParkId = Island.ParkId }],
            },
        ];
    }

    FacilityControl PutUp()
    {
        var house = SceneObject.Draft("bakery");
        house.Add<FacilityControl>();
        house.Add<BoxCollider>().Size = Vector3.One;
        island.Shelf["facility/fct_100100"] = Template.From(house);
        island.Enter();
        island.Await(manager.CreateCurrentAreaFacilities(default));
        return Assert.Single(manager.FacilityList);
    }

    [Fact]
    public void One_that_is_missing_keeps_nobody_from_coming()
    {
        Reports.Expect("facility/fct_");
        Own("ruin", Ruin, 2);
        Own("bakery", Bakery, 8);
        Assert.Equal("bakery", PutUp().GetUserFacilityId);
        Assert.True(manager.IsCompleteCreateFacilities);
    }

    [Fact]
    public void A_move_that_the_server_refuses_is_undone()
    {
        Own("bakery", Bakery, 2);
        var house = PutUp();
        var (home, to) = (house.CachedTransform.Position, new PositionInfo { PosX = 10, PosY = 8, ParkId = Island.ParkId });
        house.EditParam!.Move(house.PlacementPark!, to.Point);
        island.Await(house.SavePosition(to));
        Assert.Equal((home, 2), (house.CachedTransform.Position, house.PositionInfo!.PosX));
        island.IsWilling = true;
        house.EditParam.Move(house.PlacementPark!, to.Point);
        island.Await(house.SavePosition(to));
        Assert.NotEqual(home, house.CachedTransform.Position);
        Assert.Equal(to, house.PositionInfo);
    }

    [Fact]
    public void A_roof_that_is_lifted_while_it_comes_down_stays_up()
    {
        Own("bakery", Bakery, 2);
        var house = PutUp();
        var roof = new FacilityUpper(house, [new SceneObject("upper", house.CachedTransform).Transform]);
        foreach (var (move, frames) in new (Action, int)[] { (roof.Up, 20), (roof.Down, 5), (roof.Up, 20) })
        {
            move();
            for (var frame = 0; frame < frames; frame++)
                island.Step();
        }
        Assert.True(roof.IsUp);
    }
}

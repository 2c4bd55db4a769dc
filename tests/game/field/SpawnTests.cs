using System.Numerics;
using Engine.Rendering;
using Game.Tests.Characters;
using Mewkin2.Net;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalConditions;

namespace Game.Tests.Field;

/// <summary>Small things that turn up on the parks.</summary>
public sealed class SpawnTests : IDisposable
{
    readonly Island island = new();
    readonly FieldSpawnObjectController finds;

    public SpawnTests()
    {
        island.Data.UserUnlockedGameFeature.Save([new UserUnlockedGameFeature { GameFeature = (int)GameFeature.SpawnObject }]);
        island.Data.SpawnObject.Save([new SpawnObject(
            1, "flower", maxTapCount: 2, expPerTap: 1, isLarge: false,
            tapCountForReward: 2) { RewardAmountWeights = [new() { Weight = 1, Value = 5 }] }]);
        island.Data.UserSpawnObjectRule.Save([new UserSpawnObjectRule
        {
            AreaId = Island.AreaId,
            SpawnIntervalWeights = Always(10),
            SpawnCountWeights = Always(3),
            SpawnObjectIdWeights = Always(1),
            TapSecondsWeights = Always(8),
        }]);
        island.Shelf["event/flower"] = Flower();
        island.PutDeco(1, 4, 6);
        island.Shelf["deco/dec_000001"] = Island.House("dec_000001");
        island.Enter();
        finds = new FieldSpawnObjectController(island.Field);
        finds.Init();
    }

    static WeightValuePair[] Always(int value) => [new() { Weight = 1, Value = value }];

    /// <summary>Its script ends when it was picked, or when its time is over.</summary>
    static Template Flower()
    {
        var (stand, gone) = (new StateParam { Name = "stand", IsStartState = true }, new StateParam { Name = "gone", IsExitState = true });
        stand.Transitions = [.. ((string[])["IsHitEnd", "IsEnd"])
            .Select(key => new TransitionParam(gone, new BoolConditionParam { Overridables = [new OverridableEntry("Condition", key)] }))];
        var flower = SceneObject.Draft("flower");
        Doll.AddPart(flower.Transform, "petals");
        flower.Add<FieldSpawnObject>().aiData = new CommonRootStateMachine { States = [stand, gone] };
        return Template.From(flower);
    }

    public void Dispose()
    {
        finds.Release();
        island.Dispose();
    }

    void Pass(float seconds)
    {
        for (var time = 0f; time < seconds; time += 1 / 30f)
        {
            finds.Update();
            island.Step();
        }
    }

    [Fact]
    public void They_come_in_waves_to_cells_where_nothing_stands_and_stay_behind_when_the_player_travels()
    {
        Assert.DoesNotContain(finds.GetFreePositionInfo(), place => place.Point == new Vector2Int(4, 6));
        Pass(10.5f);
        var first = finds.FieldSpawns.ToArray();
        Assert.Equal(3, first.Select(find => find.PositionInfo.Point).Distinct().Count());
        // What is put there may cover but a corner of a find.
        var corner = first[0].PositionInfo.Point + new Vector2Int(1, 1);
        finds.RemoveAreaSpawns(new PositionInfo(corner, 0, first[0].PositionInfo.ParkId), new Vector2Int(1, 1));
        Assert.Equal(2, finds.FieldSpawns.Count);
        Pass(10.5f);
        Assert.Equal(5, finds.FieldSpawns.Select(find => find.PositionInfo.Point).Distinct().Count());
        finds.OnStartMoveArea();
        Assert.Empty(finds.FieldSpawns);
    }

    [Fact]
    public void Taps_that_the_server_did_not_hear_are_told_again()
    {
        Pass(10.5f);
        var find = finds.FieldSpawns[0];
        find.Tap();
        Assert.True(find.IsAlive() && find.AddTapCount == 1);
        find.Tap();
        Pass(1);
        Assert.False(find.IsAlive());
        Assert.Single(Told());
        island.IsWilling = true;
        Pass(12);
        Assert.Equal([2, 2], Told().Select(taps => taps.TapCount));
        Assert.Single(Told().Select(taps => taps.SpawnObjectInstanceId).Distinct());
        Pass(12);
        Assert.Equal(2, Told().Length);
    }

    [Fact]
    public void What_was_taken_comes_back_as_another_one_that_nobody_has_touched()
    {
        Pass(10.5f);
        var first = finds.FieldSpawns[0];
        var hash = first.Hash;
        first.SetColor(ObjectBase.TapDownColor);
        first.Tap();
        first.Tap();
        Pass(1);
        Assert.DoesNotContain(first, finds.FieldSpawns);
        Pass(9);
        Assert.Contains(first, finds.FieldSpawns);
        Assert.True(first.IsAlive() && first.Owner.Active);
        Assert.NotEqual(hash, first.Hash);
        var cell = island.Field.CurrentArea!.GetPark(first.PositionInfo.ParkId)!.Grid.Get(first.PositionInfo.Point)!;
        Assert.InRange(Vector3.Distance(cell.WorldPos, first.CachedTransform.Position), 0f, 0.5f);
        Assert.Equal((0, 0, null, false), (first.AddTapCount, first.TapCount, first.TapStartAt, first.IsThrowedReward));
        Pass(1);
        Assert.Contains(first, finds.FieldSpawns);
        Assert.Equal(new Color(1, 1, 1), first.Renderers[0].Materials[0]!.GetColor(Shader.Id("_Color")));
        first.Tap();
        first.Tap();
        Pass(1);
        Assert.False(first.IsAlive());
        Assert.Equal(2, Told().Select(taps => taps.SpawnObjectInstanceId).Distinct().Count());
    }

    [Fact]
    public void A_screen_that_opens_while_they_fade_in_leaves_none_of_them_faint()
    {
        Pass(10.1f);
        var find = finds.FieldSpawns[0];
        find.RegistOverrideVanishObject(find.Owner, 0, 0);
        find.RegistOverrideVanishObject(find.Owner, 1, 0.5f);
        Pass(0.2f);
        finds.HideAll();
        Pass(1);
        finds.ShowAll();
        Pass(1);
        Assert.Equal(1f, find.Renderers[0].Materials[0]!.GetColor(Shader.Id("_Color")).A);
    }

    SpawnObjectTapRequest[] Told() => [.. island.Asked.OfType<SpawnObjectTapRequest>()];
}

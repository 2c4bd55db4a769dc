using System.Numerics;

namespace Journeys.Tests;

/// <summary>Some minutes inside the houses, in fast motion.</summary>
public sealed class HouseLifeTests : IDisposable
{
    /// <summary>From a house's middle to its walls, and between two bellies.</summary>
    const float Room = 1.45f, Company = 0.42f;

    readonly ShowStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>Each shows its own house, with others around it.</summary>
    [Theory]
    [InlineData("house-view")]
    [InlineData("house-mill")]
    [InlineData("house-milk")]
    [InlineData("house-honey")]
    [InlineData("house-eggs")]
    [InlineData("house-yarn")]
    public void Everybody_goes_about_its_work_without_bumping_into_walls_or_colleagues(string name)
    {
        stage.Open(name);
        var houses = FacilityManager.I.FacilityList;
        Assert.All(houses, house => Assert.True(house.GetMewkinWaitPoint() is not null, $"nobody can wait at {house.Owner.Name}"));
        var busy = new Dictionary<PlayerMewkin, int>();
        for (var frame = 0; frame < 30 * 100; frame++)
        {
            ShowStage.Step();
            foreach (var house in houses)
                Look(house, [.. house.MewkinWorks.OfType<MewkinWork>().Select(work => work.Worker)], busy);
        }
        Assert.NotEmpty(busy);
        Assert.All(
            busy,
            way => Assert.True(way.Value > 0, $"{way.Key.Work?.Facility.Owner.Name}: {way.Key.Work?.Slot} has never done a thing"));
    }

    [Fact]
    public void Who_steps_out_for_some_air_takes_the_light_of_the_day()
    {
        stage.Open("house-buns");
        var cooks = FacilityManager.I.GetFacilityByFacilityId(1101)!.MewkinWorks.Select(static work => work!.Worker.Model).ToArray();
        var lights = new HashSet<CharaModelControl.MaterialPropertyType>();
        for (var frame = 0; frame < 30 * 300 && lights.Count < 3; frame++)
        {
            ShowStage.Step();
            foreach (var cook in cooks)
                lights.Add(cook.PropertyType);
        }
        Assert.Equal([
            CharaModelControl.MaterialPropertyType.Default, CharaModelControl.MaterialPropertyType.Indoor,
            CharaModelControl.MaterialPropertyType.Mixed,
        ], lights.Order());
    }

    [Fact]
    public void A_town_at_work_leaves_hardly_any_garbage()
    {
        const int frames = 30 * 60 * 3;
        stage.Open("bench-houses");
        for (var i = 0; i < frames; i++)
            ShowStage.Step();
        var garbage = 0L;
        for (var i = 0; i < frames; i++)
        {
            Elsewhere.LetCatchUp();
            var before = GC.GetAllocatedBytesForCurrentThread();
            World.Current.Step(1 / 30f);
            // More at once is something that was loaded, or somebody who came along.
            if (GC.GetAllocatedBytesForCurrentThread() - before is var bytes && bytes < 10_000)
                garbage += bytes;
        }
        Assert.InRange(garbage / frames, 0, 110);
    }

    static void Look(FacilityControl house, PlayerMewkin[] workers, Dictionary<PlayerMewkin, int> busy)
    {
        foreach (var worker in workers)
        {
            var at = house.CachedTransform.InverseTransformPoint(worker.CachedTransform.Position);
            Assert.True(Math.Abs(at.X) < Room && Math.Abs(at.Z) < Room, $"{house.Owner.Name}: somebody stands outside at {at}");
            busy[worker] = busy.GetValueOrDefault(worker) + (worker.Director is { IsPlaying: true } ? 1 : 0);
            foreach (var other in workers)
                if (other != worker)
                    Assert.True(
                        Vector3.Distance(worker.CachedTransform.Position, other.CachedTransform.Position) > Company,
                        $"{house.Owner.Name}: two meet at {at}");
        }
    }
}

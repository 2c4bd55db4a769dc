namespace Server.Tests;

/// <summary>Somebody plays for an hour, keenly: looks every few seconds, later a little less, and does whatever is possible.</summary>
public sealed class FirstHourTests(ITestOutputHelper output)
{
    sealed class KeenPlayer(Settled island)
    {
        int place;

        int NextPlace => place++ % 20;

        Player Player => island.Player;

        public void Look()
        {
            foreach (var run in Player.Runs.Where(run => island.Clock.HasPassed(run.CreationEndDate)).ToArray())
                new Production(Player).Collect([
                    new CollectData { UserFacilityId = run.UserFacilityId, UserFacilityCreationIds = [run.UserFacilityCreationId] },
                ]);
            foreach (var mission in Player.Missions.Where(mission => mission.Status == UserMissionStatus.Achieved).ToArray())
                Player.MissionBoard.Receive($"{mission.MissionId}");
            foreach (var owned in Player.Possessions.Where(owned => owned.BuildCount < owned.PossessionCount).ToArray())
                Build(owned.FacilityId);
            // A site comes first: nothing else gets its materials.
            var sites = Player.Facilities.Where(IsSite).ToArray();
            foreach (var facility in sites.Length > 0 ? sites : Player.Facilities.ToArray())
                Try(() => Improve(facility));
            new Field(Player).SetUp(101, [Settled.At(NextPlace, 1)]);
            new Wastelands(Player).Grow(101, [Settled.At(NextPlace, 1)]);
            foreach (var weed in new Wastelands(Player).WeedsOf(101))
                Try(() => new Wastelands(Player).Weed(101, weed.PositionInfo));
            foreach (var facility in Player.Facilities.ToArray())
                Work(facility);
        }

        /// <summary>A house is worth more to this player than benches and flowers.</summary>
        void Build(int facilityId)
        {
            if (island.RoomFor(facilityId) is null)
                new Field(Player).Store([.. new Places(Player).All(AreaPositionObjectType.Deco, 101).Select(deco => deco.Position)]);
            new Construction(Player).Build(facilityId, 101, island.RoomFor(facilityId));
        }

        bool IsSite(UserFacility facility) => Player.Tables.Facility(facility.FacilityId).FacilityType == (int)FacilityType.Building;

        void Improve(UserFacility facility)
        {
            if (IsSite(facility))
                new Construction(Player).Finish(facility.UserFacilityId);
            else
                new Construction(Player).LevelUp(facility.UserFacilityId, facility.Level + 1);
        }

        /// <summary>Makes what there is least of; what takes long is for the evening.</summary>
        void Work(UserFacility facility)
        {
            string plot = new Places(Player).PositionOf(facility).PositionInfo![0].UserAreaPositionId!;
            foreach (var recipe in Player.Tables.Recipes.Where(recipe => recipe.FacilityId == facility.FacilityId && recipe.UseTime <= 300)
                .OrderBy(recipe => island.Holds(recipe.CreateItemId)))
                if (Try(() => new Production(Player).Order(facility.UserFacilityId, [new CreateData(recipe.RecipeId, plot)])))
                    return;
        }

        bool Try(Action action)
        {
            island.Save();
            try
            {
                action();
                return true;
            }
            catch (Refusal)
            {
                island.Forget();
                return false;
            }
        }
    }

    [Fact]
    public void The_first_hour_flows()
    {
        using var island = new Settled();
        var player = new KeenPlayer(island);
        var reached = new Dictionary<int, int> { [1] = 0 };
        int firstProduct = 0;
        for (int second = 0, glance; second <= 3600; second += glance)
        {
            player.Look();
            if (firstProduct == 0 && island.Player.Diary.Made > 0)
                firstProduct = second;
            if (reached.TryAdd(island.Area.Level, second))
                output.WriteLine(
                    $"level {island.Area.Level} after {second / 60.0:0.0} minutes, {island.Area.Coin} coins, {island.Player.Facilities.Count} facilities");
            island.Wait(glance = second < 180 ? 5 : 15);
        }
        Assert.InRange(firstProduct, 1, 10);
        Assert.InRange(reached[2], 20, 180);
        Assert.InRange(island.Area.Level, 7, 10);
        Assert.True(
            reached.Values.Order().Zip(reached.Values.Order().Skip(1)).All(pair => pair.Second - pair.First < 25 * 60),
            "a level takes too long");
        Assert.Contains(island.Player.Facilities, facility => facility.FacilityId == 1006);
    }
}

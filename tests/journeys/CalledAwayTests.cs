namespace Journeys.Tests;

/// <summary>Whoever is called away in the midst of something is as if it had never begun, and so is what it leaves.</summary>
public sealed class CalledAwayTests : IDisposable
{
    readonly ShowStage stage = new();
    readonly Bearing people = new();
    readonly HashSet<string> traces = [];

    public void Dispose() => stage.Dispose();

    static CharaManager Characters => (CharaManager)ServiceLocator<ICharaManager>.Instance;
    static PlayerMewkin[] Friends => Characters.GetAllPlayerMewkin();

    /// <summary>For work, to another island, and for a talk, which a customer may have where it stands.</summary>
    static readonly Action<PlayerMewkin>[] calls =
    [
        static friend => friend.ForceEndChangeableStates(),
        static friend => friend.ForceFree(),
        static friend =>
        {
            friend.ForceEndPlayDecoParts();
            friend.ForceEndCommunication();
            friend.ForceEndRandomAction();
        },
    ];

    [Theory]
    [InlineData("playing")]
    [InlineData("playing-more")]
    [InlineData("playing-cats")]
    [InlineData("playing-grand")]
    [InlineData("carousel")]
    [InlineData("train")]
    public void From_a_plaything(string name)
    {
        stage.Open(name);
        var things = FieldManager.I.CurrentArea!.GetDecoAll().Where(static deco => deco.Playable is { MaxCapacity: > 0 })
            .ToDictionary(static deco => deco, static _ => new Bearing());
        foreach (var thing in things.Keys)
            thing.Playable!.inviter.isAutoInvite = false;
        LearnPeople();
        CallAway([], static _ => { }, Rearrange);
        foreach (var (thing, bearing) in things)
            bearing.Learn(thing.Owner);
        for (var round = 0; round < 8; round++)
        {
            foreach (var thing in things.Keys)
                for (var i = 0; i < thing.Playable!.MaxCapacity; i++)
                    thing.Playable.OnTap();
            for (var second = 0; second < 40 && things.Keys.Any(static thing => thing.Playable!.ArriveMewkinCount == 0); second++)
                Pass(1);
            Pass(2 + round * 3);
            var players = things.Keys.SelectMany(
                static thing => thing.Playable!.ArriveMewkins.OfType<PlayerMewkin>().Select(friend => (
                    friend, thing.Owner.Name))).ToArray();
            CallAway(players, round % 2 == 0 ? static _ => { } : calls[round / 2 % calls.Length], Rearrange);
            foreach (var (thing, bearing) in things)
                Note(thing.Owner.Name, bearing.Traces(thing.Owner));
        }
        AssertNoTraces();

        void Rearrange()
        {
            foreach (var thing in things.Keys)
                thing.Playable!.ReleaseAllPlayingMewkin();
        }
    }

    [Fact]
    public void From_a_fancy()
    {
        stage.Open("catching");
        LearnPeople();
        foreach (var fancies in Characters.Resource!.randomActions.Chunk(Friends.Length))
            foreach (var call in calls)
            {
                var players = Friends.Zip(fancies).ToArray();
                foreach (var (friend, fancy) in players)
                {
                    friend.ForceFree();
                    friend.PlayRandomActionData([fancy], null, friend.DestroyToken).Forget();
                }
                Pass(GlobalRandom.Range(2f, 12f));
                CallAway([.. players.Where(static player => player.First.CurrentRandomActionData == player.Second)
                    .Select(static player => (player.First, player.Second.ActionName))], call);
            }
        AssertNoTraces();
    }

    [Fact]
    public void From_a_shop_or_from_work()
    {
        stage.Open("shop-queue");
        LearnPeople();
        var house = FacilityManager.I.FacilityList.First(static house => house.Shop is not null);
        for (var round = 0; round < 9; round++)
        {
            var free = Friends.Where(static friend => friend.IsWorkable).ToArray();
            foreach (var friend in free.Take(4))
            {
                friend.ForceFree();
                house.Shop!.InviteCustomer(friend, isImmediate: round % 3 > 0);
            }
            for (var slot = 0; slot < house.MaxSlot; slot++)
                house.SetMewkinToSlot(slot, free[^(slot + 1)], isStartWork: true);
            Pass(4 + round * 4);
            var customers = Friends.Where(static friend => friend.IsShopping).ToArray();
            CallAway([.. customers.Select(static friend => (friend, "the queue"))], calls[round % 2]);
            Note(
                "the shop",
                customers.Where(house.Shop!.CustomerList.Contains).Select(static friend => $"{friend.Name} still counts as a customer"));
            Note(
                "the shop",
                house.m_doorControl!.Doors
                    .Where(door => door is { IsOutside: true, IsOpen: true } && customers.Any(friend => !door.IsInUse(friend)))
                    .Select(static _ => "the door is open"));
            CallAway(
                [.. Friends.Where(friend => friend.IsWorkIn(house)).Select(static friend => (friend, "work"))],
                static friend => friend.Work!.End());
        }
        AssertNoTraces();
    }

    [Fact]
    public void From_the_counter_before_it_has_got_anything()
    {
        stage.Open("shop-queue");
        var shop = FacilityManager.I.FacilityList.First(static house => house.Shop is not null).Shop!;
        var served = Await(WorkTransaction.State.Wait);
        served.ForceFree();
        // The clerk turns to whoever is next.
        Assert.NotSame(served, Await(WorkTransaction.State.Saled));

        MewkinBase Await(WorkTransaction.State state)
        {
            for (var second = 0; second < 60; second++, Pass(1))
                if (shop.CustomerList.FirstOrDefault(customer =>
                    customer.GetWorkTransaction() is { CanTransaction: true } purchase && purchase.CurrentState == state) is { } customer)
                    return customer;
            throw new TimeoutException($"{state}: nobody");
        }
    }

    static void Pass(float seconds)
    {
        for (var frame = 0; frame < seconds * 30; frame++)
            ShowStage.Step();
    }

    /// <summary>How those look who have time, and nothing in mind.</summary>
    void LearnPeople()
    {
        for (var i = 0; i < 5; i++)
        {
            Pass(4);
            var idle = Friends.Where(static friend => friend.IsWorkable).ToArray();
            CallAway([], static _ => { }, () => Array.ForEach(idle, static friend => friend.ForceFree()));
            foreach (var friend in idle)
                people.Learn(friend.Owner);
        }
    }

    /// <summary>Nobody begins anything else until all have come to rest.</summary>
    void CallAway((PlayerMewkin Friend, string From)[] players, Action<PlayerMewkin> call, Action? callOthers = null)
    {
        var claims = new List<IDisposable>();
        foreach (var mewkin in Characters.Mewkins)
            claims.Add(mewkin.Claims.Take());
        foreach (var (friend, _) in players)
            call(friend);
        callOthers?.Invoke();
        Pass(3);
        claims.ForEach(static claim => claim.Dispose());
        // Whoever has thought of a wish meanwhile waits for the player.
        foreach (var (friend, from) in players.Where(static player => player.Friend.Call is null))
            Note($"from {from}", people.Traces(friend.Owner));
    }

    void Note(string where, IEnumerable<string> found) => traces.UnionWith(found.Select(trace => $"{where}: {trace}"));

    void AssertNoTraces() => Assert.True(traces.Count == 0, string.Join('\n', traces));
}

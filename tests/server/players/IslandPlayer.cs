using Vorneth.Net;

namespace Server.Tests;

/// <summary>
/// Somebody who plays by the same requests as the game, and knows no more than it does. Whatever the player does takes some
/// seconds, as it does for hands; what can be done first is done first.
/// </summary>
public sealed partial class IslandPlayer : IDisposable
{
    /// <param name="Act">False when there is nothing to do.</param>
    /// <param name="Pause">Seconds that the player does other things in between, if there are any.</param>
    sealed record Habit(Func<bool> Act, int Pause = 0)
    {
        public DateTime AgainAt { get; set; }

        /// <summary>Nobody looks for the same thing every second.</summary>
        public DateTime LookAgainAt { get; set; }
    }

    /// <summary>So long the player looks on when there is nothing to do.</summary>
    const int Glance = 5;

    readonly QuickServer server;
    readonly Notebook notes = new();
    readonly Random luck;
    readonly Habit[] growing, living;
    readonly bool isLate;
    Ground ground = null!;
    DateTime leavesAt;
    int turn, here;

    GameTables Tables => server.Tables;
    DateTime Now => server.Clock.Now;
    UserArea Area => notes.Areas.Find(here)!;

    /// <summary>Work that goes on while the player is away.</summary>
    bool IsLeaving => leavesAt - Now < TimeSpan.FromSeconds(120);

    public Journal Journal { get; }
    public int Requests => server.Requests;

    /// <param name="tables">Of the game.</param>
    /// <param name="isLate">Lets the island grow only in the last minutes of a visit.</param>
    /// <param name="begins">The first day, if it matters.</param>
    public IslandPlayer(GameTables tables, bool isLate, DateTimeOffset? begins = null)
    {
        server = new QuickServer(tables, seed: 7, begins);
        luck = new Random(7);
        productOf = tables.Recipes.ToDictionary(static recipe => recipe.RecipeId, static recipe => recipe.CreateItemId);
        Journal = new Journal(tables, notes);
        this.isLate = isLate;
        growing = [new(TakeRewards), new(OpenPresents), new(Build), new(FinishSite), new(Repair), new(Improve), new(ReadCollection)];
        living =
        [
            new(TakeWhatIsDone, 20), new(Serve), new(Unload), new(Work), new(Depart), new(Explore), new(Fish), new(Weed),
            new(Tap), new(PickUp, 25), new(Listen, 120), new(Dress, 60), new(DrawLots, 120), new(Buy, 90), new(BuyPass, 600),
            new(Decorate, 60), new(PlayPuzzle, 600),
        ];
        Send(new UserRegisterApi { Param = { Name = "きなこ" } });
    }

    TResponse Send<TRequest, TResponse>(Api<TRequest, TResponse> call) where TRequest : new() where TResponse : AppResponse
    {
        var answer = server.Send(call);
        // A new player's records only come with the login.
        if (answer is UserRegisterResponse)
            return answer;
        var coins = Coins;
        var rubies = notes.Gold.FreeGold;
        var experience = Experience;
        var purpose = PurposeOf(call);
        notes.Save(answer.UserStorage);
        Journal.Earn(call.Path, Coins - coins, Experience - experience);
        if (Coins < coins || notes.Gold.FreeGold < rubies)
            Journal.Spend(purpose, Math.Max(0, coins - Coins), Math.Max(0, rubies - notes.Gold.FreeGold));
        Journal.Note(answer);
        foreach (var level in answer.UserLevelUpPopUpList ?? [])
            Journal.Reach(level.AreaId, level.Level);
        return answer;
    }

    /// <summary>In the shop it matters from which shelf something comes.</summary>
    string PurposeOf(Api call)
        => call is ItemShopBuyApi { Param.Id: var id } ? $"shop:{notes.Goods.Find(id)?.Category}" : call.Path["/api/".Length..];

    int Coins => notes.Areas.Sum(static area => area.Coin);

    /// <summary>From the first level on.</summary>
    int Experience
        => notes.Areas.Sum(area => area.Exp + Tables.Levels.Where(level => level.Level < area.Level).Sum(static level => level.NextExp));

    /// <summary>Does something that takes the player so many seconds.</summary>
    bool Take(double seconds)
    {
        server.Clock.Advance(TimeSpan.FromSeconds(seconds));
        Journal.Played += TimeSpan.FromSeconds(seconds);
        return true;
    }

    static bool HasPassed(DateTime time, DateTime now) => time.ToUniversalTime() <= now;
    bool HasPassed(DateTime time) => HasPassed(time, Now);

    public void Wait(TimeSpan time) => server.Clock.Advance(time);

    /// <summary>The next time of the day that the players have where they live.</summary>
    public void WaitUntil(TimeSpan hour)
    {
        var today = Now.AddHours(9);
        var next = today.Date + hour;
        Wait((next > today ? next : next.AddDays(1)) - today);
    }

    /// <summary>From the title to the last look. Each island that the player has reached gets its share of the time.</summary>
    public void Visit(TimeSpan length)
    {
        notes.Missions.Clear();
        foreach (var habit in living.Concat(growing))
            habit.AgainAt = habit.LookAgainAt = default;
        Send(new UserTopApi());
        // The lessons are over within the first minutes; what they teach is known here.
        while (!notes.User.IsTutorialEnd)
            Send(new TutorialCompleteApi { Param = { TutorialId = notes.User.CurrentTutorialId } });
        foreach (var area in notes.Areas.ToArray())
            Stay(area.AreaId, length / notes.Areas.Count());
        Journal.Close();
    }

    void Stay(int areaId, TimeSpan length)
    {
        leavesAt = Now + length;
        Enter(areaId);
        while (Now < leavesAt)
        {
            Follow();
            if (DoSomething())
                continue;
            Assert.True(
                notes.Runs.Any() || notes.Ports.Any(static port => port.Rewards is { Length: > 0 }),
                $"{Journal.Where}: nothing to do, and nothing under way");
            Journal.Rest(Glance);
            Take(Glance);
        }
    }

    /// <summary>What makes the island grow comes first, everything else in turn. Nobody leaves idle houses behind.</summary>
    bool DoSomething() => IsLeaving && Work()
        || (IsLeaving || !isLate) && growing.Any(Do)
        || living.Skip(turn).Concat(living.Take(turn)).OrderBy(habit => habit.AgainAt > Now).ToArray().Any(Do);

    bool Do(Habit habit)
    {
        if (habit.LookAgainAt > Now)
            return false;
        if (!habit.Act())
        {
            habit.LookAgainAt = Now.AddSeconds(2 * Glance);
            return false;
        }
        habit.AgainAt = Now.AddSeconds(habit.Pause);
        turn = Array.IndexOf(living, habit) is >= 0 and var place ? (place + 1) % living.Length : turn;
        Journal.Act();
        return true;
    }

    void Enter(int areaId)
    {
        here = areaId;
        notes.Goods.Clear();
        var area = Send(new AreaTopApi { Param = { AreaId = areaId } });
        ground = new Ground(Tables, notes, areaId);
        ground.Fill(area);
        floating.Clear();
        nextFloatingAt = Now;
    }

    /// <summary>What the game does by itself while the player looks on.</summary>
    void Follow()
    {
        LetGuestsIn();
        GrowWeeds();
        LetThingsFloatBy();
    }

    /// <inheritdoc cref="QuickServer.MoveTo"/>
    public void MoveTo(string file) => server.MoveTo(file);

    public void Dispose() => server.Dispose();
}

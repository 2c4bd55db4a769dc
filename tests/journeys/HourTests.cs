using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Server;
using Server.Tests;
using Xunit;

namespace Journeys.Tests;

/// <summary>An hour of ordinary play. Only <c>./bench hour</c> plays it, because it takes its time.</summary>
public sealed class HourTests(ITestOutputHelper output)
{
    const int Home = 101, Springs = 102;

    /// <summary>In MB: the program's own memory when the hour is over. Loading takes more for a moment.</summary>
    const int MostMemory = 450;

    const double SecondsASample = 0.2;

    /// <summary>Frames of more milliseconds are seen as a stutter.</summary>
    const double LongFrame = 33;

    /// <summary>So many of the latest tell what the game takes in the end, whatever it was just doing: five minutes of them.</summary>
    const int LastSamples = (int)(300 / SecondsASample);

    /// <summary>Only a program that has played nothing else yet shows what the game takes: another one prepares the island.</summary>
    static readonly string Device = Environment.GetEnvironmentVariable("MEWKIN_DEVICE") ?? "";

    static readonly double Length = double.Parse(Environment.GetEnvironmentVariable("MEWKIN_MINUTES") ?? "60");
    static readonly int Days = int.Parse(Environment.GetEnvironmentVariable("MEWKIN_DAYS") ?? "15");

    readonly Random chance = new(1);
    readonly List<string> ways = [.. UIOpen.Keys];
    readonly List<int> samples = [];
    readonly List<double> longFrames = [];
    PlayedGame game = null!;
    TimeSpan begun;
    int most, toldMost, told, voyages;
    string mostAfter = "";

    /// <summary>As the game does when it starts.</summary>
    [ModuleInitializer]
    internal static void ShareMemory() => SystemMemory.ShareArenas();

    double Minutes => (Journey.Played - begun).TotalMinutes;

    [Fact(Explicit = true)]
    public void Two_weeks_pass()
    {
        using (game = PlayedGame.OnIsland("two-weeks"))
            game.Restart(() =>
            {
                game.Live(Days);
                game.Change(Prepare);
                game.LeaveDevice(Device);
                game.StartServer();
            });
    }

    [Fact(Explicit = true)]
    public void An_hour_of_ordinary_play_fits_into_the_memory_of_a_small_machine()
    {
        using (game = new PlayedGame("hour", Device))
        {
            // What is drawn takes memory.
            game.Journey.FramesAPicture = 3;
            FirstPlay.AwaitIsland(game, "island");
            // The day's stamp comes when the island has been seen.
            Watch(5);
            ReturnHome();
            if (PlayedGame.Here != Home)
                Sail(Home);
            begun = Journey.Played;
            NoteLongFrames();
            using var measuring = new Timer(_ => Measure(), null, TimeSpan.Zero, TimeSpan.FromSeconds(SecondsASample));
            while (Minutes < Length)
            {
                for (var i = 0; i < 3; i++)
                {
                    RunHouses();
                    Greet();
                    for (var screens = 0; screens < 4; screens++)
                        LookAtSomething();
                }
                PlayPuzzle();
                foreach (var island in (int[])[Springs, Home])
                {
                    Sail(island);
                    Greet();
                }
            }
        }
        output.WriteLine($"In the end: {InTheEnd} MB; at most {most} MB, after {mostAfter}");
        output.WriteLine($"Frames over {LongFrame} ms: {longFrames.Count}, the longest {longFrames.DefaultIfEmpty().Max():0} ms");
        Assert.InRange(InTheEnd, 1, MostMemory);
    }

    static void Prepare(Player player)
    {
        var belongings = new Belongings(player, Home);
        foreach (var item in player.Items.ToArray())
            belongings.Give(ItemCategory.Item, item.ItemId, 300);
        foreach (var ticket in player.PuzzlePasses.ToArray())
            belongings.Give(ItemCategory.PuzzlePass, ticket.PuzzlePassId, 20);
        player.User.IsTutorialEnd = true;
        player.LevelUps.Clear();
    }

    /// <summary>Takes what is done, and puts idle houses to work.</summary>
    void RunHouses()
    {
        foreach (var house in FieldManager.I.CurrentArea!.GetFacilityAll().Where(static house => house.Data is not null))
        {
            if (house.CheckCollectMadeItem)
            {
                ReturnHome();
                LookAt(house.CachedTransform.Position, 20f);
                house.CollectCreationAll();
                Watch(2);
            }
            ReturnHome();
            // Fields, animals and fishing lines would have to be told where.
            Recipe[] known = house.Data!.Facility is Facility { IsGridFacility: false } kind
                ? Array.FindAll(kind.Recipes, static recipe => recipe.IsLevelEnoughMake)
                : [];
            if (known.Length > 0 && house.GetReserveCount(enableRequestPool: true) == 0)
                house.AddCreationReserve(new CreateData(known[chance.Next(known.Length)].RecipeId), []);
        }
        Tell("houses");
    }

    void Greet()
    {
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        var mewkin = mewkins[chance.Next(mewkins.Length)];
        LookAt(mewkin.CachedTransform.Position, 12f);
        game.Journey.Play(game.Journey.Hand.Tap(PlayedGame.OnScreen(mewkin.CachedTransform.Position + new Vector3(0, 0.5f, 0))));
        Watch(8);
        ReturnHome();
    }

    void LookAtSomething()
    {
        var way = ways[chance.Next(ways.Count)];
        UIOpen.Open(way);
        Watch(6);
        ReturnHome();
        Tell(way);
    }

    void PlayPuzzle()
    {
        PuzzlePlay.Visit(game);
        PuzzlePlay.Open(game, ServerDataManager.I.UserPuzzlePass.GetAll().First(static ticket => ticket.Amount > 0).PuzzlePassId);
        game.Journey.Tap("Around/Buttons/Auto");
        PuzzlePlay.CloseResult(game, "result");
        ReturnHome();
        Tell("puzzle");
    }

    void Sail(int area)
    {
        game.Sail(area);
        voyages++;
        Tell($"island {area}");
    }

    /// <summary>Somebody may come in between.</summary>
    void LookAt(Vector3 place, float distance)
    {
        CameraManager.I.Control.MoveLookAtAndDistance(place, distance, 0.3f, autoXRotation: true);
        Watch(0.5f);
    }

    void Watch(float seconds)
    {
        var until = Clock.UnscaledNow + seconds;
        game.Journey.Until(() => Clock.UnscaledNow > until, "some time passes");
    }

    /// <summary>
    /// Counts the main thread's own time, since the machine may be busy, or how long all stood still for the garbage. While the
    /// player waits for a load, nobody minds.
    /// </summary>
    void NoteLongFrames()
    {
        var (pace, worked, paused) = (game.Journey.BeforeFrame, ThreadTime.Used, GC.GetTotalPauseDuration());
        game.Journey.BeforeFrame = () =>
        {
            var length = Math.Max((ThreadTime.Used - worked).TotalMilliseconds, (GC.GetTotalPauseDuration() - paused).TotalMilliseconds);
            if (length > LongFrame && World.Current.StepsAPicture == 1)
                longFrames.Add(length);
            paused = GC.GetTotalPauseDuration();
            pace?.Invoke();
            worked = ThreadTime.Used;
        };
    }

    /// <summary>The system notes no peak of the program's own memory by itself.</summary>
    void Measure()
    {
        var now = (int)(SystemMemory.Own >> 20);
        lock (samples)
        {
            samples.Add(now);
            most = Math.Max(most, now);
        }
    }

    /// <summary>The median of the last minutes.</summary>
    int InTheEnd
    {
        get
        {
            lock (samples)
            {
                int[] last = [.. samples.TakeLast(LastSamples).Order()];
                return last[last.Length / 2];
            }
        }
    }

    /// <summary>Closes whatever is open, and hears out whoever talks.</summary>
    void ReturnHome()
    {
        for (var tries = 0; !(PlayedGame.IsAshore && CommonUI.I.Stacker.IsEmpty); tries++)
        {
            Assert.True(tries < 60, $"{CommonUI.I.Stacker.Peek ?? GameUI.I.Stacker.Peek} can't be left");
            var hand = game.Journey.Hand;
            game.Journey.Play(tries % 3 == 2 ? hand.Tap(Display.Size / 2) : hand.Strike(Key.Escape));
            Watch(1);
        }
    }

    void Tell(string after)
    {
        if (most > toldMost)
            (toldMost, mostAfter) = (most, after);
        if (Minutes < told + 5)
            return;
        told += 5;
        output.WriteLine($"{told} minutes: {InTheEnd} MB; at most {most} MB, after {mostAfter}; {voyages} voyages");
    }
}

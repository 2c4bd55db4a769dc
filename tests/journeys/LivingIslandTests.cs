using App;

namespace Journeys.Tests;

/// <summary>The sample island with all its inhabitants, left to itself.</summary>
public sealed class LivingIslandTests : IDisposable
{
    const float Frame = 1 / 30f;

    readonly Window window;
    readonly GameLoop loop;

    public LivingIslandTests()
    {
        _ = new World();
        window = new Window("Mewkin", 540, 960);
        loop = new GameLoop(window);
        Shows.FindAll(typeof(LocalGame).Assembly)["island-life"]();
    }

    static CharaManager Charas => (CharaManager)ServiceLocator<ICharaManager>.Instance;

    public void Dispose()
    {
        World.End();
        window.Dispose();
        // The other journeys download what they need.
        AssetBundleResources.LocalContent = "";
    }

    static void Pass(float seconds)
    {
        for (var time = 0f; time < seconds; time += Frame)
            ShowStage.Step();
    }

    /// <summary>
    /// Strangers come in coats that are loaded first, more and more seldom; litter would lie about after each ten minutes.
    /// </summary>
    [Fact, Long]
    public void Half_an_hour_leaves_no_error_no_litter_and_no_stutter()
    {
        Pass(60 * 60);
        var (slow, deeds, litter) = (0, new HashSet<string>(), long.MaxValue);
        for (var i = 0; i < 3; i++)
        {
            var memory = GC.GetTotalMemory(true);
            slow += PassTenMinutes(deeds);
            litter = Math.Min(litter, GC.GetTotalMemory(true) - memory);
        }
        Assert.InRange(litter, long.MinValue, 1_000_000);
        Assert.InRange(slow, 0, 54); // one in a thousand: the runtime compiles and tidies, too
        Assert.InRange(deeds.Count, 13, 100);
    }

    /// <returns>How many frames took too long.</returns>
    static int PassTenMinutes(HashSet<string> deeds)
    {
        var slow = 0;
        for (var i = 0; i < 10 * 60 * 30; i++)
        {
            Elsewhere.LetCatchUp();
            var started = ThreadTime.Used;
            World.Current.Step(Frame);
            if ((ThreadTime.Used - started).TotalMilliseconds > 50)
                slow++;
            foreach (var mewkin in Charas.GetAllPlayerMewkin())
                deeds.Add(mewkin.CurrentRandomActionType);
        }
        return slow;
    }

    /// <summary>With MEWKIN_LIFE=60 it lasts an hour.</summary>
    [Fact]
    public void Forty_Mewkins_live_side_by_side_and_nobody_gets_stuck_lost_or_into_a_wall()
    {
        Double();
        var (watch, minutes) = (new IslandWatch(), int.Parse(Environment.GetEnvironmentVariable("MEWKIN_LIFE") ?? "5"));
        for (var second = 0; second < minutes * 60; second++)
        {
            Pass(1);
            watch.Look(second);
        }
        if (minutes > 5)
            Console.WriteLine(watch);
        Assert.True(watch.Troubles.Count == 0, string.Join('\n', watch.Troubles));
        Assert.InRange(watch.LargestCrowd, 0, 8);
        Assert.All((string[])["play Execution", "meet Execute", "free ToFacility"], deed => Assert.Contains(deed, watch.Deeds.Keys));
    }

    /// <summary>Everybody has a twin.</summary>
    void Double()
    {
        var done = Charas.StartRoutine(Charas.CreatePlayerMewkins([.. Charas.GetAllPlayerMewkin().Select(mewkin => mewkin.Data)]));
        while (!done.Done)
            loop.Frame(Frame);
    }

    [Fact]
    public void Forty_Mewkins_take_less_than_a_millisecond_and_leave_no_garbage_while_they_stroll()
    {
        Double();
        Pass(20);
        Assert.Equal(40, Charas.GetAllPlayerMewkin().Length);
        var (quickest, strolls, wasteful) = (double.MaxValue, 0, 0);
        var mewkins = Charas.GetAllPlayerMewkin();
        // Others may keep the machine busy, but not every time.
        for (var round = 0; round < 10; round++)
        {
            var time = TimeSpan.Zero;
            for (var i = 0; i < 60; i++)
            {
                World.Current.Step(Frame);
                var started = ThreadTime.Used;
                foreach (var mewkin in mewkins)
                {
                    var (isStrolling, bytes) = (mewkin.IsRandomWalk, GC.GetAllocatedBytesForCurrentThread());
                    mewkin.Execute();
                    if (!isStrolling || !mewkin.IsRandomWalk)
                        continue;
                    strolls++;
                    if (GC.GetAllocatedBytesForCurrentThread() > bytes)
                        wasteful++;
                }
                time += ThreadTime.Used - started;
            }
            quickest = Math.Min(quickest, time.TotalMilliseconds / 60);
        }
        Assert.InRange(quickest, 0, 1);
        Assert.InRange(strolls, 1000, int.MaxValue);
        // Somebody may come to a place, or to a thought, for which a list has to grow once.
        Assert.InRange(wasteful, 0, strolls / 1000);
    }
}

/*
 * Checks the order in which scenes are created, paused, resumed and destroyed, and how events
 * travel down the stack. The scenes write each phase into one static log, and each phase takes a
 * frame, so overlapping transitions would mix their lines. The constructor boots Island and
 * empties the log; after that a test asks for transitions, steps the world and compares the log
 * and the open scenes.
 */
using System.Collections;
using Vorneth.SceneManagement;

namespace Game.Tests.Scenes;

public class SceneStackTests
{
    /// <summary>
    /// Static because the manager creates the scenes and they have no reference to the test.
    /// </summary>
    static readonly List<string> Log = [];

    readonly World world = new();
    readonly Stack stack;

    public SceneStackTests()
    {
        // The first clearing drops lines of an earlier test, the second those of Island's own
        // boot.
        Log.Clear();
        stack = new SceneObject("scenes").Add<Stack>();
        Step(3);
        Log.Clear();
    }

    enum Event { Tea }

    sealed class Stack : AppGameSceneManager
    {
        protected override Type GetBootScene() => typeof(Island);
    }

    /// <summary>Takes a frame for each phase and writes down what it is told.</summary>
    abstract class Noted : GameScene, IRequireEngineScene
    {
        string Name => GetType().Name;
        public string GetRequiredEngineSceneName() => "";
        protected override IEnumerator? OnCreateScene() => Note("create");
        protected override IEnumerator? OnPauseScene() => Note("pause");
        protected override IEnumerator? OnResumeScene() => Note("resume");
        protected override IEnumerator? OnDestroyScene() => Note("destroy");
        protected override void Idle(CancellationToken token) => Log.Add($"{Name} idle");

        /// <summary>
        /// As an iterator it logs when the routine is first advanced, not when it is called, so the
        /// log shows when a phase really runs.
        /// </summary>
        IEnumerator Note(string phase)
        {
            Log.Add($"{Name} {phase}");
            yield return null;
        }

        /// <summary>
        /// Opens the protected Complete to the tests.
        /// </summary>
        public Task Leave(object? eventValue = null) => Complete(eventValue);
    }

    sealed class Island : Noted
    {
        /// <summary>
        /// Returns nothing, so the event counts as not kept even though the guest was served.
        /// </summary>
        [SceneEventHandler(Event.Tea)]
        public void OnTea(string guest) => Log.Add($"tea with {guest}");
    }

    class Shop : Noted
    {
        /// <summary>
        /// The result decides whether the event stops here; false lets it sink to the scene below.
        /// </summary>
        [SceneEventHandler("close")]
        public virtual bool OnClose() => false;
    }

    sealed class Closing : Shop
    {
        public override bool OnClose() => true;
    }

    sealed class Broken : Noted
    {
        /// <summary>
        /// Throws at the call itself, before there is any routine to run.
        /// </summary>
        protected override IEnumerator? OnCreateScene() => throw new InvalidDataException("no shelves");
    }

    void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            world.Step(1 / 30f);
    }

    /// <summary>
    /// Topmost scene first.
    /// </summary>
    string[] Open => [.. stack.GetStackingScene().Select(scene => scene.GetType().Name)];

    [Fact]
    public void A_scene_pauses_the_one_below_and_resumes_it_when_it_leaves()
    {
        var shop = stack.Push<Shop>();
        // The new scene is on the stack at once, before Island has even been paused.
        Assert.Equal(["Shop", "Island"], Open);
        Step(5);
        var left = shop.Leave();
        Step(5);
        Assert.True(left.IsCompletedSuccessfully);
        Assert.Equal(["Island pause", "Shop create", "Shop idle", "Shop destroy", "Island resume"], Log);
        Assert.False(shop.IsAlive());
    }

    [Fact]
    public void Transitions_take_turns()
    {
        stack.Push<Shop>();
        // Asked for while the first push has not begun to run; its phases must follow only after
        // "Shop idle".
        stack.Push<Closing>();
        Step(10);
        Assert.Equal(["Island pause", "Shop create", "Shop idle", "Shop pause", "Closing create", "Closing idle"], Log);
    }

    [Fact]
    public void A_second_close_does_nothing_and_the_lowest_scene_stays()
    {
        var shop = stack.Push<Shop>();
        Step(5);
        var (first, second) = (shop.Leave(), shop.Leave());
        // A repeated call gets the task already running instead of starting a second exit.
        Assert.Same(first, second);
        Step(5);
        // The shop is gone by now, so this must change nothing.
        stack.Exit(shop);
        var island = (Noted)stack.GetPeekScene()!;
        // The lowest scene cannot leave; its task is complete at once so that the caller does not
        // wait.
        Assert.True(island.Leave().IsCompleted);
        Step(5);
        Assert.Equal(["Island"], Open);
        Assert.False(stack.IsBusy);
    }

    [Fact]
    public void A_scene_that_cannot_be_created_goes_again()
    {
        Reports.Expect("no shelves");
        var island = stack.GetPeekScene()!;
        // The task carries the exception, while the manager removes the broken scene and resumes
        // Island, which had been paused for it.
        var push = island.Push<Broken>();
        Step(10);
        Assert.IsType<InvalidDataException>(push.Exception?.InnerException);
        Assert.Equal(["Island"], Open);
        Assert.Equal("Island resume", Log[^1]);
        Assert.False(stack.IsBusy);
    }

    [Fact]
    public async Task Changing_from_the_middle_replaces_all_above()
    {
        var shop = stack.Push<Shop>();
        _ = stack.Push<Closing>();
        Step(10);
        Log.Clear();
        // Shop lies in the middle, so Closing above it goes first, then Shop. Island stays beneath
        // and is neither resumed nor paused in between.
        var change = shop.Change<Closing>();
        Step(10);
        Assert.Equal(["Closing destroy", "Shop destroy", "Closing create", "Closing idle"], Log);
        Assert.Equal(["Closing", "Island"], Open);
        Assert.Same(stack.GetPeekScene(), await change);
    }

    [Fact]
    public void Events_sink_until_a_scene_keeps_them()
    {
        stack.Push<Shop>();
        // No step is needed, since a pushed scene hears events as soon as it is on the stack.
        Assert.False(AppGameSceneManager.Dispatch("close"));
        stack.Push<Closing>();
        Assert.True(AppGameSceneManager.Dispatch("close"));

        // The event passes Closing and Shop, which have no handler for it, and reaches Island.
        Assert.False(AppGameSceneManager.Dispatch(Event.Tea, "Mike"));
        // A number does not fit the handler's string parameter, so the handler is skipped, and
        // only Mike's line is in the log.
        Assert.False(AppGameSceneManager.Dispatch(Event.Tea, 3));
        Assert.Equal(["tea with Mike"], Log.Where(line => line.StartsWith("tea", StringComparison.Ordinal)));
        // A plain number is not accepted as an event key, unlike the enum value and the string
        // above.
        Assert.Throws<ArgumentException>(() => GameSceneManager.I!.Dispatch(3));
    }

    [Fact]
    public void Calls_after_a_transition_wait_for_its_end()
    {
        stack.Push<Shop>();
        // Called while the push is pending, so it has to wait until Shop is idle.
        stack.InvokeAfterTransition(() => Log.Add("free"));
        Step(8);
        Assert.Equal("free", Log[^1]);
        Assert.Equal("Shop idle", Log[^2]);
    }
}

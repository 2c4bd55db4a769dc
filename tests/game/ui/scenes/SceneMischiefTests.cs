/*
 * Steps a world for 300 frames while random pushes, changes, pops and exits hit random scenes,
 * then lets everything settle and checks the stack. Each scene notes whether it is awake as its
 * phases run, and any phase may take some frames or throw. The seed fixes the order of events, so
 * a failing case can be run again.
 */
using Vorneth.SceneManagement;

namespace Game.Tests.Scenes;

/// <summary>Scenes that fail at any step come and go in any order; the player always ends in one that is awake.</summary>
public class SceneMischiefTests
{
    /// <summary>
    /// Static so that the scenes, which the manager creates, draw from the same sequence as the
    /// test.
    /// </summary>
    static Random chance = new();

    readonly World world = new();
    readonly Scenes scenes = new SceneObject("scenes").Add<Scenes>();
    /// <summary>
    /// Holds the tasks of all requests that return one, to prove that none is left hanging.
    /// </summary>
    readonly List<Task> asked = [];

    sealed class Scenes : AppGameSceneManager
    {
        protected override Type GetBootScene() => typeof(Island);
    }

    abstract class Moody : AppGameScene
    {
        public bool IsAwake { get; private set; }

        public override FadeConfig GetFadeConfig() => FadeConfig.NONE;
        protected override Task OnCreateSceneImpl() => Turn(true);
        protected override Task OnPauseSceneImpl() => Turn(false);
        protected override Task OnResumeSceneImpl() => Turn(true);
        protected override Task OnDestroySceneImpl() => Turn(false);
        protected override void OnReturnTitle() => Complete(AbstractEvent.ReturnTitle).Forget();

        /// <summary>
        /// The flag changes before the wait and before the throw, so a phase that fails still
        /// counts as turned. It waits zero to three frames and fails one time in eight.
        /// </summary>
        async Task Turn(bool isAwake)
        {
            IsAwake = isAwake;
            for (var frames = chance.Next(4); frames > 0; frames--)
                await Wait.NextFrame();
            if (chance.Next(8) == 0)
                throw new InvalidDataException("no shelves");
        }
    }

    /// <summary>
    /// Changes into a fresh Island on a return to the title, so the lowest place is filled again.
    /// </summary>
    sealed class Island : Moody
    {
        protected override void OnReturnTitle() => Change<Island>().Forget();
    }

    sealed class Shop : Moody;

    sealed class Talk : Moody;

    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_player_always_has_a_scene(int seed)
    {
        Reports.Expect("no shelves");
        chance = new Random(seed);
        for (var i = 0; i < 300; i++)
        {
            // About every fourth frame brings a request, often while earlier ones are still
            // running.
            if (chance.Next(4) == 0)
                Meddle();
            world.Step(1 / 30f);
        }
        // No new requests from here on. The limit makes a stuck transition fail the checks below
        // instead of running forever.
        for (var i = 0; i < 2000 && (scenes.IsBusy || !asked.TrueForAll(static task => task.IsCompleted)); i++)
            world.Step(1 / 30f);
        // Failed tasks count as completed too; what matters is that each has ended.
        Assert.All(asked, static task => Assert.True(task.IsCompleted));
        Assert.False(scenes.IsBusy || scenes.IsExiting);
        Assert.True(((Moody)scenes.GetPeekScene()!).IsAwake);
        // Index 0 is the top, so everything after it must be asleep.
        Assert.All(scenes.GetStackingScene()[1..], static scene => Assert.False(((Moody)scene).IsAwake));
    }

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 12)];

    void Meddle()
    {
        // The scene is picked from the whole stack, so requests also come from covered scenes.
        var open = scenes.GetStackingScene();
        var any = open[chance.Next(open.Length)];
        switch (chance.Next(7))
        {
            case 0: asked.Add(any.Push<Shop>()); break;
            case 1: asked.Add(any.Push<Talk>()); break;
            case 2: asked.Add(any.Change<Talk>()); break;
            case 3: AppGameScene.PopScene(); break;
            case 4: asked.Add(AppGameScene.PopToScene(typeof(Island))); break;
            case 5: AppGameScene.ReturnTitle(); break;
            case 6: scenes.Exit(any); break;
        }
    }
}

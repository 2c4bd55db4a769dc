/*
 * Checks how SharedEngineScene counts the scenes that need an engine scene and loads or unloads it
 * only in the middle of a transition. The hooks merely note what is wanted; Middle then runs the
 * pending work and returns the calls as text, "+" for a load and "-" for an unload.
 */
using System.Collections;
using Vorneth.SceneManagement;

namespace Game.Tests.Scenes;

public class SharedEngineSceneTests
{
    readonly Loader scenes = new();
    readonly World world = new();

    sealed class Loader : SharedEngineScene
    {
        public readonly List<string> Calls = [];
        /// <summary>
        /// Runs in the midst of a load, so that a test can ask for something at just that moment.
        /// </summary>
        public Action? Loading;

        protected override IEnumerator LoadScene(string name)
        {
            Calls.Add("+" + name);
            Loading?.Invoke();
            yield break;
        }

        protected override IEnumerator UnloadScene(string name)
        {
            Calls.Add("-" + name);
            yield break;
        }
    }

    sealed class Place(string name) : GameScene, IRequireEngineScene
    {
        public Place() : this("") { }
        public string GetRequiredEngineSceneName() => name;
    }

    /// <summary>
    /// Empties the calls first, so each result covers one transition only.
    /// </summary>
    string Middle()
    {
        scenes.Calls.Clear();
        // The host exists only to run the routine; a single step is enough because the loads and
        // unloads here never wait.
        new SceneObject("host").Add<Ease>().StartRoutine(scenes.OnMiddleOfTransition(null)!);
        world.Step(0.1f);
        return string.Join(' ', scenes.Calls);
    }

    sealed class Ease : Component;

    [Fact]
    public void An_engine_scene_stays_while_some_scene_needs_it()
    {
        var island = new Place("game");
        var talk = new Place("game");
        var title = new Place("title");
        var menu = new Place();
        scenes.OnPrepareScene(island);
        scenes.OnPrepareScene(menu);
        Assert.Equal("+game", Middle());

        scenes.OnPrepareScene(talk);
        // Talk was prepared before Island leaves, so the need for "game" never drops to none and
        // nothing is reloaded.
        scenes.OnStartChangeTransition(talk, [island]);
        Assert.Equal("", Middle());

        // A dirty engine scene that is still needed is unloaded and loaded again; "title" is not
        // loaded, so its mark has no effect.
        scenes.SetDirty("game");
        scenes.SetDirty("title");
        Assert.Equal("-game +game", Middle());

        scenes.OnPrepareScene(title);
        // Talk was the last to need "game". The old engine scene goes before the new one comes.
        scenes.OnStartExitTransition(menu, [talk]);
        Assert.Equal("-game +title", Middle());
    }

    [Fact]
    public void What_is_asked_for_while_loading_comes_next()
    {
        scenes.OnPrepareScene(new Place("game"));
        // The wish arrives while "game" is loading, so it is kept for the next transition instead
        // of joining this one.
        scenes.Loading = () => scenes.OnPrepareScene(new Place("store"));
        Assert.Equal("+game", Middle());
        // Otherwise loading "store" would ask for yet another one.
        scenes.Loading = null;
        Assert.Equal("+store", Middle());
    }
}

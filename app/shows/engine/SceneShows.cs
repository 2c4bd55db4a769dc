/*
 * Three coloured pages form a chain, and a scene manager opens and closes them as a stack,
 * beginning with the meadow. The buttons of a page push the next scene or pop the current one. The
 * tour sets up the same scenes and then taps those buttons by itself.
 */
using System.Collections;
using Engine.Input;
using Engine.UI;
using Vorneth.SceneManagement;

namespace App.Shows;

/// <summary>Scenes that open above each other and leave again, with the game's fades.</summary>
static class SceneShows
{
    [Show("scenes")]
    static void Build()
    {
        InterfaceShows.OpenCanvases();
        new SceneObject("Scenes").Add<Scenes>();
    }

    /// <summary>A finger goes on to the last scene and all the way back, again and again.</summary>
    [Show("scenes-tour")]
    static void Tour()
    {
        Build();
        GameUI.I.StartRoutine(GoRound());
    }

    static IEnumerator GoRound()
    {
        // Two steps on and two back end at the first scene, so the round can start over: Meadow,
        // Beach, Sea, Beach, Meadow. The wait for the manager keeps a tap from landing while
        // scenes are still changing.
        while (true)
            foreach (var button in new[] { "On", "On", "Back", "Back" })
            {
                yield return new WaitSeconds(0.5f);
                yield return new WaitUntil(static () => !AppGameSceneManager.Instance!.IsBusy);
                yield return new Hand().Tap(button);
            }
    }

    sealed class Scenes : AppGameSceneManager
    {
        protected override Type GetBootScene() => typeof(Meadow);
    }

    /// <summary>A page in one colour with a way up and a way back.</summary>
    abstract class Place(string name, string color, Type? next, FadeArgument fade) : AppGameScene
    {
        SceneObject? page;

        public override FadeArgument GetFadeArgument() => fade;
        public override FadeConfig GetFadeConfig() => new(0.5f, 0.5f, 0.5f, 0.5f);
        protected override void OnReturnTitle() { }

        /// <summary>
        /// Works without awaiting anything, so the page stands complete when the task is returned.
        /// Without a next scene the "On" button is locked, which is what allows the "next!" in its
        /// click.
        /// </summary>
        protected override Task OnCreateSceneImpl()
        {
            page = Assets.Load<Template>("show/scene").Instantiate(GameUI.I.Stacker.Transform);
            page.FindByName("Ground")!.Get<Image>()!.Color = Color.Hex(color);
            page.FindByName("Title")!.Get<Label>()!.Text = name;
            page.FindByName("Back")!.Get<Button>()!.Click.Add(PopScene);
            var on = page.FindByName("On")!.Get<Button>()!;
            on.Interactable = next is not null;
            on.Click.Add(() => Push(next!).Forget());
            return Task.CompletedTask;
        }

        /// <summary>
        /// Hidden when the pause is complete and shown again as the resume starts, so the page
        /// stays visible while the fades run.
        /// </summary>
        protected override void OnCompletePauseSceneImpl() => page?.SetActive(false);
        protected override void OnStartResumeSceneImpl() => page?.SetActive(true);
        protected override void OnCompleteDestroySceneImpl() => page?.Destroy();
    }

    sealed class Meadow() : Place("くさはら", "#A5D66B", typeof(Beach), FadeArgument.Default);

    sealed class Beach() : Place("すなはま", "#F2C879", typeof(Sea), FadeArgument.Default);

    sealed class Sea() : Place("くもの うえの うみ", "#3FA7C9", null, FadeArgument.Cloud);
}

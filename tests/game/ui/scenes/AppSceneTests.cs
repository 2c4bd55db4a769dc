/*
 * Drives the app's scene manager by hand, frame by frame, through the static calls of AppGameScene
 * and checks which scenes remain. Every test starts with Island already booted as the lowest
 * scene. Most scenes here have no fade and take a moment to be destroyed, so that further calls
 * can fall into a running transition; the last test adds a CommonUI and a scene with the default
 * fade.
 */
using Engine.UI;
using Vorneth.SceneManagement;

namespace Game.Tests.Scenes;

public class AppSceneTests
{
    readonly World world = new();
    readonly Scenes scenes = new SceneObject("scenes").Add<Scenes>();

    /// <summary>
    /// Lets the boot scene finish opening before a test pushes anything.
    /// </summary>
    public AppSceneTests() => Step(3);

    sealed class Scenes : AppGameSceneManager
    {
        protected override Type GetBootScene() => typeof(Island);
    }

    /// <summary>
    /// Destroying takes 0.1 seconds, about three frames of this world, which leaves room for a
    /// second tap. On a return to the title the scene completes with the same event, handing it to
    /// the one below.
    /// </summary>
    abstract class Plain : AppGameScene
    {
        public override FadeConfig GetFadeConfig() => FadeConfig.NONE;
        protected override void OnReturnTitle() => Complete(AbstractEvent.ReturnTitle).Forget();
        protected override async Task OnDestroySceneImpl() => await Wait.Seconds(0.1f);
    }

    /// <summary>
    /// As the lowest scene it cannot hand the event further down, so it changes into the title
    /// instead.
    /// </summary>
    sealed class Island : Plain
    {
        protected override void OnReturnTitle() => Change<Title>().Forget();
    }

    sealed class Title : Plain;

    sealed class Shop : Plain;

    sealed class Talk : Plain;

    sealed class Faded : AppGameScene
    {
        protected override void OnReturnTitle() { }
    }

    void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            world.Step(1 / 30f);
    }

    /// <summary>
    /// Lists the topmost scene first.
    /// </summary>
    string Open => string.Join(' ', scenes.GetStackingScene().Select(scene => scene.GetType().Name));

    [Fact]
    public void A_double_tap_on_close_leaves_the_scene_below_alone()
    {
        scenes.Push<Shop>();
        scenes.Push<Talk>();
        Step(3);
        // Two calls come within one frame and a third while Talk is still being destroyed;
        // together they may remove Talk alone.
        AppGameScene.PopScene();
        AppGameScene.PopScene();
        Step(1);
        AppGameScene.PopScene();
        Step(10);
        Assert.Equal("Shop Island", Open);
        AppGameScene.PopScene();
        Step(10);
        // Island is the only scene left here, so this call must not remove it.
        AppGameScene.PopScene();
        Step(10);
        Assert.Equal("Island", Open);
    }

    [Fact]
    public void Scenes_are_popped_until_the_wanted_one_is_on_top()
    {
        scenes.Push<Shop>();
        scenes.Push<Talk>();
        Step(3);
        var missing = AppGameScene.PopToScene(typeof(Island));
        Step(30);
        Assert.True(missing.IsCompletedSuccessfully);
        Assert.Equal("Island", Open);
        // Title is not on the stack, so the task has failed by the time it is returned, without a
        // step of the world.
        var never = AppGameScene.PopToScene(typeof(Title));
        Assert.IsType<InvalidOperationException>(never.Exception?.InnerException);
    }

    [Fact]
    public void The_return_to_the_title_sinks_to_the_lowest_scene()
    {
        scenes.Push<Shop>();
        scenes.Push<Talk>();
        Step(3);
        // The event passes from Talk to Shop to Island, each leaving in turn, until Island becomes
        // Title.
        AppGameScene.ReturnTitle();
        Step(30);
        Assert.Equal("Title", Open);
        Assert.False(scenes.IsBusy);
    }

    [Fact]
    public void A_transition_covers_the_screen_and_uncovers_it()
    {
        var draft = SceneObject.DraftRect("common");
        var common = draft.Add<CommonUI>();
        common.shield = SceneObject.Rect("shield", draft.Transform).Add<UIShield>();
        common.Shield.fillImage = common.Shield.Owner.Add<Image>();
        common.fade = draft.Add<UIFade>();
        common.Fade.fadeImage = SceneObject.Rect("fade", draft.Transform).Add<Image>();
        Template.From(draft).Instantiate();

        var faded = scenes.Push<Faded>();
        Step(5);
        faded.Change<Shop>().Forget();
        // Two frames in, the cover must be under way; forty more, about 1.3 seconds, are enough
        // for it to be gone.
        Step(2);
        Assert.True(scenes.IsBusy && CommonUI.I.Fade.IsFading);
        Step(40);
        Assert.False(scenes.IsBusy || CommonUI.I.Fade.fadeImage.Owner.ActiveSelf);
    }
}

/*
 * Runs a feature's scene from loading to teardown, in turns with the main screen's stack.
 * Preparing keeps touches off and loads the texts; creating hides the main stack, finds the frame,
 * opens the first screen and starts the music; completion lets touches through again. Pausing and
 * resuming swap the frame and the main stack, and destroying brings back the mixer and the main
 * stack and unloads the texts.
 */
using Multilingual;
using Vorneth.CanvasUIExtension;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>A feature whose screens fill an engine scene of their own, which brings their frame, their music and their words.</summary>
public abstract class FullScreenUIScene : FeatureScene
{
    /// <summary>Which screen comes first, and how.</summary>
    public class FullScreenUIParam
    {
        public string assetPath = "";
        public AppUIStackerDefaultParam? param;
    }

    FullScreenUI? ui;
    Category[] textCategories = [];
    Holds.Hold? hold;

    /// <summary>What stays of the main screen.</summary>
    protected virtual TransitionAnchor defaultVisible => TransitionAnchor.Header;

    public IStackableUI? GetPeekUI() => ui?.Stacker.Peek;

    /// <summary>The words have the name of the scene.</summary>
    protected override async Task OnPrepareImpl(GameScene? previousScene)
    {
        hold = CommonUI.KeepTouchesOff();
        // A scene named "A/Shop" looks for the category Shop. Without such a category nothing is
        // loaded, and textCategories stays empty for the later Unload.
        if (!Enum.TryParse<Category>(Path.GetFileName(GetRequiredEngineSceneName()), out var category))
            return;
        textCategories = [category];
        await TextHolder.I.LoadAwaitable(textCategories);
    }

    protected override async Task OnCreateSceneImpl()
    {
        UpdateCollectIcons();
        Hud?.ChangeVisible(defaultVisible);
        GameUI.I.Stacker.Hide();
        ui = World.Current.Find<FullScreenUI>()
            ?? throw new InvalidOperationException($"not found FullScreenUI in scene ({GetRequiredEngineSceneName()})");
        // With another kind of Param, or none, the frame starts without a screen. The music below
        // waits until the first screen has opened.
        if (Param is FullScreenUIParam first)
            await ui.Stacker.Open<IStackableUI>(first.assetPath, first.param);
        SoundManager.I.MixerControl.TransitionTo(AudioMixerControl.MixerType.FullScreenUI, 1f);
        ui.PlayBgm();
    }

    /// <summary>What still flies into the basket isn't seen over the feature.</summary>
    static void UpdateCollectIcons()
    {
        if (GameUI.IsValid)
            GameUI.I.Top.OrNull()?.ItemInventory.UpdateCollectIcons();
    }

    protected override void OnCompleteCreateImpl() => hold?.Dispose();

    protected override void OnCompletePauseSceneImpl()
    {
        ui?.Owner.SetActive(false);
        GameUI.I.Stacker.Show();
    }

    protected override void OnStartResumeSceneImpl()
    {
        ui?.Owner.SetActive(true);
        Hud?.ChangeVisible(defaultVisible);
        GameUI.I.Stacker.Hide();
    }

    protected override void OnCompleteDestroySceneImpl()
    {
        // Lets touches through again even when the scene ends before OnCompleteCreateImpl has run.
        hold?.Dispose();
        SoundManager.I.MixerControl.TransitionTo(AudioMixerControl.MixerType.InGame, 1f);
        ui.OrNull()?.StopBgm();
        UpdateCollectIcons();
        if (GameUI.IsValid)
        {
            // While screens remain on the main stack, what shows of the Hud is left alone.
            if (GameUI.I.Stacker.IsEmpty)
                Hud?.ChangeVisible(TransitionAnchor.All);
            GameUI.I.Stacker.Show();
        }
        TextHolder.I.Unload(textCategories);
    }
}

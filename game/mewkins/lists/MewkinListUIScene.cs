/*
 * Opens the shelf's screen as a scene, limits taps from before that screen loads until the scene
 * is destroyed, and passes pausing and resuming on to the screen as true and false.
 */
namespace Mewkin2;

/// <summary>The shelf on which all Mewkins of the player stand.</summary>
public sealed class MewkinListUIScene : FeatureScene
{
    public sealed class Parameter
    {
        public bool isFromMenu;
    }

    UIMewkinManekinList? m_UI;
    Holds.Hold? tapLimit;

    protected override async Task OnCreateSceneImpl()
    {
        tapLimit = InputManager.I.LimitTaps();
        m_UI = await OpenMewkinListUI();
    }

    Task<UIMewkinManekinList> OpenMewkinListUI() => OpenScreen<UIMewkinManekinList>(
        UIMewkinManekinList.AssetPath, new UIMewkinManekinList.Param
        {
            enableFader = true,
            canHideAnimation = false,
            IsFromMenu = Param is Parameter { isFromMenu: true },
        });

    protected override Task OnPauseSceneImpl()
    {
        // Until the screen has finished opening m_UI is null, and a pause then reaches nobody.
        m_UI?.OnPauseOrResume?.Invoke(true);
        return Task.CompletedTask;
    }

    protected override Task OnResumeSceneImpl()
    {
        m_UI?.OnPauseOrResume?.Invoke(false);
        return Task.CompletedTask;
    }

    protected override Task OnDestroySceneImpl()
    {
        tapLimit?.Dispose();
        return Task.CompletedTask;
    }
}

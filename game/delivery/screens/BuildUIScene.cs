namespace Mewkin2;

/// <summary>The player hands materials to something on the field. What kind of thing it is says which screen opens.</summary>
public sealed class BuildUIScene : FeatureScene
{
    public sealed class Parameter(IPlanningControl target)
    {
        public IPlanningControl TargetFacility { get; } = target;
    }

    protected override Task OnCreateSceneImpl()
    {
        Hud?.ChangeVisible(TransitionAnchor.Header);
        OpenBuildUI(((Parameter)Param!).TargetFacility).Forget();
        return Task.CompletedTask;
    }

    /// <summary>Without a screen there is nothing to do here.</summary>
    async Task OpenBuildUI(IPlanningControl target)
    {
        try
        {
            await OpenScreen<UIBuildTopBase>(target.BuildUIAssetPath, new UIBuildTopBase.Param { TargetFacility = target });
        }
        catch
        {
            target.SetEnableCollider(true);
            PopToInGameScene().Forget();
            throw;
        }
    }

    protected override Task OnDestroySceneImpl()
    {
        FacilityManager.GetInstance()?.ShowAll();
        ServiceLocator<ICharaManager>.Instance?.ShowAllMewkin();
        CameraManager.I.Control.SetDefaultState();
        return Task.CompletedTask;
    }
}

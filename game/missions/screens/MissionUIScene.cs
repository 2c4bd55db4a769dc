using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The missions, or what there is to repair on the island, which its mayor tells of.</summary>
public sealed class MissionUIScene : FeatureScene
{
    public sealed class MissionUIParam
    {
        /// <summary>What there is to repair, in place of the missions.</summary>
        public bool IsOpenObjectiveMission;
    }

    const string MissionTop = "UI/Mission/MissionTop", RepairMissionTop = "UI/Mission/RepairMissionTop";

    ClearedField? field;
    IDisposable? cameraStop;
    Holds.Hold? tapLimit;
    TransitionAnchor prevVisibleAnchor = TransitionAnchor.All;

    protected override async Task OnCreateSceneImpl()
    {
        var screen = Param is MissionUIParam { IsOpenObjectiveMission: true } ? RepairMissionTop : MissionTop;
        field = await ClearedField.For(screen, NPCID.Village_Mayor_ID, isCovered: screen == MissionTop);
        prevVisibleAnchor = Hud?.VisibleAnchor ?? prevVisibleAnchor;
        Hud?.ChangeVisible(TransitionAnchor.None);
        if (screen == RepairMissionTop)
            TurnToMayor();
        await OpenScreen<IStackableUI>(screen, new AppUIStackerDefaultParam { isForegroundTopUI = true });
    }

    void TurnToMayor()
    {
        var camera = CameraManager.I.Control;
        cameraStop = camera.StopControl();
        camera.StartMissionListView(new CameraControlStateMissionListView.Param(
            ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(NPCID.Village_Mayor_ID)));
    }

    protected override Task OnPauseSceneImpl()
    {
        tapLimit?.Dispose();
        return Task.CompletedTask;
    }

    protected override Task OnResumeSceneImpl()
    {
        tapLimit = InputManager.I.LimitTaps();
        Hud?.ChangeVisible(TransitionAnchor.None);
        return Task.CompletedTask;
    }

    protected override Task OnDestroySceneImpl()
    {
        field?.Dispose();
        ServiceLocator<IMissions>.Instance?.OnCloseScreens();
        CameraManager.I.Control.SetDefaultState();
        ServiceLocator<IPostEffectManager>.Instance?.DOFWeight = 1f;
        cameraStop?.Dispose();
        tapLimit?.Dispose();
        Hud?.ChangeVisible(prevVisibleAnchor);
        return Task.CompletedTask;
    }
}

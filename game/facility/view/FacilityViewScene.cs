using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>The player looks into a house: the camera is there, and the house's own screen says what can be done.</summary>
public sealed class FacilityViewScene : AppGameScene<FacilityViewScene.FacilityViewParam>
{
    /// <summary>What a screen wants to see of the house.</summary>
    public enum ViewModeType
    {
        Default = 0,
        ViewMode = 1,
        AssignView = 2,
        RemovelView = 3,
        ReserveBuild = 4,
        LevelupDirector = 5,
        Max = 6,
    }

    public enum Event
    {
        StartViewMode = 0,
        EndViewMode = 1,
        OnOpenFarmlandMewkin = 2,
        OnCloseFarmlandMewkin = 3,
    }

    public sealed class FacilityViewParam(FacilityControl target)
    {
        public FacilityControl Target { get; } = target;

        /// <summary>What was tapped of a farm.</summary>
        public object? Cell { get; init; }

        public bool IsHideOdherFacilityAndMewkin { get; init; } = true;

        /// <summary>The recipe that the player came for.</summary>
        public int? OpenRecipeId { get; init; }
    }

    /// <summary>Another view of the house.</summary>
    public sealed class ViewParam(ViewModeType nextType, Action? onComplete = null)
    {
        public ViewModeType NextType { get; } = nextType;
        public Vector3? Offset { get; init; } = Vector3.Zero;
        public Action? OnComplete { get; } = onComplete;
    }

    /// <summary>Back from it.</summary>
    public sealed class EndViewParam(ViewModeType nextType, Action? onComplete = null)
    {
        public ViewModeType NextType { get; } = nextType;
        public Action? OnComplete { get; } = onComplete;
        public bool IsSkip { get; init; }
    }

    const float MixerDuration = 1f;

    /// <summary>The first one of each view counts.</summary>
    readonly Dictionary<ViewModeType, Vector3?> viewModeOffsets = new() { [ViewModeType.Default] = null };

    Holds.Hold? tapLimit;

    /// <summary>The camera stays where it is when the scene ends.</summary>
    public bool IgnoreReturnDefaultState { get; set; }

    FacilityControl Target => Param!.Target;

    static IFacilityViewCamera? CameraState => CameraManager.I.Control.CurrentState as IFacilityViewCamera;

    public override FadeConfig GetFadeConfig() => FadeConfig.NONE;

    protected override Task OnCreateSceneImpl()
    {
        if (SoundManager.IsValid)
            SoundManager.I.MixerControl.TransitionTo(AudioMixerControl.MixerType.FacilityView, MixerDuration);
        tapLimit = InputManager.I.LimitTaps();
        Target.StartViewMode();
        FacilityManager.I.ClosePlacementAssignAlertIconAll();
        FacilityManager.I.CloseCanBuildingIconAll();
        ServiceLocator<IGameHud>.Instance?.Show(false);
        Target.StartCameraView(MoveEndCamera);
        Target.UpdateWorkerColliderEnabled(true);
        SoundEffects.Prepare(SE_ID.UI_FacilityCreateReserveItem);
        OpenWorkScreen().Forget();
        return Task.CompletedTask;
    }

    /// <summary>Without a screen there is nothing to do here.</summary>
    async Task OpenWorkScreen()
    {
        try
        {
            await Target.OpenWorkScreen(Param!.Cell, Param.OpenRecipeId);
        }
        catch
        {
            PopToInGameScene().Forget();
            throw;
        }
    }

    /// <summary>The field is as it was.</summary>
    void MoveEndCamera()
    {
        FacilityManager.I.ShowAll(ignore: Target);
        ServiceLocator<ICharaManager>.Instance?.ShowAllMewkin();
    }

    [SceneEventHandler(Event.StartViewMode)]
    public bool StartViewMode(object? param)
    {
        if (param is not ViewParam view || CameraState is not { } camera)
            return false;
        viewModeOffsets.TryAdd(view.NextType, view.Offset);
        camera.FixedOffset = view.Offset;
        camera.MoveAndLook(view.OnComplete, view.NextType, isSkip: false);
        return true;
    }

    [SceneEventHandler(Event.EndViewMode)]
    public bool EndViewMode(object? param)
    {
        if (CameraState is not { } camera)
            return false;
        var end = param as EndViewParam;
        camera.FixedOffset = end is null ? null : viewModeOffsets.GetValueOrDefault(end.NextType);
        camera.MoveAndLook(end?.OnComplete, end?.NextType ?? ViewModeType.Max, end?.IsSkip ?? false);
        return end is not null;
    }

    protected override Task OnPauseSceneImpl()
    {
        tapLimit?.Dispose();
        return Task.CompletedTask;
    }

    protected override Task OnResumeSceneImpl()
    {
        tapLimit = InputManager.I.LimitTaps();
        ServiceLocator<IGameHud>.Instance?.Show(false);
        return Task.CompletedTask;
    }

    protected override Task OnDestroySceneImpl()
    {
        if (SoundManager.IsValid)
            SoundManager.I.MixerControl.TransitionToPrev(MixerDuration);
        tapLimit?.Dispose();
        ServiceLocator<IGameHud>.Instance?.Show(true);
        if (Target.IsAlive())
        {
            Target.CanShowAssignMewkin = true;
            Target.EndViewMode();
            Target.UpdateWorkerColliderEnabled(false);
        }
        if (!IgnoreReturnDefaultState)
            CameraManager.I.Control.SetDefaultState();
        return Task.CompletedTask;
    }

    protected override void OnReturnTitle() => Complete(AbstractEvent.ReturnTitle).Forget();
}

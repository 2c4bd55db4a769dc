namespace Mewkin2;

// What the features want to show, and the modes that they bring.
public sealed partial class CameraControl
{
    static Dictionary<Event, CameraControlStateBase> MakeModes() => new()
    {
        [Event.ToMain] = new CameraControlStateMain(),
        [Event.ToFar] = new CameraControlStateFar(),
        [Event.ToFacilityView] = new CameraControlStateFacilityView(),
        [Event.ToCharaView] = new CameraControlStateCharaView(),
        [Event.ToBuildView] = new CameraControlStateBuildView(),
        [Event.ToShopView] = new CameraControlStateShopView(),
        [Event.ToLotteryView] = new CameraControlStateLotteryView(),
        [Event.ToMissionListView] = new CameraControlStateMissionListView(),
        [Event.ToFacilityProductionView] = new CameraControlStateFacilityProductionView(),
        [Event.ToEditMode] = new CameraControlStateEditMode(),
        [Event.ToMultipleEditMode] = new CameraControlStateMultipleEditMode(),
        [Event.ToAssignMap] = new CameraControlStateAssignMap(),
        [Event.ToStore] = new CameraControlStateStore(),
        [Event.ToShippingView] = new CameraControlStateShippingView(),
        [Event.ToExpeditionView] = new CameraControlStateExpeditionView(),
        [Event.ToPhotoModeView] = new CameraControlStatePhotoModeView(),
        [Event.ToTalkFieldView] = new CameraControlStateTalkField(),
    };

    /// <summary>Turns to the keeper of the shop.</summary>
    public void StartShopView(CameraControlStateShopView.Param param) => Request(Event.ToShopView, param, shopViewProfile);

    /// <summary>Turns to the keeper of the lottery.</summary>
    public void StartLotteryView(CameraControlStateLotteryView.Param param) => Request(Event.ToLotteryView, param, lotteryViewProfile);

    /// <summary>Turns to whoever tells what there is to repair.</summary>
    public void StartMissionListView(CameraControlStateMissionListView.Param param)
    {
        CurrentEvent = Event.ToMissionListView;
        Request(Event.ToMissionListView, param, missionListViewProfile);
    }

    /// <summary>Stands before somebody who talks.</summary>
    public void StartTalkFieldView(CameraControlStateTalkField.Param param)
    {
        CurrentEvent = Event.ToTalkFieldView;
        Request(Event.ToTalkFieldView, param, MainProfile);
    }

    /// <summary>Goes to a house and stays there.</summary>
    /// <param name="target">The house.</param>
    /// <param name="onFinishRotation">Called at the end, before the camera goes back.</param>
    /// <param name="fixedOffset">From the house to the middle of the view.</param>
    public void StartFacilityView(FacilityControlBase target, Action? onFinishRotation = null, Vector3? fixedOffset = null)
    {
        CurrentEvent = Event.ToFacilityView;
        Request(Event.ToFacilityView, new CameraControlStateFacilityView.Param
        {
            Target = target, OnFinishRotation = onFinishRotation, FixedOffset = fixedOffset, NeedFocus = true,
        }, facilityViewProfile);
    }

    /// <summary>Looks down on a field.</summary>
    public void StartFarmlandMode(FacilityProductionControl target, Transform? plot = null, Action? onFinish = null)
        => StartProductionView(target, farmlandViewProfile, null, onFinish, plot);

    /// <summary>Looks into a barn.</summary>
    public void StartAnimalFarmMode(FacilityProductionControl target, Vector3 offset, Action? onFinish = null)
        => StartProductionView(target, animalFarmViewProfile, offset, onFinish);

    /// <summary>Looks at a spot of the bridge, or goes on to another one.</summary>
    public void StartFishingMode(FacilityProductionControl target, Transform spot, Action? onFinish = null)
    {
        if (CurrentState is CameraControlStateFacilityProductionView { CurrentViewModeType: FacilityViewScene.ViewModeType.Default } view)
            view.UpdateTarget(spot);
        else if (CurrentState is not CameraControlStateFacilityProductionView)
            StartProductionView(target, fishingViewProfile, Vector3.Zero, onFinish, spot);
    }

    void StartProductionView(
        FacilityProductionControl target, CameraControlProfile? profile, Vector3? offset, Action? onFinish,
        Transform? cell = null)
    {
        CurrentEvent = Event.ToFacilityProductionView;
        Request(
            Event.ToFacilityProductionView,
            new CameraControlStateFacilityProductionView.Param { Target = target, Cell = cell, BaseOffset = offset, OnFinish = onFinish },
            profile);
    }

    /// <summary>Frames a place to which the player hands materials.</summary>
    public void StartBuildView(IPlanningControl target)
    {
        CurrentEvent = Event.ToBuildView;
        Request(Event.ToBuildView, new CameraControlStateBuildView.Param { Target = target }, buildViewProfile);
    }

    /// <summary>Looks out over the counter of the store.</summary>
    public void StartStore(CameraControlStateStore.Param param)
    {
        CurrentEvent = Event.ToStore;
        Request(Event.ToStore, param, storeProfile);
    }
}

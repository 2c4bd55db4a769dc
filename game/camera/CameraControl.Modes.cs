using Vorneth.StateMachine;

namespace Mewkin2;

// The modes and the ways between them.
public sealed partial class CameraControl
{
    /// <summary>From which modes each one can be reached. The main mode is open to all.</summary>
    static readonly (Event To, Event[] From)[] Ways =
    [
        (Event.ToFar, [Event.ToMain, Event.ToFacilityView, Event.ToEditMode, Event.ToLotteryView, Event.ToFacilityProductionView, Event.ToAssignMap,
            Event.ToExpeditionView, Event.ToMultipleEditMode, Event.ToShippingView, Event.ToPhotoModeView]),
        (Event.ToFacilityView, [Event.ToFar, Event.ToMain, Event.ToTalkFieldView, Event.ToEditMode]),
        (Event.ToCharaView, [Event.ToFar, Event.ToMain]),
        (Event.ToTalkFieldView, [Event.ToFar, Event.ToMain, Event.ToFacilityView]),
        (Event.ToMissionListView, [Event.ToMain, Event.ToTalkFieldView, Event.ToFar]),
        (Event.ToEditMode, [Event.ToFar, Event.ToMain, Event.ToFacilityView, Event.ToMultipleEditMode, Event.ToFacilityProductionView]),
        (Event.ToShopView, [Event.ToMain, Event.ToFar]),
        (Event.ToLotteryView, [Event.ToFar, Event.ToMain, Event.ToTalkFieldView]),
        (Event.ToBuildView, [Event.ToMain, Event.ToFar]),
        (Event.ToFacilityProductionView, [Event.ToFar, Event.ToMain, Event.ToEditMode]),
        (Event.ToAssignMap, [Event.ToFar, Event.ToMain]),
        (Event.ToStore, [Event.ToFar, Event.ToMain]),
        (Event.ToExpeditionView, [Event.ToFar, Event.ToTalkFieldView, Event.ToMain]),
        (Event.ToMultipleEditMode, [Event.ToFar, Event.ToMain, Event.ToEditMode]),
        (Event.ToShippingView, [Event.ToFar, Event.ToMain]),
        (Event.ToPhotoModeView, [Event.ToFar, Event.ToMain]),
    ];

    StateManager<CameraControl> stateManager = null!;
    Dictionary<Event, CameraControlStateBase> modes = [];

    /// <summary>During the start of a mode this still is the one before it.</summary>
    public CameraControlStateBase? CurrentState { get; private set; }

    /// <summary>The mode that was asked for last, whether or not it could begin.</summary>
    [NotSaved] public Event CurrentEvent;

    public bool IsFarMode => CurrentState is CameraControlStateFar;
    public bool IsCharaViewMode => IsMode(Event.ToCharaView);

    /// <summary>With whom the camera goes along.</summary>
    public MewkinBase? FollowedMewkin => (CurrentState as CameraControlStateCharaView)?.Followed?.Owner.FindInParents<MewkinBase>();

    public bool IsBuildViewMode => IsMode(Event.ToBuildView);

    bool IsMode(Event wanted) => modes.TryGetValue(wanted, out var mode) && CurrentState == mode;

    /// <summary>Each mode that a feature brings stands here.</summary>
    void SetUpState()
    {
        stateManager = new StateManager<CameraControl>(this);
        modes = new Dictionary<Event, CameraControlStateBase>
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
        foreach (var mode in modes.Values)
            stateManager.Add(mode);
        foreach (var (wanted, mode) in modes)
            if (wanted != Event.ToMain)
                stateManager.Transition(mode, modes[Event.ToMain], Event.ToMain);
        foreach (var (wanted, sources) in Ways)
            foreach (var source in sources)
                if (modes.TryGetValue(wanted, out var to) && modes.TryGetValue(source, out var from))
                    stateManager.Transition(from, to, wanted);
        stateManager.OnChanged += transition => CurrentState = (CameraControlStateBase)transition.To;
        CurrentState = modes[Event.ToMain];
        stateManager.Start(new CameraControlStateBase.ParamBase { Profile = MainProfile });
    }

    /// <summary>Back to the free view of the field.</summary>
    public void SetDefaultState(Action? onComplete = null)
    {
        CurrentEvent = Event.ToMain;
        Request(Event.ToMain, new CameraControlStateBase.ParamBase(), MainProfile);
        onComplete?.Invoke();
    }

    public void StartFarMode()
    {
        CurrentEvent = Event.ToFar;
        Request(Event.ToFar, new CameraControlStateBase.ParamBase(), MainProfile);
    }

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

    /// <summary>Goes along with somebody; asked again, with somebody else.</summary>
    /// <param name="target">Stays in the middle of the view.</param>
    /// <param name="distanceOffset">Added to the distance from which the camera begins.</param>
    /// <param name="endTarget">What the camera looks at afterwards, in place of whom it followed.</param>
    /// <param name="endDistance">From how far; 0 for as far as before.</param>
    /// <param name="firstDistance">From how far it begins; 0 for the middle of what is allowed.</param>
    public void StartCharaView(Transform target, float distanceOffset = 0f, Transform? endTarget = null, float endDistance = 0f, float firstDistance = 0f)
    {
        CurrentEvent = Event.ToCharaView;
        if (CurrentState is CameraControlStateCharaView following)
            following.ChangeTarget(target);
        else
            Request(Event.ToCharaView, new CameraControlStateCharaView.Param { Target = target, DistanceOffset = distanceOffset, EndTarget = endTarget, EndDistance = endDistance, FirstDistance = firstDistance }, charaViewProfile);
    }

    /// <summary>Goes to a house and stays there.</summary>
    /// <param name="target">The house.</param>
    /// <param name="onFinishRotation">Called at the end, before the camera goes back.</param>
    /// <param name="fixedOffset">From the house to the middle of the view.</param>
    public void StartFacilityView(FacilityControlBase target, Action? onFinishRotation = null, Vector3? fixedOffset = null)
    {
        CurrentEvent = Event.ToFacilityView;
        Request(Event.ToFacilityView, new CameraControlStateFacilityView.Param { Target = target, OnFinishRotation = onFinishRotation, FixedOffset = fixedOffset, NeedFocus = true }, facilityViewProfile);
    }

    /// <summary>Looks down on a field.</summary>
    public void StartFarmlandMode(FacilityProductionControl target, Transform? plot = null, Action? onFinish = null) => StartProductionView(target, farmlandViewProfile, null, onFinish, plot);

    /// <summary>Looks into a barn.</summary>
    public void StartAnimalFarmMode(FacilityProductionControl target, Vector3 offset, Action? onFinish = null) => StartProductionView(target, animalFarmViewProfile, offset, onFinish);

    /// <summary>Looks at a spot of the bridge, or goes on to another one.</summary>
    public void StartFishingMode(FacilityProductionControl target, Transform spot, Action? onFinish = null)
    {
        if (CurrentState is CameraControlStateFacilityProductionView { CurrentViewModeType: FacilityViewScene.ViewModeType.Default } view)
            view.UpdateTarget(spot);
        else if (CurrentState is not CameraControlStateFacilityProductionView)
            StartProductionView(target, fishingViewProfile, Vector3.Zero, onFinish, spot);
    }

    void StartProductionView(FacilityProductionControl target, CameraControlProfile? profile, Vector3? offset, Action? onFinish, Transform? cell = null)
    {
        CurrentEvent = Event.ToFacilityProductionView;
        Request(Event.ToFacilityProductionView, new CameraControlStateFacilityProductionView.Param { Target = target, Cell = cell, BaseOffset = offset, OnFinish = onFinish }, profile);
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

    /// <summary>For features that bring a profile of their own: expeditions, the port, photographs.</summary>
    public void StartUniqueView(CameraControlStateBase.ParamBase param, Event eventType) => stateManager.Dispatch(eventType, param);

    void Request(Event wanted, CameraControlStateBase.ParamBase param, CameraControlProfile? profile)
    {
        param.Profile = profile;
        stateManager.Dispatch(wanted, param);
    }

    /// <summary>An area brings its own view.</summary>
    public void SetAreaParam(CameraControlProfile? profile, Vector3 lookAt, float rotationY, float distance)
    {
        profile = MainProfile = profile ?? MainProfile;
        if (CurrentState is CameraControlStateMain or CameraControlStateFar)
            CurrentState.Profile = profile!;
        DefaultDistance = distance;
        Distance = CurrentState is { } state ? Between(distance, state.MinDistance, state.MaxDistance) : distance;
        LookAtPosition = lookAt;
        DefaultRotationEulerY = RotationEulerY = rotationY;
    }
}

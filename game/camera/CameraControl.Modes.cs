using Vorneth.StateMachine;

namespace Mewkin2;

// The modes and the ways between them.
public sealed partial class CameraControl
{
    /// <summary>From which modes each one can be reached. The main mode is open to all.</summary>
    static readonly (Event To, Event[] From)[] Ways =
    [
        (
            Event.ToFar,
            [Event.ToMain, Event.ToFacilityView, Event.ToEditMode, Event.ToLotteryView, Event.ToFacilityProductionView, Event.ToAssignMap,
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

    void SetUpState()
    {
        stateManager = new StateManager<CameraControl>(this);
        modes = MakeModes();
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

    /// <summary>Goes along with somebody; asked again, with somebody else.</summary>
    /// <param name="target">Stays in the middle of the view.</param>
    /// <param name="distanceOffset">Added to the distance from which the camera begins.</param>
    /// <param name="endTarget">What the camera looks at afterwards, in place of whom it followed.</param>
    /// <param name="endDistance">From how far; 0 for as far as before.</param>
    /// <param name="firstDistance">From how far it begins; 0 for the middle of what is allowed.</param>
    public void StartCharaView(
        Transform target, float distanceOffset = 0f, Transform? endTarget = null, float endDistance = 0f,
        float firstDistance = 0f)
    {
        CurrentEvent = Event.ToCharaView;
        if (CurrentState is CameraControlStateCharaView following)
            following.ChangeTarget(target);
        else
            Request(Event.ToCharaView, new CameraControlStateCharaView.Param
            {
                Target = target, DistanceOffset = distanceOffset, EndTarget = endTarget, EndDistance = endDistance,
                FirstDistance = firstDistance,
            }, charaViewProfile);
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

namespace Mewkin2;

// Whether it is there for the player, and what may interrupt it.
public partial class PlayerMewkin
{
    const int MotionPoints = 10;
    const int OtherClothesPoints = 1;

    bool isSequencePausing;

    /// <summary>Works in a facility of another island.</summary>
    public bool IsWorkingOthersArea { get; set; }

    public override bool IsWorking => IsWorkingOthersArea || StateWork is not null || IsState<StateTrip>();
    public override bool IsWorkable => !IsWorking;

    /// <summary>Nobody is sent away from something that it has just found.</summary>
    public override bool IsExplorable => IsWorkable && !IsPlayingDecoBonus;

    /// <summary>The player can go and see it.</summary>
    public bool IsInArea => !IsState<StateTrip>();

    public bool IsExpedition => IsState<StateExpedition>();
    public bool IsShipping => IsState<StateShipping>();

    /// <summary>Counts among those who have nothing to do.</summary>
    public override bool CanAddAmount => Data.AreaId == FieldManager.GetInstance()?.CurrentArea?.AreaId
        && (StateWork is { } work ? work.CurrentWorkState == StateWork.State.Init : IsInArea);

    /// <summary>Stands still with all it does.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>From 0 to 30 by its clothes. Those with the fewest are sent out first, and the well-dressed stay to be seen.</summary>
    public int AssignmentPriorityPoint
        => Data.CharaModelSet is { } set
            ? PointsOf(set.GetHeadModelId()) + PointsOf(set.GetBodyModelId())
                + (set.FaceAccessoryId == 0 ? 0 : PointsOf(set.FaceAccessoryId))
            : 0;

    static int PointsOf(int modelId) => ServerDataManager.I.CharaModel.Get(modelId) switch
    {
        { IsMotionModel: true } => MotionPoints,
        { IsDefault: true } => 0,
        _ => OtherClothesPoints,
    };

    /// <summary>Whatever it does for itself ends.</summary>
    public void ForceEndChangeableStates()
    {
        ForceAllMewkinEndPlayDecoParts();
        ForceEndShopping();
        ForceEndRandomAction();
        ForceEndWelcome();
        ForceEndJoin();
        ForceEndCommunication();
    }

    /// <summary>A fancy of its own, or what it does with others in its free time, such as a march: as if that had never begun.</summary>
    public void EndPastime()
    {
        ForceEndRandomAction();
        StateFree?.StartOver(pause: 0f);
    }

    public override void Pause()
    {
        StopBreak();
        MoveControl.MovePause();
        isSequencePausing = Director is { IsPlaying: true };
        if (isSequencePausing)
            Director!.Pause();
        (IsUpdate, IsPaused) = (false, true);
    }

    public override void Resume()
    {
        MoveControl.MoveResume();
        if (isSequencePausing)
            Director?.Resume();
        (IsUpdate, IsPaused) = (true, false);
    }

    /// <summary>Its movement is somebody else's business.</summary>
    public void ResumeMewkinList()
    {
        Director?.Resume();
        (IsUpdate, IsPaused) = (true, false);
    }

    /// <summary>A finger that rests on it picks it up, unless it is busy. Who only chats is not.</summary>
    protected override void OnLongTap()
    {
        if (!CanPickUp)
            return;
        if (IsCommunication)
            Dispatch(Event.ToFree);
        if (IsFree)
            StartPickUp();
    }

    static bool CanPickUp => ServerDataManager.I.User is { IsTutorialEnd: true } && GameManager.IsValid && GameManager.I.IsGameTop
        && !CommonUI.I.Shield.IsFilled && AppGameSceneManager.Instance is not { IsBusy: true };

    void StartPickUp() => GameUI.I.Stacker.Push<UIPickup>(UIPickup.AssetPath, new UIPickup.Param { Target = this });
}

namespace Mewkin2;

// Where somebody else directs it: talks, lessons, the puzzle, and meetings with others.
public abstract partial class MewkinBase
{
    public bool IsStateTalk => IsState<StateTalk>();
    public StateTalk? StateTalk => CurrentState as StateTalk;
    public StateTutorial? StateTutorial => CurrentState as StateTutorial;
    public StatePuzzle? StatePuzzle => CurrentState as StatePuzzle;
    public StateCommunication? StateCommunication => CurrentState as StateCommunication;
    public StatePlayDeco? StatePlayDeco => CurrentState as StatePlayDeco;

    void SetUpScenes(StateTap tap, StatePlayDeco play)
    {
        var (talk, tutorial) = (AddState<StateTalk>(Event.ToTalk), AddState<StateTutorial>(Event.ToTutorial));
        stateManager!.Transition(tap, talk, Event.ToTalk);
        stateManager.Transition(talk, tutorial, Event.ToTutorial);
        stateManager.Transition(tutorial, talk, Event.ToTalk);
        stateManager.Transition(play, tap, Event.ToTap);
        AddState<StatePuzzle>(Event.ToPuzzle);
        AddState<StateCommunication>(Event.ToCommunication);
    }

    /// <summary>Takes part in a talk on the field.</summary>
    public void StartTalkField(TalkWaitSequenceId sequence)
        => Dispatch(Event.ToTalk, new StateTalk.Param { SequenceIndex = sequence, TutorialParam = StateTutorial?.Parameter });

    /// <param name="moveCameraEnd">The talk has moved on from where it began; the lesson goes on at its old place.</param>
    public void EndTalkField(bool moveCameraEnd)
    {
        if (StateTalk?.Parameter?.TutorialParam is not { } lesson)
        {
            if (IsStateTalk)
                Dispatch(Event.ToFree);
            return;
        }
        lesson.StayPositionData = false;
        if (!moveCameraEnd)
            StateTutorial.ReloadCurrentPositionData(this, lesson.PositionData);
        Dispatch(Event.ToTutorial, lesson);
    }

    /// <summary>Leads the player through a lesson, or goes on with it as the new parameters say.</summary>
    public void StartTutorial(StateTutorial.Param param)
    {
        if (StateTutorial is { } state)
            state.Change(param);
        else
            Dispatch(Event.ToTutorial, param);
    }

    public void EndStateTutorial()
    {
        if (IsStateTutorial)
            Dispatch(Event.ToFree);
    }

    /// <summary>Shown in the puzzle's deck.</summary>
    public void StartPuzzle(IRootAI rootAI)
    {
        if (StatePuzzle is null)
            Dispatch(Event.ToPuzzle, new StatePuzzle.Param { RootAI = rootAI });
    }

    /// <summary>For its next meeting with somebody.</summary>
    internal StateCommunication.Param Meeting { get; } = new();

    public void StartCommunication(StateCommunication.Param param) => Dispatch(Event.ToCommunication, param);

    public void EndCommunication()
    {
        if (IsCommunication)
            Dispatch(Event.ToFree);
    }

    public void ForceEndCommunication()
    {
        if (StateCommunication is not { } state)
            return;
        state.Deco?.Abort(needWarp: false);
        Dispatch(Event.ToFree);
    }
}

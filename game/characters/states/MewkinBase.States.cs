using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

// What it is busy with. Its free time is the hub: everything else begins and ends there.
public abstract partial class MewkinBase
{
    /// <summary>What leads from one state to another. Whatever a state doesn't wait for is dropped.</summary>
    public enum Event
    {
        ToFree = 0,
        ToTap = 1,
        ToWork = 2,
        ToExpedition = 3,
        ToPlayDecoParts = 4,
        ToPlayDecoPartsForViewer = 5,
        ToShopping = 6,
        ToJoin = 7,
        ToWelcome = 8,
        ToTalk = 9,
        ToTutorial = 10,
        ToStore = 11,
        ToPuzzle = 12,
        ToCommunication = 13,
        ToShipping = 14,
    }

    public enum Voice
    {
        Feminine = 0,
        Masculine = 1,
        Max = 2,
    }

    static readonly Action<IStateTapHandler> tell = static state => state.TapAction();

    readonly State<MewkinBase>?[] statesByEntry = new State<MewkinBase>?[(int)Event.ToShipping + 1];
    StateManager<MewkinBase>? stateManager;
    StateFree? free;
    Routine? waitingToBeFree;

    /// <summary>Runs the behaviours that its states begin; the active state ticks it.</summary>
    public AIRunner AIRunner { get; private set; } = null!;

    public bool IsStateManagerValid => stateManager is not null;
    public State<MewkinBase>? CurrentState => stateManager?.ActiveChild;

    /// <summary>What the behaviour on top knows.</summary>
    public Blackboard? Blackboard => AIRunner.OrNull()?.Peek()?.Blackboard;

    public bool IsState<T>() where T : class => CurrentState is T;

    /// <summary>Whether it is in the state that this event leads to. Nobody is in one that doesn't exist yet.</summary>
    bool IsBusy(Event entry) => CurrentState is { } state && state == statesByEntry[(int)entry];

    /// <summary>It has nothing to do but what it likes.</summary>
    public virtual bool IsFree => IsState<StateFree>();

    /// <summary>It is free, hangs from nobody's finger, and takes part in no talk.</summary>
    public bool IsOnItsFeet => IsFree && IsUpdate && MovePoint is not null;

    /// <summary>Others may ask it along.</summary>
    public bool IsAvailable => IsFree && IsUpdate && !StopFreeAction;

    public virtual bool IsTapState => IsState<StateTap>();
    public virtual bool IsWorkable => false;
    public virtual bool IsExplorable => false;
    public virtual bool IsWorking => false;

    /// <summary>Counts among the island's inhabitants.</summary>
    public virtual bool CanAddAmount => false;

    public bool IsStateJoin => IsState<StateJoin>();
    public bool IsWelcoming => IsState<StateWelcome>();
    public StateFree? StateFree => CurrentState as StateFree;

    /// <summary>Whoever moves it themselves takes one. In its free time it begins nothing until all have been given back.</summary>
    public Holds Claims { get; } = new();

    /// <summary>Nor does it while the player's finger rests on it.</summary>
    public bool StopFreeAction => Claims.Any || IsTouched;

    protected void InitializeAIRunner()
    {
        if (AIRunner.IsAlive())
        {
            AIRunner.Dispose();
            return;
        }
        AIRunner = Owner.Add<AIRunner>();
        AIRunner.IsAutoRun = false;
        AIRunner.OnFailed += OnBehaviourFailed;
    }

    void SetUpState()
    {
        if (stateManager is null)
            MakeStates();
        stateManager!.Start();
    }

    void MakeStates()
    {
        stateManager = new StateManager<MewkinBase>(this);
        free = stateManager.Add<StateFree>();
        Claims.Ended += free.OnLetGo;
        var tap = AddState<StateTap>(Event.ToTap);
        AddState<StateWelcome>(Event.ToWelcome);
        AddState<StateShopping>(Event.ToShopping);
        SetUpScenes(tap, AddState<StatePlayDeco>(Event.ToPlayDecoParts));
        OnSetUpState(free);
        stateManager.OnChanged += static _ => ServiceLocator<IGameHud>.Instance?.UpdateMewkinAmount();
    }

    /// <summary>For states that only some kinds of Mewkins have.</summary>
    protected virtual void OnSetUpState(StateFree free) { }

    /// <summary>Adds a state that is entered from the free time and leads back there.</summary>
    protected T AddState<T>(Event entry) where T : State<MewkinBase>, new()
    {
        var state = stateManager!.Add<T>();
        statesByEntry[(int)entry] = state;
        stateManager.Transition(free!, state, entry);
        stateManager.Transition(state, free!, Event.ToFree);
        return state;
    }

    /// <summary>What fails to begin or to go on is over.</summary>
    internal void Dispatch(Event message, object? argument = null)
    {
        try
        {
            stateManager?.Dispatch(message, argument);
        }
        catch (Exception error) when (message != Event.ToFree)
        {
            GiveUp(error);
        }
    }

    protected override void OnExecute()
    {
        if (!IsUpdate)
            return;
        try
        {
            stateManager?.Update();
        }
        catch (Exception error) when (!IsState<StateFree>())
        {
            GiveUp(error);
        }
    }

    void GiveUp(Exception error)
    {
        Faults.Report(error, this, CurrentState?.GetType().Name ?? "");
        Dispatch(Event.ToFree);
    }

    protected override void OnTapAction()
    {
        if (Call?.TakeTap(this) == true)
            return;
        TapLog.Refuses(CurrentState is not IStateTapHandler, CurrentState);
        stateManager?.Apply(tell);
    }

    /// <summary>A behaviour that fails has ended. The Mewkin goes back to its free time, and begins that anew if it was there.</summary>
    void OnBehaviourFailed(AIRunner.IEvaluatorHandler failed)
    {
        if (RandomActions.IsPlayedBy(failed))
            ForceEndRandomAction();
        else if (CurrentState is StateFree free)
            free.StartOver();
        else
            Dispatch(Event.ToFree);
    }
}

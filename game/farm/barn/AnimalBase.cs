using Mewkin2.Net;
using Vorneth.StateMachine;

namespace Mewkin2;

/// <summary>
/// An animal of a barn. It sleeps until somebody brings what it likes, is busy for a while, and then has something to give.
/// </summary>
public abstract partial class AnimalBase : FacilityProductionCellBase
{
    /// <summary>Where its snores come from.</summary>
    public Transform? headJoint;

    /// <summary>Seconds that it is quiet before it snores.</summary>
    public float sleepingEffectDelay = 4f;

    /// <summary>How tall it is.</summary>
    public float height = 0.8f;

    public AnimalAudioActionBase[] audioActions = [];

    AnimalAudioActionBase.AudioActionDataBase[] sounds = [];
    StateManager<AnimalBase> stateManager = null!;
    UIAssignAnimalFarm? assignAnimalFarmIcon;

    public override bool IsWaiting => stateManager.ActiveChild is StateEmpty;
    public override bool IsGrowth => stateManager.ActiveChild is StateWork;
    public override bool IsHervest => stateManager.ActiveChild is StateHervest;
    public override float Height => height;

    /// <summary>Animals are larger than plots, and come up to what they like.</summary>
    protected override float DropReach => 200f;

    /// <summary>Each likes something else.</summary>
    public override bool Accepts(Recipe recipe) => recipe.GetAttributeByInt() is var wanted && (wanted == 0 || wanted == GridNo);

    /// <returns>What it does while it works.</returns>
    protected abstract StateWork OnInitStateManager();

    protected abstract void OnRest();
    protected virtual void OnReady() => OnRest();

    public void StartWork() => stateManager.Dispatch(Event.ToWorking);

    /// <summary>Back to sleep.</summary>
    public void EndWork()
    {
        ResetCreationData();
        stateManager.Dispatch(Event.ToEmpty);
    }

    /// <summary>Once a frame.</summary>
    public void Tick()
    {
        // Out of sight, it is silent.
        if (Owner.Active)
            foreach (var sound in sounds)
                sound.Tick();
        stateManager.Update();
    }

    public void ShowRestIcon() => assignAnimalFarmIcon ??= GameUI.I.WorldSpaceUI.Open(
        WorldSpaceUIType.AssignAnimalFarm, new UIAssignAnimalFarm.Param(this)) as UIAssignAnimalFarm;

    public void HideRestIcon()
    {
        assignAnimalFarmIcon.OrNull()?.Close();
        assignAnimalFarmIcon = null;
    }

    protected override void OnCreate()
    {
        InitAudio();
        stateManager = new StateManager<AnimalBase>(this);
        var empty = stateManager.Add<StateEmpty>();
        var work = stateManager.Add(OnInitStateManager());
        var hervest = stateManager.Add<StateHervest>();
        stateManager.Transition(empty, work, Event.ToWorking);
        stateManager.Transition(work, empty, Event.ToEmpty);
        stateManager.Transition(work, hervest, Event.ToHervest);
        stateManager.Transition(hervest, empty, Event.ToEmpty);
        stateManager.Start();
    }

    void InitAudio() => sounds = [.. audioActions.Select(action => action.Begin(this)).OfType<AnimalAudioActionBase.AudioActionDataBase>()];

    protected override void OnDestroy()
    {
        HideRestIcon();
        stateManager?.End();
    }
}

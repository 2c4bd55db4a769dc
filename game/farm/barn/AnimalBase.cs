using Mewkin2.Net;

namespace Mewkin2;

/// <summary>An animal of a barn. It sleeps until somebody brings what it likes, is busy for a while, and then has something to give.</summary>
public abstract class AnimalBase : FacilityProductionCellBase
{
    enum State { Empty, Working, Hervest }

    const float SleepingEffectDelay = 4f;

    /// <summary>Where its snores come from.</summary>
    public Transform? headJoint;

    /// <summary>How tall it is.</summary>
    public float height = 0.8f;

    public AnimalAudioActionBase[] audioActions = [];

    AnimalAudioActionBase.AudioActionDataBase[] sounds = [];
    State state;
    ParticleEffect? sleepingEffect, hervestEffect;
    UIAssignAnimalFarm? assignAnimalFarmIcon;
    float sleepingFor;

    public override bool IsWaiting => state == State.Empty;
    public override bool IsGrowth => state == State.Working;
    public override bool IsHervest => state == State.Hervest;
    public override float Height => height;

    /// <summary>Animals are larger than plots, and come up to what they like.</summary>
    public override float DropReach => 200f;

    /// <summary>Each likes something else.</summary>
    public override bool Accepts(Recipe recipe) => recipe.GetAttributeByInt() is var wanted && (wanted == 0 || wanted == GridNo);

    protected abstract void OnRest();
    protected abstract void OnStartWork();
    protected abstract void OnWork();
    protected virtual void OnReady() => OnRest();

    public void StartWork()
    {
        if (state == State.Working)
            return;
        state = State.Working;
        HideRestIcon();
        Return(ref sleepingEffect);
        Return(ref hervestEffect);
        OnStartWork();
    }

    /// <summary>Back to sleep.</summary>
    public void EndWork()
    {
        ResetCreationData();
        Return(ref hervestEffect);
        if (state == State.Empty)
            return;
        (state, sleepingFor) = (State.Empty, 0f);
        OnRest();
    }

    /// <summary>Once a frame.</summary>
    public void Tick()
    {
        foreach (var sound in sounds)
            sound.Tick();
        switch (state)
        {
            case State.Empty:
                Snore();
                break;
            case State.Working:
                OnWork();
                if (IsCreationEnd)
                    ChangeToHervest();
                break;
            default:
                // Whoever has taken it leaves an animal that is tired.
                if (Creation is null)
                    EndWork();
                break;
        }
    }

    void ChangeToHervest()
    {
        state = State.Hervest;
        Rent(ref hervestEffect, EffectId.FarmlandCollectable, Transform);
        OnReady();
        ((FacilityProductionControl)owner).TellReady();
    }

    public void ShowRestIcon() => assignAnimalFarmIcon ??= GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.AssignAnimalFarm, new UIAssignAnimalFarm.Param(this)) as UIAssignAnimalFarm;

    public void HideRestIcon()
    {
        assignAnimalFarmIcon.OrNull()?.Close();
        assignAnimalFarmIcon = null;
    }

    void Snore()
    {
        sleepingFor += Time.deltaTime;
        // Whoever is offered something is awake for it.
        if (assignAnimalFarmIcon is not null)
            Return(ref sleepingEffect);
        else if (sleepingEffect is null && sleepingFor > SleepingEffectDelay)
            Rent(ref sleepingEffect, EffectId.Sleeping, headJoint ?? Transform);
    }

    static void Rent(ref ParticleEffect? slot, int id, Transform place)
    {
        if (slot is not null || !EffectManager.IsValid || !EffectManager.I.IsLoaded(id) || EffectManager.I.Rent(id) is not { } effect)
            return;
        slot = effect;
        effect.Transform.SetParent(place);
        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, new Vector3(0.5f));
        effect.Play();
    }

    static void Return(ref ParticleEffect? slot)
    {
        if (slot is { IsGone: false })
            EffectManager.ReturnEffect(slot);
        slot = null;
    }

    protected override void OnCreate()
    {
        sounds = [.. audioActions.Select(action => action.Begin(this)).OfType<AnimalAudioActionBase.AudioActionDataBase>()];
        OnRest();
    }

    protected override void OnDestroy()
    {
        HideRestIcon();
        Return(ref sleepingEffect);
        Return(ref hervestEffect);
    }
}

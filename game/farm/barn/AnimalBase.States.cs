using Vorneth.StateMachine;

namespace Mewkin2;

// Asleep, busy, or with something to give.
public abstract partial class AnimalBase
{
    public enum Event
    {
        ToEmpty = 0,
        ToWorking = 1,
        ToHervest = 2,
    }

    /// <summary>Has nothing to do, and snores after a while.</summary>
    public sealed class StateEmpty : State<AnimalBase>
    {
        ParticleEffect? sleepingEffect;
        float sleepingFor;

        public override void Start()
        {
            sleepingFor = 0f;
            Owner.OnRest();
        }

        public override void Update()
        {
            sleepingFor += Time.deltaTime;
            // Whoever is offered something is awake for it.
            if (Owner.assignAnimalFarmIcon is not null)
                Return(ref sleepingEffect);
            else if (sleepingEffect is null && sleepingFor > Owner.sleepingEffectDelay)
                Rent(ref sleepingEffect, EffectId.Sleeping, Owner.headJoint ?? Owner.Transform);
        }

        public override void Finish() => Return(ref sleepingEffect);
    }

    /// <summary>Makes something, each kind in its own way, until the server's clock says that it is done.</summary>
    public abstract class StateWork : State<AnimalBase>
    {
        public override void Start() => Owner.HideRestIcon();

        public override void Update()
        {
            if (Owner.IsCreationEnd)
                Manager.Dispatch(Event.ToHervest);
        }
    }

    /// <summary>Waits for the player's basket.</summary>
    public sealed class StateHervest : State<AnimalBase>
    {
        ParticleEffect? hervestEffect;

        public override void Start()
        {
            Rent(ref hervestEffect, EffectId.FarmlandCollectable, Owner.Transform);
            Owner.OnReady();
            ((FacilityProductionControl)Owner.owner).TellReady();
        }

        public override void Update()
        {
            // Whoever has taken it leaves an animal that is tired.
            if (Owner.Creation is null)
                Owner.EndWork();
        }

        public override void Finish() => Return(ref hervestEffect);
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
}

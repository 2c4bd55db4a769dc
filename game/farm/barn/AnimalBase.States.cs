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
                FarmEffects.Return(ref sleepingEffect);
            else if (sleepingEffect is null && sleepingFor > Owner.sleepingEffectDelay)
                FarmEffects.Rent(ref sleepingEffect, EffectId.Sleeping, Owner.headJoint ?? Owner.Transform);
        }

        public override void Finish() => FarmEffects.Return(ref sleepingEffect);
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
            FarmEffects.Rent(ref hervestEffect, EffectId.FarmlandCollectable, Owner.Transform);
            Owner.OnReady();
            ((FacilityProductionControl)Owner.owner).TellReady();
        }

        public override void Update()
        {
            // Whoever has taken it leaves an animal that is tired.
            if (Owner.Creation is null)
                Owner.EndWork();
        }

        public override void Finish() => FarmEffects.Return(ref hervestEffect);
    }
}

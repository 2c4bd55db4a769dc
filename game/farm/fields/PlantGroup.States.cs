using Vorneth.StateMachine;

namespace Mewkin2;

// The life of a crop.
public sealed partial class PlantGroup
{
    public enum Event
    {
        ToEmpty = 0,
        ToGrowth = 1,
        ToHervest = 2,
        ToCollect = 3,
    }

    /// <summary>Bare earth.</summary>
    public sealed class StateEmpty : State<PlantGroup>
    {
        public override void Start()
        {
            Owner.plant.Hide();
            Owner.waterLand?.SetLandVisible(false);
        }
    }

    /// <summary>One stage follows the other. What ended long ago catches up stage by stage.</summary>
    public sealed class StateGrowth : State<PlantGroup>
    {
        int currentGrowth;

        public override void Start()
        {
            var (times, elapsed) = (Owner.plantGrowthTimes, Owner.cell.Elapsed);
            currentGrowth = 0;
            while (currentGrowth < times.Length - 1 && times[currentGrowth + 1] <= elapsed)
                currentGrowth++;
            UpdatePlantView(isSudden: currentGrowth > 0);
        }

        public override void Update()
        {
            var (times, cell) = (Owner.plantGrowthTimes, Owner.cell);
            if (currentGrowth + 1 < times.Length)
            {
                // The last stage belongs to the server: it is ripe when the order has ended.
                var isRipeNext = currentGrowth + 2 == times.Length;
                if (!cell.IsCreationEnd && (isRipeNext && cell.UserCreationId != "" || cell.Elapsed < times[currentGrowth + 1]))
                    return;
                currentGrowth++;
                UpdatePlantView(isSudden: false);
            }
            else if (cell.IsCreationEnd)
                Manager.Dispatch(Event.ToHervest);
        }

        void UpdatePlantView(bool isSudden)
        {
            Owner.plant.ShowStage(currentGrowth, isSudden);
            Owner.waterLand?.OnGrowthStep(Owner.plant.TemplateId, currentGrowth, isSudden);
            Owner.cell.SetupRenderer();
        }
    }

    /// <summary>It glitters until the player comes for it.</summary>
    public sealed class StateHervest : State<PlantGroup>
    {
        ParticleEffect? glitter;

        public override void Start()
        {
            FarmEffects.Rent(ref glitter, EffectId.FarmlandCollectable, Owner.cell.Transform);
            Owner.cell.OnRipe();
        }

        public void SetActiveEffect(bool isOn) => glitter.OrNull()?.Owner.SetActive(isOn);

        public override void Finish() => FarmEffects.Return(ref glitter);
    }

    /// <summary>On its way out of the earth.</summary>
    public sealed class StateCollectAnim : State<PlantGroup>;
}

/*
 * Loads the scripts of the lottery's drum and starts the conductor's, with the preload's owner as
 * its facility.
 */
using System.Collections;

namespace Mewkin2;

/// <summary>The moving parts of the lottery's drum.</summary>
public sealed class LotteryPlayable : PlayableHolder
{
    [field: NotSaved] public LotteryAIHolder? AIHolder { get; private set; }

    public override IEnumerator Preload(ObjectBase owner)
    {
        yield return TaskSteps.Run(
            async () => AIHolder = await ServiceLocator<IContentLoader>.Instance.LoadAsync<LotteryAIHolder>(LotteryAIHolder.Path));
        // Only after the load, which fills AIHolder; the facility is set before the conductor is
        // initialised.
        PublicBlackboard!.Set(BlackboardKey.Facility, owner);
        InitConductorAI(AIHolder!.ConductorAI);
    }

    public override CharaBase? GetCharaBySlot(int slot) => null;
}

using Vorneth.BT;
using Vorneth.Sequences;
using Vorneth.StateMachineAssets;

namespace Authoring.Behaviours;

/// <summary>What the content build refuses of the scripts, however they were made.</summary>
static class BehaviourCheck
{
    public static bool Knows(Asset asset)
        => asset is StateMachineAsset or BehaviourTree or Sequence or TapActionData or CharaResourceHolder;

    public static void Run(Asset asset)
    {
        switch (asset)
        {
            case StateMachineAsset machine:
                MachineCheck.Run(machine, given: null);
                break;
            case BehaviourTree tree:
                TreeCheck.Run(tree);
                break;
            case Sequence sequence:
                SequenceCheck.Run(sequence);
                break;
            case TapActionData reactions:
                CheckReactions(reactions);
                break;
            case CharaResourceHolder resources:
                // The states of the Mewkins wait for these.
                MachineCheck.MustWrite(resources.mewkinJoinAI, "Finish");
                MachineCheck.MustWrite(resources.mewkinWelcomeAI, "IsInitialized", "JoinMekwinDistanceMax", "JoinMekwinDistanceMin");
                break;
        }
    }

    /// <summary>Nobody answers twice in the same way, so one reaction alone leaves every second tap without an answer.</summary>
    static void CheckReactions(TapActionData reactions)
    {
        foreach (var state in Enum.GetValues<TapActionData.StateType>())
            if (reactions.DataList.Count(
                reaction => reaction is { IsEnough: false, IsEnableUniqueNPC: true } && reaction.StateType == state) < 2)
                throw new InvalidOperationException($"'{reactions.Name}' needs two reactions for {state} that everybody knows");
    }
}

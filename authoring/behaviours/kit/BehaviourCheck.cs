using Engine;
using Mewkin2;
using Vorneth.Sequences;
using Vorneth.StateMachineAssets;

namespace Authoring.Behaviours;

/// <summary>What the content build refuses of the scripts, however they were made.</summary>
static class BehaviourCheck
{
    public static void Run(Asset asset)
    {
        switch (asset)
        {
            case StateMachineAsset machine:
                MachineCheck.Run(machine, given: null);
                break;
            case Sequence sequence:
                SequenceCheck.Run(sequence);
                break;
            case CharaResourceHolder resources:
                // The states of the Mewkins wait for these.
                MachineCheck.MustWrite(resources.mewkinJoinAI, "Finish");
                MachineCheck.MustWrite(resources.mewkinWelcomeAI, "IsInitialized", "JoinMekwinDistanceMax", "JoinMekwinDistanceMin");
                break;
        }
    }
}

using Engine.Animation;
using Vorneth.BT;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>A behaviour tree that can be run as an AI.</summary>
public abstract class RootBehaviourTree : BehaviourTree, IRootAI
{
    [Saved] Sequence[] sequenceList = [];

    public Sequence[] SequenceList { get => sequenceList; set => sequenceList = value; }
    public AIType AIType => AIType.BehaviourTree;
}

/// <summary>For whoever has no tree of its own kind.</summary>
public sealed class CommonRootBehaviourTree : RootBehaviourTree;

/// <summary>A customer's.</summary>
public sealed class CustomerRootBehaviourTree : RootBehaviourTree;

/// <summary>A Mewkin's that plays with a decoration. It plays until a step says that it may end.</summary>
public sealed class PlayDecoRootBehaviourTree : RootBehaviourTree;

/// <summary>A Mewkin's at work.</summary>
public sealed class WorkerRootBehaviourTree : RootBehaviourTree, IWorkerAI
{
    [Saved] bool useMixedLight;
    [Saved] bool isStartInDoor = true;
    [Saved] bool disableFarHidden;
    [Saved] WorkStylePostureType workStyleType;
    [Saved] ConditionType type;
    [Saved] int condition;
    [Saved] WorkAIType workType = WorkAIType.Production;

    public bool UseMixedLight { get => useMixedLight; set => useMixedLight = value; }
    public bool IsStartInDoor { get => isStartInDoor; set => isStartInDoor = value; }
    public bool DisableFarHidden { get => disableFarHidden; set => disableFarHidden = value; }
    public WorkStylePostureType WorkStyleType { get => workStyleType; set => workStyleType = value; }
    public ConditionType ConditionType { get => type; set => type = value; }
    public int Condition { get => condition; set => condition = value; }
    public WorkAIType WorkType { get => workType; set => workType = value; }

    /// <summary>What the worker does all the time, wherever it stands.</summary>
    public AnimationClip? defaultLoopClip;

    public bool DefaultLoop => defaultLoopClip.IsAlive();
    public AnimationClip? GetDefaultLoopClip(int slot) => defaultLoopClip;
}

/// <summary>A tree within another one.</summary>
public sealed class SubBehaviourTree : BehaviourTree;

using Engine.Animation;
using Vorneth.Sequences;
using Vorneth.StateMachineAssets;

namespace Mewkin2;

/// <summary>A state machine that can be run as an AI.</summary>
public abstract class RootStateMachine : StateMachineAsset, IRootAI, ISaveHooks
{
    [Saved] Sequence[] sequenceList = [];

    public Sequence[] SequenceList { get => sequenceList; set => sequenceList = value; }
    public AIType AIType => AIType.StateMachine;

    public override bool Include(Type element) => !StepKinds.IsTutorial(element) && !StepKinds.IsRandomAction(element);

    void ISaveHooks.AfterLoad() => Reserve.Prepare();
}

/// <summary>For whoever has no machine of its own kind.</summary>
public sealed class CommonRootStateMachine : RootStateMachine;

/// <summary>A customer's.</summary>
public sealed class CustomerRootStateMachine : RootStateMachine;

/// <summary>A Mewkin's that plays with a decoration.</summary>
public sealed class PlayDecoRootStateMachine : RootStateMachine;

/// <summary>A decoration's own.</summary>
public sealed class DecoConductorRootStateMachine : RootStateMachine;

/// <summary>A facility's own.</summary>
public sealed class FacilityConductorRootStateMachine : RootStateMachine;

/// <summary>Something that Mewkins do now and then.</summary>
public sealed class CharaActionStateMachine : RootStateMachine
{
    public override bool Include(Type element) => !StepKinds.IsTutorial(element);
}

/// <summary>A Mewkin's at work.</summary>
public sealed class WorkerRootStateMachine : RootStateMachine, IWorkerAI
{
    [Saved] bool constraintWorkerPosition = true;
    [Saved] bool useMixedLight;
    [Saved] bool isStartInDoor = true;
    [Saved] bool disableFarHidden;
    [Saved] WorkStylePostureType workStyleType;
    [Saved] ConditionType type;
    [Saved] int condition;
    [Saved] WorkAIType workType = WorkAIType.Production;

    /// <summary>The worker stays on the point where it began.</summary>
    public bool ConstraintWorkerPosition { get => constraintWorkerPosition; set => constraintWorkerPosition = value; }

    public bool UseMixedLight { get => useMixedLight; set => useMixedLight = value; }
    public bool IsStartInDoor { get => isStartInDoor; set => isStartInDoor = value; }
    public bool DisableFarHidden { get => disableFarHidden; set => disableFarHidden = value; }
    public WorkStylePostureType WorkStyleType { get => workStyleType; set => workStyleType = value; }
    public ConditionType ConditionType { get => type; set => type = value; }
    public int Condition { get => condition; set => condition = value; }
    public WorkAIType WorkType { get => workType; set => workType = value; }
    public bool DefaultLoop => false;

    public AnimationClip? GetDefaultLoopClip(int slot) => null;
}

/// <summary>A machine within another one.</summary>
public sealed class SubStateMachine : StateMachineAsset
{
    public override bool Include(Type element) => !StepKinds.IsTutorial(element);
}

/// <summary>A step that only lessons know.</summary>
public interface ILessonStep;

/// <summary>A step for what Mewkins do now and then; other machines don't know it.</summary>
public interface IRandomActionStep;

static class StepKinds
{
    public static bool IsTutorial(Type element) => element.IsAssignableTo(typeof(ILessonStep));
    public static bool IsRandomAction(Type element) => element.IsAssignableTo(typeof(IRandomActionStep));
}

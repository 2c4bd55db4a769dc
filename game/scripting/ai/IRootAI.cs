using Vorneth.Sequences;

namespace Mewkin2;

public enum AIType
{
    BehaviourTree = 0,
    StateMachine = 1,
}

/// <summary>An asset that can be run as the will of a character or an object.</summary>
public interface IRootAI
{
    /// <summary>The shows that its steps play.</summary>
    Sequence[] SequenceList { get; }

    AIType AIType { get; }
}

using Vorneth.VisualScripting;

namespace Mewkin2;

// The script that conducts its props. It and those of the Mewkins inside meet on the public blackboard.
public abstract partial class PlayableHolder
{
    [field: NotSaved] public Blackboard? PublicBlackboard { get; private set; } = new();
    [field: NotSaved] public AIRunner? AIRunner { get; private set; }

    public Context? CurrentContext => AIRunner.OrNull()?.Peek()?.Context;

    /// <param name="rootAI">None when the object has no script; others find it on the blackboard nevertheless.</param>
    public void InitConductorAI(IRootAI? rootAI)
    {
        PublicBlackboard!.Set(BlackboardKey.PlayableHolder, this);
        if (rootAI is not null)
        {
            AIRunner ??= Owner.Add<AIRunner>();
            AIRunner.Push(rootAI, PublicBlackboard);
            foreach (var data in writeBlackboardObject)
                PublicBlackboard.Set(data.Key, data.Object);
        }
        OnCompleteInitConductorAI();
    }

    /// <summary>From the start, with everything forgotten.</summary>
    public void ResetConductorAI(IRootAI? rootAI)
    {
        AIRunner.OrNull()?.Pop();
        PublicBlackboard!.Clear();
        InitConductorAI(rootAI);
    }

    /// <summary>One tick more than those of every frame.</summary>
    public void TickConductorAI() => AIRunner.OrNull()?.Tick();
}

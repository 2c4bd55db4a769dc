using Vorneth.VisualScripting;

namespace Mewkin2;

// What it does now and then, whatever else it is busy with.
public abstract partial class MewkinBase
{
    private protected RandomActions RandomActions { get; }

    public bool IsRandomAction => CurrentRandomActionData is not null;
    public RandomActionData? CurrentRandomActionData => RandomActions.Current;
    public string CurrentRandomActionType => CurrentRandomActionData?.ActionName ?? "";

    /// <summary>Others may ask it along, and it has nothing of its own in mind.</summary>
    [Vorneth.BT.ScriptCallable] public bool HasTime() => IsAvailable && !IsRandomAction;

    /// <summary>Does something that everybody does now and then.</summary>
    /// <param name="uniqueActionProbability">For those who have clothes with an action of their own.</param>
    /// <param name="personalityActionProbability">For those with a personality.</param>
    public virtual void StartRandomAction(float uniqueActionProbability, float personalityActionProbability, Action? onComplete)
        => RandomActions.BeginCommon(onComplete);

    public Task<RandomActionData?> PlayCommonRandomAction(CancellationToken token) => RandomActions.PlayCommon(token);

    /// <inheritdoc cref="RandomActions.Play"/>
    public FrameTask PlayRandomActionData(
        IReadOnlyList<RandomActionData?>? actions, Func<Blackboard, Blackboard>? prepare, CancellationToken token)
        => RandomActions.Play(actions, prepare, token);

    public void ForceEndRandomAction() => RandomActions.ForceEnd();

    /// <summary>The behaviour reacts to it as it likes.</summary>
    public void TappedWhileRandomAction() => RandomActions.TakeTap();

    /// <inheritdoc cref="RandomActions.End(CancellationToken)"/>
    protected void EndRandomAction(CancellationToken token) => RandomActions.End(token);

    public void CleanPrevRandomActionHoldObjects() => RandomActions.PutThingsAway();

    public HoldObject? GetHoldObjectForRandomAction(string label, string key) => RandomActions.FindThing(label, key);

    public HoldObject? HoldObjectForRandomAction(string label, string key, JointType joint)
        => HoldObject(GetHoldObjectForRandomAction(label, key), joint);
}

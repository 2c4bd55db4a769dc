using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Blackboard;

/// <summary>Something with the running script's values that is done at once. It can happen at a moment of a sequence, too.</summary>
public abstract class InstantAction<T> : UniversalAction<T>, ISequenceAction where T : UniversalActionParam
{
    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        Act();
        Terminate();
    }

    protected abstract void Act();
}

/// <summary>Names the key that the result goes to, as it is written.</summary>
public abstract class TargetParam : UniversalActionParam
{
    [Slot("Target"), Desc("書き込むキー"), BlackboardKey] public string Target = "";

    public override string GetReadableString() => Target;
}

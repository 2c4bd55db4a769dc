/*
 * Steps and conditions for a Mewkin's random action. HeldThingAction resolves the label, key and
 * joint, passes them to Act, and terminates; its subclasses take the thing in hand or put it at
 * the feet. The conditions read flags from the blackboard: IsStart and IsEnd leave theirs as they
 * are, whereas IsTapped clears its flag when it answers yes.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.RandomAction;

/// <summary>Something with what the action has brought along.</summary>
public abstract class HeldThingParam : RandomActionBase
{
    [Slot("Label"), Desc("グループ名")] public string Label = "";
    [Slot("Key"), Desc("持ち物のキー")] public string Key = "";
    [Slot("Joint"), Desc("持つ場所")] public CharaBase.JointType Joint;
}

public abstract class HeldThingAction<T> : RandomActionBaseImpl<T>, ISequenceAction where T : HeldThingParam
{
    ParameterBinding<string> m_Label = "Label";
    ParameterBinding<string> m_Key = "Key";
    ParameterBinding<CharaBase.JointType> m_Joint = "Joint";

    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        // Anything but a living Mewkin skips the act, and the step still terminates. Null labels
        // and keys become empty strings, so Act never gets a null for them.
        if (Self is MewkinBase { IsGone: false } mewkin)
            Act(mewkin, m_Label.Resolve(this) ?? "", m_Key.Resolve(this) ?? "", m_Joint.Resolve(this));
        Terminate();
    }

    protected abstract void Act(MewkinBase mewkin, string label, string key, CharaBase.JointType joint);
}

[UniversalAction(PathPrefix.RandomAction + "持つ"), Desc("アクションの持ち物を手に持ちます。")]
public sealed class HoldObjectAction : HeldThingParam
{
    public override IUniversalAction Derive() => new HoldObjectActionImpl();
}

public sealed class HoldObjectActionImpl : HeldThingAction<HoldObjectAction>
{
    protected override void Act(MewkinBase mewkin, string label, string key, CharaBase.JointType joint)
    {
        // Puts back whatever the joint holds, so that it is free for the new thing.
        mewkin.RestoreHoldingObject(joint);
        mewkin.HoldObjectForRandomAction(label, key, joint);
    }
}

[UniversalAction(PathPrefix.RandomAction + "足もとに置く"), Desc("アクションの持ち物を足もとに置きます。")]
public sealed class PutHoldObject : HeldThingParam
{
    public override IUniversalAction Derive() => new PutHoldObjectImpl();
}

/// <summary>It moves along, and still counts as held.</summary>
public sealed class PutHoldObjectImpl : HeldThingAction<PutHoldObject>
{
    protected override void Act(MewkinBase mewkin, string label, string key, CharaBase.JointType joint)
    {
        if (mewkin is not PlayerMewkin)
            return;
        // Puts back only a different thing. With A at the joint, a request for B returns A first,
        // while a request for A leaves it where it is.
        if (mewkin.FindHoldingObject(joint) is { } held && held != mewkin.GetHoldObjectForRandomAction(label, key))
            mewkin.RestoreHoldingObject(joint);
        // Goes through holding even though the thing ends up on the ground: this registers it at
        // the joint and gives the object to move. Null means there is nothing to place.
        if (mewkin.HoldObjectForRandomAction(label, key, joint) is not { } thing)
            return;
        // The parent comes first, because the local values below are meant relative to the Mewkin.
        // Set earlier, they would count from the old parent.
        thing.Transform.SetParent(mewkin.CachedTransform);
        thing.Transform.LocalPosition = Vector3.Zero;
        thing.Transform.LocalRotation = Quaternion.Identity;
        thing.Transform.LocalScale = Vector3.One;
    }
}

[UniversalCondition(PathPrefix.RandomAction + "始まり"), Desc("続けて行なうアクションの最初かどうか")]
public sealed class IsStart : RandomActionConditionBase
{
    public override IUniversalCondition Derive() => new IsStartImpl();
}

public sealed class IsStartImpl : RandomActionConditionBaseImpl<IsStart>
{
    protected override bool GetCondition() => Blackboard.Get<bool>(BlackboardKey.UniqueClothesStart);
}

[UniversalCondition(PathPrefix.RandomAction + "終わり"), Desc("続けて行なうアクションの最後かどうか")]
public sealed class IsEnd : RandomActionConditionBase
{
    public override IUniversalCondition Derive() => new IsEndImpl();
}

public sealed class IsEndImpl : RandomActionConditionBaseImpl<IsEnd>
{
    protected override bool GetCondition() => Blackboard.Get<bool>(BlackboardKey.UniqueClothesEnd);
}

[UniversalCondition(PathPrefix.RandomAction + "タップされた"), Desc("タップごとに一度だけtrueになります")]
public sealed class IsTapped : RandomActionConditionBase
{
    [Slot("CheckDelay"), Desc("確認を始めるまでの秒数")] public float CheckDelay;

    public override IUniversalCondition Derive() => new IsTappedImpl();
}

/// <summary>A tap that comes too early is kept until its time has come.</summary>
public sealed class IsTappedImpl : RandomActionConditionBaseImpl<IsTapped>
{
    ParameterBinding<float> m_CheckDelay = "CheckDelay";
    /// <summary>
    /// Seconds left before taps are looked at. It falls only when the condition is asked, by one
    /// frame's time, so frames in which nobody asks don't count.
    /// </summary>
    float checkDelay;

    protected override void OnInitialize() => checkDelay = m_CheckDelay.Resolve(this);

    protected override bool GetCondition()
    {
        // With a delay of 0.5 and 0.2 per frame, the first two checks leave 0.3 and 0.1 and answer
        // no; the third reaches -0.1 and looks at the flag. From then on the left part is false
        // without subtracting, as it is from the start with a delay of 0.
        if (checkDelay > 0f && (checkDelay -= Time.deltaTime) > 0f || !Blackboard.Get<bool>(BlackboardKey.IsTapped))
            return false;
        // Uses the tap up. If two of these conditions share a blackboard, the first one asked gets
        // the tap and the other sees none.
        Blackboard.Set(BlackboardKey.IsTapped, false);
        return true;
    }
}

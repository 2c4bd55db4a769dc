/*
 * Takes things into a character's hands, moves them between hands and gives them up in several
 * ways. HeldObjectAction is the common path for whatever needs a full hand: it resolves the Joint,
 * looks up the object there and passes both to the derived Act. Taking, swapping hands and
 * returning everything don't fit that path and work on the character directly. Where an object
 * ends up is decided by the character's own methods; the actions only choose which one to call.
 * All of them are done at once.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

/// <summary>Something at once with what a character holds.</summary>
public abstract class HeldObjectParam : CharaActionParam
{
    /// <summary>
    /// Declared here so that each derived param has the same "Joint" slot, which the binding in
    /// HeldObjectAction relies on.
    /// </summary>
    [Slot("Joint"), Desc("持つ手")] public CharaBase.JointType Joint;

    public override string GetReadableString() => $"{Joint}";
}

/// <summary>An empty hand has nothing to do.</summary>
public abstract class HeldObjectAction<T> : InstantCharaAction<T> where T : HeldObjectParam
{
    ParameterBinding<CharaBase.JointType> m_Joint = "Joint";

    /// <summary>
    /// Sealed so that no derived action can skip the check for a held object; they override the Act
    /// with three parameters instead.
    /// </summary>
    protected sealed override void Act(CharaBase self)
    {
        var joint = m_Joint.Resolve(this);
        // An object that is gone counts as an empty hand: the derived Act isn't called, and the
        // script simply goes on.
        if (self.FindHoldingObject(joint) is { IsGone: false } held)
            Act(self, held, joint);
    }

    /// <summary>
    /// Called only with an object that exists and is held at the given joint, so implementations
    /// needn't check either.
    /// </summary>
    protected abstract void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint);
}

[UniversalAction(PathPrefix.Chara + "持ち物/持つ"), Desc("物を手に持ちます。")]
public sealed class HoldObject : HeldObjectParam
{
    [Slot("Target"), Desc("持つ物")] public Mewkin2.HoldObject? Target;
    [Slot("IgnorePauseRestore"), Desc("一時停止中も持ち続ける"), Advanced] public bool IgnorePauseRestore;

    public override IUniversalAction Derive() => new HoldObjectImpl();
}

/// <summary>
/// Doesn't use HeldObjectAction, because that would do nothing for an empty hand, and here the hand
/// may well be empty. So it binds Joint itself.
/// </summary>
public sealed class HoldObjectImpl : InstantCharaAction<HoldObject>
{
    ParameterBinding<Mewkin2.HoldObject> m_Target = "Target";
    ParameterBinding<CharaBase.JointType> m_Joint = "Joint";
    ParameterBinding<bool> m_IgnorePauseRestore = "IgnorePauseRestore";

    protected override void Act(CharaBase self)
    {
        // OrNull turns a target that is gone into a plain null, and the character is still asked
        // to hold it. The pause flag goes on the object that HoldObject returns, and is left alone
        // if it returns none.
        if (self.HoldObject(m_Target.Resolve(this).OrNull(), m_Joint.Resolve(this)) is { } held)
            held.IgnorePauseRestore = m_IgnorePauseRestore.Resolve(this);
    }
}

[UniversalAction(PathPrefix.Chara + "持ち物/持ち替える"), Desc("物を別の手に持ち替えます。")]
public sealed class ChangeJointHoldObject : CharaActionParam
{
    [Slot("PrevJoint"), Desc("今持っている手")] public CharaBase.JointType PrevJoint;
    [Slot("NextJoint"), Desc("次に持つ手")] public CharaBase.JointType NextJoint;

    public override IUniversalAction Derive() => new ChangeJointHoldObjectImpl();
}

public sealed class ChangeJointHoldObjectImpl : InstantCharaAction<ChangeJointHoldObject>
{
    ParameterBinding<CharaBase.JointType> m_PrevJoint = "PrevJoint";
    ParameterBinding<CharaBase.JointType> m_NextJoint = "NextJoint";

    protected override void Act(CharaBase self)
    {
        // The old hand is only looked at, not emptied here; moving the object over is left to
        // HoldObject. With nothing in the old hand, whatever is in the next one stays untouched.
        if (self.FindHoldingObject(m_PrevJoint.Resolve(this)) is { IsGone: false } held)
            self.HoldObject(held, m_NextJoint.Resolve(this));
    }
}

[UniversalAction(PathPrefix.Chara + "持ち物/地面に置く"), Desc("持っている物をその場に置きます。")]
public sealed class PutGroundHoldingObject : HeldObjectParam
{
    public override IUniversalAction Derive() => new PutGroundHoldingObjectImpl();
}

public sealed class PutGroundHoldingObjectImpl : HeldObjectAction<PutGroundHoldingObject>
{
    /// <summary>
    /// The character is given the joint and not the object, as it keeps track of what each hand
    /// holds. The next actions do likewise.
    /// </summary>
    protected override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint) => self.PutGroundHoldingObject(joint);
}

[UniversalAction(PathPrefix.Chara + "持ち物/元の親に戻す"), Desc("持っている物を、今の位置のまま元の親に戻します。")]
public sealed class PutHoldingObject : HeldObjectParam
{
    public override IUniversalAction Derive() => new PutHoldingObjectImpl();
}

public sealed class PutHoldingObjectImpl : HeldObjectAction<PutHoldingObject>
{
    /// <summary>
    /// Differs from putting on the ground in what the object goes back to: its former parent, at
    /// the place where it is now.
    /// </summary>
    protected override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint) => self.PutHoldingObject(joint);
}

[UniversalAction(PathPrefix.Chara + "持ち物/元の位置に置く"), Desc("持っている物を元の位置に置きます。")]
public sealed class ResetTransformHoldingObject : HeldObjectParam
{
    public override IUniversalAction Derive() => new ResetTransformHoldingObjectImpl();
}

public sealed class ResetTransformHoldingObjectImpl : HeldObjectAction<ResetTransformHoldingObject>
{
    /// <summary>
    /// Here the place counts and not the parent: the object returns to where it was before.
    /// </summary>
    protected override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint)
        => self.ResetTransformHoldingObject(joint);
}

[UniversalAction(PathPrefix.Chara + "持ち物/返す"), Desc("持っている物を手放し、元に戻します。")]
public sealed class RestoreHoldingObject : HeldObjectParam
{
    public override IUniversalAction Derive() => new RestoreHoldingObjectImpl();
}

public sealed class RestoreHoldingObjectImpl : HeldObjectAction<RestoreHoldingObject>
{
    protected override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint) => self.RestoreHoldingObject(joint);
}

[UniversalAction(PathPrefix.Chara + "持ち物/全て返す"), Desc("持っている物を全て手放し、元に戻します。")]
public sealed class RestoreAllHoldingObject : CharaActionParam
{
    public override IUniversalAction Derive() => new RestoreAllHoldingObjectImpl();
}

public sealed class RestoreAllHoldingObjectImpl : InstantCharaAction<RestoreAllHoldingObject>
{
    /// <summary>
    /// Needs no Joint, as it covers every hand. The argument marks this as a wish of the script and
    /// not as the effect of a pause.
    /// </summary>
    protected override void Act(CharaBase self) => self.RestoreAllHoldingObject(byPause: false);
}

[UniversalAction(PathPrefix.Chara + "持ち物/時間が経ったら返す"), Desc("指定の秒数の後、持っている物を元に戻します。")]
public sealed class SetLifeTimeHoldingObject : HeldObjectParam
{
    [Slot("LifeTime"), Desc("秒数")] public float LifeTime;

    public override IUniversalAction Derive() => new SetLifeTimeHoldingObjectImpl();
}

public sealed class SetLifeTimeHoldingObjectImpl : HeldObjectAction<SetLifeTimeHoldingObject>
{
    ParameterBinding<float> m_LifeTime = "LifeTime";

    /// <summary>
    /// The time is given to the object itself. The action is over at once and takes no part in the
    /// waiting.
    /// </summary>
    protected override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint)
        => held.SetLifeTime(m_LifeTime.Resolve(this));
}

[UniversalAction(PathPrefix.Chara + "持ち物/一部の表示切り替え"), Desc("持っている物の一部を表示、または非表示にします。")]
public sealed class ChangeVisibleHoldObjectParts : HeldObjectParam
{
    /// <summary>
    /// The slot is called "Name" although the field is ChildPath; the binding below goes by the
    /// slot, so renaming one means renaming both.
    /// </summary>
    [Slot("Name"), Desc("一部のパス")] public string ChildPath = "";
    [Slot("IsVisible"), Desc("表示する")] public bool IsVisible;

    public override IUniversalAction Derive() => new ChangeVisibleHoldObjectPartsImpl();
}

/// <summary>Only the player's own Mewkins do that.</summary>
public sealed class ChangeVisibleHoldObjectPartsImpl : HeldObjectAction<ChangeVisibleHoldObjectParts>
{
    ParameterBinding<string> m_Name = "Name";
    ParameterBinding<bool> m_IsVisible = "IsVisible";

    protected override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint)
    {
        // A path that leads to nothing is passed over without an error, and a null path is looked
        // up as an empty one.
        if (self is PlayerMewkin)
            held.Owner.FindPath(m_Name.Resolve(this) ?? "")?.SetActiveCheck(m_IsVisible.Resolve(this));
    }
}

[UniversalAction(PathPrefix.Chara + "持ち物/影の表示切り替え"), Desc("何もしません。影は物と一緒に表示されます。")]
public sealed class SetActiveShadow : CharaActionParam
{
    [Slot("IsActive"), Desc("影を表示する")] public bool IsActive;

    public override IUniversalAction Derive() => new SetActiveShadowImpl();
}

/// <summary>Shadows follow what casts them; older behaviours still ask for it.</summary>
public sealed class SetActiveShadowImpl : InstantCharaAction<SetActiveShadow>
{
    /// <summary>
    /// Empty on purpose: the step still runs and ends like any other, so scripts that contain it
    /// carry on.
    /// </summary>
    protected override void Act(CharaBase self) { }
}

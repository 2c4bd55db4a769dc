/*
 * Steps that start, end or suspend the looks of a Mewkin. Each parameter class derives an action,
 * which resolves its bindings when it acts and calls the Mewkin's Model. The start steps share
 * LookAction: it asks the subclass for a target, packs target and weights into LookAtFeature.Data
 * and passes that to Look, which the camera step overrides to add force and order. The steps that
 * end or ignore looks need no target and call the Model directly.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

/// <summary>Which way the head turns.</summary>
[Flags]
public enum Axis
{
    /// <summary>
    /// LookAction casts these by number to LookAtFeature.Axis, so the values must stay equal to the
    /// ones there. Both axes together are 1 | 2 = 3.
    /// </summary>
    Pitch = 1,
    Yaw = 2,
}

/// <summary>How strongly a Mewkin turns its head to something.</summary>
public abstract class LookParam : CharaActionParam
{
    [Slot("Duration"), Desc("向くまでの秒数")] public float Duration = 0.5f;
    [Slot("LocalWeight"), Desc("向く強さ"), Advanced] public float MaxWeight = 1f;
    [Slot("Axis"), Desc("向く軸"), Advanced] public Axis Axis = Axis.Pitch;
    [Slot("Relative"), Desc("モーションに加算する"), Advanced] public bool Relative;
    [Slot("OverrideWeight(Head)"), Desc("頭の強さ"), Advanced] public float OverrideHeadWeight = -1f;
    [Slot("OverrideWeight(Spine)"), Desc("背骨の強さ"), Advanced] public float OverrideSpineWeight = -1f;
}

/// <summary>An interrupted sequence still does all that it would have done, so that looks end which it began.</summary>
public abstract class LookAction<T> : InstantMewkinAction<T>, ISequenceStopExecutable where T : LookParam
{
    /// <summary>
    /// The strings are the Slot names in LookParam, not its field names: "LocalWeight" is the field
    /// MaxWeight. Rename both sides together.
    /// </summary>
    ParameterBinding<float> m_Duration = "Duration";
    ParameterBinding<float> m_LocalWeight = "LocalWeight";
    ParameterBinding<Axis> m_Axis = "Axis";
    ParameterBinding<bool> m_Relative = "Relative";
    ParameterBinding<float> m_OverrideHeadWeight = "OverrideWeight(Head)";
    ParameterBinding<float> m_OverrideSpineWeight = "OverrideWeight(Spine)";

    /// <summary>
    /// Without a living target it does nothing, so a look that is already on stays as it is.
    /// </summary>
    protected sealed override void Act(MewkinBase mewkin)
    {
        if (FindTarget(mewkin) is not { IsGone: false } target)
            return;
        var look = new LookAtFeature.Data(target, m_LocalWeight.Resolve(this), m_Relative.Resolve(this),
            m_OverrideHeadWeight.Resolve(this), m_OverrideSpineWeight.Resolve(this), (LookAtFeature.Axis)m_Axis.Resolve(this));
        Look(mewkin.Model, look, m_Duration.Resolve(this));
    }

    /// <summary>
    /// May give null or something gone; Act checks for both, so overrides needn't check the
    /// Transform they return.
    /// </summary>
    protected abstract Transform? FindTarget(MewkinBase mewkin);
    protected virtual void Look(CharaModelControl model, LookAtFeature.Data look, float duration) => model.AimStart(look, duration);
}

[UniversalAction(PathPrefix.Chara + "視線/カメラを見る"), Desc("カメラに視線を向けます。")]
public sealed class LookAtCameraStart : LookParam
{
    public enum CameraType
    {
        /// <summary>
        /// Normal and InRoomUI reach Cameras.Find as the numbers 0 and 1, so renumbering them would
        /// ask for another camera. AimTarget never gets there.
        /// </summary>
        Normal = 0,
        InRoomUI = 1,
        AimTarget = 2,
    }

    [Slot("Type"), Desc("カメラの種類")] public CameraType Type;
    [Slot("IsForce"), Desc("他の視線より優先する"), Advanced] public bool IsForce;
    [Slot("Order"), Desc("優先度"), Advanced] public int Order;

    public override IUniversalAction Derive() => new LookAtCameraStartImpl();
}

public sealed class LookAtCameraStartImpl : LookAction<LookAtCameraStart>
{
    ParameterBinding<LookAtCameraStart.CameraType> m_Type = "Type";
    ParameterBinding<bool> m_IsForce = "IsForce";
    ParameterBinding<int> m_Order = "Order";

    /// <summary>
    /// AimTarget takes the Mewkin's own AimTargetObj; the other types are looked up among the
    /// cameras.
    /// </summary>
    protected override Transform? FindTarget(MewkinBase mewkin)
        => m_Type.Resolve(this) is var type && type == LookAtCameraStart.CameraType.AimTarget
            ? mewkin.AimTargetObj
            : Cameras.Find((int)type);

    protected override void Look(CharaModelControl model, LookAtFeature.Data look, float duration)
    {
        // A forced look is started without an order, so Order counts only when IsForce is off.
        if (m_IsForce.Resolve(this))
            model.ForceAimStart(look, duration);
        else
            model.AimStart(look, duration, m_Order.Resolve(this));
    }
}

[UniversalAction(PathPrefix.Chara + "視線/キャラを見る"), Desc("他のキャラの頭に視線を向けます。")]
public sealed class LookAtCharaStart : LookParam
{
    [Slot("Target"), Desc("見る相手")] public CharaBase? Target;

    public override IUniversalAction Derive() => new LookAtCharaStartImpl();
}

public sealed class LookAtCharaStartImpl : LookAction<LookAtCharaStart>
{
    ParameterBinding<CharaBase> m_Target = "Target";

    /// <summary>
    /// The character is checked before its Model is touched; one that is gone gives null, and no
    /// look starts.
    /// </summary>
    protected override Transform? FindTarget(MewkinBase mewkin)
        => m_Target.Resolve(this) is { IsGone: false } chara ? chara.Model.HeadJoint : null;
}

[UniversalAction(PathPrefix.Chara + "視線/対象を見る"), Desc("指定の対象に視線を向けます。")]
public sealed class LookAtTransformStart : LookParam
{
    [Slot("Target"), Desc("見る対象")] public Transform? Target;

    public override IUniversalAction Derive() => new LookAtTransformStartImpl();
}

public sealed class LookAtTransformStartImpl : LookAction<LookAtTransformStart>
{
    ParameterBinding<Transform> m_Target = "Target";

    protected override Transform? FindTarget(MewkinBase mewkin) => m_Target.Resolve(this);
}

[UniversalAction(PathPrefix.Chara + "視線/見るのをやめる"), Desc("視線を元に戻します。")]
public sealed class LookAtCharaEnd : CharaActionParam
{
    /// <summary>
    /// Stands for "no order given", as a slot of type int can't hold null. Act turns it into null
    /// for AimEnd, while an order of 0 is passed on as 0.
    /// </summary>
    public const int WhateverIsOn = -1;

    [Slot("Duration"), Desc("戻るまでの秒数")] public float Duration = 0.5f;
    [Slot("IsForce"), Desc("全ての視線を終わらせる"), Advanced] public bool IsForce;
    [Slot("Order"), Desc("終わらせる優先度"), Advanced] public int Order = WhateverIsOn;

    public override IUniversalAction Derive() => new LookAtCharaEndImpl();
}

public sealed class LookAtCharaEndImpl : InstantMewkinAction<LookAtCharaEnd>, ISequenceStopExecutable
{
    ParameterBinding<float> m_Duration = "Duration";
    ParameterBinding<bool> m_IsForce = "IsForce";
    ParameterBinding<int> m_Order = "Order";

    protected override void Act(MewkinBase mewkin)
    {
        var (duration, order) = (m_Duration.Resolve(this), m_Order.Resolve(this));
        // Force ends looks whatever their order, so the order is left out here.
        if (m_IsForce.Resolve(this))
            mewkin.Model.ForceAllAimEnd(duration);
        else
            mewkin.Model.AimEnd(duration, order == LookAtCharaEnd.WhateverIsOn ? null : order);
    }
}

[UniversalAction(PathPrefix.Chara + "視線/視線の無視"), Desc("視線の指定をしばらく無視します。")]
public sealed class IgnoreAimStart : CharaActionParam
{
    [Slot("Duration"), Desc("戻るまでの秒数")] public float Duration = 0.5f;

    public override IUniversalAction Derive() => new IgnoreAimStartImpl();
}

public sealed class IgnoreAimStartImpl : InstantMewkinAction<IgnoreAimStart>, ISequenceStopExecutable
{
    ParameterBinding<float> m_Duration = "Duration";

    /// <summary>
    /// Nothing here ends the ignoring later; that takes a call of ObeyAim, as in IgnoreAimEnd. The
    /// duration is handed over as it is.
    /// </summary>
    protected override void Act(MewkinBase mewkin) => mewkin.Model.IgnoreAim(m_Duration.Resolve(this));
}

[UniversalAction(PathPrefix.Chara + "視線/視線の無視を終了"), Desc("視線の指定に再び従います。")]
public sealed class IgnoreAimEnd : CharaActionParam
{
    [Slot("Duration"), Desc("向くまでの秒数")] public float Duration = 0.5f;

    public override IUniversalAction Derive() => new IgnoreAimEndImpl();
}

public sealed class IgnoreAimEndImpl : InstantMewkinAction<IgnoreAimEnd>, ISequenceStopExecutable
{
    ParameterBinding<float> m_Duration = "Duration";

    protected override void Act(MewkinBase mewkin) => mewkin.Model.ObeyAim(m_Duration.Resolve(this));
}

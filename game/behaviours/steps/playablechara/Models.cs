/*
 * Changes what a character wears and what it holds, mostly with things that a placed object
 * provides. ChangeModel puts on a temporary body from the shared blackboard and ResetModel takes
 * it off again, while ChangeVisibleCharaModel shows or hides parts. HoldObjectByPlayable puts an
 * object of the placed one into a hand. Steps on something already held derive from
 * PlayableHeldAction, which looks up what the chosen hand holds and passes it to their Act.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

[UniversalAction(PathPrefix.PlayableChara + "見た目/体の着替え"), Desc("デコ施設の持つ体に一時的に着替えます。")]
public sealed class ChangeModel : PlayableCharaActionParam
{
    [Slot("Type"), Desc("パーツ")] public CharaBase.Parts Type;
    [Slot("BlackboardKey"), Desc("体が入っている共有キー")] public string BlackboardKey = "";

    public override IUniversalAction Derive() => new ChangeModelImpl();
}

public sealed class ChangeModelImpl : PlayableCharaAction<ChangeModel>, ISequenceAction
{
    ParameterBinding<CharaBase.Parts> m_Type = "Type";
    ParameterBinding<string> m_BlackboardKey = "BlackboardKey";

    /// <summary>
    /// Nothing is left to do here, because OnInitialize makes the change and ends the step.
    /// </summary>
    void ISequenceAction.OnFire() { }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Only Body can be changed for a time; with another part the step ends without effect. A
        // body that is missing from the shared blackboard, or already gone, leaves the character
        // as it is.
        if (m_Type.Resolve(this) == CharaBase.Parts.Body
            && Holder?.PublicBlackboard?.Get<SceneObject>(m_BlackboardKey.Resolve(this) ?? "") is { IsGone: false } body)
            Self?.Model.ChangeBodyTemporary(body);
        Terminate();
    }

    protected override void OnUpdate() { }
}

[UniversalAction(PathPrefix.PlayableChara + "見た目/飾りの表示切り替え"), Desc("パーツの飾りを表示、または非表示にします。")]
public sealed class ChangeVisibleCharaModel : CharaActionParam
{
    [Slot("Type"), Desc("パーツ")] public CharaBase.Parts Type;
    [Slot("IsVisible"), Desc("表示する")] public bool IsVisible;
    [Slot("PartsName"), Desc("飾りの一部の名前")] public string PartsName = "";

    public override IUniversalAction Derive() => new ChangeVisibleCharaModelImpl();
}

/// <summary>
/// Builds on CharaAction, so it works on the character alone and doesn't ask for a placed object.
/// </summary>
public sealed class ChangeVisibleCharaModelImpl : CharaAction<ChangeVisibleCharaModel>, ISequenceAction
{
    ParameterBinding<CharaBase.Parts> m_Type = "Type";
    ParameterBinding<bool> m_IsVisible = "IsVisible";
    ParameterBinding<string> m_PartsName = "PartsName";

    void ISequenceAction.OnFire() { }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Self.OrNull()?.Model.ChangeVisible(m_Type.Resolve(this), m_IsVisible.Resolve(this), m_PartsName.Resolve(this) ?? "");
        Terminate();
    }

    protected override void OnUpdate() { }
}

[UniversalAction(PathPrefix.PlayableChara + "見た目/体を元に戻す"), Desc("一時的な着替えを終えます。")]
public sealed class ResetModel : PlayableCharaActionParam
{
    [Slot("Type"), Desc("パーツ")] public CharaBase.Parts Type;

    public override IUniversalAction Derive() => new ResetModelImpl();
}

public sealed class ResetModelImpl : InstantPlayableCharaAction<ResetModel>
{
    ParameterBinding<CharaBase.Parts> m_Type = "Type";

    protected override void Act(MewkinBase self)
    {
        // The same limit as in ChangeModelImpl: other parts have no temporary change to undo.
        if (m_Type.Resolve(this) == CharaBase.Parts.Body)
            self.Model.ResetBodyTemporary();
    }
}

[UniversalAction(PathPrefix.PlayableChara + "持ち物/本体の物を持つ"), Desc("デコ施設の物を手に持ちます。")]
public sealed class HoldObjectByPlayable : PlayableCharaActionParam
{
    [Slot("ObjectNo"), Desc("物の番号")] public int ObjectNo;
    [Slot("Joint"), Desc("持つ手")] public CharaBase.JointType Joint;
    [Slot("Duplicate"), Desc("複製を持つ")] public bool IsDuplicate;
    [Slot("IgnoreDetach"), Desc("一時停止中も持ち続ける"), Advanced] public bool IgnoreDetach;

    public override string GetReadableString() => $"{ObjectNo} -> {Joint}";
    public override IUniversalAction Derive() => new HoldObjectByPlayableImpl();
}

public sealed class HoldObjectByPlayableImpl : PlayableCharaAction<HoldObjectByPlayable>, ISequenceAction
{
    ParameterBinding<int> m_ObjectNo = "ObjectNo";
    ParameterBinding<CharaBase.JointType> m_Joint = "Joint";
    /// <summary>
    /// The binding goes by the slot name Duplicate and not by the field name IsDuplicate, so
    /// renaming the slot means changing this string too.
    /// </summary>
    ParameterBinding<bool> m_Duplicate = "Duplicate";
    ParameterBinding<bool> m_IgnoreDetach = "IgnoreDetach";

    void ISequenceAction.OnFire() => OnUpdate();

    /// <summary>Waits for a holder that isn't there yet.</summary>
    protected override void OnUpdate()
    {
        // Returning without Terminate keeps the step going, so the next update tries again. Once
        // the holder is there the step ends in any case, even if the character or the numbered
        // object is missing.
        if (IHolder is not { } holder)
            return;
        if (Self is { } self && holder.GetHoldObject(m_ObjectNo.Resolve(this)) is { } thing)
        {
            var joint = m_Joint.Resolve(this);
            // Either call can give null, and then there is no held object to mark.
            if ((m_Duplicate.Resolve(this) ? self.DuplicatedHoldObject(thing, joint) : self.HoldObject(thing, joint)) is { } held)
                held.IgnorePauseRestore = m_IgnoreDetach.Resolve(this);
        }
        Terminate();
    }
}

/// <summary>Something with what a hand holds.</summary>
public abstract class PlayableHeldParam : PlayableCharaActionParam
{
    [Slot("Joint"), Desc("持つ手")] public CharaBase.JointType Joint;
}

public abstract class PlayableHeldAction<TParam> : InstantPlayableCharaAction<TParam> where TParam : PlayableHeldParam
{
    ParameterBinding<CharaBase.JointType> m_Joint = "Joint";

    /// <summary>
    /// Sealed, so that derived steps fill in only the other Act, which can rely on a held object
    /// that exists. With an empty hand it isn't called.
    /// </summary>
    protected sealed override void Act(MewkinBase self)
    {
        if (self.FindHoldingObject(m_Joint.Resolve(this)) is { IsGone: false } held)
            Act(held);
    }

    protected abstract void Act(HoldObject held);
}

[UniversalAction(PathPrefix.PlayableChara + "持ち物/エフェクトを再生"), Desc("持っている物のエフェクトを再生します。")]
public sealed class HoldObjectPlayEffect : PlayableHeldParam
{
    public override IUniversalAction Derive() => new HoldObjectPlayEffectImpl();
}

public sealed class HoldObjectPlayEffectImpl : PlayableHeldAction<HoldObjectPlayEffect>
{
    /// <summary>
    /// One list for all steps of this kind, which saves an allocation at each call. It is filled
    /// and emptied within one Act, so nothing may hold on to it longer. The 8 is only the starting
    /// capacity.
    /// </summary>
    static readonly List<ParticleEffect> effects = new(8);

    protected override void Act(HoldObject held)
    {
        // Inactive effects are found too and are told to play like the others.
        held.Owner.FindAll(effects, inactive: true);
        foreach (var effect in effects)
            effect.Play();
        // Otherwise the static list would keep references to the effects after their object is
        // destroyed.
        effects.Clear();
    }
}

[UniversalAction(PathPrefix.PlayableChara + "持ち物/本体の位置に置く"), Desc("持っている物をデコ施設本体の位置に置きます。")]
public sealed class IdentityHoldObjectTransform : PlayableHeldParam
{
    public override IUniversalAction Derive() => new IdentityHoldObjectTransformImpl();
}

public sealed class IdentityHoldObjectTransformImpl : PlayableHeldAction<IdentityHoldObjectTransform>
{
    protected override void Act(HoldObject held)
    {
        if (Holder is not { } holder)
            return;
        // The parent has to change first. Local values count from the parent, so zero and identity
        // then put the object exactly on the holder; set beforehand, they would count from the old
        // parent.
        held.CachedTransform.SetParent(holder.CachedTransform);
        (held.CachedTransform.LocalPosition, held.CachedTransform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }
}

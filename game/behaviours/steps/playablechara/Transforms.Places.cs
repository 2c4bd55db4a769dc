/*
 * Visual-script steps that place a playable character: at a given transform, at its holder's
 * position or height, or at a facility's work start point. Each parameter class holds the editor
 * slots, and its Derive creates the Impl that runs. An Impl finds its slots by the strings given
 * to its ParameterBinding fields, so a slot must be renamed in both places. Three of the steps do
 * their work in Act; ResetTransformToSlotImpl overrides OnUpdate instead and stays active after
 * placing.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

[UniversalAction(PathPrefix.PlayableChara + "位置/Transformの位置に置く"), Desc("指定のTransformの位置に置きます。")]
public sealed class CopyTransform : PlayableCharaActionParam
{
    public enum TargetType
    {
        TransformId = 0,
        DirectBlackboard = 1,
    }

    [Slot("Type"), Desc("Transformの探し方")] public TargetType Type;
    [Slot("Target"), Desc("Transformの番号")] public int Target;
    [Slot("Key"), Desc("Transformが入っているキー"), Advanced] public string Key = "";
    [Slot("IgnoreRotation"), Desc("向きは合わせない")] public bool IgnoreRotation;
    [Slot("IsShow"), Desc("隠れていれば表示する")] public bool IsShow;

    public override IUniversalAction Derive() => new CopyTransformImpl();
}

public sealed class CopyTransformImpl : InstantPlayableCharaAction<CopyTransform>
{
    ParameterBinding<CopyTransform.TargetType> m_Type = "Type";
    ParameterBinding<int> m_Target = "Target";
    ParameterBinding<string> m_Key = "Key";
    ParameterBinding<bool> m_IgnoreRotation = "IgnoreRotation";
    ParameterBinding<bool> m_IsShow = "IsShow";

    protected override void Act(MewkinBase self)
    {
        // Only TransformId uses Target; other values look Key up on the blackboard, with a null
        // key turned into an empty one. A missing holder or blackboard gives null, and the check
        // below then leaves the character as it is.
        var source = m_Type.Resolve(this) == CopyTransform.TargetType.TransformId
            ? IHolder?.GetTransform(m_Target.Resolve(this))
            : self.Blackboard?.Get<Transform>(m_Key.Resolve(this) ?? "");
        if (!source.IsAlive())
            return;
        self.CachedTransform.LocalPosition = source.Position;
        if (!m_IgnoreRotation.Resolve(this))
            self.CachedTransform.LocalRotation = source.Rotation;
        // Comes after the placing, so a hidden character appears already at its target. One that
        // is visible is not shown again.
        if (m_IsShow.Resolve(this) && !self.IsShow)
            self.Show(isImmediate: true);
    }
}

[UniversalAction(PathPrefix.PlayableChara + "位置/本体の位置に置く"), Desc("デコ施設本体の位置に置きます。")]
public sealed class IdentityCharaTransform : PlayableCharaActionParam
{
    [Slot("IgnoreRotation"), Desc("向きは合わせない")] public bool IgnoreRotation;

    public override IUniversalAction Derive() => new IdentityCharaTransformImpl();
}

public sealed class IdentityCharaTransformImpl : InstantPlayableCharaAction<IdentityCharaTransform>
{
    ParameterBinding<bool> m_IgnoreRotation = "IgnoreRotation";

    protected override void Act(MewkinBase self)
    {
        if (Holder is not { } holder)
            return;
        self.CachedTransform.Position = holder.CachedTransform.Position;
        if (!m_IgnoreRotation.Resolve(this))
            self.CachedTransform.Rotation = holder.CachedTransform.Rotation;
    }
}

[UniversalAction(PathPrefix.PlayableChara + "位置/本体の高さに合わせる"), Desc("デコ施設本体の高さに合わせます。")]
public sealed class IdentityPositionY : PlayableCharaActionParam
{
    public override IUniversalAction Derive() => new IdentityPositionYImpl();
}

public sealed class IdentityPositionYImpl : InstantPlayableCharaAction<IdentityPositionY>
{
    protected override void Act(MewkinBase self)
    {
        // Only the height changes: a character at (2, 0, 5) with a holder at height 1.5 ends at
        // (2, 1.5, 5).
        if (Holder is { } holder)
            self.CachedTransform.Position = self.CachedTransform.Position with { Y = holder.CachedTransform.Position.Y };
    }
}

[UniversalAction(PathPrefix.PlayableChara + "位置/仕事の開始位置に戻す"), Desc("施設の仕事の開始位置に戻し、中断されるまで待ちます。")]
public sealed class ResetTransformToSlot : PlayableCharaActionParam
{
    [Slot("IgnoreRotate"), Desc("向きは合わせない")] public bool IgnoreRotate;

    public override IUniversalAction Derive() => new ResetTransformToSlotImpl();
}

public sealed class ResetTransformToSlotImpl : PlayableCharaAction<ResetTransformToSlot>, ISequenceAction
{
    ParameterBinding<bool> m_IgnoreRotate = "IgnoreRotate";
    /// <summary>
    /// Keeps the placing to once per run, although updates go on while the step waits. OnInitialize
    /// clears it for the next run.
    /// </summary>
    bool isInvoked;

    void ISequenceAction.OnFire() => OnUpdate();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isInvoked = false;
    }

    protected override void OnUpdate()
    {
        if (isInvoked || Self is not { } self)
            return;
        // Set before the start point is looked up, so a holder that is no facility, or has no
        // start point 0, is not tried again. A missing Self returns earlier and is tried again.
        isInvoked = true;
        if ((Holder as FacilityPlayable)?.WorkStartPoint(0) is not { } start)
            return;
        self.CachedTransform.Position = start.Position;
        if (!m_IgnoreRotate.Resolve(this))
            self.CachedTransform.Rotation = start.Rotation;
    }
}

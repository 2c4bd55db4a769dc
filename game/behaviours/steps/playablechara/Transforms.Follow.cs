/*
 * Makes a Mewkin follow a Transform and lets it go again, through FollowAnchor.
 * StartTransformFollow follows the holder's Transform itself, while ChangeParentTransform first
 * drops an anchor at the Mewkin's own transform and follows that. The steps are instant: each is
 * over after one call, and following goes on until one of the end steps calls LetGo.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

[UniversalAction(PathPrefix.PlayableChara + "位置/Transformに追従"), Desc("指定のTransformの位置に居続けます。")]
public sealed class StartTransformFollow : PlayableCharaActionParam
{
    [Slot("Target"), Desc("Transformの番号")] public int Target;
    [Slot("IgnoreRotation"), Desc("向きは合わせない")] public bool IgnoreRotation;

    public override IUniversalAction Derive() => new StartTransformFollowImpl();
}

public sealed class StartTransformFollowImpl : InstantPlayableCharaAction<StartTransformFollow>
{
    ParameterBinding<int> m_Target = "Target";
    ParameterBinding<bool> m_IgnoreRotation = "IgnoreRotation";

    /// <summary>
    /// Follow is called in any case; without a holder the target passed on is null.
    /// </summary>
    protected override void Act(MewkinBase self)
        => FollowAnchor.Follow(self, Holder?.GetTransform(m_Target.Resolve(this)), m_IgnoreRotation.Resolve(this));
}

[UniversalAction(PathPrefix.PlayableChara + "位置/追従を終える"), Desc("Transformへの追従を終えます。")]
public sealed class EndTransformFollow : PlayableCharaActionParam
{
    public override IUniversalAction Derive() => new EndTransformFollowImpl();
}

public sealed class EndTransformFollowImpl : InstantPlayableCharaAction<EndTransformFollow>
{
    /// <summary>
    /// Both start steps go through Follow, so this makes the same call as EndChangeParentImpl,
    /// whichever of them began it.
    /// </summary>
    protected override void Act(MewkinBase self) => FollowAnchor.LetGo(self);
}

[UniversalAction(PathPrefix.PlayableChara + "位置/Transformと一緒に動く"), Desc("今の位置のまま、指定のTransformと一緒に動きます。")]
public sealed class ChangeParentTransform : PlayableCharaActionParam
{
    [Slot("Target"), Desc("Transformの番号")] public int Target;
    [Slot("IgnoreRotation"), Desc("向きは合わせない")] public bool IgnoreRotation;

    public override IUniversalAction Derive() => new ChangeParentTransformImpl();
}

public sealed class ChangeParentTransformImpl : InstantPlayableCharaAction<ChangeParentTransform>
{
    ParameterBinding<int> m_Target = "Target";
    ParameterBinding<bool> m_IgnoreRotation = "IgnoreRotation";

    /// <summary>
    /// Runs once, before the first instance exists, so both component types are announced before
    /// any Act drops an anchor.
    /// </summary>
    static ChangeParentTransformImpl()
    {
        Component.Expect<FollowAnchor>();
        Component.Expect<TransformFollow>();
    }

    protected override void Act(MewkinBase self)
    {
        // Resolved once, so that the anchor's name and the Transform belong to the same number; 3
        // gives FollowTarget_3.
        var target = m_Target.Resolve(this);
        var anchor = FollowAnchor.Drop($"FollowTarget_{target}", self.CachedTransform, Holder?.GetTransform(target));
        // The Mewkin follows the anchor, not the target. The anchor starts from the Mewkin's
        // transform, which is how it keeps its present place.
        FollowAnchor.Follow(self, anchor, m_IgnoreRotation.Resolve(this));
    }
}

[UniversalAction(PathPrefix.PlayableChara + "位置/一緒に動くのを終える"), Desc("Transformと一緒に動くのを終えます。")]
public sealed class EndChangeParent : PlayableCharaActionParam
{
    public override IUniversalAction Derive() => new EndChangeParentImpl();
}

public sealed class EndChangeParentImpl : InstantPlayableCharaAction<EndChangeParent>
{
    protected override void Act(MewkinBase self) => FollowAnchor.LetGo(self);
}

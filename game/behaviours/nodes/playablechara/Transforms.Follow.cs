/*
 * Actions that tie a Mewkin to a Transform and untie it again, all by way of its one
 * TransformFollow component. StartTransformFollow follows the numbered Transform itself;
 * ChangeParentTransform first drops an anchor object where the Mewkin stands, as a child of that
 * Transform, and follows the anchor. Both ending actions call the same LetGo, so either ends
 * either kind of following.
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

    protected override void Act(MewkinBase self) => Anchor.Follow(self, Holder?.GetTransform(m_Target.Resolve(this)), m_IgnoreRotation.Resolve(this));
}

[UniversalAction(PathPrefix.PlayableChara + "位置/追従を終える"), Desc("Transformへの追従を終えます。")]
public sealed class EndTransformFollow : PlayableCharaActionParam
{
    public override IUniversalAction Derive() => new EndTransformFollowImpl();
}

public sealed class EndTransformFollowImpl : InstantPlayableCharaAction<EndTransformFollow>
{
    protected override void Act(MewkinBase self) => Anchor.LetGo(self);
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

    protected override void Act(MewkinBase self)
    {
        var target = m_Target.Resolve(this);
        // The anchor keeps the distance between the two: it is made at the Mewkin's present pose
        // and is then carried along by the target. If no Transform is found, the parent is null
        // and the Mewkin follows an anchor that nothing carries.
        var anchor = Anchor.Drop($"FollowTarget_{target}", self.CachedTransform, Holder?.GetTransform(target));
        Anchor.Follow(self, anchor, m_IgnoreRotation.Resolve(this));
    }
}

[UniversalAction(PathPrefix.PlayableChara + "位置/一緒に動くのを終える"), Desc("Transformと一緒に動くのを終えます。")]
public sealed class EndChangeParent : PlayableCharaActionParam
{
    public override IUniversalAction Derive() => new EndChangeParentImpl();
}

public sealed class EndChangeParentImpl : InstantPlayableCharaAction<EndChangeParent>
{
    protected override void Act(MewkinBase self) => Anchor.LetGo(self);
}

/// <summary>Holds a Mewkin to something that moves. It goes with the Mewkin that it was made for; what belongs to the house stays.</summary>
sealed class Anchor : Component
{
    public static Transform Drop(string name, Transform at, Transform? parent)
    {
        var anchor = new SceneObject(name).Transform;
        (anchor.Position, anchor.Rotation) = (at.Position, at.Rotation);
        anchor.SetParent(parent);
        // The component is only a mark, by which Weigh tells an anchor from a Transform that
        // belongs to something else.
        anchor.Owner.Add<Anchor>();
        return anchor;
    }

    public static void Follow(MewkinBase self, Transform? target, bool isRotationFixed)
    {
        var follow = self.Owner.GetOrAdd<TransformFollow>();
        // The old target has to be looked at before it is overwritten, or its anchor would stay in
        // the scene with nothing pointing to it.
        Weigh(follow.Target);
        (follow.Target, follow.FixRotation) = (target, isRotationFixed);
    }

    /// <summary>
    /// Does nothing for a Mewkin that follows nothing, so the ending actions may run without a
    /// start. The target is read off the component before that is destroyed.
    /// </summary>
    public static void LetGo(MewkinBase self)
    {
        if (self.Get<TransformFollow>() is not { } follow)
            return;
        Weigh(follow.Target);
        follow.DestroyNow();
    }

    /// <summary>
    /// Destroys the target only if it carries the Anchor mark; a Transform followed directly is
    /// left as it is.
    /// </summary>
    static void Weigh(Transform? target)
    {
        if (target.IsAlive() && target.Get<Anchor>() is not null)
            target.Owner.Destroy();
    }
}

/*
 * Steps and conditions for single decorations, with one namespace for each. 0036 records and reads
 * whether somebody stands, 0037 speeds up, stops and checks a rotation, and 0046 looks ahead for
 * another decoration of the same kind. The first two reach their prop through a shared lookup that
 * casts playable object 0 and gives null if it doesn't fit. CheckNextImpl is a condition with an
 * effect: a yes also changes the holder on the blackboard.
 */
using Engine.Physics;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayDeco.Deco0036
{
    [UniversalAction(PathPrefix.PlayDeco_Unique + "0036/立つ"), Desc("立っているかどうかを記録します。")]
    public sealed class Stand : PlayDecoActionParam
    {
        [Slot("IsStand"), Desc("立っている")] public bool IsStand;

        public override IUniversalAction Derive() => new StandImpl();
    }

    /// <summary>Waits for the prop if it isn't there yet.</summary>
    public sealed class StandImpl : PlayDecoAction<Stand>, ISequenceAction
    {
        const int PlayInfoControlId = 0;

        ParameterBinding<bool> m_IsStand = "IsStand";

        void ISequenceAction.OnFire() => OnUpdate();

        /// <summary>
        /// Shared with IsStandImpl, so that writing and reading reach the same object. Gives null
        /// without a play, without the object, or when it is of another type.
        /// </summary>
        internal static Deco0036_PlayInfo? InfoOf(StatePlayDeco? play)
            => play?.Playable.GetPlayableObject(PlayInfoControlId) as Deco0036_PlayInfo;

        protected override void OnUpdate()
        {
            // Returns without Terminate, so the step stays active and looks again at the next
            // update.
            if (InfoOf(StatePlayDecoParts) is not { } info)
                return;
            info.SetStandState(m_IsStand.Resolve(this));
            Terminate();
        }
    }

    [UniversalCondition(PathPrefix.PlayDeco_Unique + "0036/立っている"), Desc("誰かが立っているかどうか")]
    public sealed class IsStand : PlayDecoConditionParam
    {
        public override IUniversalCondition Derive() => new IsStandImpl();
    }

    public sealed class IsStandImpl : PlayDecoCondition<IsStand>
    {
        protected override bool GetCondition() => StandImpl.InfoOf(StatePlayDecoParts) is { IsStand: true };
    }
}

namespace Mewkin2.VisualScripting.PlayDeco.Deco0037
{
    static class Rotation
    {
        const int RotationControlId = 0;

        /// <summary>
        /// Null also covers an object of another type. The two actions then do nothing and end, and
        /// the condition answers no.
        /// </summary>
        public static Deco0037_RotationControl? Of(StatePlayDeco? play)
            => play?.Playable.GetPlayableObject(RotationControlId) as Deco0037_RotationControl;
    }

    [UniversalAction(PathPrefix.PlayDeco_Unique + "0037/回す"), Desc("回転を速くします。")]
    public sealed class AddSpeed : PlayDecoActionParam
    {
        [Slot("Speed"), Desc("加える速さ(度/秒)")] public float Speed;
        [Slot("Time"), Desc("秒数")] public float Time;

        public override IUniversalAction Derive() => new AddSpeedImpl();
    }

    public sealed class AddSpeedImpl : InstantPlayDecoAction<AddSpeed>
    {
        ParameterBinding<float> m_Speed = "Speed";
        ParameterBinding<float> m_Time = "Time";

        protected override void Act(StatePlayDeco play) => Rotation.Of(play)?.AddSpeed(m_Speed.Resolve(this), m_Time.Resolve(this));
    }

    [UniversalAction(PathPrefix.PlayDeco_Unique + "0037/止める"), Desc("回転を止めます。")]
    public sealed class Stop : PlayDecoActionParam
    {
        [Slot("Time"), Desc("秒数")] public float Time;

        public override IUniversalAction Derive() => new StopImpl();
    }

    public sealed class StopImpl : InstantPlayDecoAction<Stop>
    {
        ParameterBinding<float> m_Time = "Time";

        protected override void Act(StatePlayDeco play) => Rotation.Of(play)?.Stop(m_Time.Resolve(this));
    }

    [UniversalCondition(PathPrefix.PlayDeco_Unique + "0037/止まった"), Desc("回転が止まったかどうか")]
    public sealed class IsStop : PlayDecoConditionParam
    {
        public override IUniversalCondition Derive() => new IsStopImpl();
    }

    public sealed class IsStopImpl : PlayDecoCondition<IsStop>
    {
        /// <summary>
        /// A missing rotation control answers no, not yes, so a script that loops until the
        /// rotation has stopped goes on looping without one.
        /// </summary>
        protected override bool GetCondition() => Rotation.Of(StatePlayDecoParts) is { IsStop: true };
    }
}

namespace Mewkin2.VisualScripting.PlayDeco.Deco0046
{
    [UniversalCondition(PathPrefix.PlayDeco_Unique + "0046/次がある"), Desc("正面に続きのデコがあるかどうか。あればそこへ移れます。")]
    public sealed class CheckNext : PlayDecoConditionParam
    {
        public override IUniversalCondition Derive() => new CheckNextImpl();
    }

    /// <summary>From one to the next of its kind: the script goes on with the one that it finds.</summary>
    public sealed class CheckNextImpl : PlayDecoCondition<CheckNext>
    {
        const float RayLength = 1f;
        const int DefaultLayer = 1;

        /// <summary>
        /// Shared by all instances to avoid an allocation per check. It is filled and read within
        /// one GetCondition call, so nothing may keep hold of its contents. A cast can report at
        /// most eight hits.
        /// </summary>
        static readonly Hit[] hits = new Hit[8];

        protected override bool GetCondition()
        {
            if (Self is not { IsGone: false } self || StatePlayDecoParts?.Deco is not { } first)
                return false;
            var here = Blackboard.Get<IPlayableHolder>(BlackboardKey.PlayableHolder);
            // The count that the cast returns limits the span. With two hits only entries 0 and 1
            // are read; the rest may be left from an earlier cast.
            foreach (var hit in hits.AsSpan(
                0,
                Cast.Ray(new Ray(self.CachedTransform.LocalPosition, self.CachedTransform.Forward), RayLength, hits, DefaultLayer)))
            {
                // A collider that belongs to no decoration ends the search with a no, even if
                // entries after it would fit.
                if (hit.Collider.Owner.FindInParents<DecoControl>() is not { } deco)
                    return false;
                // It still lies in the one that it comes from.
                if (deco.Id != first.Id || ReferenceEquals(deco.Playable, here))
                    continue;
                // Later steps that read the holder now work with the decoration found. Going from
                // A to B stores B, so the next check skips B and can find C. Asking this condition
                // twice can therefore move on twice.
                Blackboard.Set<IPlayableHolder?>(BlackboardKey.PlayableHolder, deco.Playable);
                return true;
            }
            return false;
        }
    }
}

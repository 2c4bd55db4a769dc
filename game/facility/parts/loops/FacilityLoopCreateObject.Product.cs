/*
 * Carries one product along the points of its line. Make copies a template into scene objects
 * under a fresh root; Start resets that copy and puts it on the first point. From there
 * ArrivePoint and SetOut take turns: arriving tells the line and then plans the next leg, and
 * UpdateMove moves the root until it is close enough to arrive again. After the last point the
 * product ends or pauses, as the line's notAutoPathEnd says. Apart from the movement, ShowAndGrow
 * carries out delayed showings and growth, so it and UpdateMove both need calling again and again.
 */
using Engine.Animation;
using Engine.Rendering;

namespace Mewkin2;

public sealed partial class FacilityLoopCreateObject
{
    /// <summary>A product on its way, or the template that it is made after.</summary>
    [Serializable]
    public sealed class Product
    {
        public enum State
        {
            Init = 0,
            Start = 1,
            Moving = 2,
            ArrivePoint = 3,
            End = 4,
        }

        /// <summary>How a part of it comes to be seen.</summary>
        public enum VisibleEffectType
        {
            None = 0,
            Scale = 1,
        }

        /// <summary>One of the looks that it has on the way: dough, then a loaf.</summary>
        [Serializable]
        public sealed class ObjectData
        {
            public SceneObject ProductObject = null!;
            public bool DefaultVisible = true;
            public Vector3 Position;

            [NotSaved] internal float GrowTime, Grown;

            /// <summary>When it is to be seen, and how long it grows then; 0 when nothing is planned.</summary>
            [NotSaved] internal double ShowAt;
            [NotSaved] internal (VisibleEffectType Type, float Time) ShownLike;

            [field: NotSaved] public Animator? Animator { get; internal set; }
            [field: NotSaved] public ParticleEffect[] Effects { get; internal set; } = [];
        }

        const float DistanceArrivePoint = 0.01f;

        public ObjectData[] Objects = [];

        /// <summary>Its weight among those that chance chooses from.</summary>
        public int Percent = 1;

        /// <summary>How many others are made before it can be chosen again.</summary>
        public int Margin;

        /// <summary>
        /// cachedPoint and cachedQuaternion hold where the present leg began; offset is added to
        /// the position of each point.
        /// </summary>
        Vector3 offset, cachedPoint;
        Quaternion cachedQuaternion;
        Transform? nextPoint;
        int currentPathIndex;
        float cachedNextTime, currentTime;
        double lastUpdateTime;
        bool isPause, isIndoors;

        [field: NotSaved] internal FacilityLoopCreateObject Line { get; private set; } = null!;
        [field: NotSaved] public int ProductId { get; private set; } = None;
        [field: NotSaved] public int CurrentMargin { get; internal set; }
        [field: NotSaved] public State CurrentState { get; private set; }
        [field: NotSaved] public SceneObject ObjectRoot { get; private set; } = null!;

        /// <summary>
        /// Null when a part can't be made; the root is destroyed then, and with it the parts
        /// already placed under it. The copy has ObjectData of its own, so showing and growing
        /// don't touch the template.
        /// </summary>
        internal static Product? Make(Product template, int id, FacilityLoopCreateObject line, Transform parent)
        {
            var root = new SceneObject("itemRoot", parent);
            var product = new Product
            {
                ProductId = id, Percent = template.Percent, Margin = template.Margin, Line = line, ObjectRoot = root,
                Objects = new ObjectData[template.Objects.Length],
            };
            for (var i = 0; i < product.Objects.Length; i++)
            {
                var data = template.Objects[i];
                if (Utility.InstantiateSceneObject(data.ProductObject, root.Transform) is not { } made)
                {
                    root.Destroy();
                    return null;
                }
                made.Get<MeshRenderer>()?.SetEnableCheck(true);
                (made.Transform.LocalPosition, made.Transform.Rotation) = (data.Position, Quaternion.Identity);
                product.Objects[i] = new ObjectData
                {
                    ProductObject = made,
                    DefaultVisible = data.DefaultVisible,
                    Position = data.Position,
                    Animator = made.Get<Animator>(),
                    Effects = [.. made.FindAll<ParticleEffect>()],
                };
            }
            product.isIndoors = Array.Exists(product.Objects, static part => part.ProductObject.Layer == LayerDefine.Indoor);
            return product;
        }

        /// <summary>While no house is open, what lies in one needs no place between two points.</summary>
        bool IsHidden => isIndoors && CameraManager.IsValid && !CameraManager.I.IsIndoorSeen;

        /// <summary>
        /// With a startIndex above 0 the product still arrives at point 0 first and then jumps: for
        /// 2, the line hears of points 0 and 2 but not of 1. The index must lie within the line's
        /// paths.
        /// </summary>
        internal void Start(Vector3 offset, int startIndex)
        {
            (this.offset, CurrentState) = (offset, State.Start);
            InitImpl();
            if (startIndex > 0)
                ArrivePoint(startIndex);
        }

        void InitImpl()
        {
            isPause = false;
            ObjectRoot.SetActive(true);
            ObjectRoot.Transform.Rotation = Quaternion.Identity;
            foreach (var data in Objects)
            {
                (data.GrowTime, data.ShowAt) = (0f, 0);
                data.ProductObject.Transform.LocalScale = Vector3.One;
                data.ProductObject.SetActive(data.DefaultVisible);
            }
            // This comes last, because what the line does on the first point, such as ending the
            // product, must not be undone by the reset.
            ArrivePoint(0);
        }

        public void Pause() => isPause = true;
        public void Resume() => isPause = false;

        /// <summary>
        /// The parts are only hidden, not destroyed, so Start can use the product again. Show
        /// refuses in this state, which keeps a planned showing from bringing a part back.
        /// </summary>
        public void End()
        {
            if (CurrentState == State.End)
                return;
            CurrentState = State.End;
            foreach (var data in Objects)
                data.ProductObject.SetActive(false);
        }

        public void AnimationTrigger(int index, string trigger)
        {
            if (index >= 0 && index < Objects.Length)
                Objects[index].Animator.OrNull()?.SetTrigger(trigger);
        }

        /// <summary>
        /// A delay is only noted here and carried out by ShowAndGrow: at clock 10 with a delay of
        /// 1.5, the part shows on the first call after 11.5. A later delayed call for the same part
        /// replaces the plan; an index out of range is ignored.
        /// </summary>
        public void Visible(VisibleEffectType type, float effectTime, float delay, int index)
        {
            if (delay <= 0f)
                Show(type, effectTime, index);
            else if (index >= 0 && index < Objects.Length)
                (Objects[index].ShowAt, Objects[index].ShownLike) = (Clock.Now + delay, (type, effectTime));
        }

        void Show(VisibleEffectType type, float effectTime, int index)
        {
            if (index < 0 || index >= Objects.Length || CurrentState == State.End)
                return;
            var shown = Objects[index];
            if (type == VisibleEffectType.Scale)
            {
                (shown.GrowTime, shown.Grown) = (effectTime, 0f);
                shown.ProductObject.Transform.LocalScale = Vector3.Zero;
            }
            shown.ProductObject.SetActive(true);
        }

        internal void ShowAndGrow()
        {
            for (var i = 0; i < Objects.Length; i++)
            {
                var part = Objects[i];
                if (part.ShowAt > 0 && part.ShowAt < Clock.Now)
                {
                    part.ShowAt = 0;
                    Show(part.ShownLike.Type, part.ShownLike.Time, i);
                }
                // This also holds for 0 of 0, so parts that don't grow keep their scale and the
                // division below never meets a zero. With GrowTime 0.4 and Grown 0.1 the scale is
                // 0.25.
                if (part.Grown >= part.GrowTime)
                    continue;
                part.Grown += Time.deltaTime;
                part.ProductObject.Transform.LocalScale = new Vector3(Math.Min(part.Grown / part.GrowTime, 1f));
            }
        }

        /// <summary>An action on the point may end it there; then it goes no further.</summary>
        void ArrivePoint(int index)
        {
            CurrentState = State.ArrivePoint;
            var place = ObjectRoot.Transform;
            var point = Line.paths[index];
            (place.Position, place.Rotation) = (point.Position + offset, point.Rotation);
            Line.OnArrivePath(point, this);
            if (CurrentState == State.End)
                return;
            // A pause set on this point doesn't keep the next leg from being planned; UpdateMove
            // just waits for Resume.
            if (index + 1 < Line.paths.Length)
                SetOut(index + 1);
            else if (Line.notAutoPathEnd)
                Pause();
            else
                End();
        }

        /// <summary>
        /// The duration is fixed on setting out: 2 units at speed 0.5 take 4 seconds. If the goal
        /// moves afterwards, the time stays and the pace changes.
        /// </summary>
        void SetOut(int index)
        {
            (currentPathIndex, nextPoint) = (index, Line.paths[index]);
            (cachedPoint, cachedQuaternion) = (ObjectRoot.Transform.Position, ObjectRoot.Transform.Rotation);
            (cachedNextTime, currentTime) = (Vector3.Distance(cachedPoint, Goal) / Line.speed, 0f);
            CurrentState = State.Moving;
        }

        Vector3 Goal => nextPoint!.Position + offset;

        /// <summary>The next point may move; it draws the product along.</summary>
        internal void UpdateMove()
        {
            // A second call at the same clock time would count deltaTime twice.
            if (isPause || lastUpdateTime == Clock.Now)
                return;
            lastUpdateTime = Clock.Now;
            currentTime += Time.deltaTime;
            // Two points in the same place give a duration of 0; share is then 1 at once and
            // nothing is divided by zero.
            var share = cachedNextTime > 0f ? Math.Clamp(currentTime / cachedNextTime, 0f, 1f) : 1f;
            // The time is already counted, so a hidden product keeps its schedule; at share 1 it
            // goes on below and arrives, and the line still hears of the point.
            if (share < 1f && IsHidden)
                return;
            var place = ObjectRoot.Transform;
            place.Position = Vector3.Lerp(cachedPoint, Goal, share);
            if (Line.easeType == EaseType.RotateLerp)
                place.Rotation = Quaternion.Slerp(cachedQuaternion, nextPoint!.Rotation, share);
            if (Vector3.DistanceSquared(place.Position, Goal) <= DistanceArrivePoint * DistanceArrivePoint)
                ArrivePoint(currentPathIndex);
        }
    }
}

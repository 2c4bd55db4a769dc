/*
 * Sends a Mewkin to something worth looking at and turns it that way on arrival. VisitSightImpl
 * has Sights pick a walkable point and a position to look at, reports under the Found key whether
 * there was one, and walks there. Arrival calls Face, which starts the turn and sets the time when
 * the step may end; OnContinue watches for that time, or for a walk that broke off. Sights keeps
 * no state and answers null when nothing suits, which ends the step without a walk.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.RandomAction + "景色を見に行く"), Desc("近くの花や海辺へ歩いて行き、そちらを向きます。見つからなければfalseを書き込みます。")]
public sealed class VisitSight : CharaActionParam
{
    public enum Sight
    {
        /// <summary>Something of the area, by its name.</summary>
        Thing = 0,

        /// <summary>The water's edge.</summary>
        Shore = 1,

        /// <summary>Whoever lies under "Target".</summary>
        Friend = 2,

        /// <summary>What the player is looking at.</summary>
        Limelight = 3,
    }

    [Slot("Sight"), Desc("見に行くもの")] public Sight Kind;
    [Slot("Names"), Desc("物の名前の始まり"), DontOverride] public string[] Names = [];
    [Slot("Radius"), Desc("探す半径")] public float Radius = 8f;
    [Slot("Speed"), Desc("移動速度")] public float Speed = 0.8f;
    [Slot("Found"), Desc("結果のキー"), BlackboardKey] public string Found = "";
    [Slot("Thing"), Desc("見つけた物の、タップへの反応が入るキー"), BlackboardKey, Advanced] public string Thing = "";

    public override IUniversalAction Derive() => new VisitSightImpl();
}

/// <summary>On arrival it faces what it came for.</summary>
public sealed class VisitSightImpl : LastingMewkinAction<VisitSight>
{
    const float TurnDuration = 0.4f;

    ParameterBinding<VisitSight.Sight> m_Sight = "Sight";
    ParameterBinding<float> m_Radius = "Radius";
    ParameterBinding<float> m_Speed = "Speed";
    readonly Action face;
    /// <summary>
    /// Set in OnBegin and read in Face, since the Mewkin turns only once the walk is over.
    /// </summary>
    Vector3 lookAt;
    /// <summary>
    /// Null while walking, and the time when the turn is done after arrival. OnContinue tells the
    /// two phases apart by it.
    /// </summary>
    double? turnEnd;

    public VisitSightImpl() => face = Face;

    protected override void OnBegin(MewkinBase mewkin)
    {
        // A time left from an earlier run would make OnContinue end the new walk at once.
        turnEnd = null;
        var sight = FieldManager.GetInstance() is { } field ? Find(field.CurrentArea, mewkin) : null;
        // Written before the early return, so that later steps can read a false as well as a true.
        if (Param.Found.Length > 0)
            Blackboard.Set(Param.Found, sight is not null);
        if (sight is not var (point, seen))
        {
            Terminate();
            return;
        }
        lookAt = seen;
        mewkin.MoveControl.MoveSpeed = m_Speed.Resolve(this);
        // A friend is in the way of whoever walks up to it.
        mewkin.MoveControl.MoveToPoint(point, null, WhileRunning(face), isCheckForward: m_Sight.Resolve(this) != VisitSight.Sight.Friend);
    }

    void Face()
    {
        cachedSelf?.MoveControl.RotationToPosition(lookAt, TurnDuration, null);
        // Arriving at time 10 gives 10.4, and the first update at or after that ends the step. The
        // turn itself has no callback, hence the clock.
        turnEnd = Time.time + TurnDuration;
    }

    protected override void OnContinue(MewkinBase mewkin)
    {
        // Whoever was stopped on the way won't arrive any more.
        if (turnEnd is { } end ? end <= Time.time : mewkin.MoveControl is { IsMove: false, IsParked: false })
            Terminate();
    }

    (MovePoint Point, Vector3 LookAt)? Find(AreaControl? area, MewkinBase mewkin) => m_Sight.Resolve(this) switch
    {
        VisitSight.Sight.Thing when area is not null => FindThing(area, mewkin),
        VisitSight.Sight.Shore when area is not null => Sights.FindShore(area, mewkin, m_Radius.Resolve(this)),
        VisitSight.Sight.Friend => Sights.FindPlaceBeside(Blackboard.Get<CharaBase>(BlackboardKey.Target), mewkin),
        VisitSight.Sight.Limelight => Sights.FindLimelight(mewkin, m_Radius.Resolve(this)),
        _ => null,
    };

    (MovePoint Point, Vector3 LookAt)? FindThing(AreaControl area, MewkinBase mewkin)
    {
        // The radius and names narrow the search; null here becomes a false under the Found key.
        if (Sights.FindThing(area, mewkin, m_Radius.Resolve(this), Param.Names) is not var (point, thing))
            return null;
        // A thing without a tap action still counts as found; only the key is not written.
        if (Param.Thing.Length > 0 && thing.Owner.Get<SkinObjectTapAction>() is { } answer)
            Blackboard.Set(Param.Thing, answer);
        return (point, thing.Position);
    }

    /// <summary>Called away, it doesn't go on walking there.</summary>
    protected override void OnEnd(MewkinBase mewkin) => mewkin.MoveControl.MoveStop(false);
}

/// <summary>What is worth a walk.</summary>
static class Sights
{
    /// <summary>
    /// How near a walkable point must be to a thing to count as beside it. FindShore uses the same
    /// distance to test whether one could walk on.
    /// </summary>
    const float Beside = 1.4f;
    const float Beyond = 2.5f;
    const float FarOut = 10f;
    const float LimelightReach = 4f;

    /// <summary>
    /// Finds the nearest thing whose name fits and which can be walked up to, or null.
    /// </summary>
    public static (MovePoint Point, Transform Thing)? FindThing(AreaControl area, MewkinBase mewkin, float radius, string[] names)
    {
        (MovePoint, Transform)? best = null;
        // The limit starts as the radius and shrinks with each find. With a radius of 8 and things
        // at 5, 6 and 3, the first is taken, the second skipped and the third taken.
        var (here, nearest) = (mewkin.CachedTransform.Position, radius);
        var things = area.Owner.FindPath("scenery")?.Transform.Children ?? [];
        for (var i = 0; i < things.Count; i++)
        {
            var thing = things[i];
            var place = thing.Position;
            // A thing exactly at the limit is out. The cheap tests come first, so a path point is
            // looked up only for a thing that could win.
            if (Vector3.Distance(place, here) is var distance && distance >= nearest || !IsOneOf(names, thing.Owner.Name))
                continue;
            // A thing with no point close enough leaves the limit alone, so one farther off can
            // still be chosen.
            if (FieldManager.I.Path.GetNearPointFor(mewkin, place) is { } point && Utility.InDistance(point.WorldPos, place, Beside))
                (best, nearest) = ((point, thing), distance);
        }
        return best;
    }

    /// <summary>
    /// True if the name begins with any of the given beginnings; with no beginnings nothing fits.
    /// </summary>
    static bool IsOneOf(string[] names, string name)
    {
        foreach (var beginning in names)
            if (name.StartsWith(beginning))
                return true;
        return false;
    }

    /// <summary>The friend itself may stand anywhere between the points.</summary>
    public static (MovePoint Point, Vector3 LookAt)? FindPlaceBeside(CharaBase? friend, MewkinBase mewkin)
    {
        if (!friend.IsAlive())
            return null;
        var place = friend.CachedTransform.Position;
        return FieldManager.I.Path.GetNearPointFor(mewkin, place, MovePoint.BodyWidth) is { } point ? (point, place) : null;
    }

    /// <summary>Any free place in the middle of the picture, so that not all want the same.</summary>
    public static (MovePoint Point, Vector3 LookAt)? FindLimelight(MewkinBase mewkin, float radius)
    {
        // The radius is measured from the Mewkin to where the camera looks, so one that is far
        // from the picture stays where it is.
        if (CameraManager.GetInstance()?.Control is not { } camera
            || !Utility.InDistance(mewkin.CachedTransform.Position, camera.LookAtPosition, radius))
            return null;
        // Picks evenly in one pass without a list. The first fitting point is taken for certain,
        // the second replaces it with a chance of 1/2, the third with 1/3, so that each of three
        // ends up with 1/3. Points that fail the tests must not raise the count.
        var (found, count) = ((MovePoint?)null, 0);
        foreach (var point in FieldManager.I.Path.MovePoints)
            if (Utility.InDistance(point.WorldPos, camera.LookAtPosition, LimelightReach) && point.HasRoomFor(mewkin)
                && GlobalRandom.Range(0, ++count) == 0)
                found = point;
        // It walks to where the camera looks, but then faces the camera itself.
        return found is null ? null : (found, camera.CachedTransform.Position);
    }

    /// <summary>The island ends where the way out of its middle does.</summary>
    public static (MovePoint Point, Vector3 LookAt)? FindShore(AreaControl area, MewkinBase mewkin, float radius)
    {
        var (here, middle) = (mewkin.CachedTransform.Position, area.Transform.Position);
        MovePoint? best = null;
        foreach (var point in FieldManager.I.Path.MovePoints)
            if (Utility.InDistance(point.WorldPos, here, radius) && point.HasRoomFor(mewkin) && (best is null || IsFartherOut(point, best)))
                best = point;
        if (best is null)
            return null;
        // Height is dropped so that the direction is level. A point 3 and 4 away from the middle
        // along X and Z gives (0.6, 0, 0.8), and the test place lies 1.5 and 2 farther on.
        var outward = Vector3.Normalize((best.WorldPos - middle) with { Y = 0 });
        // Where one could walk on, there is no water yet.
        var beyond = best.WorldPos + outward * Beyond;
        // All points count here, even those without room, because a taken place is still land. One
        // hit gives up the search; no second-best point is tried.
        foreach (var point in FieldManager.I.Path.MovePoints)
            if (Utility.InDistance(point.WorldPos, beyond, Beside))
                return null;
        return (best, best.WorldPos + outward * FarOut);

        // Height decides first: if the two differ by more than 0.1, the lower one wins, even when
        // it is nearer the middle. Otherwise the greater distance from the middle wins.
        bool IsFartherOut(MovePoint a, MovePoint b) => a.WorldPos.Y - b.WorldPos.Y is var higher && MathF.Abs(higher) > 0.1f
            ? higher < 0
            : Vector3.DistanceSquared(a.WorldPos, middle) > Vector3.DistanceSquared(b.WorldPos, middle);
    }
}

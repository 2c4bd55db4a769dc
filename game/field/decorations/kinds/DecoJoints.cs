using JointKey = (int DecoId, Engine.Vector2Int Point);

namespace Mewkin2;

/// <summary>Lets neighbours of one kind grow together: posts into a fence, slabs into a path.</summary>
public sealed class DecoJoints : Component
{
    /// <summary>How something is joined to those around it.</summary>
    public enum JointType
    {
        Single = 0,
        Straight = 1,
        TShapes = 2,
        Cross = 3,
        Corner = 4,

        /// <summary>To nothing.</summary>
        Default = 5,
    }

    /// <summary>How a thing looks among its neighbours, and how far that is turned.</summary>
    public readonly record struct JointParam(JointType Type = JointType.Default, float Angle = 0f);

    /// <summary>
    /// A look for each <see cref="JointType"/>, or none. The end of a <see cref="JointType.Single"/>
    /// points to the left, a corner leads back and right, a T leaves out the back.
    /// </summary>
    public SceneObject?[] jointObjects = [];

    /// <summary>What fills the gaps to the neighbours on the right and at the back.</summary>
    public SceneObject? connecterRight, connecterBack;

    /// <summary>Holds them all. It keeps the directions of the park however the object is turned.</summary>
    public Transform root = null!;

    ParkControl? park;
    JointKey place;
    bool isFloor;

    /// <summary>Stands in the same place while this one is held over it.</summary>
    DecoJoints? covered;

    /// <summary>From now on it counts as standing there.</summary>
    public void Join(DecoControl owner, ParkControl park, Vector2Int point)
    {
        Leave();
        (this.park, place, isFloor) = (park, (owner.Id, point), owner.IsFloor);
        covered = park.Joints.GetValueOrDefault(place);
        park.Joints[place] = this;
        UpdateAllJoint();
    }

    /// <summary>It counts as standing nowhere.</summary>
    public void Leave()
    {
        if (park is null)
            return;
        var uncovered = covered.OrNull() is { } other && other.park == park && other.place == place ? other : null;
        if (park.Joints.GetValueOrDefault(place) == this)
            if (uncovered is not null)
                park.Joints[place] = uncovered;
            else
                park.Joints.Remove(place);
        UpdateAllJoint();
        uncovered?.UpdateJoint();
        (park, covered) = (null, null);
        UpdateJoint();
    }

    /// <summary>This one, and those around it.</summary>
    void UpdateAllJoint()
    {
        UpdateJoint();
        for (var side = 0; side < DecoManager.DirVec.Length; side++)
            Neighbour(side)?.UpdateJoint();
    }

    DecoJoints? Neighbour(int side)
        => park?.Joints.GetValueOrDefault((place.DecoId, place.Point + DecoManager.DirVec[side] * DecoControl.SmallestSize.X)).OrNull();

    /// <summary>Nothing leads to neighbours that are hidden at the moment; floors stay in sight.</summary>
    public void UpdateJoint()
    {
        var sides = 0;
        if (isFloor || FieldManager.GetInstance() is not { IsHideMode: true })
            for (var side = 0; side < DecoManager.DirVec.Length; side++)
                if (Neighbour(side) is not null)
                    sides |= 1 << side;
        var (type, angle) = GetJointParam(sides);
        root.Euler = new Vector3(0, park?.CachedTransform.Euler.Y ?? 0, 0);
        for (var i = 0; i < jointObjects.Length; i++)
            if (jointObjects[i].IsAlive())
            {
                jointObjects[i]!.SetActiveCheck(i == (int)type);
                jointObjects[i]!.Transform.LocalEuler = new Vector3(0, angle, 0);
            }
        // Of two neighbours, the one in front or on the left holds what is between them.
        connecterRight.OrNull()?.SetActiveCheck((sides & 1) != 0);
        connecterBack.OrNull()?.SetActiveCheck((sides & 8) != 0);
    }

    /// <param name="sides">A bit for each neighbour, in the order of <see cref="DecoManager.DirVec"/>.</param>
    public static JointParam GetJointParam(int sides) => sides switch
    {
        0b0001 => new(JointType.Single, 180),
        0b0010 => new(JointType.Single, 270),
        0b0100 => new(JointType.Single, 0),
        0b1000 => new(JointType.Single, 90),
        0b0101 => new(JointType.Straight, 0),
        0b1010 => new(JointType.Straight, 90),
        0b1001 => new(JointType.Corner, 0),
        0b0011 => new(JointType.Corner, 90),
        0b0110 => new(JointType.Corner, 180),
        0b1100 => new(JointType.Corner, 270),
        0b0111 => new(JointType.TShapes, 0),
        0b1110 => new(JointType.TShapes, 90),
        0b1101 => new(JointType.TShapes, 180),
        0b1011 => new(JointType.TShapes, 270),
        0b1111 => new(JointType.Cross, 0),
        _ => new(JointType.Default),
    };

    protected override void OnDestroy() => Leave();
}

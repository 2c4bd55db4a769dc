using System.Numerics;
using Engine.Animation;
using Engine.Physics;

namespace Game.Tests.Field;

/// <summary>A flat piece of land with a point on each unit, linked to its eight neighbours.</summary>
sealed class Lawn
{
    readonly int columns;

    public Lawn(int columns, int rows)
    {
        this.columns = columns;
        var data = new MovePointData[columns * rows];
        for (var i = 0; i < data.Length; i++)
        {
            var (x, z) = (i % columns, i / columns);
            data[i] = new MovePointData(i, new Vector3(x, 0, z));
            for (var step = 0; step < 9; step++)
                if (step != 4 && x + step % 3 - 1 is >= 0 and var nx && nx < columns && z + step / 3 - 1 is >= 0 and var nz && nz < rows)
                    data[i].ConnectPointIds.Add(nz * columns + nx);
        }
        Path = new PathControl(new SceneObject("Field").Transform);
        // Islands have hills.
        Path.CreatePath(data, new Bounds(Vector3.Zero, new Vector3(columns - 1, 5, rows - 1)), 1.5f);
    }

    public PathControl Path { get; }

    public MovePoint this[int x, int z] => Path.GetPointById(z * columns + x);

    public List<TracePoint>? Route(MovePoint from, MovePoint to, bool isPassThrough = false)
    {
        var route = new List<TracePoint>();
        var param = new PathControl.CalculatePathParam(0.1f, 1f)
        {
            isSmoothing = false,
            isCurcularInterpolation = false,
            isPassThrough = isPassThrough,
        };
        return Path.GetPath(from, to, param, route) ? route : null;
    }
}

/// <summary>A box that stands on the field.</summary>
sealed class Crate : ObjectBase
{
    public bool IsLight;
    public override bool IsPassThrough => IsLight;
    protected override Vector3 BoundsOffset => Vector3.Zero;

    /// <param name="path">Which it closes.</param>
    /// <param name="at">Its middle, on the ground.</param>
    /// <param name="size">Of the box.</param>
    /// <param name="isLight">Some walk through it.</param>
    /// <param name="roof">How high above the ground another box like it lies.</param>
    public static Crate Put(PathControl path, Vector3 at, Vector3 size, bool isLight = false, float roof = 0f)
    {
        var crate = new SceneObject("crate").Add<Crate>();
        crate.Transform.Position = at;
        crate.IsLight = isLight;
        var box = crate.Owner.Add<BoxCollider>();
        (box.Center, box.Size) = (new Vector3(0, size.Y / 2f, 0), size);
        if (roof > 0f)
        {
            var high = crate.Owner.Add<BoxCollider>();
            (high.Center, high.Size) = (box.Center + new Vector3(0, roof, 0), size);
        }
        crate.Init();
        crate.UpdateBounds();
        path.UpdateConnection(crate, true);
        return crate;
    }
}

sealed class Walker(MovePoint? at = null) : CharaMoveControl.IMover
{
    public Transform CachedTransform { get; } = new SceneObject("walker").Transform;
    public Animator? Animator => null;
    public float MinRadius => 0.1f;
    public float MaxRadius => 1f;
    public bool IsRotateByTransform => false;
    public MovePoint? MovePoint { get; private set; } = at;
    public bool IsPassThrough => false;
    public void SetMovePoint(MovePoint? movePoint, bool isLockNextMovePoint) => MovePoint = movePoint;
    public CharaMoveControl MoveControl => field ??= new CharaMoveControl(null, this);
}

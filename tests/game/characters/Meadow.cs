using System.Numerics;
using Engine.Physics;
using Engine.Rendering;
using Game.Tests.Field;

namespace Game.Tests.Characters;

/// <summary>A bare doll with all joints that the game looks for.</summary>
sealed class Doll : PlayerMewkin
{
    static readonly Mesh Face = Quad();

    public static Template Bare { get; } = MakeModel();

    static Template MakeModel()
    {
        var root = SceneObject.Draft("doll");
        var model = new SceneObject("mdl_doll", root.Transform);
        _ = new SceneObject(CharaModelControl.FacialJointName, model.Transform);
        var move = new SceneObject(CharaModelControl.MoveJointName, model.Transform);
        var spine = new SceneObject(CharaModelControl.SpineJointName, move.Transform);
        spine.Transform.LocalPosition = new Vector3(0, 0.3f, 0);
        _ = new SceneObject(CharaModelControl.RightGripName, spine.Transform);
        var box = spine.Add<BoxCollider>();
        (box.IsTrigger, box.Size, box.Center) = (true, new Vector3(0.64f, 0.9f, 0.64f), new Vector3(0, 0.2f, 0));
        var head = new SceneObject(CharaModelControl.HeadJointName, spine.Transform);
        head.Transform.LocalPosition = new Vector3(0, 0.3f, 0);
        foreach (var part in (string[])[CharaModelControl.EyeName, CharaModelControl.MouthName])
        {
            var renderer = new SceneObject(part, head.Transform).Add<MeshRenderer>();
            (renderer.Mesh, renderer.SharedMaterial) = (Face, new Material("Toon") { Name = "mat_" + part });
        }
        foreach (var part in (string[])[CharaModelControl.HeadName, CharaModelControl.BodyName])
            AddPart(model.Transform, part);
        model.Add<CharaModelControl>();
        return Template.From(root);
    }

    public static Template Clothes(params string[] parts)
    {
        var root = SceneObject.Draft("clothes");
        foreach (var part in parts)
            AddPart(root.Transform, part);
        return Template.From(root);
    }

    public static SkinnedMeshRenderer AddPart(Transform parent, string name, string material = "mat_chr_mk_skin_bare")
    {
        var part = new SceneObject(name, parent).Add<SkinnedMeshRenderer>();
        (part.Mesh, part.SharedMaterial) = (Face, new Material("Toon") { Name = material });
        return part;
    }

    static Mesh Quad()
    {
        var quad = new Mesh
        {
            Name = "quad", Positions = [new(0, 0, 0), new(0, 1, 0), new(1, 1, 0), new(1, 0, 0)],
            Uvs = [new(0, 1), new(0, 0.9f), new(0.5f, 0.9f), new(0.5f, 1)], Triangles = [0, 1, 2, 0, 2, 3],
        };
        quad.Changed();
        return quad;
    }
}

/// <summary>
/// A field without walls: a point on each unit or closer, linked to all around it. Its
/// character manager runs. It is flat, unless its columns have heights.
/// </summary>
sealed class Meadow
{
    readonly int columns;

    public Meadow(int columns, int rows, Func<int, float>? height = null, float spacing = 1f)
    {
        this.columns = columns;
        MovePointData[] points = [.. Enumerable.Range(0, columns * rows).Select(
            i => new MovePointData(i, new Vector3(i % columns * spacing, height?.Invoke(i % columns) ?? 0, i / columns * spacing)))];
        foreach (var point in points)
            point.ConnectPointIds.AddRange(points.Where(
                other => other != point && Vector3.Distance(other.WorldPos, point.WorldPos) < 1.5f * spacing).Select(other => other.Id));
        var area = new SceneObject("area").Add<AreaControl>();
        area.SetMovePointAsset(new MovePointAsset(points, new Bounds(Vector3.Zero, new Vector3(columns - 1, 0, rows - 1)), 1.5f));
        var field = new SceneObject("field").Add<FieldManager>();
        field.InitPath(area);
        Path = field.Path;
        Manager = new SceneObject("characters").Add<CharaManager>();
    }

    public World World { get; } = new();
    public PathControl Path { get; }
    public CharaManager Manager { get; }

    public MovePoint this[int x, int z] => Path.GetPointById(z * columns + x);

    public Doll Put(MovePoint point, float speed = 1f)
    {
        var doll = Doll.Bare.Instantiate(Manager.CachedTransform).Add<Doll>();
        doll.SetUp(point);
        doll.MoveControl.MoveSpeed = speed;
        Manager.Add(doll);
        return doll;
    }

    public Crate Build(Vector3 at, Vector3 size) => Crate.Put(Path, at, size);

    public void Step(float seconds, float frame = 1 / 30f)
    {
        for (var time = 0f; time < seconds - frame / 2f; time += frame)
            World.Step(frame);
    }

    /// <summary>Points that somebody stands on, and points that somebody wants to reach.</summary>
    public (int Taken, int Reserved) Claims
        => (Path.MovePoints.Count(point => point.Chara is not null), Path.MovePoints.Count(point => point.ReserveChara is not null));
}

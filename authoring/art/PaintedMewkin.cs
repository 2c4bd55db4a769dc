using Authoring.Models;
using Authoring.Motions;
using Engine.Rendering;
using Mewkin2.Net;
using SkiaSharp;

namespace Authoring.Art;

/// <summary>A Mewkin for a page: dressed, posed and photographed like the things that stand beside it.</summary>
/// <param name="Coat">The number of its fur.</param>
/// <param name="Head">The number of what it wears there.</param>
/// <param name="Body">The number of its clothes.</param>
sealed record PaintedMewkin(int Coat, int Head = CharaModel.DefaultHeadId, int Body = CharaModel.DefaultBodyId)
{
    public Eyes Eyes { get; init; }
    public Mouth Mouth { get; init; }

    /// <summary>In degrees; to its own left.</summary>
    public float Turn { get; init; }

    /// <summary>In degrees from rest, for its right arm and its left one.</summary>
    public (float Right, float Left) Arms { get; init; }

    /// <summary>In degrees to its right.</summary>
    public float Nod { get; init; }

    /// <summary>All are equally large, whatever they do.</summary>
    static readonly Bounds Room = new(new(-0.6f, 0, -0.4f), new(0.6f, 1.2f, 0.4f));

    /// <summary>Stands on the lower edge.</summary>
    public void Draw(SKCanvas canvas)
    {
        using var image = ModelPicture.Portrait([.. Pieces()], -Turn * Angles.ToRadians, Room);
        canvas.DrawImage(image, SKRect.Create(0, 0, 128, 128), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>For a film, which needs many small ones.</summary>
    public SKImage Snap(int size) => ModelPicture.Portrait([.. Pieces()], -Turn * Angles.ToRadians, Room, 2 * size);

    /// <summary>For the interface, so many units wide.</summary>
    public Sprite Cut(int size) => Painter.Draw(size, size, canvas =>
    {
        canvas.Scale(size / 128f);
        Draw(canvas);
    });

    /// <summary>Meets the player while the game is busy.</summary>
    public static readonly PaintedMewkin Host = new(2, 1102, 1202);

    public PaintedMewkin Glad => this with { Arms = (115, 115), Eyes = Eyes.Smile, Mouth = Mouth.Wide };

    /// <summary>So many times larger, on the same feet: a picture has room for raised arms, which others don't need.</summary>
    public Action<SKCanvas> Near(float times) => canvas =>
    {
        const float foot = 128 * ModelPicture.FootHeight;
        canvas.At(64, foot - (foot - 64) * times, times, Draw);
    };

    IEnumerable<ModelPicture.Piece> Pieces()
    {
        var pose = SceneObject.Draft("pose");
        Models.Mewkin.Skeleton.Build(pose.Transform);
        Lift("j_arm_r", Arms.Right, 1);
        Lift("j_arm_l", Arms.Left, -1);
        pose.FindByName("j_head")!.Transform.LocalEuler = new Vector3(0, 0, Nod);
        var fur = ContentBuild.Get<Material>(MewkinContent.SkinPath(Coats.All.First(coat => coat.Id == Coat).Fur)).MainTexture;
        foreach (var clothes in (int[])[Head, Body])
            foreach (var part in ContentBuild.Get<Template>(CharaModel.GetTemplatePath(clothes)).Root
                .FindAll<SkinnedMeshRenderer>(inactive: true))
                yield return Bent(part.Mesh!, pose, part.SharedMaterial!.IsEnabled("TEXTURED") ? fur : null);
        var model = ContentBuild.Get<Template>(MewkinContent.Model).Root;
        var head = pose.FindByName("j_head")!.Transform.LocalToWorld;
        yield return Feature("mesh_mouth", 0, (int)Mouth, MewkinFace.MouthColumns, MewkinFace.MouthRows);
        yield return Feature(
            "mesh_eye", (int)Eyes / MewkinFace.EyeRows, (int)Eyes % MewkinFace.EyeRows, MewkinFace.EyeColumns,
            MewkinFace.EyeRows);

        // Short arms need their shoulders to come out from behind the head.
        void Lift(string joint, float degrees, int side)
        {
            var bone = pose.FindByName(joint)!.Transform;
            bone.LocalEuler += new Vector3(0, 0, degrees * side);
            bone.LocalPosition += new Vector3(0.07f * side, 0.05f, 0.08f) * Math.Clamp(degrees / 110, 0, 1);
        }

        ModelPicture.Piece Feature(string name, int column, int row, int columns, int rows)
        {
            var part = model.FindByName(name)!.Get<MeshRenderer>()!;
            var mesh = part.Mesh!.Copy();
            mesh.Uvs = Array.ConvertAll(mesh.Uvs, uv => uv + new Vector2((float)column / columns, -(float)row / rows));
            return new(
                mesh, Array.ConvertAll(mesh.Positions, point => Vector3.Transform(point, head)),
                Array.ConvertAll(mesh.Normals, normal => Vector3.TransformNormal(normal, head)),
                part.SharedMaterial!.MainTexture);
        }
    }

    static ModelPicture.Piece Bent(Mesh mesh, SceneObject pose, Texture? fur)
    {
        var bones = mesh.BoneNames.Select(
            (name, i) => mesh.BindPoses[i] * (pose.FindByName(name)?.Transform ?? pose.Transform).LocalToWorld).ToArray();
        var (positions, normals) = (new Vector3[mesh.Positions.Length], new Vector3[mesh.Positions.Length]);
        for (var i = 0; i < positions.Length; i++)
        {
            var hold = mesh.Weights[i];
            var bend = bones[hold.B0] * hold.W0 + bones[hold.B1] * hold.W1 + bones[hold.B2] * hold.W2 + bones[hold.B3] * hold.W3;
            positions[i] = Vector3.Transform(mesh.Positions[i], bend);
            normals[i] = Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i], bend));
        }
        return new(mesh, positions, normals, fur);
    }
}

/*
 * Turns the facial joint's place and size back into cells of the eye and mouth sheets. OnCreate
 * looks up the joint and both face parts once; OnLateUpdate then reads the joint and has Show swap
 * each part's mesh for a copy with shifted texture coordinates, built the first time a cell is
 * asked for.
 */
using Authoring.Models;
using Engine.Rendering;

namespace Authoring.Motions;

/// <summary>Shows in rehearsals what the facial joint asks for, as the game does it.</summary>
sealed class FaceFollower : Component
{
    readonly Dictionary<(Mesh, int), Mesh> cells = [];
    (MeshRenderer Renderer, Mesh Mesh) eye, mouth;
    Transform? joint;

    protected override void OnCreate()
    {
        joint = Owner.FindByName("c_facial")!.Transform;
        eye = Part("mesh_eye");
        mouth = Part("mesh_mouth");
    }

    (MeshRenderer, Mesh) Part(string name)
        => Owner.FindByName(name)!.Get<MeshRenderer>() is var renderer ? (renderer!, renderer!.Mesh!) : default;

    protected override void OnLateUpdate()
    {
        var (place, size) = (joint!.LocalPosition, joint.LocalScale);
        // Undoes Face.EyePlace: Angry is 8, stored as (0, 0.005), and comes back as column 1, row
        // 0.
        Show(eye, (int)MathF.Round(place.Y * 200f), (int)MathF.Round(place.X * 800f), MewkinFace.EyeColumns, MewkinFace.EyeRows);
        Show(mouth, 0, (int)MathF.Round((1f - size.X) * 4f), MewkinFace.MouthColumns, MewkinFace.MouthRows);
    }

    void Show((MeshRenderer Renderer, Mesh Mesh) part, int column, int row, int columns, int rows)
    {
        var key = (part.Mesh, column * rows + row);
        if (!cells.TryGetValue(key, out var cell))
        {
            // Starts from the mesh held since OnCreate, not the one on show, so shifts don't add
            // up.
            var source = part.Mesh;
            cell = new Mesh
            {
                Name = source.Name, Positions = source.Positions, Normals = source.Normals, Colors = source.Colors,
                Triangles = source.Triangles,
                Uvs = Array.ConvertAll(source.Uvs, uv => uv + new Vector2((float)column / columns, -(float)row / rows)),
            };
            cell.Changed();
            cells.Add(key, cell);
        }
        part.Renderer.Mesh = cell;
    }
}

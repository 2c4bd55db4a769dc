using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>Something to look at in the <see cref="Gallery"/>.</summary>
public sealed record Exhibit(Mesh Mesh, Material Material, Vector3 Place)
{
    public Bounds Bounds => Mesh.Bounds.Transformed(Matrix4x4.CreateTranslation(Place));

    public static Exhibit Of(FiredPart part) => new(part.Mesh, new Material("Toon"), part.Part.Pivot);

    /// <summary>Wrapped in a picture, or with one laid on where it has clear places.</summary>
    public static Exhibit With(Texture picture, Mesh mesh, Vector3 place, bool clear = false)
    {
        var material = new Material("Toon") { MainTexture = picture };
        material.Enable("TEXTURED");
        if (clear)
            (material.State, material.Queue) = (DrawState.Transparent, RenderQueue.Transparent);
        return new Exhibit(mesh, material, place);
    }
}

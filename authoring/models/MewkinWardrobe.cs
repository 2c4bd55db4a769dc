using System.Numerics;
using Authoring.Clay;
using Engine.Rendering;

namespace Authoring.Models;

/// <summary>
/// What every Mewkin is dressed from: one head, one body, the carriers of the face and its sheets; and a texture for
/// each fur, which wraps head and body alike.
/// </summary>
public sealed class MewkinWardrobe
{
    const int FurSize = 512;

    readonly Wrapping wrapping;

    public MewkinWardrobe()
    {
        var parts = Kiln.Fire(new Mewkin());
        wrapping = new Wrapping(parts, FurSize);
        (Head, Body) = (parts[0].Mesh, parts[1].Mesh);
        var joint = Mewkin.Skeleton["j_head"].Position;
        Eye = Decal.On(Mewkin.Head, "mesh_eye", new(0, 0.675f), new(0.44f, 0.22f), MewkinFace.EyeColumns, MewkinFace.EyeRows, joint);
        Mouth = Decal.On(Mewkin.Head, "mesh_mouth", new(0, 0.613f), new(0.18f, 0.09f), MewkinFace.MouthColumns, MewkinFace.MouthRows, joint, lift: 0.005f);
    }

    /// <summary>Bent by the skeleton.</summary>
    public Mesh Head { get; }
    public Mesh Body { get; }

    /// <summary>Stiff, with the head's joint as origin; they show the top left cell of their sheet.</summary>
    public Mesh Eye { get; }
    public Mesh Mouth { get; }

    public Texture EyeSheet { get; } = MewkinFace.Eyes();
    public Texture MouthSheet { get; } = MewkinFace.Mouths();

    public Texture Paint(MewkinFur fur) => wrapping.Paint(fur.Head(), fur.Body());

    /// <summary>A Mewkin at rest, for the gallery.</summary>
    public IEnumerable<Exhibit> Show(MewkinFur fur)
    {
        var coat = Paint(fur);
        var face = Mewkin.Skeleton["j_head"].Position;
        return
        [
            Exhibit.With(coat, Head, Vector3.Zero), Exhibit.With(coat, Body, Vector3.Zero),
            Exhibit.With(EyeSheet, Eye, face, clear: true), Exhibit.With(MouthSheet, Mouth, face, clear: true),
        ];
    }
}

/*
 * Draws icons of clothes without the engine's renderer. The clay model is fired into a mesh, which
 * the private Draw turns into view space, sorts by depth, fits into the square and paints as flat
 * triangles with a colour at each corner. This happens on a surface four times as wide and high,
 * which is then scaled down to smooth the edges.
 */
using Authoring.Clay;
using Authoring.Models.Costumes;
using Engine.Rendering;
using SkiaSharp;
using static Authoring.Clay.Forms;

namespace Authoring.Characters;

/// <summary>The icon of something to wear: the thing itself, seen from the front and a little from above, lit in two tones.</summary>
static class ClothesPicture
{
    /// <summary>
    /// The fine surface is 512 pixels square, and the margin on both sides leaves 110 of the 128
    /// for the longer side of the thing.
    /// </summary>
    const int Size = 128, Fineness = 4, Margin = 9;

    /// <summary>Clothes for the body without what the head hides: they are open where the neck comes out.</summary>
    sealed record Open(ClayModel Clothes) : ClayModel
    {
        /// <summary>
        /// Below keeps what lies under y = 0.5. The neck's egg reaches down to 0.52 - 0.09 = 0.43,
        /// so it hollows the collar 0.07 deep.
        /// </summary>
        static readonly Shape Below = Beyond(new(0, 0.5f, 0), Vector3.UnitY), Neck = Egg(0, 0.52f, 0, 0.12f, 0.09f, 0.105f);

        public override IEnumerable<Part> Parts()
            => Clothes.Parts().Where(static part => part.Name == CharaModelControl.BodyDecoName)
                .Select(static part => part with
                {
                    Lumps = Array.ConvertAll(part.Lumps, static lump => lump.Within(Below, 0.015f).Cut(Neck, 0.015f)),
                });
    }

    static readonly Quaternion View = From(16), Above = From(56);
    /// <summary>
    /// The right-hand turn is applied first: 180 degrees bring the front, which looks along +z,
    /// towards the viewer at low z, and 18 more show a bit of the side. Then the top is tilted
    /// nearer.
    /// </summary>
    static Quaternion From(float height) => Angles.FromEuler(-height, 0, 0) * Angles.FromEuler(0, 198, 0);

    /// <summary>
    /// Given in view space, from the upper left and in front, so the light stays the same for both
    /// views.
    /// </summary>
    static readonly Vector3 Light = Vector3.Normalize(new(-0.5f, 0.75f, -0.6f));

    public static void Draw(SKCanvas canvas, ClayModel clothes, string part)
    {
        // First throws if the model has no part of this name.
        var mesh = Kiln.Fire(part == CharaModelControl.BodyDecoName ? new Open(clothes) : clothes).First(fired => fired.Name == part).Mesh;
        using var fine = SKSurface.Create(new SKImageInfo(Size * Fineness, Size * Fineness, SKColorType.Rgba8888, SKAlphaType.Premul));
        fine.Canvas.Scale(Fineness);
        Draw(fine.Canvas, mesh, part == CharaModelControl.HeadDecoName && clothes is Costume { LiesOnBackOfHead: true } ? Above : View);
        using var picture = fine.Snapshot();
        canvas.DrawImage(picture, SKRect.Create(Size, Size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    static void Draw(SKCanvas canvas, Mesh mesh, Quaternion view)
    {
        var points = Array.ConvertAll(mesh.Positions, p => Vector3.Transform(p, view));
        // What is farther away is drawn first.
        ushort[][] triangles =
        [
            .. mesh.Triangles.Chunk(3).OrderByDescending(corners => points[corners[0]].Z + points[corners[1]].Z + points[corners[2]].Z),
        ];
        // Only corners that triangles use count towards the box.
        var box = triangles.SelectMany(static corners => corners).Aggregate(Bounds.Empty, (bounds, i) => bounds.With(points[i]));
        var scale = (Size - 2 * Margin) / Math.Max(box.Size.X, box.Size.Y);
        // The canvas counts y downwards, hence the minus.
        var places = Array.ConvertAll(
            points, p => new SKPoint(Size / 2f + (p.X - box.Center.X) * scale, Size / 2f - (p.Y - box.Center.Y) * scale));
        var colors = new SKColor[points.Length];
        for (var i = 0; i < colors.Length; i++)
            colors[i] = Lit(mesh.Colors[i], Vector3.Dot(Vector3.Transform(mesh.Normals[i], view), Light));
        // Corners are written out one by one, so the triangles keep their sorted order without an
        // index list.
        int[] order = [.. triangles.SelectMany(static corners => corners)];
        using var paint = new SKPaint { IsAntialias = true };
        using var vertices = SKVertices.CreateCopy(
            SKVertexMode.Triangles, Array.ConvertAll(order, i => places[i]), Array.ConvertAll(order, i => colors[i]));
        // Dst keeps the colours of the vertices and ignores that of the paint.
        canvas.DrawVertices(vertices, SKBlendMode.Dst, paint);
    }

    static SKColor Lit(uint color, float facing)
    {
        // Full light from a facing of 0.25 up, full shade from -0.05 down; 0.1 gives half. The
        // narrow ramp makes the two tones.
        var shade = 1f - Math.Clamp((facing + 0.05f) / 0.3f, 0f, 1f);
        // Red is in the lowest byte. Green loses the most in shade and blue the least.
        return new SKColor(Tone(color & 255, 0.22f), Tone(color >> 8 & 255, 0.3f), Tone(color >> 16 & 255, 0.2f));

        byte Tone(uint value, float loss) => (byte)(value * (1f - shade * loss));
    }
}

using System.Runtime.InteropServices;
using Authoring.Clay;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Art;

/// <summary>Takes the picture of a model for lists and shops, so that nobody has to draw it.</summary>
sealed class ModelPicture
{
    /// <summary>Pixels along each side; a picture has half as many, so that its edges are smooth.</summary>
    const int IconSize = 512;

    /// <summary>In units of the icon, which is 128 wide.</summary>
    const float Margin = 7f;

    /// <summary>Where what stands in a picture touches the ground, as a share from its top.</summary>
    public const float FootHeight = 1 - Margin / 128 - 0.02f;

    /// <summary>From the front, a little from the side and from above.</summary>
    static Matrix4x4 ViewAt(float turn, float above = 0.4f) => Matrix4x4.CreateRotationY(turn - 0.5f) * Matrix4x4.CreateRotationX(above);

    /// <summary>Over the photographer's left shoulder.</summary>
    static readonly Vector3 Sun = Vector3.Normalize(new(0.5f, 0.85f, 0.6f));

    static readonly Vector3 Shade = new(0.80f, 0.73f, 0.90f), Lit = new(1.06f, 1.05f, 1.02f);

    static readonly Vector3 Grey = new(0.3f, 0.59f, 0.11f);

    /// <summary>Small pictures bear more colour than the things themselves.</summary>
    const float Freshness = 1.22f;

    readonly int side;
    readonly Vector4[] pixels;
    readonly float[] nearest;

    readonly Matrix4x4 view;

    /// <summary>On the lower edge, instead of floating in the middle.</summary>
    bool stands;

    ModelPicture(Matrix4x4 view, int side = IconSize)
        => (this.view, this.side, pixels, nearest) = (view, side, new Vector4[side * side], new float[side * side]);

    public static void Draw(SKCanvas canvas, Template model)
    {
        using var image = Turn(model, 0)[0];
        canvas.DrawImage(image, SKRect.Create(0, 0, 128, 128), new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>The same, large enough for a page.</summary>
    public static Action<SKCanvas> OnPage(ClayModel model, float turn = 0) => canvas =>
    {
        using var image = Portrait([.. Pieces(ContentBuild.Get<Template>(ModelPackages.PathOf(model)))], turn);
        canvas.DrawImage(image, SKRect.Create(0, 0, 128, 128), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    };

    /// <summary>The same model from several sides, always equally large.</summary>
    /// <param name="model">What is photographed.</param>
    /// <param name="turns">How far it is turned, in radians.</param>
    public static SKImage[] Turn(Template model, params float[] turns)
    {
        var pieces = Pieces(model).ToArray();
        var pictures = Array.ConvertAll(turns, static turn => new ModelPicture(ViewAt(turn)));
        var seen = Array.ConvertAll(pictures, picture => Array.ConvertAll(pieces, picture.See));
        var frame = FrameOf(seen.SelectMany(static points => points));
        return [.. pictures.Zip(seen, (picture, points) => picture.Take(pieces, points, frame))];
    }

    /// <summary>Large enough for a page, seen from the height of a Mewkin's eyes.</summary>
    /// <param name="pieces">What is photographed.</param>
    /// <param name="turn">How far it is turned, in radians; 0 for the front.</param>
    /// <param name="room">What the picture has to hold, if others are to be equally large.</param>
    /// <param name="side">Pixels along each side, of which the picture has half as many.</param>
    public static SKImage Portrait(Piece[] pieces, float turn, Bounds? room = null, int side = 4 * IconSize)
    {
        var picture = new ModelPicture(ViewAt(turn + 0.5f, 0.16f), side);
        var seen = Array.ConvertAll(pieces, picture.See);
        picture.stands = true;
        return picture.Take(
            pieces, seen,
            room is { } box
                ? FrameOf([[.. Enumerable.Range(0, 8).Select(corner => picture.See(new Vector3(
                    (corner & 1) == 0 ? box.Min.X : box.Max.X, (corner & 2) == 0 ? box.Min.Y : box.Max.Y,
                    (corner & 4) == 0 ? box.Min.Z : box.Max.Z)))]])
                : FrameOf(seen));
    }

    static Bounds FrameOf(IEnumerable<Vector3[]> seen)
        => seen.SelectMany(static points => points).Aggregate(Bounds.Empty, static (all, point) => all.With(point));

    /// <summary>A mesh where and how it stands.</summary>
    /// <param name="Mesh">Its triangles and colours.</param>
    /// <param name="Positions">Of its corners.</param>
    /// <param name="Normals">Of its corners.</param>
    /// <param name="Print">What it is wrapped in, if it has no colours of its own.</param>
    public sealed record Piece(Mesh Mesh, Vector3[] Positions, Vector3[] Normals, Texture? Print = null);

    Vector3 See(Vector3 point) => Vector3.Transform(point, view) * new Vector3(-1, -1, 1);
    Vector3[] See(Piece piece) => Array.ConvertAll(piece.Positions, See);

    /// <summary>Of what joins its neighbours, two pieces in a row are seen.</summary>
    public static IEnumerable<Piece> Pieces(Template model)
    {
        var parts = model.Root.Transform.Children.Where(static part => part.Owner.Name is not ("alone" or "back")).ToArray();
        foreach (var part in parts)
            yield return Standing(part, part.LocalPosition);
        if (Array.Exists(parts, static part => part.Owner.Name == "right"))
            yield return Standing(
                Array.Find(parts, static part => part.Owner.Name == "post")!, new Vector3(Models.Decorations.Joining.Step, 0, 0));

        static Piece Standing(Transform part, Vector3 place)
        {
            var mesh = part.Owner.Get<MeshRenderer>()!.Mesh!;
            return new Piece(mesh, Array.ConvertAll(mesh.Positions, point => point + place), mesh.Normals);
        }
    }

    SKImage Take(Piece[] pieces, Vector3[][] seen, Bounds frame)
    {
        Array.Fill(nearest, float.MinValue);
        var scale = (side - 2f * Margin * side / 128f) / MathF.Max(frame.Size.X, frame.Size.Y);
        var middle = new Vector3(side / 2f, stands ? side * (1f - Margin / 128f) - frame.Size.Y * scale / 2f : side / 2f, 0);
        for (var i = 0; i < pieces.Length; i++)
        {
            var piece = pieces[i];
            var points = Array.ConvertAll(seen[i], point => (point - frame.Center) * scale + middle);
            var colors = Enumerable.Range(0, points.Length)
                .Select(
                    v => piece.Print is null
                        ? Freshen(PaintOf(piece.Mesh, v) * LightOn(piece.Normals[v]))
                        : LightOn(piece.Normals[v])).ToArray();
            for (var t = 0; t < piece.Mesh.Triangles.Length; t += 3)
                Fill(piece, points, colors, piece.Mesh.Triangles[t], piece.Mesh.Triangles[t + 1], piece.Mesh.Triangles[t + 2]);
        }
        return SKImage.FromPixelCopy(new SKImageInfo(side / 2, side / 2, SKColorType.Rgba8888, SKAlphaType.Premul), Develop());
    }

    static Vector3 PaintOf(Mesh mesh, int vertex)
    {
        var bits = mesh.Colors[vertex];
        return new Vector3(bits & 255, bits >> 8 & 255, bits >> 16 & 255) / 255f;
    }

    Vector3 LightOn(Vector3 normal)
        => Vector3.Lerp(Shade, Lit, Soft.Step(-0.15f, 0.65f, Vector3.Dot(Vector3.TransformNormal(normal, view), Sun)));

    static Vector3 Freshen(Vector3 lit)
        => Vector3.Clamp(Vector3.Lerp(new Vector3(Vector3.Dot(lit, Grey)), lit, Freshness), Vector3.Zero, Vector3.One);

    /// <summary>The nearest pixel of a print; clear ones let what lies below through.</summary>
    static Vector4 Look(Texture print, Vector2 at)
    {
        var x = Math.Clamp((int)(at.X * print.Width), 0, print.Width - 1);
        var y = Math.Clamp((int)((1f - at.Y) * print.Height), 0, print.Height - 1);
        var pixel = print.Pixels.AsSpan((y * print.Width + x) * 4, 4);
        return new Vector4(pixel[0], pixel[1], pixel[2], pixel[3]) / 255f;
    }

    void Fill(Piece piece, Vector3[] points, Vector3[] colors, int a, int b, int c)
    {
        var (pa, pb, pc) = (points[a], points[b], points[c]);
        var area = Across(pa, pb, pc);
        if (MathF.Abs(area) < 1e-6f)
            return;
        var (low, high) = (Vector3.Min(pa, Vector3.Min(pb, pc)), Vector3.Max(pa, Vector3.Max(pb, pc)));
        for (var y = Math.Max((int)low.Y, 0); y <= Math.Min((int)high.Y, side - 1); y++)
            for (var x = Math.Max((int)low.X, 0); x <= Math.Min((int)high.X, side - 1); x++)
            {
                var point = new Vector3(x + 0.5f, y + 0.5f, 0);
                var (wa, wb) = (Across(pb, pc, point) / area, Across(pc, pa, point) / area);
                var wc = 1f - wa - wb;
                var depth = wa * pa.Z + wb * pb.Z + wc * pc.Z;
                var at = y * side + x;
                if (wa < 0 || wb < 0 || wc < 0 || depth <= nearest[at])
                    continue;
                var color = wa * colors[a] + wb * colors[b] + wc * colors[c];
                var cover = 1f;
                if (piece is { Print: { } print, Mesh.Uvs: var uvs })
                {
                    var printed = Look(print, wa * uvs[a] + wb * uvs[b] + wc * uvs[c]);
                    (color, cover) = (Freshen(new Vector3(printed.X, printed.Y, printed.Z) * color), printed.W);
                    if (cover <= 0f)
                        continue;
                }
                nearest[at] = depth;
                pixels[at] = Vector4.Lerp(pixels[at], new Vector4(color, 1f), cover);
            }
    }

    static float Across(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    byte[] Develop()
    {
        var developed = new uint[side / 2 * (side / 2)];
        for (var i = 0; i < developed.Length; i++)
        {
            var at = i / (side / 2) * 2 * side + i % (side / 2) * 2;
            var mixed = (pixels[at] + pixels[at + 1] + pixels[at + side] + pixels[at + side + 1]) / 4f;
            developed[i] = new Color(mixed.X, mixed.Y, mixed.Z, mixed.W).Packed();
        }
        return MemoryMarshal.AsBytes<uint>(developed).ToArray();
    }
}

using System.Numerics;
using System.Runtime.InteropServices;
using Authoring.Clay;
using Engine;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Art;

/// <summary>Takes the picture of a model for lists and shops, so that nobody has to draw it.</summary>
sealed class ModelPicture
{
    /// <summary>Pixels along each side; a picture has half as many, so that its edges are smooth.</summary>
    const int Size = 512;

    /// <summary>In units of the icon, which is 128 wide.</summary>
    const float Margin = 7f;

    /// <summary>From the front, a little from the side and from above.</summary>
    static Matrix4x4 ViewAt(float turn) => Matrix4x4.CreateRotationY(turn - 0.5f) * Matrix4x4.CreateRotationX(0.4f);

    /// <summary>Over the photographer's left shoulder.</summary>
    static readonly Vector3 Sun = Vector3.Normalize(new(0.5f, 0.85f, 0.6f));

    static readonly Vector3 Shade = new(0.80f, 0.73f, 0.90f), Lit = new(1.06f, 1.05f, 1.02f);

    static readonly Vector3 Grey = new(0.3f, 0.59f, 0.11f);

    /// <summary>Small pictures bear more colour than the things themselves.</summary>
    const float Freshness = 1.22f;

    readonly Vector4[] pixels = new Vector4[Size * Size];
    readonly float[] nearest = new float[Size * Size];

    readonly Matrix4x4 view;

    ModelPicture(Matrix4x4 view) => this.view = view;

    public static void Draw(SKCanvas canvas, Template model)
    {
        using var image = Turn(model, 0)[0];
        canvas.DrawImage(image, SKRect.Create(0, 0, 128, 128), new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>The same model from several sides, always equally large.</summary>
    /// <param name="model">What is photographed.</param>
    /// <param name="turns">How far it is turned, in radians.</param>
    public static SKImage[] Turn(Template model, params float[] turns)
    {
        var pieces = Pieces(model).ToArray();
        var pictures = Array.ConvertAll(turns, static turn => new ModelPicture(ViewAt(turn)));
        var seen = Array.ConvertAll(pictures, picture => Array.ConvertAll(pieces, picture.See));
        var frame = seen.SelectMany(static points => points).SelectMany(static points => points).Aggregate(Bounds.Empty, static (all, point) => all.With(point));
        return [.. pictures.Zip(seen, (picture, points) => picture.Take(pieces, points, frame))];
    }

    Vector3[] See((Mesh Mesh, Vector3 Place) piece) => Array.ConvertAll(piece.Mesh.Positions, point => Vector3.Transform(point + piece.Place, view) * new Vector3(-1, -1, 1));

    /// <summary>Of what joins its neighbours, two pieces in a row are seen.</summary>
    static IEnumerable<(Mesh Mesh, Vector3 Place)> Pieces(Template model)
    {
        var parts = model.Root.Transform.Children.Where(static part => part.Owner.Name is not ("alone" or "back")).ToArray();
        foreach (var part in parts)
            yield return (part.Owner.Get<MeshRenderer>()!.Mesh!, part.LocalPosition);
        if (Array.Exists(parts, static part => part.Owner.Name == "right"))
            yield return (Array.Find(parts, static part => part.Owner.Name == "post")!.Owner.Get<MeshRenderer>()!.Mesh!, new Vector3(Models.Decorations.Joining.Step, 0, 0));
    }

    SKImage Take((Mesh Mesh, Vector3 Place)[] pieces, Vector3[][] seen, Bounds frame)
    {
        Array.Fill(nearest, float.MinValue);
        var scale = (Size - 2f * Margin * Size / 128f) / MathF.Max(frame.Size.X, frame.Size.Y);
        for (var i = 0; i < pieces.Length; i++)
        {
            var mesh = pieces[i].Mesh;
            var points = Array.ConvertAll(seen[i], point => (point - frame.Center) * scale + new Vector3(Size / 2f, Size / 2f, 0));
            var colors = Enumerable.Range(0, points.Length).Select(v => Light(mesh, v)).ToArray();
            for (var t = 0; t < mesh.Triangles.Length; t += 3)
                Fill(points, colors, mesh.Triangles[t], mesh.Triangles[t + 1], mesh.Triangles[t + 2]);
        }
        return SKImage.FromPixelCopy(new SKImageInfo(Size / 2, Size / 2, SKColorType.Rgba8888, SKAlphaType.Premul), Develop());
    }

    Vector3 Light(Mesh mesh, int vertex)
    {
        var bits = mesh.Colors[vertex];
        var paint = new Vector3(bits & 255, bits >> 8 & 255, bits >> 16 & 255) / 255f;
        var towardsSun = Vector3.Dot(Vector3.TransformNormal(mesh.Normals[vertex], view), Sun);
        var lit = paint * Vector3.Lerp(Shade, Lit, Soft.Step(-0.15f, 0.65f, towardsSun));
        return Vector3.Clamp(Vector3.Lerp(new Vector3(Vector3.Dot(lit, Grey)), lit, Freshness), Vector3.Zero, Vector3.One);
    }

    void Fill(Vector3[] points, Vector3[] colors, int a, int b, int c)
    {
        var (pa, pb, pc) = (points[a], points[b], points[c]);
        var area = Across(pa, pb, pc);
        if (MathF.Abs(area) < 1e-6f)
            return;
        var (low, high) = (Vector3.Min(pa, Vector3.Min(pb, pc)), Vector3.Max(pa, Vector3.Max(pb, pc)));
        for (var y = Math.Max((int)low.Y, 0); y <= Math.Min((int)high.Y, Size - 1); y++)
            for (var x = Math.Max((int)low.X, 0); x <= Math.Min((int)high.X, Size - 1); x++)
            {
                var point = new Vector3(x + 0.5f, y + 0.5f, 0);
                var (wa, wb) = (Across(pb, pc, point) / area, Across(pc, pa, point) / area);
                var wc = 1f - wa - wb;
                var depth = wa * pa.Z + wb * pb.Z + wc * pc.Z;
                if (wa < 0 || wb < 0 || wc < 0 || depth <= nearest[y * Size + x])
                    continue;
                nearest[y * Size + x] = depth;
                pixels[y * Size + x] = new Vector4(wa * colors[a] + wb * colors[b] + wc * colors[c], 1f);
            }
    }

    static float Across(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    byte[] Develop()
    {
        var developed = new uint[Size / 2 * (Size / 2)];
        for (var i = 0; i < developed.Length; i++)
        {
            var at = i / (Size / 2) * 2 * Size + i % (Size / 2) * 2;
            var mixed = (pixels[at] + pixels[at + 1] + pixels[at + Size] + pixels[at + Size + 1]) / 4f;
            developed[i] = new Color(mixed.X, mixed.Y, mixed.Z, mixed.W).Packed();
        }
        return MemoryMarshal.AsBytes<uint>(developed).ToArray();
    }
}

using System.Numerics;
using Engine;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Clay;

/// <summary>Something on the turntable; a picture wraps it or, with clear places, lies on it.</summary>
public sealed record Exhibit(Mesh Mesh, Matrix4x4 Place, Texture? Picture = null);

/// <summary>
/// A small drawing machine without any graphics card, to look at a model from all sides while it is being made. It has
/// the island's light, but the game's own renderer has the last word.
/// </summary>
public sealed class Turntable(int width, int height)
{
    const int ShadowSize = 1024;
    static readonly Vector3 ToSun = Vector3.Normalize(new Vector3(0.55f, 0.9f, 0.65f));
    static readonly Vector3 Sun = new(1.08f, 1.02f, 0.90f);
    static readonly Vector3 Shade = new(0.50f, 0.46f, 0.74f);
    static readonly Vector4 Backdrop = Color.Hex("#CDEBC0").Linear();

    readonly int wide = width * 2, high = height * 2;
    readonly float[] depth = new float[width * height * 4];
    readonly Vector3[] light = new Vector3[width * height * 4];
    readonly float[] shadow = new float[ShadowSize * ShadowSize];
    Matrix4x4 toShadow;

    /// <summary>Draws the exhibits as seen from <paramref name="yaw"/> degrees around them: 0 is the front, 90 their left.</summary>
    public SKBitmap Draw(IReadOnlyList<Exhibit> exhibits, float yaw, float pitch = 12f, float zoom = 1f, Vector3? focus = null)
    {
        var bounds = Bounds.Empty;
        foreach (var exhibit in exhibits)
            bounds = bounds.With(exhibit.Mesh.Bounds.Transformed(exhibit.Place));
        var middle = focus ?? bounds.Center;
        var radius = bounds.Size.Length() / 2f;
        Array.Fill(depth, float.MaxValue);
        Array.Fill(light, new Vector3(Backdrop.X, Backdrop.Y, Backdrop.Z));
        CastShadows(exhibits, bounds.Center, radius);

        var away = Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(-pitch, yaw, 0));
        var distance = radius * 2.5f / zoom;
        var view = View(middle + away * distance, -away);
        var lens = 2.1f * high / 2f;
        var all = exhibits.Append(Ground(bounds, radius)).ToArray();
        Parallel.For(0, 16, band =>
        {
            foreach (var exhibit in all)
                Raster(exhibit, view, lens, band * high / 16, (band + 1) * high / 16);
        });
        return Develop();
    }

    static Exhibit Ground(Bounds bounds, float radius)
    {
        var (x, z, r) = (bounds.Center.X, bounds.Center.Z, radius * 1.6f);
        var mesh = new Mesh
        {
            Positions = [new(x - r, 0, z - r), new(x - r, 0, z + r), new(x + r, 0, z + r), new(x + r, 0, z - r)],
            Normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY],
            Colors = [.. Enumerable.Repeat(Color.Hex("#B4DC84").Packed(), 4)],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
        return new Exhibit(mesh, Matrix4x4.CreateTranslation(0, bounds.Min.Y - 0.001f, 0));
    }

    static Matrix4x4 View(Vector3 eye, Vector3 forward)
    {
        var turn = Matrix4x4.CreateFromQuaternion(Angles.LookAlong(forward));
        return Matrix4x4.CreateTranslation(-eye) * Matrix4x4.Transpose(turn);
    }

    void CastShadows(IReadOnlyList<Exhibit> exhibits, Vector3 middle, float radius)
    {
        Array.Fill(shadow, float.MaxValue);
        toShadow = View(middle + ToSun * radius * 2f, -ToSun) * Matrix4x4.CreateScale(ShadowSize / radius / 2.2f, ShadowSize / radius / 2.2f, 1f)
            * Matrix4x4.CreateTranslation(ShadowSize / 2f, ShadowSize / 2f, 0f);
        foreach (var (mesh, place, picture) in exhibits)
        {
            if (picture is not null && mesh.Colors.Length == 0)
                continue;
            var all = place * toShadow;
            var points = Array.ConvertAll(mesh.Positions, p => Vector3.Transform(p, all));
            for (var t = 0; t < mesh.Triangles.Length; t += 3)
                Fill(points[mesh.Triangles[t]], points[mesh.Triangles[t + 1]], points[mesh.Triangles[t + 2]], ShadowSize, 0, ShadowSize,
                    (at, a, b, c, z) => shadow[at] = MathF.Min(shadow[at], z));
        }
    }

    /// <summary>Calls back for each pixel that the triangle covers: its index, the three weights and the depth.</summary>
    static void Fill(Vector3 a, Vector3 b, Vector3 c, int wide, int top, int bottom, Action<int, float, float, float, float> pixel)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
        if (MathF.Abs(area) < 1e-9f)
            return;
        var (x0, x1) = (Math.Max(0, (int)MathF.Min(a.X, MathF.Min(b.X, c.X))), Math.Min(wide - 1, (int)MathF.Max(a.X, MathF.Max(b.X, c.X)) + 1));
        var (y0, y1) = (Math.Max(top, (int)MathF.Min(a.Y, MathF.Min(b.Y, c.Y))), Math.Min(bottom - 1, (int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) + 1));
        for (var y = y0; y <= y1; y++)
            for (var x = x0; x <= x1; x++)
            {
                var (px, py) = (x + 0.5f, y + 0.5f);
                var wa = ((b.X - px) * (c.Y - py) - (c.X - px) * (b.Y - py)) / area;
                var wb = ((c.X - px) * (a.Y - py) - (a.X - px) * (c.Y - py)) / area;
                var wc = 1f - wa - wb;
                if (wa >= 0f && wb >= 0f && wc >= 0f)
                    pixel(y * wide + x, wa, wb, wc, wa * a.Z + wb * b.Z + wc * c.Z);
            }
    }

    void Raster(Exhibit exhibit, Matrix4x4 view, float lens, int top, int bottom)
    {
        var (mesh, place, picture) = exhibit;
        var all = place * view;
        var screen = Array.ConvertAll(mesh.Positions, p =>
        {
            var v = Vector3.Transform(p, all);
            return new Vector3(wide / 2f + v.X / v.Z * lens, high / 2f - v.Y / v.Z * lens, v.Z);
        });
        for (var t = 0; t < mesh.Triangles.Length; t += 3)
        {
            var (i, j, k) = (mesh.Triangles[t], mesh.Triangles[t + 1], mesh.Triangles[t + 2]);
            var (a, b, c) = (screen[i], screen[j], screen[k]);
            if (a.Z < 0.01f || b.Z < 0.01f || c.Z < 0.01f || (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y) <= 0f)
                continue;
            Fill(a, b, c, wide, top, bottom, (at, wa, wb, wc, z) =>
            {
                if (z >= depth[at])
                    return;
                var (ua, ub, uc) = (wa / a.Z, wb / b.Z, wc / c.Z);
                var sum = ua + ub + uc;
                (ua, ub, uc) = (ua / sum, ub / sum, uc / sum);
                var color = Tint(mesh, i) * ua + Tint(mesh, j) * ub + Tint(mesh, k) * uc;
                if (picture is not null)
                    color *= Sample(picture, mesh.Uvs[i] * ua + mesh.Uvs[j] * ub + mesh.Uvs[k] * uc);
                if (color.W < 0.01f)
                    return;
                var normal = Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i] * ua + mesh.Normals[j] * ub + mesh.Normals[k] * uc, place));
                var lit = Lit(new Color(color.X, color.Y, color.Z).Linear(), normal, Vector3.Transform(mesh.Positions[i] * ua + mesh.Positions[j] * ub + mesh.Positions[k] * uc, place));
                light[at] = Vector3.Lerp(light[at], lit, color.W);
                if (color.W > 0.5f)
                    depth[at] = z;
            });
        }
    }

    Vector3 Lit(Vector4 albedo, Vector3 normal, Vector3 point)
    {
        var facing = Vector3.Dot(normal, ToSun);
        var steps = 0.65f * Blend.Step(-0.05f, 0.12f, facing) + 0.35f * Blend.Step(0.45f, 0.65f, facing);
        steps *= 1f - 0.85f * Shadowed(point + normal * 0.012f);
        var rim = 0.10f * Blend.Step(0.75f, 1f, normal.Y) * steps;
        return new Vector3(albedo.X, albedo.Y, albedo.Z) * (Vector3.Lerp(Shade, Sun, steps) + new Vector3(rim, rim * 0.9f, rim * 0.6f));
    }

    float Shadowed(Vector3 point)
    {
        var p = Vector3.Transform(point, toShadow);
        var hidden = 0;
        for (var y = -1; y <= 1; y++)
            for (var x = -1; x <= 1; x++)
                if ((int)p.X + x * 2 is var sx && (int)p.Y + y * 2 is var sy && sx >= 0 && sy >= 0 && sx < ShadowSize && sy < ShadowSize && shadow[sy * ShadowSize + sx] < p.Z - 0.012f)
                    hidden++;
        return hidden / 9f;
    }

    static Vector4 Tint(Mesh mesh, int i)
    {
        if (mesh.Colors.Length == 0)
            return Vector4.One;
        var c = mesh.Colors[i];
        return new Vector4(c & 255, c >> 8 & 255, c >> 16 & 255, c >> 24) / 255f;
    }

    static Vector4 Sample(Texture picture, Vector2 uv)
    {
        var (x, y) = (uv.X * picture.Width - 0.5f, (1f - uv.Y) * picture.Height - 0.5f);
        var (fx, fy) = (x - MathF.Floor(x), y - MathF.Floor(y));
        var (ix, iy) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        return Vector4.Lerp(
            Vector4.Lerp(Pixel(picture, ix, iy), Pixel(picture, ix + 1, iy), fx),
            Vector4.Lerp(Pixel(picture, ix, iy + 1), Pixel(picture, ix + 1, iy + 1), fx), fy);
    }

    static Vector4 Pixel(Texture picture, int x, int y)
    {
        var at = (Math.Clamp(y, 0, picture.Height - 1) * picture.Width + Math.Clamp(x, 0, picture.Width - 1)) * 4;
        return new Vector4(picture.Pixels[at], picture.Pixels[at + 1], picture.Pixels[at + 2], picture.Pixels[at + 3]) / 255f;
    }

    SKBitmap Develop()
    {
        var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var at = y * 2 * wide + x * 2;
                var c = (light[at] + light[at + 1] + light[at + wide] + light[at + wide + 1]) / 4f;
                picture.SetPixel(x, y, new SKColor(Gamma(c.X), Gamma(c.Y), Gamma(c.Z)));
            }
        return picture;
    }

    static byte Gamma(float c) => (byte)(255f * Math.Clamp(c <= 0.0031308f ? 12.92f * c : 1.055f * MathF.Pow(c, 1f / 2.4f) - 0.055f, 0f, 1f) + 0.5f);
}

using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>A part as the game draws it.</summary>
public sealed record FiredPart(Part Part, Mesh Mesh)
{
    public string Name => Part.Name;
}

/// <summary>Turns clay into meshes: a fine net over each lump, thinned out to what the eye needs.</summary>
public static class Kiln
{
    static readonly Vector3 ShadeTint = new(0.50f, 0.42f, 0.66f);

    public static FiredPart[] Fire(ClayModel model)
    {
        var parts = model.Parts().ToArray();
        var lumps = parts.SelectMany(part => part.Lumps).ToArray();
        var fired = new FiredPart[parts.Length];
        Parallel.For(0, parts.Length, i => fired[i] = new FiredPart(parts[i], Fire(parts[i], lumps)));
        return fired;
    }

    static Mesh Fire(Part part, Shape[] surroundings)
    {
        var nets = new Surface[part.Lumps.Length];
        var finest = part.Lumps.Aggregate(Bounds.Empty, (all, lump) => all.With(lump.Extent())).Size.Length() / 250f;
        Parallel.For(0, nets.Length, i => nets[i] = Surface.Over(part, i, finest));
        var whole = Surface.Combine(nets);
        var size = whole.Size();
        var tinted = new Vector3[whole.Positions.Length];
        Parallel.For(0, tinted.Length, i =>
        {
            var shade = part.Shade * Hollow(surroundings, whole.Positions[i], whole.Normals[i], Math.Clamp(size * 0.14f, 0.06f, 0.6f));
            tinted[i] = whole.Colors[i] * Vector3.Lerp(Vector3.One, ShadeTint, shade);
        });

        var triangles = new Simplifier(whole with { Colors = tinted }, MathF.Min(size, 2f)).Reduce(part.Triangles, part.Tolerance * part.Tolerance);
        return Pack(part, whole, tinted, triangles);
    }

    /// <summary>How much the surroundings close in on a point of the surface, from 0 in the open to 1 in a fold.</summary>
    static float Hollow(Shape[] surroundings, Vector3 point, Vector3 normal, float reach)
    {
        var closed = 0f;
        var weight = 1f;
        for (var step = 1; step <= 4; step++)
        {
            var height = reach * step / 4f;
            var free = height;
            var probe = point + normal * height;
            foreach (var shape in surroundings)
                free = MathF.Min(free, shape.Distance(probe));
            closed += weight * (height - MathF.Max(free, 0f)) / height;
            weight *= 0.7f;
        }
        return Soft.Step(0.1f, 1.8f, closed);
    }

    static Mesh Pack(Part part, Surface surface, Vector3[] colors, List<int> triangles)
    {
        var used = triangles.Distinct().ToArray();
        var places = new Dictionary<int, int>(used.Length);
        foreach (var vertex in used)
            places[vertex] = places.Count;
        var mesh = new Mesh
        {
            Name = part.Name,
            Positions = [.. used.Select(v => surface.Positions[v] - part.Pivot)],
            Normals = [.. used.Select(v => surface.Normals[v])],
            Colors = [.. used.Select(v => new Color(colors[v].X, colors[v].Y, colors[v].Z).Packed())],
            Triangles = [.. triangles.Select(v => places[v])],
        };
        if (part.Skeleton is { } skeleton)
        {
            mesh.Weights = [.. used.Select(v => skeleton.Weigh(surface.Positions[v]))];
            mesh.BoneNames = [.. skeleton.Bones.Select(bone => bone.Name)];
            mesh.BindPoses = [.. skeleton.Bones.Select(bone => Matrix4x4.CreateTranslation(part.Pivot - bone.Position))];
        }
        mesh.Changed();
        return mesh;
    }
}

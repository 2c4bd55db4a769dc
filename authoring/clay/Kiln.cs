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
        var surroundings = new Neighbourhood([.. parts.SelectMany(part => part.Lumps)]);
        var fired = new FiredPart[parts.Length];
        Parallel.For(0, parts.Length, i => fired[i] = new FiredPart(parts[i], Fire(parts[i], surroundings)));
        return fired;
    }

    static Mesh Fire(Part part, Neighbourhood surroundings)
    {
        if (part.Lumps.Length == 0)
            throw new InvalidOperationException($"the part '{part.Name}' has no shapes");
        var size = part.Lumps.Aggregate(Bounds.Empty, (all, lump) => all.With(lump.Extent())).Size.Length();
        var own = new Neighbourhood(part.Lumps);
        var nets = new Surface[part.Lumps.Length];
        Parallel.For(0, nets.Length, i => nets[i] = Surface.Over(part, part.Lumps[i], own, size));
        var whole = Surface.Combine(nets);
        if (part.Shade > 0f)
            Parallel.For(0, whole.Positions.Length, i =>
            {
                var shade = part.Shade * Hollow(surroundings, whole.Positions[i], whole.Normals[i], Math.Clamp(size * 0.09f, 0.06f, 0.5f));
                whole.Colors[i] *= Vector3.Lerp(Vector3.One, ShadeTint, shade * (1f - 0.85f * Swung(part, whole.Positions[i])));
            });
        var triangles = new Simplifier(whole, MathF.Min(size / 2f, 2f)).Reduce(part.Triangles, part.Tolerance * part.Tolerance);
        return Pack(part, whole, triangles);
    }

    /// <summary>Arms leave the place where they are made.</summary>
    static float Swung(Part part, Vector3 point)
    {
        if (part.Skeleton is not { } skeleton)
            return 0f;
        var (weights, share) = (skeleton.Weigh(point), 0f);
        foreach (var (bone, weight) in new (byte, float)[]
        {
            (weights.B0, weights.W0), (weights.B1, weights.W1), (weights.B2, weights.W2), (weights.B3, weights.W3),
        })
            if (skeleton.Bones[bone].Name.StartsWith("j_arm", StringComparison.Ordinal)
                || skeleton.Bones[bone].Name.StartsWith("j_hand", StringComparison.Ordinal))
                share += weight;
        return share;
    }

    /// <summary>How much the surroundings close in on a point of the surface, from 0 in the open to 1 in a fold.</summary>
    static float Hollow(Neighbourhood surroundings, Vector3 point, Vector3 normal, float reach)
    {
        var closed = 0f;
        var weight = 1f;
        for (var step = 1; step <= 4; step++)
        {
            var height = reach * step / 4f;
            closed += weight * (height - MathF.Max(surroundings.Distance(point + normal * height, height), 0f)) / height;
            weight *= 0.7f;
        }
        return Soft.Step(0.1f, 1.8f, closed);
    }

    static Mesh Pack(Part part, Surface surface, List<int> triangles)
    {
        var places = new Dictionary<int, int>();
        foreach (var vertex in triangles)
            places.TryAdd(vertex, places.Count);
        var used = places.Keys.ToArray();
        var mesh = new Mesh
        {
            Name = part.Name,
            Positions = [.. used.Select(v => surface.Positions[v] - part.Pivot)],
            Normals = [.. used.Select(v => surface.Normals[v])],
            Colors = [.. used.Select(v => new Color(surface.Colors[v].X, surface.Colors[v].Y, surface.Colors[v].Z).Packed())],
            Triangles = Mesh.Pack(triangles.Select(v => places[v])),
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

using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>
/// A joint with the stretch of body that follows it, from the joint itself to <paramref name="Tip"/>. One with a reach
/// of 0 moves no surface. The model is made with unturned joints; <paramref name="Roll"/> is how far a joint leans at
/// rest, in degrees, so that arms can be made held out and still hang down.
/// </summary>
public sealed record Bone(string Name, string? Parent, Vector3 Position, Vector3 Tip = default, float Reach = 0f, float Roll = 0f);

public sealed class Skeleton(params Bone[] bones)
{
    /// <summary>How quickly a bone's hold fades with the distance: high values bend sharply.</summary>
    const float Firmness = 5f;

    public IReadOnlyList<Bone> Bones => bones;

    public Bone this[string name]
        => bones.FirstOrDefault(bone => bone.Name == name) ?? throw new KeyNotFoundException($"no bone is called '{name}'");

    /// <summary>The same joints for a part that only these of them bend.</summary>
    public Skeleton Only(params string[] names)
        => new([.. bones.Select(bone => names.Contains(bone.Name) ? bone : bone with { Reach = 0f })]);

    /// <summary>The same joints for a part that these don't bend.</summary>
    public Skeleton Without(params string[] names)
        => new([.. bones.Select(bone => names.Contains(bone.Name) ? bone with { Reach = 0f } : bone)]);

    /// <summary>Makes an object for each bone, at rest; the first ones stand below the root.</summary>
    public void Build(Transform root)
    {
        var built = new Dictionary<string, Transform>();
        foreach (var (name, parent, position, _, _, roll) in bones)
        {
            var bone = new SceneObject(name, parent is null ? root : built[parent]).Transform;
            bone.LocalPosition = parent is null ? position : position - this[parent].Position;
            bone.LocalEuler = new Vector3(0, 0, roll);
            built[name] = bone;
        }
    }

    public BoneWeights Weigh(Vector3 point)
    {
        Span<(float Pull, int Bone)> best = stackalloc (float, int)[4];
        best.Clear();
        for (var i = 0; i < bones.Length; i++)
        {
            if (bones[i].Reach <= 0f)
                continue;
            var pull = 1f / MathF.Pow(MathF.Max(Distance(point, bones[i]) / bones[i].Reach, 0.2f), Firmness);
            for (var k = 0; k < 4; k++)
                if (pull > best[k].Pull)
                {
                    best[k..3].CopyTo(best[(k + 1)..]);
                    best[k] = (pull, i);
                    break;
                }
        }
        var sum = best[0].Pull + best[1].Pull + best[2].Pull + best[3].Pull;
        return new BoneWeights((byte)best[0].Bone, (byte)best[1].Bone, (byte)best[2].Bone, (byte)best[3].Bone,
            best[0].Pull / sum, best[1].Pull / sum, best[2].Pull / sum, best[3].Pull / sum);
    }

    static float Distance(Vector3 point, Bone bone)
    {
        var along = bone.Tip - bone.Position;
        var t = Math.Clamp(Vector3.Dot(point - bone.Position, along) / MathF.Max(along.LengthSquared(), 1e-9f), 0f, 1f);
        return Vector3.Distance(point, bone.Position + along * t);
    }
}

using System.Numerics;
using Engine;
using Engine.Physics;
using Engine.Rendering;

namespace Authoring.Areas;

/// <summary>How much room a model takes: below, where Mewkins walk, and as a whole, where fingers tap.</summary>
sealed record Girth(Bounds Low, Bounds Whole)
{
    /// <summary>A Mewkin fits below what begins higher.</summary>
    const float HeadHeight = 1.05f;

    /// <summary>Who goes around a corner keeps this far off.</summary>
    const float Margin = 0.08f;

    public static Girth Of(SceneObject model)
    {
        var (low, whole) = (Bounds.Empty, Bounds.Empty);
        var toModel = model.Transform.WorldToLocal;
        foreach (var renderer in model.FindAll<MeshRenderer>(inactive: true))
        {
            var place = renderer.Transform.LocalToWorld * toModel;
            foreach (var vertex in renderer.Mesh!.Positions)
            {
                var point = Vector3.Transform(vertex, place);
                whole = whole.With(point);
                if (point.Y < HeadHeight)
                    low = low.With(point);
            }
        }
        return new Girth(low, whole);
    }

    /// <summary>Tall things with a slim foot get a second box for their heads, below which one can walk.</summary>
    public void Enclose(SceneObject target, bool isPassable)
    {
        Add(target, Low.Grown(new Vector3(Margin, 0, Margin)), isPassable);
        if (Whole.Max.Y > HeadHeight)
            Add(target, Whole with { Min = Whole.Min with { Y = HeadHeight } }, isPassable);
    }

    static void Add(SceneObject target, Bounds box, bool isPassable)
    {
        var collider = target.Add<BoxCollider>();
        (collider.Center, collider.Size, collider.IsTrigger) = (box.Center, box.Size, isPassable);
    }
}

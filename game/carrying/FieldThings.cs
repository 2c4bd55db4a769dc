using Engine.Physics;

namespace Mewkin2;

/// <summary>What the player points at on the island, past everybody who walks about.</summary>
static class FieldThings
{
    const int Things = 1 << LayerDefine.Default | 1 << LayerDefine.Floor;

    static readonly Hit[] hits = new Hit[12];

    /// <param name="ray">Of the player's look.</param>
    /// <param name="length">How far it reaches.</param>
    /// <param name="distance">To the thing; the whole length when there is none.</param>
    public static ObjectBase? Find(Ray ray, float length, out float distance)
    {
        var count = Cast.Ray(ray, length, hits, Things);
        for (var i = 0; i < count; i++)
            if (hits[i].Collider.Owner.FindInParents<ObjectBase>() is { IsApplyVanish: false } thing && thing is IGridObject)
            {
                distance = hits[i].Distance;
                return thing;
            }
        distance = length;
        return null;
    }

    /// <summary>Where the work is done: a plot of a field stands for all of them.</summary>
    public static FacilityControl? WorkplaceOf(ObjectBase? thing)
        => thing is FacilityGrid plot ? plot.RootFacility : thing as FacilityControl;
}

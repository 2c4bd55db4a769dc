using Engine.Rendering;

namespace Mewkin2;

/// <summary>Whatever comes between the camera and those who talk, or stands in their midst, fades until this is disposed.</summary>
/// <param name="area">Where they talk.</param>
/// <param name="width">How far to either side of the middle somebody may stand.</param>
public sealed class FreeSight(AreaControl area, float width) : IDisposable
{
    /// <summary>From the knees, so that they may stand among flowers, to the ears.</summary>
    static readonly float[] heights = [0.5f, 1.4f];

    /// <summary>Behind somebody's middle, what is there doesn't go through them.</summary>
    const float Depth = 0.3f;

    readonly List<ObjectBase> things = area.Owner.FindAll<ObjectBase>();
    readonly List<ObjectBase> faded = [];

    /// <summary>A mailbox belongs to the scenery, which can't fade. Larger ones are the land itself.</summary>
    const float LargestFurniture = 4;

    readonly List<MeshRenderer> furniture = area.Owner.FindAll<MeshRenderer>().FindAll(static part =>
        part.Enabled && part.Bounds.Size is { X: < LargestFurniture, Z: < LargestFurniture } && part.Owner.FindInParents<ObjectBase>() is null && part.Owner.FindInParents<CharaBase>() is null);

    readonly List<MeshRenderer> hidden = [];

    /// <summary>What was in the way once stays away: it would come and go with every move.</summary>
    /// <param name="eye">Where the camera is.</param>
    /// <param name="middle">The ground below those who talk.</param>
    public void Look(Vector3 eye, Vector3 middle)
    {
        var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, middle - eye)) * width;
        for (var i = things.Count - 1; i >= 0; i--)
        {
            if (!things[i].IsAlive() || things[i].IsForceVanish || !IsBetween(things[i].IntersectRay))
                continue;
            things[i].IsForceVanish = true;
            things[i].StartVanish(isImmediate: false, isDistanceReason: false);
            faded.Add(things[i]);
        }
        foreach (var part in furniture)
            if (part is { IsGone: false, Enabled: true } && IsBetween(part.Bounds.IsMetBy))
            {
                part.Enabled = false;
                hidden.Add(part);
            }

        bool IsBetween(Func<Ray, float, bool> isMetBy)
        {
            foreach (var height in heights)
                for (var side = -1; side <= 1; side++)
                {
                    var way = middle + aside * side + new Vector3(0, height, 0) - eye;
                    if (isMetBy(new Ray(eye, Vector3.Normalize(way)), way.Length() + Depth))
                        return true;
                }
            return false;
        }
    }

    public void Dispose()
    {
        foreach (var thing in faded)
        {
            if (!thing.IsAlive())
                continue;
            thing.IsForceVanish = false;
            thing.EndVanish(isImmediate: false);
        }
        faded.Clear();
        foreach (var part in hidden)
            if (part.IsAlive())
                part.Enabled = true;
        hidden.Clear();
    }
}

using Engine.Rendering;

namespace Mewkin2;

/// <summary>
/// Whatever comes between the camera and those whom the player looks at, stands in their midst or looms right before the camera,
/// fades until this is disposed. A house stays for those inside.
/// </summary>
/// <param name="area">Where they are.</param>
/// <param name="width">How far to either side of the middle somebody may stand.</param>
/// <param name="spared">Stays, whatever it hides.</param>
/// <param name="isNear">From afar, nothing looms.</param>
public sealed class FreeSight(AreaControl area, float width, ObjectBase? spared = null, bool isNear = true) : IDisposable
{
    /// <summary>From the feet to the ears.</summary>
    static readonly float[] heights = [0.15f, 0.5f, 1.4f];

    /// <summary>Something slim may stand between the middle and the edge.</summary>
    const int Columns = 5;

    /// <summary>They may stand among flowers: only larger things are in the way of their feet.</summary>
    const int FeetWays = Columns;

    const float FlowerHeight = 1.1f;

    /// <summary>Of the way to them. What is nearer looms large in the picture, most of all in a wide one.</summary>
    const float LoomingShare = 0.6f;

    /// <summary>Behind somebody's middle, what is there doesn't go through them.</summary>
    const float Depth = 0.3f;

    /// <summary>Seconds from one look to the next: there are many things.</summary>
    const float Interval = 0.2f;

    readonly ObjectBase[] things = [.. area.Owner.FindAll<ObjectBase>().Where(thing => thing != spared)];
    readonly ObjectBase[] houses = [.. (ServiceLocator<IFacilityManager>.Instance?.Houses ?? []).Where(house => house != spared)];
    readonly List<ObjectBase> faded = [];

    /// <summary>A mailbox belongs to the scenery, which can't fade. Larger ones are the land itself.</summary>
    const float LargestFurniture = 4;

    readonly List<MeshRenderer> furniture = area.Owner.FindAll<MeshRenderer>().FindAll(static part =>
        part.Enabled && part.Bounds.Size is { X: < LargestFurniture, Z: < LargestFurniture }
            && part.Owner.FindInParents<ObjectBase>() is null && part.Owner.FindInParents<CharaBase>() is null);

    readonly List<MeshRenderer> hidden = [];

    readonly (Ray Ray, float Length)[] ways = new (Ray, float)[heights.Length * Columns];
    double nextLook;
    Vector3 eye;
    float looming;

    /// <inheritdoc cref="Look(Vector3, Vector3, bool)"/>
    public void Look(Vector3 from, MewkinBase mewkin) => Look(from, mewkin.CachedTransform.Position, !mewkin.Model.IsIndoor);

    /// <summary>To be called as the camera moves. What was in the way once stays away: it would come and go with every move.</summary>
    /// <param name="from">Where the camera is.</param>
    /// <param name="middle">The ground below those who talk.</param>
    /// <param name="isOutside">A house that reaches over them is in the way like any other.</param>
    public void Look(Vector3 from, Vector3 middle, bool isOutside = false)
    {
        if (Clock.UnscaledNow < nextLook)
            return;
        nextLook = Clock.UnscaledNow + Interval;
        (eye, looming) = (from, isNear ? Vector3.Distance(from, middle) * LoomingShare : 0);
        var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, middle - eye)) * width;
        for (var i = 0; i < ways.Length; i++)
        {
            var way = middle + aside * (i % Columns * 2f / (Columns - 1) - 1) + new Vector3(0, heights[i / Columns], 0) - eye;
            ways[i] = (new Ray(eye, Vector3.Normalize(way)), way.Length() + Depth);
        }
        foreach (var thing in things)
            if (thing is { IsGone: false, IsForceVanish: false } && (IsBetween(thing) || Array.Exists(thing.Bounds, Looms)))
                Fade(thing);
        foreach (var house in houses)
            if (house is { IsGone: false, IsForceVanish: false } && IsBetween(house)
                && (isOutside || !house.ContainsPoint(middle + new Vector3(0, heights[0], 0))))
                Fade(house);
        foreach (var part in furniture)
            if (part is { IsGone: false, Enabled: true } && (IsBetween(part.Bounds) || Looms(part.Bounds)))
                Hide(part);
    }

    void Fade(ObjectBase thing)
    {
        thing.IsForceVanish = true;
        thing.StartVanish(isImmediate: false, isDistanceReason: false);
        faded.Add(thing);
    }

    /// <summary>With all that it is one thing with: a cart doesn't leave its wheels behind.</summary>
    void Hide(MeshRenderer part)
    {
        part.Enabled = false;
        hidden.Add(part);
        foreach (var other in furniture)
            if (other is { IsGone: false, Enabled: true } && other.Transform.Parent == part.Transform.Parent
                && other.Bounds.Overlaps(part.Bounds))
                Hide(other);
    }

    bool IsBetween(ObjectBase thing)
    {
        foreach (var (ray, length) in ways.AsSpan(FeetWays))
            if (thing.IntersectRay(ray, length))
                return true;
        return false;
    }

    bool IsBetween(Bounds box)
    {
        foreach (var (ray, length) in ways.AsSpan(box.Size.Y > FlowerHeight ? 0 : FeetWays))
            if (box.IsMetBy(ray, length))
                return true;
        return false;
    }

    bool Looms(Bounds box) => box.Size.Y > FlowerHeight && Vector3.Distance(eye, Vector3.Clamp(eye, box.Min, box.Max)) < looming;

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

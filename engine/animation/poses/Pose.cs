using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Animation;

/// <summary>
/// Mixes clips into one set of values and writes it to the objects. What the controller's clips move is written always,
/// at rest when no clip holds it now; what only other clips move is let go, back at rest, when they end.
/// </summary>
sealed class Pose
{
    struct Place
    {
        public object? Target;
        public AnimatedProperty Property;
        public Vector4 Rest, Written;
        public bool Known, Held, Used, Stepped;

        public readonly bool IsAlive => Target is Transform joint ? !joint.IsGone : Target.IsAlive();

        /// <summary>How far the layers so far have covered it.</summary>
        public float Laid;
    }

    readonly SceneObject root;
    PoseLayout layout = null!;
    readonly List<IAnimationListener> listeners = [];
    readonly List<ClipEvent> due = [];
    SwapPose? swaps;
    Place[] places = [];
    Vector4[] values = [], sums = [];
    float[] covers = [];
    int count;

    public Pose(SceneObject root, PoseLayout layout)
    {
        this.root = root;
        Rebind(layout);
    }

    /// <summary>Looks the objects up anew for other clips, and forgets all that it knew of those before.</summary>
    public void Rebind(PoseLayout layout)
    {
        this.layout = layout;
        listeners.Clear();
        due.Clear();
        Array.Clear(places);
        Array.Clear(sums);
        Array.Clear(covers);
        (swaps, KnownCount) = (null, 0);
        MakeRoom();
        for (var i = 0; i < layout.OwnCount; i++)
        {
            Bind(i);
            Hold(ref places[i]);
        }
    }

    /// <summary>Other animators of the controller may have played clips that move more.</summary>
    void MakeRoom()
    {
        count = layout.Count;
        // What moves nothing so far has room for the little that comes when it is taken up.
        if (places.Length > 0 && count <= places.Length)
            return;
        var size = Math.Max(places.Length * 2, count + 4);
        Array.Resize(ref places, size);
        Array.Resize(ref values, size);
        Array.Resize(ref sums, size);
        Array.Resize(ref covers, size);
    }

    /// <summary>Whether the objects keep the last values of clips that ended, instead of going back to rest.</summary>
    public bool KeepsLast { get; init; }

    /// <summary>While it is set, clips bring their events and nothing else.</summary>
    public bool OnlyNotes { get; set; }

    /// <summary>How many properties were looked up so far.</summary>
    public int KnownCount { get; private set; }

    public void Begin()
    {
        for (var i = 0; i < count; i++)
        {
            (places[i].Used, places[i].Laid) = (false, 0f);
            values[i] = places[i].Rest;
            Soon.Needed(places[i].Target, lines: 3);
        }
    }

    /// <summary>Adds a clip's moment to the layer that is being put together.</summary>
    public void Add(AnimationClip clip, double seconds, float weight, bool additive = false)
    {
        if (weight <= 0f || OnlyNotes)
            return;
        var map = layout.MapOf(clip);
        if (count < layout.Count)
            MakeRoom();
        var tracks = clip.Tracks;
        var time = clip.Within(seconds);
        if (clip.Swaps.Length > 0)
            (swaps ??= new SwapPose(Find, KeepsLast)).Add(clip.Swaps, time, weight);
        foreach (var track in tracks)
            track.Expect();
        for (var i = 0; i < tracks.Length; i++)
        {
            ref var place = ref places[map[i]];
            if (!place.Known)
                Bind(map[i]);
            if (place.Target is null)
                continue;
            if (!place.Used)
                Take(map[i]);
            var value = tracks[i].Sample(time);
            ref var sum = ref sums[map[i]];
            if (place.Property.IsRotation)
            {
                if (additive && !tracks[i].Relative)
                    value = Turn(value, Vector4.Normalize(tracks[i].Keys[0].Value) * new Vector4(-1, -1, -1, 1));
                else if (!additive && tracks[i].Relative)
                    value = Turn(value, place.Rest);
                if (Vector4.Dot(sum, value) < 0f)
                    value = -value;
            }
            else if (additive && !tracks[i].Relative)
                value -= tracks[i].Keys[0].Value;
            else if (!additive && tracks[i].Relative)
                value += place.Rest;
            place.Stepped = tracks[i].IsStepped;
            Add(ref place, ref sum, ref covers[map[i]], value * weight, weight);
        }
    }

    /// <summary>What changes in steps has nothing between two values: there the heavier clip decides alone.</summary>
    static void Add(ref Place place, ref Vector4 sum, ref float cover, Vector4 value, float weight)
    {
        if (!place.Stepped)
            (sum, cover) = (sum + value, cover + weight);
        else if (weight >= cover)
            (sum, cover) = (value, weight);
    }

    /// <summary>Lays what was added since the last call over what stands already.</summary>
    public void Lay(float weight, bool[]? mask = null, LayerBlend blend = LayerBlend.Cover)
    {
        if (OnlyNotes)
            return;
        swaps?.Lay(weight);
        for (var i = 0; i < count; i++)
        {
            var cover = covers[i];
            if (cover == 0f)
                continue;
            var sum = sums[i] / cover;
            (covers[i], sums[i]) = (0f, default);
            if (mask is not null && !mask[i])
                continue;
            ref var place = ref places[i];
            var share = Math.Min(cover, 1f) * weight;
            if (blend == LayerBlend.Fill)
                share *= 1f - place.Laid;
            if (place.Stepped)
                share = MathF.Round(share, MidpointRounding.AwayFromZero);
            place.Laid = Math.Max(place.Laid, share);
            values[i] = blend == LayerBlend.Add ? Plus(place, values[i], sum, share) : Towards(place, values[i], sum, share);
        }
    }

    static Vector4 Towards(in Place place, Vector4 value, Vector4 target, float share)
    {
        if (!place.Property.IsRotation)
            return Vector4.Lerp(value, target, share);
        return Vector4.Normalize(Vector4.Lerp(value, Vector4.Dot(value, target) < 0f ? -target : target, share));
    }

    static Vector4 Plus(in Place place, Vector4 value, Vector4 change, float share)
        => place.Property.IsRotation
            ? Turn(Vector4.Normalize(Vector4.Lerp(Vector4.UnitW, change.W < 0f ? -change : change, share)), value)
            : value + change * share;

    /// <summary>Copies what was added and not laid yet, to fade out from it later.</summary>
    public void Freeze(ref Vector4[] sums, ref float[] covers)
    {
        if (sums.Length < count)
            (sums, covers) = (new Vector4[values.Length], new float[values.Length]);
        Array.Clear(covers);
        for (var i = 0; i < count; i++)
        {
            (sums[i], covers[i]) = (this.sums[i], this.covers[i]);
            (this.sums[i], this.covers[i]) = (default, 0f);
        }
    }

    public void AddFrozen(Vector4[] sums, float[] covers, float weight)
    {
        for (var i = 0; i < Math.Min(count, covers.Length); i++)
        {
            if (covers[i] == 0f || places[i].Target is null)
                continue;
            if (!places[i].Used)
                Take(i);
            var flip = places[i].Property.IsRotation && Vector4.Dot(this.sums[i], sums[i]) < 0f;
            Add(ref places[i], ref this.sums[i], ref this.covers[i], sums[i] * (flip ? -weight : weight), covers[i] * weight);
        }
    }

    /// <summary>Writes the values to the objects and tells components whose values changed.</summary>
    public void Apply()
    {
        swaps?.Apply();
        var changed = false;
        for (var i = 0; i < count; i++)
        {
            ref var place = ref places[i];
            if (!place.Held || !place.IsAlive)
                continue;
            if (!place.Used && i >= layout.OwnCount)
            {
                if (KeepsLast)
                    continue;
                place.Held = false;
            }
            changed |= Write(ref place, values[i]);
        }
        if (!changed)
            return;
        for (var i = 0; i < listeners.Count; i++)
            listeners[i].OnDidApplyAnimationProperties();
    }

    /// <summary>Puts everything back to where it rested before.</summary>
    public void Restore()
    {
        swaps?.Restore();
        for (var i = 0; i < count; i++)
            if (places[i].Held && places[i].IsAlive)
                Write(ref places[i], places[i].Rest);
    }

    /// <summary>
    /// Notes the events in a stretch of a clip's time: after <paramref
    /// name="from"/>, up to and including <paramref name="to"/>.
    /// </summary>
    public void Note(AnimationClip clip, double from, double to)
    {
        var events = clip.Events;
        if (events.Count == 0 || clip.Length <= 0f)
            return;
        for (var turn = clip.Loops ? Math.Floor(Math.Max(from, 0) / clip.Length) : 0; turn * clip.Length <= to; turn++)
        {
            for (var i = 0; i < events.Count; i++)
                if (turn * clip.Length + events[i].Time is var time && time > from && time <= to)
                    due.Add(events[i]);
            if (!clip.Loops)
                return;
        }
    }

    /// <summary>Calls the methods of the noted events; they may do anything, so this comes last.</summary>
    public void TellEvents()
    {
        if (due.Count == 0)
            return;
        var events = due.ToArray();
        due.Clear();
        foreach (var told in events)
            if (root.IsAlive())
                EventCalls.Tell(root, told);
    }

    /// <summary>Which properties belong to the named objects and what hangs below them.</summary>
    public bool[] MaskOf(string[] names)
    {
        var tops = names.Select(name => Find(name)?.Transform).OfType<Transform>().ToArray();
        var mask = new bool[count];
        for (var i = 0; i < count; i++)
            mask[i] = (places[i].Target as SceneObject ?? (places[i].Target as Component)?.Owner) is { } owner
                && tops.Any(owner.Transform.IsChildOf);
        return mask;
    }

    static Vector4 Turn(Vector4 a, Vector4 b) => FourNumbers.Of(FourNumbers.ToQuaternion(a) * FourNumbers.ToQuaternion(b));

    /// <summary>A clip begins to hold this property. Where code has moved it meanwhile, its new place is the rest.</summary>
    void Take(int index)
    {
        ref var place = ref places[index];
        place.Used = true;
        if (index < layout.OwnCount || place.Held && (!KeepsLast || place.Property.Get(place.Target!) == place.Written))
            return;
        Hold(ref place);
        values[index] = place.Rest;
    }

    static void Hold(ref Place place)
    {
        if (place.Target is null)
            return;
        place.Rest = place.Written = place.Property.Get(place.Target);
        place.Held = true;
    }

    static bool Write(ref Place place, Vector4 value)
    {
        var changed = value != place.Written;
        place.Written = value;
        switch (place.Property.Way)
        {
            case PropertyWay.Position: Unsafe.As<Transform>(place.Target!).LocalPosition = FourNumbers.ToVector3(value); return false;
            case PropertyWay.Rotation: Unsafe.As<Transform>(place.Target!).LocalRotation = FourNumbers.ToQuaternion(value); return false;
            case PropertyWay.Scale: Unsafe.As<Transform>(place.Target!).LocalScale = FourNumbers.ToVector3(value); return false;
        }
        place.Property.Set(place.Target!, value);
        return changed;
    }

    /// <summary>A clip may move parts that this body lacks; their places stay empty.</summary>
    void Bind(int index)
    {
        KnownCount++;
        places[index].Known = true;
        var track = layout[index];
        if (Find(track) is not { } target)
            return;
        if (AnimatedProperty.Find(target.GetType(), track.Property) is { } property)
            (places[index].Target, places[index].Property) = (target, property);
        else
            Faults.Warn($"{target.GetType().Name} in {root.Path} has no property '{track.Property}' for a clip to move");
        if (target is IAnimationListener listener && !listeners.Contains(listener))
            listeners.Add(listener);
    }

    object? Find(TrackTarget track) => Find(track.Path) is { } owner ? TargetOn(owner, track.Component) : null;

    SceneObject? Find(string path) => path.Length == 0 ? root : path.Contains('/') ? root.FindPath(path) : root.FindByName(path);

    static object? TargetOn(SceneObject owner, string component)
    {
        if (component.Length == 0)
            return owner.Transform;
        if (component == nameof(SceneObject))
            return owner;
        foreach (var candidate in owner.Components)
            for (var type = candidate.GetType(); type is not null; type = type.BaseType)
                if (type.FullName == component)
                    return candidate;
        return null;
    }
}

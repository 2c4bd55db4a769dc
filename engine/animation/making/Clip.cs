using System.Linq.Expressions;
using System.Numerics;

namespace Engine.Animation;

/// <summary>
/// Makes clips in a few readable lines:
/// <code>Clip.Make("wave", 1.2f).Bone("j_arm_r").Roll((0, 0), (0.3f, 140), (1.2f, 0)).Event(0.5f, "Clap")</code>
/// </summary>
public static class Clip
{
    public static ClipMaker Make(string name, float length) => new(name, length);
}

/// <summary>Collects what moves; is a clip wherever one is wanted.</summary>
public sealed class ClipMaker
{
    readonly Dictionary<(TrackTarget Target, bool Relative), Movement> movements = [];
    readonly List<SwapTrack> swaps = [];
    readonly List<ClipEvent> events = [];
    readonly string name;
    bool loops;

    internal ClipMaker(string name, float length)
    {
        if (length <= 0f)
            throw new ArgumentException($"clip {name} needs a length above 0, not {length}");
        (this.name, Length) = (name, length);
    }

    public float Length { get; }

    /// <summary>Begins again after its end. Movements that end where they began run through without a stop.</summary>
    public ClipMaker Loop()
    {
        loops = true;
        return this;
    }

    /// <summary>A bone, or any object that moves around the place where it rests.</summary>
    public BoneMaker Bone(string name) => new(this, name);

    /// <summary>A component of the object by that name or path; "" is the player's own object.</summary>
    public PropertyMaker<T> On<T>(string path = "") where T : Component => new(this, path);

    /// <summary>Shows and hides an object at the given times.</summary>
    public ClipMaker Active(string path, params (float Time, bool On)[] steps)
        => Add(
            new TrackTarget(path, nameof(SceneObject), "Active"),
            Movement.Steps(Array.ConvertAll(steps, s => (s.Time, new Vector4(s.On ? 1f : 0f)))));

    /// <summary>Calls a method of a component beside the player, with a text, a number or nothing.</summary>
    public ClipMaker Event(float time, string method, object? argument = null)
    {
        if (time < 0f || time > Length)
            throw new ArgumentException($"clip {name} ends at {Length}, so nothing can call {method} at {time}");
        events.Add(new ClipEvent(time, method, argument));
        return this;
    }

    internal ClipMaker Add(TrackTarget target, Movement movement, bool relative = false)
    {
        movements[(target, relative)] = movements.TryGetValue((target, relative), out var known) ? known.With(movement) : movement;
        return this;
    }

    internal void Add(SwapTrack swap) => swaps.Add(swap);

    public AnimationClip Done() => new(name, Length, loops,
        [.. movements.Select(m => new ClipTrack(m.Key.Target, m.Value.Keys(Length, loops), m.Key.Relative))],
        [.. swaps], [.. events.OrderBy(e => e.Time)]);

    public static implicit operator AnimationClip(ClipMaker maker) => maker.Done();
}

/// <summary>Movements of one bone. Several add up: a slow sway, say, and a quick nod.</summary>
public sealed class BoneMaker
{
    readonly ClipMaker clip;
    readonly string name;

    internal BoneMaker(ClipMaker clip, string name) => (this.clip, this.name) = (clip, name);

    /// <summary>Degrees from where the bone rests, about its parent's X, Y and Z.</summary>
    public BoneMaker Rotate(params (float Time, float X, float Y, float Z)[] keys) => Turn(Movement.Through(Vectors(keys)));

    /// <summary>Nods: positive angles tip the bone's upper end forward.</summary>
    public BoneMaker Pitch(params (float Time, float Degrees)[] keys) => Turn(Movement.Through(Along(keys, Vector3.UnitX)));

    /// <summary>Turns to the side.</summary>
    public BoneMaker Yaw(params (float Time, float Degrees)[] keys) => Turn(Movement.Through(Along(keys, Vector3.UnitY)));

    /// <summary>Leans to the side.</summary>
    public BoneMaker Roll(params (float Time, float Degrees)[] keys) => Turn(Movement.Through(Along(keys, Vector3.UnitZ)));

    /// <summary>To and fro in an even rhythm, <paramref name="times"/> in the clip; <paramref name="late"/> is a share of one.</summary>
    public BoneMaker Swing(float x = 0f, float y = 0f, float z = 0f, int times = 1, float late = 0f)
        => Turn(Movement.Wave(new Vector4(x, y, z, 0), times, late, clip.Length));

    public BoneMaker Move(params (float Time, float X, float Y, float Z)[] keys) => Shift(Movement.Through(Vectors(keys)));

    /// <summary>Up and down.</summary>
    public BoneMaker Lift(params (float Time, float Height)[] keys) => Shift(Movement.Through(Along(keys, Vector3.UnitY)));

    public BoneMaker Sway(float x = 0f, float y = 0f, float z = 0f, int times = 1, float late = 0f)
        => Shift(Movement.Wave(new Vector4(x, y, z, 0), times, late, clip.Length));

    /// <summary>Taller or flatter while the volume stays: 1.2 is a fifth taller.</summary>
    public BoneMaker Stretch(params (float Time, float Height)[] keys)
    {
        var sizes = Array.ConvertAll(
            keys,
            k => (k.Time, new Vector4(1f / MathF.Sqrt(k.Height), k.Height, 1f / MathF.Sqrt(k.Height), 0f) - new Vector4(1, 1, 1, 0)));
        return Add(nameof(Transform.LocalScale), Movement.Through(sizes));
    }

    /// <summary>Larger or smaller as a whole.</summary>
    public BoneMaker Scale(params (float Time, float Size)[] keys)
        => Add(
            nameof(Transform.LocalScale),
            Movement.Through(Array.ConvertAll(keys, static k => (k.Time, new Vector4(new Vector3(k.Size - 1f), 0f)))));

    BoneMaker Shift(Movement movement) => Add(nameof(Transform.LocalPosition), movement);
    BoneMaker Turn(Movement movement) => Add(nameof(Transform.LocalRotation), movement with { IsTurn = true });

    BoneMaker Add(string property, Movement movement)
    {
        clip.Add(new TrackTarget(name, "", property), movement, relative: true);
        return this;
    }

    static (float, Vector4)[] Vectors((float Time, float X, float Y, float Z)[] keys)
        => Array.ConvertAll(keys, k => (k.Time, new Vector4(k.X, k.Y, k.Z, 0)));
    static (float, Vector4)[] Along((float Time, float Value)[] keys, Vector3 axis)
        => Array.ConvertAll(keys, k => (k.Time, new Vector4(axis * k.Value, 0)));

    public BoneMaker Bone(string name) => clip.Bone(name);
    public PropertyMaker<T> On<T>(string path = "") where T : Component => clip.On<T>(path);
    public ClipMaker Event(float time, string method, object? argument = null) => clip.Event(time, method, argument);
    public ClipMaker Loop() => clip.Loop();
    public AnimationClip Done() => clip.Done();

    public static implicit operator AnimationClip(BoneMaker maker) => maker.clip.Done();
}

/// <summary>Movements of a component's properties. Truths, whole numbers and kinds change in steps, everything else gradually.</summary>
public sealed class PropertyMaker<T> where T : Component
{
    readonly ClipMaker clip;
    readonly string path;

    internal PropertyMaker(ClipMaker clip, string path) => (this.clip, this.path) = (clip, path);

    /// <summary><code>.Set(image => image.Color, (0, red), (0.5f, blue))</code></summary>
    public PropertyMaker<T> Set<TValue>(Expression<Func<T, TValue>> property, params (float Time, TValue Value)[] keys)
        => Add(property, keys, FourNumbers.IsStepped(typeof(TValue)));

    /// <summary>Jumps from value to value.</summary>
    public PropertyMaker<T> Step<TValue>(Expression<Func<T, TValue>> property, params (float Time, TValue Value)[] keys)
        => Add(property, keys, stepped: true);

    /// <summary>Exchanges an asset, such as an image's sprite.</summary>
    public PropertyMaker<T> Swap<TAsset>(
        Expression<Func<T, TAsset?>> property, params (float Time, TAsset? Value)[] keys) where TAsset : Asset
    {
        var name = NameOf(property);
        if (!SwapPose.Knows(typeof(T), name))
            throw new ArgumentException($"{typeof(T).Name}.{name} can't be exchanged: it must be writable");
        var ordered = keys.OrderBy(k => k.Time).ToArray();
        clip.Add(new SwapTrack(Target(name), [.. ordered.Select(k => k.Time)], [.. ordered.Select(k => k.Value)]));
        return this;
    }

    TrackTarget Target(string property) => new(path, typeof(T).IsAssignableTo(typeof(Transform)) ? "" : typeof(T).FullName!, property);

    PropertyMaker<T> Add<TValue>(Expression<Func<T, TValue>> property, (float Time, TValue Value)[] keys, bool stepped)
    {
        var name = NameOf(property);
        if (AnimatedProperty.Find(typeof(T), name) is null)
            throw new ArgumentException(
                $"{typeof(T).Name}.{name} can't be animated: it must be writable, and a number, vector, rotation, colour, truth or kind");
        var values = Array.ConvertAll(keys, k => (k.Time, FourNumbers.OfAny(k.Value)));
        clip.Add(Target(name), stepped ? Movement.Steps(values) : Movement.Through(values));
        return this;
    }

    static string NameOf(LambdaExpression property)
    {
        var names = new Stack<string>();
        var at = property.Body;
        for (; at is MemberExpression member; at = member.Expression!)
            names.Push(member.Member.Name);
        return at is ParameterExpression && names.Count > 0
            ? string.Join('.', names)
            : throw new ArgumentException($"{property} names no property");
    }

    public BoneMaker Bone(string name) => clip.Bone(name);
    public PropertyMaker<TOther> On<TOther>(string path = "") where TOther : Component => clip.On<TOther>(path);
    public ClipMaker Event(float time, string method, object? argument = null) => clip.Event(time, method, argument);
    public ClipMaker Loop() => clip.Loop();
    public AnimationClip Done() => clip.Done();

    public static implicit operator AnimationClip(PropertyMaker<T> maker) => maker.clip.Done();
}

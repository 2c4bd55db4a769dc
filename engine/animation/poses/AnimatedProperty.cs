/*
 * Turns a type and a dotted member path into two compiled delegates that read and write that
 * member as a Vector4. Find answers from a static cache and runs Make on a miss. Make resolves the
 * path step by step with Member, takes the conversion for each direction from FourNumbers and lets
 * Assign build the write. Pose keeps the result beside each object it moves, while SwapPose uses
 * Member alone to reach asset members.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Numerics;
using System.Reflection;

namespace Engine.Animation;

enum PropertyWay { Position, Rotation, Scale, Other }

/// <summary>Reads and writes one property of a class as four numbers; compiled once.</summary>
public sealed class AnimatedProperty
{
    public delegate Vector4 Reader(object owner);
    public delegate void Writer(object owner, Vector4 value);

    /// <summary>
    /// A failed lookup is stored as null too, so reflection does not search for the same missing
    /// path again.
    /// </summary>
    static readonly ConcurrentDictionary<(Type Owner, string Path), AnimatedProperty?> Known = new();

    public required Reader Get { get; init; }
    public required Writer Set { get; init; }

    /// <summary>Bones are written without the detour.</summary>
    internal PropertyWay Way { get; private init; } = PropertyWay.Other;

    public bool IsRotation { get; private init; }

    /// <summary>Null when the class has no such property, or one of a kind that can't change gradually or in steps.</summary>
    public static AnimatedProperty? Find(Type owner, string path) => Known.GetOrAdd((owner, path), static key => Make(key.Owner, key.Path));

    static AnimatedProperty? Make(Type owner, string path)
    {
        // Reflection is skipped for a SceneObject: "Active" is its one path, and any other gives
        // null here.
        if (owner == typeof(SceneObject))
            return path == "Active" ? Activity : null;
        var target = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(Vector4));
        var members = path.Split('.');
        Expression? place = Expression.Convert(target, owner);
        foreach (var member in members)
            place = place is null ? null : Member(place, member);
        // Both directions must exist: a member whose type FourNumbers can't convert ends as null,
        // just like a path with an unknown step.
        if (place is null || FourNumbers.From(place.Type) is not { } read || FourNumbers.To(place.Type) is not { } write)
            return null;
        // Way leaves Other only when the whole path matches on a Transform; "LocalPosition.X"
        // still goes through the compiled Set.
        return new AnimatedProperty
        {
            Get = Expression.Lambda<Reader>(read(place), target).Compile(),
            Set = Expression.Lambda<Writer>(Assign(Expression.Convert(target, owner), members, write(value)), target, value).Compile(),
            IsRotation = place.Type == typeof(Quaternion),
            Way = !owner.IsAssignableTo(typeof(Transform)) ? PropertyWay.Other : path switch
            {
                nameof(Transform.LocalPosition) => PropertyWay.Position,
                nameof(Transform.LocalRotation) => PropertyWay.Rotation,
                nameof(Transform.LocalScale) => PropertyWay.Scale,
                _ => PropertyWay.Other,
            },
        };
    }

    /// <summary>
    /// Reading fills all four parts with 1 or 0, but writing looks at X alone, and exactly 0.5
    /// counts as inactive.
    /// </summary>
    static AnimatedProperty Activity { get; } = new()
    {
        Get = static o => new Vector4(((SceneObject)o).ActiveSelf ? 1f : 0f),
        Set = static (o, v) => ((SceneObject)o).SetActive(v.X > 0.5f),
    };

    /// <summary>A public property or field, or a private field that is saved.</summary>
    internal static MemberExpression? Member(Expression of, string name)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Reflection does not return a base class's private fields when asked on the derived type,
        // so each level is asked by itself, the most derived first.
        for (var type = of.Type; type is not null; type = type.BaseType)
        {
            if (type.GetProperty(name, any) is { CanRead: true, CanWrite: true } property && property.GetMethod!.IsPublic
                && property.SetMethod!.IsPublic)
                return Expression.Property(of, property);
            if (type.GetField(name, any) is { } field && (field.IsPublic || field.IsDefined(typeof(SavedAttribute))))
                return Expression.Field(of, field);
        }
        return null;
    }

    /// <summary>Parts of a value are changed on a copy that goes back as a whole.</summary>
    static Expression Assign(Expression owner, ReadOnlySpan<string> members, Expression value)
    {
        // Make has already resolved the same path, so Member can't give null here.
        var member = Member(owner, members[0])!;
        if (members.Length == 1)
            return Expression.Assign(member, value);
        // A reference leads to the object itself, so the rest of the path is written there and
        // nothing has to be put back.
        if (!member.Type.IsValueType)
            return Assign(member, members[1..], value);
        // For a path "A.B" with a struct A this builds: copy = owner.A; copy.B = value; owner.A =
        // copy. Without the last step the change would be lost with the copy.
        var copy = Expression.Variable(member.Type);
        return Expression.Block(
            [copy], Expression.Assign(copy, member), Assign(copy, members[1..], value), Expression.Assign(member, copy));
    }
}

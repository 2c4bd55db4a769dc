using System.Collections.Concurrent;
using System.ComponentModel;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>How a field's value is copied, written and read in its place.</summary>
abstract class ValueKind
{
    static readonly ConcurrentDictionary<Type, ValueKind?> Kinds = new();
    static readonly ConcurrentDictionary<Type, ValueKind?> FieldKinds = new();

    public abstract void Copy(ref byte from, ref byte to);
    public abstract void Write(ref byte place, AssetWriter writer);
    public abstract void Read(ref byte place, AssetReader reader);

    /// <summary>Null when values of this type are not saved.</summary>
    public static ValueKind? For(Type type) => Kinds.GetOrAdd(type, static t => Make(t));

    /// <summary>For a field itself, where the value's type need not be known to the compiler.</summary>
    public static ValueKind? ForField(Type type) => FieldKinds.GetOrAdd(type, static t =>
        t.IsValueType && !IsRecord(t) && !t.IsDefined(typeof(NotSavedAttribute)) && IsPlain(t) ? new BytesKind(t) : For(t));

    static ValueKind? Make(Type type)
    {
        if (type == typeof(string))
            return new TextKind();
        if (type.IsDefined(typeof(NotSavedAttribute)) || type.IsPointer || type.IsByRefLike || type.IsAssignableTo(typeof(Delegate)))
            return null;
        if (type == typeof(SceneObject))
            return new ObjectKind();
        if (type.IsAssignableTo(typeof(Component)))
            return Of(typeof(ComponentKind<>), type);
        if (type.IsAssignableTo(typeof(Asset)))
            return Of(typeof(AssetKind<>), type);
        if (type.IsSZArray)
            return OfElements(typeof(ArrayKind<>), type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return OfElements(typeof(ListKind<>), type.GetGenericArguments()[0]);
        if (IsRecord(type))
            return Of(type.IsValueType ? typeof(StructKind<>) : typeof(RecordKind<>), type);
        return type.IsValueType && IsPlain(type) ? Of(typeof(PlainKind<>), type) : null;
    }

    /// <summary>Whether values of this type consist of saved fields: components, assets and records.</summary>
    public static bool HasFields(Type type)
        => type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(Asset)) || IsRecord(type);

    static bool IsRecord(Type type)
        => type.IsDefined(typeof(SerializableAttribute), false) && !type.IsEnum && type.Namespace?.Split('.')[0] != "System";

    static bool IsPlain(Type type) => type.IsPrimitive
        ? type != typeof(nint) && type != typeof(nuint)
        : type.IsEnum
            || type.IsValueType
                && Array.TrueForAll(
                    type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic),
                    f => IsPlain(f.FieldType));

    static ValueKind Of(Type kind, Type value) => (ValueKind)Activator.CreateInstance(kind.MakeGenericType(value))!;

    static ValueKind? OfElements(Type kind, Type element)
        => For(element) is { } known ? (ValueKind)Activator.CreateInstance(kind.MakeGenericType(element), known)! : null;

    /// <summary>Whether copies may share a record of this type because nobody ever changes it.</summary>
    protected static bool IsShared(Type type) => type.GetCustomAttribute<ImmutableObjectAttribute>() is { Immutable: true };
}

abstract class ValueKind<T> : ValueKind
{
    public abstract T Copy(T value);
    public abstract void Write(T value, AssetWriter writer);
    public abstract T Read(AssetReader reader);

    public sealed override void Copy(ref byte from, ref byte to) => Unsafe.As<byte, T>(ref to) = Copy(Unsafe.As<byte, T>(ref from));
    public sealed override void Write(ref byte place, AssetWriter writer) => Write(Unsafe.As<byte, T>(ref place), writer);
    /// <summary>Tells in a package whether a field is still of the same kind.</summary>
    public override string ToString() => typeof(T).ToString();

    public sealed override void Read(ref byte place, AssetReader reader) => Unsafe.As<byte, T>(ref place) = Read(reader);
}

using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A record that belongs to the one field that holds it; it keeps its own class in a base-typed field.</summary>
sealed class RecordKind<T> : ValueKind<T?> where T : class
{
    readonly bool shared = IsShared(typeof(T));

    public override T? Copy(T? value)
    {
        if (value is null || shared)
            return value;
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var type = SavedType.For(value.GetType());
        var copy = type.New();
        type.Copy(value, copy);
        return (T)copy;
    }

    public override void Write(T? value, AssetWriter writer) => writer.WriteRecord(value);
    public override T? Read(AssetReader reader) => reader.ReadRecord<T>();
}

/// <summary>A record in place, saved by the names of its fields.</summary>
sealed class StructKind<T> : ValueKind<T> where T : struct
{
    readonly Lazy<SavedType> type = new(() => SavedType.For(typeof(T)));

    public override T Copy(T value)
    {
        var copy = value;
        if (RuntimeHelpers.IsReferenceOrContainsReferences<T>())
            type.Value.Copy(ref Unsafe.As<T, byte>(ref value), ref Unsafe.As<T, byte>(ref copy));
        return copy;
    }

    public override void Write(T value, AssetWriter writer) => writer.WriteFields(type.Value, ref Unsafe.As<T, byte>(ref value));

    public override T Read(AssetReader reader)
    {
        var value = new T();
        reader.ReadFields(type.Value, ref Unsafe.As<T, byte>(ref value));
        return value;
    }
}

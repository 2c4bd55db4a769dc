/*
 * Finds out which fields of a type are saved, under which name, with which kind and at which
 * offset, and caches that for each type in For. The constructor collects the fields, base classes
 * first, and Measure runs a small generated method on a sample object to get their offsets. Copy
 * then adds each offset to the first data byte of both owners and lets the kind do the rest.
 * Nothing checks that a reference fits the type, so callers must pass matching ones.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The saved fields of a class or record, each with the distance to its place in memory. Measured once a type, so that
/// copying and reading run over arrays instead of reflection.
/// </summary>
sealed class SavedType
{
    /// <summary>
    /// Offset counts from DataOf for an object and from the first byte of the value for a struct.
    /// </summary>
    public readonly record struct Field(string Name, nint Offset, ValueKind Kind);

    static readonly ConcurrentDictionary<Type, SavedType> Types = new();

    readonly Type type;
    readonly Lazy<Func<object>?> create;

    SavedType(Type type)
    {
        this.type = type;
        // Looked up late, so a type without a usable constructor can still be measured and
        // written; only New throws for it.
        create = new Lazy<Func<object>?>(() => Maker.For<object>(type));
        var fields = new List<(string Name, FieldInfo Info, ValueKind Kind)>();
        // NameOf sees the names gathered so far, so the order of FieldsOf decides which of two
        // equal names stays short.
        foreach (var info in FieldsOf(type))
            if (KindOf(info) is { } kind)
                fields.Add((NameOf(info, fields.Select(f => f.Name)), info, kind));
        // Gets the fields in the same order, since offsets are matched to them by index.
        var offsets = Measure(type, fields.ConvertAll(f => f.Info));
        Fields = [.. fields.Select((f, i) => new Field(f.Name, offsets[i], f.Kind))];
    }

    public Field[] Fields { get; }

    public static SavedType For(Type type) => Types.GetOrAdd(type, static t => new SavedType(t));

    /// <summary>The first byte behind an object's header.</summary>
    public static ref byte DataOf(object owner) => ref Unsafe.As<Body>(owner).First;

    public object New()
        => (create.Value ?? throw new InvalidOperationException($"{type} is abstract or lacks a constructor without arguments"))();

    public void Copy(object from, object to)
    {
        (from as ISaveHooks)?.BeforeSave();
        // Only saved fields are overwritten; the others keep what the constructor of the new
        // object gave them.
        Copy(ref DataOf(from), ref DataOf(to));
        (to as ISaveHooks)?.AfterLoad();
    }

    public void Copy(ref byte from, ref byte to)
    {
        foreach (var field in Fields)
            field.Kind.Copy(ref Unsafe.Add(ref from, field.Offset), ref Unsafe.Add(ref to, field.Offset));
    }

    static ValueKind? KindOf(FieldInfo info)
    {
        var asked = info.IsDefined(typeof(SavedAttribute));
        // Public fields are saved unless marked NotSaved, others only if marked Saved; with both
        // marks, NotSaved wins.
        if (!(asked || info.IsPublic) || info.IsDefined(typeof(NotSavedAttribute)))
            return null;
        var kind = ValueKind.ForField(info.FieldType);
        // A public field of a type that has no kind is passed over silently, but one marked Saved
        // throws.
        return kind is null && asked
            ? throw new InvalidOperationException($"{info.DeclaringType}.{info.Name}: a {info.FieldType} can't be saved")
            : kind;
    }

    static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        // GetFields leaves out the private fields of base classes, so each level is asked for its
        // own.
        var inherited = type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType) ? FieldsOf(parent) : [];
        return inherited.Concat(
            type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
    }

    /// <summary>
    /// An auto-property's field takes the property's name; a name that a base
    /// class took already is told apart by the class.
    /// </summary>
    static string NameOf(FieldInfo info, IEnumerable<string> taken)
    {
        // "<Speed>k__BackingField" becomes "Speed". If a base class has a Speed too, that one
        // keeps the name and the one in class Car becomes "Car.Speed". PackageLayout finds fields
        // again by these names.
        var name = info.Name.StartsWith('<') ? info.Name[1..info.Name.IndexOf('>')] : info.Name;
        return taken.Contains(name) ? $"{info.DeclaringType!.Name}.{name}" : name;
    }

    /// <summary>Where the fields lie in an object or a value.</summary>
    public static nint[] Measure(Type type, List<FieldInfo> fields)
    {
        var offsets = new nint[fields.Count];
        // No sample of an abstract type can be made, so its offsets stay 0.
        if (fields.Count == 0 || type.IsAbstract)
            return offsets;
        // Skipping visibility lets the method reach private fields.
        var method = new DynamicMethod(
            "Measure", typeof(void), [typeof(object), typeof(nint[])], typeof(SavedType).Module, skipVisibility: true);
        var il = method.GetILGenerator();
        // Each round emits offsets[i] = address of field i minus address of the first data byte.
        for (var i = 0; i < fields.Count; i++)
        {
            il.Emit(OpCodes.Ldarg_1);
            il.Emit(OpCodes.Ldc_I4, i);
            il.Emit(OpCodes.Ldarg_0);
            // A struct arrives boxed; Unbox gives the address of the value inside the box, which
            // Ldflda needs.
            if (type.IsValueType)
                il.Emit(OpCodes.Unbox, type);
            il.Emit(OpCodes.Ldflda, fields[i]);
            // The sample is taken for a Body without a cast, as in DataOf.
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(OpCodes.Ldflda, typeof(Body).GetField(nameof(Body.First))!);
            il.Emit(OpCodes.Sub);
            il.Emit(OpCodes.Stelem_I);
        }
        il.Emit(OpCodes.Ret);
        // No constructor runs for the sample, so its finalizer mustn't run either.
        var sample = RuntimeHelpers.GetUninitializedObject(type);
        GC.SuppressFinalize(sample);
        method.CreateDelegate<Action<object, nint[]>>()(sample, offsets);
        return offsets;
    }

    public override string ToString() => type.ToString();

#pragma warning disable CS0649 // only its address is used
    /// <summary>
    /// Never created; other objects are viewed as a Body because its only field lies right where
    /// their data begins.
    /// </summary>
    sealed class Body
    {
        public byte First;
    }
#pragma warning restore CS0649
}

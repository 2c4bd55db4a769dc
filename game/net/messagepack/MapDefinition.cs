/*
 * Works out by reflection which fields of a record type are serialized, which handler serves each,
 * and which methods run around packing and unpacking. The constructor does all of it: it checks
 * the type, filters what Candidates yields, fetches the handlers and gathers the callbacks.
 * RecordShape builds its handlers, keys and generated field access from FieldInfos, so the order
 * of that dictionary numbers the entries there.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;

namespace Vorneth.MessagePack;

/// <summary>Which fields of a record travel, in which order, and who reads and writes them.</summary>
public sealed class MapDefinition
{
    /// <summary>
    /// Within this namespace these names mean the attributes declared in it, not their namesakes in
    /// System.Runtime.Serialization.
    /// </summary>
    static readonly Type[] callbackKinds =
        [typeof(OnDeserializingAttribute), typeof(OnDeserializedAttribute), typeof(OnSerializingAttribute), typeof(OnSerializedAttribute)];

    public Type Type { get; }
    public OrderedDictionary<string, FieldInfo> FieldInfos { get; } = [];
    public Dictionary<string, ITypeHandler> FieldHandlers { get; } = [];

    /// <summary>The record's callbacks by the attribute that marks them.</summary>
    public Dictionary<Type, List<MethodInfo>> Callbacks { get; } = [];

    public MapDefinition(Type type, SerializationContext context)
    {
        Type = type;
        var options = context.MapOptions;
        if (!IsSerializable(type, context))
            throw new SerializationException($"{type.FullName} lacks the [Serializable] mark");

        foreach (var field in Candidates(type, options.FieldFlags))
        {
            // A field that fails here is left out silently, whereas an unmarked record throws.
            // Auto-properties keep their values in fields that the compiler marks as generated,
            // which is how they are told apart.
            if (field.IsDefined(typeof(NonSerializedAttribute))
                || options.IgnoreAutoPropertyValues && field.IsDefined(typeof(CompilerGeneratedAttribute))
                || !IsSerializable(field.FieldType, context))
                continue;
            FieldInfos[field.Name] = field;
        }
        foreach (var (name, field) in FieldInfos)
            FieldHandlers[name] = context.TypeHandlers.Get(field.FieldType);

        foreach (var kind in callbackKinds)
        {
            // Inherited methods are found too, except those private to a base type. Kinds without
            // methods get no entry, so RecordShape.Call can return early.
            var methods = type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .Where(method => method.IsDefined(kind)).ToList();
            if (methods.Count > 0)
                Callbacks[kind] = methods;
        }
    }

    /// <summary>The record's own fields, then what it inherits, nearest first.</summary>
    static IEnumerable<FieldInfo> Candidates(Type type, BindingFlags flags)
    {
        // The loop visits the base types itself; without DeclaredOnly, inherited fields would turn
        // up more than once.
        flags = flags & ~BindingFlags.Static | BindingFlags.DeclaredOnly;
        for (Type? owner = type; owner is not null; owner = owner.BaseType)
        {
            foreach (var field in owner.GetFields(flags).OrderBy(field => field.MetadataToken))
            {
                if (owner == type || !field.IsPrivate)
                    yield return field;
            }
        }
    }

    /// <summary>
    /// Arrays, enums and nullables pass whatever they hold. A mark on a base class does not count
    /// for a derived one.
    /// </summary>
    static bool IsSerializable(Type type, SerializationContext context)
        => !context.MapOptions.RequireSerializableAttribute
            || type.IsEnum || type.IsArray || Nullable.GetUnderlyingType(type) is not null
            || context.TypeHandlers.IsBuiltIn(type)
            || TypeHandlers.IsList(type) || TypeHandlers.IsDictionary(type)
            || type.IsDefined(typeof(SerializableAttribute), inherit: false) && !IsPlatformType(type);

    /// <summary>Sets, queues and the like carry the mark as well, but hold nothing that would make sense on the wire.</summary>
    static bool IsPlatformType(Type type) => type.Assembly == typeof(object).Assembly || type.Assembly == typeof(HashSet<>).Assembly;
}

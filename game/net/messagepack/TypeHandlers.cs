/*
 * Maps types, and the type codes of extension values, to the handlers that read and write them. A
 * lookup that misses picks a generic handler by the shape of the type, creates it by reflection
 * and stores it, and that handler may look up the handlers of its parts in turn. The handler
 * tables share one lock; the definitions of records have their own and are built on demand.
 * Handlers may be replaced through SetHandler, which leaves the set of built-in types as it was.
 */
using System.Collections;

namespace Vorneth.MessagePack;

/// <summary>The handler of every type that a context has met. Handlers of further types are made when first asked for.</summary>
public sealed class TypeHandlers
{
    readonly SerializationContext context;
    readonly Lock gate = new();
    readonly Dictionary<Type, ITypeHandler> handlers;
    readonly HashSet<Type> builtIn;
    readonly Dictionary<sbyte, IExtTypeHandler> extHandlers = [];
    readonly Dictionary<Type, MapDefinition> definitions = [];

    public TypeHandlers(SerializationContext context)
    {
        this.context = context;
        // One instance serves both tables: it is found by DateTime and by its extension code.
        var dates = new DateTimeHandler(context);
        // While these handlers are constructed this table is not yet assigned, so those that need
        // another handler must look it up lazily and not in their constructors.
        handlers = new()
        {
            [typeof(bool)] = new BoolHandler(),
            [typeof(sbyte)] = new SByteHandler(),
            [typeof(byte)] = new ByteHandler(),
            [typeof(short)] = new ShortHandler(),
            [typeof(ushort)] = new UShortHandler(),
            [typeof(int)] = new IntHandler(),
            [typeof(uint)] = new UIntHandler(),
            [typeof(long)] = new LongHandler(),
            [typeof(ulong)] = new ULongHandler(),
            [typeof(float)] = new FloatHandler(),
            [typeof(double)] = new DoubleHandler(),
            [typeof(string)] = new StringHandler(),
            [typeof(byte[])] = new ByteArrayHandler(),
            [typeof(char)] = new CharHandler(),
            [typeof(decimal)] = new DecimalHandler(context),
            [typeof(object)] = new ObjectHandler(context),
            [typeof(DateTime)] = dates,
            [typeof(Color)] = new ColorHandler(context),
            [typeof(Color32)] = new Color32Handler(context),
            [typeof(Guid)] = new GuidHandler(),
            [typeof(Quaternion)] = new QuaternionHandler(context),
            [typeof(TimeSpan)] = new TimeSpanHandler(context),
            [typeof(Uri)] = new UriHandler(context),
            [typeof(Vector2)] = new Vector2Handler(context),
            [typeof(Vector3)] = new Vector3Handler(context),
            [typeof(Vector4)] = new Vector4Handler(context),
            [typeof(Vector2Int)] = new Vector2IntHandler(context),
            [typeof(Vector3Int)] = new Vector3IntHandler(context),
        };
        // Taken once, before any other type can be added, so it can later be read without the
        // lock.
        builtIn = [.. handlers.Keys];
        extHandlers[dates.ExtType] = dates;
    }

    public ITypeHandler Get(Type type)
    {
        lock (gate)
        {
            // Make may come back here on the same thread, for instance for the int of an int[],
            // which works because Lock can be entered again by its holder. The handler is then
            // read back from the table, so that all callers get the stored instance even if a
            // nested call has added the type first.
            if (!handlers.TryGetValue(type, out var handler))
            {
                AddIfNotExist(type, Make(type));
                handler = handlers[type];
            }
            return handler;
        }
    }

    public TypeHandler<T> Get<T>() => (TypeHandler<T>)Get(typeof(T));

    /// <summary>
    /// An extension code that was not registered throws KeyNotFoundException.
    /// </summary>
    public IExtTypeHandler GetExt(sbyte extType)
    {
        lock (gate)
            return extHandlers[extType];
    }

    /// <summary>
    /// Replaces an existing handler, unlike AddIfNotExist. Handlers that fetched the old one into a
    /// field, as those of arrays and lists do on construction, go on using it, so set handlers
    /// before such types are first used.
    /// </summary>
    public void SetHandler<T>(TypeHandler<T> handler)
    {
        lock (gate)
        {
            handlers[typeof(T)] = handler;
            if (handler is IExtTypeHandler ext)
                extHandlers[ext.ExtType] = ext;
        }
    }

    public void AddIfNotExist(Type type, ITypeHandler handler)
    {
        lock (gate)
            handlers.TryAdd(type, handler);
    }

    /// <summary>Records are inspected on their first use, so they can hold their own kind.</summary>
    public Lazy<MapDefinition> GetLazyMapDefinition(Type type) => new(() =>
    {
        // Separate Lazy objects for the same type still end up with one shared definition, because
        // the dictionary is checked again under the lock.
        lock (definitions)
        {
            if (!definitions.TryGetValue(type, out var definition))
                definitions[type] = definition = new MapDefinition(type, context);
            return definition;
        }
    });

    internal bool IsBuiltIn(Type type) => builtIn.Contains(type);
    /// <summary>
    /// The type itself must be generic: List&lt;int&gt; passes, but a non-generic class derived
    /// from List&lt;int&gt; does not and is handled as a record.
    /// </summary>
    internal static bool IsList(Type type) => type.IsClass && type.IsAssignableTo(typeof(IList)) && type.IsGenericType;
    internal static bool IsDictionary(Type type) => type.IsClass && type.IsAssignableTo(typeof(IDictionary)) && type.IsGenericType;

    /// <summary>
    /// The order matters. Enums and nullables are value types, and lists and dictionaries are
    /// classes, so the record test at the end would claim them if it came earlier.
    /// </summary>
    ITypeHandler Make(Type type)
    {
        if (type.IsEnum)
            return Make(typeof(DynamicEnumHandler<>), type);
        if (Nullable.GetUnderlyingType(type) is Type underlying)
            return Make(typeof(DynamicNullableHandler<>), underlying);
        if (type.IsSZArray)
            return Make(typeof(DynamicArrayHandler<>), type.GetElementType()!);
        if (IsList(type))
            return Make(typeof(DynamicListHandler<,>), type, type.GetGenericArguments()[0]);
        if (IsDictionary(type))
            return Make(typeof(DynamicDictionaryHandler<,,>), type, type.GetGenericArguments()[0], type.GetGenericArguments()[1]);
        // Interfaces and arrays of several dimensions, such as int[,], fall through to the
        // exception.
        if (type.IsClass && !type.IsArray || type.IsValueType)
            return Make(typeof(DynamicMapHandler<>), type);
        throw new FormatException($"No TypeHandler found for type: {type}");
    }

    /// <summary>
    /// Each handler created here needs a constructor that takes just the context. For int[], the
    /// arguments turn DynamicArrayHandler&lt;&gt; into DynamicArrayHandler&lt;int&gt;.
    /// </summary>
    ITypeHandler Make(Type handler, params Type[] arguments)
        => (ITypeHandler)Activator.CreateInstance(handler.MakeGenericType(arguments), context)!;
}

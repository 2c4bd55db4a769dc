/*
 * Reflects over a component class to learn which hooks it overrides, its frame order and how to
 * construct it, and caches the answer by type. The Component constructor takes its table from For,
 * and SceneObject.Add builds instances through New, so both read the same entry.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What a component class overrides, read once a type, so that a frame calls nobody in vain.</summary>
sealed class HookTable
{
    static readonly ConcurrentDictionary<Type, HookTable> Tables = new();

    public readonly bool Start, Update, LateUpdate, FixedUpdate, ParentChanged;
    public readonly int Order, LateOrder;
    readonly Type type;
    readonly Func<Component>? create;

    HookTable(Type type)
    {
        this.type = type;
        Start = Overrides(type, "OnStart");
        Update = Overrides(type, "OnUpdate");
        LateUpdate = Overrides(type, "OnLateUpdate");
        FixedUpdate = Overrides(type, "OnFixedUpdate");
        ParentChanged = Overrides(type, "OnParentChanged");
        var order = type.GetCustomAttribute<FrameOrderAttribute>(inherit: true);
        (Order, LateOrder) = (order?.Order ?? 0, order?.Late ?? 0);
        create = Maker.For<Component>(type);
    }

    /// <summary>
    /// Threads racing on a new type may each build a table, but all get the one that was stored.
    /// </summary>
    public static HookTable For(Type type) => Tables.GetOrAdd(type, static t => new HookTable(t));

    public static Component New(Type type)
    {
        if (!typeof(Component).IsAssignableFrom(type))
            throw new ArgumentException($"{type.Name} is no component");
        return For(type).New();
    }

    public Component New()
        => (create ?? throw new ArgumentException($"{type.Name} is abstract or lacks a constructor without arguments"))();

    /// <summary>
    /// A hook overridden in a class between Component and this type counts too. The name must be
    /// that of a non-public method without parameters, since a failed lookup gives null.
    /// </summary>
    static bool Overrides(Type type, string hook)
        => type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Component);
}

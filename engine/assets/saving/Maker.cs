using System.Reflection;

namespace Engine;

/// <summary>Calls of constructors without arguments; nothing is compiled for them.</summary>
static class Maker
{
    /// <summary>Null for classes that are abstract or have no such constructor.</summary>
    public static Func<T>? For<T>(Type type) where T : class
    {
        var constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes);
        return type.IsAbstract || constructor is null ? null : () => (T)Activator.CreateInstance(type, nonPublic: true)!;
    }
}

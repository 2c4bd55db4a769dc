using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Direct calls of constructors without arguments; nothing is compiled for them.</summary>
static unsafe class Maker
{
    /// <summary>Null for classes that are abstract or have no such constructor.</summary>
    public static Func<T>? For<T>(Type type) where T : class
    {
        var constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes);
        if (type.IsAbstract || constructor is null)
            return null;
        var construct = constructor.MethodHandle.GetFunctionPointer();
        return () =>
        {
            var made = (T)RuntimeHelpers.GetUninitializedObject(type);
            ((delegate*<object, void>)construct)(made);
            return made;
        };
    }
}

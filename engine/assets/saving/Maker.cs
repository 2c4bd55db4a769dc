using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>Compiled calls of constructors without arguments.</summary>
static class Maker
{
    /// <summary>Null for classes that are abstract or have no such constructor.</summary>
    public static Func<T>? For<T>(Type type) where T : class
    {
        var constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes);
        if (type.IsAbstract || constructor is null)
            return null;
        var method = new DynamicMethod("New", typeof(T), Type.EmptyTypes, typeof(Maker).Module, skipVisibility: true);
        var il = method.GetILGenerator();
        il.Emit(OpCodes.Newobj, constructor);
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<T>>();
    }
}

/*
 * Turns an enumeration value into an int by reading its memory as the matching integer type, which
 * Convert picks by a type code kept for each enumeration.
 */
using System.Runtime.CompilerServices;

namespace Vorneth;

/// <summary>Reads enumeration values as integers without boxing them.</summary>
public static class EnumConverter
{
    public static class Underlying<T>
    {
        /// <summary>
        /// Worked out once per T. For an enumeration GetTypeCode gives the underlying type; any
        /// other T gets Empty, which leads Convert to its exception.
        /// </summary>
        public static readonly TypeCode Value = typeof(T).IsEnum ? Type.GetTypeCode(typeof(T)) : TypeCode.Empty;
    }

    /// <summary>Greater values lose their upper bits.</summary>
    public static int Convert<T>(T value) => Underlying<T>.Value switch
    {
        TypeCode.SByte => Unsafe.As<T, sbyte>(ref value),
        TypeCode.Byte => Unsafe.As<T, byte>(ref value),
        TypeCode.Int16 => Unsafe.As<T, short>(ref value),
        TypeCode.UInt16 => Unsafe.As<T, ushort>(ref value),
        TypeCode.Int32 or TypeCode.UInt32 => Unsafe.As<T, int>(ref value),
        TypeCode.Int64 or TypeCode.UInt64 => (int)Unsafe.As<T, long>(ref value),
        _ => throw new AggregateException($"{typeof(T).Name} is not Enum"),
    };
}

/*
 * Reads enums from names or integers, and writes whichever of the two the context asks for.
 * Integers pass through From and ToInt, which convert between the enum and its underlying number
 * and reinterpret the memory of int and byte enums directly.
 */
using System.Runtime.CompilerServices;

namespace Vorneth.MessagePack;

sealed class DynamicEnumHandler<T>(SerializationContext context) : TypeHandler<T> where T : struct, Enum
{
    /// <summary>
    /// For an enum, GetTypeCode returns the code of its underlying type, which tells how many bytes
    /// may be reinterpreted.
    /// </summary>
    static readonly TypeCode number = Type.GetTypeCode(typeof(T));

    /// <summary>
    /// Names match in any case. Nil gives the value 0, and 64-bit integer forms are refused.
    /// </summary>
    public override T Read(Format format, FormatReader reader) => format.Value switch
    {
        _ when format.IsStringFamily => Enum.Parse<T>(context.TypeHandlers.Get<string>().Read(format, reader)!, ignoreCase: true),
        <= Format.PositiveFixIntMax => From(format.Value),
        >= Format.NegativeFixIntMin => From((sbyte)format.Value),
        Format.UInt8 => From(reader.ReadUInt8()),
        Format.UInt16 => From(reader.ReadUInt16()),
        Format.UInt32 => From(reader.ReadUInt32()),
        Format.Int8 => From(reader.ReadInt8()),
        Format.Int16 => From(reader.ReadInt16()),
        Format.Int32 => From(reader.ReadInt32()),
        Format.Nil => default,
        _ => throw new FormatException(this, format, reader),
    };

    public override void Write(T value, FormatWriter writer)
    {
        if (context.EnumOptions.PackingFormat == EnumPackingFormat.String)
            writer.Write(value.ToString());
        else
            writer.Write(ToInt(value));
    }

    /// <summary>
    /// Values beyond the range of int throw an OverflowException in the last arm, for example
    /// 3,000,000,000 in a uint enum.
    /// </summary>
    static int ToInt(T value) => number switch
    {
        TypeCode.Int32 => Unsafe.As<T, int>(ref value),
        TypeCode.Byte => Unsafe.As<T, byte>(ref value),
        _ => Convert.ToInt32(value),
    };

    /// <summary>
    /// The checked casts keep a number from wrapping round to another member: 300 for a byte enum
    /// throws instead of becoming 44.
    /// </summary>
    static T From(long value)
    {
        switch (number)
        {
            case TypeCode.Int32:
                int whole = checked((int)value);
                return Unsafe.As<int, T>(ref whole);
            case TypeCode.Byte:
                byte small = checked((byte)value);
                return Unsafe.As<byte, T>(ref small);
            default:
                return (T)Enum.ToObject(typeof(T), value);
        }
    }
}

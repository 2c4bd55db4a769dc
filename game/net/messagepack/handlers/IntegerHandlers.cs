/*
 * Reads and writes the integer types and char through one generic handler, whose behaviour follows
 * from the size and sign of T. Read matches the wire form against both, and Write widens to 64
 * bits and leaves the rest to the writer. The sealed classes just fix T.
 */
using System.Runtime.CompilerServices;

namespace Vorneth.MessagePack;

/// <summary>Accepts every integer form no wider than its own type.</summary>
abstract class IntegerHandler<T> : TypeHandler<T> where T : struct, IBinaryInteger<T>, IMinMaxValue<T>
{
    static bool Signed => T.IsNegative(T.MinValue);

    public override T Read(Format format, FormatReader reader)
    {
        int width = Unsafe.SizeOf<T>();
        // The width guards let the signed forms be truncated without loss. Unsigned forms need a
        // check, as the same width may not fit: 200 sent as UInt8 throws for sbyte. Signed forms
        // are refused for unsigned types even when the number is positive, and nil reads as 0.
        return format.Value switch
        {
            <= Format.PositiveFixIntMax => T.CreateTruncating(format.Value),
            >= Format.NegativeFixIntMin when Signed => T.CreateTruncating((sbyte)format.Value),
            Format.UInt8 => T.CreateChecked(reader.ReadUInt8()),
            Format.UInt16 when width >= 2 => T.CreateChecked(reader.ReadUInt16()),
            Format.UInt32 when width >= 4 => T.CreateChecked(reader.ReadUInt32()),
            Format.UInt64 when width >= 8 => T.CreateChecked(reader.ReadUInt64()),
            Format.Int8 when Signed => T.CreateTruncating(reader.ReadInt8()),
            Format.Int16 when Signed && width >= 2 => T.CreateTruncating(reader.ReadInt16()),
            Format.Int32 when Signed && width >= 4 => T.CreateTruncating(reader.ReadInt32()),
            Format.Int64 when Signed && width >= 8 => T.CreateTruncating(reader.ReadInt64()),
            Format.Nil => T.Zero,
            _ => throw new FormatException(this, format, reader),
        };
    }

    public override void Write(T value, FormatWriter writer)
    {
        // Sign decides the overload, so that a large ulong isn't passed on as a negative long.
        if (Signed)
            writer.Write(long.CreateTruncating(value));
        else
            writer.Write(ulong.CreateTruncating(value));
    }
}

sealed class SByteHandler : IntegerHandler<sbyte>;
sealed class ByteHandler : IntegerHandler<byte>;
sealed class ShortHandler : IntegerHandler<short>;
sealed class UShortHandler : IntegerHandler<ushort>;
sealed class IntHandler : IntegerHandler<int>;
sealed class UIntHandler : IntegerHandler<uint>;
sealed class LongHandler : IntegerHandler<long>;
sealed class ULongHandler : IntegerHandler<ulong>;
/// <summary>
/// A char travels as its UTF-16 code and not as text: 'A' is written as 65.
/// </summary>
sealed class CharHandler : IntegerHandler<char>;

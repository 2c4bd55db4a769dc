/*
 * Handles values declared as object. Read lets the format byte choose the result, reading scalars
 * directly and passing strings, binaries, arrays, maps and extensions to other handlers. Write
 * looks up the handler of the value's runtime type, but doesn't record that type, so a record
 * written here reads back as a dictionary.
 */
namespace Vorneth.MessagePack;

/// <summary>Values whose type only the input, or the value itself, tells.</summary>
sealed class ObjectHandler(SerializationContext context) : TypeHandler<object>
{
    /// <summary>
    /// Lazy, since this handler is made while the handler table is being built, and the handler of
    /// List&lt;object&gt; asks for this one in turn.
    /// </summary>
    readonly Lazy<TypeHandler<List<object>>> lists = new(() => context.TypeHandlers.Get<List<object>>());
    readonly Lazy<TypeHandler<Dictionary<object, object>>> maps = new(() => context.TypeHandlers.Get<Dictionary<object, object>>());

    /// <summary>
    /// Numbers are boxed as the type that their reader method returns, so callers should convert
    /// them and not unbox them to a fixed type.
    /// </summary>
    public override object? Read(Format format, FormatReader reader) => format.Value switch
    {
        Format.Nil => null,
        Format.False => false,
        Format.True => true,
        <= Format.PositiveFixIntMax => reader.ReadPositiveFixInt(format),
        >= Format.NegativeFixIntMin => reader.ReadNegativeFixInt(format),
        Format.UInt8 => reader.ReadUInt8(),
        Format.UInt16 => reader.ReadUInt16(),
        Format.UInt32 => reader.ReadUInt32(),
        Format.UInt64 => reader.ReadUInt64(),
        Format.Int8 => reader.ReadInt8(),
        Format.Int16 => reader.ReadInt16(),
        Format.Int32 => reader.ReadInt32(),
        Format.Int64 => reader.ReadInt64(),
        Format.Float32 => reader.ReadFloat32(),
        Format.Float64 => reader.ReadFloat64(),
        _ when format.IsStringFamily => context.TypeHandlers.Get<string>().Read(format, reader),
        _ when format.IsBinaryFamily => context.TypeHandlers.Get<byte[]>().Read(format, reader),
        _ when format.IsArrayFamily => lists.Value.Read(format, reader),
        _ when format.IsMapFamily => maps.Value.Read(format, reader),
        _ when format.IsExtFamily => ReadExt(format, reader),
        _ => throw new FormatException(this, format, reader),
    };

    object? ReadExt(Format format, FormatReader reader)
    {
        // The length comes before the type code in the input and must be read first. An
        // unregistered code makes GetExt throw.
        int length = reader.ReadExtLength(format);
        return context.TypeHandlers.GetExt(reader.ReadExtType(reader.ReadFormat())).ReadExt(length, reader);
    }

    public override void Write(object? value, FormatWriter writer)
    {
        if (value is null)
        {
            writer.WriteNil();
            return;
        }
        writer.Enter();
        context.TypeHandlers.Get(value.GetType()).Write(value, writer);
        writer.Leave();
    }
}

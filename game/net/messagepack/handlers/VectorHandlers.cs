/*
 * Reads and writes vectors, quaternions and colours as arrays of equal parts, by viewing the
 * struct's memory as a span of those parts. The base class does this for all of them, and the
 * sealed classes name the struct and its part type. Colours add further forms on reading: a
 * string, a map of channels and, for Color32, four raw bytes. Formats that a colour handler
 * doesn't know fall back to the array form of the base class.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vorneth.MessagePack;

/// <summary>Values of the engine that travel as an array of their parts.</summary>
abstract class VectorHandler<T, TPart>(SerializationContext context) : TypeHandler<T> where T : struct where TPart : struct
{
    readonly Lazy<TypeHandler<TPart>> parts = new(() => context.TypeHandlers.Get<TPart>());

    /// <summary>
    /// T must consist of nothing but TPart fields, and their order in memory is the order on the
    /// wire. A struct of 12 bytes with float parts gives 12 / 4 = 3 parts. The span points into the
    /// caller's variable, so writing to it changes that value.
    /// </summary>
    protected static Span<TPart> PartsOf(ref T value)
        => MemoryMarshal.CreateSpan(ref Unsafe.As<T, TPart>(ref value), Unsafe.SizeOf<T>() / Unsafe.SizeOf<TPart>());

    public override T Read(Format format, FormatReader reader)
    {
        if (!format.IsArrayFamily)
            throw new FormatException(this, format, reader);
        T value = default;
        var into = PartsOf(ref value);
        int length = reader.ReadArrayLength(format);
        // Too few parts are an error, as the remaining ones would silently stay 0.
        if (length < into.Length)
            throw new FormatException(this, format, reader);
        // Surplus parts are read and dropped, so that the reader ends up behind the array: of 5
        // parts for a Vector3, the first 3 are kept.
        for (int i = 0; i < length; i++)
        {
            var part = parts.Value.Read(reader.ReadFormat(), reader);
            if (i < into.Length)
                into[i] = part;
        }
        return value;
    }

    public override void Write(T value, FormatWriter writer)
    {
        var from = PartsOf(ref value);
        writer.WriteArrayHeader(from.Length);
        foreach (var part in from)
            parts.Value.Write(part, writer);
    }
}

sealed class Vector2Handler(SerializationContext context) : VectorHandler<Vector2, float>(context);
sealed class Vector3Handler(SerializationContext context) : VectorHandler<Vector3, float>(context);
sealed class Vector4Handler(SerializationContext context) : VectorHandler<Vector4, float>(context);
sealed class QuaternionHandler(SerializationContext context) : VectorHandler<Quaternion, float>(context);
sealed class Vector2IntHandler(SerializationContext context) : VectorHandler<Vector2Int, int>(context);
sealed class Vector3IntHandler(SerializationContext context) : VectorHandler<Vector3Int, int>(context);

/// <summary>Colours may also come by the names of their channels, or as an HTML colour.</summary>
abstract class ColorHandlerBase<T, TPart>(SerializationContext context) : VectorHandler<T, TPart>(context)
    where T : struct where TPart : struct
{
    readonly Lazy<TypeHandler<Dictionary<string, TPart>>> channels = new(() => context.TypeHandlers.Get<Dictionary<string, TPart>>());
    readonly Lazy<TypeHandler<string>> texts = new(() => context.TypeHandlers.Get<string>());

    protected abstract T From(Color color);

    public override T Read(Format format, FormatReader reader)
    {
        // A string that TryRead rejects doesn't throw, but gives the default colour.
        if (format.IsStringFamily)
            return From(HtmlColors.TryRead(texts.Value.Read(format, reader), out var color) ? color : default);
        if (!format.IsMapFamily)
            return base.Read(format, reader);

        // All four channels must be present under lower-case names, or the lookup throws
        // KeyNotFoundException. Other names are ignored, though their values must still be
        // readable as TPart.
        var named = channels.Value.Read(format, reader)!;
        T value = default;
        // The array must list the channels in the order in which the struct stores them, as they
        // are copied by position.
        new[] { named["r"], named["g"], named["b"], named["a"] }.CopyTo(PartsOf(ref value));
        return value;
    }
}

sealed class ColorHandler(SerializationContext context) : ColorHandlerBase<Color, float>(context)
{
    protected override Color From(Color color) => color;
}

sealed class Color32Handler(SerializationContext context) : ColorHandlerBase<Color32, byte>(context)
{
    readonly Lazy<TypeHandler<byte[]>> binaries = new(() => context.TypeHandlers.Get<byte[]>());

    protected override Color32 From(Color color) => (Color32)color;

    public override Color32 Read(Format format, FormatReader reader)
    {
        // The binary form is tested first because the base class would refuse it.
        if (!format.IsBinaryFamily)
            return base.Read(format, reader);
        byte[] bytes = binaries.Value.Read(format, reader)!;
        // The first four bytes are red, green, blue and alpha in the order of Write, and any
        // further ones are ignored.
        return bytes.Length >= 4
            ? new Color32(bytes[0], bytes[1], bytes[2], bytes[3])
            : throw new FormatException(this, format, reader);
    }

    /// <summary>
    /// Replaces the array form of the base class with a compact one, which the binary branch of
    /// Read takes back.
    /// </summary>
    public override void Write(Color32 value, FormatWriter writer) => writer.Write([value.R, value.G, value.B, value.A]);
}

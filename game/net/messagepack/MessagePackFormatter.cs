namespace Vorneth.MessagePack;

/// <summary>
/// Packs records as MessagePack and unpacks them. A record is a class or struct marked [Serializable] with a default
/// constructor; its fields travel, its properties do not. Any thread may use a formatter.
/// </summary>
public sealed class MessagePackFormatter(SerializationContext? context = null)
{
    public SerializationContext Context { get; set; } = context ?? SerializationContext.Default;

    public byte[] Serialize<T>(T? value)
    {
        var writer = new FormatWriter();
        Context.TypeHandlers.Get<T>().Write(value, writer);
        return writer.Written.ToArray();
    }

    public byte[] Serialize(Type type, object? value)
    {
        var writer = new FormatWriter();
        Context.TypeHandlers.Get(type).Write(value, writer);
        return writer.Written.ToArray();
    }

    public void Serialize<T>(Stream stream, T? value) => Serialize(stream, value?.GetType() ?? typeof(T), value);
    public void Serialize(Stream stream, Type type, object? value) => stream.Write(Serialize(type, value));

    public T? Deserialize<T>(byte[]? bytes) => Cast<T>(Deserialize(typeof(T), bytes));
    public T? Deserialize<T>(Stream stream) => Cast<T>(Deserialize(typeof(T), stream));

    /// <summary>Reads the first item; what follows it is ignored. No bytes give null.</summary>
    public object? Deserialize(Type type, byte[]? bytes)
    {
        if (bytes is null || bytes.Length == 0)
            return null;
        try
        {
            return Read(type, new FormatReader(bytes));
        }
        catch (FormatException e)
        {
            AttachSource(e, new FormatReader(bytes));
            throw;
        }
    }

    public object? Deserialize(Type type, Stream stream)
    {
        long start = stream.CanSeek ? stream.Position : 0;
        try
        {
            return Read(type, new FormatReader(stream));
        }
        catch (FormatException e) when (stream.CanSeek)
        {
            stream.Position = start;
            AttachSource(e, new FormatReader(stream));
            throw;
        }
    }

    public string? AsJson(byte[]? bytes) => bytes is { Length: > 0 } ? JsonConverter.Encode(new FormatReader(bytes), Context) : null;
    public string AsJson(Stream stream) => JsonConverter.Encode(stream, Context);

    object? Read(Type type, FormatReader reader) => Context.TypeHandlers.Get(type).Read(reader.ReadFormat(), reader);

    static T? Cast<T>(object? value) => value is null ? default : (T)value;

    /// <summary>A readable copy of the input travels with the error. Input that cannot even be shown fails in its own way.</summary>
    void AttachSource(FormatException error, FormatReader input)
        => error.Source = JsonConverter.Encode(input, null, Context.JsonOptions.HiddenKeys);
}

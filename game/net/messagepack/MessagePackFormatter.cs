namespace Vorneth.MessagePack;

/// <summary>
/// Packs records as MessagePack and unpacks them. A record is a class or struct marked [Serializable] with a
/// default constructor; its fields travel, its properties do not. Any thread may use a formatter.
/// </summary>
public sealed class MessagePackFormatter(SerializationContext? context = null)
{
    public SerializationContext Context { get; set; } = context ?? SerializationContext.Default;

    public byte[] Serialize<T>(T? value) => throw new NotImplementedException();
    public byte[] Serialize(Type type, object? value) => throw new NotImplementedException();
    public void Serialize<T>(Stream stream, T? value) => throw new NotImplementedException();
    public void Serialize(Stream stream, Type type, object? value) => throw new NotImplementedException();

    public T? Deserialize<T>(byte[]? bytes) => throw new NotImplementedException();
    public T? Deserialize<T>(Stream stream) => throw new NotImplementedException();
    public object? Deserialize(Type type, byte[]? bytes) => throw new NotImplementedException();
    public object? Deserialize(Type type, Stream stream) => throw new NotImplementedException();

    public string? AsJson(byte[]? bytes) => throw new NotImplementedException();
    public string AsJson(Stream stream) => throw new NotImplementedException();
}

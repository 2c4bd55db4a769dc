namespace Vorneth.MessagePack;

/// <summary>The options that govern a <see cref="MessagePackFormatter"/>, and the handlers made under them.</summary>
public sealed class SerializationContext
{
    static readonly Lazy<SerializationContext> shared = new(() => new SerializationContext());

    public DateTimeOptions DateTimeOptions = new();
    public EnumOptions EnumOptions = new();
    public ArrayOptions ArrayOptions = new();
    public MapOptions MapOptions = new();
    public JsonOptions JsonOptions = new();
    public readonly TypeHandlers TypeHandlers;

    public SerializationContext() => TypeHandlers = new TypeHandlers(this);

    public static SerializationContext Default => shared.Value;
}

namespace Vorneth.MessagePack;

public sealed class TypeHandlers(SerializationContext context)
{
    readonly SerializationContext context = context;
}

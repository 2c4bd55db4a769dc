using Vorneth.MessagePack;

namespace Vorneth.Net;

public sealed class ApiOptions
{
    /// <summary>The wire format of the game's API, for both of its ends.</summary>
    public static MessagePackFormatter MakeDefaultSerializer() => new(new SerializationContext
    {
        MapOptions = { NamingStrategy = new CamelCaseNamingStrategy() },
        DateTimeOptions = { PackingFormat = DateTimePackingFormat.Epoch },
        JsonOptions = { PrettyPrint = true },
    });
}

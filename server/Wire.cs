using Vorneth.MessagePack;
using Vorneth.Net;

namespace Server;

/// <summary>The game's wire format, as the server writes it: on the wire and in its records.</summary>
static class Wire
{
    public static MessagePackFormatter Format { get; } = Make();

    static MessagePackFormatter Make()
    {
        var format = ApiOptions.MakeDefaultSerializer();
        format.Context.DateTimeOptions.IgnoreUnsetOnPack = format.Context.DateTimeOptions.ReadAsUtc = true;
        return format;
    }
}

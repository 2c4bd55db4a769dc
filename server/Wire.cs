using Vorneth.MessagePack;
using Vorneth.Net;

namespace Server;

/// <summary>The game's wire format, as the server writes it: on the wire and in its records.</summary>
static class Wire
{
    public static MessagePackFormatter Format { get; } = Make();

    /// <summary>Whether it was thrown because of what stands in a record, and not by a fault of ours.</summary>
    public static bool IsUnreadable(Exception error)
        => error is System.FormatException or OverflowException or InvalidCastException or ArgumentException or KeyNotFoundException;

    static MessagePackFormatter Make()
    {
        var format = ApiOptions.MakeDefaultSerializer();
        format.Context.DateTimeOptions.IgnoreUnsetOnPack = format.Context.DateTimeOptions.ReadAsUtc = true;
        return format;
    }
}

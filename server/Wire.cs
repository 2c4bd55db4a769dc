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

    /// <summary>What another version of the game has noted in a record, and this one knows nothing of, stays in it.</summary>
    /// <param name="before">The record as it was read.</param>
    public static byte[] Pack<T>(T record, byte[]? before)
    {
        var packed = Format.Serialize(record);
        if (before is null || packed.AsSpan().SequenceEqual(before))
            return packed;
        try
        {
            var known = FieldsOf(Format.Serialize(Format.Deserialize<T>(before)));
            var others = FieldsOf(before).ExceptBy(known.Select(static field => field.Name), static field => field.Name).ToArray();
            return others.Length == 0 ? packed : Join([.. FieldsOf(packed), .. others]);
        }
        catch (Exception error) when (IsUnreadable(error))
        {
            return packed;
        }
    }

    static List<(string Name, byte[] Item)> FieldsOf(byte[] record)
    {
        var reader = new FormatReader(new MemoryStream(record));
        var fields = new List<(string, byte[])>();
        for (var left = reader.ReadMapLength(reader.ReadFormat()); left > 0; left--)
        {
            var start = (int)reader.Position;
            reader.Skip();
            var name = Convert.ToHexString(record.AsSpan(start..(int)reader.Position));
            reader.Skip();
            fields.Add((name, record[start..(int)reader.Position]));
        }
        return fields;
    }

    static byte[] Join(List<(string Name, byte[] Item)> fields)
    {
        var record = new MemoryStream();
        new FormatWriter(record).WriteMapHeader(fields.Count);
        foreach (var (_, item) in fields)
            record.Write(item);
        return record.ToArray();
    }

    static MessagePackFormatter Make()
    {
        var format = ApiOptions.MakeDefaultSerializer();
        format.Context.DateTimeOptions.IgnoreUnsetOnPack = format.Context.DateTimeOptions.ReadAsUtc = true;
        return format;
    }
}

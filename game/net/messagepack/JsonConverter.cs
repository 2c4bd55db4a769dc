/*
 * Renders one MessagePack item as JSON-like text, walking the reader once and collecting the
 * output in a single string builder. AppendStream takes a format byte and branches on it; arrays
 * and maps return to it through ReadItems for their elements, keys and values. Text is put down as
 * the bytes are read, so the order of the calls must match the order on the wire.
 * MessagePackFormatter uses this for AsJson and to attach a readable input to format errors.
 */
using System.Globalization;
using System.Text;

namespace Vorneth.MessagePack;

/// <summary>Shows an item as text for people: texts are not escaped.</summary>
public sealed class JsonConverter
{
    readonly SerializationContext context;
    readonly JsonOptions options;
    readonly IReadOnlySet<string> hiddenKeys;
    readonly FormatReader reader;
    readonly StringBuilder text = new();
    int depth;

    JsonConverter(FormatReader reader, SerializationContext? context, IReadOnlySet<string>? hiddenKeys)
    {
        this.context = context ?? SerializationContext.Default;
        options = this.context.JsonOptions;
        // Keys passed in replace those of the options. MessagePackFormatter needs this for errors,
        // where it shows the input under the default context but hides the keys of its own.
        this.hiddenKeys = hiddenKeys ?? options.HiddenKeys;
        this.reader = reader;
    }

    /// <summary>Shows the one item that starts at the stream's position.</summary>
    public static string Encode(Stream stream, SerializationContext? context)
        => Encode(new FormatReader(stream), context);

    internal static string Encode(FormatReader reader, SerializationContext? context, IReadOnlySet<string>? hiddenKeys = null)
        => new JsonConverter(reader, context, hiddenKeys).Encode();

    string Encode()
    {
        try
        {
            return AppendStream().ToString();
        }
        catch (Exception e)
        {
            // The text rendered so far goes along with the error, and its end shows roughly where
            // reading stopped.
            e.Source = text.ToString();
            throw;
        }
    }

    public override string ToString() => text.ToString();

    JsonConverter AppendStream()
    {
        var format = reader.ReadFormat();
        // What no earlier case takes, such as numbers, goes to the object handler and is printed
        // in the invariant culture, so 1.5 keeps its point whatever the device's language.
        return format.Value switch
        {
            Format.Nil => Append("null"),
            Format.True => Append("true"),
            Format.False => Append("false"),
            _ when format.IsStringFamily => AppendQuotedString(context.TypeHandlers.Get<string>().Read(format, reader)!),
            _ when format.IsBinaryFamily => StringifyBinary(context.TypeHandlers.Get<byte[]>().Read(format, reader)!),
            _ when format.IsArrayFamily => ReadArray(reader.ReadArrayLength(format)),
            _ when format.IsMapFamily => ReadMap(reader.ReadMapLength(format)),
            _ when format.IsExtFamily => ReadExt(format),
            Format.NeverUsed => throw new FormatException(format, reader),
            _ => Append(Convert.ToString(context.TypeHandlers.Get<object>().Read(format, reader), CultureInfo.InvariantCulture)!),
        };
    }

    JsonConverter Append(string part)
    {
        text.Append(part);
        return this;
    }

    JsonConverter AppendQuotedString(string part) => Append("\"").Append(part).Append("\"");
    JsonConverter AppendIfPretty(string part) => options.PrettyPrint ? Append(part) : this;
    JsonConverter ValueSeparator() => AppendIfPretty(options.ValueSeparator);

    JsonConverter Indent()
    {
        for (int i = 0; i < depth; i++)
            AppendIfPretty(options.IndentationString);
        return this;
    }

    JsonConverter StringifyBinary(byte[] bytes)
        => Append("[").Append(string.Join(",", bytes.Select(b => $"0x{b:X2}"))).Append("]");

    JsonConverter ReadArray(int length) => ReadItems("[", "]", length, withKeys: false);
    JsonConverter ReadMap(int length) => ReadItems("{", "}", length, withKeys: true);

    /// <summary>
    /// For a map, length counts pairs. The items 1 and 2 give [1,2]; with pretty printing each
    /// stands indented on its own line, the comma after the 1, and the closing bracket returns to
    /// the outer indentation.
    /// </summary>
    JsonConverter ReadItems(string open, string close, int length, bool withKeys)
    {
        Append(open);
        // An empty container closes on the same line and returns before Enter, so it owes no
        // Leave.
        if (length == 0)
            return Append(close);
        reader.Enter(0);
        ValueSeparator();
        depth++;
        for (int left = length - 1; left >= 0; left--)
        {
            Indent();
            if (withKeys)
                AppendEntry();
            else
                AppendStream();
            if (left > 0)
                Append(",");
            ValueSeparator();
        }
        depth--;
        reader.Leave();
        return Indent().Append(close);
    }

    void AppendEntry()
    {
        int key = text.Length;
        AppendStream();
        // The key is compared as it stands on the wire, without quotes: user_id, not UserId, under
        // snake case. Testing the count first avoids copying each key when none is hidden.
        bool isHidden = hiddenKeys.Count > 0 && hiddenKeys.Contains(text.ToString(key, text.Length - key).Trim('"'));
        Append(":").AppendIfPretty(" ");
        int value = text.Length;
        // A hidden value is still read and rendered, because the reader has to get past its bytes;
        // the text is then cut back to where the value began. With pin hidden, "pin":1234 becomes
        // "pin":"***". Maps stay visible, and their own keys are checked in turn.
        AppendStream();
        if (!isHidden || text[value] is '[' or '{')
            return;
        text.Length = value;
        AppendQuotedString("***");
    }

    JsonConverter ReadExt(Format format)
    {
        // The length comes before the type byte and the payload after it, so these reads cannot
        // change places.
        int length = reader.ReadExtLength(format);
        var handler = context.TypeHandlers.GetExt(reader.ReadExtType(reader.ReadFormat()));
        return Append(Convert.ToString(handler.ReadExt(length, reader), CultureInfo.InvariantCulture)!);
    }
}

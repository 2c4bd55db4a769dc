namespace Engine;

/// <summary>Colours as web pages and marked-up texts write them.</summary>
public static class HtmlColors
{
    static readonly Dictionary<string, Color> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = Color.Hex("FF0000"),
        ["cyan"] = Color.Hex("00FFFF"),
        ["blue"] = Color.Hex("0000FF"),
        ["darkblue"] = Color.Hex("0000A0"),
        ["lightblue"] = Color.Hex("ADD8E6"),
        ["purple"] = Color.Hex("800080"),
        ["yellow"] = Color.Hex("FFFF00"),
        ["lime"] = Color.Hex("00FF00"),
        ["fuchsia"] = Color.Hex("FF00FF"),
        ["white"] = Color.Hex("FFFFFF"),
        ["silver"] = Color.Hex("C0C0C0"),
        ["grey"] = Color.Hex("808080"),
        ["black"] = Color.Hex("000000"),
        ["orange"] = Color.Hex("FFA500"),
        ["brown"] = Color.Hex("A52A2A"),
        ["maroon"] = Color.Hex("800000"),
        ["green"] = Color.Hex("008000"),
        ["olive"] = Color.Hex("808000"),
        ["navy"] = Color.Hex("000080"),
        ["teal"] = Color.Hex("008080"),
        ["aqua"] = Color.Hex("00FFFF"),
        ["magenta"] = Color.Hex("FF00FF"),
    };

    /// <summary>Reads "#" with 3, 4, 6 or 8 digits, or a colour's name.</summary>
    public static bool TryRead(ReadOnlySpan<char> text, out Color color)
    {
        if (Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out color))
            return true;
        return text is ['#', .. var digits] && Color.TryHex(digits.Length is 3 or 4 ? Doubled(digits) : digits, out color);
    }

    static string Doubled(ReadOnlySpan<char> digits)
    {
        var text = "";
        foreach (var digit in digits)
            text += new string(digit, 2);
        return text;
    }
}

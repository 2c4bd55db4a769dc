using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Mewkin2;

/// <summary>What nearly every feature of the game needs now and then. Main thread only.</summary>
public static partial class Utility
{
    public const string PasswordCharas = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";
    public const string NewLineCRLF = "\r\n";
    public const string NewLineCR = "\r";
    public const string NewLineLF = "\n";

    static readonly StringBuilder tempString16 = new(16);
    static readonly StringBuilder tempString32 = new(32);
    static readonly StringBuilder tempString64 = new(64);
    static readonly StringBuilder tempString128 = new(128);
    static readonly StringBuilder tempString256 = new(256);

    // Shared: take the text out before calling anything that may want the same builder.
    public static StringBuilder GetTempStringBuilder16() => CleanStringBuilder(tempString16);
    public static StringBuilder GetTempStringBuilder32() => CleanStringBuilder(tempString32);
    public static StringBuilder GetTempStringBuilder64() => CleanStringBuilder(tempString64);
    public static StringBuilder GetTempStringBuilder128() => CleanStringBuilder(tempString128);
    public static StringBuilder GetTempStringBuilder256() => CleanStringBuilder(tempString256);
    public static StringBuilder CleanStringBuilder(StringBuilder builder) => builder.Clear();

    /// <summary>Lists show small numbers all the time; those are written once.</summary>
    static readonly string?[] smallNumbers = new string?[1000];

    public static string FormatNumber(long number) => number is >= 0 and < 1000
        ? smallNumbers[number] ??= number.ToString()
        : number.ToString("#,0");

    public static int[] StrArray2IntArray(string[] texts) => Array.ConvertAll(texts, int.Parse);

    public static string GenerateRandomString(int size) => System.Random.Shared.GetString(PasswordCharas, size);

    public static string ReplaceNewLine(string text) => text.ReplaceLineEndings();

    /// <summary>Undoes the escapes of regular expressions.</summary>
    public static string UnEscape(string text) => Regex.Unescape(text);

    public static void CopyToClipboard(string text) => Clipboard.Copy(text);

    /// <summary>Reads "#" with 3, 4, 6 or 8 digits, or a colour's name; white when it is neither.</summary>
    public static Color StringToColor(string text)
    {
        if (text.StartsWith('#') && text.Length is 4 or 5)
            text = string.Concat(text[1..].Select(static digit => new string(digit, 2)));
        else if (!text.StartsWith('#'))
            text = ColorNames.GetValueOrDefault(text, "");
        return Color.TryHex(text, out var color) ? color : Color.White;
    }

    static readonly Dictionary<string, string> ColorNames = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = "FF0000",
        ["cyan"] = "00FFFF",
        ["blue"] = "0000FF",
        ["darkblue"] = "0000A0",
        ["lightblue"] = "ADD8E6",
        ["purple"] = "800080",
        ["yellow"] = "FFFF00",
        ["lime"] = "00FF00",
        ["fuchsia"] = "FF00FF",
        ["white"] = "FFFFFF",
        ["silver"] = "C0C0C0",
        ["grey"] = "808080",
        ["black"] = "000000",
        ["orange"] = "FFA500",
        ["brown"] = "A52A2A",
        ["maroon"] = "800000",
        ["green"] = "008000",
        ["olive"] = "808000",
        ["navy"] = "000080",
        ["teal"] = "008080",
        ["aqua"] = "00FFFF",
        ["magenta"] = "FF00FF",
    };

    public static Color GetColor(int r, int g, int b) => new(r / 255f, g / 255f, b / 255f);
}

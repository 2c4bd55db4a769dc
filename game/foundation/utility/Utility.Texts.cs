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

    public static string ReplaceNewLine(string text)
        => text.Replace(NewLineCRLF, NewLineLF).Replace(NewLineCR, NewLineLF).Replace(NewLineLF, Environment.NewLine);

    /// <summary>Undoes the escapes of regular expressions.</summary>
    public static string UnEscape(string text) => Regex.Unescape(text);

    public static void CopyToClipboard(string text) => Clipboard.Copy(text);

    /// <summary>White when it is no colour.</summary>
    public static Color StringToColor(string text) => HtmlColors.TryRead(text, out var color) ? color : Color.White;

    public static Color GetColor(int r, int g, int b) => new(r / 255f, g / 255f, b / 255f);
}

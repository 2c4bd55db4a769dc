using System.Globalization;

namespace Mewkin2;

/// <summary>Fills names into texts, and reads the values that authors write.</summary>
public static class ScriptParseUtil
{
    /// <summary>"${NAME}" becomes the name's text. Names without one stay as they are written.</summary>
    public static string ReplaceVariables<T>(string source, T kv) where T : IEnumerable<KeyValuePair<string, string>>
    {
        foreach (var (name, text) in kv)
            source = source.Replace("${" + name + "}", text, StringComparison.Ordinal);
        return source;
    }

    public static bool TryGetEnumValue<T>(string name, bool ignoreCase, out T value) where T : struct
    {
        if (!typeof(T).IsEnum)
            throw new InvalidOperationException($"{typeof(T).FullName}はenumではありません");
        var comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        foreach (var member in Enum.GetNames(typeof(T)))
            if (string.Equals(member, name, comparison))
            {
                value = (T)Enum.Parse(typeof(T), member);
                return true;
            }
        value = default;
        return false;
    }

    /// <summary>Three numbers from 0 to 255.</summary>
    public static bool TryGetColor(string value, out Color color)
    {
        color = default;
        if (value.Split(',') is not [var r, var g, var b] || !TryParse(r, out var red) || !TryParse(g, out var green)
            || !TryParse(b, out var blue))
            return false;
        color = Utility.GetColor(red, green, blue);
        return true;

        static bool TryParse(string text, out int number)
            => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
    }

    public static void ThrowParseError(string key) => throw new FormatException($"コマンド【{key}】 の値が正しくありません");

    public static Vector3 GetVector3(string posX, string posY, string posZ) => new(Read(posX, "X"), Read(posY, "Y"), Read(posZ, "Z"));

    static float Read(string text, string axis)
    {
        if (!float.TryParse(text, CultureInfo.InvariantCulture, out var number))
            ThrowParseError($"座標指定({axis})");
        return number;
    }

    /// <summary>A line break is written as "\n". Every line ends with one, the last as well.</summary>
    public static string GetSplitText(string text)
    {
        var lines = Utility.GetTempStringBuilder256();
        foreach (var line in text.Split("\\n"))
            lines.AppendLine(line);
        return lines.ToString();
    }

    public static string CutNewLine(string text) => text.Replace(Environment.NewLine, "");
}

using System.Text;

namespace Mewkin2;

public static partial class Utility
{
    const int MinuteSeconds = 60;
    const int HourSeconds = 60 * MinuteSeconds;
    const int DaySeconds = 24 * HourSeconds;

    /// <summary>
    /// The greatest unit alone: "3日", "5時間", "12分". What is left below a minute counts as one. Children read the
    /// units in kana.
    /// </summary>
    /// <param name="unitFontSize">The size of the unit beside the number; negative for the text's own.</param>
    public static string GetTimeTextWithSecondShort(long second, int unitFontSize = -1, bool isChild = false)
    {
        var (number, unit) = second switch
        {
            >= DaySeconds => (second / DaySeconds, isChild ? "にち" : "日"),
            >= HourSeconds => (second / HourSeconds, isChild ? "じかん" : "時間"),
            > 0 => (Math.Max(1, second / MinuteSeconds), isChild ? "ふん" : "分"),
            _ => (0, ""),
        };
        if (number == 0)
            return "";
        var text = GetTempStringBuilder16();
        AppendTimeText(text, number, unitFontSize, unit);
        return text.ToString();
    }

    public static void AppendTimeText(StringBuilder builder, long number, int unitSize, string unit)
    {
        builder.Append(number.ToString(builder.Length == 0 ? "D" : "D2"));
        if (unitSize < 0)
            builder.Append(unit);
        else
            builder.Append($"<size={unitSize}>{unit}</size>");
    }

    public static string GetTimeTextWithSecondToDay(long second, int unitFontSize = -1) => SecondToDay(second) + "日";

    public static string GetTimeTextWithSecondToHour(long second, int unitFontSize = -1)
        => DivideUp(second, HourSeconds) + "時間";

    public static string GetTimeTextWithSecondToMinutes(long second, int unitFontSize = -1)
        => DivideUp(second, MinuteSeconds) + "分";

    public static long SecondToDay(long second) => DivideUp(second, DaySeconds);

    static long DivideUp(long second, int unit) => (second + unit - 1) / unit;

    /// <summary>"12:34", with the hours in front as soon as there are any.</summary>
    public static string GetTimeTextWithSecondMarkOffColon(long second)
    {
        var sign = second < 0 ? "-" : "";
        second = Math.Abs(second);
        var hours = second / HourSeconds;
        var rest = $"{second % HourSeconds / MinuteSeconds:D2}:{second % MinuteSeconds:D2}";
        return hours > 0 ? $"{sign}{hours}:{rest}" : sign + rest;
    }

    /// <summary>What is left until the limit by the server's clock.</summary>
    public static string GetRemainText(DateTime limit)
        => GetTimeTextWithSecondShort((long)ServerDataManager.I.Time.GetRemainingTime(limit).TotalSeconds);

    public static DateTime GetDateTimeFromUnixTime(long unixSeconds)
        => DateTimeOffset.FromUnixTimeSeconds(unixSeconds).LocalDateTime;

    /// <summary>A date without a time zone counts as the device's local time.</summary>
    public static long GetUnixTime(DateTime date) => ServerTime.ToUnixTime(date);
}

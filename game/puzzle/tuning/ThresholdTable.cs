namespace Mewkin2.Puzzle;

/// <summary>Gives to a count the value of the first limit that it doesn't exceed. The last limit is beyond any count.</summary>
public sealed class ThresholdTable(params (int Limit, int Value)[] steps)
{
    public const int Beyond = 99999;

    public int Count => steps.Length;

    /// <summary>-1 for a count beyond everything.</summary>
    public int IndexOf(int count)
    {
        for (var i = 0; i < steps.Length; i++)
            if (steps[i].Limit >= count)
                return i;
        return -1;
    }

    public int? Find(int count) => IndexOf(count) is >= 0 and var index ? steps[index].Value : null;

    /// <summary>One value more than there are limits.</summary>
    public static ThresholdTable Of(int[] limits, params int[] values)
        => new([.. values.Select((value, i) => (i < limits.Length ? limits[i] : Beyond, value))]);
}

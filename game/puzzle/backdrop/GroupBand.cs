namespace Mewkin2.Puzzle;

/// <summary>How great an occasion a group is. Only from the third level on the background takes part.</summary>
public static class GroupBand
{
    public const int None = 0, Lv3 = 3, Lv4 = 4, Lv5 = 5;

    public static int Of(int count)
    {
        var steps = Data.PuzzleConfig.LinkRatingEffectPieceCount;
        return count > steps[3] ? Lv5 : count > steps[2] ? Lv4 : count > steps[1] ? Lv3 : None;
    }

    public static float Pick(int count, float lv3, float lv4, float lv5) => Of(count) switch { Lv5 => lv5, Lv4 => lv4, _ => lv3 };
}

namespace Mewkin2.Puzzle;

public sealed partial class PuzzleConfig
{
    public int ItemCount => UseGroup?.Sprites.Length ?? 0;

    /// <summary>How large a group is, from 0 to 4. A group as large as a step has taken it.</summary>
    public int GetLinkRatingIndex(int count)
        => Math.Max(0, Array.FindIndex([.. LinkRatingEffectPieceCount, ThresholdTable.Beyond], step => step > count));

    /// <summary>A group as large as a step still waits as long as those below.</summary>
    public float GetCreateItemHeaderMoveDelay(int count)
    {
        var index = Array.FindIndex([.. LinkRatingEffectPieceCount, ThresholdTable.Beyond], step => step >= count);
        return index < 0 ? 0f : index switch
        {
            0 => CreateItemHeaderMoveDelayLv1,
            1 => CreateItemHeaderMoveDelayLv2,
            2 => CreateItemHeaderMoveDelayLv3,
            3 => CreateItemHeaderMoveDelayLv4,
            _ => CreateItemHeaderMoveDelayLv5,
        };
    }

    /// <summary>The group sizes by which what is won looks richer.</summary>
    public int[] CreateItemBGEffectCounts
        => [CreateItemBGEffectCountLv0, CreateItemBGEffectCountLv1, CreateItemBGEffectCountLv2, CreateItemBGEffectCountLv3];

    public void SetLevel(Level level) => _level = level;
}

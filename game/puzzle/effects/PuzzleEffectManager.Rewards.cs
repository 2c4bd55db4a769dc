namespace Mewkin2.Puzzle;

public sealed partial class PuzzleEffectManager
{
    ThresholdTable createItemBackEffectIds = null!;
}

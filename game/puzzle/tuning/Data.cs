/*
 * Hands out the puzzle's three tuning assets, each loaded from its fixed path at the first read
 * and kept from then on.
 */
namespace Mewkin2.Puzzle;

/// <summary>How the puzzle is tuned. It comes with the program.</summary>
public static class Data
{
    public const string ConfigPath = "PuzzleBoardPlay/Data/PuzzleConfig";
    public const string SkillConfigPath = "PuzzleBoardPlay/Data/PuzzleSkillConfig";
    public const string SpritePath = "PuzzleBoardPlay/Data/UISpriteResources";

    /// <summary>
    /// If a load gives null, nothing is kept and the next read loads again.
    /// </summary>
    public static PuzzleConfig PuzzleConfig => field ??= Assets.Load<PuzzleConfig>(ConfigPath);
    public static PuzzleSkillConfig PuzzleSkillConfig => field ??= Assets.Load<PuzzleSkillConfig>(SkillConfigPath);
    public static UISpriteResources Sprite => field ??= Assets.Load<UISpriteResources>(SpritePath);
}

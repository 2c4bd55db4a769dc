/*
 * Loads a puzzle skill's picture by its id, padded to two digits: skill 3 ends in "_03". The cache
 * flag changes nothing.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class PuzzleSkill : IIconRecord
{
    public const string IconImagePath = "ui/puzzle/ui_puzzle_skill_shadow_{0:D2}";

    /// <summary>Loaded every time.</summary>
    public async Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        await RecordAssets.Load<Sprite>(string.Format(IconImagePath, PuzzleSkillId)).WaitAsync(cancellation);
}

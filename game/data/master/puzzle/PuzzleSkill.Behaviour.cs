using Engine.Rendering;

namespace Mewkin2.Net;

public partial class PuzzleSkill
{
    public const string IconImagePath = "ui/puzzle/ui_puzzle_skill_shadow_{0:D2}";

    const int PuzzleTexts = 6;
    const int FirstDescription = 72;
    const int LastSkillId = 6;

    public string Description => PuzzleSkillId is >= 1 and <= LastSkillId
        ? ServiceLocator<IGameTexts>.Instance?.Get(PuzzleTexts, FirstDescription + PuzzleSkillId - 1) ?? ""
        : "";

    public async Task<Sprite?> LoadIconAsync(CancellationToken cancellation = default) =>
        await RecordAssets.Load<Sprite>(string.Format(IconImagePath, PuzzleSkillId)).WaitAsync(cancellation);

    public void LoadIcon(Action<Sprite?>? callback) => LoadIconAsync().HandTo(callback);
}

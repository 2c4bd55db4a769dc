using Engine.UI;

namespace Mewkin2;

/// <summary>The buttons at the left thumb: the island, its shop, and the puzzle.</summary>
public sealed class UIHomeLeft : GameTopTransitionalUI
{
    public HudButton shopButton = null!;
    public HudButton puzzleButton = null!;

    /// <summary>The puzzle waits to be played on.</summary>
    public SceneObject puzzlePauseIcon = null!;

    public void ChangeVisiblePuzzleButton() => puzzlePauseIcon.SetActive(SaveData.HasData(PuzzleSaveData.Key));

    public void UpdateArea() => ChangeVisiblePuzzleButton();
}

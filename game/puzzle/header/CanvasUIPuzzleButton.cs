/*
 * Ties each button to a key of ButtonEvent on opening and removes those keys on closing. Both
 * loops read the same table, so a new button needs only an entry there.
 */
using System.Collections;
using Engine.UI;

namespace Mewkin2.Puzzle;

/// <summary>Buttons for the moves that concern the whole board.</summary>
public sealed class CanvasUIPuzzleButton : CanvasUIBase
{
    public Button _newButton = null!;
    public Button _undoButton = null!;
    public Button _retryButton = null!;
    public Button _findButton = null!;
    public Button _nextStageButton = null!;

    (Button Button, string Key)[] Keys =>
        [
            (_newButton, ButtonEventKey.New),
            (_undoButton, ButtonEventKey.Undo),
            (_retryButton, ButtonEventKey.Retry),
            (_findButton, ButtonEventKey.Find),
            (_nextStageButton, ButtonEventKey.Next),
        ];

    protected override void Initialize(object? param)
    {
        foreach (var (button, key) in Keys)
            button.SetEvent(key);
    }

    protected override IEnumerator Close()
    {
        // Removal goes by key, so it concerns the Undo, Retry and Next actions that
        // PuzzleManager.Reset adds.
        foreach (var (_, key) in Keys)
            ButtonEvent.Remove(key);
        return base.Close();
    }
}

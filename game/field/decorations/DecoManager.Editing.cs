/*
 * Starts an edit: the edit buttons, if the game's UI has them, get the target before MoveControl
 * takes it up.
 */
namespace Mewkin2;

public sealed partial class DecoManager
{
    /// <summary>The player takes something up.</summary>
    public void BeginEdit(IGridObject target, EditModeParam param)
    {
        if (GameUI.IsValid && GameUI.I.editButtons.OrNull() is { } buttons)
        {
            buttons.Show(isImmediate: false);
            buttons.SetTarget(target, param);
        }
        MoveControl.MoveStart(target, param.Flag.IsNewPlacement());
    }
}

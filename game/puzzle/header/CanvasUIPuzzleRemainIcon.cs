/*
 * Shows a piece's picture and count, and follows DeleteCellEvent from Initialize until it is
 * destroyed.
 */
using Engine.UI;

namespace Mewkin2.Puzzle;

/// <summary>How many pieces of one kind are left.</summary>
public sealed class CanvasUIPuzzleRemainIcon : Component
{
    public Image _image = null!;
    public Label _textResource = null!;

    int _index;

    public void Initialize(int index, int amount)
    {
        EventMonitor<DeleteCellEvent>.Add(UpdateRemain);
        _index = index;
        _image.Sprite = Data.PuzzleConfig.UseGroup?.Sprites[index];
        _textResource.Text = amount.ToString();
    }

    public void UpdateRemain(DeleteCellEvent e)
    {
        // The cast makes a negative index huge, -1 becomes 4294967295, so one comparison covers
        // both ends; outside, the text stays.
        if ((uint)_index < (uint)e.Total.Length)
            _textResource.Text = e.Total[_index].ToString();
    }

    protected override void OnDestroy() => EventMonitor<DeleteCellEvent>.Remove(UpdateRemain);
}

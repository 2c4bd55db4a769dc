using Engine.UI;

namespace Mewkin2.Puzzle;

/// <summary>Says that the board is done; the next tap goes on to the result.</summary>
public sealed class CanvasUIPuzzleText : CanvasUIBase
{
    static readonly Action openResult = static () => EventMonitor<OpenResultEvent>.Broadcast(new OpenResultEvent());

    public Label _text = null!;

    protected override void Initialize(object? param)
    {
        _text.Text = "Clear";
        UIManager.I.SetOneShotAction(openResult);
    }
}

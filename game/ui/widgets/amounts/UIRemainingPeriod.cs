using Engine.UI;
using Multilingual;

namespace Mewkin2;

/// <summary>Until when something goes on, or from when until when.</summary>
public sealed class UIRemainingPeriod : Component
{
    public Label timeText = null!;

    /// <summary>Something without an end needs no label.</summary>
    public void Setup(DateTime? endAt)
    {
        if (endAt is { } end)
            timeText.Text = Text(TextIdGame.RemainingPeriod_Label, end);
        else
            Hide();
    }

    public void Setup(DateTime startAt, DateTime endAt) => timeText.Text = Text(TextIdGame.RemainingPeriod_Label_StartEnd, startAt, endAt);

    public void Hide() => Owner.SetActive(false);
}

using Engine.UI;
using Multilingual;

namespace Mewkin2;

/// <summary>Counts down to an end by the server's clock.</summary>
public sealed class UIRemainingTimeText : Component
{
    const float DelayTime = 0.3f;

    public Label timeText = null!;

    Action? onFinish;
    string format = "", finished = "";
    CancellationTokenSource? cts;

    public DateTime EndAt { get; private set; }

    /// <param name="endAt">Without an end there is nothing to show.</param>
    /// <param name="onFinish">Called when it is over.</param>
    /// <param name="format">What stands around the time.</param>
    /// <param name="finished">What stands there when it is over.</param>
    public void Setup(DateTime? endAt, Action? onFinish = null, string format = "{0}", string? finished = null)
    {
        CancelUpdate();
        if (endAt is not { } end)
        {
            Hide();
            return;
        }
        Owner.SetActive(true);
        (EndAt, this.onFinish, this.format) = (end, onFinish, format);
        this.finished = finished ?? Text(TextIdGame.RemainingTime_Finish);
        cts = new CancellationTokenSource();
        CountDown(cts.Token).Forget();
    }

    async Task CountDown(CancellationToken token)
    {
        while (Utility.GetRemainText(EndAt) is { Length: > 0 } remaining)
        {
            timeText.Text = string.Format(format, remaining);
            await Wait.Seconds(DelayTime, token);
        }
        timeText.Text = finished;
        onFinish?.Invoke();
    }

    public void CancelUpdate()
    {
        cts?.Cancel();
        cts = null;
    }

    public void Hide() => Owner.SetActive(false);

    protected override void OnDestroy() => CancelUpdate();
}

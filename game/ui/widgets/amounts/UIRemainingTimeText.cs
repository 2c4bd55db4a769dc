using Engine.UI;
using Multilingual;

namespace Mewkin2;

/// <summary>Counts down to an end by the server's clock.</summary>
public sealed class UIRemainingTimeText : Component
{
    const float DelayTime = 0.3f;

    public Label timeText = null!;

    Action? onFinish;
    CancellationTokenSource? cts;

    public DateTime EndAt { get; private set; }

    /// <param name="endAt">Without an end there is nothing to show.</param>
    public void Setup(DateTime? endAt, Action? onFinish = null)
    {
        if (endAt is not { } end)
        {
            Hide();
            return;
        }
        CancelUpdate();
        Owner.SetActive(true);
        (EndAt, this.onFinish) = (end, onFinish);
        cts = new CancellationTokenSource();
        CountDown(cts.Token).Forget();
    }

    async Task CountDown(CancellationToken token)
    {
        while (Utility.GetRemainText(EndAt) is { Length: > 0 } remaining)
        {
            timeText.Text = remaining;
            await Wait.Seconds(DelayTime, token);
        }
        timeText.Text = TextHolder.I.Get(Category.Game, TextIdGame.RemainingTime_Finish) ?? "";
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

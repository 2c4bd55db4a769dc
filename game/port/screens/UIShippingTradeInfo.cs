using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The trip in short: how long it takes, what it costs, and what is in the hold.</summary>
public sealed class UIShippingTradeInfo : Component
{
    public sealed record Param(Shipping Shipping, ShippingDestination ShippingDestination, UserShipping? UserShipping, UIShippingTop.ReserveData ReserveData);

    const float PulseScale = 1.1f, LevelUpScale = 1.4f, PulseTime = 0.2f, PulsePause = 1f;

    public Label timeLabel = null!, coinLabel = null!;
    public Button startButton = null!;
    public UIShippingReserve shippingReserve = null!;

    /// <summary>Where alerts rise.</summary>
    public RectTransform hintPos = null!;

    Param param = null!;
    object? hintWindow;
    Tween? sequence;

    public void Setup(Param param)
    {
        this.param = param;
        param.ReserveData.OnChangeReserve -= Refresh;
        param.ReserveData.OnChangeReserve += Refresh;
        shippingReserve.Setup(param);
        ShowTime();
        coinLabel.Text = Utility.FormatNumber(param.ShippingDestination.RequiredCoin);
        UpdateStartBtn();
    }

    void ShowTime() => timeLabel.Text = Utility.GetTimeTextWithSecondMarkOffColon(param.UserShipping?.GetUseTime(param.ShippingDestination) ?? param.ShippingDestination.UseTime);

    /// <summary>The trip takes less time from now on.</summary>
    public async Task PlayLevelupDirector()
    {
        var time = timeLabel.Transform;
        await time.ScaleTo(LevelUpScale, PulseTime).Ease(Engine.Ease.OutQuad).EndWith(this);
        ShowTime();
        await time.ScaleTo(1f, PulseTime).Ease(Engine.Ease.OutBack).EndWith(this);
    }

    public void Refresh()
    {
        shippingReserve.RefreshList();
        UpdateStartBtn();
    }

    public void UpdateStartBtn() => SetEnableBtnAnim(param.ReserveData.List.Count > 0 && ServerDataManager.I.User?.Coin >= param.ShippingDestination.RequiredCoin);

    /// <summary>A button that can be pressed beckons.</summary>
    public void SetEnableBtnAnim(bool isEnable)
    {
        if (isEnable == startButton.Interactable && sequence is not null == isEnable)
            return;
        startButton.Interactable = isEnable;
        sequence?.Kill();
        (sequence, startButton.Transform.LocalScale) = (null, Vector3.One);
        if (isEnable)
            Pulse();
    }

    void Pulse()
    {
        const float whole = 4 * PulseTime + PulsePause;
        sequence = Tweens.FromTo(0f, whole, whole, time =>
        {
            var beat = time < 4 * PulseTime ? MathF.Abs(MathF.Sin(MathF.PI * time / (2 * PulseTime))) : 0f;
            startButton.Transform.LocalScale = new Vector3(float.Lerp(1f, PulseScale, beat));
        }).EndWith(this).OnComplete(Pulse);
    }

    /// <summary>One at a time.</summary>
    public void ShowAlert(string message)
    {
        if (hintWindow is null)
            hintWindow = GameUI.I.FrontUI.Open(FrontUIType.HintWindow, new UIHintWindow.HintParam(message, Canvas.ToScreen(hintPos, hintPos.Position), () => hintWindow = null));
    }
}

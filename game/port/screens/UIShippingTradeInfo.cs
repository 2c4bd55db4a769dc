using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The trip in short: how long it takes, what it costs, and what is in the hold.</summary>
public sealed class UIShippingTradeInfo : Component
{
    public sealed record Param(
        Shipping Shipping, ShippingDestination ShippingDestination, UserShipping? UserShipping,
        UIShippingTop.ReserveData ReserveData);

    const string Format_LevelUpValue = "-{0}%";
    const float LevelUpScale = 1.3f, PulseTime = 0.2f, CountTime = 1f, Pale = 0.45f;

    public Label timeLabel = null!, coinLabel = null!;
    public Button startButton = null!;

    /// <summary>Pale while the ship can't leave; a tap on the button tells why.</summary>
    public CanvasGroup startButtonGroup = null!;
    public UIShippingReserve shippingReserve = null!;

    /// <summary>All that the loads are made of.</summary>
    public ScrollView requestScrollView = null!;
    public UIItemAmountListItem requestCell = null!;

    /// <summary>How much faster the ship has become; only while that is on show.</summary>
    public Label levelupDirectorValueText = null!;
    public float levelupBeforeDelay = 1f, levelupAfterDelay = 1f;

    /// <summary>Where alerts rise.</summary>
    public RectTransform hintPos = null!;

    Param param = null!;
    FrontUIBase? hintWindow;
    Tween? sequence;

    public void Setup(Param param)
    {
        this.param = param;
        param.ReserveData.OnChangeReserve -= Refresh;
        param.ReserveData.OnChangeReserve += Refresh;
        shippingReserve.Setup(param);
        ShowTime();
        coinLabel.Text = Utility.FormatNumber(param.ShippingDestination.RequiredCoin);
        Header?.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, param.ShippingDestination.RequiredCoin, isShowBadge: false);
        ValuePlate.SetActive(false);
        UIEffects.Preload(LevelUpMode.ID_Effect_Leveup, EffectId.Reserve_Add);
        ShowRequest();
        UpdateStartBtn();
    }

    static UIGameTopHeader? Header => GameUI.I.Top.OrNull()?.Header;
    SceneObject ValuePlate => levelupDirectorValueText.Transform.Parent!.Owner;

    /// <summary>The fee is nobody's concern any more.</summary>
    public void Close() => Header?.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, 0, isShowBadge: false);

    void ShowTime(int seconds) => timeLabel.Text = Utility.GetTimeTextWithSecondMarkOffColon(seconds);
    void ShowTime() => ShowTime(param.UserShipping?.GetUseTime(param.ShippingDestination) ?? param.ShippingDestination.UseTime);

    void ShowRequest() => requestScrollView.Build(GetRequestItemAmounts(), requestCell.Owner);

    /// <summary>Each material once, in the order in which it was first needed.</summary>
    List<UIItemAmountListItem.Param> GetRequestItemAmounts()
        =>
        [
            .. param.ReserveData.List.SelectMany(static load => load.RequiredItems).GroupBy(static item => item.ItemId)
                .Select(static same => new UIItemAmountListItem.Param(new ItemAmount
                {
                    ItemId = same.Key,
                    Amount = same.Sum(static item => item.Amount),
                })),
        ];

    /// <summary>The clock runs down to what the trip takes from now on.</summary>
    /// <param name="prevValue">The percents of time saved so far.</param>
    /// <param name="nowValue">And from now on.</param>
    public async Task PlayLevelupDirector(int prevValue, int nowValue)
    {
        var from = param.ShippingDestination.GetCreationTime(prevValue);
        var to = param.ShippingDestination.GetCreationTime(nowValue);
        var time = timeLabel.Transform;
        ShowTime(from);
        levelupDirectorValueText.Text = string.Format(Format_LevelUpValue, nowValue);
        ValuePlate.SetActive(true);
        try
        {
            await Wait.Seconds(levelupBeforeDelay, DestroyToken);
            SoundEffects.Play(LevelUpMode.LevelupSE_ID.SpeedUpRecipes);
            UIEffects.Play(LevelUpMode.ID_Effect_Leveup, time, new(timeLabel.Owner.RectTransform.WorldRect.Center, 0));
            await time.ScaleTo(LevelUpScale, PulseTime).Ease(Engine.Ease.OutQuad).EndWith(this);
            await Tweens.FromTo(0f, 1f, CountTime, share => ShowTime((int)float.Lerp(from, to, Math.Clamp(share, 0f, 1f))))
                .Ease(Engine.Ease.Linear).EndWith(this);
            await time.ScaleTo(1f, PulseTime).Ease(Engine.Ease.OutBack).EndWith(this);
            await Wait.Seconds(levelupAfterDelay, DestroyToken);
        }
        finally
        {
            if (this.IsAlive())
                ValuePlate.SetActive(false);
        }
    }

    public void Refresh()
    {
        // Whatever it asked for, the player has gone on.
        hintWindow?.Close();
        shippingReserve.RefreshList();
        ShowRequest();
        UpdateStartBtn();
    }

    public void UpdateStartBtn()
        => SetEnableBtnAnim(param.ReserveData.List.Count > 0 && ServerDataManager.I.User?.Coin >= param.ShippingDestination.RequiredCoin);

    /// <summary>A button that can be pressed beckons.</summary>
    public void SetEnableBtnAnim(bool isEnable)
    {
        startButtonGroup.Alpha = isEnable ? 1f : Pale;
        if (sequence is not null == isEnable)
            return;
        sequence?.Kill();
        startButton.Transform.LocalScale = Vector3.One;
        sequence = isEnable ? TripButtons.Beckon(startButton) : null;
    }

    /// <summary>One at a time.</summary>
    public void ShowAlert(string message)
    {
        if (hintWindow is null)
            hintWindow = GameUI.I.FrontUI.Open(
                FrontUIType.HintWindow,
                new UIHintWindow.HintParam(message, Canvas.ToScreen(hintPos, hintPos.Position), () => hintWindow = null));
    }
}

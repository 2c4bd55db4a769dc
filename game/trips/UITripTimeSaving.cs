using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Those who are away come back at once, for rubies.</summary>
public abstract class UITripTimeSaving<TParam> : AppStackableUIBase<TParam> where TParam : AppUIStackerDefaultParam
{
    const float PurchaseRubyAnimTime = 0.4f;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label priceSingleText = null!, timeText = null!;
    public UISlider timeSlider = null!;

    TripControl? place;
    bool isEscaping, isSendingApi;
    int shownSeconds;

    /// <summary>What the rubies are for.</summary>
    protected abstract TextIdGame NameId { get; }

    protected int Cost => ServerDataManager.I.ReduceTimeCost.GetCost(place!.LeftTimeSecond);

    /// <summary>What the player has before anything is paid.</summary>
    protected static int Balance => ServerDataManager.I.UserGold?.Sum ?? 0;

    static UIGameTop? Hud => GameUI.I.Top.OrNull();

    /// <summary>The server brings them back, and so does the place.</summary>
    protected abstract Task Hurry();

    public override UITransitionBase GetTransition() => transition;

    protected void Begin(TripControl place)
    {
        (this.place, shownSeconds) = (place, 0);
        window.Setup(null, () => OnEscape(null));
        Hud?.ChangeVisible(TransitionAnchor.Header);
        Hud?.Header.ChangeVisible(UIGameTopHeader.ViewType.Gold, isImmediate: false);
    }

    protected override void OnUpdate()
    {
        if (place is null || isEscaping || isSendingApi)
            return;
        var seconds = place.LeftTimeSecond;
        if (seconds < 1)
        {
            // Nobody has to be asked any more.
            (CommonUI.I.Stacker.Peek as UIGoldUseConfirmDialog)?.AutoClose();
            OnEscape(null);
            return;
        }
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        timeText.Text = Utility.GetTimeTextWithSecondMarkOffColon(seconds);
        timeSlider.SetFillRate(place.ProgressRate, isImmediate: true);
        priceSingleText.Text = $"{Cost}";
    }

    public void OnClickReduceTime()
    {
        if (isSendingApi || isEscaping)
            return;
        var cost = Cost;
        if (Balance >= cost)
            CommonUI.I.OpenUseGoldConfirmDialog(new UIGoldUseConfirmDialog.Param
            {
                Amount = cost, OnClickOk = () => RequestReduceTime().Forget(), Name = Text(NameId),
                NameSuffix = Text(TextIdGame.ReduceSuffix_2), IsDialog = true,
            });
        else
            UIOpen.OfferRubies(Stacker!, cost);
    }

    async Task RequestReduceTime()
    {
        if (place!.LeftTimeSecond < 1)
            return;
        isSendingApi = true;
        var header = Hud?.Header;
        header?.IsDisableUpdateGoldAmount = true;
        try
        {
            using var hold = CommonUI.KeepTouchesOff();
            await Hurry();
            header?.IsDisableUpdateGoldAmount = false;
            if (header is not null)
                await header.GoldUIUpdateAnim(PurchaseRubyAnimTime, 0f, DestroyToken);
        }
        catch (NetworkManager.NotifyException) { }
        finally
        {
            header?.IsDisableUpdateGoldAmount = false;
            isSendingApi = false;
        }
        OnEscape(null);
    }

    /// <summary>Once this one is on top: something may have been opened over it.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (isEscaping || Stacker is null)
        {
            onComplete?.Invoke();
            return;
        }
        isEscaping = true;
        Leave(onComplete).Forget();
    }

    async Task Leave(Action? onComplete)
    {
        try
        {
            while (Stacker!.Holds(this))
                if (Stacker.Peek == this)
                    await Stacker.Pop();
                else
                    await Wait.NextFrame();
        }
        finally
        {
            Hud?.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin, isImmediate: true);
            Hud?.ChangeVisible(TransitionAnchor.All);
            onComplete?.Invoke();
        }
    }
}

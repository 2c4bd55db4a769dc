using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>How much the player has of one currency. It counts up and down, and can be held still while icons fly towards it.</summary>
public sealed class UIGameTopCurrency : Component
{
    public enum CurrencyType
    {
        Coin = 0,
        Gold = 1,
        PaidGold = 2,
        AreaOpenToken = 3,
        PaidAreaOpenToken = 4,
        LotteryTicket = 5,
    }

    const int ADD_CURRENCY_ANIMATION_INDEX = 2, SUB_IN_CURRENCY_ANIMATION_INDEX = 3, SUB_OUT_CURRENCY_ANIMATION_INDEX = 4;

    public CurrencyType currencyType;
    public Label amountText = null!;
    public SceneObject? amountNoEnough;
    public SimpleTweenSequencePlayer addAnimation = null!;

    /// <summary>Plays on its own: the counter's motions cut each other short, and would leave the icon bleached.</summary>
    public SimpleTweenSequencePlayer? flash;

    public RectTransform iconTrans = null!;
    public RectTransform textTrans = null!;
    public Button? addButton;

    /// <summary>How far the amount moves into the place of the hidden "+".</summary>
    public float diffButtonWidth = 60f;

    public float addAnimationScale = 1.4f, addTextAnimationScale = 1.2f, addAnimationDuration = 0.14f;

    int dispAmount;
    Color enoughColor;
    float? iconInitialScale;
    Vector2? defaultTextAnchorPoint;
    Tween? amountTween;
    TweenSequence? addSequence;
    readonly CancellationTokenManager scaleCTS = new();

    public CurrencyType Currency => currencyType;
    public RectTransform IconTransform => iconTrans;

    /// <summary>The amount stays as it is, whatever the player gets, until somebody lets it go on.</summary>
    public bool IsDisableUpdateAmount { get; set; }

    /// <summary>The player has so much already, but hasn't seen it come.</summary>
    public int AmountToCome { get; set; }

    public int DisplayAmount
    {
        get => dispAmount;
        set
        {
            if (dispAmount == value)
                return;
            dispAmount = value;
            ShowAmount();
        }
    }

    public bool IsPaidOnly => currencyType is CurrencyType.PaidGold or CurrencyType.PaidAreaOpenToken;

    protected override void OnCreate()
    {
        enoughColor = amountText.Color;
        ShowAmount();
    }

    protected override void OnStart() => SaveInitialData();

    void ShowAmount() => amountText.Text = currencyType == CurrencyType.Coin ? Utility.FormatNumber(dispAmount) : dispAmount.ToString();

    public int GetCurrentCurrencyAmount()
    {
        var data = ServerDataManager.I;
        return currencyType switch
        {
            CurrencyType.Coin => data.User?.Coin ?? 0,
            CurrencyType.Gold => data.UserGold?.Sum ?? 0,
            CurrencyType.PaidGold => data.UserGold?.PaidGold ?? 0,
            CurrencyType.AreaOpenToken => data.UserToken.GetSum(TokenType.AreaOpenToken),
            CurrencyType.PaidAreaOpenToken => data.UserToken.GetTokenCount(TokenType.AreaOpenToken, isPaid: true),
            _ => data.UserLotteryTicket is [var ticket, ..] ? ticket.Amount : 0,
        };
    }

    /// <param name="isImmediate">Without counting.</param>
    /// <param name="duration">Seconds to count.</param>
    /// <param name="onComplete">Called only when it had to count.</param>
    public void UpdateAmount(bool isImmediate, float duration = 0f, Action? onComplete = null)
    {
        if (IsDisableUpdateAmount)
            return;
        var amount = GetCurrentCurrencyAmount() - AmountToCome;
        if (isImmediate || !ActiveAndEnabled)
        {
            amountTween?.Kill(complete: true);
            DisplayAmount = amount;
        }
        else if (amount != dispAmount)
        {
            amountTween?.Kill();
            amountTween = Tweens.To(() => dispAmount, Count, amount, duration).Ease(Ease.Linear).EndWith(this)
                .OnComplete(() => onComplete?.Invoke());
        }
    }

    void Count(int amount)
    {
        PlayCoinCountUpSE(amount);
        DisplayAmount = amount;
    }

    public void PlayCoinCountUpSE(int newDispAmount)
    {
        if (newDispAmount != dispAmount)
            SoundEffects.Play(SE_ID.UI_CoinCountUp);
    }

    /// <summary>Shows the total, or only what was paid for.</summary>
    public void SwitchCurrencyType(bool isPaid) => SwitchCurrencyType(currencyType switch
    {
        CurrencyType.Gold or CurrencyType.PaidGold => isPaid ? CurrencyType.PaidGold : CurrencyType.Gold,
        CurrencyType.AreaOpenToken or CurrencyType.PaidAreaOpenToken => isPaid
            ? CurrencyType.PaidAreaOpenToken
            : CurrencyType.AreaOpenToken,
        _ => currencyType,
    });

    public void SwitchCurrencyType(CurrencyType type)
    {
        if (currencyType == CurrencyType.Coin || currencyType == type)
            return;
        currencyType = type;
        var isHeld = IsDisableUpdateAmount;
        IsDisableUpdateAmount = false;
        UpdateAmount(isImmediate: true);
        IsDisableUpdateAmount = isHeld;
    }

    /// <summary>A short jump of joy when something arrives.</summary>
    public void PlayAddAnimation()
    {
        SaveInitialData();
        var rest = iconInitialScale!.Value;
        addAnimation.Play(ADD_CURRENCY_ANIMATION_INDEX);
        flash?.Play(0);
        addSequence?.Kill();
        addSequence = new TweenSequence()
            .Append(Tweens.FromTo(0f, 1f, addAnimationDuration, share => Grow(rest, share)))
            .Call(EndFlash)
            .Append(Tweens.FromTo(1f, 0f, addAnimationDuration, share => Grow(rest, share)))
            .EndWith(this);
    }

    /// <summary>Wherever it is stopped, the icon doesn't stay bright, nor the counter in the air.</summary>
    void EndFlash()
    {
        addAnimation.Stop();
        addAnimation.Reset(ADD_CURRENCY_ANIMATION_INDEX);
    }

    void Grow(float rest, float share)
    {
        share = Math.Clamp(share, 0f, 1f);
        iconTrans.SetTweenScale(float.Lerp(rest, addAnimationScale, share));
        textTrans.SetTweenScale(float.Lerp(1f, addTextAnimationScale, share));
    }

    /// <summary>Ends with the clip, or when a newer one takes its place.</summary>
    public async Task PlayUIChangeScaleAnim(int animIndex)
    {
        if (!Owner.Active)
            return;
        scaleCTS.Cancel();
        try
        {
            await addAnimation.PlayAsync(animIndex, token: scaleCTS.CreateToken());
        }
        catch (OperationCanceledException) { }
    }

    /// <summary>Swells, counts to what the player has now, and shrinks again.</summary>
    public async Task PlayUIUpdateAnim(float duration, float delay, CancellationToken token = default, Action? onComplete = null)
    {
        try
        {
            if (delay > 0f)
                await Wait.Seconds(delay, token);
            Owner.RectTransform.SetTweenScale(1f);
            await PlayUIChangeScaleAnim(SUB_IN_CURRENCY_ANIMATION_INDEX);
            IsDisableUpdateAmount = false;
            UpdateAmount(isImmediate: false, duration);
            await Wait.Seconds(duration, token);
        }
        catch (OperationCanceledException) when (this.IsAlive())
        {
            // The screen that held it still has closed meanwhile.
            Reset();
            throw;
        }
        await PlayUIChangeScaleAnim(SUB_OUT_CURRENCY_ANIMATION_INDEX);
        onComplete?.Invoke();
    }

    /// <summary>Colours the amount.</summary>
    /// <returns>Whether the player has enough.</returns>
    public bool ChangeEnoughState(int requiredAmount, bool isShowBadge)
    {
        var isEnough = GetCurrentCurrencyAmount() >= requiredAmount;
        amountText.Color = isEnough ? enoughColor : ColorConst.text04;
        amountNoEnough?.SetActive(!isEnough && isShowBadge);
        return isEnough;
    }

    public void SetVisibleAddButton(bool isVisible)
    {
        if (addButton is null)
            return;
        var place = defaultTextAnchorPoint ??= textTrans.AnchoredPosition;
        addButton.Owner.SetActive(isVisible);
        textTrans.AnchoredPosition = place with { X = place.X + (isVisible ? 0f : diffButtonWidth) };
    }

    /// <summary>More of it can be had in the shops.</summary>
    public void OnPushAdd()
    {
        if (GameUI.I.Top.Header.IsChangingView || CommonUI.I.Shield.IsFilled)
            return;
        if (currencyType is CurrencyType.Gold or CurrencyType.PaidGold)
            UIOpen.OpenRubyShop();
        else if (currencyType is CurrencyType.AreaOpenToken or CurrencyType.PaidAreaOpenToken)
            UIOpen.OpenRubyItemShopToToken(static () => GameUI.I.Stacker.Get<UIFixedAreaFacilityRepairTop>()?.OnUpdateTokenAmount());
    }

    public void Reset()
    {
        IsDisableUpdateAmount = false;
        Owner.RectTransform.SetTweenScale(1f);
        UpdateAmount(isImmediate: true);
        SaveInitialData();
        iconTrans.SetTweenScale(iconInitialScale!.Value);
        textTrans.SetTweenScale(1f);
    }

    public void SaveInitialData() => iconInitialScale ??= iconTrans.LocalScale.X;
}

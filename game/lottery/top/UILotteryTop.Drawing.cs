using Mewkin2.Net;

namespace Mewkin2;

// From the question to the drum.
public sealed partial class UILotteryTop
{
    /// <summary>Plays while the drum turns.</summary>
    public const int EXEC_BGM_ID = BGM_ID.Facility_FastFoodRestaurant;

    event Action<LotteryDrawResponse, LotteryHandle>? onExecuteLottery;

    public void AddExecuteLotteryAction(Action<LotteryDrawResponse, LotteryHandle> listener) => onExecuteLottery += listener;

    public void ConfirmExecLottery(LotteryHandle handle) => AskAndDraw(handle).Forget();

    async Task AskAndDraw(LotteryHandle handle)
    {
        if (!IsUIStackProcessing && CurrentState == LotteryState.Top && await ConfirmLottery(handle) is > 0 and var count)
            await StartLottery(handle, count, null);
    }

    /// <summary>Pays, and leads to the drum behind a curtain.</summary>
    /// <param name="handle">How to draw.</param>
    /// <param name="amount">How many bundles.</param>
    /// <param name="clear">Behind the closed curtain: takes away what is left of the draw before.</param>
    /// <returns>False when the server refused it. Nothing was paid then, and everything is as before.</returns>
    async Task<bool> StartLottery(LotteryHandle handle, int amount, Func<Task>? clear)
    {
        if (CurrentState is LotteryState.PushHandle or LotteryState.Close)
            return false;
        var before = CurrentState;
        CurrentState = LotteryState.PushHandle;
        using var hold = CommonUI.KeepTouchesOff();
        GameManager.GetScene<LotteryUIScene>()?.LoadLotteryExecDirection().Forget();
        if (await Pay(handle, amount) is not { Result: not null } response)
        {
            CurrentState = before;
            // The offer may be out of date.
            if (before == LotteryState.Top)
                await FetchLotteries();
            return false;
        }
        onExecuteLottery?.Invoke(response, handle);
        pickupItemList.ChangeVisibleManekin(false);
        ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.None);
        uiHeaderFooter.Hide();
        await UILotteryLoadingAnimation.Close();
        try
        {
            if (clear is not null)
                await clear();
            await ExecuteLottery(response, handle);
        }
        catch
        {
            // The prizes are the player's, and the way back must be open.
            UILotteryLoadingAnimation.Open();
            ReturnToTop();
            throw;
        }
        return true;
    }

    /// <summary>The counter shows the price as soon as it is paid.</summary>
    async Task<LotteryDrawResponse?> Pay(LotteryHandle handle, int amount)
    {
        var currency = UIGameTopHeader.GetViewType(handle.Costs[0]);
        Header.SetDisableUpdateCurrencyAmount(currency, true);
        LotteryDrawResponse? response = null;
        try
        {
            response = await NetworkManager.Ask(new LotteryDrawApi
            {
                Param =
                {
                    LotteryHandleId = handle.LotteryHandleId,
                    BundleCount = amount,
                    BeforeAmount = GetConsumableItemsAmount(handle),
                    Token = ServerDataManager.I.UserLotteryAttribute.Token,
                },
            });
        }
        finally
        {
            if (response is null)
                Header.SetDisableUpdateCurrencyAmount(currency, false);
        }
        if (response is not null)
            await Header.CurrencyUIUpdateAnim(currency, currencyUIScaleDuration, currencyUIStartDelay);
        return response;
    }

    async Task ExecuteLottery(LotteryDrawResponse response, LotteryHandle handle)
    {
        CurrentState = LotteryState.SuccessExecApi;
        await Stacker!.Open<UILotteryResult>(UILotteryResult.AssetPath, new UILotteryResult.ResultParam
        {
            isForegroundTopUI = true, LotteryHandle = handle, DrawResponse = response,
            OnRetryAction = () => ConfirmLottery(handle), OnExecAction = (count, clear) => StartLottery(handle, count, clear),
            OnCloseAction = ReturnToTop,
        });
    }

    Interlude? drumMusic;

    /// <summary>From the first draw to the way back.</summary>
    public void PlayDrumMusic() => drumMusic ??= SoundManager.GetInstance()?.BGM.Bring(EXEC_BGM_ID).EndWith(this);

    void ReturnToTop()
    {
        ShowLottery();
        ShowHeader();
    }
}

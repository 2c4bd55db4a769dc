namespace Mewkin2;

// Which counters show. A newer wish takes over from one that is still being fulfilled.
public sealed partial class UIGameTopHeader
{
    const int SlideIn = 0, SlideOut = 1;

    ViewType viewType, nextViewType;
    CancellationTokenSource? visibleCTS;

    public ViewType View => viewType;

    /// <summary>Those that show once nothing is on its way any more. Whoever is to bring them back remembers these.</summary>
    public ViewType NextView => usual ?? nextViewType;

    /// <summary>The former counters are still on their way out.</summary>
    public bool IsChangingView => nextViewType != viewType;

    /// <summary>Counters that the player doesn't know yet.</summary>
    public ViewType IgnoreViewType { get; set; }

    public bool IsShowCoin => viewType.HasFlag(ViewType.Coin);
    public bool IsShowGold => viewType.HasFlag(ViewType.Gold);
    public bool IsShowAreaOpenToken => viewType.HasFlag(ViewType.AreaOpenToken);
    public bool IsShowLotteryTIcket => viewType.HasFlag(ViewType.LotteryTicket);

    public void ChangeVisible(
        ViewType type, bool isImmediate = false, bool isPaid = false, Action? onComplete = null, Action? onHideAnim = null)
        => ChangeVisibleAsync(type, isImmediate, isPaid, onComplete, onHideAnim).Forget();

    /// <summary>For a while, instead of those that the player had before.</summary>
    public void ShowForNow(ViewType type, bool isImmediate = false)
    {
        var before = NextView;
        ChangeVisible(type, isImmediate);
        usual = before;
    }

    /// <summary>Those from before come back, unless somebody else has chosen the counters meanwhile.</summary>
    public void ShowUsual()
    {
        if (usual is { } former)
            ChangeVisible(former);
    }

    /// <param name="type">The counters that show from now on.</param>
    /// <param name="isImmediate">Without sliding.</param>
    /// <param name="isPaid">Only what was paid for counts.</param>
    /// <param name="onComplete">Called when they are there; never when a newer wish takes over.</param>
    /// <param name="onHideAnim">Called when those that had to make room are gone.</param>
    public async Task ChangeVisibleAsync(
        ViewType type, bool isImmediate = false, bool isPaid = false, Action? onComplete = null, Action? onHideAnim = null)
    {
        (nextViewType, usual) = (type & ~IgnoreViewType, null);
        // A panel would hang open beneath its counter when that comes again.
        SetVisibleUserInfo(isVisible: false, isImmidiate: true);
        if (visibleCTS is not null)
        {
            visibleCTS.Cancel();
            visibleCTS = null;
            Skip();
        }
        if (isImmediate)
            ChangeAtOnce(isPaid);
        else
        {
            var own = visibleCTS = new CancellationTokenSource();
            if (MustLeaveFirst())
            {
                var former = viewType;
                viewType = ViewType.None;
                await Task.WhenAll(ViewDatas.Where(view => IsIn(view, former)).Select(view => Slide(view, false)));
                if (own.IsCancellationRequested)
                    return;
            }
            onHideAnim?.Invoke();
            onHideAnim = null;
            await SlideToNext(isPaid);
            if (own.IsCancellationRequested)
                return;
            visibleCTS = null;
        }
        onHideAnim?.Invoke();
        onComplete?.Invoke();
    }

    void ChangeAtOnce(bool isPaid)
    {
        foreach (var view in ViewDatas)
        {
            view.Root.SetActive(IsIn(view, nextViewType));
            view.CurrencyUI.SwitchCurrencyType(isPaid);
            if (view.Root.Active)
                view.TweenSequencePlayer.PlayAsync(SlideIn, skip: true).Forget();
        }
        viewType = nextViewType;
    }

    Task SlideToNext(bool isPaid)
    {
        var former = viewType;
        viewType = nextViewType;
        foreach (var view in ViewDatas)
            view.CurrencyUI.SwitchCurrencyType(isPaid);
        return Task.WhenAll(
            ViewDatas.Where(view => IsIn(view, former) != IsIn(view, viewType)).Select(view => Slide(view, IsIn(view, viewType))));
    }

    /// <summary>Nothing stays, or something would have to move aside while another one comes.</summary>
    bool MustLeaveFirst()
    {
        if (viewType != ViewType.None && (viewType & nextViewType) == ViewType.None)
            return true;
        for (var i = 0; i < ViewDatas.Length - 1; i++)
            if (IsIn(ViewDatas[i], viewType | nextViewType) && IsIn(ViewDatas[i + 1], viewType) != IsIn(ViewDatas[i + 1], nextViewType))
                return true;
        return false;
    }

    static bool IsIn(ViewData view, ViewType set) => (view.Type & ~set) == ViewType.None;

    async Task Slide(ViewData view, bool isIn)
    {
        view.Root.SetActive(true);
        await view.TweenSequencePlayer.PlayAsync(isIn ? SlideIn : SlideOut);
        if (!isIn && !IsIn(view, viewType))
            view.Root.SetActive(false);
    }

    /// <summary>Whatever slides is there at once.</summary>
    public void Skip()
    {
        foreach (var view in ViewDatas)
            if (view.Root.ActiveSelf && view.TweenSequencePlayer.PlayingSequnece is not null)
                view.TweenSequencePlayer.Skip();
    }
}

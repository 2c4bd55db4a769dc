using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// One delivery, from the first material to the server's answer: the bar at the bottom, the balloon that ticks off what is
/// there, and the numbers that count it. Whoever owns the screen says what it is for.
/// </summary>
public sealed class DeliveryDesk
{
    /// <summary>What the screen says to it. The bar may be told more.</summary>
    public sealed class Wishes
    {
        public required IPlanningData Plan { get; init; }
        public MewkinBase? Receiver { get; init; }
        public UIStacker? Stacker { get; init; }

        /// <summary>The screen may refuse a material just now.</summary>
        public Func<bool>? CanDrop { get; init; }

        /// <summary>Is there enough to pay with? If not, the player is told.</summary>
        public required Func<bool> CanPay { get; init; }

        /// <summary>Asks the server; false when it refuses.</summary>
        public required Func<Task<bool>> Request { get; init; }

        /// <summary>A material has arrived.</summary>
        public required Action<Item, bool> OnArrive { get; init; }

        /// <summary>The server has answered, and nothing is in the air any more.</summary>
        public required Action OnDone { get; init; }

        /// <summary>The player has everything back.</summary>
        public required Action OnTakenBack { get; init; }
        public Action? OnLastItemDropped { get; init; }
        public Action<UIItemLackDialog.TransitionParam>? OnTapLackExplanationDialogMove { get; init; }
        public Func<UIItemLackDialog.Param, UIItemLackDialog.Param?>? OnCreateItemLaciDialogParam { get; init; }
        public Func<UIDropItem.Param, UIDropItem.Param>? CustomizeBar { get; init; }
    }

    readonly UIBuildTopDropItem bar;
    readonly UIBuildTopInfo info;
    readonly UIItemAmount[] counts;
    readonly float countDuration;
    Wishes wishes = null!;
    IDisposable? hold;
    int dropItemIndex;

    public DeliveryDesk(UIBuildTopDropItem bar, UIBuildTopInfo info, UIItemAmount[] counts, float countDuration)
    {
        (this.bar, this.info, this.counts, this.countDuration) = (bar, info, counts, countDuration);
        Reserve = new DeliveryReserve(() => wishes?.Plan);
    }

    public DeliveryReserve Reserve { get; }

    /// <summary>The request is on its way, or has been answered.</summary>
    public bool IsDelivering { get; private set; }

    /// <summary>The server has taken everything.</summary>
    public bool IsAccepted { get; private set; }

    public void Begin(Wishes wishes)
    {
        this.wishes = wishes;
        IsDelivering = IsAccepted = false;
        Reserve.Reset();
        ResetDropItemAmount();
    }

    /// <summary>Shows what it takes.</summary>
    public void ShowInfo()
    {
        info.Setup(Reserve.GetReserveItemCount);
        UpdateInfo();
        info.Show(isShow: true, isImmediate: false, info.DestroyToken).Forget();
    }

    public void UpdateInfo() => info.ReloadInfoContents(wishes.Plan, IsDelivering);

    /// <summary>Lays the materials out.</summary>
    public async Task InitDropItem(int[] itemIds, CancellationToken token)
    {
        var param = new UIDropItem.Param
        {
            DropItems = Reserve.GetDropItems(itemIds), Mewkin = wishes.Receiver, Stacker = wishes.Stacker,
            OnLastItemDropped = wishes.OnLastItemDropped, OnSelect = OnSelect,
            GetNeedCount = Reserve.GetNeedCount, GetNeedDeliverCount = Reserve.GetNeedDeliverCount,
            IsDeliveried = id => IsDelivering || Reserve.GetReserved(id) > 0, CanDrop = CanDrop,
            OnTapLackExplanationDialogMove = wishes.OnTapLackExplanationDialogMove,
            OnCreateItemLaciDialogParam = wishes.OnCreateItemLaciDialogParam, IsDeilivering = () => IsDelivering,
        };
        await bar.Setup(wishes.CustomizeBar?.Invoke(param) ?? param, token);
        await bar.ShowAllCell(token);
        bar.SetTouchEnabled(true);
    }

    public void ReloadDrop()
    {
        bar.Reload(isUpdate: true);
        bar.ShowAllCellImmidate();
    }

    /// <summary>The player has everything back that was set aside.</summary>
    public void ResetReserveItemCount()
    {
        Reserve.Reset();
        bar.CancelDrop();
    }

    public void ResetDropItemAmount()
    {
        dropItemIndex = 0;
        foreach (var count in counts)
        {
            count.UpdateData(0, 0, 0f);
            count.Owner.SetActive(false);
        }
    }

    /// <summary>A material counts as handed over from here on, though it flies yet.</summary>
    bool CanDrop(UIDropItemCellBase cell, bool isClick)
    {
        var id = cell.ItemId;
        if (wishes.CanDrop?.Invoke() == false || !Reserve.CanReserve(id))
            return false;
        if (!Reserve.IsRequired(id))
            return true;
        ReserveDeliverItem(id);
        // Without enough coins everything has gone back at once.
        return Reserve.GetReserved(id) > 0;
    }

    void ReserveDeliverItem(int itemId)
    {
        var amount = Reserve.Reserve(itemId);
        ReloadDrop();
        if (dropItemIndex < counts.Length)
        {
            var count = counts[dropItemIndex++];
            count.Owner.SetActive(true);
            // Nobody hands over nothing.
            count.UpdateData(1, 0, 0f);
            count.UpdateData(amount, 0, countDuration);
        }
        CheckDeliverReserve();
    }

    void CheckDeliverReserve()
    {
        if (IsDelivering || !Reserve.IsAllReserved)
            return;
        if (wishes.CanPay())
        {
            Deliver().Forget();
            return;
        }
        ResetReserveItemCount();
        ResetDropItemAmount();
        ReloadDrop();
        UpdateInfo();
    }

    async Task Deliver()
    {
        hold = CommonUI.KeepTouchesOff();
        bar.SetTouchEnabled(false);
        IsDelivering = true;
        try
        {
            IsAccepted = await wishes.Request();
        }
        catch (NetworkManager.NotifyException)
        {
            // The player was told.
        }
        finally
        {
            if (!IsAccepted)
                TakeBack();
        }
        FinishIfDone();
    }

    /// <summary>As if nothing had been thrown.</summary>
    void TakeBack()
    {
        IsDelivering = false;
        Release();
        Reserve.Reset();
        if (!bar.IsAlive())
            return;
        bar.CancelDrop();
        ResetDropItemAmount();
        ReloadDrop();
        bar.SetTouchEnabled(true);
        wishes.OnTakenBack();
        UpdateInfo();
    }

    void OnSelect(Item? item, bool isClick)
    {
        if (item is null)
            return;
        Reserve.Arrive(item.ItemId);
        UpdateInfo();
        wishes.OnArrive(item, isClick);
        FinishIfDone();
    }

    void FinishIfDone()
    {
        if (IsAccepted && Reserve.IsAllArrived && IsDelivering)
            wishes.OnDone();
    }

    /// <summary>The player may touch things again.</summary>
    public void Release()
    {
        hold?.Dispose();
        hold = null;
    }
}

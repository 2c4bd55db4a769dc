using Mewkin2.Net;

namespace Mewkin2;

// What the player is told when something is missing.
public abstract partial class UIAssignBase
{
    readonly CancellationTokenManager checkEnoughWorkerCTM = new();

    /// <summary>The house can't be used: nobody has time to work there.</summary>
    protected bool isNotEnoughWorkerMewkin;

    public bool IsOpenAlertDialog { get; private set; }

    /// <param name="type">What is missing.</param>
    /// <param name="onClickClose">Called when the player wants nothing of what is offered.</param>
    protected void OpenAlertDialog(UIAssignAlertDialog.Type type, Action? onClickClose = null)
        => OpenAlertDialog(
            new UIAssignAlertDialog.Param { Type = type, Facility = Facility.Facility, CloseUIAction = Close }, onClickClose);

    public void OpenAlertDialog(UIAssignAlertDialog.Param infoParam, Action? onClickClose)
    {
        if (IsOpenAlertDialog || Stacker is null)
            return;
        infoParam.OpenAssignUI = OnClickWorkerSelectBtn;
        ShowAlert(UIAssignAlertDialog.Open(infoParam, onClickClose)).Forget();
    }

    /// <summary>However the dialog is closed, the screen may ask again.</summary>
    async Task ShowAlert<T>(IFuture<T> opening) where T : Component
    {
        IsOpenAlertDialog = true;
        try
        {
            var dialog = await opening;
            await Wait.Until(() => !dialog.IsAlive(), DestroyToken);
        }
        finally
        {
            IsOpenAlertDialog = false;
        }
    }

    /// <summary>A thing is missing; the dialog leads to where it can be had.</summary>
    /// <param name="type">What it is missing for.</param>
    /// <param name="itemId">The thing.</param>
    /// <param name="onClickMove">The player wants to go there.</param>
    /// <param name="isMadeHere">What no house makes is brought from elsewhere.</param>
    /// <param name="onClose">However the dialog is closed.</param>
    protected void OpenAlertDialog(
        UIItemLackDialog.Type type, int itemId, Action<UIItemLackDialog.TransitionParam>? onClickMove = null,
        bool isMadeHere = true, Action? onClose = null)
    {
        if (IsOpenAlertDialog || Stacker is null)
            return;
        var param = new UIItemLackDialog.Param
        {
            Type = type, ItemCategory = ItemCategory.Item, ItemId = itemId, OnClickOK = onClickMove, OnClose = onClose,
            IsFromFacility = isMadeHere,
        };
        ShowAlert(Stacker.Open<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Full), param))
            .Forget();
    }

    /// <summary>Without enough Mewkins nothing can be done here, but a busy house can be hurried and looked after.</summary>
    protected void CheckEnoughWorkerMewkin()
    {
        if (!Facility.IsFullSlot)
            target.TryAutoAssign();
        isNotEnoughWorkerMewkin = !Facility.IsFullSlot && !Facility.IsWorking;
        if (isNotEnoughWorkerMewkin)
            OpenAlertDialog(UIAssignAlertDialog.Type.MewkinNeed, () => OnEscape(null));
    }

    /// <summary>They went home with the last product, while the player thought about the next.</summary>
    protected void CallWorkersBack()
    {
        if (!Facility.IsWorking && !Facility.IsFullSlot)
            target.TryAutoAssign();
    }

    /// <summary>Those who have time could fill the places that are free.</summary>
    /// <param name="places">How many of those matter; all without it.</param>
    protected bool IsWorkingEnableByAssignMewkin(int? places = null)
    {
        var free = ServiceLocator<ICharaManager>.Instance?.GetAllPlayerMewkin().Count(
            static mewkin => mewkin.IsWorkable && mewkin.Data.FacilitySlot is null);
        return free >= (places ?? Facility.GetEmptySlotCount());
    }

    public PlayerMewkin?[] GetSlotWorkers() => Array.ConvertAll(Facility.AssignSlots ?? [], static slot => slot.Mewkin as PlayerMewkin);

    public void OnClickCreationCancelAll() => TakeBack(null);

    /// <summary>If the player says so.</summary>
    /// <param name="order">Null for whatever was ordered.</param>
    public void TakeBack(IUserFacilityCreation? order) => target.CancelCreation(order, isCancelled =>
    {
        if (isCancelled)
            OnCancelled();
    });

    public void CreationCancelAll(Action? onComplete, Action? onError) => target.CancelCreationImpl(null, isCancelled =>
    {
        if (isCancelled)
            OnCancelled();
        (isCancelled ? onComplete : onError)?.Invoke();
    }, onError);

    /// <summary>What was ordered last won't be made, and its materials are back.</summary>
    public virtual void OnRefusedOrder() => OnCancelled();

    void OnCancelled()
    {
        if (!this.IsAlive() || IsCloseUI)
            return;
        CallWorkersBack();
        OnSuccessCreationCancelAll();
        UpdateWarning();
        OnRefresh();
    }
}

using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The queue of a house: what is being made, what waits for its turn, and what is ready to be collected.</summary>
public sealed partial class UICreateReserve : Component
{
    /// <summary>The first one shows the time. At least as many as any level offers.</summary>
    public UICreateReserveItem[] createReserveItems = [];

    public Label countText = null!;

    /// <summary>The count includes the locked places: this tells how many can be filled.</summary>
    public Label openText = null!;

    public Button timeSavingBtn = null!;

    FacilityControl? facility;
    IUserFacilityCreation[] creationList = [];
    int openCount;

    /// <summary>The server has said something while products were flying.</summary>
    bool isListOutdated;

    protected override void OnCreate()
    {
        for (var i = 0; i < createReserveItems.Length; i++)
            createReserveItems[i].Init(this, i + 1);
        UICreateReserveItem.PreloadEffects();
        InitBox();
    }

    IEnumerable<UICreateReserveItem> Shown => createReserveItems.Where(static item => item.Owner.ActiveSelf);

    /// <summary>Opens the places that the house's level offers. Those of later levels can be seen already.</summary>
    public void Setup(FacilityControl facility)
    {
        this.facility = facility;
        var record = facility.Data!;
        openCount = record.CreationCount;
        var shown = ServerDataManager.I.FacilityLevel.GetAllLevels(record.TypeOfIFacility, record.FacilityId)
            .Select(static level => level.SlotNo).DefaultIfEmpty(openCount).Max();
        for (var i = 0; i < createReserveItems.Length; i++)
            createReserveItems[i].ChangeEnable(i < openCount, i < shown);
        openText.Text = Text(TextIdFacilityAndExpedition.Reserve_OpenCount, openCount);
        openText.Transform.Parent!.Owner.SetActive(openCount < shown);
    }

    /// <summary>Takes what the server knows by now. Whatever plays ends first.</summary>
    public void UpdateReserve(IUserFacilityCreation[] creations)
    {
        creationList = creations;
        var shown = Shown.Count();
        countText.Text = $"よやく {Math.Min(creations.Length, shown)}/{shown}";
        UpdateTimeSavingBtnVisible();
        if (creations.Length > 0
            && createReserveItems[0] is { CurrentStatus: UICreateReserveItem.Status.Enable, Creation.IsCreationEnd: true })
            CompleteDirection();
        isListOutdated = isPlayingCompleteDirection || IsDirection;
        if (!isListOutdated)
            RefreshList();
    }

    /// <summary>
    /// Those still to be made come first, then those that the server hasn't
    /// heard of; what is ready waits in the last places.
    /// </summary>
    void RefreshList()
    {
        isListOutdated = false;
        var waiting = Array.FindAll(creationList, static creation => !creation.IsCreationEnd);
        var ready = Array.FindAll(creationList, static creation => creation.IsCreationEnd);
        var pending = facility!.PendingOrders.Select(static order => ServerDataManager.I.Recipe.Get(order.RecipeId)).ToArray();
        var taken = waiting.Length + pending.Length;
        var firstReady = Math.Max(openCount - ready.Length, taken);
        for (var i = 0; i < createReserveItems.Length; i++)
            if (i >= waiting.Length && i < taken)
                createReserveItems[i].Await(pending[i - waiting.Length]);
            else
                createReserveItems[i].Setup(
                    i < waiting.Length ? waiting[i] : i >= firstReady ? ready.ElementAtOrDefault(i - firstReady) : null);
        UpdateTimeSavingBtnVisible();
    }

    bool ShouldShowTimeSavingBtn => !isPlayingCompleteDirection && Array.Exists(creationList, static creation => !creation.IsCreationEnd);

    void UpdateTimeSavingBtnVisible() => timeSavingBtn.Owner.SetActive(ShouldShowTimeSavingBtn);

    public void SetTimeSavingButtonInteractable(bool interactable) => timeSavingBtn.Interactable = interactable;

    public void OnClickTimeSaving()
    {
        if (!ShouldShowTimeSavingBtn || !timeSavingBtn.Interactable)
            return;
        var param = new UITimeSaving.Param
        {
            userFacilityId = facility!.Data!.UserFacilityId,
            creationList = [.. creationList.Where(static creation => !creation.IsCreationEnd)],
            onReduceTime = static () => GameUI.I.Stacker.Get<UIAssign>()?.Close(null),
            IsDialog = true, isForegroundTopUI = true,
        };
        GameUI.I.Stacker.Push<UITimeSaving>(UITimeSaving.AssetPath, param);
    }
}

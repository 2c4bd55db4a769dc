using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.SimpleEvent;

namespace Mewkin2;

// Choosing what is made, and ordering it.
public sealed partial class UIAssign
{
    const int LackMoveDelay = 400;

    UICreateListItem? currentCreateListItem;
    UIHintWindow? fullHint;
    TweenSequence? sequence;

    /// <summary>The last order that there is room for flies into the queue.</summary>
    bool isReserveBlock;

    static ItemCollectControl? itemCollectCtrl => FacilityManager.GetInstance()?.ItemCollect;
    static bool IsCollecting => itemCollectCtrl is { IsConnecting: true };

    Recipe? SelectedRecipe => ServerDataManager.I.Recipe.Get(SelectedRecipeId);

    /// <summary>Chosen again, a recipe is put back.</summary>
    [EventHandler(Event.SelectRecipe)]
    public void OnSelectRecipe(int recipeId)
    {
        if (uiAssignItemInventory.TransitionLock)
            return;
        // It would cover what the recipe takes.
        fullHint.OrNull()?.Close();
        SelectedRecipeId = recipeId == SelectedRecipeId ? -1 : recipeId;
        currentCreateListItem = uiCreationSelect.OnSelectedRecipe(SelectedRecipeId);
        uiCreationDetail.Setup(Facility, SelectedRecipeId);
        uiAssignItemInventory.Setup(Facility, SelectedRecipe, show: IsSelectedCreation);
        if (!IsSelectedCreation)
            HideInventory();
        UpdateWarning();
        UpdateReserveBtn();
    }

    void HideInventory(bool isPlayCloseSE = false) => uiAssignItemInventory.Close(isPlayCloseSE);

    public bool IsReservable()
        => IsSelectedCreation && !IsCollecting && !LevelUp.IsDirecting
            && Facility.GetAssignedSlotCount() >= target.MaxSlot
            && !target.IsCreationReserveMax(enableRequestPool: true)
            && uiCreationDetail.HasEnoughMaterial();

    string? GetReserveErrorText()
    {
        if (!IsSelectedCreation)
            return $"レシピが正しく選択されていません [creationId:{SelectedRecipeId}]";
        if (target.IsCreationReserveMax(enableRequestPool: true))
            return "予約枠がいっぱいです";
        if (!uiCreationDetail.HasEnoughMaterial())
            return "材料が不足しています";
        return Facility.Slots?.Contains(null) != false ? "アサインしていたみゅーきんが謎の原因によりスロットから消えました" : null;
    }

    /// <summary>Explains what is missing for an order.</summary>
    /// <returns>False when nothing is.</returns>
    bool OpenAlertDialogByReservable()
    {
        if (!Facility.IsFullSlot)
            OpenAlertDialog(IsWorkingEnableByAssignMewkin() ? UIAssignAlertDialog.Type.MewkinAssign : UIAssignAlertDialog.Type.MewkinNeed);
        else if (IsSelectedCreation && !uiCreationDetail.HasEnoughMaterial())
            OpenAlertDialog(UIItemLackDialog.Type.NotEnoghMaterial, SelectedRecipe!.CreateItemId, way => GoToMaterial(way).Forget());
        else if (uiCreationDetail.GetNotEnoughCropMaterialId() is >= 0 and var crop)
            OpenAlertDialog(UIItemLackDialog.Type.CropMaterial, crop);
        else if (target.IsCreationReserveMax(enableRequestPool: true))
            ShowHint(Text(TextIdFacilityAndExpedition.AssignHint_FullReserve), fullHintPos);
        else if (SelectedRecipeId < 0)
            ShowHint(Text(TextIdFacilityAndExpedition.AssignHint_ChooseRecipe), recipeHintPos);
        else
            return false;
        return true;
    }

    void ShowHint(string text, RectTransform place)
    {
        if (!fullHint.IsAlive())
            fullHint = GameUI.I.FrontUI.Open(
                FrontUIType.HintWindow,
                new UIHintWindow.HintParam(text, Canvas.ToScreen(place, place.Position), () => fullHint = null)) as UIHintWindow;
    }

    /// <summary>Leads to where the material can be had, and lets the player come back from there.</summary>
    async Task GoToMaterial(UIItemLackDialog.TransitionParam way)
    {
        using var quiet = GameManager.KeepPopupsOff();
        // The panel takes off what the player has.
        var needed = Array.Find(SelectedRecipe?.RecipeMaterial ?? [], material => material.ItemId == way.ItemId)?.UseCount;
        using (CommonUI.KeepTouchesOff())
        {
            await Wait.For(Close);
            await Wait.Seconds(LackMoveDelay / 1000f);
        }
        way.NeedCount = needed ?? way.NeedCount;
        way.ReturnTransitionParam = new UIItemCollecting.ReturnTransitionParam(
            UIItemCollecting.ReturnTransitionParam.TransitionType.Wasteland, target);
        UIOpen.OpenUIFromLackDialog(way);
    }

    [EventHandler(Event.TryReserveCreatin)]
    public void OnClickReserve()
    {
        if (!isReserveBlock && currentState == IAssignGradeupableUI.State.CreateAssign)
            OnClickReserveImpl().Forget();
    }

    async Task OnClickReserveImpl()
    {
        if (IsCollecting)
            return;
        CallWorkersBack();
        UpdateWarning();
        if (OpenAlertDialogByReservable())
            return;
        if (GetReserveErrorText() is { } error)
        {
            OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, "予約できません", error));
            return;
        }
        if (!IsReservable())
            return;
        Reserve(currentCreateListItem!);
        if (IsReservable() || !uiCreationReserve.IsDirection)
            return;
        isReserveBlock = true;
        try
        {
            await Wait.Until(() => !uiCreationReserve.IsDirection, DestroyToken);
        }
        finally
        {
            isReserveBlock = false;
        }
        if (target.IsCreationReserveMax(enableRequestPool: true))
            HideInventory(isPlayCloseSE: true);
    }

    /// <summary>The player sees the order at once; the house tells the server of it.</summary>
    void Reserve(UICreateListItem item)
    {
        uiCreationReserve.AddReserve(item);
        uiCreationSelect.OnReserveSuccess(item.RecipeId);
        target.AddCreationReserve(new CreateData(item.RecipeId), GetSlotWorkers(), OnSuccessWorkStartRequest);
        uiCreationReserve.SetTimeSavingButtonInteractable(false);
        ShowAmounts();
    }

    /// <summary>The player has more or less of the materials now.</summary>
    void ShowAmounts()
    {
        uiCreationDetail.Refresh();
        if (uiAssignItemInventory.IsShow)
            uiAssignItemInventory.ListUpdate();
        UpdateWarning();
        UpdateReserveBtn();
    }

    public override void OnRefusedOrder()
    {
        base.OnRefusedOrder();
        uiCreationReserve.SetTimeSavingButtonInteractable(true);
    }

    void OnSuccessWorkStartRequest()
    {
        if (!this.IsAlive() || target.IsCreationRequesting)
            return;
        RefreshReserveUI();
        uiCreationReserve.SetTimeSavingButtonInteractable(true);
    }

    /// <summary>Shows the queue as it is now.</summary>
    public void RefreshReserveUI()
    {
        uiCreationReserve.UpdateReserve(IsCollecting ? [] : Facility.Creation);
        UpdateCancelBtn();
        UpdateReserveBtn();
    }

    protected override void OnSuccessCreationCancelAll()
    {
        RefreshReserveUI();
        ShowAmounts();
    }

    void UpdateReserveBtn()
    {
        UpdateNotEnoughMaterialBadge();
        reserveButton.SetRecipe(Math.Max(target.RequestCreatePoolCount, Facility.Creation.Length));
        SetEnableReserveBtnAnim(IsReservable());
    }

    void UpdateNotEnoughMaterialBadge() => uiNotEnoughMaterialBadge.SetActive(!uiCreationDetail.HasEnoughMaterial());

    /// <summary>Two beats and a rest.</summary>
    void SetEnableReserveBtnAnim(bool enable)
    {
        if (enable == sequence is { IsActive: true })
            return;
        sequence?.Kill();
        var button = reserveBtn.Transform;
        button.LocalScale = Vector3.One;
        if (!enable)
            return;
        sequence = new TweenSequence();
        foreach (var scale in (ReadOnlySpan<float>)[1.1f, 1f, 1.1f, 1f])
            sequence.Append(button.ScaleTo(scale, 0.2f).Ease(Ease.InOutQuad));
        sequence.Interval(1f).Loops(Tween.Endless).EndWith(this);
    }

    protected override void UpdateWarning()
    {
        // Whoever got done while the house rises has gone home, and isn't missed yet.
        uiNotEnoughMewkin.Setup(new UINotEnoughMewkinInfo.Param(
            LevelUp.IsOver ? Facility.GetAssignedSlotCount() : Facility.Facility.AssignCount, Facility.Facility.AssignCount));
        uiCreationDetail.Owner.SetActive(!uiNotEnoughMewkin.IsShow);
        uiWarningInfo.Setup(new UIAssignWarningInfo.Param { notEnoughMaterialIds = uiCreationDetail.GetNotEnoughMaterialIds() });
    }
}

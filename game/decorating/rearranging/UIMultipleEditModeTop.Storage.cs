/*
 * Holds what the player has swept up in storage mode until it is put away or given back. Picked
 * objects go onto a stack, which the count and both buttons are drawn from, so a change to it is
 * followed by SetupStorageButtons while the screen stays in use. The check button sends the whole
 * stack to the server; a refusal, or leaving after a confirmation, returns everything through
 * PutBack.
 */
using Engine.UI;
using Multilingual;

namespace Mewkin2;

// What the player has swept up. It is in storage as soon as the server agrees.
public sealed partial class UIMultipleEditModeTop
{
    public Button oneBackButton = null!;
    public Button checkButton = null!;
    public Label selectedCount = null!;

    /// <summary>Where the things fly to.</summary>
    public UIMultipleEditModeStorageTarget storageTarget = null!;

    /// <summary>The last one is on top.</summary>
    readonly Stack<IGridObject> storageObjectList = [];

    void OnSelectObject(IGridObject picked)
    {
        // A sweep can touch the same thing again; a second entry would count it twice.
        if (storageObjectList.Contains(picked))
            return;
        picked.EditParam?.HideGrid();
        storageObjectList.Push(picked);
        StartStorageDirection(picked);
        SetupStorageButtons();
    }

    void StartStorageDirection(IGridObject picked)
    {
        // Whatever is not a FacilityControl flies to the place for decorations.
        var slot = storageTarget.GetStorageTargetParam(isDeco: picked is not FacilityControl);
        UIFacilityDecoStockDirection.StartStockDirection(picked, slot.TargetRect, slot.IconRect).Forget();
    }

    void SetupStorageButtons()
    {
        oneBackButton.Interactable = checkButton.Interactable = storageObjectList.Count > 0;
        selectedCount.Text = $"{storageObjectList.Count}";
    }

    public void OnClickBackOne()
    {
        if (storageObjectList.TryPop(out var last))
            PutBack(last);
        SetupStorageButtons();
    }

    static void PutBack(IGridObject picked)
    {
        // The object may have been destroyed while it lay on the stack.
        if (!picked.IsAlive())
            return;
        picked.UnSelectStorageObject();
        picked.EditParam?.ShowGrid(isDarken: false);
    }

    void PutAllBack()
    {
        while (storageObjectList.TryPop(out var last))
            PutBack(last);
    }

    public void OnClickCheck() => StockObject().Forget();

    async Task StockObject()
    {
        // The stack itself stays filled during the wait, so that a refusal can still put its
        // things back.
        IGridObject[] picked = [.. storageObjectList];
        if (picked.Length == 0)
            return;
        if (!await DecoMoveControl.StockObjects(picked))
        {
            PutAllBack();
            SetupStorageButtons();
            return;
        }
        // Cleared without PutBack, since these things have left the island and need no grid or
        // deselection.
        storageObjectList.Clear();
        SetupStorageButtons();
        shelfTop.UpdateShelf();
    }

    /// <summary>Before the things go back that were picked and not put away yet.</summary>
    async Task OpenConfirm(TextIdMultipleEditMode message, TextIdMultipleEditMode yes, Action onYes)
    {
        if (await CommonUI.I.OpenDialogAsync(
            UIDialog.Type.YesNoNegative, Text(TextIdMultipleEditMode.ConfilmTitleText), Text(message),
            Text(yes)) != UIDialog.Result.YES)
            return;
        PutAllBack();
        SetupStorageButtons();
        onYes();
    }
}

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
    public RectTransform storageTarget = null!;

    /// <summary>The last one is on top.</summary>
    readonly Stack<IGridObject> storageObjects = [];

    void OnSelectObject(IGridObject picked)
    {
        if (storageObjects.Contains(picked))
            return;
        picked.EditParam?.HideGrid();
        storageObjects.Push(picked);
        UIFacilityDecoStockDirection.StartStockDirection(picked, storageTarget).Forget();
        SetupStorageButtons();
    }

    void SetupStorageButtons()
    {
        oneBackButton.Interactable = checkButton.Interactable = storageObjects.Count > 0;
        selectedCount.Text = $"{storageObjects.Count}";
    }

    public void OnClickBackOne()
    {
        if (storageObjects.TryPop(out var last))
            PutBack(last);
        SetupStorageButtons();
    }

    static void PutBack(IGridObject picked)
    {
        if (!picked.IsAlive())
            return;
        picked.UnSelectStorageObject();
        picked.EditParam?.ShowGrid(isDarken: false);
    }

    void PutAllBack()
    {
        while (storageObjects.TryPop(out var last))
            PutBack(last);
    }

    public void OnClickCheck() => StockObject().Forget();

    async Task StockObject()
    {
        IGridObject[] picked = [.. storageObjects];
        if (picked.Length == 0)
            return;
        if (!await DecoMoveControl.StockObjects(picked))
        {
            PutAllBack();
            SetupStorageButtons();
            return;
        }
        storageObjects.Clear();
        SetupStorageButtons();
        shelfTop.UpdateShelf();
    }

    /// <summary>Before the things go back that were picked and not put away yet.</summary>
    async Task OpenConfirm(TextIdMultipleEditMode message, TextIdMultipleEditMode yes, Action onYes)
    {
        if (await CommonUI.I.OpenDialogAsync(UIDialog.Type.YesNoNegative, Text(TextIdMultipleEditMode.ConfilmTitleText), Text(message), Text(yes)) != UIDialog.Result.YES)
            return;
        PutAllBack();
        SetupStorageButtons();
        onYes();
    }
}

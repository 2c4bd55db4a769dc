/*
 * Opens a window with items, lets the player mark one and reports the result through onSelect.
 * OnOpen fills window and list, and OnClickItem moves the mark and unlocks the confirm button.
 * Confirming, closing and the back key all end in Leave, which closes first and then tells the id
 * or -1. The chosen id lives in listContent, where cells look it up when they are filled again.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Lets the player choose one of some items.</summary>
public sealed class UIItemList : AppStackableUIBase<UIItemList.Param>
{
    public const string AssetPath = "UI/ItemList/ItemList";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public string title = "";

        /// <summary>Without it there is nothing to confirm.</summary>
        public string buttonText = "";
        public UserItem[] itemList = [];

        /// <summary>Gets the item's id, or -1 when the player wants none.</summary>
        public Action<int>? onSelect;
    }

    public UITransitionBase? transition;
    public UIWindow window = null!;
    public UIItemListContent listContent = null!;
    public Button okButton = null!;

    Action<int>? onSelect;
    UIItemListItem? selectedListItem;

    public override UITransitionBase? GetTransition() => transition ??= Get<UITransitionBase>();

    public int SelectedItemId { get => listContent.SelectedItemId; set => listContent.SelectedItemId = value; }

    public override IEnumerator? OnOpen(Param? param)
    {
        param ??= new Param();
        window.Setup(param.title, param.buttonText, OnClickOk, OnClickClose);
        okButton.Owner.SetActive(param.buttonText.Length > 0);
        // Without a confirm button the list takes over the button's place: if the button's
        // anchored Y is 40, the lower offset of the list becomes 40.
        if (param.buttonText.Length == 0 && listContent.Owner.RectTransform is var list)
            list.OffsetMin = list.OffsetMin with { Y = okButton.Owner.RectTransform.AnchoredPosition.Y };
        // Stays locked until OnClickItem has run, since there is nothing to confirm before.
        okButton.Interactable = false;
        onSelect = param.onSelect;
        listContent.Setup(param.itemList, onClickItem: OnClickItem);
        return null;
    }

    public void OnClickItem(UIItemListItem cell)
    {
        // The cell may show another item by now.
        if (selectedListItem.IsAlive() && selectedListItem.ItemId == SelectedItemId)
            selectedListItem.IsSelected = false;
        selectedListItem = cell;
        SelectedItemId = cell.ItemId;
        cell.IsSelected = true;
        okButton.Interactable = true;
    }

    public void OnClickOk() => Leave(SelectedItemId, () => Stacker?.Pop(this).Forget());

    public void OnClickClose() => OnEscape(null);

    public override void OnEscape(Action? onComplete) => Leave(-1, () => base.OnEscape(onComplete));

    /// <summary>The choice is told once, also when the back key follows a tap.</summary>
    void Leave(int itemId, Action close)
    {
        // The callback is taken out before closing, so a second Leave, even one that close() sets
        // off, finds null and tells nobody.
        var tell = onSelect;
        onSelect = null;
        close();
        tell?.Invoke(itemId);
    }
}

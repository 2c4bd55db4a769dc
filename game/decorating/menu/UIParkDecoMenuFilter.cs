/*
 * Decides for one decoration at a time whether the chosen size or category leaves it out. Tab and
 * button numbers are turned into linker items by their position in the linkers' arrays, and
 * DecoFilter compares the decoration with the two current items. It only keeps the choice: whoever
 * changes it must build the list again.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Which sizes and kinds of decorations the player wants to see.</summary>
public sealed class UIParkDecoMenuFilter : Component
{
    public DecoSizeLinker sizeLinker = null!;
    public DecoCategoryLinker categoryLinker = null!;

    // Those that leave nothing out.
    public DecoSizeLinkerItem allSizeLinkerItem = null!;
    public DecoCategoryLinkerItem allCategoryLinkerItem = null!;

    public UIButtonList categoryButtonList = null!;

    EnumLinkerItemBase<DecoSize>? currentSizeLinkerItem;
    EnumLinkerItemBase<DecoCategory>? currentCategoryLinkerItem;
    int currentCategoryButtonId, prevCategoryButtonId;

    public void Setup(int sizeId, int categoryId)
    {
        UpdateSizeTab(sizeId);
        UpdateCategoryButton(categoryId);
    }

    public EnumLinkerItemBase<DecoSize>? GetSizeLinker(int index) => sizeLinker.GetItem(index);
    public EnumLinkerItemBase<DecoCategory>? GetCategoryLinker(int index) => categoryLinker.GetItem(index);

    /// <summary>
    /// An index outside the array gives null, and null leaves nothing out, just like the item for
    /// all sizes.
    /// </summary>
    public void UpdateSizeTab(int tabId) => currentSizeLinkerItem = GetSizeLinker(tabId);

    /// <summary>
    /// Remembers one step back. Going from button 2 to button 5 leaves 2 as the previous and 5 as
    /// the current one; choosing 5 once more makes both 5.
    /// </summary>
    public void UpdateCategoryButton(int btnId)
    {
        (prevCategoryButtonId, currentCategoryButtonId) = (currentCategoryButtonId, btnId);
        currentCategoryLinkerItem = GetCategoryLinker(btnId);
    }

    /// <returns>Whether the decoration is left out.</returns>
    public bool DecoFilter(Deco deco) => SizeFilter(deco, currentSizeLinkerItem) || CategoryFilter(deco, currentCategoryLinkerItem);

    /// <summary>
    /// True means left out. With an item for one size, a decoration of another size gives true and
    /// one of the same size false; null and the item for all sizes give false.
    /// </summary>
    public bool SizeFilter(Deco deco, EnumLinkerItemBase<DecoSize>? item)
        => item is not null && item != allSizeLinkerItem && deco.GetSize() != item.Enum;
    public bool CategoryFilter(Deco deco, EnumLinkerItemBase<DecoCategory>? item)
        => item is not null && item != allCategoryLinkerItem && deco.GetCategory() != item.Enum;

    /// <returns>False when there is no way back.</returns>
    public bool SelectPrevCategoryButton(bool doOnClick)
    {
        // Copied first, because a click may run UpdateCategoryButton, which overwrites the field.
        // With previous 2 and current 5, a click on 2 makes the previous 5; without the copy, 5
        // would then be stored as current.
        var previous = prevCategoryButtonId;
        if (!categoryButtonList.SelectButton(previous, doOnClick))
            return false;
        currentCategoryButtonId = previous;
        return true;
    }
}

/// <summary>A tab that stands for a size.</summary>
public sealed class DecoSizeLinkerItem : EnumLinkerItemBase<DecoSize>;

/// <summary>A button that stands for a kind.</summary>
public sealed class DecoCategoryLinkerItem : EnumLinkerItemBase<DecoCategory>;

public sealed class DecoSizeLinker : EnumLinkerBase<DecoSize>
{
    /// <summary>
    /// The order matters: the position in this array is the tab number that UpdateSizeTab receives.
    /// </summary>
    public DecoSizeLinkerItem[] categoryItems = [];

    public override EnumLinkerItemBase<DecoSize>[] GetItems() => categoryItems;
    public override EnumLinkerItemBase<DecoSize>? GetItem(int index) => categoryItems.ElementAtOrDefault(index);
}

public sealed class DecoCategoryLinker : EnumLinkerBase<DecoCategory>
{
    /// <summary>
    /// The position here is the category button number, so the array must follow the order of the
    /// buttons.
    /// </summary>
    public DecoCategoryLinkerItem[] categoryItems = [];

    public override EnumLinkerItemBase<DecoCategory>[] GetItems() => categoryItems;
    public override EnumLinkerItemBase<DecoCategory>? GetItem(int index) => categoryItems.ElementAtOrDefault(index);
}

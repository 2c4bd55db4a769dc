using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

// Lessons find what they recommend by the number of what is sold.
public sealed partial class UIShopTop : ISearchableScrollView<int>
{
    int ISearchableScrollView<int>.DataListCount => itemPackages.Count;
    bool ISearchableScrollView<int>.IsInitialized => scrollView.IsInitialized;
    int ISearchableScrollView<int>.GetIndex(int key, int listId)
        => itemPackages.FindIndex(board => Array.Exists(board.Packages, package => IsAbout(package, key)));

    RectTransform? ISearchableScrollView<int>.GetElement(int key, int listId)
        => scrollView.Content!.Owner.FindAll<UIShopTopCellParts>().Find(
            part => part.Package is { } package && IsAbout(package, key))?.Owner.RectTransform;

    internal static bool IsAbout(Net.ShopItemPackage package, int shopItemId)
        => package is { IsSetBuy: false, Content: [var first, ..] } && first.ShopItemId == shopItemId;
}

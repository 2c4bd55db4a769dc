using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A board of the shop's shelf, with up to four things on it.</summary>
public sealed class UIShopTopCell : ScrollViewItemBase<UIShopTopCell.Data>
{
    public const int PartsCount = 4;

    /// <param name="Packages">From the left.</param>
    /// <param name="Setting">Of the category that they belong to.</param>
    /// <param name="ShowLabel">It is the first board of its category.</param>
    /// <param name="OnPush">The player wants to look at one of them.</param>
    public sealed record Data(ShopItemPackage[] Packages, UIShopTop.CategorySetting Setting, bool ShowLabel, Action<ShopItemPackage> OnPush);

    public Image shelf = null!;
    public SceneObject labelRoot = null!;
    public Label labelName = null!;

    /// <summary>One for each place.</summary>
    public UIShopTopCellParts[] parts = [];

    public override bool UpdateData(Data? data)
    {
        if (data is null)
            return false;
        shelf.Color = data.Setting.ShelfColor;
        labelRoot.SetActiveCheck(data.ShowLabel);
        labelName.Text = data.Setting.Name;
        for (var i = 0; i < parts.Length; i++)
            parts[i].Setup(data.Packages.ElementAtOrDefault(i), data.OnPush);
        return false;
    }

    public UIShopTopCellParts? Find(int packageId) => Array.Find(parts, part => part.Owner.ActiveSelf && part.Package?.ShopItemPackageId == packageId);
}

using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A board of the shop's shelf: four things, two series of decorations, or a whole set.</summary>
public sealed class UIShopTopCell : ScrollViewItemBase<UIShopTopCell.Data>
{
    public enum PartsType
    {
        Default = 0,

        /// <summary>Each leads to a series.</summary>
        DecoSeries = 1,

        DecoSet = 2,
    }

    public const int PartsCount = 4, SeriesCount = 2, SetCount = 1;

    public static int CountOn(PartsType type) => type switch { PartsType.DecoSeries => SeriesCount, PartsType.DecoSet => SetCount, _ => PartsCount };

    /// <param name="Packages">From the left.</param>
    /// <param name="Type">What they are.</param>
    /// <param name="Setting">Of the category that they belong to.</param>
    /// <param name="ShowLabel">It is the first board of its category.</param>
    /// <param name="OnPush">The player wants to look at one of them.</param>
    public sealed record Data(ShopItemPackage[] Packages, PartsType Type, UIShopTop.CategorySetting Setting, bool ShowLabel, Action<ShopItemPackage> OnPush);

    public Image shelf = null!;
    public SceneObject labelRoot = null!;
    public Label labelName = null!;

    /// <summary>The places of a board of each type.</summary>
    public UIShopTopCellParts[] parts = [], decoSeriesParts = [], decoSetParts = [];

    public override bool UpdateData(Data? data)
    {
        if (data is null)
            return false;
        shelf.Color = data.Setting.ShelfColor;
        labelRoot.SetActiveCheck(data.ShowLabel);
        labelName.Text = data.Setting.Name;
        Show(parts, PartsType.Default, data);
        Show(decoSeriesParts, PartsType.DecoSeries, data);
        Show(decoSetParts, PartsType.DecoSet, data);
        return false;
    }

    static void Show(UIShopTopCellParts[] places, PartsType type, Data data)
    {
        for (var i = 0; i < places.Length; i++)
            places[i].Setup(data.Type == type ? data.Packages.ElementAtOrDefault(i) : null, data.OnPush);
    }
}

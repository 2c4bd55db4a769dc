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

    public static int CountOn(PartsType type)
        => type switch { PartsType.DecoSeries => SeriesCount, PartsType.DecoSet => SetCount, _ => PartsCount };

    /// <param name="Packages">From the left.</param>
    /// <param name="Type">What they are.</param>
    /// <param name="Setting">Of the category that they belong to.</param>
    /// <param name="ShowLabel">It is the first board of its category.</param>
    /// <param name="OnPush">The player wants to look at one of them.</param>
    public sealed record Data(
        ShopItemPackage[] Packages, PartsType Type, UIShopTop.CategorySetting Setting, bool ShowLabel,
        Action<ShopItemPackage> OnPush);

    public Image shelf = null!;
    public SceneObject labelRoot = null!;
    public Label labelName = null!;

    // The places of a board of each type.
    public SceneObject partsRoot = null!, decoSeriesPartsRoot = null!, decoSetPartsRoot = null!;

    readonly Dictionary<PartsType, (SceneObject Root, UIShopTopCellParts[] Parts)> partsList = [];

    protected override void OnCreate()
    {
        foreach (var (type, root) in (ReadOnlySpan<(PartsType, SceneObject)>)[
            (PartsType.Default, partsRoot),
            (PartsType.DecoSeries, decoSeriesPartsRoot),
            (PartsType.DecoSet, decoSetPartsRoot),
        ])
            partsList[type] = (root, [.. root.FindAll<UIShopTopCellParts>(inactive: true)]);
    }

    public override bool UpdateData(Data? data)
    {
        if (data is null)
            return false;
        shelf.Color = data.Setting.ShelfColor;
        labelRoot.SetActiveCheck(data.ShowLabel);
        labelName.Text = data.Setting.Name;
        foreach (var (type, (root, parts)) in partsList)
        {
            root.SetActiveCheck(type == data.Type);
            for (var i = 0; i < parts.Length; i++)
                parts[i].Setup(type == data.Type ? data.Packages.ElementAtOrDefault(i) : null, data.OnPush);
        }
        return false;
    }
}

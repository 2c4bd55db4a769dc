/*
 * Fills a scroll view with one cell for each trade of the destination, in the order of its
 * Rewards. The cells share one ReserveData, so a load added through one of them also changes what
 * the others may still take.
 */
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>All that the ship can bring back.</summary>
public sealed class UIShippingRewardList : Component
{
    public sealed class Param
    {
        public required ShippingDestination Destination { get; init; }
        public required int CargoCount { get; init; }
        public required UIShippingTop.ReserveData ReserveData { get; init; }
    }

    const int Cells = 10;

    public ScrollView scrollView = null!;
    public UIShippingRewardListItem cell = null!;

    public void Setup(Param param) => scrollView.Build(GetListItemParams(param), cell.Owner, Cells, ScrollView.DefaultScrollPosition);

    static List<UIShippingRewardListItem.Param> GetListItemParams(Param param)
        => param.Destination.Rewards.ConvertAll(reward => new UIShippingRewardListItem.Param(reward, param.CargoCount, param.ReserveData));
}

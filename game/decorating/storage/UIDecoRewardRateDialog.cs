/*
 * Shows a table with one row for each reward rate record, ordered by the number of characters.
 * OnOpen first builds the records, then hands the table a callback that fills a row by looking up
 * its cells by record id.
 */
using System.Collections;
using Vorneth.CanvasUIExtension;
using Chances = Mewkin2.UIScrollViewTable.Table<Mewkin2.UIDecoRewardRateDialog.Column>;

namespace Mewkin2;

/// <summary>How often something turns up at a decoration, by the number of those who play there.</summary>
public sealed class UIDecoRewardRateDialog : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/FacilityDeco/DecoRewardRateDialog";

    [Flags]
    public enum Column { Players = 1, Chance = 2 }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIScrollViewTable table = null!;
    public string[] columnNames = [];
    public Color accentColor;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        window.Setup(null, () => OnEscape(null));
        var chances = new Chances(columnNames);
        // The chance is the reward's share of both weights: 5 against 15 gives 100 * 5 / 20, so
        // 25％. If both are zero, the divisor becomes 1 and the row reads 0％.
        chances.AddRecord(ServerDataManager.I.DecoRewardRate.GetAll().OrderBy(static rate => rate.CharaCount)
            .Select(static rate => new Chances.Record(
                new Chances.Cell(
                    Column.Players,
                    new UIScrollViewTableListItemContentMultiIconGauge.Param(rate.CharaCount, 1, rate.CharaCount)),
                new Chances.Cell(Column.Chance, $"{100 * rate.RewardRate / Math.Max(1, rate.RewardRate + rate.NoneRate)}％"))));
        // Each cell must be read back as the type it was stored with: the gauge's Param for the
        // players, a string for the chance.
        table.Setup(chances, row =>
        {
            row.UpdateContent<UIScrollViewTableListItemContentMultiIconGauge, object?>(
                chances.GetValue<object>(row.RecordId, Column.Players));
            row.UpdateContent<UIScrollViewTableListItemContentPercentText, string?>(chances.GetValue<string>(row.RecordId, Column.Chance));
        }, accentColor);
        return null;
    }
}

/*
 * Fills one row of the ticket list with a picture, the time left, the exact end and the amount.
 */
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tickets of one kind that end together.</summary>
public sealed class UIExItemListItem : ScrollViewItemBase<IExItemData>
{
    const int YearsForEver = 10;
    const string ForEver = "ずっと つかえます";

    public Image icon = null!;
    public Label? itemNameText;
    public Label? itemDetailText;
    public Label textRemainTime = null!;
    public Label textRemainDetailTime = null!;

    public override bool UpdateData(IExItemData? ticket)
    {
        // Without a ticket the row keeps what it showed before.
        if (ticket is null)
            return false;
        icon.ShowLoaded(ticket.ItemSprite);
        // Compares calendar years only, not the exact span: a difference of 10 still shows the
        // date, while 11 counts as for ever, even if the end is just over ten years away.
        var isForEver = ticket.ItemExpireAt.Year - ServerDataManager.I.Time.Now.Year > YearsForEver;
        (textRemainTime.Text, textRemainDetailTime.Text) = isForEver
            ? (ForEver, "")
            : (Utility.GetRemainText(ticket.ItemExpireAt), ticket.ItemExpireAt.ToString("yyyy/M/d HH:mm:ss"));
        if (itemDetailText is not null)
            itemDetailText.Text = $"×{ticket.ItemAmount}";
        return false;
    }
}

using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tickets of one kind that end together.</summary>
public sealed class UIExItemListItem : ScrollViewItemBase<IExItemData>
{
    public Image icon = null!;
    public Label? itemNameText;
    public Label? itemDetailText;
    public Label textRemainTime = null!;
    public Label textRemainDetailTime = null!;

    public override bool UpdateData(IExItemData? ticket)
    {
        if (ticket is null)
            return false;
        icon.ShowLoaded(ticket.ItemSprite);
        textRemainDetailTime.Text = ticket.ItemExpireAt.ToString("yyyy/M/d HH:mm:ss");
        textRemainTime.Text = Utility.GetRemainText(ticket.ItemExpireAt);
        return false;
    }
}

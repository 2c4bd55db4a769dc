/*
 * Keeps an array of tickets for each index and shows their summed amounts in the label of the same
 * index. UpdateTicket replaces an array and either writes the new sum at once or lets a tween
 * count up to it. A tap gathers the tickets of indexes 0 and 1 and pushes them as a list onto
 * OwnerStacker, which has to be set beforehand or the tap opens nothing.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Counts tickets, and lists them with their ends when it is tapped.</summary>
public sealed class UIExItemCount : Component
{
    const string HistoryTitle = "チケット履歴";

    /// <summary>One kind of tickets.</summary>
    [Serializable]
    public sealed class TicketView
    {
        public Label textCount = null!;
        public Image icon = null!;
    }

    public TicketView[] ticketViews = [];

    readonly Dictionary<int, IExItemData?[]> dataList = [];
    readonly Dictionary<int, Tween> tweenList = [];

    /// <summary>Holds the list of tickets.</summary>
    [NotSaved] public UIStacker? OwnerStacker;

    public void SetTicketType(TicketType type, int index)
    {
        if (ticketViews.ElementAtOrDefault(index) is { } view && UserTicket.GetSprite(type) is { } sprite)
            view.icon.Sprite = sprite;
    }

    public void UpdateTicket(IExItemData? ticket, int index, float animationDuration) => UpdateTicket([ticket], index, animationDuration);

    public void UpdateTicket(IExItemData?[] tickets, int index, float animationDuration)
    {
        // Stops the count still running for this index, or two tweens would write to the same
        // label.
        if (tweenList.Remove(index, out var running))
            running.Kill();
        // Has to be read before the new array is stored. With 3 tickets held and 5 given, the
        // label counts from 3 to 5. The start is the stored sum, not the number on the screen, so
        // a count cut short jumps to its end first.
        var before = GetTicketCount(index);
        dataList[index] = tickets;
        var now = GetTicketCount(index);
        if (ticketViews.ElementAtOrDefault(index) is not { } view)
            return;
        if (animationDuration > 0f)
            tweenList[index] = Tweens.FromTo(before, now, animationDuration, count => view.textCount.Text = Utility.FormatNumber(count))
                .EndWith(this);
        else
            view.textCount.Text = Utility.FormatNumber(now);
    }

    public int GetTicketCount(int index) => TicketsData(index).Sum(static ticket => ticket?.ItemAmount ?? 0);

    public IExItemData?[] TicketsData(int index) => dataList.GetValueOrDefault(index, []);

    public void OnClickButton()
    {
        IEnumerable<IExItemData> tickets = TicketsData(0).OfType<IExItemData>();
        // Sorting by end happens only when index 1 holds an array with entries; otherwise the
        // tickets of index 0 keep the order they were given in.
        if (TicketsData(1) is { Length: > 0 } others)
            tickets = tickets.Concat(others.OfType<IExItemData>())
                .OrderBy(static ticket => (ticket as ISortableData)?.SortDate ?? ticket.ItemExpireAt);
        OwnerStacker?.Push<UIExItemList>(UIExItemList.AssetPath, new UIExItemList.Param
        {
            DataList = [.. tickets],
            Title = HistoryTitle,
            CautionText = Text(TextIdGame.TicketHistory_Caution),
            enableFader = true,
        });
    }
}

/*
 * Shows one reward as an icon, a coin or token amount, or a set of puzzle tickets. Setup switches
 * on the part that fits the reward's type and the others off; tickets go on to ShowTickets, which
 * picks the picture with the right number of them. OnCreate gathers the ticket groups first, and
 * without them only the single ticket and its count are filled. A type it doesn't know switches
 * the whole object off, so callers switch it on again before each Setup.
 */
using Engine.Particles;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What the customer has brought along for the player.</summary>
public sealed class UIStoreGift : Component
{
    public static string Format_TicketCount = "<size=30>×</size>{0}";
    const int MostTickets = 3;

    /// <summary>
    /// The first allows the texts that count tickets, the second allows pictures of more than one
    /// ticket.
    /// </summary>
    public bool enableTickeCount, enableTicketMultView;
    public SceneObject? ticketRoot;
    public SceneObject? bg;
    public ImageWithLoading? icon;
    public UIPuzzleTicket? puzzleTicket;
    public SceneObject? ticketCountRoot;
    public Label? ticketCountText;
    public SceneObject? coinRoot;
    public Label? coinAmountLabel;
    public SceneObject? tokenRoot;
    public Label? tokenAmountLabel;

    /// <summary>One for each number of tickets, with the text that counts them.</summary>
    public SceneObject[] ticketsRoot = [];
    public Label[] itemSets = [];

    ParticleSystem? particleEffect;
    /// <summary>
    /// Runs parallel to ticketsRoot: the group at an index holds the tickets under the root at that
    /// index, and its length tells which number it stands for.
    /// </summary>
    List<UIPuzzleTicket[]> ticketsList = [];

    protected override void OnCreate()
    {
        particleEffect = Owner.Find<ParticleSystem>(inactive: true);
        ticketsList = [.. ticketsRoot.Select(static root => root.FindAll<UIPuzzleTicket>(inactive: true).ToArray())];
    }

    public void Setup(Reward reward)
    {
        // Off to begin with, because ShowTickets only ever switches it on; otherwise the count of
        // an earlier reward would stay.
        ticketCountRoot.SetActiveCheck(false);
        ticketRoot.SetActiveCheck(reward.Type == ItemCategory.PuzzlePass);
        coinRoot.SetActiveCheck(reward.Type == ItemCategory.Coin);
        tokenRoot.SetActiveCheck(reward.Type == ItemCategory.Token);
        switch (reward.Type)
        {
            case ItemCategory.Item:
                ShowIcon(ServerDataManager.I.Item.Get(reward.Id));
                bg.SetActiveCheck(true);
                break;
            case ItemCategory.Coin:
                ShowIcon(null);
                coinAmountLabel?.Text = Utility.FormatNumber(reward.Amount);
                // Coins leave here and so go without the particles that items, tickets and tokens
                // get.
                return;
            case ItemCategory.PuzzlePass:
                ShowIcon(null);
                ShowTickets(ServerDataManager.I.PuzzlePass.Get(reward.Id), reward.Amount);
                bg.SetActiveCheck(false);
                break;
            case ItemCategory.Token:
                ShowIcon(null);
                tokenAmountLabel?.Text = Utility.FormatNumber(reward.Amount);
                break;
            default:
                Owner.SetActive(false);
                return;
        }
        particleEffect?.Play();
    }

    void ShowIcon(Item? item)
    {
        icon?.Owner.SetActive(item is not null);
        if (item is not null)
            icon?.LoadItemIcon(item);
    }

    void ShowTickets(PuzzlePass? pass, int amount)
    {
        puzzleTicket?.Setup(pass);
        if (enableTickeCount && amount > 1)
        {
            ticketCountText?.Text = string.Format(Format_TicketCount, amount);
            ticketCountRoot.SetActiveCheck(true);
        }
        // Five tickets are drawn as three, the most there is a picture for, while the text still
        // says five. Without the multiple view one is drawn.
        var shown = enableTicketMultView ? Math.Min(amount, MostTickets) : 1;
        foreach (var (i, group) in ticketsList.Index())
        {
            // Matched by the group's length, not its place in the array, so the roots may come in
            // any order.
            ticketsRoot[i].SetActive(group.Length == shown);
            if (group.Length != shown)
                continue;
            foreach (var ticket in group)
                ticket.Setup(pass);
            // There may be fewer texts than groups; a group without one simply shows no count.
            if (itemSets.ElementAtOrDefault(i) is not { } count)
                continue;
            count.Owner.SetActive(amount > 1 && enableTickeCount);
            if (enableTickeCount)
                count.Text = string.Format(Format_TicketCount, amount);
        }
    }
}

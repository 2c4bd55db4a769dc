/*
 * Shows one puzzle ticket as a card, with a ground and a star chosen by its rarity or its
 * challenge type. Setup passes straight to SetupImpl, which keeps the ticket, starts loading its
 * icon, picks the look and turns on the foil. The look is there at once, while the icon arrives
 * later through a callback. A null ticket cancels the load and hides the whole card.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The card of a puzzle ticket: its ground and its star tell how good it is.</summary>
public sealed class UIPuzzleTicket : Component, IItemInfoSource
{
    public ImageWithLoading image = null!;

    public SceneObject? bgNormal, bgSilver, bgGold, bgRainbow, bgChallengeCombo, bgChallengeAll;
    public SceneObject? starNormal, starSilver, starGold, starRainbow, starChallengeCombo, starChallengeAll;

    /// <summary>Foil on the best ones.</summary>
    public RawImage[] holoImages = [];
    public Image[] normalImages = [];

    /// <summary>For screens that give tickets back.</summary>
    public SceneObject? removalIcon;

    readonly LatestIcon latest = new();

    public PuzzlePass? CurrentTicket { get; private set; }
    /// <summary>
    /// Made anew from the current ticket on each read, with an amount of 1, and null while there is
    /// no ticket.
    /// </summary>
    public IItemInfo? ShownItem => CurrentTicket is { } ticket ? new Reward(ItemCategory.PuzzlePass, ticket.PuzzlePassId, 1) : null;

    protected override void OnCreate()
    {
        foreach (var holo in holoImages)
            holo.Material = GyroFeature.Foil;
    }

    public void Setup(PuzzlePass? puzzlePass) => SetupImpl(puzzlePass);

    public void SetupImpl(PuzzlePass? puzzlePass)
    {
        CurrentTicket = puzzlePass;
        if (puzzlePass is null)
        {
            // Comes before the early return so that an icon still on its way for the previous
            // ticket isn't put on a card that has none.
            latest.Cancel();
            Owner.SetActive(false);
            return;
        }
        image.Cancel();
        image.PlayLoading();
        latest.Load(puzzlePass, icon =>
        {
            // Ends the loading state begun by PlayLoading before the real icon is set.
            image.Cancel();
            image.SetSprite(icon);
        });
        ShowLook(puzzlePass);
        SetHoloActive(false);
    }

    void ShowLook(PuzzlePass ticket)
    {
        // A problem ticket's own Rarity is left out, with 0 compared in its place; the two
        // challenge looks go by PuzzlePassType alone.
        var rarity = ticket.IsProblem ? 0 : ticket.Rarity;
        // Each pair is switched on or off explicitly, so a card reused for another ticket drops
        // the pair of the last one.
        Show(bgNormal, starNormal, rarity == PuzzlePassRarity.Normal);
        Show(bgSilver, starSilver, rarity == PuzzlePassRarity.Silver);
        Show(bgGold, starGold, rarity == PuzzlePassRarity.Gold);
        Show(bgRainbow, starRainbow, rarity == PuzzlePassRarity.Rainbow);
        Show(bgChallengeCombo, starChallengeCombo, ticket.PuzzlePassType == PuzzlePassType.ComboProblem);
        Show(bgChallengeAll, starChallengeAll, ticket.PuzzlePassType == PuzzlePassType.ErasingAllProblem);
    }

    static void Show(SceneObject? ground, SceneObject? star, bool on)
    {
        ground.SetActiveCheck(on);
        star.SetActiveCheck(on);
    }

    /// <summary>Every ticket shimmers by now, whether it is asked to or not.</summary>
    public void SetHoloActive(bool flag)
    {
        foreach (var holo in holoImages)
            holo.Owner.SetActive(true);
        foreach (var plain in normalImages)
            plain.Owner.SetActive(false);
    }
}

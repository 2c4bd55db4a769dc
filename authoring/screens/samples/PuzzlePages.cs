/*
 * Builds two sample pages for the puzzle: a result page with a ticket header, a bonus star and a
 * row, and a deck page with three places for companions. MakeRow puts three alternative bodies,
 * for a chain, a score and a sum, into one row object. Part creates what these bodies share, and
 * MakeRow then adds what is special to them, so Part has to run first. The components get
 * references to their objects here, and words given to Tag come back in the Moves calls that
 * animate the tagged objects.
 */
using Engine.UI;
using Mewkin2.Puzzle;

namespace Authoring.Screens;

/// <summary>Parts of the puzzle that no screen has yet: ./play --show puzzle-rows.</summary>
sealed class PuzzlePages : IContent
{
    /// <summary>
    /// These words are used both for Tag and for the Moves calls. Keeping them as constants stops
    /// the two sides from drifting apart, which would leave a move without its object.
    /// </summary>
    const string Row = "row", Prize = "prize";
    const float RowHeight = 150, Width = 872, PrizeSize = 92;

    public void Declare(ContentList list)
    {
        list.BuiltIn("show/puzzle-rows", static () => Template.From(MakeRows()));
        list.BuiltIn("show/puzzle-deck", static () => Template.From(MakeDeck()));
    }

    /// <summary>A result line by line, under the ticket that was played with.</summary>
    static SceneObject MakeRows()
    {
        var top = Kit.New("RowsPage");
        var panel = top.Panel("Panel", Place.Column(984, 160, 240), "けっか");
        var head = panel.Box("Ticket", Place.Top(100, 220, 56));
        head.Tag("head");
        var header = head.Add<UIPuzzleResultHeader>();
        header.puzzleTicket = head.PuzzleTicket("Picture", Place.At(0, 0.5f, 0, 0, TicketCards.Size.X * 0.8f, TicketCards.Size.Y * 0.8f));
        header.ticketAmount = head.Amount("Left", Place.At(0, 0.5f, 220, 0, 200, 70), Style.Number);
        header.sequencePlayer = head.Moving(Moves.PopIn("head"), Moves.PopOut("head"));
        var star = panel.Box("Bonuses", Place.At(1, 1, -56, -110, 200, 200));
        star.Tag("star");
        var bonus = star.Add<UIPuzzleResultScoreBonus>();
        bonus.scoreBonusStar = star.Picture("Star", Place.Fill(), null);
        // The order counts: index 0 holds rarity-1 and index 3 holds rarity-4.
        bonus.scoreBonusStarSprites = [Icons.Get("rarity-1"), Icons.Get("rarity-2"), Icons.Get("rarity-3"), Icons.Get("rarity-4")];
        bonus.scoreSequencePlayer = star.Moving(Moves.PopIn("star"));
        panel.List("List", Place.Fill(24, 40, 24, 340));
        // The row is built on the panel, beside the list and not in it, and is switched off so
        // that it doesn't show as a stray row.
        MakeRow(panel).SetActive(false);
        return top;
    }

    /// <summary>
    /// The label and the three bodies all fill the same content box, and none is switched off here,
    /// so a row makes sense once its cell has chosen what to show. The three heights stored below
    /// go with that choice: 150 for a normal row, 90 for a label and 230 for a score.
    /// </summary>
    static SceneObject MakeRow(SceneObject parent)
    {
        var owner = parent.Box("Row", Place.Center(0, 0, Width, RowHeight));
        var cell = owner.Add<UIPuzzleResultCell>();
        (cell.heightNormalCell, cell.heightTopLabelCell, cell.heightScoreCell) = (RowHeight, 90, 230);
        var content = cell.contentRoot = owner.Box("Content", Place.Fill());
        content.Tag(Row);
        // The player sits on the row, while the tag it plays for is on the content inside it.
        cell.sequencePlayer = owner.Moving(Moves.PopIn(Row), Moves.PopIn(Row));
        cell.labelRoot = content.Box("Label", Place.Fill());
        cell.labelRoot.Text("Text", Place.Fill(), "あつめたもの", Style.Title.Outlined(Style.WoodEdge), Style.OnDark);

        var chain = cell.chainCell = Part<UIPuzzleResultCellPartsChain>(content, "Chain", UIPuzzleResultCell.MaxRewardCount);
        // Ground puts its picture behind all earlier children, so the last one made lies deepest:
        // Golden, then Coloured, then Plain, then the left part. Colorable keeps the Image itself,
        // for its colour; the other two keep the object, which is enough to switch them on or off.
        chain.baseBg = Ground(chain, "Plain", "card").Owner;
        chain.colorableBg = Ground(chain, "Coloured", "card");
        chain.goldBg = Ground(chain, "Golden", "card-chosen").Owner;
        var piece = chain.leftPart.Box("Piece", Place.At(0, 0.5f, 24, 0, 104, 104));
        chain.cellPiece = piece.Add<CanvasUIPuzzleCellPiece>();
        chain.cellPiece._itemBg = piece.Picture("Ground", Place.Fill(), null);
        chain.cellPiece._itemImage = piece.Picture("Icon", Place.Fill(14, 14, 14, 14), null);
        // The text starts at 136, 8 units after the piece, which ends at 24 + 104 = 128.
        chain.chainText = chain.leftPart.Text("Count", Place.Fill(136, 0, 0, 0), "", Style.Small with { Wrap = false });

        var score = cell.scoreCell = Part<UIPuzzleResultCellPartsScore>(content, "Score", UIPuzzleResultCell.MaxRewardCount);
        Ground(score, "Plain", "card");
        score.labelText = score.leftPart.Text("Label", Place.Top(16, 54, 24), "", Style.Small);
        score.scoreText = score.leftPart.Text(
            "Points", Place.Bottom(16, 70, 24), "", Style.Number with { Align = Engine.Text.TextAlign.Left });

        var sum = cell.sumCell = Part<UIPuzzleResultCellPartsSum>(content, "Sum", UIPuzzleResultCell.MaxSumRewardCount);
        sum.leftPart.Text("Label", Place.At(0, 1, 24, -12, 240, 64), "ごうけい", Style.Body);
        sum.line = sum.Owner.Divider("Line", Place.Top(0, 8)).Owner;
        sum.noBonusText = sum.Owner.Text("Nothing", Place.Fill(24, 0, 24, 60), "ボーナスは ありません", Style.Body.Centered(), Style.Faint).Owner;
        // This is the same box that Part made for the prizes, so it exists only after the Part
        // call above.
        sum.itemRectTransform = sum.rewardsRoot.RectTransform;
        return owner;
    }

    /// <summary>
    /// Fills in the fields of the shared base class, so it works for any body derived from it. The
    /// number of prizes is fixed here: that many reward items are made up front.
    /// </summary>
    static T Part<T>(SceneObject parent, string name, int prizes) where T : UIPuzzleResultCellPartsBase, new()
    {
        var owner = parent.Box(name, Place.Fill());
        var part = owner.Add<T>();
        // The right inset is 872 - 272 = 600, which leaves 272 units for the left part. A change
        // to Width moves this edge along, but not the fixed 258 and 552 below.
        part.leftPart = owner.Box("What", Place.Fill(0, 0, Width - 272, 0));
        part.arrow = owner.Picture("Arrow", Place.At(0, 0.5f, 258, 0, 48, 48), Icons.Get("next"), Style.Go.Bottom).Owner;
        part.rewardsRoot = owner.Box("Prizes", Place.At(1, 0.5f, -12, 0, 552, PrizeSize));
        for (var i = 0; i < prizes; i++)
            MakePrize(part.rewardsRoot, i, prizes);
        return part;
    }

    static Image Ground(UIPuzzleResultCellPartsBase part, string name, string skin)
    {
        var ground = part.Owner.Surface(name, Place.Fill(-8, -4, -8, -4), skin);
        // The ground is scenery and must not catch touches meant for what lies over it.
        ground.TouchTarget = false;
        ground.Transform.SetAsFirstSibling();
        return ground;
    }

    /// <summary>What a bonus brought waits under its cover.</summary>
    static void MakePrize(SceneObject parent, int index, int count)
    {
        // The prizes share 552 units evenly. With four they start at 0, 138, 276 and 414; with six
        // the step is 92, exactly PrizeSize, so more than six would overlap.
        var owner = parent.Box($"Prize{index}", Place.At(0, 0.5f, index * 552f / count, 0, PrizeSize, PrizeSize));
        owner.Tag(Prize);
        var prize = owner.Add<UIPuzzleResultRewardItem>();
        // Later children are drawn over earlier ones, so the order shine, thing, cover matters:
        // the cover has to come after the thing it hides.
        prize.effectObject = owner.Picture("Shine", Place.Fill(-8, -8, -8, -8), Skins.Get("disc"), Style.Coin.WithAlpha(0.5f)).Owner;
        prize.rewardObject = owner.Box("Thing", Place.Fill());
        prize.thumbnail = prize.rewardObject.Thumbnail("Picture", Place.Fill());
        prize.thumbnail.nameText!.Owner.SetActive(false);
        prize.amountObject = prize.thumbnail.uiItemAmount!.Owner;
        prize.clocheObject = owner.Picture("Cover", Place.Fill(), Icons.Get("present")).Owner;
        // Plate returns the label inside it. Going up to the parent gets the whole plate, so that
        // switching it hides the ground along with the word.
        prize.consolationLabelObject = owner.Plate("Comfort", Place.Bottom(-14, 34), "ざんねん", Style.Mark).Transform.Parent!.Owner;
        prize.animationPlayer = owner.Moving(Moves.PopIn(Prize), Moves.PopIn(Prize));
    }

    /// <summary>Three places for those who come along.</summary>
    static SceneObject MakeDeck()
    {
        var top = Kit.New("DeckPage");
        var panel = top.Panel("Panel", Place.Center(0, 0, 984, 620), "いっしょに あそぶ なかま");
        var deck = panel.Add<UIPuzzleMewkinDeck>();
        deck.CellRoot = panel.Box("Places", Place.Fill(36, 48, 36, 110));
        // Three places of 284 with two gaps of 24 take 900 units, within the 984 - 72 = 912 that
        // the box has.
        var row = deck.CellRoot.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (24, new Vector2(0.5f));
        for (var i = 0; i < 3; i++)
            MakePlace(deck.CellRoot, i);
        return top;
    }

    static void MakePlace(SceneObject parent, int index)
    {
        var owner = parent.Box($"Place{index}", Place.Center(0, 0, 284, 430));
        var cell = owner.Add<UIPuzzleMewkinDeckCell>();
        owner.Card("Card", Place.Fill());
        // The cell has to be added before this, as the button calls its method.
        owner.Add<Button>().Calls(cell.OnTapCell);
        cell.captureImage = owner.LiveMewkin("Mewkin", Place.Bottom(96, 290), above: 40);
        cell.enableRoot = owner.Box("Taken", Place.Fill());
        cell.nameText = cell.enableRoot.Plate("Name", Place.Bottom(24, 56, 20), "");
        // Both roots cover the same card and are left on here, and their texts lie in the same
        // spot. One of them has to be off for the card to be readable.
        cell.disableRoot = owner.Box("Free", Place.Fill());
        cell.disableRoot.Text("Who", Place.Bottom(24, 56, 20), "だれに する？", Style.Small.Centered(), Style.Faint);
    }
}

/*
 * Builds three pages: rewards and thumbnails, amounts with time and prices, and pictures cut out
 * by alpha masks. The first two lay out widgets in rows and grids and leave their contents unset.
 * MakeMasks works through local functions: Cut makes a shape that masks, Fill lays a moving cloth
 * inside it, and Mask does both on the page itself.
 */
using Engine.UI;

namespace Authoring.Screens;

/// <summary>The widgets with room for every kind of thing: ./play --show widgets.</summary>
sealed class WidgetPages : IContent
{
    public void Declare(ContentList list)
    {
        list.BuiltIn("show/widgets-rewards", () => Template.From(MakeRewards()));
        list.BuiltIn("show/widgets-amounts", () => Template.From(MakeAmounts()));
        list.BuiltIn("show/alpha-masks", () => Template.From(MakeMasks()));
    }

    static SceneObject MakeRewards()
    {
        var top = Kit.New("RewardsPage");
        var panel = top.SamplePanel("ごほうび");
        var grid = panel.Box("Rewards", Place.Top(110, 900, 60)).Add<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new Vector2(196, 196), new Vector2(24, 36));
        // Four fit in a line, as 4 × 196 + 3 × 24 = 856 of 864 units. Sixteen make four lines with
        // a height of 4 × 196 + 3 × 36 = 892, within the box's 900.
        for (var i = 0; i < 16; i++)
            grid.Owner.Reward($"Reward{i}", Place.Center(0, 0, 196, 196), isShowAmount: true);
        var row = panel.Box("Thumbnails", Place.Top(1040, 196, 60)).Add<HorizontalLayout>();
        row.Spacing = 24;
        for (var i = 0; i < 4; i++)
            row.Owner.Thumbnail($"Thumbnail{i}", Place.Center(0, 0, 196, 196));
        return top;
    }

    static SceneObject MakeAmounts()
    {
        var top = Kit.New("AmountsPage");
        var panel = top.SamplePanel("かずと じかん");
        Line("もっている かず", 100).Amount("Enough", Place.At(1, 0.5f, 0, 0, 420, 64), Style.Number);
        Line("たりない かず", 190).Amount("Lacking", Place.At(1, 0.5f, 0, 0, 420, 64), Style.Number);
        Line("ふえていく かず", 280).Amount("Counting", Place.At(1, 0.5f, 0, 0, 420, 64), Style.Number);
        // The amounts on this page differ in name and caption, but this one also has its count cap
        // switched on.
        Line("おおきすぎる かず", 370).Amount("Capped", Place.At(1, 0.5f, 0, 0, 420, 64), Style.Number).hasCountCap = true;
        Line("のこり じかん", 460).RemainingTime("Time", Place.At(1, 0.5f, 0, 0, 220, 64));
        Line("ねだん", 550).PriceTag("Price", Place.At(1, 0.5f, 0, 0, 360, 84));
        panel.Quantity("Quantity", Place.Top(680, 124, 180));
        panel.Progress("Progress", Place.Top(840, 110, 72));
        var tickets = panel.Box("Tickets", Place.Top(1000, 220, 60)).Add<HorizontalLayout>();
        (tickets.Spacing, tickets.Align) = (24, new Vector2(0.5f));
        for (var i = 0; i < 4; i++)
            tickets.Owner.PuzzleTicket($"Ticket{i}", Place.Center(0, 0, TicketCards.Size.X, TicketCards.Size.Y));
        return top;

        // Returns the line and not its label, so that the caller can hang a value at the right
        // end. The caption doubles as the object's name.
        SceneObject Line(string text, float from)
        {
            var line = panel.Box(text, Place.Top(from, 84, 72));
            line.Text("Text", Place.Fill(0, 0, 400, 0), text, Style.Body);
            return line;
        }
    }

    static SceneObject MakeMasks()
    {
        var top = Kit.New("MasksPage");
        Mask(Place.Center(-260, 420, 420, 420), Icons.Get("star"), ImageKind.Plain);
        // The same kind of mask turned round: the cloth shows outside the paw instead of inside
        // it.
        Mask(Place.Center(260, 420, 420, 420), Icons.Get("paw"), ImageKind.Plain).IsInverse = true;
        Mask(Place.Center(0, -60, 960, 300), Skins.Get("balloon"), ImageKind.Sliced);
        // The heart is cut inside the sign, so its cloth is under two masks. At 500 units it is
        // taller than the sign's 420, which lets the sign trim it by up to 40 above and below.
        var outer = Mask(Place.Center(0, -520, 800, 420), Skins.Get("sign"), ImageKind.Sliced);
        // Both shapes count within each other.
        Fill(Cut(outer.Owner, Place.Center(0, 0, 500, 500), Icons.Get("heart"), ImageKind.Plain).Owner, Style.Coin);
        return top;

        AlphaMask Mask(Place place, Engine.Rendering.Sprite shape, ImageKind kind)
        {
            var mask = Cut(top, place, shape, kind);
            Fill(mask.Owner, Color.White);
            return mask;
        }

        // Takes its parent as a parameter, unlike Mask, which is bound to the page. That is what
        // makes a mask within a mask possible.
        static AlphaMask Cut(SceneObject parent, Place place, Engine.Rendering.Sprite shape, ImageKind kind)
        {
            var image = parent.Picture("Shape", place, shape);
            image.Kind = kind;
            var mask = image.Owner.Add<AlphaMask>();
            // The shape itself stays unseen and only decides where its children show. Without a
            // cloth inside, nothing would appear.
            mask.ShowMaskGraphic = false;
            return mask;
        }

        static void Fill(SceneObject shape, Color color)
        {
            // The cloth must be a child of the shape to be masked by it. The UV rectangle is 4
            // wide and 1 high, so the texture's width is spanned four times across, and the
            // component added last works on this image.
            var cloth = shape.Box("Cloth", Place.Fill()).Add<Engine.UI.RawImage>();
            (cloth.UvRect, cloth.Color, cloth.TouchTarget) = (new Rect(0, 0, 4, 1), color, false);
            cloth.Owner.Add<UVScrollRawImage>();
        }
    }
}

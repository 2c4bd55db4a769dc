/*
 * Paints the help pages as pictures, text included. A page is known by its place in Pages, counted
 * from 1: Declare enters it under the path for that number, and IdsOf gives the numbers that
 * belong to a topic. Draw lays out the ground, the title, the row of things and the lines of text,
 * and uses Write for all lettering.
 */
using Authoring.Art;
using Authoring.Models.Houses;
using Engine.Text;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring;

/// <summary>The pages of the picture books that explain the game: a few things in a row and what they mean.</summary>
sealed class HelpPages : IContent
{
    public const int Width = 820, Height = 980;

    /// <summary>
    /// Things are drawings on the icons' square of 128, set side by side from left to right.
    /// </summary>
    sealed record Page(UIHelpMenu.HelpType Topic, string Title, string[] Text, Color Ground, params Action<SKCanvas>[] Things);

    /// <summary>
    /// The order counts: a page put in between shifts the numbers of all that follow, and with them
    /// their paths.
    /// </summary>
    static readonly Page[] Pages =
    [
        new(
            UIHelpMenu.HelpType.Main, "なかまに あいさつ", ["みゅーきんを タップすると", "おへんじを してくれるよ。"], Style.Grass,
            PaintedMewkin.Host.Near(1.6f), PaintedMewkin.Host.Glad.Near(1.6f)),
        new(UIHelpMenu.HelpType.Main, "島を 見わたす", ["つまんで うごかして、", "ホイールか ゆび2ほんで ちかづこう。"], Style.Sky, Houses.Island, MenuThings.Magnifier),
        new(
            UIHelpMenu.HelpType.Main, "おうちで つくる", ["おうちを タップして つくるものを", "えらぶと、なかまが はたらくよ。"], Style.Sand,
            ModelPicture.OnPage(new Bakery(), 0.3f), Foods.Bun),
        new(UIHelpMenu.HelpType.Main, "できたら うけとる", ["おうちの 上の しるしを タップ！", "けいけんちも もらえるよ。"], Style.Chosen, Foods.Bun, Treasures.Experience),
        new(
            UIHelpMenu.HelpType.Main, "たてて かざる", ["「たてる」から おうちや かざりを", "すきな 場所に おこう。"], Style.Shallow, MenuThings.Hammer,
            ModelPicture.OnPage(new Cafe(), 0.3f), Goods.Bouquet),
        new(
            UIHelpMenu.HelpType.Store, "お客さんが きたら", ["お客さんの ほしいものを", "よういして わたそう。"], Style.Chosen,
            new PaintedMewkin(6, 1109, 1209).Glad.Near(1.6f), MenuThings.Stall),
        new(
            UIHelpMenu.HelpType.PuzzleSelect, "パズルチケット", ["つかう チケットで", "もらえるものが かわるよ。"], Style.Sky,
            c => Treasures.Ticket(c, Petal, MenuThings.PuzzlePiece), Goods.Parcel),
        new(
            UIHelpMenu.HelpType.Puzzle, "パズルの あそびかた", ["となりあう おなじ ピースを", "タップして けそう。"], Style.Shallow, MenuThings.PuzzlePiece,
            MenuThings.PuzzlePiece),
        new(
            UIHelpMenu.HelpType.Puzzle, "おおきく つなげる", ["たくさん つなげて けすほど、", "たくさん もらえるよ。"], Style.Sand, MenuThings.PuzzlePiece,
            Goods.Parcel, Treasures.Coin),
        new(
            UIHelpMenu.HelpType.LimitPuzzle, "チャレンジ", ["おだいが できたら、", "いいものが もらえるよ。"], Style.Sand, MenuThings.PuzzlePiece,
            Signs.Clock),
        new(
            UIHelpMenu.HelpType.Expedition, "たんけんに いこう", ["なかまを おくりだすと、", "おみやげを もって かえってくるよ。"], Style.Grass, MenuThings.Compass,
            Goods.Parcel),
    ];

    /// <summary>
    /// Main gives 1 to 5 and Puzzle gives 8 and 9; a topic without pages gives an empty array.
    /// </summary>
    public static int[] IdsOf(UIHelpMenu.HelpType topic)
        => [.. Pages.Index().Where(page => page.Item.Topic == topic).Select(static page => page.Index + 1)];

    public void Declare(ContentList list)
    {
        foreach (var (i, page) in Pages.Index())
            list.Add(UIHelpMenu.GetPath(i + 1), () => Painter.Draw(Width, Height, canvas => Draw(canvas, page)));
    }

    static void Draw(SKCanvas canvas, Page page)
    {
        canvas.Fill(Painter.Round(0, 0, Width, Height, Style.CardCorner), page.Ground.Lit(0.35f));
        // The hill reaches 60 beyond both sides, so that its round ends are partly cut off. Its
        // lower part vanishes under the card, which therefore has to be painted after it.
        canvas.Fill(Painter.Round(-60, 420, Width + 120, 520, 260), page.Ground.Lit(0.1f));
        canvas.Fill(Painter.Round(0, 640, Width, Height - 640, Style.CardCorner), Style.Card);
        Write(canvas, page.Title, 58, 110, FontWeight.ExtraBold, Style.Ink);
        // Three things at 2.3 would be 294 wide each, more than their 273 of room, so they shrink
        // to 1.75, which makes 224.
        var (count, size) = (page.Things.Length, page.Things.Length > 2 ? 1.75f : 2.3f);
        for (var i = 0; i < count; i++)
        {
            // Each thing stands in the middle of its share of the width. Two are drawn 30 closer
            // to the middle each: 205 and 615 become 235 and 585.
            var x = Width * (i + 0.5f) / count + (count == 2 ? (0.5f - i) * 60 : 0);
            // The shadow comes first, so that the thing stands on it.
            canvas.Fill(Painter.Round(x - size * 48, 380 + size * 54, size * 96, size * 14, size * 7), Style.Shadow.WithAlpha(0.22f));
            canvas.At(x, 380, size, page.Things[i]);
            // An arrow at each border between two shares, for two things at 410.
            if (i > 0)
                canvas.At(Width * i / (float)count, 390, 0.8f, static c => c.Stroke("M52 36 L80 64 L52 92", Color.White, 18));
        }
        // The lines sit at 770, 846 and 922; a fourth would be at 998, below the page's edge at
        // 980.
        for (var i = 0; i < page.Text.Length; i++)
            Write(canvas, page.Text[i], 42, 770 + i * 76, FontWeight.Bold, Style.Ink);
    }

    static void Write(SKCanvas canvas, string text, float size, float y, FontWeight weight, Color color)
    {
        // Skia neither wraps text nor looks for missing characters in other fonts: a line must fit
        // the width, at size 42 about 19 full-width characters, and the typeface must have all of
        // them. The y is the baseline.
        using var font = new SKFont(FontFace.For(weight).Typeface, size);
        using var paint = new SKPaint { IsAntialias = true, Color = color.Ink() };
        canvas.DrawText(text, Width / 2f, y, SKTextAlign.Center, font, paint);
    }
}

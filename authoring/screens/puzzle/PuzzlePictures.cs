using Authoring.Art;
using Engine.Rendering;
using Engine.Text;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using SkiaSharp;
using static Authoring.Painter;

namespace Authoring.Screens;

/// <summary>Pieces, grounds and digits of the puzzle. Every kind has a colour of its own, so that groups are seen at a glance.</summary>
sealed class PuzzlePictures : IContent
{
    const string Folder = "ui/puzzle/";

    /// <summary>Lies under the pieces, two by two of them on each repetition.</summary>
    public const string Cloth = Folder + "cloth";

    /// <summary>A soft shine.</summary>
    public const string Light = "light";

    /// <summary>A piece is drawn so large; smaller boards enlarge it.</summary>
    public const int PieceSize = 128;

    static readonly (string Name, Color Ground, Action<SKCanvas> Draw)[] Plain =
    [
        ("crab", Color.Hex("#FF8A80"), Crab),
        ("mole", Color.Hex("#B79BE8"), Mole),
        ("star", Color.Hex("#7FCDEB"), static canvas => Signs.Star(canvas, Brush.Lemon)),
        ("leaf", Color.Hex("#A6DB7C"), LeafPicture),
    ];

    static readonly Color[] Grounds = [Color.Hex("#FFCF52"), Color.Hex("#FFFBF2"), Color.Hex("#FFC3D8"), Color.Hex("#CFF0E4")];

    /// <summary>By the ticket's grade: the sky, and the hills below it.</summary>
    static readonly (PuzzlePassRarity Rarity, string Top, string Bottom, string Hill)[] Backs =
    [
        (PuzzlePassRarity.Normal, "#BDE8F2", "#E9F7DC", "#BFE3A0"),
        (PuzzlePassRarity.Silver, "#C7D6F2", "#EFF3FB", "#C3D2EA"),
        (PuzzlePassRarity.Gold, "#FFE2A6", "#FFF6DC", "#F6CF83"),
        (PuzzlePassRarity.Rainbow, "#F9C4E0", "#D9F0FF", "#D7C1F2"),
    ];

    public static readonly string[] PieceNames = [.. Plain.Select(static piece => piece.Name)];

    public static Sprite Get(string name) => ContentBuild.Get<Sprite>(Folder + name);
    public static Sprite Helper(int id) => Get($"helper-{id}");
    public static Sprite[] PlainPieces => [.. PieceNames.Select(Get)];
    public static Sprite[] PieceGrounds => [.. Grounds.Select(static (_, i) => Get($"ground-{i}"))];
    public static Sprite[] Digits(bool isGold)
        => [.. Enumerable.Range(0, 10).Select(digit => Get($"digit-{(isGold ? "gold" : "white")}-{digit}"))];

    /// <summary>Draws one on a picture.</summary>
    public static void Piece(SKCanvas canvas, int kind) => Piece(canvas, Plain[kind].Ground, Plain[kind].Draw);

    static void Piece(SKCanvas canvas, Color ground, Action<SKCanvas> draw)
    {
        Tile(canvas, ground);
        canvas.At(64, 60, 0.76f, draw);
    }

    public void Declare(ContentList list)
    {
        foreach (var (name, ground, draw) in Plain)
            list.BuiltIn(Folder + name, () => Draw(PieceSize, PieceSize, canvas => Piece(canvas, ground, draw)));
        foreach (var (index, color) in Grounds.Index())
            list.BuiltIn(Folder + $"ground-{index}", () => Draw(PieceSize, PieceSize, canvas => Tile(canvas, color)));
        list.BuiltIn(Cloth, static () => new Texture(64, 64, Pixels(64, 64, 1, static canvas =>
        {
            canvas.Fill("M0 0 H64 V64 H0 Z", Color.Hex("#F6E8CB"));
            canvas.Fill("M0 0 H32 V32 H0 Z M32 32 H64 V64 H32 Z", Color.Hex("#EDDCB8"));
        })) { Wrap = TextureWrap.Repeat });
        list.BuiltIn(Folder + "wheel", () => Draw(512, 512, static canvas =>
        {
            var config = ContentBuild.Get<PuzzleSkillConfig>(Data.SkillConfigPath);
            for (var field = 0; field < 6; field++)
            {
                var (middle, width) = config.GetMainBoostField(field);
                var (from, to) = (MathF.SinCos((middle - width / 2) * MathF.PI / 180), MathF.SinCos((middle + width / 2) * MathF.PI / 180));
                canvas.Fill(
                    FormattableString.Invariant(
                        $"M256 256 L{256 + 254 * from.Sin} {256 - 254 * from.Cos} A254 254 0 0 1 {256 + 254 * to.Sin} {256 - 254 * to.Cos} Z"),
                    ((Color[])[Brush.Sea, Brush.Pumpkin, Brush.Leaf, Brush.Violet, Brush.Berry, Brush.Lemon])[field]);
            }
        }));
        list.BuiltIn(Folder + "ten", () => Digit("10", Color.Hex("#FFD23F"), Color.Hex("#C9563F")));
        foreach (var isGold in (bool[])[false, true])
            for (var digit = 0; digit < 10; digit++)
            {
                var letter = digit.ToString();
                list.BuiltIn(
                    Folder + $"digit-{(isGold ? "gold" : "white")}-{letter}",
                    () => Digit(letter, isGold ? Color.Hex("#FFD23F") : Color.White, isGold ? Color.Hex("#C9563F") : Style.Ink));
            }
        list.BuiltIn(
            Folder + Light,
            static () => Draw(128, 128, static canvas => canvas.Fill(Round(34, 34, 60, 60, 30), Color.White, 16), density: 1));
        list.BuiltIn(Folder + "rays", static () => Draw(270, 480, static canvas =>
        {
            canvas.Scale(0.5f);
            Rays(canvas, Color.Hex("#FFD23F"), Color.Hex("#FF9DB8"));
        }));
        list.BuiltIn(Folder + "sky", static () => Draw(540, 960, static canvas => Back(
            canvas, Color.Hex(Backs[0].Top), Color.Hex(Backs[0].Bottom), Color.Hex(Backs[0].Hill), hasVillage: false)));
        foreach (var (rarity, top, bottom, hill) in Backs)
            list.Add(
                Folder + $"back_{(int)rarity}",
                () => Draw(540, 960, canvas => Back(canvas, Color.Hex(top), Color.Hex(bottom), Color.Hex(hill), hasVillage: true)));
        foreach (var (name, top, bottom) in ((string, string, string)[])[
            ("great", "#FFB199", "#FFE9A8"),
            ("excellent", "#C3A8F5", "#FFC8E6"),
            ("fantastic", "#FFD23F", "#FF9DB8"),
        ])
            list.Add(Folder + $"back_{name}", () => Draw(540, 960, canvas => Rays(canvas, Color.Hex(top), Color.Hex(bottom))));
        list.Add(PuzzleBg.AssetPath, MakeBacks);
        for (var skill = 1; skill <= Helpers.Length; skill++)
        {
            var draw = Helpers[skill - 1];
            list.BuiltIn(Folder + $"helper-{skill}", () => Icons.Make("helper", draw));
            list.Add(string.Format(Mewkin2.Net.PuzzleSkill.IconImagePath, skill), () => Icons.Make("helper", draw));
        }
    }

    static readonly Action<SKCanvas>[] Helpers =
    [
        static canvas => canvas.Solid("M24 30 H52 V72 Q52 84 64 84 Q76 84 76 72 V30 H104 V72 Q104 112 64 112 Q24 112 24 72 Z", Brush.Berry),
        static canvas => canvas.Solid("M50 16 H78 V112 H50 Z", Brush.Sea),
        static canvas => canvas.Solid("M16 50 H112 V78 H16 Z", Brush.Sea),
        static canvas =>
        {
            canvas.Block(14, 34, 46, 46, 14, Brush.Berry);
            canvas.Block(68, 48, 46, 46, 14, Brush.Sea);
            canvas.Stroke(
                "M40 22 Q64 4 88 22 M88 22 L72 24 M88 22 L86 38 M88 106 Q64 124 40 106 M40 106 L56 104 M40 106 L42 90",
                Style.Ink, 9);
        },
        static canvas =>
        {
            canvas.Dot(64, 64, 50, Brush.Violet);
            canvas.Stroke("M46 50 H76 Q94 50 94 68 Q94 86 76 86 H52 M60 34 L42 50 L60 66", Color.White, 13);
        },
        static canvas =>
        {
            canvas.Dot(64, 64, 54, Brush.Honey.Shaded());
            canvas.Fill(
                "M64 64 L64 14 A50 50 0 0 1 107 39 Z M64 64 L107 89 A50 50 0 0 1 64 114 Z M64 64 L21 89 A50 50 0 0 1 21 39 Z",
                Brush.Berry);
            canvas.Fill(
                "M64 64 L107 39 A50 50 0 0 1 107 89 Z M64 64 L64 114 A50 50 0 0 1 21 89 Z M64 64 L21 39 A50 50 0 0 1 64 14 Z",
                Brush.Cream);
            canvas.Dot(64, 64, 14, Brush.Honey);
        },
    ];

    /// <summary>Felt on its edge.</summary>
    static void Tile(SKCanvas canvas, Color color)
    {
        canvas.Fill(Round(5, 7, 118, 118, 32), Color.Lerp(color.Shaded(), Style.Ink, 0.12f));
        canvas.Fill(Round(5, 4, 118, 112, 32), color.Lit(0.25f), color);
        canvas.Stroke("M26 26 Q34 14 54 14", Color.White.WithAlpha(0.7f), 7);
    }

    static void Crab(SKCanvas canvas)
    {
        var red = Color.Hex("#F0483E");
        canvas.Stroke("M30 84 L12 96 M36 96 L22 112 M98 84 L116 96 M92 96 L106 112", red.Shaded(), 10);
        canvas.Solid("M14 18 Q-4 40 18 58 Q38 60 40 40 L24 38 L38 24 Q30 10 14 18 Z", red, 6);
        canvas.Solid("M114 18 Q132 40 110 58 Q90 60 88 40 L104 38 L90 24 Q98 10 114 18 Z", red, 6);
        canvas.Ball(64, 76, 44, 32, red);
        Eyes(canvas, 50, 78, 62, 11);
        canvas.Stroke("M54 86 Q64 95 74 86", Brush.Eye, 5);
    }

    static void Mole(SKCanvas canvas)
    {
        var fur = Color.Hex("#7A5A4C");
        canvas.Ball(64, 70, 46, 44, fur);
        canvas.Ball(64, 86, 26, 20, Brush.Cream, 4);
        Eyes(canvas, 46, 82, 58, 8);
        canvas.Ball(64, 74, 13, 10, Brush.Petal, 4);
        canvas.Ball(22, 100, 16, 12, Brush.Petal, 4);
        canvas.Ball(106, 100, 16, 12, Brush.Petal, 4);
    }

    static void LeafPicture(SKCanvas canvas)
    {
        canvas.Solid("M64 6 Q120 36 108 84 Q98 112 64 116 Q30 112 20 84 Q8 36 64 6 Z", Color.Hex("#3FA45C"));
        canvas.Stroke("M64 36 V122 M64 62 L86 46 M64 62 L42 46 M64 88 L88 72 M64 88 L40 72", Color.Hex("#DDF5C4"), 7);
    }

    static void Eyes(SKCanvas canvas, float left, float right, float y, float size)
    {
        foreach (var x in (float[])[left, right])
        {
            canvas.Dot(x, y, size, Color.White);
            canvas.Dot(x, y + 1, size * 0.62f, Brush.Eye);
            canvas.Dot(x - size * 0.2f, y - size * 0.25f, size * 0.22f, Color.White);
        }
    }

    static Sprite Digit(string letter, Color fill, Color edge) => Draw(8 + 84 * letter.Length, 128, canvas =>
    {
        using var font = new SKFont(FontFace.For(FontWeight.ExtraBold).Typeface, 124);
        using var outline = font.GetTextPath(letter, new SKPoint(0, 0));
        var bounds = outline.TightBounds;
        canvas.Translate(4 + 42 * letter.Length - bounds.MidX, 64 - bounds.MidY);
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = edge.Ink(), Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 18,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(outline, paint);
        canvas.Solid(outline, fill, 6);
    });

    static void Back(SKCanvas canvas, Color top, Color bottom, Color hill, bool hasVillage)
    {
        canvas.Fill(Round(0, 0, 540, 960, 0), top, bottom);
        foreach (var (x, y, size) in ((float, float, float)[])[
            (90, 184, 1), (430, 262, 1.3f), (270, 60, 0.8f), (60, 470, 0.9f), (480, 540, 1),
        ])
            canvas.Fill(
                $"M{x - 46 * size} {y} a{24 * size} {24 * size} 0 0 1 {34 * size} {-24 * size} a{32 * size} {32 * size} 0 0 1 {56 * size} 0 a{24 * size} {24 * size} 0 0 1 {8 * size} {24 * size} Z",
                Color.White.WithAlpha(0.55f));
        canvas.Fill("M0 560 Q120 524 270 548 Q330 558 540 530 V960 H0 Z", Hill(0.45f, 0.1f));
        if (hasVillage)
        {
            // Seen beside the board in wide windows, where only the middle of the picture shows; else it lies behind it.
            canvas.At(104, 528, 0.27f, static tree => Plants.Tree(tree, Brush.Leaf));
            canvas.At(134, 528, 0.3f, MenuThings.Cottage);
            canvas.At(411, 530, 0.3f, static tree => Plants.Tree(tree, Brush.Leaf));
            canvas.At(440, 526, 0.26f, static tree => Plants.Tree(tree, Brush.Leaf));
        }
        canvas.Fill("M0 610 Q140 560 300 600 Q430 640 540 590 V960 H0 Z", Hill(0.3f, 0.18f));
        canvas.Fill("M0 860 Q180 780 330 850 Q450 900 540 840 V960 H0 Z", Hill(0, 0.24f));
        foreach (var (x, y, petals) in ((float, float, Color)[])[
            (40, 905, Color.White), (112, 866, Brush.Lemon), (180, 930, Brush.Berry.Lit(0.45f)), (262, 880, Color.White),
            (340, 925, Brush.Lemon), (420, 930, Color.White), (500, 890, Brush.Berry.Lit(0.45f)),
        ])
        {
            canvas.Stroke($"M{x} {y} v18", Brush.Leaf, 3);
            for (var i = 0; i < 5; i++)
                canvas.Dot(x + 6 * MathF.Cos(i * 1.257f), y + 6 * MathF.Sin(i * 1.257f), 5, petals);
            canvas.Dot(x, y, 3.6f, Brush.Pumpkin);
        }

        // On a hill as pale as the sky, a village would hang in the air.
        Color Hill(float pale, float shaded) => hasVillage ? Color.Lerp(hill, Brush.Violet, shaded) : hill.Lit(pale);
    }

    static void Rays(SKCanvas canvas, Color top, Color bottom)
    {
        canvas.Fill(Round(0, 0, 540, 960, 0), top, bottom);
        for (var ray = 0; ray < 16; ray += 2)
        {
            var (from, to) = (MathF.SinCos(ray * MathF.PI / 8), MathF.SinCos((ray + 1) * MathF.PI / 8));
            canvas.Fill(
                $"M270 480 L{270 + 900 * from.Cos} {480 + 900 * from.Sin} L{270 + 900 * to.Cos} {480 + 900 * to.Sin} Z",
                Color.White.WithAlpha(0.28f));
        }
    }

    static PuzzleBg MakeBacks()
    {
        var great = Get("back_great");
        var backs = new PuzzleBg
        {
            topBg = Get("back_1"), excellentRewardBg = Get("back_excellent"), fantasticRewardBg = Get("back_fantastic"),
            TicketBgData = [.. Backs.Select(
                back => new PuzzleBg.BgData { Rarity = back.Rarity, Bg = Get($"back_{(int)back.Rarity}"), RewardBg = great })],
        };
        PuzzleStage.Furnish(backs);
        return backs;
    }
}

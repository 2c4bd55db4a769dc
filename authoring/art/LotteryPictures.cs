using Authoring.Art;
using Engine.Text;
using Mewkin2.Net;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring;

/// <summary>The banner of each lottery, and the balls in its drum.</summary>
sealed class LotteryPictures : IContent
{
    /// <summary>Of a banner.</summary>
    public static readonly Vector2 Size = new(420, 148);

    const int BallSize = 160;

    static readonly (string Name, string Title, Color Ground, Action<SKCanvas> Thing)[] Banners =
    [
        ("everyday", "ころころくじ", Style.Roof, MenuThings.Capsules),
        ("stars", "ほしぞらくじ", Color.Hex("#6F7FC4"), static canvas => Signs.Star(canvas, Lemon)),
        ("tea", "お茶会くじ", Color.Hex("#E48FB0"), Foods.Cocoa),
        ("sea", "さざなみくじ", Style.Sea, SeaThings.Shell),
        ("paws", "にくきゅうくじ", Color.Hex("#7DB368"), Signs.Paw),
    ];

    static readonly (string Name, Color[] Colors)[] Balls =
    [
        ("white", [Color.Hex("#F3EDE4")]),
        ("gold", [Color.Hex("#FFC93C")]),
        ("rainbow", [Color.Hex("#FF7FA0"), Color.Hex("#FFC14D"), Color.Hex("#8FD07A"), Color.Hex("#6FB8E8"), Color.Hex("#B48AE0")]),
    ];

    public void Declare(ContentList list)
    {
        foreach (var (name, title, ground, thing) in Banners)
            list.Add(
                new Lottery { BannerAssetName = name }.BannerPath,
                () => Painter.Draw((int)Size.X, (int)Size.Y, canvas => PaintBanner(canvas, title, ground, thing)));
        foreach (var (name, colors) in Balls)
            list.Add(
                new LotteryAppearanceGroup { AssetName = name }.GetBallIconPath(),
                () => Painter.Draw(BallSize, BallSize, canvas => PaintBall(canvas, colors)));
    }

    static void PaintBanner(SKCanvas canvas, string title, Color ground, Action<SKCanvas> thing)
    {
        canvas.ClipRoundRect(Painter.Round(0, 0, Size.X, Size.Y, 28), SKClipOperation.Intersect, antialias: true);
        canvas.Fill(Painter.Round(0, 0, Size.X, Size.Y, 0), ground.Lit(0.25f), ground);
        for (var i = 0; i < 9; i++)
            canvas.Dot(24 + i * 48, i * 61 % 140, 10 + i * 7 % 12, Color.White.WithAlpha(0.16f));
        canvas.At(76, 74, 1.02f, thing, -8);
        using var font = new SKFont(FontFace.For(FontWeight.ExtraBold).Typeface, 36);
        using var outline = font.GetTextPath(title, SKPoint.Empty);
        var bounds = outline.TightBounds;
        canvas.Translate(278 - bounds.MidX, 74 - bounds.MidY);
        using var edge = new SKPaint
        {
            IsAntialias = true,
            Color = ground.Shaded().Shaded().Ink(),
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 10,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using var fill = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(outline, edge);
        canvas.DrawPath(outline, fill);
    }

    /// <summary>Two halves, with a seam between them.</summary>
    static void PaintBall(SKCanvas canvas, Color[] colors)
    {
        canvas.Save();
        using (var round = RoundBox(8, 8, 144, 144, 72))
            canvas.ClipPath(round, SKClipOperation.Intersect, antialias: true);
        var band = 160f / colors.Length;
        for (var i = 0; i < colors.Length; i++)
            canvas.Fill(Painter.Round(0, i * band, 160, band + 1, 0), colors[i]);
        canvas.Fill("M0 92 Q80 130 160 92 V160 H0 Z", Style.Shadow.WithAlpha(0.2f));
        canvas.Stroke("M4 78 Q80 106 156 78", Color.White.WithAlpha(0.85f), 7);
        canvas.Restore();
        canvas.Shine("M38 58 Q46 36 68 28", 12, 0.9f);
    }
}

using Authoring.Art;
using Engine.Rendering;
using Engine.Text;
using SkiaSharp;

namespace Authoring.Screens;

/// <summary>The game's name, each letter a toy of its own: the first has a cat's ears, the last one a tail.</summary>
sealed class TitleLogo : IContent
{
    const string Path = "ui/title/logo";
    const int Width = 960, Height = 480;

    static readonly Color Outline = Color.Hex("#7A4A33"), Rim = Color.Hex("#FFFDF4");

    /// <summary>Letters with their size, the middle of their foot, their lean in degrees and their colour.</summary>
    static readonly (string Letter, float Size, float X, float Y, float Lean, string Color)[] Letters =
    [
        ("み", 268, 158, 356, -7, "#FF8A4C"),
        ("ゅ", 224, 334, 372, 4, "#5DBBB0"),
        ("ー", 190, 484, 330, -3, "#FFC63C"),
        ("き", 262, 642, 352, 5, "#FF6F8E"),
        ("ん", 250, 816, 362, -5, "#83C456"),
    ];

    public void Declare(ContentList list) => list.BuiltIn(Path, static () => Painter.Draw(Width, Height, Draw));

    public static Sprite Get() => ContentBuild.Get<Sprite>(Path);

    internal static void Draw(SKCanvas canvas)
    {
        var shapes = Array.ConvertAll(Letters, static letter => Shape(letter.Letter, letter.Size, letter.X, letter.Y, letter.Lean));
        using var whole = Brush.Joined([.. Array.ConvertAll(shapes, static shape => new SKPath(shape)), Ears(), Tail()]);
        Line(canvas, whole, Style.Shadow.WithAlpha(0.35f), 62, 0, 14);
        Line(canvas, whole, Outline, 58);
        Line(canvas, whole, Rim, 38);
        using (var ears = Ears())
            canvas.Solid(ears, Color.Hex(Letters[0].Color), 7);
        using (var tail = Tail())
            canvas.Solid(tail, Color.Hex(Letters[^1].Color), 7);
        for (var i = 0; i < shapes.Length; i++)
        {
            canvas.Solid(shapes[i], Color.Hex(Letters[i].Color), 8);
            shapes[i].Dispose();
        }
    }

    static SKPath Shape(string letter, float size, float x, float y, float lean)
    {
        using var font = new SKFont(FontFace.For(FontWeight.ExtraBold).Typeface, size);
        using var outline = font.GetTextPath(letter, new SKPoint(-size / 2, 0));
        var place = SKMatrix.CreateRotationDegrees(lean).PostConcat(SKMatrix.CreateTranslation(x, y));
        var shape = new SKPath();
        outline.Transform(place, shape);
        return shape;
    }

    static SKPath Ears() => Brush.Path("M66 138 L78 66 Q82 54 94 62 L146 104 Z M176 96 L226 44 Q236 36 241 48 L262 118 Z");

    static SKPath Tail() => Brush.Path("M896 352 Q934 336 926 286 Q920 254 896 262 Q878 272 890 290 Q904 318 878 326 Z");

    static void Line(SKCanvas canvas, SKPath shape, Color color, float width, float x = 0, float y = 0)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = color.Ink(), Style = SKPaintStyle.StrokeAndFill, StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }
}

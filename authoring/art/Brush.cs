/*
 * Holds the palette and the basic strokes from which the icons are put together. The shape helpers
 * build a Skia path, and Ball, Block, Cloud and the outline version of Solid all end in the Solid
 * that takes a path, which does the two-tone shading. Paths are native objects: whoever makes one
 * disposes of it, and Solid leaves the path it is given to its caller. At nests one drawing in
 * another by moving the canvas, which it puts back afterwards.
 */
using SkiaSharp;

namespace Authoring.Art;

/// <summary>
/// The one hand that draws all icons, on a square of 128: bodies in two tones, lit from the upper left, with a
/// highlight. Paths are in the notation of SVG.
/// </summary>
static class Brush
{
    /// <summary>
    /// Wood, Leaf and Sea come from Style and change with it. Grass and Sky are set here, apart
    /// from the colours of the same names in Style, so code that uses both classes must pick the
    /// one it means.
    /// </summary>
    public static readonly Color
        Eye = Color.Hex("#4A2F22"),
        Cream = Color.Hex("#FFF1DC"),
        Milk = Color.Hex("#F7FBFF"),
        Crust = Color.Hex("#DF9A4E"),
        Bread = Color.Hex("#F3BD70"),
        Berry = Color.Hex("#F2566F"),
        Pumpkin = Color.Hex("#F7934A"),
        Lemon = Color.Hex("#FFDA52"),
        Honey = Color.Hex("#F9B233"),
        Cocoa = Color.Hex("#9A6246"),
        Glass = Color.Hex("#BFE9EA"),
        Iron = Color.Hex("#A9BEDB"),
        Stone = Color.Hex("#C9BDD6"),
        Brick = Color.Hex("#EC8A66"),
        Petal = Color.Hex("#FF9DB8"),
        Violet = Color.Hex("#AE92E6"),
        Wood = Style.Wood,
        Timber = Color.Hex("#D9A66E"),
        Leaf = Style.Leaf,
        Grass = Color.Hex("#9ACF62"),
        Sea = Style.Sea,
        Sky = Color.Hex("#9ED8F0");

    /// <summary>The side that the light does not reach.</summary>
    public static Color Shaded(this Color color) => new(color.R * 0.88f, color.G * 0.79f, color.B * 0.84f, color.A);

    /// <summary>
    /// Goes the given share of the way to white: at 0.4, a channel of 0.5 becomes 0.7.
    /// </summary>
    public static Color Lit(this Color color, float by = 0.4f) => Color.Lerp(color, Color.White, by);

    /// <summary>
    /// The caller owns the path and disposes of it.
    /// </summary>
    public static SKPath Path(string outline) => SKPath.ParseSvgPathData(outline);

    /// <summary>
    /// Takes the middle and half the width and height, so a width of 10 spans 20.
    /// </summary>
    static SKPath Oval(float x, float y, float width, float height)
    {
        using var builder = new SKPathBuilder();
        builder.AddOval(new SKRect(x - width, y - height, x + width, y + height));
        return builder.Detach();
    }

    /// <summary>
    /// Unlike Oval, takes the upper left corner and the full width and height. Ball and Block
    /// inherit this difference.
    /// </summary>
    public static SKPath RoundBox(float x, float y, float width, float height, float corner)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(SKRect.Create(x, y, width, height), corner));
        return builder.Detach();
    }

    /// <summary>One outline around all shapes, which it uses up.</summary>
    public static SKPath Joined(IEnumerable<SKPath> shapes) => shapes.Aggregate(static (whole, shape) =>
    {
        // Each union makes a new path, so both inputs can go at once. A single shape comes back as
        // it is, and an empty sequence throws, as Aggregate has no start value here.
        using (whole)
        using (shape)
            return whole.Op(shape, SKPathOp.Union);
    });

    public static void Solid(this SKCanvas canvas, string outline, Color color, float depth = 9)
    {
        using var path = Path(outline);
        canvas.Solid(path, color, depth);
    }

    /// <param name="depth">How wide the shaded side is.</param>
    public static void Solid(this SKCanvas canvas, SKPath path, Color color, float depth = 9)
    {
        using var shaded = new SKPaint { IsAntialias = true, Color = color.Shaded().Ink() };
        using var lit = new SKPaint { IsAntialias = true, Color = color.Ink() };
        // The whole shape is painted in the shaded colour first; the lit copy then covers all but
        // a rim at the lower right.
        canvas.DrawPath(path, shaded);
        canvas.Save();
        // The clip must come before the move, or it would move along with the lit copy and let
        // that spill over the outline.
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        // A depth of 9 moves the lit copy 5.4 to the left and 9 up, so the rim is wider below than
        // at the right.
        canvas.Translate(-depth * 0.6f, -depth);
        canvas.DrawPath(path, lit);
        canvas.Restore();
    }

    public static void Ball(this SKCanvas canvas, float x, float y, float width, float height, Color color, float depth = 9)
    {
        using var path = Oval(x, y, width, height);
        canvas.Solid(path, color, depth);
    }

    public static void Block(this SKCanvas canvas, float x, float y, float width, float height, float corner, Color color, float depth = 8)
    {
        using var path = RoundBox(x, y, width, height, corner);
        canvas.Solid(path, color, depth);
    }

    /// <summary>Circles that run together, such as a tree's crown.</summary>
    public static void Cloud(this SKCanvas canvas, Color color, params (float X, float Y, float Radius)[] puffs)
    {
        // Joined before shading, so that the rim follows the crown as a whole and not each puff.
        // Joined disposes of the ovals, which leaves only the result to dispose of here.
        using var whole = Joined(puffs.Select(static p => Oval(p.X, p.Y, p.Radius, p.Radius)));
        canvas.Solid(whole, color, 11);
    }

    /// <summary>Flat, for eyes, seeds and the like.</summary>
    public static void Dot(this SKCanvas canvas, float x, float y, float radius, Color color, float? height = null)
    {
        // The radius is half the width, and height is half the height; without a height it is a
        // circle.
        using var paint = new SKPaint { IsAntialias = true, Color = color.Ink() };
        canvas.DrawOval(x, y, radius, height ?? radius, paint);
    }

    /// <summary>A short bright stroke where the light falls.</summary>
    public static void Shine(this SKCanvas canvas, string stroke, float width = 8, float strength = 0.6f)
        => canvas.Stroke(stroke, Color.White.WithAlpha(strength), width);

    /// <summary>Another drawing with its middle at this point.</summary>
    public static void At(this SKCanvas canvas, float x, float y, float scale, Action<SKCanvas> drawing, float angle = 0)
    {
        canvas.Save();
        // Read from the last step to the first: the drawing's middle (64, 64) goes to the origin,
        // is scaled and turned there, and then lands on x, y. In another order it would turn or
        // grow around its corner.
        canvas.Translate(x, y);
        canvas.RotateDegrees(angle);
        canvas.Scale(scale);
        canvas.Translate(-64, -64);
        drawing(canvas);
        canvas.Restore();
    }
}

/*
 * Draws cat faces in a 128-unit square, painting from back to front. Head lays down ears, skull
 * and muzzle, and each face then adds its own features: Look gives the ordinary eyes and mouth,
 * while moods draw theirs directly on the head. Characters shrink a finished Face or Plain through
 * At and put headgear over it in unscaled coordinates, so moving a face means moving its hat too.
 */
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

static class Cats
{
    static readonly Color Fur = Color.Hex("#F6A648");

    static void Head(SKCanvas canvas, Color fur)
    {
        // Ears come first so that the skull, whose top is at 28, covers their lower ends.
        canvas.Solid("M16 66 L20 16 Q22 8 30 13 L62 36 Z M112 66 L108 16 Q106 8 98 13 L66 36 Z", fur, 5);
        canvas.Fill("M27 38 L29 25 L45 35 Z M101 38 L99 25 L83 35 Z", Color.Hex("#FFCFA0"));
        canvas.Ball(64, 74, 57, 46, fur, 10);
        canvas.Dot(64, 94, 27, Cream, 18);
    }

    /// <summary>
    /// Takes only a canvas, so it can be handed to At without a lambda, unlike Face, which also
    /// needs a fur colour.
    /// </summary>
    public static void Plain(SKCanvas canvas) => Face(canvas, Fur);

    public static void Face(SKCanvas canvas, Color fur)
    {
        Head(canvas, fur);
        Look(canvas);
        canvas.Stroke("M64 32 V44 M50 34 L52 44 M78 34 L76 44", fur.Shaded(), 6.5f);
    }

    /// <summary>White, with a patch around either ear.</summary>
    public static void Calico(SKCanvas canvas)
    {
        Head(canvas, Color.Hex("#F7EBDD"));
        canvas.Fill("M18 46 L22 17 Q24 13 30 16 L58 34 Q50 58 14 62 Z", Fur);
        canvas.Fill("M110 46 L106 17 Q104 13 98 16 L74 32 Q84 50 113 56 Z", Color.Hex("#6B4A42"));
        // The patches have covered the inner ears that Head drew, so the same shapes are painted
        // again on top.
        canvas.Fill("M27 38 L29 25 L45 35 Z M101 38 L99 25 L83 35 Z", Petal);
        Look(canvas);
    }

    /// <summary>Eyes and mouth.</summary>
    static void Look(SKCanvas canvas)
    {
        // The eyes lie 27 units to either side of the middle at 64. Both highlights shift left, as
        // if lit from one side.
        foreach (var x in new[] { 37f, 91f })
        {
            canvas.Dot(x, 76, 8.5f, Eye, 11.5f);
            canvas.Dot(x - 2.5f, 71, 3.4f, Color.White);
        }
        canvas.Stroke("M52 91 Q58 99 64 91 Q70 99 76 91", Eye, 5.5f);
    }

    /// <summary>The carpenter of the island, with his twisted headband.</summary>
    public static void Carpenter(SKCanvas canvas)
    {
        canvas.At(64, 66, 0.94f, Plain);
        canvas.Solid("M104 40 L122 26 Q127 30 122 38 L108 46 L124 50 Q126 58 118 58 L102 50 Z", Milk, 4);
        // The shaded band is wider and 2 units lower than the light one. In the middle it covers
        // 32.5 to 47.5 and the light one 32 to 44, so only a lower edge of 3.5 remains as shade.
        canvas.Stroke("M16 52 Q64 28 112 52", Milk.Shaded(), 15);
        canvas.Stroke("M16 50 Q64 26 112 50", Milk, 12);
        canvas.Stroke("M30 47 L38 38 M50 40 L57 31 M72 39 L79 31 M92 46 L98 37", Color.Hex("#3F7FB5"), 4);
    }

    /// <summary>Who stands behind the counter, with a kerchief.</summary>
    public static void Clerk(SKCanvas canvas, Color fur, Color cloth)
    {
        canvas.At(64, 70, 0.9f, c => Face(c, fur));
        // Both curves share their end points, and the outer bends higher than the inner, which
        // makes a crescent about 13 units thick in the middle.
        canvas.Solid("M14 50 Q64 8 114 50 Q64 34 14 50 Z", cloth, 5);
        canvas.Stroke("M34 38 L38 32 M58 30 L60 24 M82 33 L88 28", Cream, 5);
    }

    /// <summary>The one of the island's shop.</summary>
    public static void Keeper(SKCanvas canvas) => Clerk(canvas, Color.Hex("#6E6A80"), Color.Hex("#7CCBC0"));

    /// <summary>A face that fills a square.</summary>
    public static void Portrait(SKCanvas canvas, Color fur, Color ground)
    {
        canvas.Block(0, 0, 128, 128, 22, ground, 0);
        canvas.At(64, 74, 0.84f, c => Face(c, fur));
    }

    /// <summary>The mayor of the village, whose hat is a little small.</summary>
    public static void Mayor(SKCanvas canvas)
    {
        var felt = Color.Hex("#5DB5AC");
        canvas.At(64, 72, 0.86f, static c => Face(c, Color.Hex("#F3DDBE")));
        canvas.Solid("M44 10 Q64 4 84 10 L80 40 H48 Z", felt, 6);
        canvas.Block(48, 28, 32, 9, 2, Lemon, 2);
        // The brim follows the crown and its band to hide their lower ends. It is 60 wide against
        // a head of about 98, hence the small look.
        canvas.Ball(64, 42, 30, 7, felt, 3);
        canvas.Shine("M52 15 L53 24", 5);
    }

    /// <summary>The captain of the trading ship, in a white cap.</summary>
    public static void Captain(SKCanvas canvas)
    {
        var cloth = Color.Hex("#4E82C2");
        canvas.At(64, 72, 0.86f, static c => Face(c, Color.Hex("#6E6A80")));
        canvas.Solid("M26 28 Q28 4 64 4 Q100 4 102 28 L90 36 H38 Z", Milk, 5);
        canvas.Block(36, 28, 56, 12, 4, cloth, 3);
        // The peak starts at 40, just where the band ends, and its darker shade sets the two
        // apart.
        canvas.Solid("M34 40 H94 Q88 52 64 52 Q40 52 34 40 Z", cloth.Shaded(), 4);
        canvas.Dot(64, 25, 7, Lemon, 4);
    }

    /// <summary>Who looks for what lies below weeds, in a wide hat against the sun.</summary>
    public static void TreasureHunter(SKCanvas canvas)
    {
        var felt = Color.Hex("#B98354");
        canvas.At(64, 72, 0.86f, static c => Face(c, Color.Hex("#F7EBDD")));
        canvas.Solid("M40 36 Q40 6 64 6 Q88 6 88 36 Z", felt, 5);
        canvas.Block(40, 27, 48, 8, 2, Style.Roof, 2);
        // At 88 units this brim nearly spans the scaled head, and it overlaps the lower part of
        // the hatband.
        canvas.Ball(64, 38, 44, 8, felt, 3);
    }

    public static void Happy(SKCanvas canvas)
    {
        Head(canvas, Fur);
        // The control points lie above the ends, so the closed eyes arch upwards; Asleep puts them
        // below for eyelids that hang.
        canvas.Stroke("M26 80 Q37 66 48 80 M80 80 Q91 66 102 80", Eye, 7);
        canvas.Fill("M50 90 Q64 96 78 90 Q76 108 64 108 Q52 108 50 90 Z", Style.Mark);
        canvas.Dot(22, 90, 8, Petal, 5);
        canvas.Dot(106, 90, 8, Petal, 5);
    }

    public static void Sad(SKCanvas canvas)
    {
        Head(canvas, Fur);
        canvas.Dot(37, 78, 8.5f, Eye, 10);
        canvas.Dot(91, 78, 8.5f, Eye, 10);
        canvas.Dot(34, 74, 3.4f, Color.White);
        canvas.Dot(88, 74, 3.4f, Color.White);
        // The inner ends of the brows are 8 units higher than the outer ones, which reads as
        // worry. The mouth bends upwards in its middle for a frown.
        canvas.Stroke("M24 64 L44 56 M104 64 L84 56", Fur.Shaded(), 7);
        canvas.Stroke("M54 100 Q64 90 74 100", Eye, 6);
        canvas.Solid("M108 82 Q120 98 112 106 Q104 110 100 102 Q98 96 108 82 Z", Sky, 4);
    }

    public static void Surprised(SKCanvas canvas)
    {
        Head(canvas, Fur);
        foreach (var x in new[] { 37f, 91f })
        {
            // White goes under the pupil and is larger than it all round, 13 by 15 against 7.5 by
            // 9, so the eye looks wide open.
            canvas.Dot(x, 72, 13, Color.White, 15);
            canvas.Dot(x, 73, 7.5f, Eye, 9);
        }
        canvas.Dot(64, 98, 7, Eye, 9);
    }

    public static void Asleep(SKCanvas canvas)
    {
        // Head, eyelids and mouth share one At so they shrink together, while the letters of sleep
        // stay outside it and keep their full stroke width.
        canvas.At(60, 68, 0.92f, static c =>
        {
            Head(c, Fur);
            c.Stroke("M26 76 Q37 86 47 76 M81 76 Q91 86 102 76", Eye, 6.5f);
            c.Stroke("M52 93 Q58 100 64 93 Q70 100 76 93", Eye, 5.5f);
        });
        canvas.Stroke("M100 12 H118 L102 30 H120", Style.Calm.Bottom, 7);
        canvas.Stroke("M84 4 H94 L85 14 H95", Style.Calm.Top, 6);
    }

    public static void Two(SKCanvas canvas)
    {
        // The smaller cat is drawn first and higher up, so the front one overlaps it and it seems
        // to stand behind.
        canvas.At(86, 50, 0.62f, c => Face(c, Color.Hex("#B9AECB")));
        canvas.At(48, 76, 0.76f, Plain);
    }
}

/*
 * Draws handmade goods in a 128-unit square, each method complete in itself and painting from back
 * to front. Small motifs are borrowed from Plants, Signs and Cats and placed with At, which takes
 * a centre, a scale and a turn in degrees.
 */
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>What skilled paws make.</summary>
static class Crafts
{
    /// <summary>Flowers that hang head down until they rustle.</summary>
    public static void DriedFlowers(SKCanvas canvas)
    {
        canvas.Stroke("M20 10 H108", Timber, 8);
        canvas.Stroke("M64 12 V34 M64 34 L36 74 M64 34 L92 74 M64 34 V84", Leaf.Shaded(), 6);
        // Turns near 180 make the heads hang, and each sits 10 units below the end of its stem.
        // The outer two lean 20 degrees either way.
        canvas.At(34, 84, 0.46f, static c => Plants.TulipHead(c, Color.Hex("#D9A0A8")), 200);
        canvas.At(94, 84, 0.46f, static c => Plants.TulipHead(c, Color.Hex("#D8BE7E")), 160);
        canvas.At(64, 94, 0.5f, static c => Plants.TulipHead(c, Color.Hex("#B9A3CF")), 180);
        canvas.Solid("M64 34 Q44 20 40 32 Q42 46 64 38 Q86 46 88 32 Q84 20 64 34 Z", Petal, 4);
    }

    public static void Wreath(SKCanvas canvas)
    {
        // Twelve turns of 30 degrees close the circle, and an even count keeps equal colours from
        // meeting. The lambda reads the shared loop variable, so it relies on At calling it before
        // the loop moves on.
        for (var i = 0; i < 12; i++)
            canvas.At(64, 64, 1, c => c.Solid("M50 22 Q64 2 82 20 Q72 36 50 22 Z", i % 2 == 0 ? Leaf : Grass, 5), i * 30);
        // The inner At places a small flower at the top of the ring, and the outer one turns it
        // about the centre. Steps of 120 degrees space the three evenly.
        foreach (var (angle, color) in new[] { (20f, Petal), (140f, Lemon), (260f, Violet) })
            canvas.At(64, 64, 1, c => c.At(64, 20, 0.24f, head => Plants.TulipHead(head, color)), angle);
        canvas.Solid("M64 108 Q40 92 34 106 Q36 122 64 112 Q92 122 94 106 Q88 92 64 108 Z", Berry, 4);
    }

    public static void Perfume(SKCanvas canvas)
    {
        canvas.Block(52, 26, 24, 18, 5, Honey, 4);
        // The stopper reaches down to 31, over the top of the neck at 26.
        canvas.Ball(64, 18, 15, 13, Petal, 5);
        canvas.Solid("M38 44 H90 Q112 58 112 84 Q112 116 84 118 H44 Q16 116 16 84 Q16 58 38 44 Z", Petal.Lit(0.5f), 10);
        canvas.Fill("M22 82 Q42 72 64 82 Q86 92 106 82 Q106 112 82 112 H46 Q22 112 22 82 Z", Violet.Lit(0.35f));
        canvas.At(64, 86, 0.36f, static c => Plants.TulipHead(c, Berry));
        canvas.Shine("M30 70 Q34 58 44 53", strength: 0.9f);
    }

    public static void ToyBlocks(SKCanvas canvas)
    {
        canvas.Block(8, 66, 52, 50, 9, Berry);
        canvas.Block(66, 66, 52, 50, 9, Sky);
        // The upper block spans 38 to 90 and so rests on both lower ones, bridging their gap from
        // 60 to 66.
        canvas.Block(38, 12, 52, 50, 9, Lemon);
        canvas.At(34, 90, 0.3f, static c => Signs.Star(c, Cream));
        canvas.At(92, 90, 0.34f, Signs.Paw);
        canvas.At(64, 36, 0.32f, Signs.Heart);
    }

    public static void MusicBox(SKCanvas canvas)
    {
        canvas.At(92, 26, 0.34f, Signs.Note, 12);
        // The cat is painted before the box, so the lid from 58 down hides its chin and it seems
        // to peep out.
        canvas.At(50, 42, 0.5f, Cats.Happy);
        canvas.Block(12, 66, 100, 50, 10, Wood);
        canvas.Block(8, 58, 108, 16, 8, Timber, 5);
        canvas.Stroke("M112 92 H122 V78", Iron, 7);
        canvas.At(62, 94, 0.3f, static c => Signs.Star(c, Lemon));
    }

    public static void RockingChair(SKCanvas canvas)
    {
        canvas.Stroke("M10 104 Q60 126 116 100", Wood, 10);
        canvas.Stroke("M38 76 L30 108 M90 76 L98 106 M44 12 L38 76 M88 12 L90 76", Wood, 9);
        canvas.Stroke("M44 24 H88 M42 40 H88 M42 56 H90", Timber, 9);
        // The seat comes last to cover the joints of legs and back at 76.
        canvas.Solid("M26 72 Q26 62 38 62 H94 Q106 62 106 72 Q106 84 94 84 H38 Q26 84 26 72 Z", Petal, 7);
    }

    public static void Candle(SKCanvas canvas)
    {
        canvas.Ball(64, 104, 48, 15, Timber, 6);
        canvas.Block(40, 48, 48, 58, 12, Honey, 9);
        canvas.Solid(
            "M40 60 V56 Q40 46 52 46 H76 Q88 46 88 56 V72 Q82 80 77 72 Q72 62 65 70 Q58 84 52 70 Q46 62 40 70 Z",
            Lemon.Lit(0.4f), 4);
        // The wick precedes the flame, which hides its upper end.
        canvas.Stroke("M64 46 V36", Eye, 5);
        canvas.Solid("M64 4 Q84 24 76 36 Q64 46 52 36 Q46 24 64 4 Z", Pumpkin, 5);
        canvas.Dot(64, 31, 6, Lemon, 8);
    }

    public static void Scarf(SKCanvas canvas)
    {
        canvas.Solid("M22 30 Q64 12 106 30 Q116 52 98 62 Q64 76 30 62 Q12 52 22 30 Z", Berry, 10);
        canvas.Solid("M70 58 L102 52 L112 104 L78 110 Z", Berry);
        // One path stripes both the loop and the hanging end, so it has to follow both fills.
        canvas.Stroke("M76 76 L106 71 M78 92 L109 87 M40 32 Q42 50 48 62 M64 26 V64 M88 32 Q86 50 82 60", Cream, 7);
        canvas.Stroke("M80 110 L82 122 M90 109 L92 121 M100 107 L102 119 M110 105 L112 116", Berry.Shaded(), 5);
    }

    /// <summary>Somebody sleeps on it already.</summary>
    public static void Blanket(SKCanvas canvas)
    {
        canvas.Block(8, 84, 112, 30, 13, Violet);
        canvas.Block(12, 62, 104, 30, 13, Violet.Lit(0.35f));
        canvas.Stroke("M34 68 V86 M56 66 V88 M78 66 V88 M98 68 V86 M30 92 V110 M54 92 V112 M78 92 V112 M102 92 V110", Cream, 6);
        // Painted last, the cat lies over the edge of the upper fold, which starts at 62.
        canvas.At(64, 40, 0.6f, Cats.Asleep);
    }
}

/*
 * Draws crops and cooked dishes in a 128-unit square. Plate and SoupBowl are called first, as food
 * lies on top of them, whereas Basket is called last, as it hides the lower part of what it holds.
 * Finished drawings serve again as small parts: Carrot decorates a cake, and Tomato and Potato go
 * to Foods.Jar. A change to one of these therefore shows in other dishes too.
 */
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>What the kitchens make of other food.</summary>
static class Dishes
{
    /// <summary>
    /// Lower-case names are colours; Tomato and Potato with a capital are the drawings, so case
    /// alone tells them apart.
    /// </summary>
    static readonly Color tomato = Color.Hex("#F26A4F"),
        melon = Color.Hex("#DDE28A"),
        caramel = Color.Hex("#B5652F"),
        nori = Color.Hex("#4F6B57"),
        potato = Color.Hex("#E8C27A");

    public static void Corn(SKCanvas canvas)
    {
        canvas.Solid("M64 10 Q92 30 92 66 Q92 100 64 112 Q36 100 36 66 Q36 30 64 10 Z", Lemon);
        canvas.Stroke("M50 30 V100 M64 18 V108 M78 30 V100 M40 50 H88 M38 68 H90 M42 86 H86", Honey, 4);
        // The two leaves meet at 64, 120 and come last, so they wrap the lower half of the cob.
        canvas.Solid("M64 120 Q22 108 26 54 Q48 72 64 120 Z M64 120 Q106 108 102 54 Q80 72 64 120 Z", Leaf, 5);
    }

    public static void Carrot(SKCanvas canvas)
    {
        // The greens go first, and the root, whose top lies near 32, covers where they join at 36.
        canvas.Stroke("M64 36 Q54 20 42 14 M64 36 V8 M64 36 Q74 20 86 14", Leaf, 11);
        canvas.Solid("M34 42 Q64 22 94 42 Q96 76 68 118 Q64 122 60 118 Q32 76 34 42 Z", Pumpkin);
        canvas.Stroke("M42 60 H58 M72 74 H84 M52 90 H62", Pumpkin.Shaded(), 6);
    }

    public static void Tomato(SKCanvas canvas)
    {
        canvas.Ball(64, 72, 52, 44, tomato, 11);
        canvas.Solid("M64 42 Q48 50 34 42 Q46 32 58 34 L60 18 H68 L70 34 Q82 32 94 42 Q80 50 64 42 Z", Leaf, 4);
        canvas.Shine("M26 64 Q30 50 40 46");
    }

    public static void Potato(SKCanvas canvas)
    {
        canvas.Solid("M18 74 Q16 34 58 30 Q108 26 112 64 Q114 104 70 106 Q22 110 18 74 Z", potato, 11);
        foreach (var (x, y) in new[] { (44f, 58f), (76f, 50f), (88f, 78f), (54f, 86f) })
            canvas.Dot(x, y, 4.5f, potato.Shaded(), 3);
    }

    /// <summary>A rice cracker with the mark of the windmill.</summary>
    public static void Cracker(SKCanvas canvas)
    {
        canvas.Ball(64, 64, 54, 50, Crust, 11);
        // One blade is turned four times by 90 degrees about 64, 60. The dark band painted next
        // covers the outer end of the lowest blade.
        for (var i = 0; i < 4; i++)
            canvas.At(64, 60, 1, static c => c.Fill("M64 64 L56 30 Q64 22 78 28 Z", Bread.Lit()), i * 90);
        canvas.Solid("M14 76 Q64 92 114 76 Q112 96 90 106 Q64 114 38 106 Q16 96 14 76 Z", nori, 5);
        canvas.Shine("M24 48 Q32 32 46 26");
    }

    public static void MelonBread(SKCanvas canvas)
    {
        canvas.Ball(64, 72, 54, 42, melon, 12);
        canvas.Stroke("M26 56 L70 110 M46 40 L94 100 M74 34 L108 74 M102 54 L58 110 M82 38 L34 98 M54 36 L20 74", melon.Lit(0.55f), 6);
        canvas.Shine("M24 64 Q28 50 38 44");
    }

    /// <summary>
    /// The lighter inner ellipse sits 3 units above the rim's centre, so more of the rim shows in
    /// front than behind.
    /// </summary>
    static void Plate(SKCanvas canvas)
    {
        canvas.Ball(64, 98, 58, 18, Milk, 7);
        canvas.Dot(64, 95, 44, Sky.Lit(), 10);
    }

    public static void CarrotCake(SKCanvas canvas)
    {
        Plate(canvas);
        canvas.Solid("M20 58 L104 40 Q110 40 110 48 V88 Q110 94 104 94 H26 Q20 94 20 88 Z", Crust);
        canvas.Fill("M20 70 H110 V78 H20 Z", Cream);
        // The icing follows the cream layer and slice so that its wavy lower edge runs over them;
        // the carrot then lies on it.
        canvas.Solid("M16 56 Q16 50 24 48 L102 32 Q112 32 112 42 V52 Q100 60 90 52 Q78 64 66 56 Q52 68 42 58 Q30 68 16 60 Z", Cream, 5);
        canvas.At(76, 28, 0.34f, Carrot, 24);
    }

    public static void CornBread(SKCanvas canvas)
    {
        canvas.Solid("M14 62 Q14 36 40 36 H88 Q114 36 114 62 V96 Q114 110 100 110 H28 Q14 110 14 96 Z", Honey.Lit(0.15f), 11);
        // The crust shares the loaf's sides at 14 and 114 and covers its upper part, with the
        // butter on top.
        canvas.Solid("M14 66 Q14 34 40 34 H88 Q114 34 114 66 Q90 74 64 70 Q38 74 14 66 Z", Crust, 6);
        canvas.Block(46, 24, 36, 24, 7, Lemon.Lit(0.4f), 6);
        foreach (var (x, y) in new[] { (32f, 86f), (52f, 94f), (74f, 84f), (94f, 94f) })
            canvas.Dot(x, y, 5, Lemon.Lit(0.3f));
    }

    static void Basket(SKCanvas canvas)
    {
        canvas.Solid("M12 70 H116 L104 112 Q102 118 94 118 H34 Q26 118 24 112 Z", Timber);
        canvas.Stroke("M30 86 H98 M34 102 H94 M44 76 V114 M64 76 V114 M84 76 V114", Timber.Shaded(), 5);
        // The rim spans 62 to 77, which hides the straight upper edge of the basket at 70.
        canvas.Block(6, 62, 116, 15, 7.5f, Timber.Lit(0.2f), 5);
    }

    public static void BreadBasket(SKCanvas canvas)
    {
        canvas.At(36, 44, 0.56f, Foods.MilkBread, -14);
        canvas.At(94, 46, 0.54f, Foods.JamBread, 14);
        // The middle bun follows the two tilted loaves and so stands in front of them.
        canvas.At(64, 42, 0.6f, Foods.Bun);
        Basket(canvas);
    }

    public static void FestivalCake(SKCanvas canvas)
    {
        Plate(canvas);
        canvas.Block(14, 62, 100, 38, 12, Petal);
        canvas.Solid(
            "M14 66 Q14 58 24 58 H104 Q114 58 114 66 V74 Q106 86 98 76 Q90 66 82 76 Q73 88 64 76 Q56 66 47 76 Q38 88 30 76 Q22 66 14 76 Z",
            Cream, 4);
        // The upper tier is painted over the icing of the lower one, which hides its own foot in
        // no icing and keeps the drips in view at the sides.
        canvas.Block(34, 34, 60, 30, 10, Bread, 6);
        canvas.Solid("M34 38 Q34 30 44 30 H84 Q94 30 94 38 V44 Q88 54 80 46 Q72 38 64 46 Q56 54 48 46 Q40 38 34 46 Z", Cream, 4);
        foreach (var (x, y, scale) in new[] { (64f, 20f, 0.3f), (22f, 54f, 0.2f), (106f, 54f, 0.2f) })
            canvas.At(x, y, scale, Foods.Strawberry);
    }

    public static void JamSet(SKCanvas canvas)
    {
        canvas.At(30, 46, 0.5f, static c => Foods.Jar(c, Berry, Cream, Foods.Strawberry));
        canvas.At(98, 46, 0.5f, static c => Foods.Jar(c, Honey, Leaf, Foods.LemonHalf));
        // Both side jars come first, so the larger middle one overlaps them. The box front from 70
        // down then covers the lower part of all three.
        canvas.At(64, 42, 0.56f, static c => Foods.Jar(c, potato, Wood, Potato));
        canvas.Block(8, 70, 112, 46, 9, Sky, 8);
        canvas.Stroke("M64 74 V112", Berry, 11);
        canvas.Solid("M64 74 Q42 56 36 70 Q36 84 64 78 Q92 84 92 70 Q86 56 64 74 Z", Berry, 4);
    }

    /// <summary>Fish on a line, in the sun.</summary>
    public static void DriedFish(SKCanvas canvas)
    {
        canvas.Stroke("M4 22 Q64 34 124 22", Timber, 7);
        // The outer fish lean 6 degrees from upright in opposite directions. Each peg spans 18 to
        // 40, enough to cross the sagging line, which lies at about 25 at the sides and 28 in the
        // middle.
        foreach (var (x, angle) in new[] { (24f, 84f), (64f, 90f), (104f, 96f) })
        {
            canvas.At(x, 72, 0.62f, static c => SeaThings.Fish(c, Color.Hex("#C99B6B")), angle);
            canvas.Block(x - 5, 18, 10, 22, 4, Honey, 3);
        }
    }

    public static void SeaPlatter(SKCanvas canvas)
    {
        canvas.Solid("M4 74 Q64 92 124 74 Q116 116 92 118 H36 Q12 116 4 74 Z", Wood);
        // Greens are laid on the board before the fish and shrimp, which then rest on them.
        canvas.Cloud(Grass, (28, 70, 14), (50, 66, 14), (78, 66, 14), (100, 70, 14));
        canvas.At(46, 46, 0.58f, SeaThings.SeaBream, -12);
        canvas.At(94, 50, 0.46f, SeaThings.Shrimp);
        canvas.Stroke("M20 96 Q64 110 108 96", Wood.Lit(), 6);
    }

    static void SoupBowl(SKCanvas canvas, Color bowl, Color soup)
    {
        canvas.Block(44, 102, 40, 14, 6, bowl.Shaded());
        canvas.Solid("M10 56 H118 Q118 108 78 108 H50 Q10 108 10 56 Z", bowl, 11);
        // The rim is 54 by 17 and the soup 46 by 12, one unit lower. That leaves 8 units of rim at
        // the sides, 6 behind and 4 in front, as if seen from slightly above. Whatever floats in
        // the soup must be drawn after this method.
        canvas.Dot(64, 56, 54, bowl.Lit(), 17);
        canvas.Dot(64, 57, 46, soup, 12);
    }

    public static void TomatoSoup(SKCanvas canvas)
    {
        SoupBowl(canvas, Style.Calm.Top, tomato);
        canvas.Stroke("M44 56 Q56 50 66 57 Q76 63 86 56", Cream, 5);
        canvas.Dot(50, 62, 5, Leaf, 3);
        canvas.Dot(80, 51, 5, Leaf, 3);
        // At 86 the paw is below the rim, whose front ends at 73, so it decorates the outside of
        // the bowl.
        canvas.At(64, 86, 0.3f, Signs.Paw);
    }

    public static void WarmEgg(SKCanvas canvas)
    {
        SoupBowl(canvas, Sky, Cocoa.Lit(0.3f));
        // The white is wider than the yolk on all sides, and both overlap the soup already in the
        // bowl.
        canvas.Ball(64, 48, 32, 20, Milk, 6);
        canvas.Ball(64, 46, 14, 10, Honey, 4);
        canvas.Stroke("M48 20 Q42 14 48 6 M64 18 Q58 12 64 4 M80 20 Q74 14 80 6", Stone.WithAlpha(0.8f), 5);
    }

    public static void PumpkinPudding(SKCanvas canvas)
    {
        Plate(canvas);
        canvas.Solid("M36 40 H92 L106 90 Q106 98 64 98 Q22 98 22 90 Z", Pumpkin.Lit(0.25f), 11);
        // The caramel's drips end above the eyes at 76, which leaves the face clear.
        canvas.Solid("M34 42 Q34 30 64 30 Q94 30 94 42 L98 56 Q90 64 82 54 Q74 46 64 58 Q54 68 46 56 Q38 48 30 58 Z", caramel, 5);
        canvas.Cloud(Cream, (56, 26, 9), (72, 26, 9), (64, 18, 9));
        canvas.Dot(50, 76, 4.5f, Eye, 6);
        canvas.Dot(78, 76, 4.5f, Eye, 6);
        canvas.Stroke("M58 82 Q64 87 70 82", Eye, 4);
    }

    public static void CabbageRoll(SKCanvas canvas)
    {
        Plate(canvas);
        // The upper roll comes last in the list so that it rests on the two below.
        foreach (var (x, y) in new[] { (40f, 70f), (88f, 70f), (64f, 52f) })
        {
            canvas.Ball(x, y, 29, 21, Grass.Lit(0.25f));
            // The veins are measured from the roll's centre and move with it: for 40, 70 the curve
            // runs from 22, 66 over 40, 56 to 58, 66.
            canvas.Stroke($"M{x - 18} {y - 4} Q{x} {y - 14} {x + 18} {y - 4} M{x} {y - 12} V{y + 14}", Leaf, 4);
        }
        canvas.Solid("M22 88 Q40 78 64 84 Q90 78 106 88 Q92 102 64 102 Q36 102 22 88 Z", tomato, 5);
    }

    public static void HarbourFeast(SKCanvas canvas)
    {
        canvas.Ball(64, 88, 62, 30, Milk, 9);
        canvas.Dot(64, 85, 50, Sky, 20);
        canvas.At(56, 70, 0.72f, SeaThings.SeaBream, -8);
        canvas.At(102, 74, 0.36f, Foods.Bun);
        canvas.At(94, 100, 0.3f, Foods.LemonHalf);
        canvas.At(34, 102, 0.32f, Tomato);
        canvas.Stroke("M98 8 V42", Timber, 5);
        // The flag starts at the pole's top and is filled after it, so cloth covers the pole down
        // to 27.
        canvas.Fill("M98 8 L122 17 L98 27 Z", Berry);
    }

    public static void Cheese(SKCanvas canvas)
    {
        canvas.Solid("M8 66 L84 22 Q112 26 120 58 V96 Q120 104 112 104 H16 Q8 104 8 96 Z", Honey, 9);
        // The lighter top repeats the outer edge of the body, so the two outlines must change
        // together.
        canvas.Solid("M8 66 L84 22 Q112 26 120 58 Q66 58 8 66 Z", Lemon.Lit(0.3f), 5);
        // Every hole stays on the cut side: the highest, at 78 with radius 7, begins at 71, below
        // the top's edge at 66.
        foreach (var (x, y, size) in new[] { (34f, 84f, 9f), (66f, 78f, 7f), (94f, 86f, 11f) })
            canvas.Dot(x, y, size, Honey.Shaded());
    }

    public static void Yogurt(SKCanvas canvas)
    {
        canvas.Solid("M24 46 H104 L96 106 Q94 116 84 116 H44 Q34 116 32 106 Z", Milk, 10);
        canvas.Fill("M28 70 H100 L97 94 H31 Z", Sky);
        canvas.At(64, 82, 0.24f, Cats.Plain);
        // The yogurt is heaped over the cup's straight rim at 46 and hides it in the middle.
        canvas.Cloud(Milk, (42, 42, 17), (64, 34, 19), (86, 42, 17));
        canvas.Solid("M42 34 Q50 20 64 22 Q80 18 86 34 Q80 46 70 38 Q62 48 54 40 Q46 44 42 34 Z", Berry, 5);
    }

    /// <summary>
    /// The flag picks colour, second colour and picture together, so they cannot be mixed. False
    /// gives the same three as the middle jar of JamSet.
    /// </summary>
    public static void JarOf(SKCanvas canvas, bool isTomato)
        => Foods.Jar(canvas, isTomato ? tomato : potato, isTomato ? Leaf : Wood, isTomato ? Tomato : Potato);
}

/*
 * Paints the small pictures that particle effects draw with, and the signs that stand over a head,
 * from SVG outlines and Skia calls. Cut lists each piece in a fresh Scissors as a name with a
 * painting action; nothing is painted until Lay or Single runs those actions. Declare gives that
 * one list two outlets: Pack lays all pieces on a single sheet under Path, and each name in signs
 * is also painted alone under SignFolder, where Sign looks it up. The helpers below Cut either
 * paint at once or return an action that will, in a square of 100 units whose y runs downwards.
 */
using Authoring.Art;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Effects;

/// <summary>Everything that flies, falls or floats in effects, on one sheet: whatever is drawn with it shares its draw calls.</summary>
sealed class PaperShapes : IContent
{
    public const string Path = "effect/paper";

    /// <summary>
    /// Star, Heart, Leaf and Petal serve several pieces that differ only in colour, so a change to
    /// an outline reaches them all. Cut lays its cream edge outside the outline, 7 units wide
    /// unless told otherwise, so an outline needs that much room before 0 and 100 or the border of
    /// the cell cuts the edge off.
    /// </summary>
    const string Star = "M50 14 Q54 14 56 19 L63 35 L81 37 Q90 39 83 46 L70 58 L74 76 Q75 85 67 81 L50 71 L33 81 Q25 85 26 76 L30 58 L17 46 Q10 39 19 37 L37 35 L44 19 Q46 14 50 14 Z";
    const string Heart = "M50 84 Q14 60 16 38 Q18 20 34 20 Q45 20 50 31 Q55 20 66 20 Q82 20 84 38 Q86 60 50 84 Z";
    const string Twinkle = "M50 8 Q54 44 92 50 Q54 56 50 92 Q46 56 8 50 Q46 44 50 8 Z";
    const string Leaf = "M50 10 Q80 34 74 62 Q68 82 50 90 Q32 82 26 62 Q20 34 50 10 Z";
    const string Petal = "M50 88 Q22 66 26 38 Q30 16 44 14 Q50 22 56 14 Q70 16 74 38 Q78 66 50 88 Z";
    const string Drop = "M50 12 Q76 46 76 62 A26 26 0 0 1 24 62 Q24 46 50 12 Z";
    const string Zed = "M29 22 L71 22 Q79 22 79 30 Q79 34 76 38 L51 66 L72 66 Q80 66 80 74 Q80 82 72 82 L30 82 Q21 82 21 74 Q21 70 24 66 L49 38 L29 38 Q21 38 21 30 Q21 22 29 22 Z";
    const string Note = "M44 18 L74 24 Q79 25 79 31 L79 40 Q79 44 74 43 L56 39 L56 70 A17 14 0 1 1 44 58 Z";
    const string Notes = "M34 22 L80 14 Q86 13 86 19 L86 62 A13 11 0 1 1 75 52 L75 34 L45 39 L45 74 A13 11 0 1 1 34 64 Z";

    /// <summary>What stands over a Mewkin's head has an outline, and an outline goes round a whole picture.</summary>
    static readonly string[] signs =
    [
        "question", "anger", "drop", "flower", "surprise", "gloom", "idea", "star", "note-paper", "star-green",
    ];

    /// <summary>
    /// Declaring and looking up share this prefix, so the sign "star" lives at effect/sign/star,
    /// apart from the star on the sheet.
    /// </summary>
    const string SignFolder = "effect/sign/", SignShadePath = SignFolder + "shade";

    /// <summary>
    /// Takes the bare name. Only what signs lists is declared under this folder; a piece that is
    /// merely in Cut, such as "heart", comes from the sheet instead.
    /// </summary>
    public static Sprite Sign(string name) => ContentBuild.Get<Sprite>(SignFolder + name);
    public static Texture SignShade => ContentBuild.Get<Texture>(SignShadePath);

    public void Declare(ContentList list)
    {
        // Each sign needs exactly one piece of its name in Cut, for Single throws on none or on
        // two. Single also puts the pivot in the middle whatever the piece asked for, which suits
        // the signs, as none of them sets its own.
        foreach (var sign in signs)
            list.Add(SignFolder + sign, () => Cut().Single(sign));
        list.Add(SignShadePath, static () => Ramps.Fading(Color.Hex("#5E5290")));
        list.AddMany(Path, Pack);
    }

    /// <summary>
    /// Sprites are filed under their piece names, the same strings that effects hand to Paper, so a
    /// piece renamed in Cut must be renamed in those calls too.
    /// </summary>
    static void Pack(PackageBuilder package)
    {
        // With 38 pieces in 8 columns Lay makes (38 + 7) / 8 = 5 rows of 128-pixel cells, a
        // texture of 1024 × 640. Two cells stay empty; a 41st piece would add a row.
        var sheet = Cut().Lay("paper");
        package.Add(sheet.Name, sheet);
        // Effects in other packages refer to single sprites.
        foreach (var sprite in sheet.Sprites)
            package.Add(sprite.Name, sprite);
    }

    /// <summary>
    /// A piece's place in this list decides its cell. White pieces leave the colour to the emitter.
    /// Only the ray has a pivot of its own: 0.02 from the bottom is its narrow end at y = 98, so a
    /// turned ray swings about that tip.
    /// </summary>
    static Scissors Cut() => new Scissors()
        // To be coloured by whoever uses them.
        .Plain("dot", "M50 14 A36 36 0 1 1 49.9 14 Z")
        .Free("glow", Glow)
        .Free("puff", CutPuff)
        .Free("ring", canvas => CutRing(canvas, 9))
        .Free("ripple", canvas => CutRing(canvas, 5))
        .Free("ray", CutRay, new Vector2(0.5f, 0.02f))
        .Plain("paper", "M26 18 L74 18 Q80 18 80 24 L80 76 Q80 82 74 82 L26 82 Q20 82 20 76 L20 24 Q20 18 26 18 Z")
        .Plain("strip", "M42 10 L58 10 Q62 10 62 16 L62 84 Q62 90 58 90 L42 90 Q38 90 38 84 L38 16 Q38 10 42 10 Z")
        .Plain("twinkle", Twinkle)
        .Plain("streak", "M50 6 Q58 40 56 78 A6 8 0 0 1 44 78 Q42 40 50 6 Z")
        // In their own colours.
        .Cut("star", Star, "#FFC93C", "#F2A33A", more: Shine(34, 36))
        .Cut("star-green", Star, "#8FD982", "#66B45E", more: Shine(34, 36))
        .Cut("star-pink", Star, "#FF8FA8", "#EE6A8E", more: Shine(34, 36))
        .Cut("heart", Heart, "#FF7A9A", "#EE5A86", more: Shine(30, 32))
        .Cut("heart-pale", Heart, "#FFB3C0", "#F791AA", more: Shine(30, 32))
        .Cut("coin", "M50 12 A38 38 0 1 1 49.9 12 Z", "#FFCF4A", "#F5AE38", 4, CoinFace)
        .Cut("zed", Zed, "#8E84C8", "#6F66AE", 8)
        .Cut("note", Note, "#F2785C", "#D85F50", 7)
        .Cut("notes", Notes, "#5DB5AC", "#44938B", 7)
        .Cut("drop", Drop, "#8FDDF0", "#5FBCDC", 5, Shine(40, 56))
        .Free("question", Written("M32 34 Q33 18 50 18 Q68 18 68 35 Q68 46 56 52 Q51 55 51 62 M51 82 L51 82.1", "#5DB5AC"))
        .Free("surprise", Written("M38 20 L42 58 M44 80 L44 80.1 M66 22 L62 58 M60 80 L60 80.1", "#F2785C"))
        .Free("anger", Written("M20 42 Q40 40 42 20 M58 20 Q60 40 80 42 M80 58 Q60 60 58 80 M42 80 Q40 60 20 58", "#E8584F"))
        .Free("gloom", Written("M28 20 L28 56 M50 20 L50 78 M72 20 L72 60", "#7C86C4"))
        .Cut(
            "idea", "M50 12 Q76 12 78 38 Q78 52 66 62 L64 74 Q64 84 50 84 Q36 84 36 74 L34 62 Q22 52 22 38 Q24 12 50 12 Z",
            "#FFD94F", "#F5AE38", more: Shine(38, 30))
        .Cut(
            "note-paper", "M26 14 L68 14 L80 27 L80 82 Q80 88 74 88 L26 88 Q20 88 20 82 L20 20 Q20 14 26 14 Z", "#FFF1C9",
            "#E9CF97",
            more: canvas => canvas.Fill("M32 34 h34 v7 h-34 Z M32 50 h34 v7 h-34 Z M32 66 h20 v7 h-20 Z", Color.Hex("#C89A62")))
        .Cut("leaf", Leaf, "#8CCB5E", "#6FB552", 0, Rib("#5C9C48"))
        .Cut("leaf-gold", Leaf, "#F7C65A", "#EBA64A", 0, Rib("#D38A3C"))
        .Cut("leaf-red", Leaf, "#F2936C", "#E27658", 0, Rib("#C65F4B"))
        .Cut("petal", Petal, "#FFC4D0", "#F9A3B8", 0)
        .Cut("petal-pale", Petal, "#FFE6E4", "#FBCBD2", 0)
        .Cut(
            "flower",
            "M50 50 m0 -12 a15 15 0 1 1 13 8 a15 15 0 1 1 -3 16 a15 15 0 1 1 -20 0 a15 15 0 1 1 -3 -16 a15 15 0 1 1 13 -8 Z",
            "#FFF3D8", "#F3D9C8", 3, canvas => canvas.Fill("M50 42 A9 9 0 1 1 49.9 42 Z", Color.Hex("#FFC93C")))
        // What Mewkins dream of and play with.
        .Free("thought", static canvas => Cloud(canvas, "#EBD9BA", "#FFFBF0"))
        .Free("thought-fish", static canvas =>
        {
            // The cloud is opaque and has to come before the fish, as the fish has to come before
            // its eye.
            Cloud(canvas, "#EBD9BA", "#FFFBF0");
            canvas.Fill(Fish, Color.Hex("#5FB8DA"));
            canvas.Fill("M35 45 A2.6 3.2 0 1 1 34.9 45 Z", Color.Hex("#4A3428"));
        })
        .Free("cloud-fish", static canvas =>
        {
            // Without a cloud the fish may fill the cell: scaled about the middle, its nose moves
            // from x = 26 to 50 - 24 × 1.5 = 14. Later shifts count in scaled units, so 2.5 lowers
            // the violet fish by 3.75.
            canvas.Scale(1.5f, 1.5f, 50, 50);
            canvas.Translate(0, 2.5f);
            canvas.Fill(Fish, Color.Hex("#CFC6E4"), 2.4f);
            // Undoes the shift, so that the white fish lies higher and leaves the violet one
            // showing as a shade beneath it.
            canvas.Translate(0, -2.5f);
            canvas.Fill(Fish, Color.White, 1.6f);
            canvas.Fill("M35 45 A2 2.4 0 1 1 34.9 45 Z", Color.Hex("#B9AFD6"));
        })
        .Cut(
            "butterfly",
            "M50 50 Q40 18 20 22 Q8 30 18 46 Q24 54 34 54 Q20 60 24 74 Q34 86 46 70 Q49 64 50 58 Q51 64 54 70 Q66 86 76 74 Q80 60 66 54 Q76 54 82 46 Q92 30 80 22 Q60 18 50 50 Z",
            "#FFB74D", "#F2935C", 5, Feelers)
        .Cut(
            "butterfly-shut",
            "M50 50 Q46 18 40 20 Q34 30 40 46 Q42 54 46 54 Q40 62 42 74 Q46 82 49 70 L50 58 L51 70 Q54 82 58 74 Q60 62 54 54 Q58 54 60 46 Q66 30 60 20 Q54 18 50 50 Z",
            "#FFB74D", "#F2935C", 5, Feelers)
        .Free("bubble", CutBubble);

    const string Fish = "M26 49 Q36 33 52 36 Q61 38 66 44 Q72 36 79 37 Q82 38 80 43 Q77 49 80 55 Q82 60 79 61 Q72 62 66 54 Q61 60 52 62 Q36 65 26 49 Z";

    static void Cloud(SKCanvas canvas, string edge, string face)
    {
        // All circles in the edge colour come before any in the face colour. Painted circle by
        // circle, each edge would cut across its neighbour's face. The face circles are 3.5
        // smaller, 21 becoming 17.5, and that difference is the visible rim.
        foreach (var (color, shrink) in ((string, float)[])[(edge, 0), (face, 3.5f)])
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse(color) };
            foreach (var (x, y, radius) in ((float, float, float)[])[
                (28, 52, 21), (42, 34, 21), (62, 33, 20), (75, 50, 19), (62, 65, 20), (40, 67, 19), (52, 50, 24),
            ])
                canvas.DrawCircle(x, y, radius - shrink, paint);
        }
    }

    /// <summary>
    /// Cut calls this after lifting its clip, so the feelers may reach past the wings. Both
    /// butterflies use it and must keep their body on x = 50.
    /// </summary>
    static void Feelers(SKCanvas canvas) => canvas.Stroke("M50 42 L50 68 M50 42 Q48 32 42 28 M50 42 Q52 32 58 28", Style.Ink, 4);

    static void CutBubble(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        // The colours begin with their alpha: 0x20 in the middle, 0x48, 0xA8 and then 0xF0 at the
        // rim. The bubble is therefore nearly clear inside and dense only in its outermost part,
        // from 0.86 × 42 = 36 units outwards.
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(50, 50), 42,
            [SKColor.Parse("#2090D8F0"), SKColor.Parse("#4898D8F4"), SKColor.Parse("#A8E6A8D8"), SKColor.Parse("#F0FFFFFF")],
            [0, 0.6f, 0.86f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(50, 50, 42, paint);
        canvas.Stroke("M26 40 Q30 28 42 24 M72 66 Q70 72 64 76", Color.White, 6);
    }

    /// <summary>A sign over somebody's head, written with a thick brush.</summary>
    static Action<SKCanvas> Written(string strokes, string color) => canvas =>
    {
        // The cream goes under the colour and is twice as wide, which leaves (26 - 13) / 2 = 6.5
        // units of it on either side. Strokes only 0.1 long, such as M51 82 L51 82.1, make the
        // dots of the marks.
        canvas.Stroke(strokes, Scissors.Cream, 26);
        canvas.Stroke(strokes, Color.Hex(color), 13);
    };

    /// <summary>
    /// Returns an action for the last step of Cut, where neither the clip nor the shift of the
    /// coloured face applies any more; x and y are therefore plain places in the cell.
    /// </summary>
    static Action<SKCanvas> Shine(float x, float y) => canvas =>
    {
        using var shine = new SKPaint { IsAntialias = true, Color = new SKColor(255, 255, 255, 190) };
        // The turn is about the highlight's own middle, so it tilts without moving, and the
        // restore keeps the tilt from whatever is painted next.
        canvas.Save();
        canvas.RotateDegrees(-35, x, y);
        canvas.DrawOval(x, y, 7, 4, shine);
        canvas.Restore();
    };

    static Action<SKCanvas> Rib(string color)
        => canvas => canvas.Stroke("M50 24 Q52 56 50 88 M51 48 L62 40 M51 48 L39 42 M51 64 L64 55 M50 64 L37 57", Color.Hex(color), 4);

    /// <summary>A paw on a lighter face.</summary>
    static void CoinFace(SKCanvas canvas)
    {
        // Circles written as one arc stop at 49.9 instead of 50 and let Z close the gap, because
        // SVG leaves out an arc that ends where it began.
        canvas.Fill("M50 21 A28 28 0 1 1 49.9 21 Z", Color.Hex("#FFE28A"));
        canvas.Fill(
            "M50 49 Q63 51 64 61 Q63 68 56 66 Q50 64 44 66 Q37 68 36 61 Q37 51 50 49 Z M35 41 A5 6.5 0 1 1 34.9 41 Z M65 41 A5 6.5 0 1 1 64.9 41 Z M44 32 A5 6.5 0 1 1 43.9 32 Z M56 32 A5 6.5 0 1 1 55.9 32 Z",
            Color.Hex("#F5AE38"));
    }

    static void Glow(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        // Alpha falls from 255 to 110 within 0.35 × 48 = 17 units, then slowly to 0 at the rim, so
        // no border of the disc shows.
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(50, 50), 48,
            [SKColors.White, SKColors.White.WithAlpha(110), SKColors.White.WithAlpha(28), SKColors.White.WithAlpha(0)],
            [0, 0.35f, 0.7f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(50, 50, 48, paint);
    }

    /// <summary>A tuft of felt: white above, a breath of violet below.</summary>
    static void CutPuff(SKCanvas canvas)
    {
        ReadOnlySpan<(float X, float Y, float Radius)> tufts =
        [
            (50, 52, 30), (28, 58, 19), (72, 60, 20), (38, 34, 20), (64, 35, 21), (50, 74, 18),
        ];
        // The violet pass must come first. The white tufts are smaller and sit up and to the left:
        // (50, 52) with radius 30 becomes (48.4, 48) with 25.8. Their tops nearly agree, 22 and
        // 22.2, while below the violet reaches 82 and the white only 73.8.
        foreach (var (color, shift, grow) in ((SKColor, float, float)[])[(SKColor.Parse("#E3DBEC"), 0, 1), (SKColors.White, -4, 0.86f)])
        {
            using var paint = new SKPaint { IsAntialias = true, Color = color };
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shift == 0 ? 1.2f : 3);
            paint.MaskFilter = soft;
            foreach (var (x, y, radius) in tufts)
                canvas.DrawCircle(x + shift * 0.4f, y + shift, radius * grow, paint);
        }
    }

    /// <summary>A beam that widens and loses itself.</summary>
    static void CutRay(SKCanvas canvas)
    {
        using var path = SKPath.ParseSvgPathData("M49 98 L36 2 L64 2 L51 98 Z");
        using var paint = new SKPaint { IsAntialias = true };
        // Runs from the narrow end upwards: clear at y = 98, full white a fifth of the way on at
        // about y = 79, and clear again at y = 2, so neither end of the beam shows a cut.
        using var light = SKShader.CreateLinearGradient(
            new SKPoint(50, 98), new SKPoint(50, 2),
            [SKColors.White.WithAlpha(0), SKColors.White, SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)],
            [0, 0.2f, 0.6f, 1], SKShaderTileMode.Clamp);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1);
        (paint.Shader, paint.MaskFilter) = (light, soft);
        canvas.DrawPath(path, paint);
    }

    /// <summary>Drawn by hand: thicker on one side.</summary>
    static void CutRing(SKCanvas canvas, float width)
    {
        // The hole is moved right and up by shift. For width 9 that is 1.08 with an inner radius
        // of 37, so the band is 7.92 wide at the top and right and 10.08 at the bottom and left.
        var (shift, inner) = (width * 0.12f, 46 - width);
        // The two circles run in opposite directions, sweep 1 outside and 0 inside, which is what
        // leaves the inner one open when the path is filled by winding.
        canvas.Fill(
            $"M50 4 A46 46 0 1 1 49.9 4 Z M{50 + shift} {50 - shift - inner} A{inner} {inner} 0 1 0 {50.1f + shift} {50 - shift - inner} Z",
            Color.White);
    }
}

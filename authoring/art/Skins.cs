/*
 * Paints the surfaces of the interface in code and registers them under one folder, from which Get
 * fetches them by short name. Declare pairs each name with a function that paints, and its local
 * Add names the result. Shapes are stacked from back to front, with shadows under what casts them.
 * The border passed to Draw, in the order left, bottom, right, top and in units rather than
 * pixels, keeps corners from being stretched, so a change to a corner or margin has to be carried
 * into the border as well.
 */
using Engine.Rendering;
using SkiaSharp;
using static Authoring.Painter;

namespace Authoring;

/// <summary>
/// The surfaces of the interface. Screens take them by name from here, so that
/// there is one panel and one button in the game.
/// </summary>
public sealed class Skins : IContent
{
    const string Folder = "ui/kit/";

    /// <summary>How far the shadow of a panel reaches beyond the panel itself, on every side.</summary>
    public const int PanelShadow = 28;

    public static Sprite Get(string name) => ContentBuild.Get<Sprite>(Folder + name);

    static readonly Color Soft = Style.Shadow.WithAlpha(0.32f), White = Color.White;

    public void Declare(ContentList list)
    {
        // Painting happens inside the function given to the list, not while names are being
        // declared. The sprite is named without the folder, while Get needs the same short name to
        // find the full path.
        void Add(string name, Func<Sprite> paint) => list.BuiltIn(Folder + name, () =>
        {
            var sprite = paint();
            sprite.Name = name;
            return sprite;
        });

        Add("panel", () => Sheet(Style.Paper, Style.PaperEdge, Style.PanelCorner, PanelShadow));
        Add("card", () => Sheet(Style.Card, Style.PaperEdge, Style.CardCorner, 8));
        Add("card-chosen", () => Sheet(Style.Chosen, Style.Go.Top, Style.CardCorner, 8));
        Add("well", () => Well(Style.Well, 30));
        // A plain square without corners or border: it can be stretched to any size without
        // showing it.
        Add("well-ground", () => Draw(8, 8, canvas => canvas.Fill(Round(0, 0, 8, 8, 0), Style.Well)));
        // With a shadow of 0 the sheet has no empty margin and fills its sprite up to the edge.
        Add("field", () => Sheet(White, Style.PaperEdge, Style.CardCorner, 0));
        Add("sign", Sign);
        Add("frame", Frame);
        // Each kind yields a face for pills, a round face and an edge to stand on. The names are
        // built from the kind's own, so two kinds must not share one.
        foreach (var kind in Style.ButtonKinds)
        {
            Add($"pill-{kind.Name}", () => PillFace(kind));
            Add($"round-{kind.Name}", () => RoundFace(kind));
            Add($"edge-{kind.Name}", () => PillEdge(kind));
        }
        Add("track", () => Well(Style.PaperEdge, 28));
        Add("fill", () => Filling(Style.Exp));
        // A border of 27 on 56 units leaves 2 in the middle to stretch, so the badge can grow wide
        // for longer content while its ends stay round.
        Add("badge", () => Draw(56, 56, canvas =>
        {
            canvas.Fill(Round(2, 2, 52, 52, 26), White);
            canvas.Fill(Round(7, 7, 42, 42, 21), Style.Mark);
        }, new Vector4(27)));
        Add("tab", () => Tab(Style.Paper));
        Add("tab-rest", () => Tab(Style.PaperEdge));
        Add("balloon", () => Sheet(White, Style.PaperEdge, 44, 16));
        Add("balloon-self", () => Sheet(Color.Hex("#F3FBEA"), Style.Grass, 44, 16));
        Add("balloon-cloud", () => Sheet(Color.Hex("#F1F8FC"), Style.Sky, 76, 16));
        Add("balloon-shout", () => Sheet(Color.Hex("#FFF0E2"), Style.Go.Top, 24, 16));
        // Lies over the balloon's edge, so that both become one shape.
        Add("balloon-tail", () => Draw(72, 56, canvas =>
        {
            // The white part starts 9 units higher than the darker one. That covers the 8 units of
            // edge and inner line that Sheet paints around a balloon, while the sides and tip keep
            // their dark rim.
            canvas.Fill("M6 9 L66 9 Q54 14 42 46 Q36 56 30 46 Q18 14 6 9 Z", Style.PaperEdge);
            canvas.Fill("M6 0 L66 0 L62 9 Q50 14 38 42 Q36 46 34 42 Q22 14 10 9 Z", White);
        }));
        Add("pointer", Pointer);
        Add("guiding-paw", static () => Draw(190, 230, GuidingPaw));
        Add("ribbon", Ribbon);
        Add("switch-off", () => Switch(isOn: false));
        Add("switch-on", () => Switch(isOn: true));
        Add("check-off", () => CheckBox(24, isOn: false));
        Add("check-on", () => CheckBox(24, isOn: true));
        Add("choice-off", () => CheckBox(44, isOn: false));
        Add("choice-on", () => CheckBox(44, isOn: true));
        Add("knob", Knob);
        Add("pill", () => Pill(Style.Paper, 72));
        Add("tag", () => Draw(72, 48, canvas => canvas.Fill(Round(0, 0, 72, 48, 24), White), new Vector4(24, 23, 24, 23)));
        Add("level", Level);
        // The dash leaves 6 units empty at either end, so that dashes laid in a row are 12 apart.
        Add("stitches", () => Draw(40, 8, canvas => canvas.Fill(Round(6, 0, 28, 8, 4), Style.PaperEdge)));
        Add("stone", () => Stone(Style.PaperEdge, Style.Faint));
        Add("stone-passed", () => Stone(Style.Coin, Style.Go.Edge));
        Add("waves", Waves);
        Add("foam", Foam);
        Add("shells", Shells);
        Add("disc", () => Draw(120, 120, canvas => canvas.Fill(Round(0, 0, 120, 120, 60), White), new Vector4(59)));
    }

    /// <summary>Paper with a darker edge, a lighter inner line and a soft shadow below.</summary>
    static Sprite Sheet(Color fill, Color edge, int corner, int shadow)
    {
        // The 16 extra units leave a middle that can stretch. A corner of 44 with a shadow of 16
        // gives 88 + 16 + 32 = 136, and borders of 44 + 16 + 4 = 64 leave 8 between them; those 8
        // remain whatever the corner and shadow.
        var size = corner * 2 + 16 + shadow * 2;
        return Draw(size, size, canvas =>
        {
            var inner = size - shadow * 2;
            // The shadow lies lower than the sheet by 0.4 of its reach and is blurred by 0.35 of
            // it: 11.2 and 9.8 for the panel. Without a margin there is no room for it, so it is
            // skipped.
            if (shadow > 0)
                canvas.Fill(Round(shadow, shadow + shadow * 0.4f, inner, inner, corner), Soft, shadow * 0.35f);
            // Three shapes lie inside each other, 4 units apart. The corner shrinks by the same 4
            // each time, which keeps the lines equally wide around the bend; a corner below 8
            // would leave the innermost with a negative one.
            canvas.Fill(Round(shadow, shadow, inner, inner, corner), edge);
            canvas.Fill(Round(shadow + 4, shadow + 4, inner - 8, inner - 8, corner - 4), White);
            canvas.Fill(Round(shadow + 8, shadow + 8, inner - 16, inner - 16, corner - 8), fill);
        }, new Vector4(corner + shadow + 4));
    }

    /// <summary>The light on shallow water. This and what follows goes on without a seam.</summary>
    static Sprite Waves() => Draw(540, 420, canvas =>
    {
        // A wave is 88 units long times its size: a crest, then a trough that the t command
        // mirrors from it. The one furthest right ends near 529 of 540 with its stroke, so nothing
        // is cut at the edge where the next copy begins.
        foreach (var (x, y, size) in ((float, float, float)[])[
            (60, 50, 1.2f), (330, 100, 0.9f), (170, 190, 1f), (410, 240, 1.3f), (50, 310, 0.8f), (270, 350, 1.1f),
        ])
            canvas.Stroke($"M{x} {y} q{22 * size} {-16 * size} {44 * size} 0 t{44 * size} 0", White.WithAlpha(0.38f), 7 * size);
        foreach (var (x, y) in ((float, float)[])[(240, 60), (470, 160), (90, 240), (360, 310), (190, 390)])
            canvas.Fill(Round(x, y, 14, 9, 4.5f), White.WithAlpha(0.3f));
    });

    /// <summary>A wave that runs out, and the wet sand before it.</summary>
    static Sprite Foam() => Draw(360, 96, canvas =>
    {
        // Wet sand, foam and water are painted in this order, each covering the upper part of the
        // one before. Each outline has the same height at both ends, 60, 42 and 22, so copies side
        // by side meet. Move both ends together.
        canvas.Fill("M0 0 H360 V60 Q300 92 240 66 T120 70 T0 60 Z", Color.Lerp(Style.Sand, Style.WoodEdge, 0.16f));
        canvas.Fill("M0 0 H360 V42 Q300 76 240 50 T120 54 T0 42 Z", Style.Card);
        canvas.Fill("M0 0 H360 V22 Q300 54 240 30 T120 34 T0 22 Z", Style.Shallow);
        canvas.Stroke("M30 12 q24 -9 48 0", White.WithAlpha(0.55f), 6);
        canvas.Stroke("M210 14 q24 -9 48 0", White.WithAlpha(0.55f), 6);
    });

    static Sprite Shells() => Draw(720, 260, canvas =>
    {
        foreach (var (x, y) in ((float, float)[])[
            (60, 90), (190, 170), (300, 80), (420, 200), (520, 110), (640, 180), (110, 220), (360, 140), (590, 60),
        ])
            canvas.Fill(Round(x, y, 12, 8, 4), Color.Lerp(Style.Sand, Style.Wood, 0.28f));
        Art.Brush.At(canvas, 120, 140, 0.5f, Art.SeaThings.Shell, -18);
        Art.Brush.At(canvas, 470, 160, 0.42f, Art.SeaThings.Shell, 24);
        canvas.Fill("M650 92 L660 112 L682 115 L666 130 L670 152 L650 141 L630 152 L634 130 L618 115 L640 112 Z", Color.Hex("#F6A15C"));
        // Stroking the star in its own colour rounds its points and makes it 5 units fatter. The
        // top point is 4 lower than in the fill, and the round join reaches up to 91, which
        // swallows the sharp tip at 92.
        canvas.Stroke(
            "M650 96 L660 112 L682 115 L666 130 L670 152 L650 141 L630 152 L634 130 L618 115 L640 112 Z", Color.Hex("#F6A15C"),
            10);
        canvas.Fill(Round(641, 118, 6, 8, 3), Style.Ink);
        canvas.Fill(Round(654, 118, 6, 8, 3), Style.Ink);
    });

    /// <summary>To step on.</summary>
    static Sprite Stone(Color top, Color side) => Draw(84, 52, canvas =>
    {
        // The side is the same shape 8 units lower, so what shows of it below the top looks like
        // thickness.
        canvas.Fill(Round(2, 12, 80, 38, 19), Color.Lerp(top, side, 0.5f));
        canvas.Fill(Round(2, 4, 80, 38, 19), top);
        canvas.Fill(Round(18, 10, 34, 9, 4), White.WithAlpha(0.5f));
    });

    /// <summary>Something pressed into the paper.</summary>
    static Sprite Well(Color color, int corner) => Draw(corner * 2 + 8, corner * 2 + 8, canvas =>
    {
        var size = corner * 2 + 8;
        // The darker ground shows in a strip of 4 units along the top, as if the rim cast a shadow
        // inwards. With a corner of 30 the sprite is 68 wide, and borders of 32 leave 4 to
        // stretch.
        canvas.Fill(Round(0, 0, size, size, corner), Color.Lerp(color, Style.Faint, 0.35f));
        canvas.Fill(Round(0, 4, size, size - 4, corner - 1), color);
    }, new Vector4(corner + 2));

    static Sprite Filling(Color color) => Draw(60, 48, canvas =>
    {
        canvas.Fill(Round(0, 0, 60, 48, 24), Color.Lerp(color, Style.Leaf, 0.8f));
        canvas.Fill(Round(0, 0, 60, 42, 21), color);
        // The light runs from 18 to 42, across the 4 units between the side borders of 28, so it
        // grows along with the bar.
        canvas.Fill(Round(18, 8, 24, 8, 4), White.WithAlpha(0.45f));
    }, new Vector4(28, 23, 28, 23));

    /// <summary>A plank with a carved line, for titles.</summary>
    static Sprite Sign() => Draw(128, 124, canvas =>
    {
        canvas.Fill(Round(8, 18, 112, 96, 24), Soft, 8);
        canvas.Fill(Round(8, 12, 112, 96, 24), Style.WoodEdge);
        canvas.Fill(Round(8, 6, 112, 92, 24), Color.Lerp(Style.Wood, White, 0.1f), Style.Wood);
        // The bends of the carved line end 32 units from the sides, within the borders of 48, so
        // that its straight parts stretch and its corners do not.
        canvas.Stroke("M32 14 H96 Q112 14 112 30 V74 Q112 90 96 90 H32 Q16 90 16 74 V30 Q16 14 32 14 Z", White.WithAlpha(0.4f), 3);
    }, new Vector4(48, 44, 48, 44));

    /// <summary>For the whole screen; what it surrounds is seen and touched.</summary>
    static Sprite Frame() => Draw(128, 128, canvas =>
    {
        const int width = 18;
        // The clip must come before the fill: it shuts out the rounded inside, so that the white
        // lands on the rim and the middle stays clear. The inner corners keep their shape as long
        // as 18 and the panel's corner together stay within the border of 60.
        canvas.ClipRoundRect(
            Round(width, width, 128 - 2 * width, 128 - 2 * width, Style.PanelCorner), SKClipOperation.Difference,
            antialias: true);
        canvas.Fill(Round(0, 0, 128, 128, 0), White);
    }, new Vector4(60));

    static Sprite PillFace(ButtonKind kind)
    {
        // The 24 extra units leave 20 to stretch between the side borders. Upwards the borders are
        // uneven, 30 below and height - 40 above, so that a band of 10 units in the lower part
        // gives way when the pill is made taller.
        const int height = Style.PillHeight, width = height + 24;
        return Draw(width, height, canvas =>
        {
            canvas.Fill(Round(0, 0, width, height, height / 2f), kind.Top, kind.Bottom);
            canvas.Fill(Round(height * 0.26f, 9, width - height * 0.52f, height * 0.24f, height * 0.12f), White.WithAlpha(0.3f));
        }, new Vector4(height / 2f + 2, 30, height / 2f + 2, height - 40));
    }

    /// <summary>For buttons with nothing but an icon: the light follows the rim.</summary>
    static Sprite RoundFace(ButtonKind kind)
    {
        const int size = Style.PillHeight;
        return Draw(size, size, canvas =>
        {
            canvas.Fill(Round(0, 0, size, size, size / 2f), kind.Top, kind.Bottom);
            // The arc has fixed numbers while the disc follows Style.PillHeight, so a new height
            // needs a new arc.
            canvas.Stroke("M14 50 A48 48 0 0 1 52 13", White.WithAlpha(0.42f), 9);
        }, new Vector4(size / 2f - 1));
    }

    /// <summary>
    /// What a pill stands on: its own darker side and the shadow. Nothing lies beneath
    /// the face, where it would show through a paled button.
    /// </summary>
    static Sprite PillEdge(ButtonKind kind)
    {
        const int height = Style.PillHeight, width = height + 24, shadow = 16;
        return Draw(width + shadow * 2, height + shadow * 2, canvas =>
        {
            const int overlap = 4;
            // The hole is the face's own outline, raised by Style.PillEdge and drawn in by 4 on
            // each side. The edge thus runs on a little under the rim of the face, which leaves no
            // gap between the two smoothed outlines. The clip has to be set before the shadow and
            // edge are painted.
            canvas.ClipRoundRect(Round(
                shadow + overlap, shadow - Style.PillEdge + overlap, width - 2 * overlap, height - 2 * overlap,
                height / 2f - overlap), SKClipOperation.Difference, antialias: true);
            canvas.Fill(Round(shadow, shadow + 8, width, height, height / 2f), Soft, 5);
            canvas.Fill(Round(shadow, shadow, width, height, height / 2f), kind.Edge);
        }, new Vector4(height / 2f + shadow + 2));
    }

    /// <summary>Open below, where it meets its panel.</summary>
    static Sprite Tab(Color color) => Draw(96, 96, canvas =>
    {
        // The three outlines are 4 units apart at the sides and top, but all run down to 96. So no
        // line closes the tab below, and it flows into what it touches.
        canvas.Fill("M0 96 V36 Q0 0 36 0 H60 Q96 0 96 36 V96 Z", Style.PaperEdge);
        canvas.Fill("M4 96 V38 Q4 4 38 4 H58 Q92 4 92 38 V96 Z", White);
        canvas.Fill("M8 96 V40 Q8 8 40 8 H56 Q88 8 88 40 V96 Z", color);
    }, new Vector4(44, 4, 44, 44));

    static Sprite Pointer() => Draw(140, 160, canvas =>
    {
        // One outline serves shadow, rim and fill, so that they cannot drift apart. The white
        // stroke of 14 is centred on the outline; the fill then hides its inner half and 7 units
        // remain visible.
        const string arrow = "M50 14 H90 Q100 14 100 24 V74 H118 Q132 74 124 86 L80 140 Q70 150 60 140 L16 86 Q8 74 22 74 H40 V24 Q40 14 50 14 Z";
        canvas.Save();
        canvas.Translate(0, 6);
        canvas.Fill(arrow, Soft, 5);
        canvas.Restore();
        canvas.Stroke(arrow, White, 14);
        canvas.Fill(arrow, Style.Go.Top);
        canvas.Fill("M52 22 H66 V84 H30 Q26 84 30 80 H52 Z", White.WithAlpha(0.25f));
    });

    /// <summary>Its toes are what touches.</summary>
    public static void GuidingPaw(SKCanvas canvas)
    {
        const string arm = "M50 196 V110 C22 100 26 62 44 50 C50 24 78 18 95 26 C112 18 140 24 146 50 C164 62 168 100 140 110 V196 Q140 218 95 218 Q50 218 50 196 Z";
        canvas.Save();
        // Moves the shadow down by 6. Restore must follow before the arm is stroked, or the arm
        // would move along with it and hide the offset.
        canvas.Translate(0, 6);
        canvas.Fill(arm, Soft, 6);
        canvas.Restore();
        canvas.Stroke(arm, White, 14);
        canvas.Fill(arm, Color.Hex("#F3C98B"));
        canvas.Fill("M95 66 C112 66 122 80 122 90 C122 101 110 104 95 99 C80 104 68 101 68 90 C68 80 78 66 95 66 Z", Color.Hex("#F48FA0"));
        // These are the centres of the toes, mirrored around x = 95 like the arm, the middle of
        // the 190 units that Declare gives the picture.
        foreach (var (x, y) in ((float, float)[])[(54, 66), (80, 44), (110, 44), (136, 66)])
            canvas.Fill(Round(x - 10, y - 11, 20, 22, 10), Color.Hex("#F48FA0"));
    }

    /// <summary>A band of cloth with folded ends.</summary>
    static Sprite Ribbon() => Draw(340, 140, canvas =>
    {
        var (cloth, fold) = (Style.Roof, Color.Hex("#C9563F"));
        // The order makes the folds: first the tails with their shadow, then the dark triangles
        // that join the band's lower edge at 106 to the tails' at 124, and last the band, whose
        // shadow falls on the tails. Borders of 110 at the sides keep the tails and folds out of
        // the stretched middle.
        canvas.Fill("M8 42 H84 V132 H8 L34 87 Z M332 42 H256 V132 H332 L306 87 Z", Soft, 5);
        canvas.Fill(
            "M8 34 H84 V124 H12 Q4 124 8 118 L30 79 L6 40 Q4 34 8 34 Z M332 34 H256 V124 H328 Q336 124 332 118 L310 79 L334 40 Q336 34 332 34 Z",
            Color.Lerp(cloth, fold, 0.55f));
        canvas.Fill("M48 106 L84 124 V106 Z M292 106 L256 124 V106 Z", Color.Lerp(fold, Style.Shadow, 0.35f));
        canvas.Fill(Round(48, 16, 244, 98, 14), Soft, 5);
        canvas.Fill(Round(48, 8, 244, 98, 14), Color.Lerp(cloth, White, 0.08f), cloth);
        canvas.Stroke("M60 20 H280 M60 94 H280", White.WithAlpha(0.45f), 3);
    }, new Vector4(110, 60, 110, 60));

    static Sprite Switch(bool isOn) => Draw(148, 88, canvas =>
    {
        var ground = isOn ? Style.Exp : Style.PaperEdge;
        // Switched on, the rim is plain Leaf; off, it goes 0.4 of the way to Faint. The ground
        // starts 5 units lower, so the rim shows along the top.
        canvas.Fill(Round(2, 8, 144, 72, 36), Color.Lerp(ground, isOn ? Style.Leaf : Style.Faint, isOn ? 1 : 0.4f));
        canvas.Fill(Round(2, 13, 144, 67, 33.5f), ground);
        // The knob is 78 wide, so 66 and 4 both leave 4 units to the nearer side of the 148. The
        // tick is placed from x and moves with it.
        var x = isOn ? 66 : 4;
        canvas.Fill(Round(x, 8, 78, 78, 39), Soft, 3);
        canvas.Fill(Round(x, 3, 78, 78, 39), White);
        if (isOn)
            canvas.Stroke($"M{x + 25} 43 L{x + 35} 53 L{x + 54} 31", Style.Leaf, 9);
    });

    static Sprite CheckBox(int corner, bool isOn) => Draw(88, 88, canvas =>
    {
        canvas.Fill(Round(0, 0, 88, 88, corner), isOn ? Style.Leaf : Color.Lerp(Style.PaperEdge, Style.Faint, 0.35f));
        // Off, the inside sits 3 units lower and the rim shows more at the top, which looks
        // hollow; on, it shows more below, which looks raised.
        canvas.Fill(Round(5, isOn ? 5 : 8, 78, 76, corner - 5), isOn ? Style.Exp : Style.Card);
        // A corner of 44 is half of 88 and makes a circle, so the corner also picks the mark: a
        // tick for boxes, a dot for circles.
        if (isOn && corner < 44)
            canvas.Stroke("M25 45 L39 59 L64 29", White, 13);
        else if (isOn)
            canvas.Fill(Round(25, 24, 38, 38, 19), White);
    });

    static Sprite Knob() => Draw(104, 104, canvas =>
    {
        canvas.Fill(Round(8, 14, 88, 88, 44), Soft, 4);
        // The edge ends 6 units below the face, which gives the knob its thickness.
        canvas.Fill(Round(8, 12, 88, 84, 42), Style.Go.Edge);
        canvas.Fill(Round(8, 6, 88, 84, 42), Style.Go.Top, Style.Go.Bottom);
        canvas.Fill(Round(30, 27, 44, 44, 22), White);
    });

    /// <summary>
    /// The height is that of the pill without its margin. With 72 the sprite is 104 by 92, and
    /// borders of 44 leave 16 by 4 to stretch.
    /// </summary>
    static Sprite Pill(Color fill, int height) => Draw(height + 32, height + 20, canvas =>
    {
        canvas.Fill(Round(6, 9, height + 20, height, height / 2f), Soft, 4);
        canvas.Fill(Round(6, 4, height + 20, height, height / 2f), Style.PaperEdge);
        canvas.Fill(Round(10, 8, height + 12, height - 8, height / 2f - 4), fill);
    }, new Vector4(height / 2f + 8));

    static Sprite Level() => Draw(140, 140, canvas =>
    {
        canvas.Fill(Round(8, 14, 124, 124, 62), Soft, 5);
        canvas.Fill(Round(8, 6, 124, 124, 62), Style.Leaf);
        canvas.Fill(Round(13, 11, 114, 114, 57), Style.Paper);
        canvas.Fill(Round(22, 20, 96, 96, 48), Style.Exp, Style.Leaf);
        // Two arcs make a sickle: out along a radius of 38 and back along a flatter one of 46.
        canvas.Fill("M34 58 A38 38 0 0 1 72 28 A46 46 0 0 0 40 64 Z", White.WithAlpha(0.35f));
    });
}

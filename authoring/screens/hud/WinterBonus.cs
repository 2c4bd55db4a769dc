/*
 * Paints and registers the winter art for the login bonus card: a banner, and a template whose
 * ground, bobbing figures and snowballs are kept in UILoginBonusResources. Declare ties both to
 * the one Name, Make puts the template together, and the Paint methods draw its pictures. The
 * banner and the ground share PaintFlakes and are painted from back to front: sky, flakes, then
 * the snow on the ground.
 */
using Authoring.Art;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Mewkin2;
using SkiaSharp;
using UI.TweenAnimation;
using static Authoring.Art.Brush;

namespace Authoring.Screens;

/// <summary>What the card of the cold weeks brings along: a snowy evening, and a cat that came out all the same.</summary>
sealed class WinterBonus : IContent
{
    const string Name = "winter";
    /// <summary>
    /// Equal to the ribbon and the card in LoginBonusScreen, and the curves below are written for
    /// these sizes, so new numbers here would need new paths too.
    /// </summary>
    const int BandWidth = 860, BandHeight = 150, GroundWidth = 984, GroundHeight = 1180;

    static readonly Color Night = Color.Hex("#5C7FC2"), Dusk = Color.Hex("#A9C6EE"), Snow = Color.Hex("#F4F9FF");

    public void Declare(ContentList list)
    {
        list.Add($"banner/loginbonus/{Name}", static () => Painter.Draw(BandWidth, BandHeight, PaintBanner));
        list.Add(UILoginBonusResources.GetAssetPath(Name), static () => Template.From(Make()));
    }

    static SceneObject Make()
    {
        var top = Kit.New(Name);
        var art = top.Add<UILoginBonusResources>();
        // A quarter of the full size is enough for a soft ground; the scale of 0.25 in PaintGround
        // lets it go on drawing in full measures.
        art.bgs = top.Picture("Ground", Place.Fill(), Painter.Draw(GroundWidth / 4, GroundHeight / 4, PaintGround)).Owner;
        art.mobile = top.Box("Mobile", Place.Fill());
        Bobbing("Star1", 0.16f, 118, 1.9f, static canvas => Signs.Star(canvas, Lemon));
        Bobbing("Cat", 0.5f, 250, 1.4f, PaintCat);
        Bobbing("Star2", 0.84f, 118, 2.3f, static canvas => Signs.Star(canvas, Lemon.Lit()));
        art.bandL = Ball("Left");
        art.bandR = Ball("Right");
        return top;

        // Needs art.mobile to be set already. Star, cat and star take 1.9, 1.4 and 2.3 seconds, so
        // they drift apart instead of nodding together.
        void Bobbing(string name, float across, float size, float seconds, Action<SKCanvas> paint)
            => art.mobile.Picture(name, Place.At(across, 0, 0, 0, size, size), Painter.Draw(128, 128, paint)).Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(14, seconds)];

        SceneObject Ball(string name) => top.Picture(name, Place.Fill(20, 20, 20, 20), Painter.Draw(128, 128, PaintSnowball)).Owner;
    }

    static void PaintBanner(SKCanvas canvas)
    {
        // The clip comes first, or the sky and the snow would fill the corners.
        canvas.ClipRoundRect(Painter.Round(0, 0, BandWidth, BandHeight, 40), SKClipOperation.Intersect, antialias: true);
        canvas.Fill(Painter.Round(0, 0, BandWidth, BandHeight, 0), Night, Dusk);
        PaintFlakes(canvas, BandWidth, 110, 26);
        canvas.Fill("M0 118 Q150 92 330 120 Q520 148 860 104 V150 H0 Z", Snow);
    }

    static void PaintGround(SKCanvas canvas)
    {
        // Nothing in it is sharp.
        canvas.Scale(0.25f);
        canvas.Fill(Painter.Round(0, 0, GroundWidth, GroundHeight, Style.PanelCorner), Color.White);
        canvas.ClipRoundRect(Painter.Round(10, 10, GroundWidth - 20, GroundHeight - 20, Style.PanelCorner - 8), SKClipOperation.Intersect, antialias: true);
        canvas.Fill(Painter.Round(0, 0, GroundWidth, GroundHeight, 0), Dusk, Snow);
        PaintFlakes(canvas, GroundWidth, 960, 90);
        canvas.Fill("M0 1010 Q240 930 520 1000 Q780 1060 984 980 V1180 H0 Z", Color.White);
    }

    /// <summary>Spread by the golden ratio, which leaves neither rows nor holes.</summary>
    static void PaintFlakes(SKCanvas canvas, int width, int height, int count)
    {
        // Across, the fraction of i × 0.618 is taken; downwards, the flakes follow in even steps.
        // For the banner, flake 1 is at about (532, 4) with radius 5 and flake 2 at about (203, 8)
        // with radius 7; radius 3 comes next. The cast to float matters, since i / count in whole
        // numbers would be 0 up to the last flake.
        for (var i = 1; i <= count; i++)
            canvas.Dot(i * 0.618034f % 1 * width, (float)i / count * height, 3 + i % 3 * 2, Color.White.WithAlpha(0.85f));
    }

    static void PaintCat(SKCanvas canvas)
    {
        canvas.At(64, 56, 0.86f, Cats.Happy);
        // The darker stroke is wider and 2 lower. Both begin at the same upper edge, 96 - 10 = 94
        // - 8 = 86, so the shade shows along the lower side of the scarf.
        canvas.Stroke("M26 96 Q64 116 102 96", Berry.Shaded(), 20);
        canvas.Stroke("M26 94 Q64 114 102 94", Berry, 16);
        canvas.Solid("M78 100 L98 98 L104 124 L84 126 Z", Berry, 4);
    }

    static void PaintSnowball(SKCanvas canvas)
    {
        // The body goes first, because the head overlaps it and has to lie on top; the eyes and
        // the nose follow the head for the same reason.
        canvas.Ball(64, 82, 42, 38, Snow, 9);
        canvas.Ball(64, 40, 28, 26, Snow, 7);
        foreach (var x in new[] { 55f, 73f })
            canvas.Dot(x, 38, 4, Eye, 5);
        canvas.Solid("M62 46 L82 50 L62 54 Z", Pumpkin, 2);
    }
}

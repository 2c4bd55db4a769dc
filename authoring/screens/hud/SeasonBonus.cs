/*
 * Registers two things for each season: a painted banner and a template with the ground, the
 * bobbing figures and the two heaps for the login bonus card. Make puts the template together and
 * stores its parts in UILoginBonusResources, while the Paint methods draw in the card's own
 * measures. The season supplies colours, flakes, sign, pile and wrap, so a new one in Season.All
 * gets its art without a change here.
 */
using Authoring.Art;
using SkiaSharp;
using UI.TweenAnimation;
using static Authoring.Art.Brush;

namespace Authoring.Screens;

/// <summary>What the card of a season brings along: its weather, and a cat that came out all the same.</summary>
sealed class SeasonBonus : IContent
{
    /// <summary>
    /// The same measures as the ribbon and the card in LoginBonusScreen; change them together.
    /// </summary>
    const int BandWidth = 860, BandHeight = 150, GroundWidth = 984, GroundHeight = 1180;

    public void Declare(ContentList list)
    {
        // The loop variable is new on each round, so each lambda keeps its own season even when it
        // runs later.
        foreach (var season in Season.All)
        {
            list.Add($"banner/loginbonus/{season.Name}", () => Painter.Draw(BandWidth, BandHeight, canvas => PaintBanner(canvas, season)));
            list.Add(UILoginBonusResources.GetAssetPath(season.Name), () => Template.From(Make(season)));
        }
    }

    static SceneObject Make(Season season)
    {
        var top = Kit.New(season.Name);
        var art = top.Add<UILoginBonusResources>();
        // Painted at a quarter of its size, 246 by 295, and stretched by its place. PaintGround
        // scales its canvas by 0.25 to match.
        art.bgs = top.Picture(
            "Ground", Place.Fill(), Painter.Draw(GroundWidth / 4, GroundHeight / 4, canvas => PaintGround(canvas, season))).Owner;
        art.mobile = top.Box("Mobile", Place.Fill());
        Bobbing("Sign1", 0.16f, 118, 1.9f, season.Sign);
        Bobbing("Cat", 0.5f, 250, 1.4f, canvas => PaintCat(canvas, season));
        Bobbing("Sign2", 0.84f, 118, 2.3f, season.Sign);
        art.bandL = Pile("Left");
        art.bandR = Pile("Right");
        return top;

        // Reads art.mobile, so that box must be set before the first call. The differing seconds
        // keep the three figures from moving in step.
        void Bobbing(string name, float across, float size, float seconds, Action<SKCanvas> paint)
            => art.mobile.Picture(
                name, Place.At(across, 0, 0, 0, size, size),
                Painter.Draw(128, 128, paint)).Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(14, seconds)];

        SceneObject Pile(string name) => top.Picture(name, Place.Fill(20, 20, 20, 20), Painter.Draw(128, 128, season.Pile)).Owner;
    }

    static void PaintBanner(SKCanvas canvas, Season season)
    {
        canvas.ClipRoundRect(Painter.Round(0, 0, BandWidth, BandHeight, 40), SKClipOperation.Intersect, antialias: true);
        canvas.Fill(Painter.Round(0, 0, BandWidth, BandHeight, 0), season.Top, season.Bottom);
        season.PaintFlakes(canvas, BandWidth, 110, 26);
        canvas.Fill("M0 118 Q150 92 330 120 Q520 148 860 104 V150 H0 Z", season.Ground);
    }

    static void PaintGround(SKCanvas canvas, Season season)
    {
        // Nothing in it is sharp.
        canvas.Scale(0.25f);
        canvas.Fill(Painter.Round(0, 0, GroundWidth, GroundHeight, Style.PanelCorner), Color.White);
        // Leaves a rim of 10 of the white sheet uncovered, since what follows is cut to the
        // smaller shape.
        canvas.ClipRoundRect(
            Painter.Round(10, 10, GroundWidth - 20, GroundHeight - 20, Style.PanelCorner - 8), SKClipOperation.Intersect,
            antialias: true);
        canvas.Fill(Painter.Round(0, 0, GroundWidth, GroundHeight, 0), season.Bottom, season.Ground.Lit());
        season.PaintFlakes(canvas, GroundWidth, 960, 90);
        canvas.Fill("M0 1010 Q240 930 520 1000 Q780 1060 984 980 V1180 H0 Z", season.Ground.Lit());
    }

    static void PaintCat(SKCanvas canvas, Season season)
    {
        canvas.At(64, 56, 0.86f, Cats.Happy);
        season.Wrap(canvas);
    }
}

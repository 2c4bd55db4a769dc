/*
 * Draws thirteen pictures of a ring, from empty to closed, and builds the marker that shows them.
 * Declare saves each under Art plus its step, and Make fetches the same names in order, so an
 * index in gageSprites is the step itself.
 */
using Engine.Rendering;

namespace Authoring.Screens;

/// <summary>A ring that closes while a finger rests on something.</summary>
sealed class HoldGauge : IContent
{
    const int Steps = 12, Size = 128;
    const string Art = "ui/hud/hold-";

    public void Declare(ContentList list)
    {
        for (var i = 0; i <= Steps; i++)
        {
            // A for loop shares one variable among its lambdas; without this copy, a picture drawn
            // later would get step 13.
            var step = i;
            list.BuiltIn(Art + step, () => Ring(step));
        }
    }

    static Sprite Ring(int step) => Painter.Draw(Size, Size, canvas =>
    {
        canvas.Fill(Painter.Round(4, 4, 120, 120, 60), Style.Card);
        canvas.Fill(Painter.Round(24, 24, 80, 80, 40), Style.PaperEdge);
        if (step == 0)
            return;
        // Taking off a quarter turn starts the ring at the top: step 3 gives angle 0 and the point
        // (114, 64), on the right.
        var angle = MathF.Tau * step / Steps - MathF.PI / 2;
        var (x, y) = (64 + 50 * MathF.Cos(angle), 64 + 50 * MathF.Sin(angle));
        // An arc that ends where it starts draws nothing, so the full ring stops at 63.9 and is
        // closed by Z. The large-arc flag turns to 1 past half, from step 7 on.
        canvas.Stroke(step == Steps
            ? "M64 14 A50 50 0 1 1 63.9 14 Z"
            : FormattableString.Invariant($"M64 14 A50 50 0 {(step * 2 > Steps ? 1 : 0)} 1 {x:0.0} {y:0.0}"), Style.Go.Top, 14);
    });

    public static SceneObject Make()
    {
        var top = MarkerLayer.Marker<UITapAndHoldGage>("TapAndHoldGage");
        var gauge = top.Get<UITapAndHoldGage>()!;
        gauge.gageSprites = [.. Enumerable.Range(0, Steps + 1).Select(static i => ContentBuild.Get<Sprite>(Art + i))];
        gauge.gageImage = top.Picture("Ring", Place.Center(0, 40, 130, 130), gauge.gageSprites[0]);
        gauge.rootObj = gauge.gageImage.Owner;
        gauge.rootObj.Picture("Hand", Place.Center(0, 0, 62, 62), Icons.Get("paw"));
        return top;
    }
}

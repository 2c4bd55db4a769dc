using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What the mascot says, beside its head; on wide windows below it.</summary>
static class BoardBalloon
{
    const string Words = "words", Number = "number";

    public static (CanvasUIPuzzleHeaderMewkinBalloon Balloon, Image Shade) Make(SceneObject parent)
    {
        var place = parent.Box("Place", Place.At(0, 1, 400, -306, 608, 138));
        var wide = place.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition, wide.wideRise) = (0, 16, -200);
        var owner = place.Box("Balloon", Place.Fill());
        owner.SetActive(false);
        owner.Tag(Words);
        var balloon = owner.Add<CanvasUIPuzzleHeaderMewkinBalloon>();
        owner.Surface("Paper", Place.Fill(-8, -8, -8, -8), "balloon").TouchTarget = false;

        var normal = balloon.normalBalloonRoot = owner.Box("Counted", Place.Fill());
        balloon.normalRoot = normal.Box("Group", Place.Fill());
        balloon.itemIcon = balloon.normalRoot.Picture("Piece", Place.At(0.5f, 0.5f, -150, 0, 100, 100), null);
        balloon.countText = balloon.normalRoot.Text(
            "Count", Place.Center(-10, 0, 130, 110), "", (Style.Number with { Size = 76 }).Centered());
        balloon.linkCountObj = balloon.normalRoot.Text(
            "Linked", Place.Center(160, -8, 210, 70), "こ つながり！", Style.Body with { Size = 34 }).Owner;
        balloon.SingleCountObj = balloon.normalRoot.Text(
            "Single", Place.Center(160, -8, 210, 70), "こ だけ…", Style.Body with { Size = 34 }, Style.Faint).Owner;

        balloon.problemRoot = normal.Box("Steps", Place.Fill());
        balloon.problemLabel = balloon.problemRoot.Text("Label", Place.Center(-90, 0, 320, 70), "", Style.Body.Centered());
        balloon.problemCount = balloon.problemRoot.Text(
            "Count", Place.Center(130, 0, 130, 110), "", (Style.Number with { Size = 80 }).Centered());
        balloon.problemCount.Owner.Tag(Number);
        balloon.problemIcon = balloon.problemRoot.Picture("Careful", Place.Center(246, 0, 84, 84), Icons.Get("warning")).Owner;
        balloon.alertTextColor = Style.Mark;

        balloon.messageBalloonRoot = owner.Box("Said", Place.Fill());
        balloon.messageText = balloon.messageBalloonRoot.Text(
            "Text", Place.Fill(28, 10, 28, 10), "", Style.Body.Centered() with { Size = 32, SmallestSize = 24 });
        var shade = owner.Surface("Shade", Place.Fill(-8, -8, -8, -8), "balloon");
        (BoardScreen.Violet(shade).Color, shade.TouchTarget) = (Color.Black.WithAlpha(0), false);
        shade.Owner.SetActive(false);
        balloon.sequencePlayer = owner.Moving(
            Moves.PopIn(Words), Moves.PopOut(Words), Count(1.15f), Count(1.6f), Count(1.45f), Count(1.35f),
            // The warning beside the number goes when this ends.
            Count(1.25f, (1.6f, 1)));
        return (balloon, shade);
    }

    static TweenDataSequence Count(float by, params (float, float)[] rest) => Moves.Of(
        "count", new TweenDataScale { TargetTag = Number, Curve = Moves.Through([(0, 1), (0.08f, by), (0.24f, 1), .. rest]) });
}

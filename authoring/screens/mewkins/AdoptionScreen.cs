using Authoring.Art;
using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>A new friend, as large as the display allows.</summary>
sealed class AdoptionScreen : IContent
{
    const string Cloud = "ui/mewkins/cloud";

    public void Declare(ContentList list)
    {
        list.Screen<UIMewkinShopDirector>(UIMewkinShopDirector.AssetPath, Make);
        list.BuiltIn(Cloud, static () => Painter.Draw(
            256, 128,
            static canvas => canvas.Cloud(Color.White, (44, 86, 34), (98, 58, 46), (160, 66, 42), (212, 90, 30), (128, 90, 32))));
    }

    static void Make(SceneObject top, UIMewkinShopDirector screen)
    {
        screen.transition = MewkinLists.Arrive(top);
        var sky = top.Picture("Sky", Place.Fill(-4, -4, -4, -4), null, Style.Sky);
        sky.TouchTarget = true;
        foreach (var (x, y, size) in ((float, float, float)[])[
            (-360, 560, 340), (330, 700, 420), (-250, -420, 460), (380, -180, 300), (-420, 120, 260),
        ])
            top.Picture(
                "Cloud", Place.Center(x, y, size, size / 2), ContentBuild.Get<Sprite>(Cloud),
                Color.White.WithAlpha(0.85f)).Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(size / 14, size / 100)];
        sky.Owner.Add<Button>().Calls(screen.OnTapScreen);
        var way = top.Box("Way", Place.Center(0, -160, 560, 620));
        way.Tag("mewkin");
        // With its balloons it is more than twice as high.
        way.Add<WideWindowScale>().overhang = 440;
        var aside = way.Add<WideWindowPlace>();
        (aside.wideAnchor, aside.wideRise) = (0.24f, -136);
        screen.mewkin = way.Mewkin("Mewkin", Place.Fill() with
        {
            AnchorMin = new Vector2(0.5f, 0), AnchorMax = new Vector2(0.5f, 0), Pivot = new Vector2(0.5f, 0),
            Size = new Vector2(560, 560),
        });
        way.FindByName("Shadow")?.SetActive(false);
        var words = top.Box("Words", Place.At(0.5f, 0, 0, 150, 900, 300));
        words.Tag("words");
        var beside = words.Add<WideWindowPlace>();
        (beside.wideAnchor, beside.wideRise) = (0.82f, 300);
        var card = words.Panel("Card", Place.Fill(), null);
        card.Ribbon("Ribbon", Place.At(0.5f, 1, 0, 56, 680, 140), "あたらしい なかま！");
        screen.nameText = card.Text("Name", Place.Top(84, 72, 40), "", Style.Title);
        screen.phraseText = card.Text("Phrase", Place.Top(164, 100, 60), "", Style.Body.Centered());
        screen.flight = top.Add<SimpleTweenSequencePlayer>();
        (screen.flight.list, screen.flight.isPlayOnEnable) =
        ([
            Moves.Of("join",
                new TweenDataMove
                {
                    TargetTag = "mewkin",
                    TargetAxis = Axis.Y,
                    Curve = Moves.Through((0, 1500), (1.6f, -40), (2.2f, 24), (2.9f, -14), (3.6f, 0)),
                },
                new TweenDataScale { TargetTag = "words", Curve = Moves.Through((0, 0), (1.3f, 0), (1.5f, 1.06f), (1.62f, 1)) }),
        ], false);
    }
}

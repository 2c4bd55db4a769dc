using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What lies behind the board, and the mascot that stands there.</summary>
static class BoardBackdrop
{
    const string Back = "back", Reward = "reward", Mascot = "mascot";

    public static UIPuzzleBG Make(SceneObject top)
    {
        var owner = top.Box("Backdrop", Place.Fill());
        var backdrop = owner.Add<UIPuzzleBG>();
        backdrop.bgImage = FullScreen(owner, "Back", Back);
        backdrop.rewardLastImage = FullScreen(owner, "RewardBack", Reward);
        backdrop.rewardLastImageCanvasGroup = backdrop.rewardLastImage.Owner.Add<CanvasGroup>();
        backdrop.rewardLastImageCanvasGroup.Alpha = 0;
        backdrop.effectRoot = owner.Box("Effects", Place.Center(0, 0, 0, 0)).Transform;
        backdrop.overlayImage = Repeating(owner, "Overlay", Place.Fill());
        // On phones one of its signs hangs between the mascot and what was won.
        var garland = Place.Top(0, PuzzleStage.GarlandHeight) with
        {
            Position = new Vector2(-70, 0), Size = new Vector2(140, PuzzleStage.GarlandHeight),
        };
        backdrop.mobileImage = Repeating(owner, "Garland", garland);
        backdrop.mobileMaskImage = Repeating(owner, "GarlandShade", garland);
        backdrop.upsideImage = Repeating(owner, "Upside", Place.Top(0, PuzzleStage.CanopyHeight));
        backdrop.maskBgFade = BoardScreen.Shade(owner, "BackShade");
        backdrop.mobileFade = BoardScreen.Shade(owner, "GarlandFade", backdrop.mobileMaskImage);
        backdrop.overlayFade = BoardScreen.Shade(owner, "OverlayShade");

        backdrop.mewkinRoot = owner.Box("MascotPlace", Place.At(0, 1, 12, -8, 420, 470));
        backdrop.mewkinRoot.Tag(Mascot);
        backdrop.headerMewkin = MakeMascot(backdrop.mewkinRoot);
        backdrop.tweenSequencePlayer = owner.Moving(Out("great"), Out("excellent"), Out("fantastic"), In("in"),
            Fade("fade-out", (0, 0), (0.2f, 1)), Fade("fade-in", (0, 1), (0.25f, 0)));
        return backdrop;
    }

    static UIFullScreenBG FullScreen(SceneObject owner, string name, string tag)
    {
        var picture = owner.Picture(name, Place.Center(0, 0, 1080, 1920), null, Color.White);
        picture.Owner.Tag(tag);
        var back = picture.Owner.Add<UIFullScreenBG>();
        back.image = picture;
        return back;
    }

    static Image Repeating(SceneObject owner, string name, Place place)
    {
        var picture = owner.Picture(name, place, null);
        picture.Kind = ImageKind.Tiled;
        return picture;
    }

    static CanvasUIPuzzleHeaderMewkin MakeMascot(SceneObject place)
    {
        var owner = place.Box("Mascot", Place.Fill());
        var mascot = owner.Add<CanvasUIPuzzleHeaderMewkin>();
        mascot.mewkinCaptureImage = owner.Mewkin("Picture", Place.Center(0, 0, 470, 470));
        return mascot;
    }

    static TweenDataSequence Out(string name)
        => Moves.Of(name, new TweenDataScale { TargetTag = Back, Curve = Moves.Through((0, 1), (0.5f, 1.12f)) });
    static TweenDataSequence In(string name)
        => Moves.Of(name, new TweenDataScale { TargetTag = Back, Curve = Moves.Through((0, 1.12f), (0.35f, 1)) });
    static TweenDataSequence Fade(string name, params (float, float)[] points)
        => Moves.Of(name, new TweenDataFade { TargetTag = Reward, Curve = Moves.Through(points) });
}

using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>
/// The puzzle: the board in the middle, the mascot and what was won above it, the helpers below. On wide windows the
/// same parts stand in the corners beside the board.
/// </summary>
sealed class BoardScreen : IContent
{
    public const float BoardSize = 1000;

    public void Declare(ContentList list) => list.Screen<UIPuzzleBoardPlay>(UIPuzzleBoardPlay.AssetPath, Make);

    static void Make(SceneObject top, UIPuzzleBoardPlay screen)
    {
        var ui = top.Add<Mewkin2.Puzzle.UIManager>();
        ui.pieceBgs = PuzzlePictures.PieceGrounds;
        ui.rewardUIChangeColors = [Color.White, Color.Hex("#FFF3B0"), Color.Hex("#FFD9E4"), Color.Hex("#DCCBFF"), Color.Hex("#BDE8FF")];
        var backdrop = BoardBackdrop.Make(top);
        screen.puzzleBG = ui._puzzleBG = backdrop;
        ui._tapHeaderButton = Button(top.Box("BesideBoard", Place.Fill())).Marked(MarkerName.Puzzle_Game_Button_BG);
        ui.maskBGFade = Shade(top, "Dark");

        var place = top.Box("BoardPlace", Place.Center(0, 0, BoardSize, BoardSize));
        ui._layerRoot = place.Box("Layer", Place.Center(0, 0, BoardSize, BoardSize)).RectTransform;
        ui.boardMaskFade = Shade(place, "BoardShade", Place.Fill(-12, -12, -12, -12));
        screen.transition = place.Add<UITransitionMove>();
        screen.transition.m_TargetList = [new() { m_Rect = place.RectTransform, m_Offset = new Vector3(0, -2200, 0) }];
        (screen.transition.m_ShowDuration, screen.transition.m_ShowEaseType) = (0.45f, Vorneth.CanvasUIExtension.Ease.Type.OutBack);

        var header = BoardHeader.Make(top, screen, backdrop);
        ui._header = header;
        screen.headerTransition = header.rootTransition;

        var game = top.Box("Game", Place.Center(0, 0, 0, 0));
        screen.inGameManager = game.Add<InGameManager>();
        screen.inGameManager._layer = BoardTemplate.Layer();
        var manager = game.Add<PuzzleManager>();
        (screen.inGameManager._puzzle, ui._manager, manager._header) = (manager, manager, header);
        manager._ugui = game.Add<PuzzleCanvasUIManager>();

        screen.effectManager = ui._effectManager = manager._effectManager = BoardEffects.Make(top);

        (ui._tapBoard, ui._tapBoardButton) = Cover(top, "TapBoard", Place.Center(0, 0, BoardSize, BoardSize));
        (ui._tapBlock, ui._tapBlockButton) = Cover(top, "TapBlock", Place.Fill());
        // A tap beside the open menu closes it.
        header.etc.tapBlockObj = ui._tapBlock.Owner;
        ui._edgeBand = EdgeBand(top);

        screen.startBand = BoardStartBand.Make(top);
        screen.inGameHint = BoardVisitor.Make(top);
        screen.patternText = top.Text("Pattern", Place.At(0.5f, 0, 0, 12, 300, 40), "", Style.Small.Centered());
        top.Tag("screen");
        screen.animationPlayer = top.Moving(
            Moves.Of("in", new TweenDataFade { TargetTag = "screen", Curve = Curve.Linear(0, 0, 0.15f, 1) }),
            Moves.Of("out", new TweenDataFade { TargetTag = "screen", Curve = Curve.Linear(0, 1, 0.15f, 0) }));
    }

    public static UIFade Shade(SceneObject parent, string name, Place? place = null)
        => Shade(parent, name + "Fade", parent.Picture(name, place ?? Place.Fill(-8, -8, -8, -8), null, Style.Shadow.WithAlpha(0)));

    /// <summary>Darkens by this picture, in its shape.</summary>
    public static UIFade Shade(SceneObject parent, string name, Image picture)
    {
        var fade = parent.Box(name, Place.Center(0, 0, 0, 0)).Add<UIFade>();
        (fade.fadeImage, fade.fadeColor, fade.fadeTime) = (picture, Style.Shadow.WithAlpha(0.45f), 0.2f);
        return fade;
    }

    /// <summary>The game darkens it with black, and shadows are violet.</summary>
    public static Image Violet(Image shade)
    {
        shade.Owner.Add<UIAddColor>().AddColor = Style.Shadow;
        return shade;
    }

    /// <summary>An invisible button.</summary>
    static Button Button(SceneObject owner)
    {
        owner.Add<TouchArea>();
        return owner.Add<Button>();
    }

    static (Canvas, Button) Cover(SceneObject parent, string name, Place place)
    {
        var cover = parent.Box(name, place);
        return (cover.Add<Canvas>(), Button(cover.Box("Touch", Place.Fill())));
    }

    static UIPuzzleEdgeBand EdgeBand(SceneObject top)
    {
        var owner = top.Box("EdgeBand", Place.Fill());
        owner.SetActive(false);
        var band = owner.Add<UIPuzzleEdgeBand>();
        band.bandLeft = owner.Picture(
            "Left", new Place(Vector2.Zero, new Vector2(0, 1), new Vector2(1, 0.5f), default, new Vector2(400, 0)), null,
            Style.Wood);
        band.bandRight = owner.Picture(
            "Right", new Place(new Vector2(1, 0), Vector2.One, new Vector2(0, 0.5f), default, new Vector2(400, 0)), null,
            Style.Wood);
        return band;
    }
}

using Engine.Rendering;
using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What opens on the layer of the board: its ground with the pieces, and the words that end it.</summary>
static class BoardTemplate
{
    const string Shade = "shade";

    public static Template Layer()
    {
        var layer = Kit.New("BoardLayer", Place.Center(0, 0, 0, 0));
        var part = layer.Add<UILayerInGame>();
        var ground = layer.Add<Image>();
        (ground.Sprite, ground.Kind, ground.TouchTarget) = (Skins.Get("panel"), ImageKind.Sliced, false);
        part._root = layer.Box("Parts", Place.Fill()).Transform;
        part._resources = new UIResources { _resources =
        [
            Template.From(Board()), Template.From(EndWords()), BoardExtras.Mission(), BoardExtras.Recipe(), BoardExtras.Keys(),
            BoardExtras.Instruction(),
        ] };
        return Template.From(layer);
    }

    static SceneObject Board()
    {
        var top = Kit.New("Board");
        var board = top.Add<CanvasUIPuzzleCellManager>();
        board._bgImage = top.Box("Ground", Place.Fill()).Add<RawImage>();
        (board._bgImage.Source, board._bgImage.TouchTarget) = (ContentBuild.Get<Texture>(PuzzlePictures.Cloth), false);
        var pieces = top.Box("Pieces", Place.Fill());
        board._cellRoot = pieces.Transform;
        board._cellResource = Piece(top);
        var shade = pieces.Picture("Shade", Place.Fill(), null, Style.Shadow.WithAlpha(0.5f));
        shade.Owner.Tag(Shade);
        shade.Owner.Add<CanvasGroup>().Alpha = 0;
        board._fadeImageTransform = shade.Transform;
        board._fadeTweenSequencePlayer = top.Moving(
            Moves.Of("darken", new TweenDataFade { TargetTag = Shade, Curve = Curve.Linear(0, 0, 0.25f, 1) }),
            Moves.Of("bright", new TweenDataFade { TargetTag = Shade, Curve = Curve.Linear(0, 1, 0.25f, 0) }));
        return top;
    }

    static SceneObject Piece(SceneObject parent)
    {
        var piece = parent.Box("Piece", Place.Center(0, 0, 100, 100));
        piece.SetActive(false);
        var cell = piece.Add<CanvasUIPuzzleCell>();
        piece.Add<PuzzlePieceMarker>().key = ChildMarkerName.Puzzle_Cell;
        piece.Add<TouchArea>();
        cell._button = piece.Add<Button>();
        (cell._button.PressedTint, cell._button.DisabledTint) = (Color.White, Color.White);
        cell._backSideRoot = piece.Box("Behind", Place.Fill()).Transform;
        var body = piece.Box("Body", Place.Fill(1, 1, 1, 1));
        body.Tag(PieceMoves.Body);
        cell._spriteImage = body.Picture("Plain", Place.Fill(), null);
        cell._itemRoot = body.Box("Item", Place.Fill());
        cell._cellPiece = cell._itemRoot.Add<CanvasUIPuzzleCellPiece>();
        cell._cellPiece._itemBg = cell._itemRoot.Picture("Ground", Place.Fill(), null);
        cell._cellPiece._itemImage = cell._itemRoot.Picture(
            "Icon", new Place(new(0.12f, 0.16f), new(0.88f, 0.92f), new(0.5f), default, default), null);
        cell._frontSideRoot = piece.Box("Front", Place.Fill()).Transform;
        cell._animation = piece.Moving(PieceMoves.All);
        return piece;
    }

    static SceneObject EndWords()
    {
        var top = Kit.New("EndWords");
        top.Add<CanvasUIPuzzleText>()._text = top.Text(
            "Text", Place.Center(0, 0, 900, 160), "", Style.Title.Outlined(Style.Ink) with { Size = 92 }, Style.OnDark).Festive();
        return top;
    }

    /// <summary>A player of motions that begins when somebody asks for one.</summary>
    public static SimpleTweenSequencePlayer Moving(this SceneObject owner, params TweenDataSequence?[] sequences)
    {
        var player = owner.Add<SimpleTweenSequencePlayer>();
        (player.list, player.isPlayOnEnable) = (sequences, false);
        return player;
    }
}

/*
 * Builds four templates for strips that can stand beside the board: the chosen group, a wanted
 * piece, board-wide buttons and helper instructions. Each public method makes a root with Kit.New,
 * adds the component that will drive it, fills that component's fields with newly built children
 * and turns the finished tree into a template, so the wiring has to be complete before
 * Template.From. Counts and piece pictures start empty.
 */
using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Parts that the board's layer can open beside the board.</summary>
static class BoardExtras
{
    /// <summary>
    /// Mission and Recipe put this tag on their root and their moves name it as target, so tag and
    /// target have to stay the same word.
    /// </summary>
    const string Strip = "strip";

    /// <summary>What the chosen group would bring.</summary>
    public static Template Mission()
    {
        var top = Kit.New("Mission", Place.Center(0, -850, 984, 156));
        top.Add<DisplayFoot>();
        top.Tag(Strip);
        var mission = top.Add<CanvasUIPuzzleHeaderMission>();
        mission.missionBg = top.Surface("Plain", Place.Fill(-8, -8, -8, -8), "card");
        mission.missionColoableBg = top.Surface("Coloured", Place.Fill(-8, -8, -8, -8), "card");
        mission.missionGoldBg = top.Surface("Golden", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        foreach (var ground in (Image[])[mission.missionBg, mission.missionColoableBg, mission.missionGoldBg.Get<Image>()!])
            ground.TouchTarget = false;
        // Only the plain ground starts visible; the coloured and golden ones lie in the same
        // place.
        mission.missionColoableBg.Owner.SetActive(false);
        mission.missionGoldBg.SetActive(false);
        mission.headerStateRoots =
        [
            State(top, CanvasUIPuzzleHeaderMission.State.Idle, hasPrize: false),
            State(top, CanvasUIPuzzleHeaderMission.State.Selected, hasPrize: true),
            State(top, CanvasUIPuzzleHeaderMission.State.SelectedEmpty, hasPrize: false),
        ];
        // One beat serves complete, ticket and select: the scale goes from 1 to 1.05 at 0.08 and
        // is back at 1 by 0.2, so no change in size remains.
        var beat = new TweenDataScale { TargetTag = Strip, Curve = Moves.Through((0, 1), (0.08f, 1.05f), (0.2f, 1)) };
        var (leave, arrive) = (Moves.SinkOut(-260, Strip), Moves.RiseIn(-260, Strip));
        // leave fills positions 2 and 4 and arrive 3 and 5, so a change to either variable reaches
        // both of its slots.
        mission.sequencePlayer = top.Moving(
            Moves.Of("complete", beat), Moves.Of("ticket", beat), leave, arrive, leave, arrive, Moves.Of("select", beat));
        return Template.From(top);
    }

    static CanvasUIPuzzleHeaderMission.StateData State(SceneObject parent, CanvasUIPuzzleHeaderMission.State state, bool hasPrize)
    {
        var root = parent.Box($"{state}", Place.Fill());
        var data = new CanvasUIPuzzleHeaderMission.StateData { State = state, Root = root };
        // Plain pieces bring nothing, and have no picture of their own here.
        var hasPiece = state != CanvasUIPuzzleHeaderMission.State.SelectedEmpty;
        // SelectedEmpty leaves PuzzleCellPiece unset, so a reader of that state must not count on
        // a piece.
        if (hasPiece)
            data.PuzzleCellPiece = Piece(root, Place.At(0, 0.5f, 28, 0, 116, 116));
        // The words give way to their neighbours. A piece ends at 28 + 116 = 144, so they start at
        // 168; a prize takes 28 + 256 = 284 on the right, so they stop 300 before that edge.
        data.ComboText = root.Text("Words", Place.Fill(hasPiece ? 168 : 48, 8, hasPrize ? 300 : 28, 8), "", Style.Body);
        var prize = root.Box("Prize", Place.At(1, 0.5f, -28, 0, 256, 116));
        // The prize is built for every state and only hidden, so ItemImage and ItemCountText are
        // set even where hasPrize is false.
        prize.SetActive(hasPrize);
        data.ItemImage = prize.Picture("Icon", Place.At(0, 0.5f, 0, 0, 108, 108), null);
        data.ItemImage.KeepAspect = true;
        data.ItemCountText = prize.Text("Count", Place.Fill(120, 0, 0, 0), "", Style.Number with { Size = 52 });
        return data;
    }

    static CanvasUIPuzzleCellPiece Piece(SceneObject parent, Place place)
    {
        var owner = parent.Box("Piece", place);
        var piece = owner.Add<CanvasUIPuzzleCellPiece>();
        piece._itemBg = owner.Picture("Ground", Place.Fill(), null);
        // The icon takes 76% of the box each way, with its middle at 0.54 and so a little above
        // the centre. Being relative, this fits both the 116 box in State and the 110 box in
        // Recipe.
        piece._itemImage = owner.Picture("Icon", new Place(new(0.12f, 0.16f), new(0.88f, 0.92f), new(0.5f), default, default), null);
        return piece;
    }

    /// <summary>A piece, and how many of it are wanted.</summary>
    public static Template Recipe()
    {
        var top = Kit.New("Recipe", Place.Center(0, -850, 300, 150));
        top.Add<DisplayFoot>();
        top.Tag(Strip);
        top.Add<CanvasGroup>();
        top.Surface("Ground", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        var recipe = top.Add<CanvasUIPuzzleHeaderRecipe>();
        recipe.cellPiece = Piece(top, Place.At(0, 0.5f, 22, 0, 110, 110));
        recipe.linkCount = top.Text("Count", Place.Fill(140, 0, 28, 0), "", (Style.Number with { Size = 64 }).Centered());
        recipe.completeIcon = top.Picture("Done", Place.At(1, 1, 14, 14, 76, 76), Icons.Get("check")).Owner;
        recipe.sequencePlayer = top.Moving(Moves.PopIn(Strip));
        return Template.From(top);
    }

    /// <summary>Buttons for the moves that concern the whole board, and the plain pieces that are left.</summary>
    public static Template Keys()
    {
        var top = Kit.New("Keys", Place.Center(0, -850, 984, 156));
        top.Add<DisplayFoot>();
        var keys = top.Add<CanvasUIPuzzleButton>();
        Button Key(int index, string name, ButtonKind kind, string icon)
            => top.IconButton(name, Place.At(0, 0.5f, index * 124, 0, 116, 112), kind, Icons.Get(icon));
        keys._newButton = Key(0, "New", Style.Go, "puzzle");
        keys._undoButton = Key(1, "Undo", Style.Calm, "undo");
        keys._retryButton = Key(2, "Retry", Style.Calm, "turn");
        keys._findButton = Key(3, "Find", Style.Calm, "search");
        keys._nextStageButton = Key(4, "Next", Style.Go, "next");
        for (var kind = 0; kind < PuzzlePictures.PieceNames.Length; kind++)
            Left(top, kind);
        return Template.From(top);
    }

    static void Left(SceneObject parent, int kind)
    {
        // Counts back from the right edge: the last kind gets offset 0 and each earlier one stands
        // 88 further left. Four names would give -264, -176, -88 and 0, so a longer PieceNames
        // pushes the row towards the keys.
        var owner = parent.Box($"Left{kind}", Place.At(1, 0.5f, (kind - PuzzlePictures.PieceNames.Length + 1) * 88, 0, 80, 140));
        var left = owner.Add<CanvasUIPuzzleRemainIcon>();
        left._image = owner.Picture("Icon", Place.Top(0, 80), null);
        left._textResource = owner.Text("Count", Place.Bottom(4, 48), "", Style.Body.Centered().Outlined(Style.Ink), Style.OnDark);
    }

    /// <summary>How each helper is used, by its number.</summary>
    public static Template Instruction()
    {
        var top = Kit.New("Instruction", Place.Center(0, -850, 984, 170));
        top.Add<DisplayFoot>();
        var panel = top.Add<CanvasUIPuzzleHeaderSkillInstruction>();
        panel.transition = top.PopTransition();
        top.Surface("Ground", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        // The position in this list is the helper number less one. In order, the pages explain
        // collecting a piece, clearing a column, clearing a row, swapping neighbours, taking back
        // a move and stopping the roulette.
        panel.rootObjects =
        [
            Page(1, "あつめたい ピースを 2かい タップ！"), Page(2, "けしたい たて1れつを 2かい タップ！"), Page(3, "けしたい よこ1れつを 2かい タップ！"),
            Page(4, "ピースを となりへ すべらせて 入れかえ！"), Page(5, "タップすると、ひとつ まえに もどるよ"), Page(6, "ルーレットを タップで とめよう！ かずが 大きいほど でにくいよ"),
        ];
        return Template.From(top);

        SceneObject Page(int helper, string words)
        {
            var page = top.Box($"Helper{helper}", Place.Fill());
            page.Picture("Icon", Place.At(0, 0.5f, 32, 0, 124, 124), PuzzlePictures.Helper(helper));
            page.Text("Words", Place.Fill(184, 8, 28, 8), words, Style.Body);
            // The pages fill the same area, so they start hidden and one can be shown alone.
            page.SetActive(false);
            return page;
        }
    }
}

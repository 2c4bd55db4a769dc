using Engine.Input;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Vorneth.CanvasUIExtension;
using UIManager = Mewkin2.Puzzle.UIManager;

namespace App.Shows;

/// <summary>Parts of the puzzle that its screens leave out, over a real board or on a page of their own.</summary>
static class PuzzlePartShows
{
    const int Flour = 2, FirstPlainPiece = 8;

    static CanvasUIPuzzleCellManager Board => UIManager.BoardView!;

    /// <summary>What groups of each piece bring.</summary>
    static PuzzlePieceRewardInfo[] StepsOf(PuzzleStartResponse start) => start.PuzzlePieceRewardInfo ?? [];

    static T Push<T>() where T : CanvasUIBase
    {
        PuzzleShows.Open(Flour);
        return UIManager.I.Push<T>(null)!;
    }

    /// <summary>Follows the group that the player has chosen.</summary>
    [Show("puzzle-mission")]
    static void Mission()
    {
        var (mission, steps) = (Push<CanvasUIPuzzleHeaderMission>(), StepsOf(PuzzleShows.StartOf(Flour)));
        mission.Init([.. steps.Select(
            static of => new PuzzlePieceInfo { PuzzlePiece = ServerDataManager.I.PuzzlePiece.Get(of.PuzzlePieceId)!, Count = 1 })], steps);
        mission.Owner.Add<Follower>();
        Board.Cells.Where(static cell => cell.Piece == Board.MainPiece)
            .MaxBy(static cell => UIManager.I.Manager.Board.GetConnectCells(cell).Count)!.Button.Click.Invoke();
    }

    sealed class Follower : Component
    {
        CanvasUIPuzzleCell? shown;

        protected override void OnUpdate()
        {
            if (Board.SelectCell == shown)
                return;
            shown = Board.SelectCell;
            Get<CanvasUIPuzzleHeaderMission>()!
                .ChangeState(shown is null ? 0 : UIManager.I.Manager.Board.GetConnectCells(shown).Count, shown?.Piece);
        }
    }

    [Show("puzzle-wanted")]
    static void Wanted()
    {
        var recipe = Push<CanvasUIPuzzleHeaderRecipe>();
        recipe.SetUp(new PuzzlePieceInfo { PuzzlePiece = Board.MainPiece!, Count = 12 }, -1, isChecked: false);
        recipe.Complete(enable: true, isImmediate: false);
    }

    /// <summary>The board answers to its buttons: a new one, back, again, the largest group, the next.</summary>
    [Show("puzzle-keys")]
    static void Keys()
    {
        var (keys, board) = (Push<CanvasUIPuzzleButton>(), UIManager.I.Manager.Board);
        foreach (var (kind, left) in keys.Owner.FindAll<CanvasUIPuzzleRemainIcon>().Index())
            left.Initialize(kind, board.GetPieceCount(FirstPlainPiece + kind));
    }

    [Show("puzzle-instruction")]
    static void Instruction() => Push<CanvasUIPuzzleHeaderSkillInstruction>().Show((int)SkillType.AdjacentExchange - 1, null);

    /// <summary>All that a group brings appears in the middle: one thing, several, a heap, and what a golden ticket makes of it.</summary>
    [Show("puzzle-gains")]
    static void Gains()
    {
        PuzzleShows.Open(Flour);
        Play(UIManager.I.EffectManager, StepsOf(PuzzleShows.StartOf(Flour))).Forget();

        static async Task Play(PuzzleEffectManager effects, PuzzlePieceRewardInfo[] infos)
        {
            var rewards = infos.Select(static steps => steps.PuzzlePieceRewards[^1]).ToArray();
            var middle = UIManager.I.LayerRoot.Position.ToVector2();
            var counter = UIManager.I.Header.reward.GetItemPosition(rewards[0].Reward.Id);
            CombinationEvent Bring(int count)
                => new(rewards[..Math.Min(count, rewards.Length)], new DeleteInfo(0, [], default), PuzzlePassRarity.Gold, overComboLv: 0);
            await effects.PlayCreateItemEffect(Bring(1), middle, default);
            await Wait.Seconds(1.5f);
            await effects.PlayCreateItemEffect(Bring(3), middle, default);
            await Wait.Seconds(1.5f);
            await effects.PlayGoldTicketCreateItemEffect(Bring(1), middle, default);
            await Wait.Seconds(1.5f);
            effects.PlayCreateRewardCount(middle, 24);
            await effects.PlayCreateItemRatingConversionEffect(24, middle, default);
            await effects.ShowHeaderRewardIcon(rewards[0].Reward, counter, 0, default);
            effects.PlayHeaderAddRewardEffect(counter, counter, 24);
            await effects.HideHeaderRewardIcon(rewards[0].Reward, 1.5f, default);
        }
    }

    /// <summary>What other items do: they turn certain pieces into the main one, break chosen ones, and deal anew.</summary>
    [Show("puzzle-more-items")]
    static void Items()
    {
        PuzzleShows.Open(Flour);
        Play(UIManager.I.Manager.Skill!).Forget();

        static async Task Play(Mewkin2.Puzzle.PuzzleSkill items)
        {
            var other = Board.Cells.First(static cell => cell.Piece != Board.MainPiece).Piece;
            await items.TargetChangeCells(Board.Cells, new PuzzlePieceConversion
            {
                AfterConversionPuzzlePieceId = Board.MainPiece!.PuzzlePieceId,
                ConversionTargetPieces = [new() { PuzzlePiece = other, Count = 5 }],
            }, null, default);
            await Wait.Seconds(1.5f);
            var hand = new Hand();
            foreach (var piece in (SceneObject[])[Board.Cells[8].Owner, Board.Cells[20].Owner])
                hand.Wait(30).Tap(piece).Wait(20).Tap(piece);
            await items.SelectBreakCell(Board.Cells, 2, null, default);
            await Wait.Seconds(1.5f);
            new Hand().Wait(60).Tap("TapBoard/Touch");
            await items.BoardReset(null, default);
        }
    }

    /// <summary>A result line by line.</summary>
    [Show("puzzle-rows")]
    static void Rows()
    {
        PuzzleShows.OpenIsland();
        var page = Assets.Load<Template>("show/puzzle-rows").Instantiate(GameUI.I.Stacker.Transform);
        var (start, ticket) = (PuzzleShows.StartOf(Flour), PuzzleShows.TicketOf(Flour));
        page.Find<UIPuzzleResultHeader>(inactive: true)!.Setup(ticket);
        var bonus = page.Find<UIPuzzleResultScoreBonus>()!;
        bonus.SetupValue(3);
        bonus.Play(default).Forget();
        var chains = StepsOf(start).SelectMany(static steps => steps.PuzzlePieceRewards.Take(2));
        UIPuzzleResultCell.Data[] rows =
        [
            new UIPuzzleResultCell.LabelData(),
            .. chains.Select(chain => new UIPuzzleResultCell.ChainData
            {
                PieceReward = chain,
                RewardInfo = StepsOf(start),
                Piece = ServerDataManager.I.PuzzlePiece.Get(chain.PuzzlePieceId),
            }),
            new UIPuzzleResultCell.ScoreData { Score = 2480, ScoreReward = start.PuzzleScoreInfo?[0].AdditionalReward[0] },
            new UIPuzzleResultCell.ScoreData { IsAllErasingBonus = true, ScoreReward = start.EraseAllReward },
            new UIPuzzleResultCell.SumData
            {
                RewardDict = new() { [10100002] = 12, [10100005] = 3, [0] = 140 },
                isRewardCoins = [false, false, true],
            },
        ];
        page.Find<ScrollView>()!.Build(rows, page.FindByName("Row")!, 10);
        ShowAll(rows).Forget();
    }

    static async Task ShowAll(UIPuzzleResultCell.Data[] rows)
    {
        foreach (var row in rows)
        {
            if (row.Cell is not { } cell)
                continue;
            var isOver = false;
            cell.Show(() => isOver = true);
            await Wait.Until(() => isOver);
        }
    }

    /// <summary>Two friends come along, and cheer when it begins.</summary>
    [Show("puzzle-deck")]
    static void Deck()
    {
        PuzzleShows.OpenIsland();
        var deck = Assets.Load<Template>("show/puzzle-deck").Instantiate(GameUI.I.Stacker.Transform).Find<UIPuzzleMewkinDeck>()!;
        deck.Setup([.. ServerDataManager.I.UserChara.GetAll().Take(2).Select(static mewkin => mewkin.UserCharaId), ""]);
        deck.Init(_ => deck.StartPuzzle());
        Begin(deck).Forget();

        static async Task Begin(UIPuzzleMewkinDeck deck)
        {
            await Wait.Seconds(2);
            deck.StartPuzzle();
        }
    }
}

/*
 * Opens the puzzle's board, dialogs, ticket list and result screen on a sample island, with
 * responses built locally from the game tables. The board shows go through Open, which prepares
 * the island, deals a board, opens the play screen and returns it once its entry is over, so a
 * caller can press its buttons straight away. Shows that need no board call OpenIsland and open
 * their screen on the stacker themselves. OpenIsland has to run first in either case, because it
 * fills the ServerDataManager that TicketOf reads.
 */
using Engine.Input;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Server;
using Vorneth;
using PuzzleBoard = Mewkin2.Net.PuzzleBoard;

namespace App.Shows;

/// <summary>The puzzle over the sample island, without a server: boards, questions and results.</summary>
static class PuzzleShows
{
    /// <summary>
    /// Ids of puzzle passes, used both to look up the pass and to find the player's ticket. Combo
    /// has to be a pass whose start response carries ForProblem, because RetryNotice writes to it.
    /// </summary>
    const int Flour = 2, Large = 4, Combo = 18;

    /// <summary>
    /// The same instance deals the boards, works out the bonuses and fills ServerDataManager, so
    /// the pass and piece ids agree between them.
    /// </summary>
    static readonly GameTables tables = new();

    /// <summary>
    /// Looked up at each use and not once when the class is first touched, which could be before
    /// HudShows.Open has run.
    /// </summary>
    static GameUIStacker Stacker => GameUI.I.Stacker;

    [Show("puzzle")]
    static void Board() => Open(Flour);

    [Show("puzzle-large")]
    static void LargeBoard() => Open(Large);

    [Show("puzzle-problem")]
    static void Problem() => Open(Combo);

    [Show("puzzle-overview")]
    static void Overview() => Open(Flour).OnClickOverview();

    [Show("puzzle-menu")]
    static void Menu()
    {
        Open(Flour);
        Mewkin2.Puzzle.UIManager.I.Header.etc.OnClickOpen();
    }

    [Show("puzzle-rewards")]
    static void Rewards() => Open(Flour).OnClickRecipeList();

    [Show("puzzle-wheel")]
    static void Wheel() => Open(Flour).OnClickSkill(2);

    /// <summary>
    /// This helper is driven by a single tap on a named object, while the column and row helpers
    /// get two taps on a piece.
    /// </summary>
    [Show("puzzle-magnet")]
    static void Magnet() => Help(SkillType.Magnet, static hand => hand.Tap("TapBoard/Touch"));

    [Show("puzzle-column")]
    static void Column() => Help(SkillType.DeleteColumn, TapPieceTwice);

    [Show("puzzle-row")]
    static void Row() => Help(SkillType.DeleteRow, TapPieceTwice);

    /// <summary>What items do to a board, one after the other.</summary>
    [Show("puzzle-items")]
    static void Items()
    {
        Open(Large);
        // Read only after Open has returned, because BoardView can be null while no board is up.
        var (game, view) = (Mewkin2.Puzzle.UIManager.I.Manager, Mewkin2.Puzzle.UIManager.BoardView!);
        // Not awaited, as a show method is synchronous: it returns at the first unfinished await,
        // and the items play out over the following frames.
        Use(game.Skill!, view.Cells).Forget();

        static async Task Use(Mewkin2.Puzzle.PuzzleSkill items, IReadOnlyList<CanvasUIPuzzleCell> cells)
        {
            // Awaited to its end before the second item starts, so the two don't work on the cells
            // at once. The pause leaves the first result on the board for two seconds.
            await items.MostChangeCells(cells, 6, null, default);
            await Wait.Seconds(2);
            await items.MostCombineExtendCells(cells, 4, null, default);
        }
    }

    [Show("puzzle-visitor")]
    static void Visitor()
    {
        var hint = Open(Flour).inGameHint;
        hint.Owner.SetActive(true);
        hint.Play(CanvasUIPuzzleInGameHint.Type.Recommend, TicketOf(Flour), null, default).Forget();
    }

    /// <summary>
    /// Starts a helper on a fresh Flour board and passes a Hand to the callback, which adds the
    /// taps. The wait of 45 stands before those taps, so that the helper has begun by the time the
    /// first one lands.
    /// </summary>
    static void Help(SkillType helper, Action<Hand> then)
    {
        Open(Flour);
        // Not awaited, since the taps it needs are set up only on the next line. The third
        // callback is given an action to continue with and calls it at once, so nothing is held up
        // there; the ?. lets that action be null.
        Mewkin2.Puzzle.UIManager.I.Manager.BootSkill(helper, static () => { }, static end => end?.Invoke(), default).Forget();
        then(new Hand().Wait(45));
    }

    static void TapPieceTwice(Hand hand)
    {
        // Index 8 is the ninth cell, so the board must hold at least nine. The owner is kept in a
        // variable so that both taps name the same object.
        var piece = Mewkin2.Puzzle.UIManager.BoardView!.Cells[8].Owner;
        hand.Tap(piece).Wait(20).Tap(piece);
    }

    [Show("puzzle-retry")]
    static void Retry()
    {
        Open(Combo);
        // StartOf makes a new response here. It deals from the same seed as the call inside Open,
        // so it matches the board underneath.
        Stacker.Open<UIPuzzleRetryDialog>(UIPuzzleRetryDialog.AssetPath, new UIPuzzleRetryDialog.Param
        {
            enableFader = true, canHideAnimation = false, Data = StartOf(Combo),
        });
    }

    [Show("puzzle-retry-notice")]
    static void RetryNotice()
    {
        Open(Combo);
        var game = StartOf(Combo);
        // Has to be set before the dialog is opened with this response. The notice dialog takes
        // the Param type of the retry dialog.
        game.ForProblem!.RetryCount = 0;
        Stacker.Open<UIPuzzleRetryNoticeDialog>(UIPuzzleRetryNoticeDialog.AssetPath, new UIPuzzleRetryDialog.Param
        {
            enableFader = true, canHideAnimation = false, Data = game,
        });
    }

    [Show("puzzle-helpers")]
    static void Helpers()
    {
        OpenIsland();
        UIPuzzleSkillItemDialog.Open(new UIPuzzleSkillItemDialog.Param { enableFader = true });
    }

    [Show("puzzle-helper")]
    static void Helper()
    {
        OpenIsland();
        Stacker.Open<UIPuzzleSkillItemDetailDialog>(
            UIPuzzleSkillItemDetailDialog.AssetPath, new UIPuzzleSkillItemDetailDialog.Param { Type = SkillType.MainBoost });
    }

    [Show("puzzle-no-helper")]
    static void NoHelper()
    {
        OpenIsland();
        // Amount is left at its default here, where UseHelper sets 3.
        Stacker.Open<UIPuzzleEmptySkillDialog>(UIPuzzleEmptySkillDialog.AssetPath, new UIPuzzleEmptySkillDialog.Param
        {
            enableFader = true,
            UserPuzzleSkill = new() { PuzzleSkillId = (int)SkillType.Undo },
        });
    }

    [Show("puzzle-use-helper")]
    static void UseHelper()
    {
        OpenIsland();
        Stacker.Open<UIPuzzleUseSkillItem>(UIPuzzleUseSkillItem.AssetPath, new UIPuzzleUseSkillItem.Param
        {
            enableFader = true,
            UserPuzzleSkill = new() { PuzzleSkillId = (int)SkillType.Undo, Amount = 3 },
        });
    }

    [Show("puzzle-tickets")]
    static void Tickets() => OpenTickets();

    [Show("puzzle-ticket")]
    static void Ticket() => OpenTickets(tables.PuzzlePass(Flour));

    /// <summary>
    /// Without a pass the list opens with none selected; with one, that pass is handed over as the
    /// selection.
    /// </summary>
    static void OpenTickets(PuzzlePass? chosen = null)
    {
        OpenIsland();
        // Drops a puzzle that an earlier run may have saved. This, the prepared answer and the
        // user's record all have to be in place before the screen opens.
        SaveData.Delete(PuzzleSaveData.Key);
        SampleIsland.Answers = [new PuzzleTopResponse()];
        ServerDataManager.I.UserPuzzle = new UserPuzzle { HighScore = 2480, MaxCombo = 16, MaxComboPuzzlePieceId = 101 };
        Stacker.Open<UIPuzzleTop>(UIPuzzleTop.AssetPath, new UIPuzzleTop.Param { SelectPuzzlePass = chosen });
    }

    [Show("puzzle-better")]
    static void Better()
    {
        OpenIsland();
        Stacker.Open<UIPuzzleGradeUpDialog>(UIPuzzleGradeUpDialog.AssetPath, new UIPuzzleGradeUpDialog.Param
        {
            enableFader = true, selectedPass = TicketOf(1),
        });
    }

    [Show("puzzle-result")]
    static void Result()
    {
        var (pass, bonus) = (tables.PuzzlePass(Flour), new PuzzleBonus(tables, tables.PuzzlePass(Flour)));
        // The main piece's 16 is repeated as MaxMainPieceCombo, so the two must be changed
        // together. Index 3 needs a pass with at least four score steps.
        ShowResult(Flour, new PuzzleFinishResponse
        {
            PieceReward = bonus.For([(pass.MainPuzzlePieceId, 16), (20, 9)]),
            ScoreRewards = bonus.ForScore()[3].AdditionalReward, ErasingAllReward = bonus.ForAll(), LevelBonusCoin = 15,
            MaxMainPieceCombo = 16,
        });
    }

    /// <summary>
    /// Leaves out the score, erase-all and level rewards that Result fills in, and keeps the
    /// pieces: 5 of the main one and 9 of piece 20.
    /// </summary>
    [Show("puzzle-result-plain")]
    static void PlainResult() => ShowResult(Flour, new PuzzleFinishResponse
    {
        PieceReward = new PuzzleBonus(tables, tables.PuzzlePass(Flour)).For([(tables.PuzzlePass(Flour).MainPuzzlePieceId, 5), (20, 9)]),
        MaxMainPieceCombo = 5,
    });

    [Show("puzzle-solved")]
    static void Solved() => ShowProblem(isSuccess: true);

    [Show("puzzle-lost")]
    static void Lost() => ShowProblem(isSuccess: false);

    /// <summary>
    /// Success and failure differ in the flag and in the board count, 12 against 0. The reward is
    /// filled in for both, so its presence says nothing about the outcome.
    /// </summary>
    static void ShowProblem(bool isSuccess)
        => ShowResult(Combo, new PuzzleFinishResponse
        {
            IsSuccess = isSuccess,
            ClearPuzzleBoardCount = isSuccess ? 12 : 0,
            PuzzleProblemReward = new() { Reward = new Reward { Type = ItemCategory.Item, Id = 10100001, Amount = 2 } },
        });

    /// <summary>
    /// Writes the pass into the answer it is given, so each caller passes a new one.
    /// </summary>
    static void ShowResult(int ticket, PuzzleFinishResponse answer)
    {
        OpenIsland();
        answer.PuzzlePass = tables.PuzzlePass(ticket);
        // Both effects are loaded before the screen opens, so that it needn't wait for them when
        // it plays them.
        var effects = Task.WhenAll(
            EffectManager.I.Preload(UIPuzzleResult.ClearEffectId), EffectManager.I.Preload(EffectId.Puzzle_Result_ScoreBonusItem));
        SampleIsland.WaitFor(() => effects.IsCompleted);
        Stacker.Open<UIPuzzleResult>(UIPuzzleResult.AssetPath, new UIPuzzleResult.Param
        {
            Score = 2480, UserPuzzlePass = TicketOf(ticket), FinishResponse = answer,
        });
    }

    /// <summary>A board that waits for the player.</summary>
    [Show("bench-puzzle")]
    static void Still() => Open(Large);

    /// <summary>Nearly the whole board goes at once, again and again.</summary>
    [Show("bench-puzzle-chain")]
    static void Chains()
    {
        var screen = Open(Large, static board =>
        {
            // Column 9 alternates between two pieces: row 0 gets 8, row 1 gets 9, row 2 gets 8
            // again, so no two neighbours in it match. The other columns all get 101 and form one
            // group.
            foreach (var piece in board.PiecePositions)
                piece.PieceId = piece.XPos == 9 ? 8 + piece.YPos % 2 : 101;
        });
        screen.Owner.Add<Tapper>();
    }

    /// <summary>Taps the largest group and deals the board anew.</summary>
    sealed class Tapper : Component
    {
        const float Rest = 4;

        /// <summary>
        /// Seconds until the next action. It starts at 0 and keeps falling while the board isn't
        /// ready, so the first ready frame acts at once.
        /// </summary>
        float wait;

        protected override void OnUpdate()
        {
            // The countdown stands left of the ||, so it runs on each frame; the board is looked
            // at only when the time is up.
            if ((wait -= Time.deltaTime) > 0 || Mewkin2.Puzzle.UIManager.BoardView is not { IsReady: true } view)
                return;
            wait = Rest;
            // Tapping and dealing take separate turns: a tap that leaves fewer than 60 cells is
            // followed, 4 seconds later, by Retry.
            if (view.Cells.Count < 60)
                Mewkin2.Puzzle.UIManager.I.Manager.Retry();
            else
            {
                // Must come before the click, because SelectCell is read right after it and has to
                // be set by then.
                ButtonEvent.Broadcast(ButtonEventKey.Find);
                view.SelectCell!.Button.Click.Invoke();
            }
        }
    }

    public static void OpenIsland() => HudShows.Open(static () =>
    {
        SaveData.Init();
        Multilingual.TextHolder.I.Load([
            Multilingual.Category.PuzzleUI, Multilingual.Category.SortFilter, Multilingual.Category.Common,
            Multilingual.Category.Game,
        ]);
        var data = ServerDataManager.I;
        data.PuzzlePass.Save(tables.Fixed.PuzzlePass);
        data.PuzzlePiece.Save(tables.Fixed.PuzzlePiece);
        data.PuzzleSkill.Save(tables.Fixed.PuzzleSkill);
        data.Token.Save(tables.Fixed.Token);
        data.UserToken.Save([new UserToken { TokenId = 1, Amount = 12 }]);
        // Each pass in the tables gets a ticket, so TicketOf finds one for any pass id they hold.
        // The pass id also serves as the ticket's own id.
        data.UserPuzzlePass.Save([.. tables.Fixed.PuzzlePass!.Select(static pass => new UserPuzzlePass
        {
            UserPuzzlePassId = $"{pass.PuzzlePassId}",
            PuzzlePassId = pass.PuzzlePassId,
            Amount = 3,
        })]);
        data.UserPuzzleSkill.Save([
            .. tables.Fixed.PuzzleSkill!.Select(static skill => new UserPuzzleSkill { PuzzleSkillId = skill.PuzzleSkillId, Amount = 4 }),
        ]);
    });

    /// <summary>
    /// Works only after OpenIsland, which saves the tickets; the ! relies on that.
    /// </summary>
    public static UserPuzzlePass TicketOf(int passId) => ServerDataManager.I.UserPuzzlePass.GetByPuzzlePassId(passId)!;

    public static PuzzleStartResponse StartOf(int passId)
    {
        var pass = tables.PuzzlePass(passId);
        // A new Random with a fixed seed on each call makes the deal for a pass repeatable.
        var start = new PuzzleBonus(tables, pass).Promise("show", new PuzzleDealer(tables, new Random(3)).Deal(pass));
        start.SetupPieceRewardInfo(pass);
        return start;
    }

    /// <summary>
    /// Wraps the load in a Task, whose IsCompleted and Result Open needs.
    /// </summary>
    static async Task<PuzzleBg> LoadBacks() => await AssetBundleResources.LoadAsync<PuzzleBg>(PuzzleBg.AssetPath);

    /// <summary>Ends when the player can tap.</summary>
    public static UIPuzzleBoardPlay Open(int passId, Action<PuzzleBoard>? change = null)
    {
        OpenIsland();
        SaveData.Delete(PuzzleSaveData.Key);
        var start = StartOf(passId);
        // The board is changed before the screen receives it, so the screen is built from the
        // changed pieces.
        change?.Invoke(start.PuzzleBoard);
        var backs = LoadBacks();
        // Once this returns, backs.Result no longer blocks. A failed load counts as completed too
        // and throws there.
        SampleIsland.WaitFor(() => backs.IsCompleted);
        Stacker.Open<UIPuzzleBoardPlay>(UIPuzzleBoardPlay.AssetPath, new UIPuzzleBoardPlay.Param
        {
            Data = start, UserPuzzleId = start.UserPuzzleId, UserPuzzlePass = TicketOf(passId), PuzzleBgs = backs.Result,
        });
        // The pattern fails for a missing screen as well as for one still entering, so this waits
        // for both. The ! on the next line depends on it.
        SampleIsland.WaitFor(static () => Stacker.Get<UIPuzzleBoardPlay>() is { IsEntryWait: false });
        return Stacker.Get<UIPuzzleBoardPlay>()!;
    }
}

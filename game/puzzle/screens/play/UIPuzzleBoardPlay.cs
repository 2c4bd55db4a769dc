using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;
using AnimationType = Mewkin2.Puzzle.CanvasUIPuzzleHeaderMewkin.AnimationType;

namespace Mewkin2;

/// <summary>The screen on which a game is played, from its opening to its result.</summary>
public sealed partial class UIPuzzleBoardPlay : AppStackableUIBase<UIPuzzleBoardPlay.Param>
{
    public const string AssetPath = "PuzzleBoardPlay/PuzzleBoardPlay";
    const int BGM_ID = 60;

    Interlude? music;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public PuzzleStartResponse Data = null!;
        public string UserPuzzleId = "";
        public UserPuzzlePass UserPuzzlePass = null!;

        /// <summary>The player has left the result.</summary>
        public Func<Task>? OnCompletePuzzle;

        public PuzzleBg? PuzzleBgs;
    }

    enum Animation
    {
        In = 0,
        Out = 1,
    }

    public UITransitionMove transition = null!;
    public UITransitionBase headerTransition = null!;
    public InGameManager inGameManager = null!;
    public Label patternText = null!;
    public SimpleTweenSequencePlayer animationPlayer = null!;
    public CanvasUIPuzzleInGameHint inGameHint = null!;
    public PuzzleEffectManager effectManager = null!;
    public UIPuzzleBG puzzleBG = null!;
    public CanvasUIPuzzleStartBand startBand = null!;

    Param param = null!;
    Func<Task>? OnCompletePuzzle;
    bool isFinish, isOpenPause, isCallingFinishApi;

    /// <summary>The player leaves the result: another game follows, or the tickets.</summary>
    bool isLeavingResult;

    /// <summary>The game still opens; nobody can play yet.</summary>
    public bool IsEntryWait { get; private set; }

    public static string Title => "パズル";

    static Puzzle.UIManager Board => Puzzle.UIManager.I;
    PuzzleManager Game => inGameManager.Puzzle;
    public PuzzlePass Ticket => param.UserPuzzlePass.PuzzlePass!;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        OnCompletePuzzle = param!.OnCompletePuzzle;
        (isFinish, isOpenPause, IsPlayCancelSE) = (false, false, false);
        startBand.Owner.SetActive(false);
        inGameHint.Owner.SetActive(false);
        GameUI.I.Top?.ChangeVisible(TransitionAnchor.None);
        // Nobody sees the island meanwhile.
        GameManager.GetInstance()?.Pause();
        puzzleBG.SetBG(param.PuzzleBgs, Ticket.Rarity);
        headerTransition.Owner.SetActive(false);
        BeginGame(isInitSave: true);
        EventMonitor<GenerateFinishEvent>.Add(GenerateFinish);
        return null;
    }

    /// <summary>However it goes, the island lives on.</summary>
    protected override void OnDestroy() => GameManager.GetInstance().OrNull()?.Resume();

    /// <summary>Everything up to the first tap, for a new game and for one that begins anew.</summary>
    void BeginGame(bool isInitSave)
    {
        IsEntryWait = true;
        Board.BGFadeOut();
        var (helpers, beginning) = (Board.Header.GetSkillUsableCounts(), Game.Board.InitialMap);
        InitInGame(param.Data, Ticket);
        if (isInitSave)
            InitSaveData(DestroyToken).Forget();
        else
        {
            // The server counts helpers for the whole game, however often its board begins anew. What they have added stays, too.
            Board.Header.SetSkillUsableCounts(helpers);
            if (!Ticket.IsProblem)
                Game.Board.BeginWith(beginning);
            Board.SaveBeginning(param.Data, helpers);
        }
        Board.BlockEnable(true);
        Board.Header.SetEnable(false);
        Open(DestroyToken).Forget();
    }

    public void InitInGame(PuzzleStartResponse data, PuzzlePass pass)
    {
        Board.RegistGamePieces(data.PuzzleBoard);
        inGameManager.Init(data, pass);
        inGameManager.Reset();
        isCallingFinishApi = false;
        EventMonitor<FinishEvent>.Add(FinishGame);
    }

    public override IEnumerator? OnShow()
    {
        yield return null;
        if (IsEntryWait)
            yield return new WaitSeconds(Data.PuzzleConfig.BoardAnimationDelay);
        if (isLeavingResult)
        {
            isLeavingResult = false;
            yield break;
        }
        Show(transition);
        Show(headerTransition);
    }

    /// <summary>What is there already stays as it is, whatever lay over it.</summary>
    static void Show(UITransitionBase part)
    {
        part.Owner.SetActive(true);
        part.ChangeShowAnimation(true);
    }

    public override IEnumerator? OnHide()
    {
        headerTransition.Hide();
        return null;
    }

    /// <summary>Whatever can't be loaded on the way, the player gets to play.</summary>
    async Task Open(CancellationToken token)
    {
        try
        {
            await effectManager.PlayStart(null, token);
            await PlayOpeningAnimation(token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            error.Report("the opening of a game");
        }
        finally
        {
            if (this.IsAlive())
                EndOpeningAnimation();
        }
    }

    async Task PlayOpeningAnimation(CancellationToken token)
    {
        var header = Board.Header;
        header.SetObjectEnable(true, CanvasUIPuzzleHeader.EnableObjectType.Reward);
        header.SetObjectEnable(true, CanvasUIPuzzleHeader.EnableObjectType.RewardProblem);
        await Wait.Until(() => !header.IsInit && effectManager.IsFinishPreload, token);
        if (SoundManager.IsValid)
            music ??= SoundManager.I.BGM.Bring(BGM_ID).EndWith(this);
        await PuzzleCurtain.Open();
        await ShowIfNeedQuotaBand(token);
        header.ShowMewkin();
        header.PlayMewkinAnimation(AnimationType.Start, isLoop: false, changeLoop: true, AnimationType.Wait);
        await Game.StartPieceAnimation(null, token);
        await Wait.For(done => Board.BGFadeIn(done), token);
    }

    /// <summary>A problem says first what it asks for; who tries again knows it.</summary>
    async Task ShowIfNeedQuotaBand(CancellationToken token)
    {
        if (!Ticket.IsProblem || param.Data.ForProblem is not { CurrentRetryCount: 0 })
        {
            startBand.Owner.SetActive(false);
            return;
        }
        startBand.Owner.SetActive(true);
        await Wait.For(done => startBand.Show(new CanvasUIPuzzleStartBand.Param { Data = param.Data, OnClose = done }), token);
    }

    void EndOpeningAnimation()
    {
        IsEntryWait = false;
        Game.StartPieceAnimationEnd();
        ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.PuzzleSkill);
        if (Ticket.IsProblem && param.Data.ForProblem is { CurrentRetryCount: 0 })
            ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.PuzzleProblem);
        Board.Header.SetEnable(true);
        Board.BlockForceDisable();
        if (param.Data.ForProblem is { } problem && problem.Step != problem.CurrentStep)
            Game.SetActiveRetry();
        if (Board is { IsResume: true, Kept.IsFinish: true })
            Game.Board.Finish();
        else
            Game.Board.CheckFinish();
    }

    void GenerateFinish(GenerateFinishEvent e)
    {
        if (IsEntryWait)
            transition.SetPosition(0f);
    }

    /// <summary>Another game on the same screen: after a result, a retry or a restart.</summary>
    public void PlayAgain(Param param, bool isInitSave)
    {
        this.param = param;
        (isOpenPause, isFinish) = (false, false);
        puzzleBG.SetBG(param.PuzzleBgs, Ticket.Rarity);
        BeginGame(isInitSave);
        transition.Owner.SetActive(true);
        // It has left for the result.
        headerTransition.ChangeShowAnimation(true);
    }

    public override void OnEscape(Action? onComplete)
    {
        var isPlayers = CommonUI.I.IsProcessingEscape;
        onComplete?.Invoke();
        // Whoever is led elsewhere needs no question: the game waits as it is.
        if (!isPlayers || IsEntryWait || Board.IsAutoPlay || isFinish || isOpenPause)
            return;
        if (Board.Header.Etc.IsOpen)
            Board.Header.Etc.OnClickClose();
        else if (!Game.Board.IsSkill)
            OnClickPause();
        else if (enableSkillCancel)
            OnClickCancelSkill();
    }

    public void Close(Action? onComplete = null)
    {
        if (!Stacker.IsAlive())
            return;
        music?.Dispose();
        animationPlayer.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = (int)Animation.Out,
            onEnd = () => base.OnEscape(onComplete),
        });
    }

    async Task CloseAsync()
    {
        var isClosed = false;
        Close(() => isClosed = true);
        await Wait.Until(() => isClosed || !this.IsAlive());
    }

    public void OnClickBack() => Close();

    public void OnClickRecipeList()
    {
        if (!Board.IsAutoPlay && Stacker.IsAlive())
            OpenRecipeList().Forget();
    }

    public void OnClickHelp() => Read(UIOpen.OpenHelpMenuForPuzzle).Forget();
    public void OnClickProblemHelp() => Read(UIOpen.OpenHelpMenuForLimitPuzzle).Forget();

    /// <summary>The board rests until the book is closed.</summary>
    async Task Read(Action openBook)
    {
        if (Board.IsAutoPlay || Stacker is not { IsProcessing: false } stacker)
            return;
        Board.BlockEnable(true);
        try
        {
            openBook();
            await Wait.Until(() => !stacker.IsProcessing && stacker.Peek == (object)this, DestroyToken);
        }
        finally
        {
            Board.BlockEnable(false);
        }
    }

    async Task OpenRecipeList()
    {
        Board.BlockEnable(true);
        try
        {
            await Stacker!.Open<UIPuzzleRecipeList>(UIPuzzleRecipeList.AssetPath, new UIPuzzleRecipeList.Param
            {
                IsDialog = true, Data = param.Data, OnClosed = () => Board.BlockEnable(false),
            });
        }
        catch (Exception) when (this.IsAlive())
        {
            Board.BlockEnable(false);
            throw;
        }
    }

    public void OnClickAutoPlay()
    {
        if (!CommonUI.I.Shield.IsFilled)
            Game.StartAutoPlay();
    }

    public void OnClickPattern()
    {
        EventMonitor<NextStageEvent>.Broadcast(new NextStageEvent());
        var size = PuzzleConstant.PatternSet[Game.Pattern];
        patternText.Text = $"{size.x} x {size.y}";
    }

    /// <summary>A tap on the words that end a board.</summary>
    public void OnTapUp()
    {
        if (Board.TryGetParts<CanvasUIPuzzleText>(out _))
            FinishGame(new FinishEvent(isAllDelete: false));
    }

    public void OnClickDebugHint() { }
}

/*
 * Presents a finished puzzle: prizes, bonuses and rank are set up, then shown one after another,
 * and the buttons come last. OnOpen stores param and starts OpenResult, which prepares everything
 * before its first await and then plays the steps. directorCancellation tells the two states
 * apart: set while the show runs, null when it is over. EndShow is reached either from OpenResult
 * or from OnTapSkip, which cancels the run and repeats the steps without waits. The clear effect
 * is rented and has to be given back through RetrunClearEffect.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>What a game has brought, prize by prize.</summary>
public sealed partial class UIPuzzleResult : AppStackableUIBase<UIPuzzleResult.Param>
{
    public const string AssetPath = "UI/Puzzle/Result/PuzzleResult";
    public const int ClearEffectId = 33;
    const string Text_Label_Reward_Success = "せいこうほうしゅう", Text_Label_Reward_Fail = "さんかしょう";
    const string Text_Bonus_Score = "スコアたっせいボーナス", Text_Bonus_AllErase = "ミューダフルボーナス";
    const string RatioBonusText = "<size=30>×</size>{0:F1}", Format_ScoreBoard_Problem = "このばんめんの\nクリア回数\n<size=30>{0}</size>";
    const string Text_ScoreBoard_Label = "さいこうきろく", Text_ScoreBoard_Label_Unit = "つなぎ";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public int Score;
        public PuzzleFinishResponse FinishResponse = null!;
        public int PuzzleId;
        public UserPuzzlePass UserPuzzlePass = null!;
        public PuzzlePieceRewardInfo[]? PuzzleChainRewardInfo;
        public Func<Task>? OnCompletePuzzle;
        public Action<UIPuzzleBoardPlay.Param, bool>? OnPlayAgain;
        public PuzzleBg? PuzzleBgs;
    }

    /// <summary>
    /// The values are compared, and cast from an index in RankOf, so Good to Fantastic have to stay
    /// 0 to 4 in this order.
    /// </summary>
    public enum ShowRank
    {
        NoCombo = -1,
        Good = 0,
        Nice = 1,
        Great = 2,
        Excellent = 3,
        Fantastic = 4,
        /// <summary>
        /// Above the real ranks: as HideRank it sets no upper limit.
        /// </summary>
        All = 99,
    }

    /// <summary>
    /// The numbers pick the sequence that sequencePlayer plays.
    /// </summary>
    public enum AnimType
    {
        ResultButton = 0,
        In = 1,
    }

    /// <summary>A decoration, and the games after which it is seen.</summary>
    [Serializable]
    public sealed class DirectorData
    {
        public SceneObject? Object;
        public ShowRank ShowRank = ShowRank.Good;
        public ShowRank HideRank = ShowRank.All;
        public bool NormalEnable, ProblemEnable, SuccessEnable, FailEnable;
    }

    public SimpleTweenSequencePlayer sequencePlayer = null!;
    public UIPuzzleResultRetryButton retryButton = null!;
    public SceneObject bottomRoot = null!;
    public Button shieldButton = null!;
    public SimpleTweenSequencePlayer bandTransition = null!;
    public SceneObject charaAnimationRoot = null!;
    public SceneObject detailButton = null!;
    public Label titleNormalText = null!;
    public Label titleProblemText_Sucess = null!;
    public Label titleProblemText_Fail = null!;
    public RectTransform rewardNormalRoot = null!;
    public RectTransform rewardProblemRoot = null!;
    public SceneObject bonusRoot = null!;
    public SceneObject bonusStandIn = null!;
    public DirectorData[] DirectorDatas = [];
    public float NoneBonusNormalRewardItemPositionY;

    Param param = null!;

    /// <summary>There while the prizes are being shown.</summary>
    CancellationTokenSource? directorCancellation;

    UIPuzzleResultBonusListCell[] bonuses = [];
    SimpleTweenSequencePlayer[] charaAnimationPlayers = [];
    ParticleEffect? effect;

    static string Text_Label_Reward => Text(TextIdPuzzleUI.Result_Reward_Label);

    PuzzleFinishResponse Answer => param.FinishResponse;
    bool IsProblem => Answer.PuzzlePass is { IsProblem: true };

    protected override void OnCreate()
    {
        // Inactive ones count too, as the cells are switched off until their turn.
        bonuses = [.. bonusRoot.FindAll<UIPuzzleResultBonusListCell>(inactive: true)];
        charaAnimationPlayers = [.. charaAnimationRoot.FindAll<SimpleTweenSequencePlayer>(inactive: true)];
        IsPlayCancelSE = false;
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        // Comes first, since Answer and IsProblem read it in the calls below.
        this.param = param!;
        titleNormalText.Text = Text_Label_Reward;
        titleProblemText_Sucess.Text = Text_Label_Reward_Success;
        titleProblemText_Fail.Text = Text_Label_Reward_Fail;
        retryButton.Setup(param!.UserPuzzlePass);
        bottomRoot.SetActive(false);
        shieldButton.Owner.SetActive(true);
        // Linked to DestroyToken, so the show also stops with the screen.
        directorCancellation = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        OpenResult(directorCancellation.Token).Forget();
        return null;
    }

    async Task OpenResult(CancellationToken token)
    {
        detailButton.SetActive(false);
        // OfType drops a missing problem reward, leaving an empty list instead of one with null in
        // it.
        SetUpRewards(IsProblem ? [.. new[] { Answer.PuzzleProblemReward?.Reward }.OfType<Reward>()] : [.. Answer.GetPieceRewards()]);
        if (!IsProblem)
            SetUpBonuses();
        SetUpScoreBoard();
        SetUpDecorations();
        SoundEffects.Play(SE_ID.Puzzle_Result_Entry);
        try
        {
            await bandTransition.PlayAsync(0, token: token);
            if (Answer.IsSuccess)
                PlayClearEffect();
            PlayCharaAnimations();
            await ShowRewards(isImmediate: false, token);
            await ShowBonuses(isImmediate: false, token);
            bottomRoot.SetActive(true);
            await sequencePlayer.PlayAsync((int)AnimType.ResultButton, token: token);
            // From here OnEscape may close, and OnTapSkip does nothing.
            directorCancellation = null;
        }
        catch (OperationCanceledException)
        {
            // After a skip OnTapSkip calls EndShow itself; going on here would run it twice.
            return;
        }
        EndShow();
    }

    void EndShow()
    {
        shieldButton.Owner.SetActive(false);
        ShowCollecting();
        StoreReviewUtil.TryRequestInAppReview();
    }

    /// <summary>Whoever is in a hurry sees everything at once.</summary>
    public void OnTapSkip()
    {
        if (directorCancellation is not { } running)
            return;
        // Cleared before the cancel, so a second tap returns above.
        directorCancellation = null;
        running.Cancel();
        bandTransition.Skip();
        if (Answer.IsSuccess)
            PlayClearEffect();
        PlayCharaAnimations();
        // The bonuses are added again from the first one below, so what the cancelled run already
        // added has to go.
        foreach (var item in rewardItems.Where(static item => item.Reward is not null))
            item.BonusReset();
        // DestroyToken, because the show's own token is cancelled by now.
        ShowRewards(isImmediate: true, DestroyToken).Forget();
        ShowBonuses(isImmediate: true, DestroyToken).Forget();
        bottomRoot.SetActive(true);
        sequencePlayer.Play((int)AnimType.ResultButton);
        EndShow();
    }

    void PlayCharaAnimations()
    {
        // May run twice in one show; a player that has a sequence is passed over.
        foreach (var player in charaAnimationPlayers)
            if (player is { Owner.Active: true, PlayingSequnece: null })
                player.CreateSequence(0)?.Loops(Tween.Endless).Pass(TweenPass.Fixed).Unscaled();
    }

    void PlayClearEffect()
    {
        // The show and the skip can both get here, but only one effect is rented; with no manager
        // or nothing to rent the screen goes without.
        if (effect is not null || !EffectManager.IsValid || EffectManager.I.Rent(ClearEffectId) is not { } rented)
            return;
        effect = rented;
        // Parent first: the position and scale below are local to it.
        effect.Transform.SetParent(Transform);
        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        effect.Play();
    }

    /// <summary>However the player leaves, the effect goes back to those that wait.</summary>
    void RetrunClearEffect()
    {
        if (effect.IsAlive() && EffectManager.IsValid)
        {
            effect.Clean();
            // Moved out from under the screen, or it would be destroyed along with it.
            effect.Transform.SetParent(EffectManager.I.CachedTransform);
            effect.Owner.SetActive(false);
            EffectManager.I.Return(effect);
        }
        // Leaves nothing to return for a second call, such as OnDestroy after CloseSelf.
        effect = null;
    }

    /// <summary>What is being collected just now comes forward if this game brings it.</summary>
    void ShowCollecting()
    {
        if (GameUI.I.Top?.ItemCollecting is not { } collecting || Answer.PuzzlePass?.GetMainPuzzlePiece() is not { } piece)
            return;
        // Another target asks the display to close; with nothing being collected or no main piece
        // it is left alone.
        if (!collecting.IsCollectingTarget(piece.RewardType, piece.RewardId))
        {
            collecting.TryClose();
            return;
        }
        collecting.Transform.SetAsLastSibling();
        collecting.ChangePositionAnchor(UIItemCollecting.BesideDialogs);
        // The count is brought up to date in the callback, not before the display is brought
        // forward.
        collecting.ChangeVisible(true, false, () =>
        {
            collecting.IgnoreUpdate = false;
            collecting.UpdateCount();
        });
    }
}

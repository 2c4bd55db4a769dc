/*
 * Loads the mascot's model and sequences, plays them on the model's Director, and passes balloon
 * requests on to the balloon component. Init must run first; model and sequences arrive
 * independently, and PlayAnimation waits until both are there. A newer PlayAnimation cancels one
 * that still waits, so the latest request wins. Auto play is different: a tween moves the
 * Director's time by hand. After Finish no new animation starts until Init is called again.
 */
using Mewkin2.Net;
using Sequence = Vorneth.Sequences.Sequence;

namespace Mewkin2.Puzzle;

/// <summary>The cat beside the board. It cheers, counts along, and never gets in the way.</summary>
public sealed partial class CanvasUIPuzzleHeaderMewkin : CanvasUIBase
{
    const int MascotId = 100;

    /// <summary>
    /// The types that PlayAnimation still accepts while IsProblemLock is set.
    /// </summary>
    static readonly AnimationType[] problemAnimationTypes =
    [
        AnimationType.ProblemCount_3, AnimationType.ProblemCount_3_loop, AnimationType.ProblemCount_2, AnimationType.ProblemCount_1,
        AnimationType.ProblemCount_0, AnimationType.ProblemCount_0_loop, AnimationType.ProblemClear, AnimationType.ProblemClearLoop,
    ];

    public UIMewkinManekin mewkinCaptureImage = null!;
    public CanvasUIPuzzleHeaderMewkinBalloon balloon = null!;

    /// <summary>
    /// One slot per path, indexed by AnimationType. A null slot is not loaded yet or failed to
    /// load.
    /// </summary>
    readonly Sequence?[] mewkinSequenceList = new Sequence?[AnimationPath.Length];
    ManekinMewkin? manekin;
    bool isPrepare;
    /// <summary>
    /// animCancelToken is set only while a PlayAnimation call waits for model and sequences.
    /// </summary>
    CancellationTokenSource? animCancelToken, showBalloonCts, showMessageBalloonCts;
    AnimationType currentType = AnimationType.Wait;
    /// <summary>
    /// Not null while auto play drives the Director; StopAnimation clears it.
    /// </summary>
    Tween? autoTween;
    ThresholdTable? linkAnimationTypes;

    /// <summary>The game is over for it.</summary>
    public bool IsFinish { get; private set; }

    /// <summary>From the last steps on it has eyes for nothing else.</summary>
    public bool IsProblemLock { get; set; }

    public async Task Init(CancellationToken token)
    {
        if (IsFinish)
        {
            IsFinish = false;
            manekin.OrNull()?.Director?.Stop();
        }
        (currentType, IsProblemLock) = (AnimationType.Wait, false);
        SetActive(false);
        // A living model is kept for the next game, so neither it nor the sequences are requested
        // again.
        if (manekin.IsAlive())
            return;
        mewkinCaptureImage.Setup(new UIMewkinManekin.Param { CharaId = MascotId, SkinId = MascotId, OnEndCreateManekin = Receive });
        await PrepareAnimation(token);
    }

    void Receive(ManekinMewkin made)
    {
        manekin = made;
        // The model may come before the loading ends, and then only some sequences are in the
        // list. PrepareAnimation calls Prepare again afterwards, so whichever comes last hands
        // over the full list.
        made.Director?.Prepare([.. mewkinSequenceList.OfType<Sequence>()]);
    }

    /// <summary>What can't be loaded is left out; the cat then keeps still.</summary>
    async Task PrepareAnimation(CancellationToken token)
    {
        // The token ends only this wait. Loads under way go on and still fill their slots, but
        // isPrepare then stays false.
        await Task.WhenAll(AnimationPath.Select((_, index) => Load(index))).WaitAsync(token);
        manekin.OrNull()?.Director?.Prepare([.. mewkinSequenceList.OfType<Sequence>()]);
        isPrepare = true;
    }

    async Task Load(int index)
    {
        // Filled slots are kept when preparing again; slots that failed are tried once more.
        if (mewkinSequenceList[index] is not null)
            return;
        try
        {
            mewkinSequenceList[index] = await AssetBundleResources.LoadAsync<Sequence>(AnimationPath[index]);
        }
        catch (Exception error)
        {
            Faults.Report(error, this, AnimationPath[index]);
        }
    }

    public async Task PlayAnimation(AnimationType type, bool isLoop, bool changeLoop, AnimationType loopType)
    {
        // Three cases are refused: the game is finished, the lock is on and the type is not a
        // problem type, or Wait is asked for while Wait already plays. The last needs autoTween to
        // be null, because auto play leaves currentType alone and Wait must be able to replace it.
        if (IsFinish || IsProblemLock && !problemAnimationTypes.Contains(type)
            || currentType == AnimationType.Wait && type == AnimationType.Wait && manekin is { Director.IsPlaying: true }
                && autoTween is null)
            return;
        // Set before any waiting, so that PlayLinkAnimation compares with what was last asked for,
        // not with what already plays.
        currentType = type;
        StopAnimation();
        var mine = animCancelToken = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        if (!manekin.IsAlive() || !isPrepare)
            await Wait.Until(() => manekin.IsAlive() && isPrepare, mine.Token);
        animCancelToken = null;
        if (manekin!.Director is not { } director || mewkinSequenceList[(int)type] is not { } sequence)
            return;
        // Auto play and a held ending both leave the speed at 0.
        director.Speed = 1f;
        // With isLoop, loopType and changeLoop are ignored. Otherwise the sequence leads into
        // loopType, and the callback sets speed 0 when changeLoop is false, which holds the pose.
        // If the loop wasn't loaded, the sequence plays just once.
        if (isLoop)
            director.Play(sequence, Vorneth.Sequences.PlayerMode.Loop);
        else if (mewkinSequenceList[(int)loopType] is { } loop)
            manekin.StartAndLoopSequence(sequence, loop, () => director.Speed = changeLoop ? 1f : 0f);
        else
            director.Play(sequence);
    }

    public void PlayLinkAnimation(int connectCount, PuzzlePiece piece)
    {
        if (IsFinish)
            return;
        if (!piece.IsItem)
        {
            // Link01 leads into LinkLoop by itself, so a growing group of ordinary pieces doesn't
            // start it again.
            if (currentType is not (AnimationType.Link01 or AnimationType.LinkLoop))
                PlayAnimation(AnimationType.Link01, isLoop: false, changeLoop: true, AnimationType.LinkLoop).Forget();
            return;
        }
        var steps = Data.PuzzleConfig.LinkRatingEffectPieceCount;
        // Built on first use and then kept, so the config's steps are read only once. When Find
        // gives nothing, the type falls back to 0, which is Wait.
        linkAnimationTypes ??= new ThresholdTable(
            (steps[1], (int)AnimationType.Link01),
            (steps[3], (int)AnimationType.Link02),
            (ThresholdTable.Beyond, (int)AnimationType.Link03));
        var type = (AnimationType)(linkAnimationTypes.Find(connectCount) ?? 0);
        if (type != currentType)
            PlayAnimation(type, isLoop: true, changeLoop: false, AnimationType.Wait).Forget();
    }

    /// <summary>It moves at its own pace while the game hurries.</summary>
    public void PlayAutoAnimation()
    {
        if (IsFinish || autoTween is not null || manekin.OrNull()?.Director is not { } director
            || mewkinSequenceList[(int)AnimationType.Auto] is not { } sequence)
            return;
        director.Play(sequence, Vorneth.Sequences.PlayerMode.Loop);
        (director.Speed, director.Time) = (0f, 0f);
        // The Director stands at speed 0 and the tween sets its time. Duration is both the end
        // value and the length of the tween, so the sequence runs at normal pace whatever the time
        // scale is.
        autoTween = Tweens.FromTo(0f, sequence.Duration, sequence.Duration, time => director.Time = time).Ease(Ease.Linear)
            .Loops(Tween.Endless).Pass(TweenPass.Fixed).Unscaled().EndWith(this);
    }

    public void StopAnimation()
    {
        // Ends a waiting request and the auto tween, but doesn't stop the Director itself.
        animCancelToken?.Cancel();
        autoTween?.Kill();
        (animCancelToken, autoTween) = (null, null);
    }

    public Task ShowBalloon(Param param) => balloon.ShowBalloon(param, Renew(ref showBalloonCts));
    public Task ShowMessageBalloon(string message) => balloon.ShowMessageBalloon(message, Renew(ref showMessageBalloonCts));

    /// <summary>
    /// Cancels the former request in the slot and opens a new one. Each kind of balloon has its own
    /// slot, so a message doesn't cancel a waiting group or step balloon.
    /// </summary>
    static CancellationToken Renew(ref CancellationTokenSource? slot)
    {
        slot?.Cancel();
        return (slot = new CancellationTokenSource()).Token;
    }

    public void HideBalloon(bool isImmediate) => balloon.HideBalloon(isImmediate);
    public void Clear() => HideBalloon(isImmediate: false);
    public void SetActive(bool active) => Owner.SetActive(active);
    public void Finish() => IsFinish = true;

    protected override void OnDestroy()
    {
        if (manekin.IsAlive() && ServiceLocator<ICharaManager>.Instance is { } characters)
            characters.RemoveManekinModel(manekin);
    }
}

using Mewkin2.Net;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// Leads the player through lessons, one at a time. The main ones follow each other until the server says that they are
/// over; a feature's own one plays when the player first comes to it, and the device remembers that it did.
/// </summary>
[FrameOrder(ManagerOrder.Lessons)]
public sealed partial class TutorialManager : Singleton<TutorialManager>, ITutorials, IStateMachineInstanceProvider
{
    public enum TutorialType
    {
        Main = 0,
        Feature = 1,
    }

    /// <summary>How lessons name a Mewkin.</summary>
    public enum CharaSelectType
    {
        NPC = 0,
        Chara = 1,
        PlayerCharaId = 2,

        /// <summary>The builder of the open building screen.</summary>
        Daiku = 3,
    }

    const string Prefix_Tutorial = "tutorial/", Path_Setting = "tutorial/setting";

    /// <summary>Where a lesson lies.</summary>
    public static string PathOf(string name) => Prefix_Tutorial + name;

    /// <summary>Seconds in which the last thing that the lesson showed is seen.</summary>
    const float EndDelay = 0.5f;

    static readonly int[] sounds = [SE_ID.UI_TalkTap, SE_ID.UI_Message_Text, SE_ID.Tutorial_Open_DecoWasteland];

    /// <param name="Feature">The key of a feature's lesson.</param>
    /// <param name="Main">The record of a main one.</param>
    /// <param name="OnComplete">Called once, however the lesson ends.</param>
    sealed record Lesson(TutorialType Type, string Path, int? Feature, Tutorial? Main, Action? OnComplete)
    {
        /// <summary>It was offered in the midst of another one, which gives way to it.</summary>
        public bool CutsShort { get; init; }
    }

    /// <summary>How a button grows into view when what it stands for becomes available.</summary>
    public Curve? featureUnlockAnimationCurve;

    readonly Queue<Lesson> waiting = [];
    Lesson? current;
    StateMachineEvaluator? evaluator;
    bool isTurning;

    /// <summary>The player hasn't finished the main lessons, whether or not one is on right now.</summary>
    public bool IsTutorial => ServerDataManager.IsValid && ServerDataManager.I.User is { IsTutorialEnd: false };

    public bool IsFeatureTutorial => current is { Type: TutorialType.Feature };
    public bool IsAwaitingPlayer => IsFeatureTutorial && UI is { IsAwaitingPlayer: true };
    public bool IsHoldingPlayer => IsTutorial || IsFeatureTutorial && UI is not { RaycastTarget: false, IsShowMessageBalloon: false };
    public TutorialType? CurrenType => current?.Type;
    public int? CurrentFeatureType => current?.Feature;
    public TutorialUI? UI => ui.OrNull();
    public bool IsShowingGesture => UI is { IsPlayTweenSequence: true };
    public TutorialSetting? Setting { get; private set; }
    public Curve? FeatureUnlockAnimationCurve => featureUnlockAnimationCurve;
    public Blackboard? Blackboard => evaluator?.Blackboard;
    public TutorialStateMachine? stateMachine => evaluator?.StateMachine as TutorialStateMachine;

    /// <summary>What the lesson has changed in the game, and takes back at its end.</summary>
    public LessonHolds Holds { get; } = new();

    TutorialUI? ui;

    protected override void Init()
    {
        ServiceLocator<ITutorials>.Provide(this);
        Marker.RegisterEarly();
    }

    protected override void OnRelease()
    {
        Stop();
        // It belongs to the system's screens, which stay.
        CloseOverlay().Forget();
    }

    public void Set(int tutorialId) => Set(ServerDataManager.I.Tutorial.Get(tutorialId));

    /// <summary>Plays a main lesson.</summary>
    public void Set(Tutorial? tutorial)
    {
        if (tutorial is not null && current?.Main != tutorial && waiting.All(lesson => lesson.Main != tutorial))
            Play(new Lesson(TutorialType.Main, PathOf(tutorial.AssetId), null, tutorial, null));
    }

    void Play(Lesson lesson)
    {
        waiting.Enqueue(lesson with { CutsShort = !isTurning });
        TakeTurns().Forget();
    }

    /// <summary>One lesson begins or ends at a time; what is offered meanwhile waits for its turn.</summary>
    async Task TakeTurns()
    {
        if (isTurning)
            return;
        isTurning = true;
        try
        {
            while (waiting.TryPeek(out var next) && (current is null || next.CutsShort && IsFeatureTutorial))
            {
                if (current is not null)
                    await Finish(isAbort: true);
                else
                    await Begin(waiting.Dequeue());
            }
        }
        finally
        {
            isTurning = false;
        }
    }

    async Task Begin(Lesson lesson)
    {
        current = lesson;
        using (CommonUI.KeepTouchesOff())
        {
            if (await Load(lesson) is not { } machine)
            {
                GiveUp(lesson);
                await Finish(isAbort: true);
                return;
            }
            try
            {
                evaluator = new StateMachineEvaluator(machine, new Context(new Blackboard(), new Random(), new Events()));
                return;
            }
            catch (ScriptException error)
            {
                Faults.Report($"a lesson can't begin: {error}");
                GiveUp(lesson);
            }
        }
        await Finish(isAbort: true);
    }

    /// <summary>It would break each time. One that only made room for another comes again.</summary>
    void GiveUp(Lesson lesson)
    {
        if (lesson.Feature is { } feature)
            broken.Add(feature);
    }

    /// <summary>
    /// The way on leads through the main lessons, so the player may try again. Without a feature's lesson nothing is lost.
    /// </summary>
    async Task<TutorialStateMachine?> Load(Lesson lesson)
    {
        while (true)
        {
            try
            {
                await PreloadResource();
                var machine = await ServiceLocator<IContentLoader>.Instance.LoadAsync<TutorialStateMachine>(lesson.Path);
                await OpenOverlay();
                return machine;
            }
            catch (Exception error) when (this.IsAlive() && error is not OperationCanceledException)
            {
                Faults.Warn($"the lesson {lesson.Path} can't be loaded: {error.Message}");
                if (lesson.Type == TutorialType.Feature)
                    return null;
                await CommonUI.I.AskForRetry(error);
            }
        }
    }

    /// <summary>What lessons lay over the game.</summary>
    public async Task<TutorialUI> OpenOverlay() => ui = await CommonUI.I.OpenTutorial();

    public async Task PreloadResource()
    {
        Setting ??= await ServiceLocator<IContentLoader>.Instance.LoadAsync<TutorialSetting>(Path_Setting);
        UIEffects.Preload(EffectId.UnlockEffect);
        if (ServiceLocator<ISoundEffects>.Instance is { } effects)
            await Task.WhenAll(sounds.Where(sound => !effects.IsLoaded(sound)).Select(effects.Preload));
    }

    // Before the overlay forgets what the player has tapped.
    protected override void OnLateUpdate()
    {
        if (evaluator is not null && !isTurning)
            Tick();
        ApplyLocks();
    }

    void Tick()
    {
        var isBroken = false;
        try
        {
            if (!evaluator!.Tick())
                return;
        }
        catch (ScriptException error)
        {
            Faults.Report($"a lesson broke off: {error}");
            GiveUp(current!);
            isBroken = true;
        }
        EndTutorial(null, isBroken).Forget();
    }

    /// <summary>Ends the lesson that is on.</summary>
    /// <param name="onComplete">Called when that is done.</param>
    /// <param name="isAbort">The player hasn't seen all of it; a feature's lesson comes again another time.</param>
    public async Task EndTutorial(Action? onComplete, bool isAbort)
    {
        if (!isTurning && current is not null)
        {
            isTurning = true;
            try
            {
                await Finish(isAbort);
            }
            finally
            {
                isTurning = false;
            }
        }
        onComplete?.Invoke();
        await TakeTurns();
    }

    async Task Finish(bool isAbort)
    {
        var ended = current!;
        try
        {
            using var hold = CommonUI.KeepTouchesOff();
            Stop();
            if (ui is not null)
                await Wait.Seconds(EndDelay, DestroyToken);
            await CloseOverlay();
            if (ended.Main is { } main)
                await Complete(main);
            else if (!isAbort)
                ReadFeatureTutorial(ended.Feature!.Value);
        }
        finally
        {
            current = null;
        }
        if (ended.Main is not null)
            GoOn();
        ended.OnComplete?.Invoke();
        // A level or news may have waited for the end of it.
        if (ended.Main is null && GameManager.IsValid)
            GameManager.I.TryShowFieldPopup().Forget();
    }

    /// <summary>Whatever the lesson has locked, hidden or taken for itself is the player's again.</summary>
    void Stop()
    {
        evaluator?.Dispose();
        evaluator = null;
        ClearTempFeatureLock();
        ResetHideMarkers();
        ResetDisableButtonMarkers();
        ResetReserveNextPosition();
        Holds.Clear();
    }

    async Task CloseOverlay()
    {
        var closing = ui.OrNull();
        ui = null;
        if (closing is not null)
            await closing.Close();
    }

    /// <summary>The server names the next lesson. Whom it refuses goes on without any until the game begins anew.</summary>
    static async Task Complete(Tutorial main)
    {
        try
        {
            var answer = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                new TutorialCompleteApi { Param = { TutorialId = main.Id } }, isSheild: true);
            I.ShowUnlocked(answer?.UserStorage?.UserUnlockedGameFeature ?? []);
        }
        catch (Exception error) when (IsValid && error is not OperationCanceledException)
        {
            Faults.Warn($"the lesson {main.Id} isn't finished for the server: {error.Message}");
            ServerDataManager.I.User!.IsTutorialEnd = true;
            UserUnlockedGameFeature[] all =
            [
                .. Enum.GetValues<GameFeature>().Select(static feature => new UserUnlockedGameFeature { GameFeature = (int)feature }),
            ];
            ServerDataManager.I.UserUnlockedGameFeature.Save(all);
            I.ShowUnlocked(all);
        }
    }

    /// <summary>To the next main lesson, or to the island as it is without any.</summary>
    void GoOn()
    {
        if (IsTutorial && GameManager.IsValid)
            GameManager.I.LeadOn();
        else if (IsTutorial)
            Set(ServerDataManager.I.User!.CurrentTutorialId);
        else
            LetThePlayerGo();
        LockFeature();
    }

    void LetThePlayerGo()
    {
        RemoveLockTapFacility(null);
        if (GameUI.IsValid && GameUI.I.Top.OrNull() is { } top)
        {
            top.VisibleAnchor = TransitionAnchor.All;
            top.ChangeVisible(TransitionAnchor.All);
            top.UpdateBanner();
        }
        if (!GameManager.IsValid)
            return;
        GameManager.I.IsForceShowLoginBonus = true;
        GameManager.I.TryShowFieldPopup().Forget();
    }

    public IEnumerable<StateMachineInstance> GetInstances()
    {
        if (evaluator is not null)
            yield return new StateMachineInstance(evaluator, evaluator.StateMachine);
    }
}

/// <summary>Values that all lessons share.</summary>
public sealed class TutorialSetting : DataAsset
{
    /// <summary>How much brighter a piece of the puzzle gets, by seconds; it begins anew at the end.</summary>
    public Curve? PuzzleFlashCurve;
}

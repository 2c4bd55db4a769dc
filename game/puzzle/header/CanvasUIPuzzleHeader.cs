/*
 * Holds the controls and displays around the board and decides which of them can be seen and used.
 * Init keeps the start response, resets the header by its ticket and then waits for the mascot.
 * Two switches govern a button: SetButtonEnable turns it on or off, and a lock in
 * buttonForceDisable makes it ignore that until unlocked. SetEnable goes over all button types and
 * covers at once, so exceptions must be made after it. The work itself is handed to the reward,
 * mascot, skill and other components.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2.Puzzle;

/// <summary>All that stands around the board. Whoever wants something of it asks here.</summary>
public sealed partial class CanvasUIPuzzleHeader : CanvasUIBase
{
    /// <summary>
    /// The numbers index btnList and buttonForceDisable, and Max is the count. SkillA to SkillC
    /// must stay in a row, since the distance from SkillA is the skill's index.
    /// </summary>
    public enum ButtonType
    {
        Auto = 0,
        Retry = 1,
        SkillA = 2,
        SkillB = 3,
        SkillC = 4,
        Etc = 5,
        Cancel = 6,
        Rewawrd = 7,
        RewawrdProblem = 8,
        Max = 9,
    }

    /// <summary>What lies darkened while the header can't be used.</summary>
    public enum EnableObjectType
    {
        Reward = 0,
        RewardProblem = 1,
        MsgBalloon = 2,
        MsgAlertBalloon = 3,
        Max = 4,
    }

    public UITransitionBase rootTransition = null!;
    public CanvasUIPuzzleHeaderReward reward = null!;
    public CanvasUIPuzzleHeaderAutoPlay autoPlay = null!;
    public CanvasUIPuzzleHeaderMewkin mewkin = null!;
    public CanvasUIPuzzleHeaderRetryButton retryButton = null!;
    public CanvasUIPuzzleHeaderSkill skill = null!;
    public CanvasUIPuzzleHeaderEtc etc = null!;

    /// <summary>By <see cref="ButtonType"/>.</summary>
    public Button[] btnList = [];

    /// <summary>By <see cref="EnableObjectType"/>.</summary>
    public Image[] disableImageList = [];

    /// <summary>Active while the header takes no taps. It has no size: the buttons refuse by themselves.</summary>
    public SceneObject blockObj = null!;

    readonly bool[] buttonForceDisable = new bool[(int)ButtonType.Max];
    PuzzleStartResponse? puzzleData;

    public CanvasUIPuzzleHeaderReward Reward => reward;
    public CanvasUIPuzzleHeaderEtc Etc => etc;

    /// <summary>It still gets ready for the game.</summary>
    public bool IsInit { get; private set; }

    static UIManager UI => UIManager.I;
    /// <summary>
    /// Null until Init, so until then IsProblem is false and the buttons stand as for a normal
    /// game.
    /// </summary>
    PuzzlePass? Ticket => puzzleData?.PuzzlePass;
    bool IsProblem => Ticket is { IsProblem: true };

    protected override void OnStart()
    {
        // Has to be read before any darkening, since ResetObjectDisabledColor restores from this
        // list.
        disableImageColorList = [.. disableImageList.Select(static image => image.Color)];
        // If Init came first, the header is already set up for its ticket.
        if (puzzleData is null)
            ResetHeader();
    }

    public async Task Init(PuzzleStartResponse data)
    {
        IsInit = true;
        try
        {
            puzzleData = data;
            // Needs puzzleData to be set, as the ticket chooses the buttons.
            ResetHeader();
            reward.Init(data);
            await mewkin.Init(DestroyToken);
        }
        finally
        {
            // Reached also when loading fails or is cancelled, so the flag can't stay set.
            IsInit = false;
        }
    }

    /// <summary>Each kind of ticket has its own buttons.</summary>
    public void ResetHeader()
    {
        reward.Clear();
        HideMewkinBalloon(isImmediate: false);
        for (var type = ButtonType.Auto; type < ButtonType.Max; type++)
        {
            // Unlocked first, because SetButtonEnable ignores a locked button.
            SetButtonForceDisableUnlock(type);
            SetButtonEnable(true, type);
        }
        skill.Init();
        if (Ticket is not null)
            etc.Init(Ticket);
        ResetButtonDisabledColor();
        SetButtonVisible(ButtonType.Auto, !IsProblem);
        SetButtonVisible(ButtonType.Retry, IsProblem);
        SetSkillButtonVisible(!IsProblem);
        SetButtonVisible(ButtonType.Etc, true);
        SetButtonVisible(ButtonType.Cancel, IsProblem);
        if (!IsProblem || puzzleData!.ForProblem is not { } problem)
            return;
        SetRetryCount(problem.RetryCount, problem.RubyForRetry);
        // Keeps Retry off through later SetEnable(true) calls, until SetButtonForceDisableUnlock
        // is called for it.
        SetButtonForceDisable(ButtonType.Retry);
    }

    public void SetEnable(bool enable)
    {
        for (var type = ButtonType.Auto; type < ButtonType.Max; type++)
            SetButtonEnable(enable, type);
        for (var type = EnableObjectType.Reward; type < EnableObjectType.Max; type++)
            SetObjectEnable(enable, type);
        if (enable)
            CheckUseSkill();
        else
            skill.ReleaseHintMessage();
        blockObj.SetActiveCheck(!enable);
    }

    static bool IsSkill(ButtonType type) => type is ButtonType.SkillA or ButtonType.SkillB or ButtonType.SkillC;

    public void SetButtonEnable(bool enable, ButtonType type)
    {
        if (buttonForceDisable[(int)type])
            return;
        // Skills are switched by index in their own component, SkillC being 4 - 2 = 2; the others
        // directly on the button.
        if (IsSkill(type))
            skill.SetEnable(type - ButtonType.SkillA, enable);
        else
            btnList[(int)type].Interactable = enable;
    }

    public void SetButtonVisible(ButtonType type, bool visible)
    {
        // The cast turns a negative number into a huge one, so one comparison rejects both ends:
        // -1 becomes 4294967295.
        if ((uint)type < (uint)btnList.Length)
            btnList[(int)type].Owner.SetActiveCheck(visible);
    }

    public void SetSkillButtonVisible(bool visible)
    {
        for (var type = ButtonType.SkillA; type <= ButtonType.SkillC; type++)
            SetButtonVisible(type, visible);
    }

    public void SetButtonForceDisable(ButtonType type)
    {
        // Turned off before the lock is set, because afterwards this call would have no effect.
        SetButtonEnable(false, type);
        buttonForceDisable[(int)type] = true;
    }

    public void SetButtonForceDisableUnlock(ButtonType type) => buttonForceDisable[(int)type] = false;
    /// <summary>
    /// The image is the dark cover, so enabling means hiding it.
    /// </summary>
    public void SetObjectEnable(bool enable, EnableObjectType type) => disableImageList[(int)type].Owner.SetActiveCheck(!enable);
    public void Show(Action? onComplete) => rootTransition.Show(() => onComplete?.Invoke());
    public void Hide(Action? onComplete) => rootTransition.Hide(() => onComplete?.Invoke());
    public void SetRetryCount(int retryCount, int rubyCost) => retryButton.Setup(retryCount, rubyCost);

    public void ShowAutoPlay()
    {
        autoPlay.Show();
        SetEnable(false);
        // Comes after SetEnable(false), which covers the rewards too, so that they stay bright
        // during automatic play.
        SetObjectEnable(true, EnableObjectType.Reward);
        mewkin.PlayAutoAnimation();
    }

    public void HideAutoPlay()
    {
        autoPlay.Hide();
        SetEnable(true);
    }

    // The server's missions have their own place by now.
    public void ResetRecommend() { }
    public void ReloadRecommendRecipe() { }
    public void PlayUseTicketAnimation(Action? onComplete) { }
    public void ShowMission() { }
    public void SetMissionCompleteAction(Action? onComplete) { }
    public void ChangeMissionState(int count, PuzzlePiece? piece) { }
}

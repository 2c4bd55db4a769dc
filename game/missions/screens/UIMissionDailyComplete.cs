using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The day's track: a flower walks one step for every reward that was taken, and a box waits at its end.</summary>
public sealed class UIMissionDailyComplete : Component
{
    public UIMissionDailyDot[] dots = [];
    public Sprite treasureBoxSprite_Normal = null!, treasureBoxSprite_Received = null!;
    public float showDialogWaitTime = 0.4f, showCompleteDialogWaitTime = 0.7f, stampAnimDuration = 0.4f;

    /// <summary>What walks.</summary>
    public RectTransform hanaRT = null!;

    public SceneObject achivedMewkin = null!;

    /// <summary>Its sequence n leads to step n.</summary>
    public SimpleTweenSequencePlayer hanaSequencePlayer = null!;

    public CanvasGroup hana_InProgress = null!, hana_Achieved = null!;
    public Image? mewkinImage_Achieved01, mewkinImage_Achieved02;
    public Label progressCountText = null!, completeCountText = null!;
    public UIMissionItem missionItem = null!;
    public SceneObject baloonBlackObj = null!;
    public Image treasureBox = null!;
    public SceneObject stamp = null!;
    public Transform stampEffectRoot = null!;

    /// <summary>When the day ends of which the track tells.</summary>
    DateTime endAt;

    int currentProgress;
    bool checkDot;

    /// <summary>The box has been opened. Rewards of other kinds, which may be taken after that, don't open it once more.</summary>
    bool isCelebrated;

    static UserDailyMissionSummary? Summary
        => ServerDataManager.I.UserDailyMissionSummary is { Status: not UserMissionStatus.NotInProgress } summary ? summary : null;

    protected override void OnStart()
    {
        if (Summary is { } summary)
            ShowDay(summary);
        else
            Owner.SetActive(false);
    }

    void ShowDay(UserDailyMissionSummary summary)
    {
        (endAt, currentProgress, isCelebrated) = (summary.EndAt, summary.ReceivedCount, false);
        // Out of sight, it can't walk back to the start.
        hanaRT.Owner.SetActive(true);
        WalkTo(currentProgress, null);
        hanaSequencePlayer.Skip();
        CheckDots();
        var isComplete = currentProgress == summary.CompleteCount;
        (hana_InProgress.Alpha, hana_Achieved.Alpha) = isComplete ? (0f, 1f) : (1f, 0f);
        (progressCountText.Text, completeCountText.Text) = (currentProgress.ToString(), summary.CompleteCount.ToString());
        ShowFigure(isComplete);
        ShowBonus(isComplete);
    }

    void WalkTo(int step, Action? onEnd)
        => hanaSequencePlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = step, onEnd = onEnd });

    void ShowFigure(bool isComplete)
    {
        hanaRT.Owner.SetActive(!isComplete);
        achivedMewkin.SetActive(isComplete);
        stamp.SetActive(isComplete);
    }

    void ShowBonus(bool isComplete)
    {
        if (Summary?.Rewards is [var bonus, ..])
            missionItem.Setup(bonus, Summary.Status);
        baloonBlackObj.SetActive(isComplete);
        treasureBox.Sprite = isComplete ? treasureBoxSprite_Received : treasureBoxSprite_Normal;
    }

    protected override void OnUpdate()
    {
        // The list may stay open until the next day.
        if (Summary is { } summary && summary.EndAt != endAt)
            ShowDay(summary);
        if (checkDot)
            CheckDots();
    }

    void CheckDots()
    {
        foreach (var dot in dots)
            dot.CheckDot(hanaRT.AnchoredPosition.X);
    }

    /// <summary>Step by step, as far as rewards were taken.</summary>
    public async Task UpdateProgress(int progress)
    {
        progressCountText.Text = progress.ToString();
        checkDot = true;
        for (var step = currentProgress + 1; step <= progress && step < hanaSequencePlayer.list.Length; step++)
        {
            SoundEffects.Play(SE_ID.DailyMission_Cleared_Move);
            await Wait.For(done => WalkTo(step, done), DestroyToken);
        }
        checkDot = false;
        CheckDots();
        await Wait.Seconds(showDialogWaitTime, DestroyToken);
        currentProgress = progress;
    }

    /// <summary>Everything is done: the box opens.</summary>
    public async Task CompleteCheck()
    {
        if (Summary is not { } summary || currentProgress != summary.CompleteCount || isCelebrated)
            return;
        isCelebrated = true;
        EffectPlay effect = default;
        try
        {
            using (CommonUI.KeepTouchesOff())
            {
                VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
                SoundEffects.Play(SE_ID.DailyMission_Complete);
                if (EffectManager.IsValid && EffectManager.I.IsLoaded(EffectId.Mission_DailyComplete_Stamp))
                    effect = new EffectPlay(EffectManager.I.PlayOneShotForUI(
                        EffectId.Mission_DailyComplete_Stamp, stampEffectRoot, default, isWorld: false));
                await Wait.Seconds(stampAnimDuration, DestroyToken);
                (hana_InProgress.Alpha, hana_Achieved.Alpha) = (0f, 1f);
                ShowFigure(isComplete: true);
                ShowBonus(isComplete: true);
                await Wait.Seconds(showCompleteDialogWaitTime, DestroyToken);
            }
            if (summary.Rewards is [var bonus, ..])
                await GameUI.I.Stacker.OpenAndWait<UIMissionRewardDialog>(
                    UIMissionRewardDialog.AssetPath, UIMissionRewardDialog.Param.Create(bonus));
        }
        finally
        {
            effect.Stop();
        }
    }

    protected override void OnDisable()
    {
        if (mewkinImage_Achieved01.IsAlive())
            mewkinImage_Achieved01.Color = Constant.ColorWhite;
        if (mewkinImage_Achieved02.IsAlive())
            mewkinImage_Achieved02.Color = Constant.ColorBlackAlphaZero;
    }
}

/// <summary>A step of the track.</summary>
public sealed class UIMissionDailyDot : Component
{
    public Image dotImage = null!;
    public Sprite defaultDot = null!, clearDot = null!;

    /// <param name="mewkinPos">How far along the track the flower is.</param>
    public void CheckDot(float mewkinPos)
    {
        var own = Owner.RectTransform;
        dotImage.Sprite = mewkinPos >= own.AnchoredPosition.X - own.Size.X / 2f ? clearDot : defaultDot;
    }
}

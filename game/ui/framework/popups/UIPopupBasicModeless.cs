/*
 * Shows one piece of news at a time and moves on through NextParam while the banner stays open.
 * Opening and each later change go through UpdateDisplay, which must also undo what the previous
 * news left on show. OnUpdate times the changes, while the countdown in the base class closes the
 * banner. A bar first waits, then counts up with a looping sound that OnEscape has to end.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A banner with a message, a picture beside it and a bar that counts up. It may go on with the next piece of news.</summary>
public sealed partial class UIPopupBasicModeless : UIPopupModeless
{
    public Label message = null!, progressNumber = null!;
    public Transform leftContentRoot = null!;
    public SceneObject progressBarBack = null!;
    public SlicedImageFillHorizon progressBarNormal = null!;

    /// <summary>Shines behind it.</summary>
    public SceneObject effectObject = null!;

    public SceneObject badgeClear = null!;
    public Image background = null!;
    public Button touchArea = null!;
    public SceneObject? missionItem;

    /// <summary>Tells what comes without a picture of its own.</summary>
    public SceneObject? teller;

    public UIMissionContentPartsBase?[] contentParts = [];

    /// <summary>Seconds until the banner's own sound.</summary>
    public float PlayPopupSEDelayTime = 4.5f;

    Param? param;
    UIPopupBasicModelessLeftContentBase? leftContent;
    SceneObject? badge;
    /// <summary>
    /// The wait before the bar moves; gauge is the count that follows it.
    /// </summary>
    TweenSequence? progress;
    Tween? gauge;
    AudioHandler? gaugeSound;
    float changeParamTimer;

    protected override void OnCreate() => message.Text = "";

    /// <summary>
    /// News that names a mission is refused unless the server data holds that mission; an empty id
    /// needs none.
    /// </summary>
    public override bool CanOpen(DefaultParam param)
        => param is Param { UserMissionId: var mission } && (mission == "" || ServerDataManager.I.UserMission.TryGet(mission, out _));

    protected override void OnOpen(DefaultParam param)
    {
        // Starts the closing countdown, which later news does not restart: with 2.5 seconds in all
        // and a change after 1, the next news has about 1.5 left.
        base.OnOpen(param);
        changeParamTimer = 0f;
        SoundEffects.Play(SE_ID.UI_Popup, PlayPopupSEDelayTime);
        UpdateDisplay((Param)param);
    }

    void UpdateDisplay(Param news)
    {
        // Set first, because a running count compares its bar with this one before it draws.
        param = news;
        message.Text = news.Message;
        effectObject.SetActiveCheck(news.IsEffectEnable);
        (background.Color, touchArea.Interactable) = (news.BackColor, news.OnClick is not null);
        ChangeLeftContent(news);
        ChangeBadge(news);
        ShowProgress(news.ProgressBarParam);
        ShowMission(news);
    }

    void ChangeLeftContent(Param news)
    {
        leftContent.OrNull()?.Close();
        leftContent = news.LeftContent?.Instantiate<UIPopupBasicModelessLeftContentBase>(leftContentRoot);
        leftContent?.Open(news.leftContentParam);
    }

    void ChangeBadge(Param news)
    {
        // Hidden before the field changes, since the old badge can't be reached through it
        // afterwards.
        badge.SetActiveCheck(false);
        badge = news.BadgeType == BadgeType.Clear ? badgeClear : null;
        if (badge is null)
            return;
        SoundEffects.Play(SE_ID.UI_Popup_Achievement);
        badge.SetActiveCheck(true);
        if (news.IsBadgeAnimation)
            badge.Get<UITransitionBase>()?.Show();
    }

    void ShowProgress(ProgressBarParam? bar)
    {
        // Kills a count still waiting from earlier news, so that it can't start during this one.
        progress?.Kill();
        progress = null;
        progressBarBack.SetActiveCheck(bar is not null);
        if (bar is null)
            return;
        Draw(bar);
        if (bar.IsAnimation)
            progress = new TweenSequence().Interval(ProgressBarParam.ProgressAnimationStartWait).Call(() => CountUp(bar)).EndWith(this);
    }

    void Draw(ProgressBarParam bar) => (progressBarNormal.FillAmount, progressNumber.Text) = (bar.FillAmount, bar.Text);

    void CountUp(ProgressBarParam bar)
    {
        StopGauge();
        if (SoundManager.IsValid)
            gaugeSound = SoundManager.I.SE.Play(SE_ID.UI_GaugeUp, AudioSEController.DefaultOption with { isLoop = true });
        // The time grows with the distance: from 3 to 5 of 10 is 20 percent at 0.025 seconds each,
        // so 0.5 seconds, and halfway the bar reads 4/10.
        gauge = Tweens.FromTo(0f, 1f, bar.Duration, t =>
        {
            bar.UpdateParam(t);
            // By now the banner may tell something else.
            if (param?.ProgressBarParam == bar)
                Draw(bar);
        }).OnComplete(StopGauge).EndWith(this);
    }

    /// <summary>
    /// Clears the field as well, so it may be called again when nothing plays.
    /// </summary>
    void StopGauge()
    {
        if (gaugeSound is { IsValid: true })
            gaugeSound.Stop(isImmidiate: true);
        gaugeSound = null;
    }

    void ShowMission(Param news)
    {
        var mission = ServerDataManager.I.UserMission.Get(news.UserMissionId);
        foreach (var part in contentParts)
        {
            part?.Owner.SetActiveCheck(mission is not null);
            if (mission is null)
                continue;
            part?.SetMissionData(mission, isClearDataCast: false);
            part?.UpdateData();
        }
        missionItem?.SetActiveCheck(news.isShowMissionOrderTargetSprite && mission is not null);
        teller?.SetActiveCheck(news.LeftContent is null && mission is null);
    }

    protected override void OnUpdate()
    {
        // Time counts only while there is next news, against the delay of the news on show: with a
        // delay of 1 second and frames of 0.4, the change comes on the third frame.
        if (param?.NextParam is not { } next || (changeParamTimer += Time.deltaTime) < param.ChangeParamDelay)
            return;
        changeParamTimer = 0f;
        UpdateDisplay(next);
    }

    protected override void OnEscape()
    {
        gauge?.Kill();
        progress?.Kill();
        StopGauge();
        leftContent.OrNull()?.Close();
        leftContent = null;
    }

    public void OnCLick()
    {
        if (UserUnlockedGameFeature.IsLocked(GameFeature.Mission) || !GameManager.I.IsInGameScene || !GameUI.I.Stacker.IsEmpty)
            return;
        // Turned off so that a second tap can't lead twice. The return above leaves it on for
        // another try, and UpdateDisplay sets it anew for each piece of news.
        touchArea.Interactable = false;
        if (param?.OnClick is not { } lead || ServiceLocator<ITutorials>.Instance is { IsTutorial: true })
            return;
        // Also stops the countdown, which would otherwise close the banner a second time.
        CloseNow();
        lead().Forget();
    }
}

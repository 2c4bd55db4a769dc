using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>How much of the mission is done, as a bar and in numbers.</summary>
public sealed class UIMissionContentPartProgressBar : UIMissionContentPartsBase
{
    /// <summary>Seconds a percent, and their limits.</summary>
    const float ProgressAnimationTimePer = 0.03f, ProgressAnimationTimeMin = 0.2f, ProgressAnimationTimeMax = 1.5f;

    public Image progressBarBack = null!;
    public UISlider? progressBarProgress;
    public Label? progressText;

    /// <summary>Nothing shows any more when the mission is done.</summary>
    public bool isHideClear;

    public bool isHideReceived = true;
    public Image? sliderImage;
    public Sprite? completeSprite;

    /// <summary>It counts up from what it showed before.</summary>
    public bool IsAnimation;

    UserMissionStatus status;
    int count, clearCount = 1, prevCount;
    bool isBarComplete = true, isCounterComplete = true;

    public override bool IsUpdateComplete => isBarComplete && isCounterComplete;

    public override void SetMissionData(UserMission mission, bool isClearDataCast)
    {
        (status, count, clearCount) = (mission.Status, mission.Count, Math.Max(1, mission.ClearCount));
        if (isClearDataCast)
            (status, count) = (UserMissionStatus.Achieved, clearCount);
    }

    public override void UpdateData()
    {
        var isVisible = !isHideClear || status is UserMissionStatus.NotInProgress or UserMissionStatus.InProgress;
        progressBarBack.Owner.SetActiveCheck(isVisible);
        progressText?.Owner.SetActiveCheck(isVisible);
        if (!isVisible)
            progressBarProgress?.Owner.SetActiveCheck(false);
        var before = progressBarProgress?.Rate ?? (float)prevCount / clearCount;
        FillBar(Math.Min(count, clearCount) / (float)clearCount, before);
        CountUp(GetDuration((float)count / clearCount - before));
        prevCount = count;
    }

    static float GetDuration(float change)
        => Math.Clamp(change * 100 * ProgressAnimationTimePer, ProgressAnimationTimeMin, ProgressAnimationTimeMax);

    void FillBar(float fill, float before)
    {
        if (progressBarProgress is null)
            return;
        if (!IsAnimation)
        {
            ApplyBarType(progressBarProgress);
            progressBarProgress.SetFillRate(fill, isImmediate: true);
            return;
        }
        isBarComplete = false;
        progressBarProgress.SetFillRate(fill, isImmediate: false, GetDuration(fill - before), () =>
        {
            ApplyBarType(progressBarProgress);
            isBarComplete = true;
        });
    }

    void ApplyBarType(UISlider bar)
    {
        bar.Owner.SetActiveCheck(status switch
        {
            UserMissionStatus.InProgress => true,
            UserMissionStatus.Achieved => !isHideClear,
            UserMissionStatus.Received => !isHideReceived,
            _ => false,
        });
        if (status is UserMissionStatus.Achieved or UserMissionStatus.Received && sliderImage is not null && completeSprite is not null)
            sliderImage.DrawSprite(completeSprite);
    }

    void CountUp(float seconds)
    {
        if (progressText is null)
            return;
        if (!IsAnimation)
        {
            ShowCount(count);
            return;
        }
        isCounterComplete = false;
        var (from, to) = (prevCount, count);
        Tweens.FromTo(0f, 1f, seconds, part => ShowCount(from + (int)((to - from) * part))).EndWith(Transform)
            .OnComplete(() => isCounterComplete = true);
    }

    void ShowCount(int shown) => progressText!.Text = $"{Utility.FormatNumber(shown)}/{Utility.FormatNumber(clearCount)}";
}

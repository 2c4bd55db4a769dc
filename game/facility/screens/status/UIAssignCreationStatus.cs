using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells of an order how long it still takes, and when it is done. It looks by itself.</summary>
public sealed class UIAssignCreationStatus : Component
{
    /// <summary>The clock ticks.</summary>
    const float ClockBeat = 1.2f, BeatTime = 0.3f;

    const string Waiting = "準備中...", Done = "できた！";

    /// <summary>The order's place in the queue.</summary>
    public UICreateReserveItem target = null!;

    public Image bg = null!;
    public Label creationConditionLabel = null!;
    public SceneObject clockObj = null!, completeRoot = null!, timeRoot = null!;
    public Label remainTimeLabel = null!;
    public SlicedImageFillHorizon remainTimeSlider = null!;
    public Color normalColor = Color.White, completeColor = new(1f, 0.96f, 0.686f);

    int shownTime = -1;

    protected override void OnCreate() => Reset();

    void Reset()
    {
        shownTime = -1;
        bg.Owner.SetActive(false);
        completeRoot.SetActive(false);
        timeRoot.SetActive(false);
        clockObj.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (target.CurrentStatus != UICreateReserveItem.Status.Enable || target.Creation is not { } creation)
        {
            if (shownTime >= 0)
                Reset();
            return;
        }
        remainTimeSlider.FillAmount = creation.ProductProgress;
        if (creation.RemainTime != shownTime)
            Show(creation.RemainTime, creation.ProductProgress <= 0f);
    }

    void Show(int seconds, bool isWaiting)
    {
        shownTime = seconds;
        var isDone = seconds < 1;
        bg.Owner.SetActive(true);
        bg.Color = isDone ? completeColor : normalColor;
        completeRoot.SetActive(isDone);
        timeRoot.SetActive(!isDone);
        clockObj.SetActive(!isDone);
        creationConditionLabel.Text = isDone ? Done : isWaiting ? Waiting : "";
        clockObj.Transform.LocalScale = new Vector3(ClockBeat);
        clockObj.Transform.ScaleTo(1f, BeatTime).Ease(Engine.Ease.OutQuad).EndWith(this);
        remainTimeLabel.Text = Utility.GetTimeTextWithSecondMarkOffColon(seconds);
    }
}

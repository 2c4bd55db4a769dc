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

    /// <summary>In place of seconds: there is no order, or the server hasn't answered yet.</summary>
    const int None = -1, Unknown = -2;

    int shownTime;

    protected override void OnCreate() => Show(None);

    protected override void OnUpdate()
    {
        remainTimeSlider.FillAmount = target.Creation?.ProductProgress ?? 0f;
        var seconds = target.CurrentStatus == UICreateReserveItem.Status.Enable ? target.Creation?.RemainTime ?? Unknown : None;
        if (seconds != shownTime)
            Show(seconds);
    }

    void Show(int seconds)
    {
        shownTime = seconds;
        bg.Owner.SetActive(seconds != None);
        bg.Color = seconds == 0 ? completeColor : normalColor;
        completeRoot.SetActive(seconds is 0 or Unknown);
        creationConditionLabel.Text = seconds == 0 ? Done : Waiting;
        timeRoot.SetActive(seconds > 0);
        clockObj.SetActive(seconds > 0);
        if (seconds < 1)
            return;
        clockObj.Transform.LocalScale = new Vector3(ClockBeat);
        clockObj.Transform.ScaleTo(1f, BeatTime).Ease(Engine.Ease.OutQuad).EndWith(this);
        remainTimeLabel.Text = Utility.GetTimeTextWithSecondMarkOffColon(seconds);
    }
}

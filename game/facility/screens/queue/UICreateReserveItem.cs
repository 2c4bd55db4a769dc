using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One place of a house's queue: what is made there or waits for its turn, and in the first place how long it takes.</summary>
public sealed partial class UICreateReserveItem : Component
{
    public enum Status
    {
        Enable = 0,
        Empty = 1,
        Collectable = 2,
    }

    /// <summary>Shows the time: the others wait for it.</summary>
    public bool isFirst;

    public RectTransform rootTrans = null!;

    /// <summary>One of them is shown: a place that can be used, or one that a later level brings.</summary>
    public SceneObject usableRoot = null!, unOpenIcon = null!;

    public SceneObject enableRoot = null!, collectableRoot = null!;
    public Label slotNumber = null!;
    public Image createIcon = null!;
    public RectTransform createIconRoot = null!;

    /// <summary>Tells what the place is taken by.</summary>
    public UIItemInfoAttach? taken;

    // The first place only.
    public SceneObject? timeRoot, finishTextRoot;
    public SlicedImageFillHorizon? timeSlider;
    public Label? timeText;

    UICreateReserve? owner;
    Vector2 defaultPos;
    Vector3 iconDefaultLocalPos;
    bool isDirectionStart;
    int shownTime = -1;

    public Status CurrentStatus { get; private set; } = Status.Empty;
    public IUserFacilityCreation? Creation { get; private set; }

    /// <param name="owner">Told when the time of the first place is over.</param>
    /// <param name="number">Counts from 1.</param>
    public void Init(UICreateReserve? owner, int number)
    {
        this.owner = owner;
        (defaultPos, iconDefaultLocalPos) = (rootTrans.AnchoredPosition, createIconRoot.LocalPosition);
        SetUpSlotNumber(number);
        ResetTimer();
    }

    public void SetUpSlotNumber(int number) => slotNumber.Text = $"{number}";

    public void ChangeEnable(bool isEnable, bool isShow)
    {
        Owner.SetActive(isShow);
        usableRoot.SetActive(isEnable);
        unOpenIcon.SetActive(!isEnable);
    }

    public void Setup(IUserFacilityCreation? creation)
    {
        rootTrans.AnchoredPosition = defaultPos;
        if (Creation?.UserFacilityCreationId != creation?.UserFacilityCreationId)
            isDirectionStart = false;
        Creation = creation;
        UpdateStatus();
        if (creation is null)
            return;
        SetUpItemIcon(creation.GetItem());
        if (isFirst && CurrentStatus == Status.Enable)
            ApplyCreationTime();
    }

    public void SetUpItemIcon(Item? item)
    {
        createIcon.Enabled = false;
        finishTextRoot.SetActiveCheck(false);
        item?.LoadIcon(icon =>
        {
            if (this.IsAlive())
                Utility.DrawSprite(createIcon, icon);
        });
    }

    public void UpdateStatus() => Show(Creation is null ? Status.Empty : Creation.IsCreationEnd ? Status.Collectable : Status.Enable);

    void Show(Status status)
    {
        CurrentStatus = status;
        enableRoot.SetActive(status != Status.Empty);
        createIconRoot.Owner.SetActive(status != Status.Empty);
        collectableRoot.SetActive(status == Status.Collectable);
        taken?.SetForceHint(status == Status.Collectable ? "もう できています。\n島で うけとってね" : null);
        timeRoot.SetActiveCheck(status == Status.Enable);
    }

    protected override void OnUpdate()
    {
        if (isFirst && Creation is not null && !isFlying)
            ApplyCreationTime();
    }

    /// <summary>Shows how far the product is. When its time is over, it leaves.</summary>
    public void ApplyCreationTime()
    {
        if (Creation is null || Creation.IsCreationEnd)
        {
            ResetTimer();
            return;
        }
        timeSlider?.FillAmount = Math.Min(Creation.ProductProgress, 1f);
        if (Creation.RemainTime > 0)
        {
            WriteTime(Creation.RemainTime);
            return;
        }
        finishTextRoot.SetActiveCheck(true);
        timeRoot.SetActiveCheck(false);
        if (isDirectionStart)
            return;
        isDirectionStart = true;
        owner?.CompleteDirection();
    }

    void WriteTime(int seconds)
    {
        if (seconds == shownTime)
            return;
        shownTime = seconds;
        timeText?.Text = Utility.GetTimeTextWithSecondMarkOffColon(seconds);
    }

    public void ResetTimer()
    {
        shownTime = -1;
        timeSlider?.FillAmount = 0f;
        timeText?.Text = "";
    }
}

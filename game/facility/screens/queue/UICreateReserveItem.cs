using Engine.UI;
using Mewkin2.Net;
using Multilingual;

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

    /// <summary>The others wait for it.</summary>
    public bool isFirst;

    public RectTransform rootTrans = null!;

    /// <summary>One of them is shown: a place that can be used, or one that a later level brings.</summary>
    public SceneObject usableRoot = null!, unOpenIcon = null!;

    public SceneObject enableRoot = null!, collectableRoot = null!;

    /// <summary>Takes back what isn't done yet. The rows of the dialog that hurries have none.</summary>
    public Button? cancelButton;

    public Label slotNumber = null!;
    public Image createIcon = null!;
    public RectTransform createIconRoot = null!;

    /// <summary>Tells what the place is taken by.</summary>
    public UIItemInfoAttach? taken;

    UICreateReserve? owner;
    Vector2 defaultPos;
    Vector3 iconDefaultLocalPos;
    bool isDirectionStart;

    public Status CurrentStatus { get; private set; } = Status.Empty;
    public IUserFacilityCreation? Creation { get; private set; }

    /// <param name="owner">Told when the time of the first place is over.</param>
    /// <param name="number">Counts from 1.</param>
    public void Init(UICreateReserve? owner, int number)
    {
        this.owner = owner;
        (defaultPos, iconDefaultLocalPos) = (rootTrans.AnchoredPosition, createIconRoot.LocalPosition);
        SetUpSlotNumber(number);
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
        if (creation is not null)
            SetUpItemIcon(creation.GetDisplayItem());
    }

    /// <summary>It was ordered, and has no record yet.</summary>
    public void Await(Recipe? recipe)
    {
        Setup(null);
        Show(Status.Enable);
        SetUpItemIcon(recipe?.GetCreateItem());
    }

    public void SetUpItemIcon(Item? item)
    {
        createIcon.Enabled = false;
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
        cancelButton?.Owner.SetActive(status == Status.Enable && Creation is not null);
        taken?.SetForceHint(status == Status.Collectable ? Text(TextIdFacilityAndExpedition.AssignHint_Collectable) : null);
    }

    public void OnClickCancel()
    {
        if (Creation is { IsCreationEnd: false } order)
            GameUI.I.Stacker.Get<UIAssign>()?.TakeBack(order);
    }

    /// <summary>When the time of the first one is over, it leaves.</summary>
    protected override void OnUpdate()
    {
        if (!isFirst || isFlying || isDirectionStart || Creation is not { IsCreationEnd: false, RemainTime: <= 0 })
            return;
        isDirectionStart = true;
        owner?.CompleteDirection();
    }
}

using Engine.Animation;
using Engine.UI;

namespace Mewkin2;

/// <summary>An island on a flat sign: what it is called, or a lock, and a button that leads there.</summary>
public abstract class MapViewUnitBase : Component
{
    /// <summary>What may have changed.</summary>
    public enum UpdateType
    {
        FacilityCreation = 0,
        Expedition = 1,
        All = 1,
    }

    const string OpenState = "AreaNew";
    const float BadgeDelay = 0.7f;

    public int areaId;
    public Label areaName = null!;
    public SceneObject areaIcon = null!, lockIcon = null!;
    public Button button = null!;

    /// <summary>Holds the ship while the player is there.</summary>
    public RectTransform pinRoot = null!;

    /// <summary>Opens the lock of an island that is new to the player.</summary>
    public Animator? openNewAreaAnimator;

    public ClipPlayer? newBadgeAnimation;

    bool isLock;
    Action? onGoArea;

    public int AreaId => areaId;
    public RectTransform PinRoot => pinRoot;

    public abstract void UpdateContents(UpdateType type);

    protected override void OnCreate()
    {
        isLock = ServerDataManager.I.UserArea.GetByAreaId(areaId) is null;
        SetLockIconEnable(isLock);
        if (isLock)
            return;
        areaName.Text = ServerDataManager.I.Area.Get(areaId)?.Name ?? "";
        // Nobody sails to where they are.
        button.Owner.SetActive(FieldManager.I.CurrentArea?.AreaId != areaId);
        UpdateContents(UpdateType.Expedition);
        if (FieldManager.I.IsNewOpenArea(areaId))
        {
            SetLockIconEnable(true);
            button.Interactable = true;
            FieldManager.I.ResetNewOpenAreaId();
            OpenNewAreaAnimation().Forget();
        }
        pinRoot.SetAsFirstSibling();
    }

    public void SetLockIconEnable(bool flag)
    {
        lockIcon.SetActive(flag);
        areaIcon.SetActive(!flag);
        button.Interactable = !flag;
        if (!flag)
            Owner.SetActive(true);
    }

    /// <summary>Waits until the map is on show.</summary>
    public async Task OpenNewAreaAnimation()
    {
        if (openNewAreaAnimator is not { } opening)
            return;
        Owner.SetActive(false);
        await Wait.Until(static () => GameUI.I.MapViewTransition.IsMapView, DestroyToken);
        Owner.SetActive(true);
        opening.Enabled = true;
        opening.Play(OpenState);
        await Wait.Seconds(BadgeDelay, DestroyToken);
        if (newBadgeAnimation is not { } badge)
            return;
        badge.Transform.Parent?.Owner.SetActive(true);
        badge.Owner.SetActive(true);
        badge.Play();
    }

    /// <param name="action">Called once the player is on the way.</param>
    public void SetOnGoArea(Action? action) => onGoArea = action;

    public void GoArea()
    {
        if (isLock || CommonUI.I.Shield.IsFilled)
            return;
        var way = GameUI.I.MapViewTransition;
        if (FieldManager.I.CurrentArea?.AreaId == areaId)
            way.EndMapView();
        else
            way.MoveEndMapView(areaId).Forget();
        onGoArea?.Invoke();
    }
}

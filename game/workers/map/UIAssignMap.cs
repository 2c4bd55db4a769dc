using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>The whole island from above, and over each house who works there. A tap on a house leads to it.</summary>
public sealed class UIAssignMap : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public static readonly string AssetPath = "UI/Assign/AssignMap";

    public UIHeaderFooter header = null!;
    public UIPlacementMewkinSlot slotTemplate = null!;
    public RectTransform slotRoot = null!;

    /// <summary>Seconds until the camera looks down on all houses.</summary>
    const float ArrivalTime = 0.8f;

    /// <summary>In the order of the houses.</summary>
    readonly List<UIPlacementMewkinSlot> slots = [];

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
        UIEffects.Preload(EffectId.PlacementMewkin_SlotFull);
        header.Show();
        CameraManager.I.Control.StartAssignMapview();
        SetupFacilities();
        InputManager.OnTapUpGlobal += OnTapUp;
        return null;
    }

    void SetupFacilities()
    {
        foreach (var house in FacilityManager.I.FacilityList)
        {
            var slot = slotTemplate.Owner.Copy(slotRoot).Get<UIPlacementMewkinSlot>()!;
            slots.Add(slot);
            SetupFacility(house, slot);
        }
    }

    void SetupFacility(FacilityControl house, UIPlacementMewkinSlot slot)
    {
        slot.OnTap = () => GoTo(house);
        slot.Setup(house);
        if (!slot.IsComplete)
            FacilityManager.I.SeenShortOfWorkers.Add(house.GetUserFacilityId);
        else if (FacilityManager.I.SeenShortOfWorkers.Remove(house.GetUserFacilityId))
            Tweens.Call(ArrivalTime, slot.UpdateView).EndWith(slot);
    }

    protected override void OnLateUpdate()
    {
        if (CameraManager.IsValid)
            UIPlacementMewkinSlot.KeepApart(slots);
    }

    /// <summary>Any part of a house stands for it; the ground doesn't lead anywhere.</summary>
    void OnTapUp(Vector2 position, SceneObject? touched)
    {
        if (touched.OrNull()?.FindInParents<FacilityControl>() is { } house)
            GoToNext(house).Forget();
    }

    /// <summary>The tap reaches the house itself, too, which must still find the map open.</summary>
    async Task GoToNext(FacilityControl house)
    {
        await Wait.NextFrame();
        if (Stacker.OrNull()?.Peek == this && house.IsAlive())
            GoTo(house);
    }

    /// <summary>The player would rather bring somebody.</summary>
    public void OnClickPlacement() => LeaveFor(UIOpen.OpenPlacement).Forget();

    /// <summary>On wild land nobody works yet: it only leads back.</summary>
    void GoTo(FacilityControl house)
    {
        if (house is Wasteland)
            OnEscape(null);
        else
            LeaveFor(() => house.OrNull()?.TapAction()).Forget();
    }

    /// <summary>
    /// The camera comes down from the map first: a house keeps the view that it started from. A new level would take the camera
    /// meanwhile, and is told of afterwards.
    /// </summary>
    async Task LeaveFor(Action next)
    {
        using var quiet = GameManager.KeepPopupsOff();
        using (CommonUI.KeepTouchesOff())
        {
            await Wait.For(OnEscape);
            await CameraManager.I.Control.ComeBack(CameraManager.I.DestroyToken);
        }
        next();
    }

    public override void OnEscape(Action? onComplete)
    {
        InputManager.OnTapUpGlobal -= OnTapUp;
        CameraManager.I.Control.SetDefaultState();
        header.Hide();
        base.OnEscape(onComplete);
    }

    /// <summary>Somebody else may have closed it.</summary>
    public override IEnumerator? OnClose()
    {
        if (CameraManager.I.Control is { CurrentState: CameraControlStateAssignMap } camera)
            camera.SetDefaultState();
        return null;
    }

    protected override void OnDestroy() => InputManager.OnTapUpGlobal -= OnTapUp;
}

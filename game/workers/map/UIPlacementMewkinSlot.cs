using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Who works in a house, in an arch over its roof: a face for each place that is taken, and how many are missing.</summary>
public sealed class UIPlacementMewkinSlot : Component
{
    /// <summary>So many stand in an arch; fewer stand side by side.</summary>
    const int ArchEnableSlotCount = 3;

    const float PopupOffsetY = 30f, Gap = 12f;

    /// <summary>In the island's units: from afar, faces that hide the houses would tell little.</summary>
    const float WidestFace = 2.5f;

    // One row for each number of places, from 3 on: how high each one stands, and how it leans.
    static readonly float[][] ArchOffsetY = [[-20, 20, -20], [-20, 20, 20, -20], [-30, 10, 30, 10, -30], [-30, 10, 30, 30, 10, -30]];
    static readonly float[][] ArchAngle = [[10, 0, -10], [12, 6, -6, -12], [22, 12, 0, -12, -22], [22, 12, 6, -6, -12, -22]];

    public UIPlacementMewkinSlotListItem[] slots = [];

    /// <summary>Lifted for an arch.</summary>
    public RectTransform popupRoot = null!;

    public UITransitionBase transition = null!;

    /// <summary>Says for a moment that nobody is missing any more.</summary>
    public UITransitionBase slotReadyTransition = null!;

    public float slotReadyHideTime = 1f;
    public SceneObject countRoot = null!;
    public Label countText = null!;
    public SceneObject workingLabelRoot = null!;

    /// <summary>Above the faces.</summary>
    public UIPlacementParamSign? paramSign;

    [NotSaved] public Action? OnTap;

    /// <summary>Pixels by which it makes room for a neighbour.</summary>
    float aside;

    bool isFirstSetupSlotReady = true;
    float camDistRatePrev = -1f;
    Vector3 place;

    public IAssignableFacilityControl? Facility { get; private set; }

    /// <summary>Nobody is missing.</summary>
    public bool IsComplete { get; private set; }

    int Count => Math.Min(Facility?.AssignData?.AssignCount ?? 0, slots.Length);

    public void OnClick() => OnTap?.Invoke();

    public void Setup(IAssignableFacilityControl facility)
    {
        Facility = facility;
        var top = facility.GetFullBounds().Max.Y * (facility.FacilitySize == FacilitySize.M ? 1f : 0.8f);
        place = facility.Center.Position with { Y = Math.Max(top, 1f) };
        popupRoot.AnchoredPosition = new Vector2(0f, Count < ArchEnableSlotCount ? 0f : PopupOffsetY);
        UpdateView();
        if (Owner.Active)
            transition.Show();
    }

    /// <summary>Houses without places for workers have no arch.</summary>
    public void UpdateView()
    {
        Owner.SetActive(Count > 0);
        var places = Facility?.AssignData?.AssignSlots;
        for (var i = 0; i < slots.Length; i++)
        {
            slots[i].Owner.SetActive(i < Count);
            if (i < Count)
                slots[i].Setup(places?.ElementAtOrDefault(i)?.AssignUserCharaId is { Length: > 0 } id
                    ? ServiceLocator<ICharaManager>.Instance.GetPlayerMewkinById(id)
                    : null);
        }
        SetupSlotReady();
    }

    void SetupSlotReady()
    {
        var assigned = slots.Take(Count).Count(static slot => slot.Mewkin is not null);
        IsComplete = assigned == Count;
        UpdateMewkinCountView(Count, assigned);
        foreach (var slot in slots.Take(Count))
            slot.EnableFullEffect(IsComplete);
        if (!IsComplete)
            HideSlotReady();
        else if (!isFirstSetupSlotReady)
            ShowSlotReady().Forget();
        isFirstSetupSlotReady = false;
    }

    /// <summary>Tells how many are still missing.</summary>
    void UpdateMewkinCountView(int needed, int assigned)
    {
        countRoot.SetActive(needed > assigned);
        countText.Text = $"{needed - assigned}";
    }

    async Task ShowSlotReady()
    {
        foreach (var slot in slots.Take(Count))
            UIEffects.Play(EffectId.PlacementMewkin_SlotFull, slot.Transform, slot.Transform.Position)?.Transform.SetAsFirstSibling();
        slotReadyTransition.Owner.SetActive(true);
        await Wait.NextFrame(DestroyToken);
        slotReadyTransition.Show();
        await Wait.Seconds(slotReadyHideTime, DestroyToken);
        HideSlotReady();
    }

    /// <summary>Tells whom the house would like to have.</summary>
    public async Task ShowParamSign()
    {
        if (paramSign is not { } sign || Facility?.AssignData is not { } data)
            return;
        sign.Owner.SetActive(true);
        await Wait.NextFrame(DestroyToken);
        sign.Show(data.GetSlotInfo());
    }

    public void HideParamSign() => paramSign?.Hide(() => paramSign.Owner.SetActive(false));

    void HideSlotReady()
    {
        if (slotReadyTransition.CanHide)
            slotReadyTransition.Hide(() => slotReadyTransition.Owner.SetActive(false));
    }

    protected override void OnLateUpdate()
    {
        if (Facility is null || !CameraManager.IsValid)
            return;
        var camera = CameraManager.I.Main;
        var point = camera.WorldToScreenPoint(place);
        Transform.Position = new Vector3(point.X + aside, point.Y, 0f);
        UpdateSizeWithCameraDistance();
        var widest = WidestFace * (camera.WorldToScreenPoint(place + camera.transform.Right).X - point.X);
        Transform.LocalScale = new Vector3(Math.Min(1f, widest / (slots[0].Owner.RectTransform.Size.X * Canvas.ScaleAt(Transform))));
        workingLabelRoot.SetActiveCheck(Facility.AssignData!.IsFacilityWorking);
    }

    /// <summary>Houses that stand close together share the room above them, and nobody's face is cut at the display's edge.</summary>
    public static void KeepApart(IReadOnlyList<UIPlacementMewkinSlot> arches)
    {
        foreach (var arch in arches)
        {
            arch.aside = 0f;
            arch.KeepInside();
        }
        for (var i = 0; i < arches.Count; i++)
            for (var j = i + 1; j < arches.Count; j++)
            {
                var (left, right) = arches[i].Middle.X <= arches[j].Middle.X ? (arches[i], arches[j]) : (arches[j], arches[i]);
                if (!left.Owner.Active || !right.Owner.Active || MathF.Abs(left.Middle.Y - right.Middle.Y) > left.Width / 2f
                    || Overlap(left, right) is not (> 0f and var overlap))
                    continue;
                left.aside -= overlap / 2f;
                left.KeepInside();
                right.aside += Overlap(left, right);
                right.KeepInside();
                left.aside -= MathF.Max(0f, Overlap(left, right));
            }

        static float Overlap(UIPlacementMewkinSlot left, UIPlacementMewkinSlot right)
            => (left.Width + right.Width) / 2f - (right.Middle.X - left.Middle.X);
    }

    /// <summary>Unless nothing of the house is in the picture.</summary>
    void KeepInside()
    {
        var (x, half) = (Middle.X, Width / 2f);
        if (x > -half && x < Display.Width + half)
            aside += Math.Clamp(x, half, Math.Max(half, Display.Width - half)) - x;
    }

    Vector3 Middle => CameraManager.I.Main.WorldToScreenPoint(place) + new Vector3(aside, 0f, 0f);

    /// <summary>In pixels.</summary>
    float Width => Count * (slots[0].Owner.RectTransform.Size.X + Gap) * Transform.LocalToWorld.M11;

    /// <summary>The faces grow while the camera comes near.</summary>
    void UpdateSizeWithCameraDistance()
    {
        var camDistRate = CameraManager.I.Control.DistanceRate;
        if (camDistRate == camDistRatePrev)
            return;
        camDistRatePrev = camDistRate;
        foreach (var slot in slots)
            slot.UpdateSizeRate(1f - Math.Clamp(camDistRate, 0f, 1f));
        SetupArch();
    }

    void SetupArch()
    {
        var count = Count;
        var row = count < ArchEnableSlotCount ? -1 : Math.Min(count - ArchEnableSlotCount, ArchAngle.Length - 1);
        for (var i = 0; i < count; i++)
        {
            var slot = slots[i].Owner.RectTransform;
            slot.AnchoredPosition = new Vector2((i - (count - 1) / 2f) * (slot.Size.X + Gap), row < 0 ? 0f : ArchOffsetY[row][i]);
            slot.LocalEuler = new Vector3(0f, 0f, row < 0 ? 0f : ArchAngle[row][i]);
        }
    }
}

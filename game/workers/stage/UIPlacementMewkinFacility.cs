using Engine.Rendering;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A house as a stage along the bottom of the screen, and on it those who work there.</summary>
public sealed class UIPlacementMewkinFacility : Component
{
    /// <summary>How wide the stage is for so many workers.</summary>
    [Serializable]
    public sealed class StageParam
    {
        public float WidthSlotCount1 = 748f, WidthSlotCount2 = 820f, WidthSlotCount3 = 1000f, WidthSlotCount6 = 1496f;

        /// <summary>No house with another number of places has a stage.</summary>
        public float WidthOf(int count) => count switch
        {
            1 => WidthSlotCount1,
            2 => WidthSlotCount2,
            3 => WidthSlotCount3,
            6 => WidthSlotCount6,
            _ => 0f,
        };
    }

    public const string PathPrefix = "placement/dodai_fct_{0}";

    /// <summary>The stages of houses without one of their own; the number of workers comes on top.</summary>
    const int CommonStage = 999990;

    const float SlotWidth = 160f, SlotGap = 17f;

    public RectTransform stageRectTransform = null!, stageBackgroundRectTransform = null!;
    public UITransitionBase? stageTransition;
    public Image stageImage = null!;
    public StageParam stageParam = new();
    public UIPlacementMewkinFacilityRemoveArea uiRemoveArea = null!;

    /// <summary>Each child is a place with a card on it.</summary>
    public SceneObject uiSlotRoot = null!;

    Transform[] slotTransforms = [];
    UIPlacementMewkinItem[] uiMewkins = [];

    public UIPlacementMewkinFacilityRemoveArea RemoveArea => uiRemoveArea;
    public bool CanShow => stageTransition is { CanShow: true };
    public bool CanHide => stageTransition is { CanHide: true };

    protected override void OnCreate()
    {
        slotTransforms = [.. uiSlotRoot.Transform.Children];
        uiMewkins = [.. uiSlotRoot.FindAll<UIPlacementMewkinItem>(inactive: true)];
        InitStage();
    }

    void InitStage()
    {
        var own = Owner.RectTransform;
        (own.AnchorMin, own.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
        stageRectTransform.Pivot = stageRectTransform.AnchorMin = stageRectTransform.AnchorMax = new Vector2(0.5f, 0f);
    }

    public async Task UpdateData(IAssignableFacilityControl facility, UIPlacementMewkinItem.Data?[] data)
    {
        UpdateMewkin(facility, data);
        await UpdateStage(facility);
    }

    /// <param name="facility">Has the places.</param>
    /// <param name="data">Who is on each of them; none where nobody is.</param>
    public void UpdateMewkin(IAssignableFacilityControl facility, UIPlacementMewkinItem.Data?[] data)
    {
        var count = facility.AssignData?.AssignCount ?? 0;
        for (var i = 0; i < slotTransforms.Length; i++)
        {
            slotTransforms[i].Owner.SetActive(i < count);
            if (i < count && data.ElementAtOrDefault(i) is { } worker)
            {
                uiMewkins[i].SetActiveRoot(true);
                uiMewkins[i].UpdateData(worker);
            }
            else
                uiMewkins[i].ReleaseMewkin();
        }
    }

    public async Task UpdateStage(IAssignableFacilityControl facility)
    {
        var count = facility.AssignData?.AssignCount ?? 0;
        stageImage.Sprite = await LoadStageImage(facility.AssignFacilityId, count);
        var width = stageParam.WidthOf(count);
        stageRectTransform.SetSize(0, width);
        stageBackgroundRectTransform.SetSize(0, width);
        uiSlotRoot.RectTransform.SetSize(0, count * SlotWidth + (count - 1) * SlotGap);
        // It makes room for the area beside it.
        var room = Owner.RectTransform.Size.X * 0.5f - (width * 0.5f + uiRemoveArea.Width);
        stageRectTransform.LocalPosition = stageRectTransform.LocalPosition with { X = Math.Min(room, 0f) };
    }

    public static async Task<Sprite> LoadStageImage(int facilityId, int slotCount)
    {
        var content = ServiceLocator<IContentLoader>.Instance;
        return await content.FindAsync<Sprite>(string.Format(PathPrefix, $"{facilityId:D4}00"))
            ?? await content.LoadAsync<Sprite>(string.Format(PathPrefix, CommonStage + slotCount));
    }

    /// <param name="isActive">Whether they are to be seen.</param>
    /// <param name="checker">Chooses among the cards; all of them without it.</param>
    public void SetActiveMewkinUIRoot(bool isActive, Func<UIPlacementMewkinItem, bool>? checker = null)
    {
        foreach (var card in uiMewkins.Take(slotTransforms.Length))
            if (checker?.Invoke(card) ?? true)
                card.SetActiveRoot(isActive);
    }

    /// <summary>Not before the deck is back in its place.</summary>
    public async Task ShowStage(CancellationToken token = default)
    {
        if (stageTransition is not { } transition)
        {
            Owner.SetActive(true);
            return;
        }
        await Wait.Until(() => !uiRemoveArea.IsAppeal, token);
        await Wait.For(done => transition.Show(done.Invoke), token);
    }

    public async Task HideStage(CancellationToken token = default)
    {
        if (stageTransition is not { } transition)
        {
            Owner.SetActive(false);
            return;
        }
        await Wait.For(done => transition.Hide(done.Invoke), token);
    }
}

/*
 * Fills the placement screen with one card for each place of the house and a deck of Mewkins to
 * choose from. A tap or a drop on the deck is turned into a slot number, and TryPlaceMewkin checks
 * it, asks the player where work elsewhere would stop, and hands over to PlaceMewkin. Removal
 * starts from the cards of the places. Both ways change the house first and then rebuild the whole
 * view from its slots. Open has to come before anything else, because the house is reached through
 * its param.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The deck of Mewkins, and what happens when one of them is given a place.</summary>
public sealed class UIPlacementMewkin : Component
{
    const float PickUpStartThreshold = 40f;

    /// <summary>So near to a place, in units of the screen's width, a Mewkin is meant for it.</summary>
    const float PlaceReach = 0.16f;

    public ScrollView scrollView = null!;
    public UIPlacementMewkinItem cell = null!;
    public UIPlacementWorker[] workers = [];
    public SceneObject noneMewkinSign = null!;

    /// <summary>Whoever is dropped above it is meant for the house.</summary>
    public RectTransform canAssignedLine = null!;

    UIPlacement.Param? param;

    /// <summary>Somebody jumps into place.</summary>
    bool isAssignMewkinMode;

    FacilityControl Target => param!.TargetFacility;
    /// <summary>
    /// Read anew from the house at each use, so it follows every change there. A house without
    /// assign data counts as one without places.
    /// </summary>
    IAssignSlotData[] Slots => Target.AssignData?.AssignSlots ?? [];

    public void Open(UIPlacement.Param param)
    {
        this.param = param;
        param.TargetFacility.AddListenerOnSetMewkinToSlot(OnSetMewkinToSlot);
        UpdateMainStageView();
    }

    /// <summary>
    /// Takes back the listener that Open added, unless the house is gone already.
    /// </summary>
    public void Close()
    {
        if (param?.TargetFacility is { IsGone: false } house)
            house.RemoveListenerOnSetMewkinToSlot(OnSetMewkinToSlot);
    }

    void OnSetMewkinToSlot(int slot) => UpdateMainStageView();

    void UpdateMainStageView()
    {
        if (!Target.IsAlive())
            return;
        for (var i = 0; i < workers.Length; i++)
        {
            // The callback needs its own copy: the loop variable is shared, and would be past the
            // last place by the time of a tap.
            var slot = i;
            // Cards beyond the number of places are hidden. With three cards and a house of two
            // places, the third goes.
            workers[i].Owner.SetActive(i < Slots.Length);
            if (i < Slots.Length)
                workers[i].Setup(Slots[i].Mewkin as PlayerMewkin, () => RemovalMewkin(slot));
        }
        var deck = GetDeck().Select(CreateMewkinData).ToArray();
        noneMewkinSign.SetActive(deck.Length == 0);
        scrollView.Build<UIPickListItemBase.Data>(deck, cell.Owner);
    }

    /// <summary>Everybody of this island who is at hand and doesn't work here; the latest to come to the game first.</summary>
    IEnumerable<PlayerMewkin> GetDeck()
        => (ServiceLocator<ICharaManager>.Instance?.GetAllPlayerMewkin() ?? [])
            .Where(mewkin => mewkin.Data.AreaId == PlayerArea.Id && !mewkin.IsWorkingOthersArea && !Array.Exists(Slots, slot => slot.AssignUserCharaId == mewkin.Data.UserCharaId))
            .OrderByDescending(static mewkin => mewkin.Data.CharaId);

    UIPlacementMewkinItem.Data CreateMewkinData(PlayerMewkin mewkin) => new()
    {
        mewkin = mewkin,
        busyPlace = mewkin.Data.UserFacility?.Facility.Name,
        PickUpStartThreshold = PickUpStartThreshold,
        DraggedIconParent = Transform,
        CanBeginDrag = () => !isAssignMewkinMode,
        OnPick = (_, _) => param?.OnPickMewkin?.Invoke(),
        OnDrop = _ => param?.OnDropMewkin?.Invoke(),
        OnPointerClick = _ => TryPlaceMewkin(mewkin, GetFreeSlot()).Forget(),
        OnDropAt = (_, position) => TryPlaceMewkin(mewkin, GetSlotAt(position)).Forget(),
    };

    /// <summary>A house with a single place takes anybody in exchange.</summary>
    int GetFreeSlot() => Slots.Length == 1 ? 0 : Array.FindIndex(Slots, static slot => string.IsNullOrEmpty(slot.AssignUserCharaId));

    /// <summary>The place under the finger, or any free one when the Mewkin was dropped over the house.</summary>
    int GetSlotAt(Vector2 screen)
    {
        // Measured on the shorter side, so turning the screen changes nothing: 1080 by 1920 gives
        // 172.8 pixels.
        var reach = Math.Min(Display.Size.X, Display.Size.Y) * PlaceReach;
        // Empty places come before taken ones, and only then does distance count: an empty one 150
        // pixels away wins over a taken one at 20. A place without a start point is infinitely far
        // and drops out.
        var near = Enumerable.Range(0, Slots.Length)
            .Select(slot => (Slot: slot, Distance: Target.Playable?.WorkStartPoint(slot) is { } place ? Vector2.Distance(CameraManager.I.Main.WorldToScreenPoint(place.Position).ToVector2(), screen) : float.PositiveInfinity))
            .Where(place => place.Distance < reach)
            .OrderBy(place => !string.IsNullOrEmpty(Slots[place.Slot].AssignUserCharaId)).ThenBy(static place => place.Distance)
            .ToArray();
        if (near is [var nearest, ..])
            return nearest.Slot;
        // Below the line the answer is -1, as it is above it when a house of several places is
        // full. TryPlaceMewkin ignores that.
        return screen.Y >= Canvas.ToScreen(canAssignedLine, canAssignedLine.Position).Y ? GetFreeSlot() : -1;
    }

    async Task TryPlaceMewkin(PlayerMewkin mewkin, int slot)
    {
        if (slot < 0 || isAssignMewkinMode || !mewkin.IsAlive() || !Target.IsAlive())
            return;
        // Set before the first await, so a second tap or drag can't start another placement while
        // the dialog is open.
        isAssignMewkinMode = true;
        try
        {
            if (mewkin.WorkingFacility is { IsWorking: true } other && !await OpenPlaceWorkingMekwinConfirmDialog(other.Data!.Facility.Name))
                return;
            PlaceMewkin(mewkin, slot);
        }
        finally
        {
            // Runs after a refusal or an exception too; otherwise the deck would stay locked.
            isAssignMewkinMode = false;
        }
    }

    /// <summary>Its work elsewhere would stand still.</summary>
    static async Task<bool> OpenPlaceWorkingMekwinConfirmDialog(string house)
    {
        var title = TextHolder.I.Get(Category.Common, TextIdCommon.CommonDialogTitle);
        var body = string.Format(TextHolder.I.Get(Category.Game, TextIdGame.Dialog_Check_Remove_Placement_Mewkin_Body) ?? "", house);
        // Only a clear yes counts; any other way out of the dialog leaves everybody where they
        // are.
        return await CommonUI.I.OpenDialogAsync(UIDialog.Type.YesNo, title, body) == UIDialog.Result.YES;
    }

    void PlaceMewkin(PlayerMewkin mewkin, int slot)
    {
        param?.OnStartPlaceMewkin?.Invoke(slot);
        SoundEffects.Play(GlobalRandom.Range(0, 2) == 0 ? SE_ID.Placement_Mewkin_PlaceDrop_Girl : SE_ID.Placement_Mewkin_PlaceDrop_Boy);
        Target.StartPlaceMewkin(slot, mewkin);
        // Whoever has the place leaves it before the newcomer is set. In a house with a single
        // place, a tap on the deck comes here too.
        if (!string.IsNullOrEmpty(Slots[slot].AssignUserCharaId))
            Target.RemoveSlot(slot, isRemoveFacilitySlot: true);
        FacilityManager.I.RegistAutoAssignHistory(Target.Data!.UserFacilityId, mewkin.Data.UserCharaId);
        // Held for the callback, since Target would follow param to another house if the screen
        // were opened again meanwhile.
        var house = Target;
        house.SetMewkinToSlot(slot, mewkin, isStartWork: false, () => Welcome(house, slot, mewkin));
        if (house.IsWorking)
            house.RequestUpdateAssign(slot, mewkin.Data.UserCharaId, isForce: true).Forget();
        UpdateMainStageView();
    }

    /// <summary>The house is glad, and where work goes on, the Mewkin joins in.</summary>
    static void Welcome(FacilityControl house, int slot, PlayerMewkin mewkin)
    {
        house.PlayAssignedAnimation(null, isPlayEffect: true);
        SoundEffects.Play(SE_ID.Placement_Mewkin_Placed);
        if (house.IsWorking)
            house.SetMewkinToSlot(slot, mewkin, isStartWork: true);
    }

    /// <summary>The last one can't leave while there is something to do.</summary>
    void RemovalMewkin(int slot)
    {
        // With work going on, one worker has to remain: of two, one may go, but the last gets only
        // a hint over the card. An idle house may be emptied.
        if (Target.IsWorking && Target.Data!.GetAssignedSlotCount() < 2)
        {
            var place = workers[slot].Owner.RectTransform;
            GameUI.I.FrontUI.Open(FrontUIType.HintWindow, new UIHintWindow.HintParam(WorkTexts.Get(TextIdFacilityAndExpedition.AssignHint_DisbaleChangeWorker), Canvas.ToScreen(place, place.Position)));
            return;
        }
        Target.RemoveAssignMewkin(slot);
        if (Target.IsWorking)
            Target.RequestUpdateAssign(slot, null, isForce: true).Forget();
        param?.OnTapAssignMewkinRemovalIcon?.Invoke(slot);
        UpdateMainStageView();
    }
}

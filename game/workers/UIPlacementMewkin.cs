using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The deck of Mewkins, and what happens when one of them is given a place.</summary>
public sealed partial class UIPlacementMewkin : Component
{
    /// <summary>So long the Mewkin may take to get there.</summary>
    const float Patience = 2f;

    public ScrollView scrollView = null!;

    /// <summary>Few cards lie in the middle.</summary>
    public ScrollViewCenteringHorizontal centering = null!;

    public UIPlacementMewkinItem cell = null!;
    public UIPlacementWorker[] workers = [];
    public SceneObject noneMewkinSign = null!;

    /// <summary>Whoever is dropped above it is meant for the house.</summary>
    public RectTransform canAssignedLine = null!;

    /// <summary>How far a finger moves before it has a Mewkin in hand, in units of the layout.</summary>
    public float pickUpStartThreshold = 40f;

    UIPlacement.Param? param;
    bool isOpen;

    /// <summary>None over the whole island.</summary>
    public IAssignableFacilityControl? Target => IsThere(param?.TargetFacility) ? param!.TargetFacility : null;

    /// <summary>Where Mewkins work; a port only takes them along.</summary>
    internal FacilityControl? House => Target as FacilityControl;

    static bool IsThere(IAssignableFacilityControl? place) => (place as ObjectBase).IsAlive();

    IAssignSlotData[] Slots => Target?.AssignData?.AssignSlots ?? [];

    PlayerMewkin? GetSlotMewkin(int slotId) => (Slots.ElementAtOrDefault(slotId)?.Mewkin as PlayerMewkin).OrNull();

    public void Open(UIPlacement.Param param)
    {
        (this.param, currentState, isOpen) = (param, PickupState.NoPickup, true);
        WorkplaceLights.Preload();
        House?.AddListenerOnSetMewkinToSlot(OnSetMewkinToSlot);
        waves = new Wave?[Slots.Length];
        if (CommonUI.IsValid)
            CommonUI.I.Stacker.AddListener(EndWaveHandAll);
        UpdateMainStageView();
    }

    public void Close()
    {
        if (!isOpen)
            return;
        isOpen = false;
        lights.End();
        EndWaveHandAll();
        House?.RemoveListenerOnSetMewkinToSlot(OnSetMewkinToSlot);
        if (CommonUI.IsValid)
            CommonUI.I.Stacker.RemoveListener(EndWaveHandAll);
    }

    protected override void OnDestroy() => Close();

    void OnSetMewkinToSlot(int slot) => UpdateMainStageView();

    /// <summary>Not while a card is in the air: it would become somebody else.</summary>
    void UpdateMainStageView()
    {
        if (!isOpen || currentState is PickupState.PickupMewkin or PickupState.Drop)
            return;
        for (var i = 0; i < workers.Length; i++)
        {
            var slot = i;
            workers[i].Owner.SetActive(i < Slots.Length);
            if (i < Slots.Length)
                workers[i].Setup(GetSlotMewkin(i), Target!.IsRemovable ? () => RemovalMewkin(slot) : null);
        }
        FitPlaces();
        var mainStageMewkinData = CreateDeckMewkinData();
        noneMewkinSign.SetActive(mainStageMewkinData.Length == 0);
        if (!centering.IsSetuped)
            centering.Setup();
        centering.Centering(mainStageMewkinData.Length);
        scrollView.Build(mainStageMewkinData, cell.Owner);
    }

    /// <summary>A long bridge has more places than fit side by side.</summary>
    void FitPlaces()
    {
        if (Slots.Length == 0 || workers is not [var place, ..] || place.Transform.Parent is not RectTransform row
            || row.Owner.Get<HorizontalLayout>() is not { } layout)
            return;
        var length = Slots.Length * (place.Owner.RectTransform.Size.X + layout.Spacing);
        row.LocalScale = new Vector3(Math.Min(1f, row.Size.X / length));
    }

    UIPickListItemBase.Data[] CreateDeckMewkinData() => [.. CreateWorkableMewkinList().Select(CreateMewkinData)];

    /// <summary>Everybody of this island who is at hand and doesn't work here; the latest to come to the game first.</summary>
    IEnumerable<PlayerMewkin> CreateWorkableMewkinList()
        => (ServiceLocator<ICharaManager>.Instance?.GetAllPlayerMewkin() ?? [])
            .Where(mewkin => mewkin.Data.AreaId == PlayerArea.Id && !mewkin.IsWorkingOthersArea && mewkin.IsInArea
                && !Array.Exists(Slots, slot => slot.AssignUserCharaId == mewkin.Data.UserCharaId))
            .OrderByDescending(static mewkin => mewkin.Data.CharaId);

    UIPickListItemBase.Data CreateMewkinData(PlayerMewkin mewkin) => new UIPlacementMewkinItem.Data
    {
        mewkin = mewkin,
        busyPlace = mewkin.Data.UserFacility?.Facility.Name,
        Deck = this,
        PickUpStartThreshold = pickUpStartThreshold,
        // The deck itself makes room.
        DraggedIconParent = Owner.FindInParents<UIPlacement>(inactive: true)?.Transform.Parent ?? Transform,
        CanBeginDrag = () => currentState == PickupState.NoPickup && !IsRemovalAssignMewkinMode,
        OnPick = (_, _) => OnPickMewkin(mewkin),
        OnPointerClick = static card => ((UIPlacementMewkinItem)card).PlayAppeal(),
    };

    /// <summary>A house with a single place takes anybody in exchange.</summary>
    static int GetFreeSlot(IAssignSlotData[] slots)
        => slots.Length == 1 ? 0 : Array.FindIndex(slots, static slot => string.IsNullOrEmpty(slot.AssignUserCharaId));

    /// <summary>Where there is something to do, a free one if possible. On a bridge lines are out at some places only.</summary>
    static int GetBusySlot(IAssignableFacilityControl place, IAssignSlotData[] slots)
        => Enumerable.Range(0, slots.Length)
            .OrderBy(slot => (place as FacilityControl)?.IsWorkingBySlot(slot) == false)
            .ThenBy(slot => !string.IsNullOrEmpty(slots[slot].AssignUserCharaId)).FirstOrDefault(-1);

    /// <summary>Gives the Mewkin the place under the finger.</summary>
    /// <param name="mewkin">Who was dropped.</param>
    /// <param name="finger">Where, on the screen.</param>
    /// <param name="fly">Brings the card there. Not called when the Mewkin stays.</param>
    /// <returns>False when it goes back into the deck.</returns>
    internal async Task<bool> TryPlaceMewkin(PlayerMewkin mewkin, Vector2 finger, Func<Vector2, Task> fly)
    {
        if ((Target ?? GetFacilityByScreenPos(finger)) is not { } place || place.AssignData?.AssignSlots is not { } slots)
            return false;
        var slot = Target is null ? GetBusySlot(place, slots) : GetCanAssignedSlot(finger);
        if (slot < 0)
            return false;
        if (!IsAssignable(place, mewkin))
        {
            await OpenCantAssignDialog(place);
            return false;
        }
        if (mewkin.WorkingFacility is { IsWorking: true } other && other != place
            && !await OpenPlaceWorkingMekwinConfirmDialog(other.Data!.Facility.Name))
            return false;
        if (!mewkin.IsAlive() || !IsThere(place) || !isOpen)
            return false;
        // The player may have thought about it for long.
        if (!IsAssignable(place, mewkin))
        {
            await OpenCantAssignDialog(place);
            return false;
        }
        SoundEffects.Play(GlobalRandom.Range(0, 2) == 0 ? SE_ID.Placement_Mewkin_PlaceDrop_Girl : SE_ID.Placement_Mewkin_PlaceDrop_Boy);
        param?.OnStartPlaceMewkin?.Invoke(slot);
        await fly(GetScreenPlace(place, slot));
        PlaceMewkin(place, mewkin, slot);
        if (place is not FacilityControl house)
            return true;
        var until = Clock.Now + Patience;
        await Wait.Until(() => mewkin.OrNull()?.WorkingFacility == house || Clock.Now > until, DestroyToken);
        return true;
    }

    /// <summary>
    /// A busy house changes hands at any time. One at rest only while its places
    /// are shown, and a field not before all of it rests.
    /// </summary>
    bool IsAssignable(IAssignableFacilityControl place, PlayerMewkin mewkin) => place is FacilityControl house
        ? mewkin.WorkingFacility != house
            && (house.IsWorking || Target is not null && house is { IsShow: true } and not FacilityBuilding && !IsWorkingRoot(house))
        : mewkin.IsExplorable;

    /// <summary>Whether the places that are shown are for this one.</summary>
    internal bool IsWanted(PlayerMewkin mewkin) => Target is { } place && IsAssignable(place, mewkin);

    static bool IsWorkingRoot(FacilityControl house)
        => house is GridManager field && field.ProductionCells.Any(static plot => !plot.IsWaiting);

    async Task OpenCantAssignDialog(IAssignableFacilityControl place)
        => await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdGame.Dialog_CantAssign_Title),
            Text(Target is null && place is FacilityControl { IsWorking: false }
                ? TextIdGame.Dialog_CantAssign_Resting
                : TextIdGame.Dialog_CantAssign_Body,
                (place as FacilityControl)?.DisplayName ?? (place as ShippingControl)?.Shipping?.Name));

    /// <summary>Its work elsewhere would stand still.</summary>
    static async Task<bool> OpenPlaceWorkingMekwinConfirmDialog(string house)
    {
        var title = Text(TextIdCommon.CommonDialogTitle);
        var body = Text(TextIdGame.Dialog_Check_Remove_Placement_Mewkin_Body, house);
        return await CommonUI.I.OpenDialogAsync(UIDialog.Type.YesNo, title, body) == UIDialog.Result.YES;
    }

    void PlaceMewkin(IAssignableFacilityControl place, PlayerMewkin mewkin, int slot)
    {
        place.StartPlaceMewkin(slot, mewkin);
        if (place is FacilityControl house)
            Employ(house, mewkin, slot);
        else
            SoundEffects.Play(SE_ID.Placement_Mewkin_Placed);
        param?.OnPlaceMewkin?.Invoke();
    }

    void Employ(FacilityControl house, PlayerMewkin mewkin, int slot)
    {
        if (!string.IsNullOrEmpty(house.AssignData!.AssignSlots![slot].AssignUserCharaId))
            house.RemoveSlot(slot, isRemoveFacilitySlot: true);
        FacilityManager.I.RegistAutoAssignHistory(house.Data!.UserFacilityId, mewkin.Data.UserCharaId);
        AddChangedFacilitySlotList(house.AssignData.AssignSlots[slot]);
        house.SetMewkinToSlot(slot, mewkin, Target is null || house.IsWorkingBySlot(slot), () => Welcome(house, mewkin));
        // Of those who wait for work the server hears with the order.
        if (house.IsWorkingBySlot(slot))
            house.RequestUpdateAssign(slot, mewkin.Data.UserCharaId, isForce: true).Forget();
    }

    /// <summary>The house is glad, and so is the Mewkin, unless there is work to do.</summary>
    static void Welcome(FacilityControl house, PlayerMewkin mewkin)
    {
        house.PlayAssignedAnimation(null, isPlayEffect: true);
        WorkplaceLights.Greet(mewkin, house);
        SoundEffects.Play(SE_ID.Placement_Mewkin_Placed);
        if (mewkin.IsWaitingWorkStart)
            mewkin.PlayAnimation(CharaBase.ASH_Placememt_Jump, 0f, false);
    }

    /// <summary>The last one can't leave while there is something to do.</summary>
    void RemovalMewkin(int slot)
    {
        if (House is not { } house)
            return;
        if (house.IsWorking && house.Data!.GetAssignedSlotCount() < 2)
        {
            var place = workers[slot].Owner.RectTransform;
            GameUI.I.FrontUI.Open(FrontUIType.HintWindow, new UIHintWindow.HintParam(
                Text(TextIdFacilityAndExpedition.AssignHint_DisbaleChangeWorker), Canvas.ToScreen(place, place.Position)));
            return;
        }
        house.RemoveAssignMewkin(slot);
        AddChangedFacilitySlotList(Slots[slot]);
        if (house.IsWorking)
            house.RequestUpdateAssign(slot, null, isForce: true).Forget();
        param?.OnTapAssignMewkinRemovalIcon?.Invoke(slot);
        UpdateMainStageView();
    }

    /// <summary>Everybody at a glance, for those who would rather choose than carry.</summary>
    public void OnClickOpenList()
    {
        if (Target is not { } place || currentState != PickupState.NoPickup)
            return;
        var param = new UISelectMewkin.Param
        {
            enableFader = true, canHideAnimation = false,
            CurrentUserCharaIds = [.. Slots.Select(static slot => slot.AssignUserCharaId).OfType<string>().Where(static id => id != "")],
            GetTargetSlot = GetTargetSlot,
            CanCome = mewkin => IsAssignable(place, mewkin),
            OnDecide = (mewkin, slot) => ReplaceMewkin(place, mewkin, slot),
            OnError = () => OpenCantAssignDialog(place).Forget(),
        };
        if (place is ShippingControl)
            param.IsThereText = static _ => Text(TextIdFacilityAndExpedition.AssignAlertDialog_SameShip);
        UIOpen.Push<UISelectMewkin>(UISelectMewkin.AssetPath, param);
    }

    /// <summary>A free place first; whoever has work elsewhere takes nothing but the place of somebody who works.</summary>
    IAssignSlotData? GetTargetSlot(bool isWorking)
        => Array.Find(Slots, static slot => string.IsNullOrEmpty(slot.AssignUserCharaId))
        ?? Array.Find(Slots, static slot => slot.Mewkin is PlayerMewkin { StateWork.IsWorking: true })
        ?? (isWorking ? null : Slots.FirstOrDefault());

    void ReplaceMewkin(IAssignableFacilityControl place, IMewkinData chosen, int slot)
    {
        if (chosen is not UserChara
            || ServiceLocator<ICharaManager>.Instance.GetPlayerMewkinById(chosen.UniqueCharaId) is not { } mewkin
            || !IsThere(place))
            return;
        if (!IsAssignable(place, mewkin))
        {
            OpenCantAssignDialog(place).Forget();
            return;
        }
        param?.OnStartPlaceMewkin?.Invoke(slot);
        PlaceMewkin(place, mewkin, slot);
        UpdateMainStageView();
    }

    /// <summary>A new friend may be what is missing.</summary>
    public void OnClickOpenMewkinShopUI()
    {
        if (UserUnlockedGameFeature.IsLocked(GameFeature.ItemShop))
            CommonUI.I.OpenDialogAsync(
                UIDialog.Type.OK, Text(TextIdEmbedded.CheckDialogTitle),
                Text(TextIdGame.Dialog_ToMewkinShop_Locked_Body)).Forget();
        else
            param?.CloseAssignUI?.Invoke(static () => UIOpen.OpenShop(ShopItemCategory.Chara));
    }

    /// <summary>Its find is to be taken first.</summary>
    internal void TellDecoBonus(PlayerMewkin mewkin)
        => param?.RequestOpenAlertDialog?.Invoke(new UIAssignAlertDialog.Param
        {
            Type = UIAssignAlertDialog.Type.DecoBonus,
            PlayerMewkin = mewkin,
            CloseUIAction = param.CloseAssignUI,
        }, null);
}

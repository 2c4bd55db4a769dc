/*
 * Lets the player choose a destination, look at its rewards and send the travellers off.
 * SelectLocation is the hub: it keeps the choice and passes it to the information panel, the
 * location items and the site with its map. Starting and the reward list both work from that kept
 * choice and do nothing without one. The travellers themselves are kept by the site, not here.
 */
using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>An expedition is prepared: where it leads, what may be found there, and which friends go.</summary>
public sealed class UIExpeditionTop : UITripTop<UIExpeditionTop.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public required ExpeditionControl Target;
        public Action? onClose;
    }

    public const string AssetPath = "UI/Expedition/Expedition_Top";

    public UIExpeditionLocationInfo locationInfo = null!;

    Param param = null!;
    Expedition? selectedExpedition;

    ExpeditionControl expeditionControl => param.Target;
    protected override TripControl Place => expeditionControl;
    protected override string Title => expeditionControl.FixedAreaFacilityData?.Description ?? "";
    /// <summary>
    /// The camera belongs to the scene, so the screen only sends it an event.
    /// </summary>
    protected override void ShowAround(bool isOn)
        => AppGameSceneManager.Dispatch(isOn ? ExpeditionScene.Event.StartViewMode : ExpeditionScene.Event.EndViewMode);

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        SoundEffects.Prepare(SE_ID.Facility_TapRecipe);
        SoundEffects.Prepare(UIExpeditionLocationInfo.InfoTransitionSEID);
        var expeditions = ServerDataManager.I.GetExpeditions(expeditionControl.ExpeditionId);
        // Items without an expedition get null. Expeditions beyond the number of items can't be
        // chosen here.
        for (var i = 0; i < locationItems.Length; i++)
            locationItems[i].Setup(expeditions.ElementAtOrDefault(i), place => SelectLocation((Expedition?)place));
        // Goes round Setup on purpose of its state: nothing is chosen yet, and Setup with null
        // would play the transition sound.
        locationInfo.SetEmpty(true);
        Arrive();
        return null;
    }

    public override IEnumerator? OnClose()
    {
        Depart();
        param.onClose?.Invoke();
        return null;
    }

    public void SelectLocation(Expedition? expedition)
    {
        SoundEffects.Play(SE_ID.Facility_TapRecipe);
        selectedExpedition = expedition;
        // The travellers are counted at this moment, and the start button beckons only if there is
        // at least one and the coins suffice.
        locationInfo.Setup(expedition, expeditionControl.Travellers.Count > 0);
        // All items hear of the choice, not just the new one, so that the one chosen before can
        // drop its mark.
        foreach (var item in locationItems)
            item.SetSelectedFlag(expedition);
        // The site puts the id on its blackboard, 0 for none, and unfolds the map or rolls it up.
        expeditionControl.Select(expedition);
    }

    public void OnClickStartAdventure()
    {
        // The choice is copied into destination, so the price that is checked and the trip that is
        // asked for stay the same even if another place is tapped meanwhile. StartExpedition reads
        // the new record from ServerDataManager, so it is of use only once the request has been
        // answered.
        if (!IsClosing && selectedExpedition is { } destination && CanStart(destination.Coin))
            SendStartApi(() => Request(destination), expeditionControl.StartExpedition).Forget();
    }

    /// <summary>
    /// The ids are gathered when the request is built, from whoever is on the site's list then.
    /// </summary>
    async Task Request(Expedition destination) => await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
        new ExpeditionStartApi { Param =
        {
            ExpeditionId = destination.ExpeditionId,
            UserCharaIds = [.. expeditionControl.Travellers.Select(static mewkin => mewkin.Data.UserCharaId)],
        } }, isSheild: true);

    public void OnClickRewardItemList()
    {
        // A destination without known rewards opens an empty list.
        if (selectedExpedition is { } destination)
            Stacker?.Push<UIExpeditionRewardInfo>(UIExpeditionRewardInfo.AssetPath, new UIExpeditionRewardInfo.Param
            {
                RewardItems = [.. ServerDataManager.I.ExpeditionReward.GetByExpeditionIdExclusionSecret(destination.ExpeditionId) ?? []],
                enableFader = true, canHideAnimation = false,
            });
    }

    /// <summary>Without anybody there is nothing to do here.</summary>
    protected override bool ShowMekwinLessDialog()
    {
        Stacker?.Push<UIAssignAlertDialog>(UIAssignAlertDialog.AssetPath, new UIAssignAlertDialog.Param
        {
            Type = UIAssignAlertDialog.Type.MewkinNeed, OnClickClose = OnCloseButton, CloseUIAction = OnEscape,
            enableFader = true, canHideAnimation = false,
        });
        return false;
    }
}

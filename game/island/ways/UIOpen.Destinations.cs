using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// The places that the server's hints, pages and banners name.
public static partial class UIOpen
{
    /// <summary>Seconds that the player sees of the island on the way.</summary>
    const float TransitionDelay = 0.3f, WildTransitionDelay = 0.2f;

    /// <summary>Among the Mewkins, the player wants to see who has something to tell.</summary>
    const string Talk = "Talk";

    /// <summary>The player looks for somebody new.</summary>
    const string Welcome = "Welcome";

    /// <summary>The player wants to have something made, in whichever house.</summary>
    const string Work = "Work";

    /// <summary>Goes back to the island first, from wherever the player is.</summary>
    public static async Task GoTo(TransitionDestinationType destType, string? transitionParam)
    {
        if (destType == TransitionDestinationType.LotteryLineup)
        {
            await OpenLoterryDetailDialog(int.TryParse(transitionParam, out var lotteryId) ? lotteryId : 0);
            return;
        }
        if (!CanLead(new TransitionSetting { Type = destType, Parameter = transitionParam ?? "" }))
        {
            SoundEffects.Play(SE_ID.UI_Error);
            return;
        }
        using var quiet = GameManager.KeepPopupsOff();
        using (CommonUI.KeepTouchesOff())
            await GameManager.I.ForceBackToGameTop();
        // What was open may still be on its way out.
        await Wait.Until(static () => !IsShielded);
        await Transition(destType, transitionParam);
    }

    public static Task Transition(TransitionSetting setting) => Transition(setting.Type, setting.Parameter, setting.ItemId);

    /// <summary>Whoever closes something first keeps news off until this has begun.</summary>
    public static async Task Transition(TransitionDestinationType transitionDestType, string? parameter, int itemId = 0)
    {
        using var quiet = GameManager.KeepPopupsOff();
        switch (transitionDestType)
        {
            case TransitionDestinationType.CharaList or TransitionDestinationType.CharaModelList:
                if (GameManager.I.MissionController.GoToCaller(parameter) || parameter == Talk && GoToTalker())
                    break;
                if (parameter == Welcome && !IsLocked(GameFeature.CharaShop))
                    OpenMewkinShopUI();
                else
                    OpenForceMewkinList();
                break;
            case TransitionDestinationType.FacilityList:
                if (parameter == Work && FindIdleHouse() is { Data.FacilityId: var idle })
                    await GoToFacility(idle);
                else
                    OpenFacilityBuildingMenu();
                break;
            case TransitionDestinationType.DecoList:
                if (!OfferDeco(parameter))
                    OpenDecoBuildingMenu();
                break;
            case TransitionDestinationType.MissionList:
                OpenMission();
                break;
            case TransitionDestinationType.Lottery:
                OpenLottery();
                break;
            case TransitionDestinationType.GoldShop:
                OpenRubyShop();
                break;
            case TransitionDestinationType.Shop:
                if (int.TryParse(parameter, out var seriesId))
                    OpenShop(ShopItemCategory.Deco, seriesId, isDecoSeries: true);
                else
                    OpenShop();
                break;
            case TransitionDestinationType.Puzzle:
                OpenPuzzle();
                break;
            case TransitionDestinationType.Facility:
                if (int.TryParse(parameter, out var facilityId))
                    await GoToFacility(facilityId, itemId);
                break;
            case TransitionDestinationType.Expedition:
                await GoToPlace(FixedAreaFacilityType.Expedition, static () => FacilityManager.I.CurrentExpeditionControl);
                break;
            case TransitionDestinationType.Store:
                OpenStore();
                break;
            case TransitionDestinationType.FixedAreaFacility:
                if (int.TryParse(parameter, out var fixedId))
                    await GoToPlace(ServerDataManager.I.FixedAreaFacility.Get(fixedId));
                break;
            case TransitionDestinationType.Fishing:
                await GoToPlace(FixedAreaFacilityType.Fishing, static () => FacilityManager.I.CurrentFishingControl);
                break;
            case TransitionDestinationType.Shipping:
                await GoToPlace(FixedAreaFacilityType.Shipping, static () => FacilityManager.I.ShippingControls.FirstOrDefault());
                break;
            case TransitionDestinationType.DismantlingObject:
                await GoToDismantling(parameter);
                break;
            case TransitionDestinationType.RemovalObject:
                if (FindWeed() is { } weed)
                {
                    await Pause(WildTransitionDelay);
                    weed.Visit();
                }
                break;
        }
    }

    /// <summary>The player is on the way: nothing else begins on the island meanwhile.</summary>
    static async Task Pause(float seconds)
    {
        using (CommonUI.KeepTouchesOff())
            await Wait.Seconds(seconds);
    }

    /// <returns>False when nobody has anything to tell now.</returns>
    static bool GoToTalker()
    {
        var characters = ServiceLocator<ICharaManager>.Instance;
        if (characters.ChatControl?.Talker is not { } mewkin)
            return false;
        characters.GoToSeeAndReaction(mewkin);
        return true;
    }

    /// <summary>A certain decoration that waits in storage is at hand at once.</summary>
    static bool OfferDeco(string? parameter)
    {
        if (!int.TryParse(parameter, out var decoId)
            || ServerDataManager.I.UserDeco.GetByDecoId(decoId) is not { UsableAmount: > 0, Deco: { } deco } owned)
            return false;
        Offer(deco, owned).Forget();
        return true;
    }

    static async Task Offer(Deco deco, UserDeco owned)
    {
        using (CommonUI.KeepTouchesOff())
            await deco.LoadIconAsync();
        Push<UIParkDecoBuildingCheck>(UIParkDecoBuildingCheck.AssetPath, new UIParkDecoBuildingCheck.Param
        {
            deco = deco, enableFader = true, onCreate = () => PutOut(owned).Forget(),
        })?.Forget();
    }

    static async Task PutOut(UserDeco owned)
    {
        await UIFacilityDecoDialog.BackToIsland(GameUI.I.Stacker);
        await DecoManager.I.PutOut(
            owned, CameraManager.I.Control.LookAtPosition,
            new EditModeParam(EditModeFlag.NewPlacement | EditModeFlag.PlacedFromStock));
    }

    /// <summary>The player has what somebody on the island waits for.</summary>
    public static bool IsAwaited(UserMission mission) => MissionController.IsAwaited(mission);

    /// <summary>Where a wish can be fulfilled: at whoever waits, once the player has what was wished for.</summary>
    public static Hint? HintOf(UserMission mission) => !IsAwaited(mission) ? mission.Hint : new Hint
    {
        Message = Text(TextIdMissionUI.Hint_HandOver), CannotTransitionMessage = Text(TextIdMissionUI.Hint_NobodyWaits),
        TransitionSetting = new TransitionSetting { Type = TransitionDestinationType.CharaList, Parameter = mission.UserMissionId },
    };

    /// <summary>Whether there is something to see at that place now.</summary>
    public static bool CanTransition(TransitionSetting setting) => setting.Type switch
    {
        TransitionDestinationType.CharaList => MissionController.CanCall(setting.Parameter),
        TransitionDestinationType.DecoList => ServerDataManager.I.UserDeco.GetAllWithoutInternal().Count > 0,
        TransitionDestinationType.Facility => int.TryParse(setting.Parameter, out var id) && (FindOwn(id) is { } own
            ? FacilityManager.I.GetFacilityById(own.UserFacilityId) is not null
            : FixedAreaFacility.GetByAfterObject(FixedAreaFacilityAfterObjectType.Facility, id) is { AreaId: var island }
                && CanLand(island)),
        TransitionDestinationType.DismantlingObject => Wilds.Any(static wild => wild is Wasteland { EnableDismantling: true }),
        TransitionDestinationType.RemovalObject => FindWeed() is not null,
        _ => true,
    };

    /// <summary>Whoever asks to be led there also sails to a house on another island.</summary>
    public static bool CanLead(TransitionSetting setting)
        => CanTransition(setting)
            || setting.Type == TransitionDestinationType.Facility && int.TryParse(setting.Parameter, out var id)
            && FindOwn(id) is { AreaId: var island } && PlayerArea.IsOther(island) && CanLand(island);

    /// <summary>The first voyage to an island leads over the map, with its story.</summary>
    static bool CanLand(int areaId) => areaId == FieldManager.I.CurrentArea?.AreaId || FieldManager.I.IsArrivedArea(areaId);

    static IWasteland[] Wilds => FieldManager.Here?.GetWastelands() ?? [];

    /// <summary>A treasure, which takes nothing but a tap, is left to the player as long as there is anything else.</summary>
    static DecoWasteland? FindWeed() => Wilds.OfType<DecoWasteland>().Where(static weed => weed.IsBreakable)
        .OrderBy(static weed => weed is TreasureControl).FirstOrDefault();

    /// <summary>To what can be cleared now; without a number, to the first of all.</summary>
    static async Task GoToDismantling(string? parameter)
    {
        var all = Wilds.OfType<Wasteland>();
        var wild = string.IsNullOrEmpty(parameter) ? all.FirstOrDefault(static wild => wild.EnableDismantling)
            : int.TryParse(parameter, out var id) ? all.FirstOrDefault(wild => wild.DismantlingObject?.DismantlingObjectId == id) : null;
        if (wild is null)
            return;
        if (!wild.EnableDismantling)
        {
            await CameraManager.I.Control.MoveLookAt(wild.CachedTransform.Position, LackCameraTime, Ease.InOutQuad);
            return;
        }
        await Pause(WildTransitionDelay);
        wild.OpenBuildView();
    }

    static Task GoToPlace(FixedAreaFacilityType type, Func<IFixedAreaFacilityTarget?> find)
        => GoToPlace(FixedAreaFacility.GetNearestByType(type), find);
    static Task GoToPlace(FixedAreaFacility? place)
        => GoToPlace(place, () => FacilityManager.I.GetFixedAreaFacilities(place?.FixedAreaFacilityId ?? 0).FirstOrDefault());

    /// <summary>Travels first where this island has no such place.</summary>
    static async Task GoToPlace(FixedAreaFacility? place, Func<IFixedAreaFacilityTarget?> find)
    {
        if (find() is null && place is { AreaId: var areaId, Record: not null })
            await SailTo(areaId, () => find()?.CachedTransform);
        await TransitionFixedFacilityControl(find());
    }

    /// <param name="areaId">Nothing happens where the player has never been.</param>
    /// <param name="find">What to look at there.</param>
    static async Task SailTo(int areaId, Func<Transform?> find)
    {
        if (CanLand(areaId) && GameManager.GetScene<InGameScene>() is { } island)
            await island.MoveToAreaImpl(areaId, () => find()?.Position ?? default, LackDistance, null);
    }

    /// <summary>Into what is repaired, to where it can be repaired, or only a look at it.</summary>
    static async Task TransitionFixedFacilityControl(IFixedAreaFacilityTarget? target)
    {
        if (target is null)
            return;
        await Pause(TransitionDelay);
        var record = target.UserAreaFixedFacility;
        if (record is { IsRepaired: true } && target.CanTransition)
            target.OpenFacilityTarget(isPlaySE: false);
        else if (record is { IsRepaired: false }
            && FacilityManager.I.GetFixedAreaFacilityPlanning(record.FixedAreaFacilityId) is { CheckLocked: false } planning)
            planning.TapFacility(isPlaySE: false);
        else
            await CameraManager.I.Control.MoveLookAt(target.CachedTransform.Position, LackCameraTime, Ease.InOutQuad);
    }

    static IUserFacility? FindOwn(int facilityId)
        => ServerDataManager.I.UserFacility.GetAllByFacilityId(facilityId) is [var first, ..] ? first : null;

    /// <summary>Where the least is under way.</summary>
    static FacilityControl? FindIdleHouse()
        => FacilityManager.I.FacilityList.Where(static house => house.Data?.Facility.FacilityType == (int)FacilityType.Default)
            .MinBy(static house => house.GetReserveCount(enableRequestPool: true));

    /// <summary>
    /// Looks inside, or only at the house when there is nothing more to order. Some houses
    /// belong to the island, and may have to be repaired first.
    /// </summary>
    static async Task GoToFacility(int facilityId, int itemId = 0)
    {
        if (FindOwn(facilityId) is not { } own)
        {
            if (FixedAreaFacility.GetByAfterObject(FixedAreaFacilityAfterObjectType.Facility, facilityId) is { } place)
                await GoToPlace(place);
            return;
        }
        if (PlayerArea.IsOther(own.AreaId))
            await SailTo(own.AreaId, () => FacilityManager.I.GetFacilityById(own.UserFacilityId)?.CachedTransform);
        if (FacilityManager.I.GetFacilityById(own.UserFacilityId) is not { } facility)
            return;
        await Pause(TransitionDelay);
        if (facility.IsCreationReserveMax(enableRequestPool: true))
            await FacilityManager.I.GoToFacility(facility.Data!.UserFacilityId);
        else
            StartFacilityView(facility, itemId);
    }
}

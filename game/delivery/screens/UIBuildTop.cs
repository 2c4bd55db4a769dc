using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The player hands over what a house takes, and it is built.</summary>
public sealed class UIBuildTop : UIBuildTopBase, IBuildingScreen
{
    public const string AssetPath = "UI/Build/BuildTop";

    /// <summary>As the server has made it.</summary>
    FacilityControlBase? completedFacilityControl;

    FacilityBuilding Target => (FacilityBuilding)TargetFacility;
    IUserFacility Data => Target.Data!;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        // Before the field steps back around it.
        Target.UpdateVanishForce(true);
        Planning = FacilityPlan.GetByFacilityId(Data.FacilityId);
        ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.BuildingFacility);
        yield return base.OnOpen(param);
    }

    protected override string GetTitle() => Data.Facility.Name;
    protected override int[] GetDropItemIds() => Planning!.GetPlanningRequireItemIds();

    protected override async Task<bool> RequestCompleteApi(CancellationToken token)
    {
        using var header = new FrozenHeader(UIGameTopHeader.ViewType.Coin);
        var response = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new FacilityUsePlanItemApi { Param = { UserFacilityId = Data.UserFacilityId } }, isSheild: true);
        // However soon the player leaves: for the server there is only the house.
        ServerDataManager.I.UserFacility.Remove(Data.UserFacilityId, single: true);
        header.Keep();
        PlaySubCurrency().Forget();
        if (response.UserStorage?.UserFacility is [var completedFacility, ..])
            completedFacilityControl = await CreateHouse(completedFacility, response.UserFacilityPositions ?? [], token);
        return true;
    }

    /// <summary>It stands there already, but nobody sees it yet.</summary>
    async Task<FacilityControlBase?> CreateHouse(IUserFacility house, UserFacilityPosition[] positions, CancellationToken token)
    {
        if (Array.Find(
            positions,
            position => position.UserFacilityId == house.UserFacilityId) is not { PositionInfo: [var place, ..] } where)
            return null;
        return await FacilityManager.I.CreateFacility(new CreateFacilityParam(house, where, place, startingScale: 0f), token);
    }

    protected override bool IsOver => completedFacilityControl is null || base.IsOver;
    protected override void OnCompleteSelect() => Target.SetChangeFacility(completedFacilityControl);
}

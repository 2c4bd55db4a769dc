using Mewkin2.Net;

namespace Mewkin2;

// The player takes a house out of storage.
public sealed partial class FacilityManager
{
    /// <summary>The parcels in which new houses come, by size.</summary>
    public const string FirstBuildDirectionPath_S = "facility/fct_903200",
        FirstBuildDirectionPath_M = "facility/fct_901800",
        FirstBuildDirectionPath_L = "facility/fct_901900";

    /// <summary>Puts it where there is room near a place, and lets the player move it on from there.</summary>
    /// <returns>Null when there is no room; the player was told.</returns>
    public async Task<FacilityControl?> PutOut(int facilityId, Vector3 near, EditModeParam param)
        => ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, facilityId)) is { } kind && FindPlace(kind, near) is { } place
            ? await CreateFacilityAndEditMode(kind, place, param)
            : null;

    /// <returns>Null when there is no room; the player was told.</returns>
    public static PositionInfo? FindPlace(IFacility kind, Vector3 near)
    {
        if (FieldManager.Here is null)
            return null;
        if (FacilityUtility.CreatePositionInfoByFree(kind, near) is { } place)
            return place;
        ParkControl.OpenNoFreeGridDialog(null, isHouse: true).Forget();
        return null;
    }

    /// <summary>The next copy goes beside the last one, if there is room.</summary>
    /// <param name="side">Which is tried first, as a step.</param>
    /// <returns>The side where it is.</returns>
    public Vector2Int PutOutNext(FacilityControl last, Vector2Int side, EditModeParam param, Action onNoGrid)
    {
        if (FacilityUtility.CreatePositionInfoByFreeFourSides(last, side) is not var (place, found))
        {
            ParkControl.OpenNoFreeGridDialog(onNoGrid, isHouse: true).Forget();
            return default;
        }
        Create(last.Data!.Facility).Forget();
        return found;

        async Task Create(IFacility kind)
        {
            if (await CreateFacilityAndEditMode(kind, place, param) is null)
                onNoGrid();
        }
    }

    public async Task<FacilityControl?> CreateFacilityAndEditMode(IFacility kind, PositionInfo place, EditModeParam param)
    {
        FacilityControl? house = null;
        using var hold = CommonUI.KeepTouchesOff();
        // Until the player has decided, everybody walks on as before, and whatever stands there keeps its cells.
        FieldManager.I.Path.IsLockPath = true;
        try
        {
            // Without a parcel it comes as it is.
            var parcel = !param.Flag.IsBuy() && IsFirst(kind)
                ? await ServiceLocator<IContentLoader>.Instance.FindAsync<Template>(ParcelOf(kind))
                : null;
            param.Flag = parcel is null ? param.Flag & ~EditModeFlag.FirstBuyFacility : param.Flag | EditModeFlag.FirstBuyFacility;
            house = parcel is null ? await CreateFacilityDirection(kind, place) : await CreateFirstFacility(kind, place, parcel);
        }
        finally
        {
            if (house is null)
                FieldManager.GetInstance()?.Path.IsLockPath = false;
        }
        house?.StartEditMode(param);
        return house;
    }

    async Task<FacilityControl?> CreateFacilityDirection(IFacility kind, PositionInfo place)
    {
        var house = await CreateFacilityByPosition(kind, place);
        house?.PlayBuildDirection();
        return house;
    }

    /// <summary>The parcel lands with the house in it.</summary>
    async Task<FacilityControl?> CreateFirstFacility(IFacility kind, PositionInfo place, Template parcel)
    {
        var house = await CreateFacilityByPosition(kind, place);
        if (house is not null && parcel.Instantiate(house.Model).Get<FacilityBuildDirection>() is { } wrapping)
            house.ComeIn(wrapping);
        house?.PlayBuildDirection();
        return house;
    }

    /// <summary>The server doesn't know it yet. Its own record takes the place of this one when the house is put down.</summary>
    Task<FacilityControl?> CreateFacilityByPosition(IFacility kind, PositionInfo place)
    {
        var level = Math.Max(1, ServerDataManager.I.UserFacilityPossession.Get(kind.FacilityId)?.Level ?? 1);
        var record = new UserFacility
        {
            UserFacilityId = "", FacilityId = kind.FacilityId, AreaId = FieldManager.I.CurrentArea!.AreaId, SkinId = kind.SkinId,
            Level = level, Facility = kind,
        };
        return CreateFacility(new CreateFacilityParam(record, new UserFacilityPosition { PositionInfo = [place] }, place), DestroyToken);
    }

    /// <summary>The player never built one of these. Plots and building sites are no surprise.</summary>
    static bool IsFirst(IFacility kind)
        => kind.FacilityType is not ((int)FacilityType.Farmland or (int)FacilityType.Building)
            && ServerDataManager.I.UserFacilityPossession.Get(kind.FacilityId) is { CreatedCount: 0 };

    static string ParcelOf(IFacility kind) => kind.ObjectSize.ToFacilitySize() switch
    {
        FacilitySize.SS or FacilitySize.S => FirstBuildDirectionPath_S,
        FacilitySize.M => FirstBuildDirectionPath_M,
        _ => FirstBuildDirectionPath_L,
    };
}

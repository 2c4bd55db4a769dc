using Mewkin2.Net;

namespace Mewkin2;

// The player takes a house out of storage.
public sealed partial class FacilityManager
{
    /// <summary>Puts it where there is room near a place, and lets the player move it on from there.</summary>
    /// <returns>Null when there is no room; the player was told.</returns>
    public async Task<FacilityControl?> PutOut(int facilityId, Vector3 near, EditModeParam param)
    {
        if (ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, facilityId)) is not { } kind || FieldManager.I.CurrentArea.OrNull() is not { } area)
            return null;
        var direction = area.DefaultFacilityDirectionType;
        if (ParkControl.FindNearest(area.GetParkAll(), near, park => new DummyGridObject(park, kind.ObjectSize.ToCells(), direction)) is not { } place)
        {
            ParkControl.OpenNoFreeGridDialog(null).Forget();
            return null;
        }
        // The server's own record takes its place when the house is put down.
        var record = new UserFacility { UserFacilityId = "", FacilityId = facilityId, AreaId = area.AreaId, SkinId = kind.SkinId, Level = 1, Facility = kind };
        var where = new PositionInfo(place.Cell.Point, direction, place.Park.ParkId);
        FacilityControl? house;
        using (CommonUI.KeepTouchesOff())
            house = await CreateFacility(new CreateFacilityParam(record, new UserFacilityPosition { PositionInfo = [where] }, where), DestroyToken);
        house?.PlayBuildDirection();
        house?.StartEditMode(param);
        return house;
    }
}

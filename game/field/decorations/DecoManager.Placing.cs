using Mewkin2.Net;

namespace Mewkin2;

// The player takes something out of storage.
public sealed partial class DecoManager
{
    /// <summary>Puts it where there is room near a place, and lets the player move it on from there.</summary>
    /// <returns>Null when nothing could be put up; the player was told why.</returns>
    public async Task<DecoControl?> PutOut(UserDeco owned, Vector3 near, EditModeParam param)
    {
        if (owned.UsableAmount <= 0 && !param.Flag.IsBuy())
            return null;
        return await FindPlace(owned.DecoId, near) is { } place
            ? place.Park.EditParkDeco(owned.DecoId, owned.UserDecoId, place.Cell, param)
            : null;
    }

    /// <returns>Null when there is no place, or nothing to put there; the player was told why.</returns>
    public async Task<(ParkControl Park, DecoGrid Cell)?> FindPlace(int decoId, Vector3 near)
    {
        using (CommonUI.KeepTouchesOff())
            if (!await CreateDecoTemplate(decoId))
                return null;
        if (FieldManager.Here is not { } area)
            return null;
        if (ParkControl.FindBuildDecoGridForParkList(decoId, area.GetParkAll(), near) is { } place)
            return place;
        ParkControl.OpenNoFreeGridDialog(null).Forget();
        return null;
    }

    /// <summary>The next copy goes beside the last one, if there is room.</summary>
    /// <param name="side">Which is tried first, as a step.</param>
    /// <returns>The side where it is.</returns>
    public Vector2Int PutOutNext(DecoControl last, Vector2Int side, EditModeParam param, Action onNoGrid)
    {
        if (ParkControl.FindNext(
            last, side, park => CreateDummy(last.Id, park), ParkControl.CountFlaws(GetDecoSize(last.Id), isNext: true)) is not var (park, cell))
        {
            ParkControl.OpenNoFreeGridDialog(onNoGrid).Forget();
            return default;
        }
        park.EditParkDeco(last.Id, last.UserDecoId, cell, param);
        return ParkControl.SideOf(last, park, cell.Point);
    }
}

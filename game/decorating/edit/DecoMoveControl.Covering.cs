/*
 * Finds what a held object would cover and puts such things into storage. FindCovered walks the
 * cells of the object's footprint; GetStockOverrideObject calls it for the object in hand, only
 * while the overwrite setting is on. StockObjects asks the server first and touches the field only
 * after it has agreed.
 */
namespace Mewkin2;

// With the player's leave, things may be put onto others, which then go into storage.
public sealed partial class DecoMoveControl
{
    /// <summary>What would go into storage if the object stayed here.</summary>
    public List<IGridObject> GetStockOverrideObject()
        => moveTarget is { } target && SettingUtil.EditModeEnable(SettingUtil.EditModeType.OverWrite)
            ? FindCovered(target, Park!, start)
            : [];

    /// <summary>Each once.</summary>
    public static List<IGridObject> FindCovered(IGridObject target, ParkControl park, Vector2Int start)
    {
        var (size, covered) = (target.EditParam!.Size, new List<IGridObject>());
        for (var x = start.X; x < start.X + size.X; x++)
            for (var y = start.Y; y < start.Y + size.Y; y++)
            {
                if (park.Grid[x, y] is not { } cell)
                    continue;
                // A thing spanning several cells turns up in each of them, and the target may
                // still stand in its own, so both are checked.
                if (cell[target.IsFloor] is { CanOverride: true, HasCheckOverride: true } other && other != target
                    && !covered.Contains(other))
                    covered.Add(other);
                // An object that can't stand on floor decoration displaces the floor too, whatever
                // its CanOverride says.
                if (!target.IsFloor && !target.CanPutFloor && cell.UseDecoFloor is { } floor && !covered.Contains(floor))
                    covered.Add(floor);
            }
        return covered;
    }

    /// <summary>Puts them all away.</summary>
    /// <returns>False when the server refused it.</returns>
    public static async Task<bool> StockObjects(IReadOnlyCollection<IGridObject> things)
    {
        if (!await DecoManager.I.CallRemoveApi([.. things.Select(static thing => thing.PositionInfo).OfType<Net.PositionInfo>()]))
            return false;
        FacilityManager.GetInstance()?.OnSuccessAreaRemoveObjectApi(things.OfType<FacilityControl>());
        foreach (var thing in things)
        {
            // The flight isn't awaited, so the things leave together.
            if (!thing.IsSelectStorage)
                UIFacilityDecoStockDirection.FlyToStorage(thing).Forget();
            thing.EditParam?.HideGrid();
            thing.OnStartStockDirector();
            thing.Stock(null, isForceOpenPath: true);
        }
        return true;
    }
}

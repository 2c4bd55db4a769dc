using Engine.Physics;
using Mewkin2.Net;

namespace Mewkin2;

// What lies below the Mewkin.
public sealed partial class UIPickup
{
    const string Key_BlinkData_Enable = "pickup_enable", Key_Error = "error";
    const int Ground = 1 << LayerDefine.FieldDragTarget;

    /// <summary>Farther away from a cell than this, the Mewkin isn't over it.</summary>
    const float CellReach = 1.2f;

    /// <summary>Of its body, from the feet.</summary>
    const float Middle = 0.4f;

    static readonly Vector2Int SerchGridSize = new(2, 2);

    ParkControl[]? cachedAllParks;
    ObjectBase? currentTarget;

    /// <summary>The first thing of a park that a look through the Mewkin meets, or the one in whose cells it would stand.</summary>
    void UpdateDropTarget()
    {
        if (currentState == PickupState.Init)
            return;
        var next = FindTarget();
        if (next == currentTarget.OrNull())
            return;
        if (mewkin is PlayerMewkin worker)
            lights.Point(
                worker, next is FacilityControl house && IsAccepting(house) ? FieldThings.WorkplaceOf(house) : null,
                worker.CachedTransform);
        ChangePickupState(PickupState.Idle);
        currentTarget = next;
        if (next is not null)
            ChangePickupState(PickupState.Effective);
    }

    ObjectBase? FindTarget()
    {
        var camera = CameraManager.I.Main;
        var ray = camera.ScreenPointToRay(camera.OnScreen(mewkin!.CachedTransform.Position + new Vector3(0, Middle, 0)));
        var length = Cast.Ray(ray, CameraManager.Laycast3DLength, out var ground, Ground) ? ground.Distance : CameraManager.Laycast3DLength;
        var found = FieldThings.Find(ray, length, out _) ?? FindInCells(ground.Point);
        return IsInteresting(found) ? found : null;
    }

    ObjectBase? FindInCells(Vector3 point)
    {
        cachedAllParks ??= FieldManager.I.CurrentArea!.GetParkAll();
        var (least, nearest) = (CellReach, (DecoGrid?)null);
        foreach (var park in cachedAllParks)
            if (park.Grid.GetNearByPositionAll(point, SerchGridSize, gridMoveValue: 1) is { } cell
                && Vector3.Distance(cell.WorldPos, point) is var distance && distance < least)
                (least, nearest) = (distance, cell);
        return nearest?.UseDeco as ObjectBase;
    }

    /// <summary>Houses without work and things that nobody can play with are no more than the ground.</summary>
    static bool IsInteresting(ObjectBase? thing) => thing switch
    {
        null or FacilityBuilding => false,
        FacilityControl house => FieldThings.WorkplaceOf(house) is { IsWorking: true },
        DecoControl deco => deco is { IsPlayable: true, Data.Deco.ActionType: DecoActionType.Playable },
        _ => false,
    };

    /// <summary>Whether the Mewkin can go there.</summary>
    bool IsAccepting(ObjectBase thing) => thing switch
    {
        FacilityControl house => mewkin is PlayerMewkin && FieldThings.WorkplaceOf(house)?.Playable?.WorkStartPoint(0) is not null,
        DecoControl deco => deco.Playable?.GetEntryPoint(0) is not null,
        _ => false,
    };

    void ChangePickupState(PickupState next)
    {
        if (next == currentState)
            return;
        currentState = next;
        if (next == PickupState.Effective && currentTarget.OrNull() is { } target)
        {
            var accepts = IsAccepting(target);
            target.ChangeBlinkData(targetBlinkData);
            target.StartBlinkColor(ObjectBase.BlinkType.Light);
            target.SetColor(
                targetBlinkData.GetColor(accepts ? Key_BlinkData_Enable : Key_Error)
                    ?? (accepts ? new Color(0, 1, 0) : new Color(1, 0, 0)));
            hanging?.Blackboard.Set(Key_Blackboard_Effective, accepts);
            return;
        }
        ResetTargetGridObject(currentTarget.OrNull());
        if (next != PickupState.Idle)
            return;
        currentTarget = null;
        hanging?.Blackboard.Set(Key_Blackboard_Effective, false);
    }

    static void ResetTargetGridObject(ObjectBase? thing)
    {
        if (thing is null)
            return;
        thing.ChangeBlinkData(GameUI.IsValid ? GameUI.I.editButtons.OrNull()?.blinkData : null);
        thing.SetDefaultColor();
        thing.EndBlinkColor();
    }
}

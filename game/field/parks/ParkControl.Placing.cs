using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// Where something new finds its place.
public sealed partial class ParkControl
{
    /// <summary>How far above the ground even a small thing is seen.</summary>
    const float SeenHeight = 0.5f;

    /// <summary>So much room is left around a door.</summary>
    const float DoorRoom = 1f;

    /// <summary>The nearest place with room.</summary>
    /// <param name="floorCheck">Not on floors.</param>
    public DecoGrid? GetFreeGrid(IGridObject obj, Vector3 origin, bool shouldLimitSearchRange, bool floorCheck = false)
        => Grid.GetNearByWorldPosition(obj, FirstCellAround(obj, origin), shouldLimitSearchRange, floorCheck);

    /// <summary>The nearest place where things may stand, taken or not.</summary>
    public DecoGrid? GetNearByPositionUsable(IGridObject obj, Vector3 origin)
        => Grid.GetNearByPositionUsable(FirstCellAround(obj, origin), obj.EditParam!.Size, obj.GridMoveValue, isCenter: false);

    DecoGrid? GetNearByPositionFree(IGridObject obj, Vector3 origin) => Grid.GetNearByPositionFree(obj, FirstCellAround(obj, origin));

    /// <summary>Where a thing begins whose middle is there.</summary>
    Vector3 FirstCellAround(IGridObject obj, Vector3 middle) => middle - ToMiddle(obj.EditParam!.Size);

    /// <summary>The way from the first cell of a thing to its middle.</summary>
    Vector3 ToMiddle(Vector2Int size) => Vector3.TransformNormal(new Vector3(size.X - 1, 0, size.Y - 1) * (GridSize / 2f), CachedTransform.LocalToWorld);

    /// <summary>Nobody looks for a new thing behind a house or the store, or wants it right before a door or a whole house.</summary>
    /// <returns>Tells whether the camera sees all of a thing of that size that begins there, and all doors and houses stay in sight.</returns>
    public static Func<ParkControl, DecoGrid, bool> InSight(Vector2Int size)
    {
        var houses = World.Current.FindAll<FacilityControlBase>();
        var doors = houses.SelectMany(static house => house.m_doorControl?.Doors ?? []).Where(static door => door.IsOutside).Select(static door => door.Animator.OrNull()?.Transform.Position).OfType<Vector3>().ToList();
        var toCamera = -CameraManager.I.Control.CachedTransform.Forward;
        var sights = houses.ConvertAll(house => new Ray(house.GetFullBounds().Center, toCamera));
        // About as high as it is wide.
        var height = new Vector3(0, Math.Min(size.X, size.Y) * GridSize, 0);
        return (park, cell) =>
        {
            var middle = cell.WorldPos + park.ToMiddle(size);
            var room = DoorRoom + Math.Max(size.X, size.Y) * GridSize / 2f;
            if (doors.Exists(door => Vector3.Distance(door, middle) <= room))
                return false;
            Vector3[] corners = [Corner(1, 1), Corner(size.X, 1), Corner(1, size.Y), Corner(size.X, size.Y)];
            var thing = Bounds.Empty.With(corners[0]).With(corners[^1] + height);
            return !sights.Exists(sight => thing.IsMetBy(sight, CameraManager.Laycast3DLength)) && IsSeen(middle) && Array.TrueForAll(corners, IsSeen);

            Vector3 Corner(int x, int y) => cell.WorldPos + park.ToMiddle(new(x, y)) * 2;
        };

        bool IsSeen(Vector3 place)
        {
            var sight = new Ray(place + new Vector3(0, SeenHeight, 0), toCamera);
            return houses.TrueForAll(house => !house.IntersectRay(sight, CameraManager.Laycast3DLength));
        }
    }

    DecoGrid? GetFreeGrid(IGridObject obj, Vector3 origin, Func<ParkControl, DecoGrid, bool> isGood)
    {
        var (start, size) = (FirstCellAround(obj, origin), obj.EditParam!.Size);
        return Grid.GetFreeGrids(obj).OrderBy(Gaps).ThenBy(cell => Vector3.DistanceSquared(cell.WorldPos, start)).FirstOrDefault(cell => isGood(this, cell));

        // Houses that stand in rows leave room for the next ones.
        int Gaps(DecoGrid cell) => Math.Sign(cell.Point.X % size.X) + Math.Sign(cell.Point.Y % size.Y);
    }

    /// <summary>
    /// The nearest place with room, be it out of sight or, where nothing else is left, on the way along a park. When all is full,
    /// the nearest place of all: the player moves the thing on from there.
    /// </summary>
    /// <param name="makeWanted">Looks for the place in that park.</param>
    /// <param name="isGood">Such a place is preferred to a nearer one.</param>
    public static (ParkControl Park, DecoGrid Cell)? FindNearest(IReadOnlyList<ParkControl> parks, Vector3 target, Func<ParkControl, IGridObject?> makeWanted, Func<ParkControl, DecoGrid, bool>? isGood = null)
        => FindFree(parks, target, makeWanted, isGood) ?? FindNearest(parks, target, makeWanted, static (park, wanted, target) => park.GetNearByPositionUsable(wanted, target));

    /// <inheritdoc cref="FindNearest(IReadOnlyList{ParkControl}, Vector3, Func{ParkControl, IGridObject?}, Func{ParkControl, DecoGrid, bool}?)"/>
    /// <returns>None when all is full.</returns>
    public static (ParkControl Park, DecoGrid Cell)? FindFree(IReadOnlyList<ParkControl> parks, Vector3 target, Func<ParkControl, IGridObject?> makeWanted, Func<ParkControl, DecoGrid, bool>? isGood = null)
        => (isGood is null ? null : FindNearest(parks, target, makeWanted, (park, wanted, target) => park.GetFreeGrid(wanted, target, isGood)))
        ?? FindNearest(parks, target, makeWanted, static (park, wanted, target) => park.GetFreeGrid(wanted, target, shouldLimitSearchRange: false))
        ?? FindNearest(parks, target, makeWanted, static (park, wanted, target) => park.GetNearByPositionFree(wanted, target));

    /// <summary>Where the next copy goes: beside the last one, else wherever there is room. When all is full, it is held beside the last one.</summary>
    /// <param name="side">Which is tried first, as a step.</param>
    public static (ParkControl Park, DecoGrid Cell)? FindNext(IGridObject last, Vector2Int side, Func<ParkControl, IGridObject?> makeWanted)
    {
        var (park, point) = (last.EditParam!.Park, last.EditParam.Point);
        if (makeWanted(park) is not { } wanted)
            return null;
        return On(park.Grid.GetFourSidesByPoint(wanted, point, side, last.name))
            ?? FindFree(park.Area.GetParkAll(), last.CachedTransform.Position, makeWanted)
            ?? On(park.Grid.GetTakenSide(wanted, point, side));

        (ParkControl, DecoGrid)? On(DecoGrid? cell) => cell is null ? null : (park, cell);
    }

    /// <summary>On which side of the last copy the next one stands, as a step; none in another park.</summary>
    public static Vector2Int SideOf(IGridObject last, ParkControl park, DecoGrid cell)
        => last.EditParam is { } before && before.Park == park ? new(Math.Sign(cell.Point.X - before.Point.X), Math.Sign(cell.Point.Y - before.Point.Y)) : default;

    static (ParkControl Park, DecoGrid Cell)? FindNearest(IReadOnlyList<ParkControl> parks, Vector3 target, Func<ParkControl, IGridObject?> makeWanted, Func<ParkControl, IGridObject, Vector3, DecoGrid?> find)
    {
        var (nearest, least) = (((ParkControl, DecoGrid)?)null, float.MaxValue);
        foreach (var park in parks)
            if (makeWanted(park) is { } wanted && find(park, wanted, target) is { } cell && Vector3.Distance(cell.WorldPos, target) is var distance && distance < least)
                (nearest, least) = ((park, cell), distance);
        return nearest;
    }

    /// <summary>The player puts up a new decoration, which begins at this cell until it is moved.</summary>
    public DecoControl? EditParkDeco(int decoId, string userDecoId, DecoGrid cell, EditModeParam editParam)
    {
        if (DecoManager.I.CreateDeco(decoId, this) is not { } deco)
            return null;
        // Until the player has decided, everybody walks on as before, and whatever stands there keeps its cells.
        FieldManager.I.Path.IsLockPath = true;
        deco.Init();
        deco.SetUpGrid(this, decoId, userDecoId, cell.Point, (int)Area.DefaultDecoDirectionType * 90);
        deco.SetUpRendering();
        deco.SetUpPhysics();
        Add(deco);
        deco.PlayBuildAnimation();
        SoundEffects.Play(DecoControl.BuildSound);
        deco.StartEditMode(editParam);
        return deco;
    }

    public static async Task OpenNoFreeGridDialog(Action? onClose)
    {
        await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK,
            TextHolder.I.Get(Category.Park, TextIdPark.CanNotDeploymentDecoTitle), TextHolder.I.Get(Category.Park, TextIdPark.CanNotDeploymentDecoBody));
        onClose?.Invoke();
    }
}

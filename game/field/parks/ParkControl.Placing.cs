using Multilingual;

namespace Mewkin2;

// Where something new finds its place.
public sealed partial class ParkControl
{
    /// <summary>How far above the ground even a small thing is seen.</summary>
    const float SeenHeight = 0.5f;

    /// <summary>Of its corners and its middle so many are behind a house: the player would overlook it.</summary>
    const int HalfHidden = 3;

    /// <summary>So many flaws are better than a place that hides a house, or takes the room of the next one.</summary>
    const int HiddenHouse = 3, LostHouse = 4;

    /// <summary>Worse than all that can be wrong with a place in sight, and with one where the thing may stay.</summary>
    const int OutOfSight = 50, Refused = 200;

    /// <summary>The nearest place with room.</summary>
    /// <param name="floorCheck">Not on floors.</param>
    public DecoGrid? GetFreeGrid(IGridObject obj, Vector3 origin, bool shouldLimitSearchRange, bool floorCheck = false)
        => Grid.GetNearByWorldPosition(obj, FirstCellAround(obj, origin), shouldLimitSearchRange, floorCheck);

    /// <summary>The nearest place where things may stand, taken or not.</summary>
    public DecoGrid? GetNearByPositionUsable(IGridObject obj, Vector3 origin)
        => Grid.GetNearByPositionUsable(FirstCellAround(obj, origin), obj.EditParam!.Size, obj.GridMoveValue, isCenter: false);

    /// <summary>
    /// Where things may stand, taken or not: the place with the fewest flaws, and of equal ones the nearest. One where others would
    /// make room comes first.
    /// </summary>
    (DecoGrid Cell, int Flaws)? GetBestUsable(IGridObject obj, Vector3 origin, Func<ParkControl, DecoGrid, int> countFlaws)
    {
        var start = FirstCellAround(obj, origin);
        var places = Grid.GetUsableGrids(obj.EditParam!.Size, obj.GridMoveValue)
            .ConvertAll(cell => (Cell: cell, Flaws: countFlaws(this, cell) + (Grid.IsAvailable(cell.Point, obj) ? 0 : Refused)));
        return places.Count == 0 ? null : places.MinBy(place => (place.Flaws, Vector3.DistanceSquared(place.Cell.WorldPos, start)));
    }

    DecoGrid? GetNearByPositionFree(IGridObject obj, Vector3 origin) => Grid.GetNearByPositionFree(obj, FirstCellAround(obj, origin));

    /// <summary>Where a thing begins whose middle is there.</summary>
    Vector3 FirstCellAround(IGridObject obj, Vector3 middle) => middle - ToMiddle(obj.EditParam!.Size);

    /// <summary>The way from the first cell of a thing to its middle.</summary>
    Vector3 ToMiddle(Vector2Int size)
        => Vector3.TransformNormal(new Vector3(size.X - 1, 0, size.Y - 1) * (GridSize / 2f), CachedTransform.LocalToWorld);

    /// <summary>Nobody looks for a new thing behind a house or the store, or wants it right before a whole house.</summary>
    /// <param name="isNext">The player has just put down one like it, and stays there: what is in sight comes first.</param>
    /// <returns>
    /// Counts what is wrong with a place where a thing of that size begins: its corners and middle, as far as the camera doesn't see
    /// them, the houses that it hides, and the way along the park when it lies there.
    /// </returns>
    public static Func<ParkControl, DecoGrid, int> CountFlaws(Vector2Int size, bool isNext = false)
    {
        var houses = World.Current.FindAll<FacilityControlBase>();
        // Whoever has something in hand looks down on it more steeply than before.
        var camera = CameraManager.I.Control;
        var angles = Angles.ToEuler(camera.CachedTransform.Rotation);
        var steep = ToCamera(Math.Max(angles.X, camera.EditModeProfile?.MinRotationX ?? 0), angles.Y);
        // At the upper edge of the picture a roof hides more than in the middle, where everything else is brought.
        var eye = camera.LookAtPosition + steep * camera.Distance;
        // What is hidden stays so when the camera comes down again.
        var sights = houses.ConvertAll(house => new Ray(house.GetFullBounds().Center, ToCamera(angles.X, angles.Y)));
        // About as high as it is wide.
        var height = new Vector3(0, Math.Min(size.X, size.Y) * GridSize, 0);
        return (park, cell) =>
        {
            var thing = Bounds.Empty.With(park.CornerOf(cell, 1, 1)).With(park.CornerOf(cell, size.X, size.Y) + height);
            var hidden = park.CountHidden(cell, size, houses, ToEye);
            var isSeen = hidden < HalfHidden && CameraControl.IsInView(cell.WorldPos + park.ToMiddle(size));
            return hidden + (isNext && !isSeen ? OutOfSight : 0)
                + sights.Count(sight => thing.IsMetBy(sight, CameraManager.Laycast3DLength)) * HiddenHouse
                + (cell.Point.Y == 0 ? 1 : 0);
        };

        Vector3 ToEye(Vector3 place) => CameraControl.IsInView(place) ? Vector3.Normalize(eye - place) : steep;
    }

    /// <summary>Whether a thing of that size is seen as a whole where it begins, for a player who hasn't turned the island.</summary>
    public static Func<ParkControl, DecoGrid, bool> FindSights(Vector2Int size)
    {
        var (houses, camera) = (World.Current.FindAll<FacilityControlBase>(), CameraManager.I.Control);
        var toCamera = ToCamera(Angles.ToEuler(camera.CachedTransform.Rotation).X, camera.DefaultRotationEulerY);
        return (park, cell) => park.CountHidden(cell, size, houses, _ => toCamera) == 0;
    }

    static Vector3 ToCamera(float pitch, float yaw) => -Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(pitch, yaw, 0));

    Vector3 CornerOf(DecoGrid cell, int x, int y) => cell.WorldPos + ToMiddle(new(x, y)) * 2;

    /// <summary>How many of its corners and its middle are behind a house.</summary>
    int CountHidden(DecoGrid cell, Vector2Int size, List<FacilityControlBase> houses, Func<Vector3, Vector3> toCamera)
    {
        Vector3[] places =
        [
            CornerOf(cell, 1, 1), CornerOf(cell, size.X, 1), CornerOf(cell, 1, size.Y), CornerOf(cell, size.X, size.Y),
            cell.WorldPos + ToMiddle(size),
        ];
        return places.Count(place =>
        {
            var seen = place + new Vector3(0, SeenHeight, 0);
            var sight = new Ray(seen, toCamera(seen));
            return houses.Exists(house => house.IntersectRay(sight, CameraManager.Laycast3DLength));
        });
    }

    /// <returns>The place, and all that is wrong with it.</returns>
    (DecoGrid Cell, int Flaws)? GetFreeGrid(IGridObject obj, Vector3 origin, Func<ParkControl, DecoGrid, int> countFlaws)
    {
        var start = FirstCellAround(obj, origin);
        var size = obj.EditParam!.Size;
        var plots = Grid.FindPlots(DecoGridControl.HousePlot, obj.GridMoveValue);
        var room = DecoGridControl.CountHouses(plots);
        var places = Grid
            .GetFreeGrids(obj, isForPlayer: true)
            .Select(cell => (Cell: cell, Lost: HousesLost(cell)))
            .OrderBy(static place => place.Lost)
            .ThenBy(place => Gaps(place.Cell)).ThenBy(place => Vector3.DistanceSquared(place.Cell.WorldPos, start));
        (DecoGrid Cell, int Flaws)? best = null;
        // The tidiest and nearest first: once nothing better can come, the rest needn't be looked at.
        foreach (var (cell, lost) in places)
        {
            var cost = lost * LostHouse;
            if (cost >= best?.Flaws)
                break;
            if (cost + countFlaws(this, cell) is var flaws && !(flaws >= best?.Flaws))
                best = (cell, flaws);
        }
        return best;

        // A bench or a field finds a nook, and a house a corner: the next house still has to fit in.
        int HousesLost(DecoGrid cell) => obj.IsFloor ? 0 : room - DecoGridControl.CountHouses(plots, cell.Point, size);

        // Things that stand in rows leave no useless strips.
        int Gaps(DecoGrid cell) => Math.Sign(cell.Point.X % size.X) + Math.Sign(cell.Point.Y % size.Y);
    }

    /// <summary>
    /// The nearest place with room, be it out of sight or, where nothing else is left, on the way along a park. When all is full,
    /// the best place of all: the player moves the thing on from there.
    /// </summary>
    /// <param name="makeWanted">Looks for the place in that park.</param>
    /// <param name="countFlaws">A place with fewer flaws is preferred to a nearer one.</param>
    public static (ParkControl Park, DecoGrid Cell)? FindNearest(
        IReadOnlyList<ParkControl> parks, Vector3 target, Func<ParkControl, IGridObject?> makeWanted,
        Func<ParkControl, DecoGrid, int>? countFlaws = null)
        => FindFree(parks, target, makeWanted, countFlaws) ?? FindUsable(parks, target, makeWanted, countFlaws);

    /// <inheritdoc cref="FindNearest(IReadOnlyList{ParkControl}, Vector3, Func{ParkControl, IGridObject?}, Func{ParkControl, DecoGrid, int}?)"/>
    /// <returns>A place where things may stand, taken or not.</returns>
    public static (ParkControl Park, DecoGrid Cell)? FindUsable(
        IReadOnlyList<ParkControl> parks, Vector3 target, Func<ParkControl, IGridObject?> makeWanted,
        Func<ParkControl, DecoGrid, int>? countFlaws = null)
        => countFlaws is null
            ? FindNearest(parks, target, makeWanted, static (park, wanted, target) => park.GetNearByPositionUsable(wanted, target))
            : FindBest(parks, target, makeWanted, (park, wanted, target) => park.GetBestUsable(wanted, target, countFlaws));

    /// <inheritdoc cref="FindNearest(IReadOnlyList{ParkControl}, Vector3, Func{ParkControl, IGridObject?}, Func{ParkControl, DecoGrid, int}?)"/>
    /// <returns>None when all is full.</returns>
    public static (ParkControl Park, DecoGrid Cell)? FindFree(
        IReadOnlyList<ParkControl> parks, Vector3 target, Func<ParkControl, IGridObject?> makeWanted,
        Func<ParkControl, DecoGrid, int>? countFlaws = null)
        => (countFlaws is null
            ? null
            : FindBest(parks, target, makeWanted, (park, wanted, target) => park.GetFreeGrid(wanted, target, countFlaws)))
        ?? FindNearest(
            parks, target, makeWanted,
            static (park, wanted, target) => park.GetFreeGrid(wanted, target, shouldLimitSearchRange: false))
        ?? FindNearest(parks, target, makeWanted, static (park, wanted, target) => park.GetNearByPositionFree(wanted, target));

    /// <summary>The best place for a decoration, whose template has to be there.</summary>
    public static (ParkControl Park, DecoGrid Cell)? FindBuildDecoGridForParkList(
        int decoId, IReadOnlyList<ParkControl> parks, Vector3 target)
        => FindNearest(parks, target, park => DecoManager.I.CreateDummy(decoId, park), CountFlaws(DecoManager.GetDecoSize(decoId)));

    /// <summary>Something of that size finds a place.</summary>
    public static bool HasRoom(IReadOnlyList<ParkControl> parks, Vector2Int size)
        => HasRoom(parks, park => new DummyGridObject(park, size, default));

    /// <summary>There is a place for it, be it one from which others go into storage with the player's leave.</summary>
    public static bool HasRoom(IReadOnlyList<ParkControl> parks, Func<ParkControl, IGridObject> makeWanted)
        => parks.Any(park => makeWanted(park) is var wanted
            && park.Grid.GetUsableGrids(wanted.EditParam!.Size, wanted.GridMoveValue)
                .Exists(cell => park.Grid.IsAvailable(cell.Point, wanted)));

    /// <summary>
    /// Where the next copy goes: beside the last one, else beside others of its kind in sight, else wherever there is room.
    /// When all is full, it is held beside the last one.
    /// </summary>
    /// <param name="side">Which is tried first, as a step.</param>
    /// <param name="countFlaws">A place elsewhere with fewer flaws is preferred to a nearer one.</param>
    public static (ParkControl Park, DecoGrid Cell)? FindNext(
        IGridObject last, Vector2Int side, Func<ParkControl, IGridObject?> makeWanted,
        Func<ParkControl, DecoGrid, int>? countFlaws = null)
    {
        var (park, point) = (last.EditParam!.Park, last.EditParam.Point);
        if (makeWanted(park) is not { } wanted)
            return null;
        return On(park.Grid.GetFourSidesByPoint(
                wanted, point, side, last.name, cell => countFlaws is null || countFlaws(park, cell) < OutOfSight))
            ?? FindFree(park.Area.GetParkAll(), last.CachedTransform.Position, makeWanted, countFlaws)
            ?? On(park.Grid.GetTakenSide(wanted, point, side));

        (ParkControl, DecoGrid)? On(DecoGrid? cell) => cell is null ? null : (park, cell);
    }

    /// <summary>On which side of the last copy the next one stands, as a step; none in another park.</summary>
    public static Vector2Int SideOf(IGridObject last, ParkControl park, Vector2Int point)
        => last.EditParam is { } before && before.Park == park
            ? new(Math.Sign(point.X - before.Point.X), Math.Sign(point.Y - before.Point.Y))
            : default;

    static (ParkControl Park, DecoGrid Cell)? FindNearest(
        IReadOnlyList<ParkControl> parks, Vector3 target, Func<ParkControl, IGridObject?> makeWanted,
        Func<ParkControl, IGridObject, Vector3, DecoGrid?> find)
        => FindBest(parks, target, makeWanted, (park, wanted, target) => find(park, wanted, target) is { } cell ? (cell, 0) : null);

    /// <summary>The place with the fewest flaws, and of equal ones the nearest.</summary>
    static (ParkControl Park, DecoGrid Cell)? FindBest(
        IReadOnlyList<ParkControl> parks, Vector3 target, Func<ParkControl, IGridObject?> makeWanted,
        Func<ParkControl, IGridObject, Vector3, (DecoGrid Cell, int Flaws)?> find)
    {
        var (best, least) = (((ParkControl, DecoGrid)?)null, (int.MaxValue, float.MaxValue));
        foreach (var park in parks)
            if (makeWanted(park) is { } wanted && find(park, wanted, target) is var (cell, flaws)
                && (flaws, Vector3.Distance(cell.WorldPos, target)) is var rank && rank.CompareTo(least) < 0)
                (best, least) = ((park, cell), rank);
        return best;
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
        BuildDirection(deco);
        deco.StartEditMode(editParam);
        return deco;
    }

    static void BuildDirection(DecoControl deco)
    {
        deco.PlayBuildAnimation();
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Heavy);
        SoundEffects.Play(DecoControl.BuildSound);
    }

    /// <param name="onClose">Called when the player has read it.</param>
    /// <param name="isHouse">Nothing but a house finds no room.</param>
    public static async Task OpenNoFreeGridDialog(Action? onClose, bool isHouse = false)
    {
        var (title, body) = isHouse
            ? (TextIdPark.CanNotBuildDialogTitle, TextIdPark.CanNotBuildDialogMessage)
            : (TextIdPark.CanNotDeploymentDecoTitle, TextIdPark.CanNotDeploymentDecoBody);
        await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(title), Text(body));
        onClose?.Invoke();
    }
}

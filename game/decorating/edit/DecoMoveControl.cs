using Engine.Physics;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Moves what the player has taken up over the parks of the area, one thing at a time.</summary>
[Serializable]
public sealed partial class DecoMoveControl
{
    readonly OverrideGridControl overrideGridControl = new();

    IGridObject? moveTarget;
    Vector2Int start;
    BoxCollider? moveTargetCollider;
    IDisposable? aboveEverything;

    /// <summary>Above which park it is held.</summary>
    public ParkControl? Park { get; private set; }

    /// <summary>The player has moved or turned it since it was taken up.</summary>
    public bool HasMoved { get; private set; }

    GridObjectEditParam Place => moveTarget!.EditParam!;

    /// <summary>The player can move it now.</summary>
    public bool IsMoveMode
        => moveTarget.IsAlive() && !InputManager.IsMultiTouching
        && (!GameUI.IsValid || GameUI.I.Stacker.IsEmpty || ServiceLocator<IFieldScreens>.Instance?.IsMultipleEditOpen == true);

    /// <summary>The player holds something over these cells.</summary>
    public bool IsOver(ParkControl park, Vector2Int point, Vector2Int size)
        => moveTarget.IsAlive() && Park == park && DecoGridControl.Overlap(start, Place.Size, point, size);

    static bool IsSingleEdit => FieldManager.I.CurrentEditModeType == MultipleEditModeUtility.EditModeType.None;

    public void Init() => InputManager.OnDragGlobal += OnDrag;
    public void Release() => InputManager.OnDragGlobal -= OnDrag;

    /// <summary>What was being moved before goes back to its place, or into storage when it never had one.</summary>
    public void MoveStart(IGridObject target, bool isNewPlacement)
    {
        if (moveTarget is ObjectBase { IsNewPlacement: true } former)
            BackToStock((IGridObject)former);
        else
            MoveEnd(isApply: false, isContinuous: false);
        (moveTarget, Park, start, HasMoved) = (target, target.EditParam!.Park, target.EditParam.Point, false);
        (holder, goal) = (isNewPlacement ? null : InputManager.FirstFinger, target.CachedTransform.Position);
        Place.ShowGrid(isDarken: false);
        Place.UpdateGrid(Park, start, isAvailable: true, isMoveStart: true);
        Place.IsAvailableMovePos = !isNewPlacement || IsAvailable();
        overrideGridControl.ShowOverrideGrid(target, Park, start);
        if (IsSingleEdit)
            ShowLines(true);
        MakeTouchable(target);
        aboveEverything = RenderingUtility.SetMostTopMaterialParameters(target.gameObject!);
    }

    /// <summary>All of its cells can be touched, in front of whatever else is there.</summary>
    void MakeTouchable(IGridObject target)
    {
        var (size, height) = ((Vector2)Place.DefaultSize * ParkControl.GridSize, target.GetFullBounds().Size.Y);
        moveTargetCollider = new SceneObject("MoveCollider", target.CachedTransform) { Layer = LayerDefine.Front }.Add<BoxCollider>();
        (moveTargetCollider.Size, moveTargetCollider.Center) = (new Vector3(size.X, height, size.Y), new Vector3(0, height / 2f, 0));
        moveTargetCollider.Owner.Add<TapEventReceiver>().SetOnTapDown(StartDrag);
        if (IsSingleEdit)
            InputManager.I.TapTargetLayer = 1 << LayerDefine.Front;
    }

    /// <summary>The player lets go of it for good.</summary>
    /// <param name="isApply">It stays where it is, if it may. Otherwise it goes back.</param>
    /// <param name="isContinuous">The next copy follows.</param>
    /// <returns>Where it stands now; none when it went back or can't stay.</returns>
    public PositionInfo? MoveEnd(bool isApply, bool isContinuous)
    {
        if (moveTarget is not { } target || isApply && !Place.IsAvailableMovePos)
            return null;
        LetGo();
        PositionInfo? placed = null;
        if (isApply)
        {
            target.EditParam!.Move(Park!, start);
            placed = new PositionInfo(start, target.EditParam.Direction, Park!.ParkId)
            {
                UserAreaPositionId = target.PositionInfo?.UserAreaPositionId,
            };
            DecoManager.I.MakeRoom(placed, target.EditParam.Size);
        }
        target.EditParam!.IsAvailableMovePos = true;
        if (IsSingleEdit && !isContinuous)
        {
            target.EditParam.HideGrid();
            ShowLines(false);
        }
        target.EndEditMode(isApply);
        return placed;
    }

    /// <summary>What never had a place disappears.</summary>
    public void BackToStock(IGridObject target)
    {
        target.EditParam!.HideGrid();
        if (IsSingleEdit)
            ShowLines(false);
        LetGo();
        target.Stock(null, isForceOpenPath: true);
    }

    void LetGo()
    {
        if (IsMoveDrag)
            EndDrag();
        moveTarget = null;
        if (moveTargetCollider.IsAlive())
            moveTargetCollider.Owner.DestroyNow();
        aboveEverything?.Dispose();
        aboveEverything = null;
        if (InputManager.IsValid)
            InputManager.I.TapTargetLayer = InputManager.DefaultTapTargetLayer;
        FieldManager.I.Path.IsLockPath = false;
        overrideGridControl.HideOverrideGrid();
    }

    static void ShowLines(bool isShown)
    {
        foreach (var park in FieldManager.Here?.GetParkAll() ?? [])
            park.IsActiveGridLine = isShown;
    }
}

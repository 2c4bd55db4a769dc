using Mewkin2.Net;
using DirectionType = Mewkin2.DecoManager.DirectionType;

namespace Mewkin2;

// While the player moves the object about.
public sealed partial class GridObjectEditParam
{
    public static readonly Color defaultMoveDisableColor = new(1f, 0.5f, 0.5f);

    GridDisplay? display;
    bool isAvailableMovePos = true;

    // What a cancelled edit goes back to.
    DirectionType moveStartDirection;
    Vector2Int EditStartSize { get; set; }

    /// <summary>The cells below the object can be shown.</summary>
    public bool CreatedGridDisplay => display is not null;

    /// <summary>Of what can't stay where it is held.</summary>
    public static Color MoveDisableColor
        => ServiceLocator<IFieldScreens>.Instance?.CommonBlinkData.OrNull()?.GetColor("error") ?? defaultMoveDisableColor;

    /// <summary>It may stay where it is held.</summary>
    public bool IsAvailableMovePos
    {
        get => isAvailableMovePos;
        set
        {
            isAvailableMovePos = value;
            GridObject.SetColor(value ? Color.White : MoveDisableColor);
        }
    }

    /// <summary>The player takes the object up. Its cells and paths are free meanwhile.</summary>
    public void BeginEditMode(EditModeParam data)
    {
        (isAvailableMovePos, moveStartDirection, EditStartSize) = (true, Direction, Size);
        DecoManager.I.BeginEdit(GridObject, data);
        GridObject.OpenPath(false);
        GridObject.OpenGrid();
        if (StartDecoGrid is { } cell)
            GridObject.MoveTo(cell);
    }

    /// <summary>The object stays where the player has put it.</summary>
    public void Move(ParkControl park, Vector2Int start)
    {
        Place(park, start, Direction, Size);
        OnMoved?.Invoke();
    }

    /// <summary>Back to where it stood.</summary>
    public void EditCancel() => Place(Park, Point, moveStartDirection, EditStartSize);

    /// <summary>Back to where the server says it stands.</summary>
    public void Return(PositionInfo place)
    {
        if (FieldManager.Here?.GetPark(place.ParkId) is not { } park)
            return;
        GridObject.OpenPath(true);
        var direction = DecoManager.GetGridDirectionType(place.Direction);
        Place(park, place.Point, direction, Turned(direction));
    }

    void Place(ParkControl park, Vector2Int start, DirectionType direction, Vector2Int size)
    {
        // A house that was just built may have taken its old ground again while it was held.
        GridObject.OpenPath(false);
        if (park != Park)
        {
            Park.Remove(GridObject);
            park.Add(GridObject);
        }
        Park = park;
        Point = start;
        Direction = direction;
        Size = size;
        ApplyPosition();
        GridObject.UpdateBounds();
        GridObject.ClosePath(false);
    }

    /// <summary>A quarter to the right, on the cells that fit it then.</summary>
    public void AddRotation()
    {
        Direction = (DirectionType)(((int)Direction + 1) % (int)DirectionType.Max);
        SwapSize();
        ApplyRotation();
        DecoManager.I.MoveControl.FixedRotateDecoGrid();
    }

    void SwapSize() => Size = new(Size.Y, Size.X);

    public void CreateGridDisplay() => display ??= new GridDisplay(this);

    /// <summary>Shows the cells on which it stands.</summary>
    public void ShowGrid(bool isDarken)
        => display?.Show(
            isDarken || GridObject.IsNonInstallableAreaDeco
                || FieldManager.GetInstance()?.CurrentEditModeType == MultipleEditModeUtility.EditModeType.Storage
                    && !GridObject.CanStorage);

    /// <summary>Shows the cells above which it is held, and whether it may stay there.</summary>
    public void UpdateGrid(ParkControl park, Vector2Int start, bool isAvailable, bool isMoveStart)
        => display?.Follow(park, start, isAvailable, isMoveStart);

    public void HideGrid() => display?.Hide();
}

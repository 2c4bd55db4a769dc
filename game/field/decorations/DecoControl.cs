using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A decoration in a park.</summary>
public partial class DecoControl : ObjectBase, IGridObject
{
    /// <summary>Of those that the tables don't know.</summary>
    public static readonly Vector2Int SmallestSize = new(2, 2);

    /// <summary>Marks ground where nothing can be put.</summary>
    public bool isNonInstallableAreaDeco;

    public string name => Owner.Name;
    public SceneObject gameObject => Owner;

    public int Id { get; private set; }
    public string UserDecoId { get; private set; } = "";

    /// <summary>The player's record of all decorations of this kind; none for what belongs to the area.</summary>
    public UserDeco? Data { get; private set; }

    public PositionInfo? PositionInfo { get; private set; }
    public GridObjectEditParam? EditParam { get; private set; }
    public DateTime NewPutTime { get; set; }
    public DateTime MovedTime { get; set; }

    /// <summary>Lets it grow together with its neighbours, if it does that.</summary>
    public DecoJoints? Joints { get; private set; }

    public override ParkControl? PlacementPark => EditParam?.Park;
    protected override Vector3 BoundsOffset => default;
    protected override bool IsTapableMewkinPlayingObject => true;

    // Its ways on the cells.
    public virtual bool IsFloor => false;
    public virtual bool IsFence => false;
    public virtual bool IsFenceConnector => false;
    public bool IsNonInstallableAreaDeco => isNonInstallableAreaDeco;
    public virtual bool CanPutFloor => !isNonInstallableAreaDeco;
    public virtual bool CanOverride => CanStorage && SettingUtil.EditModeEnable(SettingUtil.EditModeType.OverWrite);
    public virtual bool HasCheckOverride => true;
    public virtual bool IsCanMove(Vector2Int point) => true;
    public void MoveTo(DecoGrid cell)
        => Join(EditParam is { IsAvailableMovePos: true } ? DecoManager.I.MoveControl.Park : null, cell.Point);
    public void AddRotation() => EditParam!.AddRotation();

    /// <summary>Gives it the place that the server knows.</summary>
    public void SetUpGrid(ParkControl park, DecoPosition placement)
    {
        PositionInfo = placement.PositionInfo;
        SetUpGrid(park, placement.DecoId, placement.UserDecoId, PositionInfo.Point, PositionInfo.Direction);
    }

    /// <summary>Gives it a place that the server doesn't know yet.</summary>
    public void SetUpGrid(ParkControl park, int decoId, string userDecoId, Vector2Int start, int degrees)
    {
        (Id, UserDecoId, Data) = (decoId, userDecoId, ServerDataManager.I.UserDeco.Get(userDecoId));
        EditParam ??= new GridObjectEditParam(DecoManager.GetDecoSize(decoId));
        EditParam.SetUp(this, park, start, degrees);
    }

    public void SetPositionInfo(PositionInfo position) => PositionInfo = position;

    /// <summary>It was bought, and is the player's now.</summary>
    public void ReplaceData(UserDeco owned) => (Data, UserDecoId, Id) = (owned, owned.UserDecoId, owned.DecoId);

    protected override void OnOpenPath() => OpenGrid();
    protected override void OnClosePath() => CloseGrid();

    protected override void OnInit() => (Playable, Joints) = (Get<DecoPlayable>(), Get<DecoJoints>());

    void Join(ParkControl? park, Vector2Int point)
    {
        if (park is null)
            Joints?.Leave();
        else
            Joints?.Join(this, park, point);
    }

    public void CloseGrid()
    {
        EditParam?.CloseGrid();
        Join(PlacementPark, EditParam?.Point ?? default);
    }

    public void OpenGrid()
    {
        Joints?.Leave();
        // Nothing else ever stands where one of these has stood.
        if (Data?.Deco?.ActionType != DecoActionType.NoEntry)
            EditParam?.OpenGrid();
    }

    /// <summary>Whoever still knows it doesn't keep its whole area in memory.</summary>
    protected override void OnRelease()
    {
        EditParam?.Dispose();
        EditParam = null;
    }
}

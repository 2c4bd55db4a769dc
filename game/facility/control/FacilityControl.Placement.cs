using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// How it stands in its park, and how the player moves it about.
public partial class FacilityControl
{
    // How the house stood when the workers were last brought along.
    Vector3 PrevEditMovePos { get; set; }
    Quaternion prevEditRotation;

    public string name => Owner.Name;
    public SceneObject gameObject => Owner;
    public PositionInfo? PositionInfo { get; set; }
    public DateTime NewPutTime { get; set; }
    public DateTime MovedTime { get; set; }

    /// <summary>None outside a park.</summary>
    public GridObjectEditParam? EditParam { get; protected set; }

    public override ParkControl? PlacementPark => EditParam?.Park;

    /// <summary>Houses look at whoever comes up to them.</summary>
    public float ModelYaw => 180f;

    public string DisplayName => Data?.Facility.Name ?? "";
    public int UsableAmount
        => ServerDataManager.I.UserFacilityPossession.Get(AssignFacilityId) is { } owned ? owned.PossessionCount - owned.BuildCount : 0;
    public virtual bool CanPutFloor => true;
    public virtual bool CanOverride => CanStorage && SettingUtil.EditModeEnable(SettingUtil.EditModeType.OverWrite);
    public bool HasCheckOverride => true;

    protected override bool IsEditable => true;

    /// <summary>Nothing is in the way of putting it into storage.</summary>
    public override bool CanStorage => Data is { IsWorking: false } && ReceivableItemCount < 1;

    /// <summary>It is work that keeps it here. Otherwise it is products.</summary>
    protected virtual bool IsKeptByWork => Data is { IsWorking: true };

    public override string? GetNotStorageMessage()
        => Text(EditParam is null ? TextIdMultipleEditMode.NotStorageMessage
            : IsKeptByWork ? TextIdMultipleEditMode.NotStorageMessageForWorking
            : TextIdMultipleEditMode.NotStorageMessageForProducts);

    Vector2Int Cells => Data!.Facility.ObjectSize.ToCells();
    protected override Vector3 DefaultGridSizeToUnit => new(Cells.X * ParkControl.GridSize, 0.1f, Cells.Y * ParkControl.GridSize);

    protected virtual void OnBuildEditParam()
    {
        if (PositionInfo is not { } place || FieldManager.Here is not { } area
            || (area.GetPark(place.ParkId) ?? area.GetParkAll().FirstOrDefault()) is not { } park)
            return;
        EditParam = new GridObjectEditParam(Cells);
        EditParam.SetUp(this, park, place.Point, place.Direction);
        park.Add(this);
    }

    protected override void OnClosePath() => EditParam?.CloseGrid();
    protected override void OnOpenPath() => EditParam?.OpenGrid();

    protected override void OnBeginEditMode(EditModeParam data)
    {
        // The queue would stay behind, before a wall or on the bare lawn.
        Shop?.PrepareAllCustomerAbort();
        Shop?.ForceEndAll();
        foreach (var work in MewkinWorks)
            work?.OnBeginEditMode(data);
        (IsNewPlacement, PrevEditMovePos, prevEditRotation) =
            (data.Flag.IsNewPlacement(), CachedTransform.Position, CachedTransform.Rotation);
        EditParam!.BeginEditMode(data);
    }

    protected override void OnEditCancel() => EditParam!.EditCancel();

    protected override void OnEndEditMode(bool isApply)
    {
        BringWorkersAlong();
        foreach (var work in MewkinWorks)
            work?.OnEndEditMode(isApply);
        if (isApply)
            UpdateNewPutTime();
    }

    void UpdateNewPutTime()
    {
        MovedTime = DateTime.Now;
        if (IsNewPlacement)
            NewPutTime = MovedTime;
    }

    public void OnMovePos(Vector3 position) => BringWorkersAlong();

    public void AddRotation()
    {
        EditParam!.AddRotation();
        BringWorkersAlong();
    }

    /// <summary>However the house is moved or turned, each worker stays where it is inside.</summary>
    void BringWorkersAlong()
    {
        var (from, to) = (PrevEditMovePos, CachedTransform.Position);
        var turn = CachedTransform.Rotation * Quaternion.Inverse(prevEditRotation);
        (PrevEditMovePos, prevEditRotation) = (to, CachedTransform.Rotation);
        foreach (var work in MewkinWorks)
            if (work is { Worker: { IsGone: false, CachedTransform: var worker } })
                (worker.Position, worker.Rotation) = (to + Vector3.Transform(worker.Position - from, turn), turn * worker.Rotation);
    }

    public Task<bool> SavePosition(PositionInfo place) => IsNewPlacement ? RequestBuildApi(place) : RequestRebuild(place);

    async Task<bool> RequestBuildApi(PositionInfo place)
    {
        var manager = FacilityManager.I;
        manager.TellBuilding(isStart: true);
        try
        {
            var answer = await NetworkManager.Ask(
                new FacilityBuildApi { Param = { FacilityId = Data!.FacilityId, AreaId = Data.AreaId, PositionInfo = place } });
            if (!this.IsAlive())
                return answer is not null;
            // Of a house that the server doesn't know nothing may stay.
            if (answer?.UserFacilityPositions is not [{ PositionInfo: [_, ..] } position, ..]
                || ServerDataManager.I.UserFacility.Get(position.UserFacilityId) is not { } record)
            {
                Stock(null, isForceOpenPath: true);
                return false;
            }
            OnBuildSuccess(record, position);
            return true;
        }
        finally
        {
            IsBuildingByShop = false;
            manager.TellBuilding(isStart: false);
        }
    }

    /// <summary>Plots are bought one after the other.</summary>
    public Vector2Int PlaceNextCopy(Vector2Int side, EditModeParam param, Action onNoGrid)
        => FacilityManager.I.PutOutNext(this, side, param, onNoGrid);

    /// <summary>The server has put it up.</summary>
    void OnBuildSuccess(IUserFacility record, UserFacilityPosition position)
    {
        UpdateLocalDataByBuildResponse(record, position);
        PrepareOnBuild();
    }

    protected virtual void UpdateLocalDataByBuildResponse(IUserFacility record, UserFacilityPosition position)
        => (Data, PositionData, PositionInfo) = (record, position, position.PositionInfo![0]);

    /// <summary>From now on there is something to do here.</summary>
    protected virtual void PrepareOnBuild()
    {
        Unwrap();
        PrepareWork(isForce: false).Forget();
    }

    async Task<bool> RequestRebuild(PositionInfo to)
    {
        if (PositionInfo is not { } from || to.ParkId == from.ParkId && to.IsEqualCompletely(from))
            return true;
        to.UserAreaPositionId = from.UserAreaPositionId;
        var api = new FacilityRebuildApi
        {
            Param = { UserFacilityId = Data!.UserFacilityId, AreaId = Data.AreaId, PositionInfo = to, PositionInfoFrom = from },
        };
        var isMoved = await NetworkManager.Ask(api) is not null;
        if (isMoved)
            PositionInfo = to;
        else if (this.IsAlive())
            GoBack(from);
        return isMoved;
    }

    void GoBack(PositionInfo from)
    {
        EditParam!.Return(from);
        BringWorkersAlong();
    }

    /// <summary>A house with work or products in it stays, and the player reads why.</summary>
    public async Task<bool> AskBeforeStorage()
    {
        if (CanStorage)
            return true;
        var isWorking = IsKeptByWork;
        var title = Text(isWorking ? TextIdGame.Dialog_StockConfirmationForWorking_Title : TextIdGame.Dialog_StockProductsLeft_Title);
        await CommonUI.I.OpenDialogAsync(
            UIDialog.Type.OK, title,
            Text(isWorking ? TextIdGame.Dialog_StockConfirmationForWorking_Body : TextIdGame.Dialog_StockProductsLeft_Body, DisplayName));
        return false;
    }

    protected override void OnStock(Action onComplete)
    {
        HideSleepingEffect();
        EditParam?.OpenGrid();
        PlacementPark?.Remove(this);
        FacilityManager.GetInstance()?.RemoveFacility(this);
        onComplete();
    }

    /// <summary>Whoever works inside stays to be seen.</summary>
    public override void OnStartStockDirector()
    {
        base.OnStartStockDirector();
        foreach (var work in MewkinWorks)
            work?.Worker.OrNull()?.Show(isImmediate: true);
    }
}

using Mewkin2.Net;

namespace Mewkin2;

/// <summary>One plot of a field. The player places each by itself; the field that they belong to does the work.</summary>
public sealed class FacilityGrid : FacilityControl
{
    /// <summary>The first one holds the plot's earth.</summary>
    public List<Transform> plantRoots = [];

    public GridManager? RootFacility { get; set; }

    public FacilityProductionCell ProductionCell => field ??= plantRoots[0].Owner.Find<FacilityProductionCell>(inactive: true)!;

    protected override bool IsEditable
        => !ProductionCell.IsHervest || FieldManager.I.CurrentEditModeType == MultipleEditModeUtility.EditModeType.Remodeling;
    public override bool CanStorage => ProductionCell.IsWaiting;
    protected override bool IsKeptByWork => ProductionCell.IsGrowth;
    public override bool CanPutFloor => false;
    protected override bool CanShowSleepingEffect => false;
    protected override bool IsEnableBalloon => false;
    protected override float MewkinWaitPointZoneScale => 2f;
    protected override Vector3 MewkinWaitPointZoneOffset => Vector3.Zero;

    protected override void OnBuild()
    {
        ProductionCell.SetFacilityGrid(this);
        base.OnBuild();
    }

    /// <summary>Without what its bounds have around them: that is the next plot's already.</summary>
    public bool Covers(Vector3 ground)
    {
        var box = GetFullBounds().Grown(-BoundsOffset);
        return box.Contains(ground with { Y = box.Center.Y });
    }

    /// <summary>It belongs to this field from now on.</summary>
    public void AddFromRoot(GridManager root)
    {
        RootFacility = root;
        CachedTransform.SetParent(root.CachedTransform.Parent);
        root.AddGrid(this);
    }

    void RemoveFromRoot() => RootFacility.OrNull()?.RemoveGrid(this);

    protected override void OnTapDownAction() => RootFacility?.CallTapDownWithCell(ProductionCell);
    protected override void OnTapAction() => RootFacility?.CallTapUpWithCell(ProductionCell);
    public override void OpenFacilityTarget(bool isPlaySE) => OnTapAction();
    public override void UpdateCollectableIcon() { }

    protected override void OnExecute() => ProductionCell.Tick();
    protected override void OnSetEnableRenderer(bool val) => ProductionCell.SetEnableRenderer(val);
    protected override void OnChangeVanish(float val) => ProductionCell.UpdateVanish(val);
    protected override void OnBeginStartVanish() { }
    protected override void OnCompleteEndVanish() { }

    protected override void OnSetColor(Color color)
    {
        base.OnSetColor(color);
        ProductionCell.SetColor(color);
    }

    protected override void OnSetDefaultColor()
    {
        base.OnSetDefaultColor();
        ProductionCell.SetDefaultColor();
    }

    /// <summary>What is ripe only glitters where the player can do something with it.</summary>
    protected override void SetStepsBack(bool isBack)
    {
        base.SetStepsBack(isBack);
        ProductionCell.SetActiveHervestEffect(!isBack);
    }

    /// <summary>What grows stays in the ground.</summary>
    protected override void OnBeginEditMode(EditModeParam data)
    {
        if (ProductionCell.IsGrowth)
            data.Flag |= EditModeFlag.DisableStock;
        base.OnBeginEditMode(data);
    }

    protected override void OnEndEditMode(bool isApply)
    {
        base.OnEndEditMode(isApply);
        RootFacility?.WarpEditSlotWorker(ProductionCell);
    }

    /// <summary>All plots share the record of their field.</summary>
    protected override void UpdateLocalDataByBuildResponse(IUserFacility record, UserFacilityPosition position)
    {
        (RootFacility!.Data, RootFacility.PositionData) = (record, position);
        var place = Array.Find(
            position.PositionInfo ?? [],
            place => place.ParkId == PlacementPark?.ParkId && place.PosX == EditParam!.Point.X && place.PosY == EditParam.Point.Y)
            ?? position.PositionInfo![^1];
        (Data, PositionData, PositionInfo) = (record, position, place);
        RootFacility.UpdatePlantCell();
    }

    protected override void PrepareOnBuild() => RootFacility!.PrepareWork(isForce: false).Forget();

    protected override void OnStock(Action onComplete)
    {
        base.OnStock(() =>
        {
            RemoveFromRoot();
            onComplete();
        });
    }

    protected override void OnRelease()
    {
        RemoveFromRoot();
        base.OnRelease();
    }
}

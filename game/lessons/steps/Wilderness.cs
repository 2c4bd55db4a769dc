/*
 * Steps for lessons that look for wasteland or an island on the map: one condition, one camera
 * move and two arrows. Each step is a pair, a class with the slots to fill in and an Impl that its
 * Derive creates to do the work. The Impl reads the slots through bindings that carry the same
 * names, so a slot and its binding must be renamed together. The arrows pick their target once in
 * OnInitialize; GetRect and IsEnd then rely on that choice.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

// Steps that have to do with what grows wild, and with other islands.

[UniversalCondition(PathPrefix.Tutorial + "条件/荒れ地"), Desc("マスに荒れ地があるか調べます。")]
public sealed class IsExistWasteland : TutorialConditionBase
{
    [Slot("ParkId")] public int ParkId;
    [Slot("PositionInfo")] public Vector2Int PositionInfo;

    public override IUniversalCondition Derive() => new IsExistWastelandImpl();
}

public sealed class IsExistWastelandImpl : TutorialConditionBaseImpl<IsExistWasteland>
{
    ParameterBinding<int> m_ParkId = "ParkId";
    ParameterBinding<Vector2Int> m_PositionInfo = "PositionInfo";

    /// <summary>
    /// False also when there is no current field or it has no such park, so a missing park counts
    /// as one without wasteland.
    /// </summary>
    protected override bool GetCondition()
        => FieldManager.Here?.GetPark(m_ParkId.Resolve(this)) is { } park
            && TutorialUtility.FindWasteland(park, m_PositionInfo.Resolve(this)) is not null;
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/荒れ地"), Desc("カメラが荒れ地へ飛びます。")]
public sealed class MoveCameraToWasteland : MoveCamera
{
    [Slot("PositionInfo")] public Vector2Int PositionInfo;
    [Slot("DistanceParam")] public float distance;

    public override IUniversalAction Derive() => new MoveCameraToWastelandImpl();
}

public sealed class MoveCameraToWastelandImpl : MoveCameraImpl<MoveCameraToWasteland>
{
    ParameterBinding<Vector2Int> m_PositionInfo = "PositionInfo";
    /// <summary>
    /// Bound by the slot's name, DistanceParam, and not by that of the field, distance.
    /// </summary>
    ParameterBinding<float> m_Distance = "DistanceParam";

    protected override float Distance => m_Distance.Resolve(this);
    /// <summary>
    /// Null when no wasteland is found there or what is found is no ObjectBase.
    /// </summary>
    protected override Vector3? GetPosition()
        => (TutorialUtility.FindWasteland(m_PositionInfo.Resolve(this)) as ObjectBase)?.GetFullBounds().Center;
}

[UniversalAction(PathPrefix.Tutorial + "矢印/荒れ地"), Desc("荒れ地を指し、タップされるまで待ちます。")]
public sealed class ShowArrowAtWasteland : ShowArrowAt3dObject
{
    [Slot("PositionInfo")] public Vector2 PositionInfo;
    [Slot("Offset")] public Vector2 Offset;

    public override IUniversalAction Derive() => new ShowArrowAtWastelandImpl();
}

public sealed class ShowArrowAtWastelandImpl : ShowArrowAt3dObjectImpl<ShowArrowAtWasteland>
{
    ParameterBinding<Vector2> m_PositionInfo = "PositionInfo", m_Offset = "Offset";
    ObjectBase? target;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var cell = m_PositionInfo.Resolve(this);
        // This slot holds fractions, and the cast cuts them off towards zero: (3.9, 2.2) looks in
        // cell (3, 2).
        target = TutorialUtility.FindWasteland(new Vector2Int((int)cell.X, (int)cell.Y)) as ObjectBase;
        if (target is null)
            return;
        target.UpdateBounds();
        Listen(ReceiversOf(target));
    }

    protected override Rect? GetRect() => target.OrNull() is { } found ? OnScreen(found.GetFullBounds(), m_Offset.Resolve(this)) : null;

    /// <summary>Nobody waits for what was cleared away already.</summary>
    protected override bool IsEnd() => !target.IsAlive() || base.IsEnd();
}

[UniversalAction(PathPrefix.Tutorial + "矢印/地図の島"), Desc("地図の島を指し、タップされるまで待ちます。")]
public sealed class ShowArrowAtMapObject : ShowArrowAt3dObject
{
    [Slot("AreaId")] public int AreaId;
    [Slot("Offset")] public Vector2 Offset;

    public override IUniversalAction Derive() => new ShowArrowAtMapObjectImpl();
}

public sealed class ShowArrowAtMapObjectImpl : ShowArrowAt3dObjectImpl<ShowArrowAtMapObject>
{
    ParameterBinding<int> m_AreaId = "AreaId";
    ParameterBinding<Vector2> m_Offset = "Offset";
    MapViewAreaObject? target;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var area = m_AreaId.Resolve(this);
        // Looked up only here: if the map view isn't there yet, target stays null and no tap is
        // listened for.
        target = MapViewUIManager.GetInstance()?.AreaObjects.Find(island => island.AreaId == area);
        if (target is not null)
            Listen(target.Owner.FindAll<TapEventReceiver>());
    }

    protected override Rect? GetRect()
    {
        if (target.OrNull() is not { } island || ServiceLocator<IMapView>.Instance?.OceanCamera is not { } camera
            || island.Owner.Find<Engine.Physics.Collider>() is not { } collider)
            return null;
        var seen = camera.WorldToScreen(island.Transform.Position);
        var size = TutorialUtility.ToOverlay(TutorialUtility.CalcRect(TutorialUtility.GetVertices(collider.Bounds))).Size;
        // The offset is added after the conversion, so it counts in the canvas's units and not in
        // pixels of the camera.
        var middle = CommonUI.I.Canvas.ScreenToLocalPosition(new Vector2(seen.X, seen.Y)) + m_Offset.Resolve(this);
        // Half the size to each side: middle (100, 50) and size (40, 20) give (80, 40) to (120,
        // 60).
        return Rect.FromMinMax(middle - size / 2, middle + size / 2);
    }

    protected override bool IsEnd() => !target.IsAlive() || base.IsEnd();

    protected override void OnTap()
    {
        // A touch with several fingers doesn't count as the tap on the island.
        if (!InputManager.IsMultiTouching)
            base.OnTap();
    }
}

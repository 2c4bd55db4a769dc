/*
 * Ties a house to a park: SetUp stores its record and position and creates the EditParam through
 * which it later names its park and opens or closes its cells, so before that call there is no
 * park and both path hooks do nothing.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A house in a park. The folder of the facilities adds the work that is done there.</summary>
public partial class FacilityControl : ObjectBase, IGridObject
{
    public DoorControl? m_doorControl;

    public string name => Owner.Name;
    public SceneObject gameObject => Owner;
    public IUserFacility? Data { get; private set; }
    public PositionInfo? PositionInfo { get; private set; }
    public GridObjectEditParam? EditParam { get; private set; }
    public DateTime NewPutTime { get; set; }
    public DateTime MovedTime { get; set; }
    /// <summary>
    /// Read through EditParam each time, so no second reference to the park has to be kept in step.
    /// </summary>
    public override ParkControl? PlacementPark => EditParam?.Park;

    /// <summary>Houses look at whoever comes up to them.</summary>
    public float ModelYaw => 180f;

    public void SetUp(ParkControl park, IUserFacility record, PositionInfo position)
    {
        (Data, PositionInfo) = (record, position);
        // The size goes in unturned; the direction is handed over separately with the cell.
        EditParam = new GridObjectEditParam(record.Facility.ObjectSize.ToCells());
        EditParam.SetUp(this, park, position.Point, position.Direction);
    }

    protected override void OnClosePath() => EditParam?.CloseGrid();
    protected override void OnOpenPath() => EditParam?.OpenGrid();

    protected override void OnTapAction()
    {
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        // The event carries no house, so its receiver must learn elsewhere which one was tapped.
        AppGameSceneManager.Dispatch(InGameScene.Event.StartFacilityView);
    }
}

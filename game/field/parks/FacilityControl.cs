using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A house in a park. The folder of the facilities adds the work that is done there.</summary>
public partial class FacilityControl : GridObjectBase
{
    public DoorControl? m_doorControl;

    public IUserFacility? Data { get; private set; }

    public void SetUp(ParkControl park, IUserFacility record, PositionInfo position)
    {
        Data = record;
        Stand(park, position, record.Facility.ObjectSize, position.GetRotationY());
    }

    protected override void OnTapAction()
    {
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        AppGameSceneManager.Dispatch(InGameScene.Event.StartFacilityView);
    }
}

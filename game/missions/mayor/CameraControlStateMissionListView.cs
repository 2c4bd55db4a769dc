using Mewkin2.Net;

namespace Mewkin2;

public sealed partial class CameraControlStateMissionListView : CameraControlStateCounter
{
    protected override MewkinBase? Keeper => ((Param)Parameter!).Target;
    protected override float CounterYaw => (Profile as CameraControlProfileMissionList)?.CameraRotateY(PlayerArea.Id) ?? 0f;
    protected override void SetWeight(GamePostEffectVolume volume, float share) => volume.ShopSceneWeight = share;
}

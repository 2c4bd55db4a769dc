using Mewkin2.Net;

namespace Mewkin2;

/// <summary>In front of whoever tells what is to be repaired.</summary>
public sealed class CameraControlStateMissionListView : CameraControlStateCounter
{
    protected override float CounterYaw => (Profile as CameraControlProfileMissionList)?.CameraRotateY(PlayerArea.Id) ?? 0f;
    protected override void SetWeight(GamePostEffectVolume volume, float share) => volume.MissionSceneWeight = share;
}

namespace Mewkin2;

/// <summary>In front of the keeper of the lottery.</summary>
public sealed class CameraControlStateLotteryView : CameraControlStateCounter
{
    protected override float CounterYaw => (Profile as CameraControlProfileLotteryView)?.CameraRotateY ?? 0f;
    protected override void SetWeight(GamePostEffectVolume volume, float share) => volume.LotterySceneWeight = share;
}

/*
 * Fits the counter camera to shops: the yaw comes from the shop profile by player area, or is 0
 * without such a profile.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>In front of the shopkeeper.</summary>
public sealed class CameraControlStateShopView : CameraControlStateCounter
{
    protected override float CounterYaw => (Profile as CameraControlProfileShopView)?.CameraRotateY(PlayerArea.Id) ?? 0f;
    protected override void SetWeight(GamePostEffectVolume volume, float share) => volume.ShopSceneWeight = share;
}

using System.Numerics;

namespace Game.Tests.Rendering;

public sealed class GyroFeatureTests
{
    [Fact]
    public void A_hand_that_is_still_sees_the_light_above_its_shoulder()
    {
        var (usual, time) = (Quaternion.CreateFromYawPitchRoll(0.3f, 0.2f, 0), DateTime.UtcNow.AddSeconds(-2));

        GyroFeature.Calcurate(ref usual, ref time, out var offset, out var light, out var camera);

        Assert.True(offset.W > 0.9999f);
        Assert.True(Vector3.Distance(new Vector3(0, 0.5f, -0.8660254f), Vector3.Transform(Vector3.UnitZ, light)) < 1e-4f);
        Assert.True(Vector3.Distance(-Vector3.UnitZ, Vector3.Transform(Vector3.UnitZ, camera)) < 1e-4f);
    }
}

using System.Numerics;

namespace Game.Tests.Facilities;

public sealed class DoorwayTests
{
    /// <summary>A doorway at (2, 0, 1) that leads out to the right, and reaches 0.4 to either side.</summary>
    [Theory]
    [InlineData(1.5f, 1f, true, false)]
    [InlineData(2.3f, 4f, false, false)]
    [InlineData(1.7f, -3f, false, false)]
    [InlineData(2.5f, 1f, false, true)]
    public void Whoever_goes_through_is_inside_in_between_and_outside(float x, float z, bool isIn, bool isOut)
    {
        _ = new World();
        var doorway = new SceneObject("doorway").Transform;
        (doorway.Position, doorway.LocalEuler) = (new Vector3(2, 0, 1), new Vector3(0, 90, 0));
        var at = new FacilityIndoorLightVector.CharaPositionInfo(doorway, 0.4f, new Vector3(x, 5, z));

        Assert.Equal((isIn, isOut, !isIn && !isOut), (at.IsIn, at.IsOut, at.IsMixed));
        World.End();
    }
}

using System.Numerics;
using Mewkin2;
using Xunit;

namespace Game.Tests.Island;

public class TapTests
{
    /// <summary>A hitch that falls into a tap must not swallow it.</summary>
    [Theory]
    [InlineData(30, 0, 1)]
    [InlineData(30, 15, 0)]
    [InlineData(2, 0, 1)]
    [InlineData(2, 3, 0)]
    public void AFingerThatIsLiftedSoonHasTapped(float framesASecond, int framesHeld, int taps)
    {
        var lookout = new Lookout(framesASecond);
        var counted = 0;
        InputManager.OnTapUpGlobal += (_, _) => counted++;
        lookout.Play(lookout.Hand.Press(new Vector2(540, 960)).Wait(framesHeld).Lift());
        Assert.Equal(taps, counted);
    }
}

using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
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

    /// <summary>Who only wants to see better while something is in hand hasn't put it down.</summary>
    [Fact]
    public void NeitherTwoFingersNorTheWheelTapTheGround()
    {
        var (lookout, middle, taps) = (new Lookout(), new Vector2(540, 960), new List<bool>());
        InputManager.OnTapLeaveGlobal += () => taps.Add(lookout.Input.IsGroundTap);
        lookout.Play(lookout.Hand.Tap(middle));
        lookout.Play(lookout.Hand.Press(middle).Wait(6).Lift(), new Hand().Wait(2).Press(middle + new Vector2(200, 0)).Wait(6).Lift());
        InputFeed.Wheel(new Vector2(0, 1), middle);
        lookout.Step(20);
        Assert.Equal([true, false, false], taps);
    }

    [Theory]
    [InlineData(440)]
    [InlineData(640)]
    public void WhoTurnsTheWheelBesideAButtonTapsNothing(float x)
    {
        var lookout = new Lookout();
        SceneObject.Rect("Button", lookout.Input.Transform).Add<Image>().Rect.Size = new Vector2(100, 100);
        var counted = 0;
        InputManager.OnTapUpGlobal += (_, _) => counted++;
        InputFeed.Wheel(Vector2.UnitY, new Vector2(x, 960));
        lookout.Wait(1);
        Assert.Equal(0, counted);
    }
}

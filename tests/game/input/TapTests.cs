using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Physics;
using Mewkin2;
using Xunit;

namespace Game.Tests.Island;

/// <summary>Which touches on the field are taps, and who hears of them.</summary>
public class TapTests
{
    static readonly Vector2 Middle = new(540, 960);

    readonly Lookout lookout = new();
    readonly List<string> heard = [];
    readonly TapEventReceiver house;

    public TapTests() => house = AddBox(0, LayerDefine.Default).Owner.Add<TapEventReceiver>();

    static BoxCollider AddBox(float z, int layer)
    {
        var box = new SceneObject("box") { Layer = layer }.Add<BoxCollider>();
        (box.Transform.Position, box.Size) = (new Vector3(0, 0, z), new Vector3(4));
        return box;
    }

    void Listen()
    {
        house.SetOnTapDown(() => heard.Add("down"));
        house.SetOnTapLeave(() => heard.Add("leave"));
        house.SetOnTapUp(() => heard.Add("up"));
    }

    [Theory]
    [InlineData("tap", "down leave up")]
    [InlineData("long press", "down leave")]
    [InlineData("away and back", "down leave")]
    [InlineData("second finger", "down leave")]
    [InlineData("blocked meanwhile", "down leave")]
    public void OnlyAShortTouchInPlaceIsATap(string touch, string expected)
    {
        Listen();
        var finger = lookout.Hand.Press(Middle).Wait(1);
        lookout.Play(finger);
        if (touch == "long press")
            lookout.Wait(0.4f);
        else if (touch == "away and back")
            finger.Move(new Vector2(90, 0), 2).Move(new Vector2(-90, 0), 2);
        else if (touch == "second finger")
            lookout.Play(new Hand().Tap(Middle + new Vector2(0, 300)));
        else if (touch == "blocked meanwhile")
            lookout.Input.Block();
        lookout.Play(finger.Lift());
        Assert.Equal(expected, string.Join(' ', heard));
        Assert.False(lookout.Input.IsTap);
    }

    [Fact]
    public void WhatStandsInFrontHidesTheHouseAndLimitsLeaveOnlyTargets()
    {
        Listen();
        lookout.Input.IsLimitTapObject = true;
        lookout.Play(lookout.Hand.Tap(Middle));
        Assert.Empty(heard);
        house.IsTarget = true;
        lookout.Play(lookout.Hand.Tap(Middle));
        Assert.Equal(3, heard.Count);

        AddBox(3, LayerDefine.Front);
        lookout.Play(lookout.Hand.Tap(Middle));
        Assert.Equal(3, heard.Count);
    }

    [Theory]
    [InlineData(true, false, "")]
    [InlineData(false, false, "down leave up")]
    [InlineData(true, true, "")]
    [InlineData(false, true, "down leave up")]
    public void A_lamp_that_does_nothing_leaves_the_tap_to_the_house_behind_it(bool doesSomething, bool isLimited, string expected)
    {
        Listen();
        lookout.Input.IsLimitTapObject = house.IsTarget = isLimited;
        var lamp = AddBox(0, LayerDefine.Default);
        lamp.Transform.Position = Vector3.Normalize(lookout.Control.CachedTransform.Position);
        lamp.Owner.Add<TapEventReceiver>().CanAnswer = () => doesSomething;
        lookout.Play(lookout.Hand.Tap(Middle));
        Assert.Equal(expected, string.Join(' ', heard));
    }
}

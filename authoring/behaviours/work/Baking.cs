using Authoring.Models.Houses;
using Authoring.Models.Houses.Insides;
using Engine.Animation;
using Mewkin2;

namespace Authoring.Behaviours.Work;

/// <summary>One kneads, the other one bakes, and the loaves find their way into the basket by themselves.</summary>
sealed class Baking : Craft
{
    public Baking() : base(new BakeryInside())
    {
        var (table, sacks) = (Spot(-0.62f, 0.02f), Spot(-0.7f, -0.42f, 200));
        var (oven, shelf) = (Spot(0.62f, 0.12f, 175), Spot(-0.05f, -0.45f, 190));
        var (pin, tray) = (Tool("tool_pin"), Tool("tool_tray"));
        var hatch = Door("door_oven_in", x: 105);
        Moves("dough_in", Squash);
        Makes(0.45f, 3.2f, ["product_loaf"], new(1.14f, 0.62f, -0.42f), new(1.14f, 0.3f, 0.5f), new(1.06f, 0.2f, 0.66f, 1.2f));

        Shift(table, "knead", shift => shift
            .Do("knead", 4).Take(pin).Do("roll", 3).Put()
            .Sometimes(35, s => s.Go(sacks).Do("sniff").Do("sneeze").Go(table)));

        Shift(oven, "bake", shift => shift
            .Open(hatch).Do("blow").Close(hatch)
            .Sometimes(40, s => s.Do("dance", 2))
            .Go(shelf).Take(tray, CharaBase.JointType.RightGrip).Go(oven).Open(hatch).Do("present_work").Put().Close(hatch).Wait(1.2f, 1f));
    }

    /// <summary>In the rhythm of the paws.</summary>
    static AnimationClip Squash()
    {
        var clip = Clip.Make("squash", 1.2f).Loop();
        clip.Bone(HouseInsides.MovingPart).Stretch((0, 1.08f), (0.3f, 0.72f), (0.6f, 1.08f), (0.9f, 0.72f), (1.2f, 1.08f));
        return clip;
    }
}

using Authoring.Models.Houses.Insides;
using Authoring.Sounds;
using Mewkin2;

namespace Authoring.Behaviours.Work;

/// <summary>The hard part is not to do anything.</summary>
sealed class EggGathering : Craft
{
    public EggGathering() : base(new EggCoopInside())
    {
        var (left, middle, right, basket) = (Spot(-0.8f, -0.12f, 190), Spot(-0.12f, -0.12f, 180), Spot(0.56f, -0.12f, 170), Spot(0.62f, 0.2f));
        var egg = Tool("tool_egg");
        Clock = ("hour_in", "minute_in");
        Moves("hen1_in", Sway(2.3f, y: 14, z: 4));
        Moves("hen2_in", Squash(1.4f, 0.94f));
        Moves("hen3_in", Sway(1.9f, y: -18, x: 5, late: 0.3f));
        Makes("product_egg", 0.34f, 3.3f, new(-1.0f, 0.36f, -0.48f), new(0.94f, 0.23f, -0.48f), new(1.08f, 0.14f, -0.36f));
        Answers("feed_in", LifeSounds.Rattle);
        Sounds(() => new Cue().Glide(520, 700, 0.05, 0, 0.22).Glide(500, 680, 0.05, 0.18, 0.2).Glide(520, 900, 0.14, 0.36, 0.24).Notes(Struck.WoodBlock(), "e4", 0, 2.4, 0.2).Until(3.7));

        Shift(middle, "wait for eggs", shift => shift
            .Do("gaze").Say("まだニャ？", "…").Go(left).Do("bow").Sometimes(45, s => s.Do("cluck", 2).Say("コケニャッコー！"))
            .Go(right).Do("follow").Go(basket).Take(egg, CharaBase.JointType.LeftGrip).Do("present_work").Put(CharaBase.JointType.LeftGrip).Say("ほかほかニャ")
            .Sometimes(40, s => s.Do("nod")).Go(middle));
    }
}

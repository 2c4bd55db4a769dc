/*
 * Sets up a fishing hut where one worker sits and fishes and the other packs the catch, while fish
 * circle in the pool as a product line. Every third fish disappears in a puff halfway round. The
 * second shift now and then calls on the first, by its slot, to clap along.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>One waits for a bite. The other one waits for nobody to look.</summary>
sealed class Fishing : Craft
{
    public Fishing() : base(new FishingHutInside())
    {
        ShowsOff("salute");
        var stool = Spot(0.55f, -0.14f, y: 0.1f);
        var (crate, line) = (Spot(-0.62f, 0.14f), Spot(-0.6f, -0.46f, 180));
        var (rod, fish, boot) = (Tool("tool_rod"), Tool("tool_fish"), Tool("tool_boot"));
        Moves("float_in", Sway(1.7f, x: 9, z: 7, lift: 0.018f));
        // Nine points at 45 degree steps run from 0 to 360, so point 8 falls on point 0 and closes
        // the circle of radius 0.27. Point 4 is at 180 degrees, on the far side. With oneIn 3 the
        // rare number is 2, which End repeats by hand: change one and the other must follow.
        Makes("product_fish", 0.24f, 2.6f, [.. Enumerable.Range(0, 9).Select(i => FishingHutInside.Pool
            + new Vector3(0, 0.035f, 0) + Vector3.Transform(new(0, 0, 0.27f), Angles.FromEuler(0, i * 45f, 0)))])
            .Rarely("product_fish", oneIn: 3).ForTheRareOne(4, ProductLine.Puff(), ProductLine.End(2));
        Opens(DoorControl.SEType.NoBellWoodDoor);
        Answers("barrel_in", LifeSounds.Plop);
        Sounds(() => new Cue().Glide(700, 300, 0.1, 0.2, 0.3).Puff(900, 1800, 0.4, 0.24, 0.12).Glide(420, 860, 0.08, 2.1, 0.25).Until(3.4));
        Plays(BGM_ID.Facility_RadioTower);
        Product(10100008, static canvas => SeaThings.Fish(canvas, Color.Hex("#7FB9E0")));
        Product(10100009, SeaThings.Shrimp);
        Product(10100010, SeaThings.SeaBream);
        Product(10100041, Dishes.DriedFish);
        Product(10100042, Dishes.SeaPlatter);

        Shift(stool, "fish", shift => shift
            .Sit().Take(rod).Do("fish", 2).Do("pull").Say("きたニャ！", "おもいニャ…！")
            .Sometimes(
                30,
                s => s.Take(boot, CharaBase.JointType.LeftGrip).Do("gaze").Say("…くつニャ", "サイズは あってるニャ").Put(CharaBase.JointType.LeftGrip)));

        // Slots count from 0 in the order of the shifts, so colleague 0 is the one who fishes.
        Shift(crate, "pack fish", shift => shift
            .Do("chop", 4).Take(fish).Do("present_work").Sometimes(60, s => s.Do("sniff").Say("おいしそう… ちがう、おしごと！").Do("stumble"))
            .Put().Go(line).Do("tie", 2).Go(crate).Sometimes(35, s => s.Together("clap", 2, colleague: 0, "たいりょうニャ！", "まかせるニャ！")));
    }
}

/*
 * Sets up a glass house where one worker blows at the oven and the other polishes at the table,
 * with bottles passing on a line of their own. The tools the workers hold are separate from the
 * bottles on that line. Both shifts end where they started.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>One puffs, the other looks through the result, and neither dares to sneeze.</summary>
sealed class GlassMaking : Craft
{
    public GlassMaking() : base(new BottleHouseInside())
    {
        ShowsOff("paint");
        var (oven, sand) = (Spot(0.56f, -0.02f), Spot(0.6f, -0.42f, 85));
        var (table, shelf) = (Spot(-0.6f, 0.04f), Spot(-0.5f, -0.4f, 185));
        var (pipe, bottle) = (Tool("tool_pipe"), Tool("tool_bottle"));
        // Counted from the oven's own position, so the glow follows if the oven is moved in the
        // inside.
        Glow(BottleHouseInside.Oven + new System.Numerics.Vector3(0, 0.38f, 0.06f), 0.5f);
        Makes("product_bottle", 0.14f, 3.8f, new(-1.1f, 0.62f, -0.8f), new(0.2f, 0.62f, -0.8f));
        Smokes(-1.42f, 2.35f, -0.5f);
        Answers("barrel_in", LifeSounds.Clink);
        Sounds(() => new Cue().Puff(300, 520, 0.9, 0, 0.16, 0.3).Notes(Struck.Glockenspiel(), "b5 e6", 0.16, 1.3, 0.05).Until(2.2));
        Plays(BGM_ID.Facility_Watchmaker);
        Product(10100029, Goods.GlassBottle);
        Product(10100027, Goods.Bricks);

        Shift(oven, "blow glass", shift => shift
            .Take(pipe).Do("blow", 3).Sometimes(45, s => s.Do("gaze").Say("ふくらんだニャ！", "ほっぺも ふくらんだニャ")).Put()
            .Sometimes(35, s => s.Go(sand).Do("sniff").Go(oven)));

        // The bottle is held in the left grip, so Put has to name that joint too. It is put down
        // before the walk to the shelf, which leaves the hands empty for the nod.
        Shift(table, "polish bottles", shift => shift
            .Take(bottle, CharaBase.JointType.LeftGrip)
            .Do("stir", 4)
            .Sometimes(45, s => s.Do("gaze").Say("むこうが まるいニャ", "くしゃみは がまんニャ…"))
            .Put(CharaBase.JointType.LeftGrip)
            .Go(shelf).Do("nod").Go(table));
    }
}

/*
 * Fits out the tea house and scripts the two jobs done there. The constructor first gathers spots
 * and tools into locals, then registers moving parts, sounds and products, and last declares a
 * shift at the hearth and one at the table, which use those locals. A shift that walks to another
 * spot walks back to its own before it ends.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;
using static Authoring.Art.Brush;

namespace Authoring.Behaviours.Work;

/// <summary>First the water must boil, and then it must be cold enough for a cat.</summary>
sealed class TeaMaking : Craft
{
    public TeaMaking() : base(new TeaHouseInside())
    {
        ShowsOff("dance");
        var (hearth, leaves) = (Spot(0.52f, -0.08f), Spot(0.6f, -0.44f, 80));
        var (table, shelf) = (Spot(-0.6f, 0.04f), Spot(-0.5f, -0.4f, 185));
        var (cup, whisk) = (Tool("tool_cup"), Tool("tool_whisk"));
        Moves("kettle_in", Sway(1.6f, x: 2f, z: 5f));
        Opens(DoorControl.SEType.SlidingDoor);
        Steam(0.78f, 0.56f, 0.4f);
        Answers("sack_in", LifeSounds.Rustle);
        Smokes(0.2f, 2.9f, -0.2f);
        Sounds(() => new Cue().Glide(520, 750, 0.08, 0, 0.35)
            .Glide(630, 900, 0.07, 0.24, 0.3)
            .Glide(500, 700, 0.08, 0.6, 0.35)
            .Notes(Struck.WoodBlock(), "d5", 0, 1.5, 0.3)
            .Until(2.4));
        Plays(BGM_ID.Facility_LuxuryStore);
        Product(10200006, static canvas => SpringThings.Cup(canvas, Color.Hex("#B9CC6B")));
        Product(10200007, static canvas => SpringThings.Cup(canvas, Lemon));

        Shift(hearth, "boil water", shift => shift
            .Do("blow", 2)
            .Do("gaze")
            .Sometimes(40, s => s.Say("ことこと いってるニャ", "ねちゃいそう…"))
            .Sometimes(35, s => s.Go(leaves).Do("sniff").Go(hearth)));

        // The whisk is put down before the cup is taken. The cup is held in the left grip, so its
        // Put has to name the same joint, and the tasting stands between the two while the cup is
        // still in hand.
        Shift(table, "whisk tea", shift => shift
            .Take(whisk)
            .Do("stir", 5)
            .Put().Take(cup, CharaBase.JointType.LeftGrip)
            .Sometimes(50, s => s.Do("taste").Say("にがいニャ…", "ほっ…"))
            .Put(CharaBase.JointType.LeftGrip)
            .Go(shelf).Do("nod").Go(table));
    }
}

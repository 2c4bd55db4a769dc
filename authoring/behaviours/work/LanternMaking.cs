/*
 * Sets up a lantern house where one worker bends frames at the bench and the other paints at the
 * table, while finished lamps pass on a line. The two shifts share no prop and do not wait for
 * each other. Only CraftCheck ties them together, as it refuses walks that come nearer than 0.5.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>One bends the frames, the other paints them; both are striped in the evening.</summary>
sealed class LanternMaking : Craft
{
    public LanternMaking() : base(new LanternHouseInside())
    {
        ShowsOff("clap");
        var (bench, paper) = (Spot(0.52f, -0.06f), Spot(0.6f, -0.44f, 80));
        var (table, shelf) = (Spot(-0.6f, 0.04f), Spot(-0.5f, -0.4f, 185));
        var (brush, lamp) = (Tool("tool_brush"), Tool("tool_lamp"));
        // The way runs from -0.88 to 0.88, evenly about the middle of the house, 1.76 in all.
        Makes("product_lamp", 0.14f, 3.4f, new(-0.88f, 0.58f, -0.86f), new(0.88f, 0.58f, -0.86f));
        Answers("paper_in", LifeSounds.Rustle);
        Sounds(() => new Cue().Puff(1500, 900, 0.2, 0, 0.1)
            .Puff(900, 1500, 0.2, 0.26, 0.1)
            .Notes(Struck.WoodBlock(), "e5 g5", 0.2, 0.8, 0.12)
            .Until(1.7));
        Plays(BGM_ID.Facility_MusicStore);
        Product(10200041, Evenings.Lantern);
        Product(10200042, Evenings.NightLamp);
        Product(10200043, Evenings.FestivalLantern);

        Shift(bench, "bend frames", shift => shift
            .Do("tie", 4).Sometimes(35, s => s.Do("pull", 2).Say("くっついたニャ")).Go(paper).Do("sniff").Go(bench));

        // One tool at a time: the brush is put down before the lamp is taken, and the lamp is put
        // down from the same left grip before the walk to the shelf.
        Shift(table, "paint", shift => shift
            .Take(brush).Do("stir", 4).Put().Sometimes(50, s => s.Say("かおを かいたニャ", "しましまニャ"))
            .Take(lamp, CharaBase.JointType.LeftGrip).Do("present_work").Put(CharaBase.JointType.LeftGrip).Go(shelf).Do("nod").Go(table));
    }
}

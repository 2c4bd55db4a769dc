/*
 * Describes the wood workshop: its moving parts, a plank that passes the blade, its products, and
 * two shifts, sawing at the horse and building stools at the bench. The handle of the blade is
 * shared with the product line, which starts and stops it, while spots and tools are shared with
 * the shifts.
 */
using Authoring.Art;
using Authoring.Models;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>Measure twice, cut once, nap three times.</summary>
sealed class Woodworking : Craft
{
    public Woodworking() : base(new WoodworksInside())
    {
        ShowsOff("hammer");
        var (horse, bench, boards) = (Spot(0.62f, -0.02f), Spot(-0.62f, 0.04f), Spot(-0.56f, -0.42f, 260));
        var corner = Spot(0.2f, -0.3f, 200);
        var (saw, hammer) = (Tool("tool_saw"), Tool("tool_hammer"));
        var blade = Turns("blade_in", z: 420, byScript: true);
        Moves("log_in", Sway(0.8f, x: 1.6f, lift: 0.004f));
        Moves("stool_in", Squash(0.9f, 0.94f, 1.01f));
        // The blade runs from 0 and is stopped at 1, the same span over which the shavings fall.
        // The two points differ only in x, 1.1 and 0.2, and the shavings come from halfway between
        // them at 0.65, so moving one end means moving that as well.
        Makes("product_plank", 0.3f, 2.4f, new(1.1f, 0.56f, -0.7f), new(0.2f, 0.56f, -0.7f))
            .OnBelt().At(0, ProductLine.Run(blade))
            .At(1, ProductLine.Run(blade, isRun: false))
            .Sheds(0, 1, new(0.65f, 0.66f, -0.7f), Palette.Cream);
        Answers("planks_in", LifeSounds.Rattle);
        Smokes(0.7f, 3.1f, -0.5f);
        Sounds(() => new Cue().Notes(Struck.WoodBlock(), "d5", 0, 0.5, 0.8).Puff(900, 1500, 0.26, 0, 0.12)
            .Puff(1500, 900, 0.22, 0.4, 0.1).Until(0.9));
        Plays(BGM_ID.Facility_Quarry);
        Product(10100013, Goods.Planks);
        Product(10100014, Goods.Bowl);
        Product(10100015, Goods.CatTeaser);
        Product(10100046, Crafts.ToyBlocks);
        Product(10100047, Crafts.MusicBox);
        Product(10100048, Crafts.RockingChair);

        Shift(horse, "saw", shift => shift
            .Take(saw)
            .Do("saw", 7)
            .Put().Do("gaze")
            .Say("1かい はかって…", "まっすぐニャ？")
            .Sometimes(45, s => s.Go(corner).Do("nod").Feel(EmotionID.Surprise, 0.6f).Reappear("ずっと ここに いたニャ", "かぞえてたニャ")));

        // The hammer is put down only after both chance branches, because the second one sticks
        // this same hammer fast and pulls at it.
        Shift(bench, "build stools", shift => shift
            .Take(hammer).Do("hammer", 5).Sometimes(35, s => s.Feel(EmotionID.Surprise, 0.3f).Do("ouch").Say("いたいニャ〜！"))
            .Sometimes(
                25,
                s => s.Stick(hammer, "hammer", 4.2f).Then("stuck", Steps.Say("ぬ、ぬけないニャ…！")).Do("pull", 2).Do("stumble").Say("…ぬけたニャ"))
            .Put().Go(boards).Do("sniff").Go(bench));
    }
}

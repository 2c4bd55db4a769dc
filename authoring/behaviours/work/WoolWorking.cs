/*
 * Describes the yarn house, with a shift for spinning at the wheel, one for knitting on the rug,
 * and a way of spinning kept for a single character. The constructor keeps handles to the toy and
 * the scarf, and only the steps of the shifts set these going and end them again.
 */
using Authoring.Art;
using Authoring.Models;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>Work or play? Probably both.</summary>
sealed class WoolWorking : Craft
{
    /// <summary>Mee, in whom there is a bit of a sheep.</summary>
    const int Sheep = 1024;

    public WoolWorking() : base(new YarnInside())
    {
        ShowsOff("nod");
        var (wheel, rug, basket) = (Spot(0.62f, -0.06f), Spot(-0.5f, 0.2f), Spot(-0.6f, -0.34f, 250));
        var needle = Spot(0.66f, -0.56f, 110);
        var knitting = Tool("tool_knitting");
        Turns("wheel_in", z: -210);
        Mirrors(YarnInside.Glass, YarnInside.GlassWidth, YarnInside.GlassHeight);
        // Unlike the wheel, the toy is left to the script: it moves between Run and Stop in the
        // rug shift.
        var toy = Moves("toy_in", Sway(1.3f, x: 60, z: 90, lift: 0.05f), byScript: true);
        Makes("product_wool", 0.2f, 3f, new(-0.62f, 0.64f, -1.0f), new(0.62f, 0.64f, -1.0f));
        // Nobody has ever seen its end.
        var scarf = Weaves(
            YarnInside.Needle - new Vector3(0.02f, 0.2f, -0.03f), 0.24f, 0.42f, Palette.Sun, Palette.Berry, Palette.Cream,
            Palette.Teal);
        Answers("mirror_in", LifeSounds.Clink, nameof(UIOpen.OpenMewkinClothesList));
        Answers("basket_in", LifeSounds.Squeak);
        Sounds(() => new Cue().Puff(500, 700, 0.5, 0, 0.14)
            .Notes(Struck.WoodBlock(), "c5 a4", 0.3, 0.1, 0.16)
            .Puff(700, 500, 0.5, 0.5, 0.12)
            .Until(1.1));
        Plays(BGM_ID.Facility_Simple);
        Product(10100023, Goods.YarnBall);
        Product(10100057, Crafts.Scarf);
        Product(10100058, Crafts.Blanket);

        // The scarf grows in two steps, to 0.25 before the knitting and 0.9 after it, and is cut
        // before the walk back, so the next visit to the needle starts over.
        Shift(wheel, "spin", shift => shift
            .Do("crank", 8).Sometimes(40, s => s.Do("follow").Say("いと… いと…")).Do("stretch")
            .Sometimes(50, s => s.Go(needle).Weave(scarf, 0.25f).Do("knit", 3).Weave(scarf, 0.9f).Say("のびる のびるニャ！", "どこまで いくニャ？")
                .Do("pull").Cut(scarf).Say("…また はじめからニャ").Go(wheel)));

        // There is no walk in these steps, so this character stays at its place throughout.
        OwnWay(0, Sheep, "spin own wool", shift => shift
            .Do("crank", 5).Do("sniff").Say("メエの ふくじゃ ないニャ… たぶん", "なつかしい においニャ").Do("crank", 5).Do("stretch"));

        // Run and Stop of the toy stand in the same chance branch, so it is not left swinging when
        // the cat goes on to the basket.
        Shift(rug, "knit", shift => shift
            .Take(knitting).Do("knit", 9)
            .Put().Sometimes(65, s => s.Run(toy).Do("hop").Do("chase_tail").Do("clap").Stop(toy).Say("しごとニャ。これも しごと"))
            .Go(basket).Do("sniff").Go(rug));
    }
}

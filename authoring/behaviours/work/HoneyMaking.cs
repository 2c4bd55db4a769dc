/*
 * Sets up a honey house with one worker who goes from table to bees to vat and back, while pots
 * pass on a straight line. As there is only one shift, CraftCheck has no colleagues to compare and
 * can refuse the house only for its furniture.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>One pot for the shelf, one lick for the road, and always polite to the landladies.</summary>
sealed class HoneyMaking : Craft
{
    public HoneyMaking() : base(new HoneyInside())
    {
        ShowsOff("buzz");
        var (table, bees, vat) = (Spot(0.3f, 0.08f), Spot(0.26f, -0.36f, 180), Spot(-0.14f, -0.06f, 235));
        var dipper = Tool("tool_dipper");
        Turns("bees_in", y: -75);
        Makes("product_pot", 0.14f, 3.6f, new(-0.5f, 0.685f, -1.1f), new(0.56f, 0.685f, -1.1f));
        Answers("pots_in", LifeSounds.Clink);
        Sounds(() => new Cue().Glide(610, 700, 1.1, 0, 0.12, 0.05)
            .Glide(690, 600, 1.2, 0.9, 0.12, 0.05)
            .Glide(760, 420, 0.14, 1.7, 0.2)
            .Until(2.6));
        Plays(BGM_ID.Facility_PolishYourself);
        Product(10100021, Foods.Honeypot);
        Product(10100055, Crafts.Candle);

        // The dipper goes back before the first walk, and the closing Go(table) brings the worker
        // to where the next round dips again.
        Shift(table, "fill pots", shift => shift
            .Take(dipper).Do("dip", 3).Sometimes(55, s => s.Do("taste").Say("とろ〜りニャ", "あじみニャ。3かいめの")).Put()
            .Go(bees).Do("bow").Say("おじゃましますニャ", "ぶんぶん？").Sometimes(35, s => s.Do("follow"))
            .Go(vat).Do("crank", 3).Go(table));
    }
}

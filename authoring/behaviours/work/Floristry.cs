/*
 * Sets up a flower shop with two shifts, one tying bunches and one watering the bed, and a line of
 * finished bunches. Each worker starts and ends its round at its own place, so the round can begin
 * again without a jump. Tools are put down before the next walk.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>Bunches are tied and seedlings watered, and both smell so good that it tickles.</summary>
sealed class Floristry : Craft
{
    public Floristry() : base(new FlowerShopInside())
    {
        ShowsOff("gaze");
        var (table, buckets) = (Spot(-0.6f, 0.04f), Spot(-0.64f, -0.4f, 180));
        var (bed, well) = (Spot(0.66f, 0.12f), Spot(0.72f, -0.4f, 140));
        var (can, bunch) = (Tool("tool_can"), Tool("tool_bunch"));
        Moves("sprouts_in", Grow(9f));
        // Two points make one straight stretch of 0.78 at a constant height. No errands are added,
        // so the bunches just pass.
        Makes("product_bunch", 0.11f, 4f, new(-0.22f, 0.44f, 0.57f), new(-1f, 0.44f, 0.57f));
        Answers("bucket_in", LifeSounds.Rustle);
        Sounds(() => new Cue().Puff(1800, 3000, 0.3, 0, 0.1).Notes(Struck.MusicBox(), "e5 - g5 - a5", 0.3, 0.4, 0.08).Until(4.8));
        Plays(BGM_ID.Facility_ClothesStore);
        Product(10100011, Goods.Bouquet);
        Product(10100012, Goods.FlowerCrown);
        Product(10100043, Crafts.DriedFlowers);
        Product(10100044, Crafts.Wreath);
        Product(10100045, Crafts.Perfume);

        Shift(table, "tie bunches", shift => shift
            .Go(buckets).Do("sniff").Go(table).Do("tie", 3).Take(bunch).Do("present_work")
            .Sometimes(35, s => s.Exhibit(bunch, 5).Then("on show", Steps.Say("きょうの いちおしニャ！")).Do("clap", 2).Do("pause_proud"))
            .Put().Say("できたニャ！", "おすそわけニャ"));

        // The trip to the well comes back to the bed within the same branch. Whether or not the
        // chance falls, the dance happens at the bed.
        Shift(bed, "water", shift => shift
            .Take(can).Do("pour", 2).Put().Sometimes(40, s => s.Do("sneeze").Say("はなが… はなに…"))
            .Sometimes(50, s => s.Go(well).Do("stretch").Go(bed)).Do("dance", 2).Say("おおきく なれニャ〜"));
    }
}

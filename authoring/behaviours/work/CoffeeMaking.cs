using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>One grinds, one blows until it is cold, and one carries it out with a bow.</summary>
sealed class CoffeeMaking : Craft
{
    public CoffeeMaking() : base(new CafeInside())
    {
        ShowsOff("taste");
        var (machine, cups) = (Spot(0.8f, -0.76f), Spot(0.12f, -0.76f));
        var (pickup, guests) = (Spot(-0.24f, 0.1f, 160), Spot(-0.14f, 0.66f, 255));
        var (tray, cup) = (Tool("tool_tray"), Tool("tool_cup"));
        Turns("crank_in", y: 500);
        Makes("product_cup", 0.17f, 3.4f, new(0.8f, 0.51f, -0.2f), new(-0.08f, 0.51f, -0.2f));
        Opens(DoorControl.SEType.GlassDoor);
        Smokes(0.1f, 3.75f, -0.1f);
        Answers("stool_in", LifeSounds.Rattle);
        Sounds(() => new Cue().Puff(380, 460, 0.3, 0, 0.22)
            .Puff(460, 380, 0.3, 0.35, 0.18)
            .Notes(Struck.Glockenspiel(), "e6", 0, 1.9, 0.05)
            .Until(2.8));
        Plays(BGM_ID.Facility_CoffeeShop);
        Product(10100016, Foods.Cocoa);
        Product(10100017, Foods.FishSandwich);
        Product(10100018, Foods.Parfait);
        Product(10100049, Dishes.TomatoSoup);
        Product(10100050, Dishes.PumpkinPudding);
        Product(10100051, Dishes.CabbageRoll);
        Product(10100052, Dishes.HarbourFeast);

        Shift(machine, "grind", shift => shift.Do("crank", 7).Sometimes(30, s => s.Do("nod").Say("コーヒー、のんだのに…")).Do("stir", 2));

        Shift(cups, "cool down", shift => shift
            .Take(cup).Do("blow", 2).Sometimes(45, s => s.Do("taste").Say("まだ あついニャ", "ねこじたニャ")).Put().Do("chop", 3));

        Shift(pickup, "serve", shift => shift
            .Carry(tray).Sometimes(25, s => s.Do("stumble").Say("セーフ！")).Go(guests).Do("nod").Unload().Do("bow")
            .Say("おまたせニャ", "つめたいニャ〜").Go(pickup).Do("wave"));
    }
}

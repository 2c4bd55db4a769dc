using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>The cleanest house of the island, apart from those who work there.</summary>
sealed class SoapMaking : Craft
{
    public SoapMaking() : base(new SoapHouseInside())
    {
        ShowsOff("hop");
        var (cauldron, fruit) = (Spot(0.52f, -0.12f), Spot(0.6f, -0.44f, 80));
        var (table, shelf) = (Spot(-0.6f, 0.04f), Spot(-0.5f, -0.4f, 185));
        var soap = Tool("tool_soap");
        Moves("foam_in", Sway(1.4f, x: 5, z: 5, lift: 0.02f));
        Makes("product_soap", 0.13f, 3.2f, new(-0.88f, 0.585f, -0.86f), new(0.28f, 0.585f, -0.86f));
        Answers("basket_in", LifeSounds.Squeak);
        Smokes(0, 2.9f, -0.2f);
        Sounds(() => new Cue().Glide(420, 780, 0.07, 0, 0.3).Glide(520, 900, 0.06, 0.22, 0.25).Glide(380, 700, 0.08, 0.7, 0.3).Until(1.6));
        Plays(BGM_ID.Facility_PoliceStation);
        Product(10200051, Evenings.Soap);
        Product(10200052, Evenings.Bubbles);
        Product(10200053, Evenings.BathBasket);

        Shift(cauldron, "foam", shift => shift
            .Do("stir", 5).Sometimes(45, s => s.Do("blow", 2).Say("しゃぼんだまニャ！", "ひげが あわニャ"))
            .Sometimes(35, s => s.Go(fruit).Do("sniff").Go(cauldron)));

        Shift(table, "cut bars", shift => shift
            .Do("chop", 5)
            .Take(soap, CharaBase.JointType.LeftGrip)
            .Sometimes(30, s => s.Do("taste").Say("たべものじゃ なかったニャ"))
            .Put(CharaBase.JointType.LeftGrip)
            .Go(shelf).Do("nod").Go(table));
    }
}

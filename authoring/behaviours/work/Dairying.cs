/*
 * Sets up a milk barn in which one worker milks and another churns while glasses on a belt turn
 * into bottles. The constructor describes places, props, products and shifts. HouseScripts.Make
 * reads the shifts later, and CraftCheck refuses the house if the workers' walks cross furniture
 * or come too close.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>Two work, and one looks on and chews.</summary>
sealed class Dairying : Craft
{
    public Dairying() : base(new MilkBarnInside())
    {
        var (cow, nose) = (Spot(0.0f, 0.5f, 75), Spot(0.9f, 0.72f, 185));
        var (churn, hay) = (Spot(-0.66f, 0.04f), Spot(-0.58f, -0.5f, 250));
        Moves("head_in", Sway(2.8f, x: 7, z: 5));
        Moves("tail_in", Sway(1.6f, z: 26));
        Moves("staff_in", Plunge(0.9f, 0.16f), isHeavy: true);
        // Points count from 0, so the errands sit on the middle one of three. The glass rests
        // there for 0.9 seconds, and Show(1) brings in the bottle: Looks[0] is the name given to
        // Makes, and Becomes appended Looks[1].
        Makes("product_glass", 0.22f, 2.8f, new(-0.14f, 0.33f, -0.92f), new(0.4f, 0.33f, -0.92f), new(1.16f, 0.33f, -0.92f))
            .OnBelt().Becomes("product_bottle").At(1, ProductLine.Rest(0.9f), ProductLine.Show(1));
        Answers("hay_in", LifeSounds.Rustle);
        Sounds(() => new Cue().Hit(Shaken.Thump, 0.4, 0.08)
            .Glide(780, 460, 0.09, 0.42, 0.22)
            .Hit(Shaken.Thump, 1.3, 0.08)
            .Glide(780, 460, 0.09, 1.32, 0.22)
            .Until(1.8));
        Plays(BGM_ID.Facility_FarmLand);
        Product(10100019, Foods.MilkBottle);
        Product(10100020, Foods.Butter);
        Product(10100053, Dishes.Cheese);
        Product(10100054, Dishes.Yogurt);

        Shift(cow, "milk", shift => shift
            .Do("milk", 8).Sometimes(45, s => s.Do("bow").Say("いつも ありがとうニャ", "もーもー")).Do("stretch"));

        Shift(churn, "churn", shift => shift
            .Do("churn", 9).Sometimes(40, s => s.Do("nod").Say("バターの ゆめニャ")).Go(hay).Do("sniff").Go(churn));
    }
}

/*
 * Sets up a pottery where one worker throws pots at the wheel and the other paints cups that come
 * by on a belt. The belt offers each cup under a blackboard key at its middle point, and the
 * painter's shift finishes it through that key. The wheel's shift has no part in this.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>Round and round, until the pot or the potter is dizzy.</summary>
sealed class PotteryMaking : Craft
{
    /// <summary>
    /// Written by the line's Offer and read by the painter's Finish, so both have to use this one
    /// key.
    /// </summary>
    const string Cup = "Cup";

    public PotteryMaking() : base(new KilnHouseInside())
    {
        ShowsOff("paint");
        var (wheel, clay) = (Spot(0.56f, -0.04f), Spot(0.58f, -0.46f, 85));
        var (bench, shelf) = (Spot(-0.6f, 0.04f), Spot(-0.5f, -0.4f, 185));
        var brush = Tool("tool_brush");
        Turns("pot_in", y: 300);
        // Point 1, at (-1.1, 0), is the one nearest the bench at (-0.6, 0.04). The line has no
        // Show errand, so the cup does not change by passing; the second look, number 1, is left
        // to the painter's Finish(Cup, 1).
        Makes("product_cup", 0.16f, 3.6f, new(-1.1f, 0.44f, -0.62f), new(-1.1f, 0.44f, 0), new(-1.1f, 0.44f, 0.5f))
            .OnBelt().Becomes("product_paw").At(1, ProductLine.Offer(Cup));
        Answers("clay_in", LifeSounds.Plop);
        Smokes(-0.95f, 2.6f, -0.2f);
        Sounds(() => new Cue().Puff(560, 700, 0.5, 0, 0.2, 0.2)
            .Puff(700, 560, 0.5, 0.5, 0.2, 0.2)
            .Notes(Struck.WoodBlock(), "c5", 0, 0.9, 0.2)
            .Until(1));
        Plays(BGM_ID.Facility_Factory);
        Product(10200008, SpringThings.EmptyCup);
        Product(10200009, SpringThings.Bell);

        Shift(wheel, "throw pots", shift => shift
            .Do("knead", 6).Sometimes(40, s => s.Do("gaze").Say("まるいニャ… たぶん", "目が まわるニャ〜"))
            .Sometimes(30, s => s.Go(clay).Do("sniff").Go(wheel)));

        Shift(bench, "paint cups", shift => shift
            .Take(brush).Do("stir", 4).Finish(Cup, 1).Put().Sometimes(40, s => s.Say("にくきゅうの もようニャ", "あじが あるニャ")).Go(shelf)
            .Do("nod").Go(bench));
    }
}

/*
 * Sets up an egg coop with one worker who waits, collects an egg and carries it to the basket.
 * Beside that runs a product line on which one in five is a chick instead of an egg. Line and
 * worker meet through a blackboard key, under which the line writes the number of the product
 * passing point 1, and for which the shift waits.
 */
using Authoring.Art;
using Authoring.Models.Houses;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;
using Engine.Animation;

namespace Authoring.Behaviours.Work;

/// <summary>The hard part is not to do anything.</summary>
sealed class EggGathering : Craft
{
    /// <summary>
    /// The line's Name errand and the shift's Await have to use the same key, or the worker never
    /// hears of the chick.
    /// </summary>
    const string Passing = "Passing";

    public EggGathering() : base(new EggCoopInside())
    {
        ShowsOff("shake_dry");
        var left = Spot(-0.8f, -0.12f, 190);
        var middle = Spot(-0.12f, -0.12f, 180);
        var right = Spot(0.56f, -0.12f, 170);
        var basket = Spot(0.62f, 0.2f);
        var egg = Tool("tool_egg");
        Clock = ("hour_in", "minute_in");
        Moves("hen1_in", Sway(2.3f, y: 14, z: 4));
        Moves("hen2_in", Squash(1.4f, 0.94f));
        Moves("hen3_in", Sway(1.9f, y: -18, x: 5, late: 0.3f));

        // Now and then one has waited too long, and would rather have a look at the feed.
        var eggs = Makes(
            "product_egg", 0.34f, 3.3f, new(-1.0f, 0.36f, -0.48f), new(-0.55f, 0.33f, -0.48f), new(0.94f, 0.23f, -0.48f),
            new(1.08f, 0.14f, -0.36f))
            .Rarely("product_chick", oneIn: 5, Pecking).At(1, ProductLine.Name(Passing))
            .ForTheRareOne(1, ProductLine.Rest(6), ProductLine.Stray(new(-0.42f, 0.08f, 0.5f), 0.8f), ProductLine.Leave());
        Answers("feed_in", LifeSounds.Rattle);
        Sounds(() => new Cue().Glide(520, 700, 0.05, 0, 0.22)
            .Glide(500, 680, 0.05, 0.18, 0.2)
            .Glide(520, 900, 0.14, 0.36, 0.24)
            .Notes(Struck.WoodBlock(), "e4", 0, 2.4, 0.2)
            .Until(3.7));
        Plays(BGM_ID.Facility_SalesOutlet);
        Product(10100022, Foods.Egg);
        Product(10100056, Dishes.WarmEgg);

        // With oneIn 5, RareNumber is 4, so the chick's own errands ignore products 0 to 3. Name
        // stands outside ForTheRareOne, so ordinary eggs write their numbers too, and only 4 means
        // a chick. The round ends at the middle, where it began.
        Shift(middle, "wait for eggs", shift => shift
            .Do("gaze").Then("still nothing", Steps.FaceCamera()).Say("まだニャ？", "…").Do("nod").Go(left).Do("bow")
            .Sometimes(50, s => s.Await(
                eggs, Passing, 13,
                s => s.Feel(EmotionID.Surprise, 0.5f).Then("a chick", Steps.FaceCamera(), Steps.Say("ひよこニャ！", "ピヨって いったニャ！")).Do("joy", 2)))
            .Sometimes(45, s => s.Then("show off", Steps.FaceCamera()).Do("cluck", 2).Say("コケニャッコー！"))
            .Go(right).Do("follow").Go(basket).Take(egg, CharaBase.JointType.LeftGrip).Do("present_work")
            .Put(CharaBase.JointType.LeftGrip).Say("ほかほかニャ")
            .Sometimes(40, s => s.Do("nod")).Go(middle));
    }

    /// <summary>
    /// Handed to Rarely as the chick's way to leave; ProductLine.Leave starts it and deletes the
    /// product at its end. It runs to 5, which is shorter than the chick's Rest(6) on the line.
    /// </summary>
    static AnimationClip Pecking()
    {
        var clip = Clip.Make("peck", 5);
        // Two hops down, three pecks at 1.8, 2.2 and 3.4, and a last hop at 4.5. The size stays 1
        // until 4.6 and then shrinks to 0.02, so that hardly anything is left to vanish when the
        // product is deleted.
        clip.Bone(HouseInsides.MovingPart)
            .Lift((0, 0), (0.3f, 0.22f), (0.8f, 0), (1.1f, 0.08f), (1.4f, 0), (4.2f, 0), (4.5f, 0.12f), (5, 0))
            .Pitch((0, 0), (1.6f, 0), (1.8f, 40), (2, 0), (2.2f, 40), (2.4f, 0), (3.2f, 0), (3.4f, 40), (3.6f, 0), (5, 0))
            .Scale((0, 1), (4.6f, 1), (5, 0.02f));
        return clip;
    }
}

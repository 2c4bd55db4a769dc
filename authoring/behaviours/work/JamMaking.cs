/*
 * Sets up a jam kitchen with one worker stirring at the pot and one hulling berries at the table,
 * and a line of jars passing between two points. Steam, smoke and sounds belong to the house and
 * not to a shift. Each worker's side trip, to the crate or the sugar, leads back to its own place.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;
using static Authoring.Art.Brush;

namespace Authoring.Behaviours.Work;

/// <summary>Three go into the pot, one into the cook.</summary>
sealed class JamMaking : Craft
{
    public JamMaking() : base(new JamKitchenInside())
    {
        ShowsOff("dance");
        var (pot, crate) = (Spot(0.56f, -0.14f), Spot(0.58f, -0.5f, 80));
        var (table, sugar) = (Spot(-0.56f, 0.04f), Spot(-0.56f, -0.48f, 265));
        var (spoon, berry) = (Tool("tool_spoon"), Tool("tool_berry"));
        Moves("jam_in", Sway(1.5f, x: 4, z: 4, lift: 0.012f));
        Makes("product_jar", 0.16f, 3f, new(-0.66f, 0.64f, -1.12f), new(0.66f, 0.64f, -1.12f));
        Opens(DoorControl.SEType.GlassDoor);
        Steam(0.56f, 0.44f, 0.34f);
        Answers("crate_in", LifeSounds.Rattle);
        Smokes(0, 3.1f, -0.1f);
        Sounds(() => new Cue().Glide(480, 820, 0.09, 0, 0.5)
            .Glide(570, 960, 0.07, 0.31, 0.4)
            .Glide(450, 760, 0.1, 0.52, 0.5)
            .Glide(610, 1050, 0.06, 0.98, 0.35)
            .Until(1.5));
        Plays(BGM_ID.Facility_DepartmentStore);
        // Jar needs colours and a fruit besides the canvas, so a lambda fills them in; JamSet
        // takes the canvas alone and is passed as it is. The colours come from Brush through the
        // static using.
        Product(10100006, static canvas => Foods.Jar(canvas, Berry, Cream, Foods.Strawberry));
        Product(10100007, static canvas => Foods.Jar(canvas, Honey, Leaf, Foods.LemonHalf));
        Product(10100038, static canvas => Dishes.JarOf(canvas, isTomato: true));
        Product(10100039, static canvas => Dishes.JarOf(canvas, isTomato: false));
        Product(10100040, Dishes.JamSet);

        Shift(pot, "stir", shift => shift
            .Take(spoon).Do("stir", 5).Sometimes(40, s => s.Do("taste").Say("あま〜いニャ！", "もう ひとくち…"))
            .Put().Sometimes(50, s => s.Go(crate).Do("sniff").Go(pot)));

        // The denial comes while the berry is still in the left grip, and names that joint. Put
        // must stay after it, or there would be nothing in the paw to deny.
        Shift(table, "hull berries", shift => shift
            .Do("chop", 8).Sometimes(45, s => s.Take(berry, CharaBase.JointType.LeftGrip)
                .Do("taste")
                .Deny(CharaBase.JointType.LeftGrip, "…たべてないニャ", "あじを みてただけニャ")
                .Put(CharaBase.JointType.LeftGrip)
                .Say("かぞえまちがいニャ", "へったニャ？"))
            .Go(sugar).Do("pour", 1).Go(table));
    }
}

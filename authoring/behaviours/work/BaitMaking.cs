using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>Whatever is made here has to taste to somebody who can't say so.</summary>
sealed class BaitMaking : Craft
{
    public BaitMaking() : base(new BoatHouseInside())
    {
        ShowsOff("salute");
        var (bench, shelf) = (Spot(-0.6f, 0.04f), Spot(-0.7f, -0.42f, 185));
        var (pot, tank) = (Spot(0.55f, -0.02f), Spot(0.6f, -0.3f, 175));
        var (spoon, ladle) = (Tool("tool_spoon"), Tool("tool_ladle"));
        Moves("fish_in", Sway(2.6f, x: 4, z: 9, lift: 0.03f));
        Steam(0.55f, 0.4f, 0.42f);
        Smokes(0.85f, 2.85f, -0.7f);
        Answers("bucket_in", LifeSounds.Plop);
        Sounds(() => new Cue().Notes(Struck.Glockenspiel(), "a5 a5", 0.3, 0, 0.05).Glide(360, 640, 0.07, 0.8, 0.28)
            .Glide(300, 560, 0.07, 1.05, 0.22).Until(1.9));
        Plays(BGM_ID.Facility_RadioTower);

        Shift(bench, "polish spoons", shift => shift
            .Take(spoon).Do("stir", 4).Sometimes(55, s => s.Do("gaze").Say("びじんが うつったニャ", "おさかなより さきに つれたニャ")).Put()
            .Go(shelf).Do("nod").Go(bench));

        Shift(pot, "boil dumplings", shift => shift
            .Take(ladle).Do("stir", 5).Put().Sometimes(45, s => s.Do("sniff").Say("いい においニャ… おさかなには"))
            .Go(tank).Do("nod").Sometimes(50, s => s.Do("gaze").Say("おかわりは？", "おいしいって 目が いってるニャ")).Go(pot));
    }
}

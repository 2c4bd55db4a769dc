using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>One kneads, the other one bakes, and the loaves find their way into the basket by themselves.</summary>
sealed class Baking : Craft
{
    const string Dough = "Dough";

    /// <summary>Is called as what bread is made of.</summary>
    const int Mugi = 1010;

    public Baking() : base(new BakeryInside())
    {
        var (table, sacks) = (Spot(-0.62f, 0.02f), Spot(-0.7f, -0.42f, 200));
        var (oven, shelf) = (Spot(0.14f, -0.12f, 137), Spot(-0.02f, -0.5f, 190));
        var (pin, tray) = (Tool("tool_pin"), Tool("tool_tray"));
        var hatch = Door("door_oven_in", x: 105);
        Moves("dough_in", Squash(1.2f, 0.72f, times: 2));
        Makes(["product_loaf"], 0.45f, 3.2f, new(1.14f, 0.62f, -0.42f), new(1.14f, 0.3f, 0.5f), new(1.06f, 0.2f, 0.66f));
        Smokes(-0.95f, 3.3f, -0.45f);
        Sounds(() => new Cue().Puff(620, 380, 0.16, 0.28, 0.3, 0.15).Hit(Shaken.Thump, 0.3, 0.05).Puff(540, 360, 0.14, 0.88, 0.2, 0.15).Until(1.9));

        Shift(table, "knead", shift => shift
            .Do("knead", 4).Take(pin).Do("roll", 3).Put().Tell(Dough)
            .Sometimes(35, s => s.Go(sacks).Do("sniff").Do("sneeze").Say("こなが… くしゅん！").Go(table)));

        OwnWay(Mugi, "knead namesake", shift => shift
            .Do("knead", 3).Say("この こなも ムギニャ", "なまえが おなじニャ！").Do("dance", 2).Do("knead", 3).Take(pin).Do("roll", 2).Put().Tell(Dough));

        Shift(oven, "bake", shift => shift
            .Open(hatch).Do("blow").Close(hatch).Until(Dough).Tell(Dough, false).Sometimes(40, s => s.Do("dance", 2))
            .Go(shelf).Take(tray).Go(oven).Do("present_work").Open(hatch).Wait(0.4f).Put().Close(hatch).Say("ふっくらニャ！", "あちちニャ").Wait(1.2f, 1f));
    }
}

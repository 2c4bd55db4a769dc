using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>One kneads, the other one bakes, and the loaves find their way into the basket by themselves.</summary>
sealed class Baking : Craft
{
    const string Dough = "Dough", Baked = "Baked", Loaf = "Loaf";
    const int Bookworm = 1009;

    public Baking() : base(new BakeryInside())
    {
        ShowsOff("taste");
        var (table, sacks) = (Spot(-0.62f, 0.02f), Spot(-0.7f, -0.42f, 200));
        var (oven, shelf) = (Spot(0.14f, -0.12f, 137), Spot(-0.02f, -0.5f, 190));
        var (pin, tray) = (Tool("tool_pin"), Tool("tool_tray"));
        var hatch = Door("door_oven_in", x: 105);
        var (dough, softly) = (Part("dough_in"), Moves("dough_in", Squash(1.2f, 0.72f, times: 2), byScript: true));
        // Into the oven as dough, out at its side as a loaf, and down the slide.
        Makes(
            "product_dough", 0.45f, 3.8f, new(0.72f, 0.42f, -0.36f), new(0.72f, 0.42f, -0.7f), new(1.14f, 0.62f, -0.42f),
            new(1.14f, 0.3f, 0.5f), new(1.06f, 0.2f, 0.66f))
            .Becomes("product_loaf").Hops()
            .At(1, ProductLine.Rest(1.3f), ProductLine.Puff(0.8f), ProductLine.Show(1, after: 1))
            .At(2, ProductLine.Tell(Baked), ProductLine.Offer(Loaf));
        Smokes(-0.95f, 3.3f, -0.45f);
        Glow(new(0.72f, 0.44f, -0.27f), 0.42f);
        Answers("basket_in", LifeSounds.Rattle);
        Sounds(() => new Cue().Puff(620, 380, 0.16, 0.28, 0.3, 0.15).Hit(Shaken.Thump, 0.3, 0.05)
            .Puff(540, 360, 0.14, 0.88, 0.2, 0.15).Until(1.9));
        Plays(BGM_ID.Facility_GeneralStore);
        Product(10100002, Foods.Bun);
        Product(10100003, Foods.MilkBread);
        Product(10100004, Foods.JamBread);
        Product(10100005, Foods.PumpkinPie);
        Product(10100033, Dishes.MelonBread);
        Product(10100034, Dishes.CarrotCake);
        Product(10100035, Dishes.CornBread);
        Product(10100036, Dishes.BreadBasket);
        Product(10100037, Dishes.FestivalCake);

        Shift(table, "knead", shift => Knead(shift).Sometimes(35, s => s.Go(sacks).Do("sniff").Do("sneeze").Say("こなが… くしゅん！").Go(table)));
        OwnWay(0, Bookworm, "knead by the book", shift => Knead(shift.Do("nod", 2).Say("ふむふむ… 3ページめニャ", "こむぎこ、さんばい… よんばい？")));

        Shift(oven, "bake", shift => shift
            .Open(hatch).Do("blow").Close(hatch).Until(Dough).Tell(Dough, false).Sometimes(40, s => s.Do("dance", 2))
            .Go(shelf).Take(tray).Go(oven).Do("present_work").Open(hatch).Wait(0.4f).Put().Close(hatch).Tell(Baked, false)
            .Until(Baked, 8).Sound(LifeSounds.Oven).Praise(Loaf, 1).Say("ふっくらニャ！", "あちちニャ").Wait(1)
            .Sometimes(25, s => s.TakeOff(Loaf).Do("taste").Say("あじみニャ。だいじニャ"))
            .Sometimes(40, s => s.Together("clap", 2, colleague: 0, "やけたニャ！", "こねた かいが あったニャ！")));

        Shift Knead(Shift shift)
            => shift.Show(dough).Run(softly).Do("knead", 4).Stop(softly).Take(pin).Do("roll", 3).Put().Hide(dough).Tell(Dough);
    }
}

/*
 * Sets up an ice hut where one worker churns at the tub and the other scoops at the table. They
 * share the rink, a ring of points around the tub: the first skates on it and the second watches
 * it. Both shifts must therefore be given the same ring.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>Round and round until it is cold, and then quickly, before it is warm.</summary>
sealed class IceMaking : Craft
{
    public IceMaking() : base(new IceHutInside())
    {
        ShowsOff("waddle");
        var (tub, milk) = (Spot(0.52f, -0.1f), Spot(0.6f, -0.44f, 80));
        var (table, shelf) = (Spot(-0.6f, 0.04f), Spot(-0.5f, -0.4f, 185));
        var (scoop, cone) = (Tool("tool_scoop"), Tool("tool_cone"));
        Turns("churn_in", y: 160);
        // What is spilled freezes, and is not wasted.
        var rink = Ring(IceHutInside.Tub, 0.54f, 12, first: 180);
        Answers("barrel_in", LifeSounds.Clink);
        Sounds(() => new Cue().Puff(900, 1300, 0.3, 0, 0.14)
            .Puff(1300, 900, 0.3, 0.34, 0.12)
            .Notes(Struck.Glockenspiel(), "e6 b5", 0.22, 0.75, 0.04)
            .Until(1.4));
        Plays(BGM_ID.Facility_MusicBox);
        Product(10200031, Evenings.MilkIce);
        Product(10200032, Evenings.Sherbet);
        Product(10200033, Evenings.IceBun);

        // Skating leaves the worker somewhere on the ring, so Go(tub) has to follow before the
        // proud pause and before the next round of cranking.
        Shift(tub, "churn", shift => shift
            .Do("crank", 6).Sometimes(40, s => s.Do("blow").Say("つめたいニャ", "にくきゅうが ひえたニャ"))
            .Sometimes(35, s => s.Go(milk).Do("sniff").Go(tub))
            .Sometimes(60, s => s.Say("つるつる〜♪", "みててニャ！").Skate(rink).Skate(rink, 2.1f).Go(tub).Do("pause_proud")));

        // The scoop is put down before the cone is taken in the left grip, and the cone before the
        // watching starts, so nothing is carried to the shelf.
        Shift(table, "scoop", shift => shift
            .Take(scoop)
            .Do("stir", 3)
            .Put().Take(cone, CharaBase.JointType.LeftGrip)
            .Sometimes(55, s => s.Do("taste").Say("キーンと したニャ！", "とけるから しかたないニャ"))
            .Put(CharaBase.JointType.LeftGrip)
            .Watch(rink, "じょうずニャ〜！", "ぶつかるニャ！", "つぎ、ぼくニャ！").Go(shelf).Do("gaze").Go(table));
    }
}

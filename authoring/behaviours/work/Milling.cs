/*
 * Sets up a mill with one worker who drives everything. It starts the stone, rides along on its
 * beam, stops it, fetches grain around the ring and only then sends the flour on its way. Stone
 * and flour are both under script, so neither moves until the shift says so.
 */
using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;
using static Authoring.Art.Brush;

namespace Authoring.Behaviours.Work;

/// <summary>When the wind sleeps, the miller is the wind.</summary>
sealed class Milling : Craft
{
    /// <summary>
    /// Names the part that turns and also the part the beam's spot is fixed to; both must be the
    /// same, or the rider would not go round with the stone.
    /// </summary>
    const string Stone = "stone_in";

    public Milling() : base(new MillInside())
    {
        var (start, beam) = (Spot(0, 0.86f), Spot(-0.2f, 0.56f, 90, on: Stone));
        var grain = Spot(0.5f, -0.68f, 130);
        var scoop = Tool("tool_scoop");
        var stone = Turns(Stone, y: 45, byScript: true);
        // Twelve points lie 30 degrees apart. The radius of 0.86 matches the start's distance from
        // the middle, so the start lies on the ring.
        var around = Ring(new Vector3(0, Furniture.Floor, 0), 0.86f, 12);
        // Two points on, the sacks smell of harvest.
        Ways[around].At(2, 40, static () => [Steps.Mumble("くんくん… こむぎニャ"), Steps.Play(Acts.Of("seq_mill_sniff", "sniff"))]);
        // ByHand holds the line back until the shift's Send(flour). The cloud belongs to point 0,
        // where the flour sets out.
        var flour = Makes("product_flour", 0.3f, 5f, new(0, 0.26f, 0.5f), new(0.1f, 0.1f, 1.02f)).ByHand().At(0, ProductLine.Puff());
        Answers("sacks_in", LifeSounds.Sack, nameof(UIOpen.OpenItemDialog));
        Sounds(() => new Cue().Puff(300, 420, 0.9, 0, 0.2).Puff(420, 300, 0.9, 0.8, 0.18).Puff(640, 900, 0.8, 0.1, 0.1)
            .Puff(900, 640, 0.8, 0.9, 0.08).Until(1.7));
        Plays(BGM_ID.Facility_Watchmaker);
        Product(10100001, Foods.Flour);
        Product(10100031, Dishes.Cracker);
        Product(10100032, static canvas => Foods.Sack(canvas, Lemon.Lit(0.45f), Leaf, static sack => sack.At(64, 80, 0.48f, Dishes.Corn)));

        // The stone must run before the ride and is stopped after the worker has left it. Pace
        // goes up to 75 and back to 45, the speed given to Turns.
        Shift(start, "turn the stone", shift => shift
            .Run(stone).Ride(beam).Do("march", 6).Pace(stone, 75).Do("march", 6).Pace(stone, 45).Leave().Stop(stone).Say("ふぅ… 目が まわるニャ")
            .GoAround(around, grain).Take(scoop).Do("pour", 1).Put().Send(flour).Sometimes(40, s => s.Do("sneeze").Say("こなだらけニャ"))
            .Sometimes(35, s => s.Say("ぐるぐる… もう あるけちゃうニャ").Wander(around, 5, 5)).Walk(around, 0));
    }
}

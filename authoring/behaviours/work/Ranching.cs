namespace Authoring.Behaviours.Work;

/// <summary>Sweeps, brushes whoever holds still, and sits down with the others.</summary>
sealed class Ranching : Craft
{
    public Ranching() : base(null)
    {
        var (gate, shelter) = (Spot(0.2f, 1.4f), Spot(0.3f, -1.2f));
        // The middle belongs to the animals.
        var around = Ring(new(0.05f, Models.Houses.Insides.Furniture.Floor, 0.05f), 1.28f, 8);
        Shift(shelter, "ranch", shift => shift.GoAround(around, gate).Brush(0, 2).Say("いいこニャ", "ここが かゆいニャ？").Round(around, 6)
            .Brush(1, 2).Do("wave").GoAround(around, shelter).Do("stir", 3).Say("いいこニャ", "もふもふ…").Do("stretch")
            .Sometimes(40, s => s.Patrol(around, 4, 0, "とととと… ごはんニャ〜", "みんな いるニャ？").GoAround(around, gate))
            .Sometimes(30, s => s.Do("dance")).Do("sniff"));
    }
}

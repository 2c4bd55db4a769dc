namespace Authoring.Behaviours.Work;

/// <summary>Sweeps, brushes whoever holds still, and sits down with the others.</summary>
sealed class Ranching : Craft
{
    public Ranching() : base(null)
    {
        var (gate, shelter) = (Spot(0.2f, 1.4f), Spot(0.3f, -1.2f));
        var around = Ring(new(0.25f, Models.Houses.Insides.Furniture.Floor, 0.05f), 1, 4);
        // Whoever waits there stands before no animal.
        Shift(shelter, "ranch", shift => shift.Go(gate).Brush(0, 2).Say("いいこニャ", "ここが かゆいニャ？").Round(around, 3).Brush(1, 2).Do("wave").Go(shelter).Do("stir", 3).Say("いいこニャ", "もふもふ…").Do("stretch").Sometimes(40, s => s.Patrol(around, 4, 0, "とととと… ごはんニャ〜", "みんな いるニャ？").Go(gate)).Sometimes(30, s => s.Do("dance")).Do("sniff"));
    }
}

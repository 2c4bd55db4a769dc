namespace Authoring.Behaviours.Work;

/// <summary>Sweeps, brushes whoever holds still, and sits down with the others.</summary>
sealed class Ranching : Craft
{
    public Ranching() : base(null)
    {
        var (gate, shelter) = (Spot(0.2f, 1.4f), Spot(0.3f, -1.2f));
        Shift(gate, "ranch", shift => shift.Do("groom", 2).Do("wave").Go(shelter).Do("stir", 3).Say("いいこニャ", "もふもふ…").Do("stretch").Go(gate).Sometimes(30, s => s.Do("dance")).Do("sniff"));
    }
}

namespace Authoring.Behaviours.Work;

/// <summary>Sows, waters, and lies down to see whether anything comes up.</summary>
sealed class Farming : Craft
{
    public Farming() : base(null)
    {
        var (path, carrots) = (Spot(-0.2f, 0.26f), Spot(0.3f, 0.26f, 180));
        Shift(path, "farm", shift => shift
            .Do("chop", 4).Do("pour", 2).Go(carrots).Do("pull").Say("とれたニャ！", "おおきい…")
            .Sometimes(40, s => s.Do("stretch").Do("nod")).Do("sniff").Go(path).Sometimes(30, s => s.Do("dance", 2)));
    }
}

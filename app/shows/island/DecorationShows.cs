using System.Numerics;
using Engine.Rendering;
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>All that the island can be decorated with.</summary>
static class DecorationShows
{
    const int Columns = 4;
    const float Step = 2.8f;

    /// <summary>Every decoration beside the others, to compare them.</summary>
    [Show("decorations")]
    static void ShowFirst() => ShowAll(102001, 102400);

    [Show("decorations-more")]
    static void ShowSecond() => ShowAll(102401, 102800);

    [Show("decorations-feasts")]
    static void ShowFeasts() => ShowAll(103001, 103100);

    [Show("decorations-grand")]
    static void ShowGrand() => ShowAll(104001, 104200);

    [Show("decorations-old")]
    static void ShowOld() => ShowAll(101001, 102000);

    static void ShowAll(int from, int to)
    {
        LocalContent.Mount();
        IslandShow.AddSun();
        IslandShow.Place(
            "Lawn",
            Shapes.Blob(new Vector3(160, 0.2f, 160), Color.Hex("#A5D66B"), 1f),
            new Material("Toon"),
            new Vector3(0, -0.1f, 0));
        var things = new GameTables().Fixed.Deco!.Where(deco => deco.DecoId >= from && deco.DecoId < to).ToArray();
        for (var i = 0; i < things.Length; i++)
            Put(things[i].GetTemplatePath(), new Vector3((1.5f - i % Columns) * Step, 0, (3.4f - i / Columns) * -Step));
        IslandShow.AddCamera(new Vector3(0, 32f, 36f), new Vector3(0, 0.4f, 0)).FieldOfView = 25;
    }

    static void Put(string path, Vector3 place)
    {
        var thing = Assets.Load<Template>(path).Instantiate();
        foreach (var part in thing.FindAll<Component>(inactive: true))
            if (part is ObjectBase or DecoPlayable)
                part.Enabled = false;
        (thing.Transform.Position, thing.Transform.LocalEuler) = (place, new Vector3(0, -20, 0));
    }

    /// <summary>Fences, hedges and paths grow together.</summary>
    [Show("fences")]
    static void ShowFences() => Look(
        101002, 27,
        Plan(101002, "WWWWWWWWWW", "Wbb....kkW", "Wb.SSSS..W", "Wb.S..S..W", "WbbbbbbbbW", "HHH.b.LLLL", "H.H.b.L..L", "HHH.b.LLLL"));

    /// <summary>Mewkins at all the things that they play with.</summary>
    [Show("playing")]
    static void ShowPlaying() => ShowPlaying(102001, 102002, 102006, 102101, 102102, 102202);

    [Show("playing-more")]
    static void ShowMorePlaying() => ShowPlaying(102301, 102302, 102303, 102402, 102501, 102505);

    [Show("playing-cats")]
    static void ShowCatsPlaying() => ShowPlaying(102601, 102602, 102603, 102604, 102605, 102701);

    [Show("playing-grand")]
    static void ShowGrandPlaying() => ShowPlaying(104105, 104104, 104103, 104106, 104004, 104101);

    /// <summary>Nobody has to call them to the wagon.</summary>
    [Show("treats")]
    static void ShowTreats() => ShowPlayingClose(102802);

    [Show("carousel")]
    static void ShowCarousel() => ShowPlayingClose(104002);

    [Show("train")]
    static void ShowTrain() => ShowPlayingClose(104003);

    static void ShowPlayingClose(int thing)
    {
        ShowPlaying(thing);
        var there = FieldManager.I.CurrentArea!.GetDecoAll().Find(deco => deco.Id == thing)!;
        CameraManager.I.Control.MoveLookAtAndDistance(there.CachedTransform.Position, 12f, 0.1f, autoXRotation: true);
    }

    static void ShowPlaying(params int[] things)
    {
        Look(101002, 26, [.. things.Select(static (id, i) => (id, 101002, 2 + i % 3 * 5, 2 + i / 3 * 6))]);
        foreach (var deco in FieldManager.I.CurrentArea!.GetDecoAll())
            for (var i = 0; i < deco.Playable?.MaxCapacity; i++)
                deco.Playable.OnTap();
    }

    /// <summary>No square is free any more: paths everywhere, and something on each of them.</summary>
    [Show("bench-decorated")]
    static void ShowFull()
    {
        var things = new GameTables().Fixed.Deco!.Where(static deco => deco.ObjectSize is { X: 2, Y: 2 })
            .ToLookup(static deco => deco.GetCategory() == DecoCategory.Floor);
        var (floors, others) = (things[true].ToArray(), things[false].ToArray());
        var squares = new GameTables().Parks.SelectMany(static park => Enumerable.Range(0, park.Columns * park.Rows / 4)
            .Select(i => (park.ParkId, X: i % (park.Columns / 2) * 2, Y: i / (park.Columns / 2) * 2))).ToArray();
        var started = Clock.RealNow;
        Look(101002, 45, [.. squares.SelectMany((square, i) => ((int, int, int, int)[])[
            (floors[i / 7 % floors.Length].DecoId, square.ParkId, square.X, square.Y),
            (others[i % others.Length].DecoId, square.ParkId, square.X, square.Y),
        ])]);
        Console.WriteLine($"{FieldManager.I.CurrentArea!.GetDecoAll().Count} decorations stand after {Clock.RealNow - started:0.0} s");
    }

    /// <summary>All kinds of things of one square, evenly over all parks.</summary>
    internal static IEnumerable<(int, int, int, int)> Spread(int count, bool isFloor)
    {
        var tables = new GameTables();
        var things = tables.Fixed.Deco!.Where(
            deco => deco.ObjectSize is { X: 2, Y: 2 } && deco.GetCategory() == DecoCategory.Floor == isFloor).ToArray();
        var squares = tables.Parks.SelectMany(static park => Enumerable.Range(0, park.Columns * park.Rows / 4)
            .Select(i => (park.ParkId, X: i % (park.Columns / 2) * 2, Y: i / (park.Columns / 2) * 2))).ToArray();
        return Enumerable.Range(0, count)
            .Select(i => (things[i % things.Length].DecoId, Square: squares[i * squares.Length / count]))
            .Select(static thing => (thing.DecoId, thing.Square.ParkId, thing.Square.X, thing.Square.Y));
    }

    internal static void Look(int parkId, float distance, (int, int, int, int)[] things)
    {
        CameraShows.Open(() => SampleIsland.Decorate(things));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var park = FieldManager.I.CurrentArea!.GetParkAll().First(park => park.ParkId == parkId);
        (CameraManager.I.Control.LookAtPosition, CameraManager.I.Control.Distance) = (park.CachedTransform.Position, distance);
    }

    /// <param name="rows">A letter for each square, the row at the back first.</param>
    static (int, int, int, int)[] Plan(int park, params string[] rows)
        => [.. rows.SelectMany((row, y) => row.Select((letter, x) => (Kind: Of(letter), park, x * 2, (rows.Length - 1 - y) * 2)))
            .Where(static thing => thing.Kind > 0)];

    static int Of(char letter)
        => letter switch { 'W' => 102407, 'L' => 102506, 'H' => 102707, 'b' => 102408, 'S' => 102007, 'k' => 102306, _ => 0 };
}

using System.Runtime.CompilerServices;

namespace Game.Tests;

/// <summary>Each folder of the game builds on those below it.</summary>
public sealed class FolderOrderTests(ITestOutputHelper output)
{
    /// <summary>From below. Those of one line may know each other.</summary>
    static readonly string[][] order =
    [
        ["foundation", "audio", "rendering", "native"],
        ["scripting", "data", "net", "content", "ui"],
        ["camera", "input"],
        ["field", "characters", "hud", "facility"],
        [], // all the features
        ["island"],
    ];

    /// <summary>Called from everywhere.</summary>
    static readonly string[] open = ["data/services/", "decorating/", "delivery/", "island/ways/", "island/GameManager"];

    /// <summary>How often a folder still uses one above it. These numbers only ever become smaller.</summary>
    const string Exceptions = """
        camera: field 1
        characters: behaviours 1, expedition 1, mewkins 1, store 1, trips 2
        data: port 1, store 2
        facility: farm 8, store 2, trips 2, wasteland 1, workers 1
        field: puzzle 1, wasteland 3
        hud: expedition 1, farm 1, fishing 1, lessons 2, mewkins 1, missions 1, puzzle 1
        rendering: camera 2
        ui: boot 1, camera 1, characters 2, field 1, hud 1, lessons 1, missions 1, puzzle 1
        """;

    sealed record Use(string File, string Folder, string Above, string Type);

    [Fact]
    public void No_folder_uses_more_of_those_above_it()
    {
        var allowed = Exceptions.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(static line => line.Split(": "))
            .SelectMany(static line => line[1].Split(", "), static (line, entry) => (From: line[0], Entry: entry.Split(' ')))
            .ToDictionary(static row => (row.From, row.Entry[0]), static row => int.Parse(row.Entry[1]));
        var found = FindUses().ToLookup(static use => (use.Folder, use.Above));
        Assert.NotEmpty(found);
        foreach (var ((from, above), most) in allowed)
            if (found[(from, above)].Count() is var count && count < most)
                output.WriteLine($"{from}: {above} can be lowered from {most} to {count}.");

        var tooMany = found.Where(uses => uses.Count() > allowed.GetValueOrDefault(uses.Key)).ToArray();
        Assert.True(
            tooMany.Length == 0,
            string.Join('\n', tooMany.SelectMany(uses => uses.Select(static use => $"    {use.File} uses {use.Type}")
                .Prepend(
                    $"{uses.Key.Folder} lies below {uses.Key.Above}, and uses it {uses.Count()} times instead of at most {allowed.GetValueOrDefault(uses.Key)}:"))
                .Append(
                    "Let the upper folder call: by an event, by an interface in game/data/services, or by a part of the class that lies with the feature.")));
    }

    static HashSet<Use> FindUses([CallerFilePath] string here = "")
    {
        var game = Path.GetFullPath(Path.Combine(here, "../../../game")) + Path.DirectorySeparatorChar;
        // What is generated is written nowhere.
        string? PlaceOf(string file)
            => file.StartsWith(game, StringComparison.Ordinal) && file[game.Length..] is var place
                && !place.StartsWith("obj", StringComparison.Ordinal)
                ? place
                : null;
        var uses = new HashSet<Use>();
        foreach (var (user, used, files) in new CompiledReferences(typeof(GameManager).Assembly).Read())
            if (PlaceOf(user) is { } from && files.Select(PlaceOf).OfType<string>().MinBy(LevelOf) is { } to
                && LevelOf(to) > LevelOf(from) && !Array.Exists(open, to.StartsWith))
                uses.Add(new Use(from, FolderOf(from), FolderOf(to), Outermost(used as Type ?? used.DeclaringType!).Name));
        return uses;
    }

    static string FolderOf(string place) => place.Split(Path.DirectorySeparatorChar)[0];

    static int LevelOf(string place)
        => Array.FindIndex(order, level => level.Contains(FolderOf(place))) is >= 0 and var level ? level : order.Length - 2;

    static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;
}

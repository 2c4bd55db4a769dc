/*
 * Runs one of the authoring tools if the first argument names it, and otherwise builds the content
 * packages. A build first looks at the state of the target folder, which may end the run early or
 * widen its part. The exit code tells the caller the outcome: 0 for done, 1 for errors, 2 for a
 * wrong option, 3 when the rest is still to be made.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Authoring;
using Authoring.Behaviours;
using Authoring.Clay;
using Authoring.Motions;
using Authoring.Sounds;

if (args is ["clay", .. var words])
    return Gallery.Run(words);
if (args is ["motion", .. var motions])
    return Rehearsal.Run(motions);
if (args is ["steps"])
    return StepCount.Run();
if (args is ["sounds", var folder])
    return SoundCheck.Run(folder, Path.Combine(SourceFolder(), "..", "build", "content"));
// Catches whatever begins with a dash, so that a mistyped option isn't taken for a folder.
if (args is [['-', ..], ..])
{
    Console.WriteLine("Mewkin.Authoring [first | rest] [FOLDER] | clay NAME | motion NAME | sounds FOLDER | steps");
    return args[0] is "-h" or "--help" ? 0 : 2;
}

// Builds the content packages: authoring [first | rest] [folder]. Without a folder they go to build/content. "first" makes
// what the game needs to begin, where nothing is there yet, and ends with 3 when "rest" is to go on beside the game.
const int restIsMissing = 3;
var part = args is ["first", ..] ? ContentPart.First : args is ["rest", ..] ? ContentPart.Rest : ContentPart.All;
// The folder comes second after "first" or "rest", but first when no part is named.
var target = args.ElementAtOrDefault(part == ContentPart.All ? 0 : 1) ?? Path.Combine(SourceFolder(), "..", "build", "content");
var started = Stopwatch.GetTimestamp();
// The order counts: "rest" ends here in each state but Begun, so it never reaches the release
// below.
switch (ContentBuild.Look(target))
{
    case ContentState.Current:
    case not ContentState.Begun when part == ContentPart.Rest:
        return 0;
    case ContentState.Unreleased:
        ContentBuild.Release(target);
        return 0;
    case ContentState.Begun when part == ContentPart.First:
        return restIsMissing;
    // Old content is made anew as a whole, so this run ends with 0 rather than 3.
    case ContentState.Old when part == ContentPart.First:
        part = ContentPart.All;
        break;
}
try
{
    var (made, errors) = ContentBuild.Run(ContentList.FromAllClasses(), target, part);
    foreach (var error in errors)
        Console.Error.WriteLine($"error: {error.Message}");
    if (made > 0 || errors.Count > 0)
    {
        var seconds = Stopwatch.GetElapsedTime(started).TotalSeconds;
        Console.WriteLine($"{made} pictures, models and sounds made, {errors.Count} failed, {seconds:0.0} s");
    }
    return errors.Count > 0 ? 1 : part == ContentPart.First ? restIsMissing : 0;
}
catch (ContentException error)
{
    Console.Error.WriteLine($"error: {error.Message}");
    return 1;
}

// The compiler fills in the path of this source file, so the default folder is found from the
// source tree, not from the working directory.
static string SourceFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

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

// Builds the content packages: authoring [folder]. Without a folder they go to build/content.
var target = args.Length > 0 ? args[0] : Path.Combine(SourceFolder(), "..", "build", "content");
var started = Stopwatch.GetTimestamp();
if (ContentBuild.IsCurrent(target))
    return 0;
try
{
    var (made, errors) = ContentBuild.Run(ContentList.FromAllClasses(), target);
    foreach (var error in errors)
        Console.Error.WriteLine($"error: {error.Message}");
    if (made > 0 || errors.Count > 0)
        Console.WriteLine($"content: {made} made, {errors.Count} failed, {Stopwatch.GetElapsedTime(started).TotalSeconds:0.0} s");
    return errors.Count == 0 ? 0 : 1;
}
catch (ContentException error)
{
    Console.Error.WriteLine($"error: {error.Message}");
    return 1;
}

static string SourceFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

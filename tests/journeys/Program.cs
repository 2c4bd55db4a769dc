using System.Diagnostics;
using System.Reflection;
using Xunit.Runner.InProc.SystemConsole;

namespace Journeys.Tests;

/// <summary>
/// Alone it is a test program like any other. Several that are given the same folder, <c>MEWKIN_TEAM=FOLDER</c>, share the
/// work: each takes the next test that nobody has begun.
/// </summary>
static class Program
{
    /// <summary>Shows are short and come last, a few at a time, so that all programs end together.</summary>
    const int PortionsOfShows = 24;

    /// <summary>Empty for a program that is alone.</summary>
    public static readonly string TeamFolder = AppSettings.Get("TEAM", "");

    static async Task<int> Main(string[] args)
    {
        if (TeamFolder == "")
            return await Run(args);
        foreach (var journey in Journeys.Where(Claim))
            if (await Run([.. args, "-method", journey]) is not 0 and var failure)
                return failure | await HandOver(args);
        var code = 0;
        foreach (var portion in Enumerable.Range(0, PortionsOfShows).Where(static portion => Claim($"shows-{portion}")))
        {
            ShowTests.Portion = (portion, PortionsOfShows);
            code |= await Run([.. args, "-class", typeof(ShowTests).FullName!]);
        }
        return code;
    }

    /// <summary>The usual way in would end the program soon after, and call it a failure if a busy machine takes long to tidy up.</summary>
    static async Task<int> Run(string[] args)
    {
        using var runner = new ConsoleRunner(args);
        return await runner.EntryPoint();
    }

    /// <summary>What a failed journey has left in this program could fail those after it, so a new one goes on.</summary>
    static async Task<int> HandOver(string[] args)
    {
        using var next = Process.Start(Environment.ProcessPath!, args);
        await next.WaitForExitAsync();
        return next.ExitCode;
    }

    static IEnumerable<string> Journeys =>
        from type in typeof(Program).Assembly.GetTypes()
        where type != typeof(ShowTests)
        from method in type.GetMethods()
        where method.GetCustomAttribute<FactAttribute>() is { Explicit: false }
        orderby method.IsDefined(typeof(LongAttribute)) descending
        select $"{type.FullName}.{method.Name}";

    static bool Claim(string test)
    {
        var note = Path.Combine(TeamFolder, $"{test}.begun");
        try
        {
            File.Open(note, FileMode.CreateNew).Dispose();
            // ./test tells whoever waits how far they are.
            Console.WriteLine($"Journey {Directory.GetFiles(TeamFolder, "*.begun").Length} of {Journeys.Count() + PortionsOfShows}: {test}");
            return true;
        }
        catch (IOException) when (File.Exists(note))
        {
            return false;
        }
    }
}

/// <summary>It takes several times as long as most, and is begun first.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class LongAttribute : Attribute;

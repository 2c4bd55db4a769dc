using System.Diagnostics;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Hands out the packages that the content build made. Whoever asks for one that is still to be made waits for it.</summary>
public sealed class ContentFiles(string? folder)
{
    const string NothingBuilt = "none";

    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(30);

    /// <summary>Whoever waits longer for a package that is being made is told how many are there, and asks again.</summary>
    static readonly TimeSpan silence = TimeSpan.FromSeconds(1);

    readonly BuiltContent? built = folder is null ? null : new BuiltContent(folder);

    /// <summary>Clients load the manifest of this name, and return to the title when it changes.</summary>
    public string ManifestHash
    {
        get
        {
            try
            {
                return built?.ManifestHash ?? NothingBuilt;
            }
            catch (IOException)
            {
                return NothingBuilt;
            }
        }
    }

    public void AddTo(Routes routes) => routes.AddFolder("/release/assets/01/a", async (context, package) =>
    {
        var file = FileOf(package);
        if (file is not null && !File.Exists(file) && built!.IsUnfinished)
            await Await(file, package, context.RequestAborted);
        if (File.Exists(file))
        {
            (context.Response.ContentType, context.Response.ContentLength) = ("application/octet-stream", new FileInfo(file).Length);
            await context.Response.SendFileAsync(file);
        }
        else if (file is not null && built!.IsUnfinished)
            await Routes.Send(
                context.Response, StatusCodes.Status202Accepted, "text/plain", Encoding.UTF8.GetBytes($"{built.CountMade()}"));
        else
            await Routes.Refuse(context, StatusCodes.Status404NotFound);
    });

    async Task Await(string file, string package, CancellationToken isGone)
    {
        built!.Want(package);
        var asked = Stopwatch.GetTimestamp();
        // Packages appear as a whole. Where nobody is at it any more, the client hangs up after a while, and tells the player.
        while (!File.Exists(file) && built.IsUnfinished && !isGone.IsCancellationRequested
            && (Stopwatch.GetElapsedTime(asked) < silence || !built.IsBeingMade))
            await Task.Delay(pause, CancellationToken.None);
    }

    string? FileOf(string package)
    {
        try
        {
            return built?.FileOf(package);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}

using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>Hands out the packages that the content build made. Whoever asks for one that is still to be made waits for it.</summary>
public sealed class ContentFiles(string? folder)
{
    const string NothingBuilt = "none";

    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(30);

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

    public void AddTo(IEndpointRouteBuilder routes) => routes.MapGet("/release/assets/01/a/{**package}", async context =>
    {
        var file = await Find((string?)context.GetRouteValue("package") ?? "", context.RequestAborted);
        await (file is null ? Results.NotFound() : Results.File(file, "application/octet-stream", enableRangeProcessing: true)).ExecuteAsync(context);
    });

    async Task<string?> Find(string package, CancellationToken isGone)
    {
        if (FileOf(package) is not { } file)
            return null;
        if (!File.Exists(file) && built!.IsUnfinished)
        {
            built.Want(package);
            // Packages appear as a whole. A client that has waited too long hangs up, and asks again.
            while (!File.Exists(file) && built.IsUnfinished && !isGone.IsCancellationRequested)
                await Task.Delay(pause, CancellationToken.None);
        }
        return File.Exists(file) ? file : null;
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

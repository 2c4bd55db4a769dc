using Microsoft.AspNetCore.Http;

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

    public void AddTo(Routes routes) => routes.AddFolder("/release/assets/01/a", async (context, package) =>
    {
        if (await Find(package, context.RequestAborted) is not { } file)
        {
            await Routes.Refuse(context, StatusCodes.Status404NotFound);
            return;
        }
        (context.Response.ContentType, context.Response.ContentLength) = ("application/octet-stream", new FileInfo(file).Length);
        await context.Response.SendFileAsync(file);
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

using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>Hands out the packages that the content build made.</summary>
public sealed class ContentFiles(string? folder)
{
    const string NothingBuilt = "none";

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

    public void AddTo(IEndpointRouteBuilder routes) => routes.MapGet("/release/assets/01/a/{**package}", context =>
        (FileOf((string?)context.GetRouteValue("package") ?? "") is { } file ? Results.File(file, "application/octet-stream", enableRangeProcessing: true) : Results.NotFound()).ExecuteAsync(context));

    string? FileOf(string package)
    {
        try
        {
            return built?.FileOf(package) is { } file && File.Exists(file) ? file : null;
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}

using Vorneth;

namespace Game.Tests.Characters;

/// <summary>Content by path; whatever isn't there fails to load.</summary>
sealed class Shelf : Dictionary<string, Asset>, IContentLoader
{
    /// <summary>What takes half a second to come.</summary>
    public string? Slow { get; set; }

    public async IFuture<T> LoadAsync<T>(string path) where T : Asset
    {
        await Wait.NextFrame();
        if (path == Slow)
            await Wait.Seconds(0.5f);
        return (T)this[path];
    }
}

using Engine;
using Mewkin2;
using Vorneth;

namespace Game.Tests.Characters;

/// <summary>Content by path; whatever isn't there fails to load.</summary>
sealed class Shelf : Dictionary<string, Asset>, IContentLoader
{
    public async IFuture<T> LoadAsync<T>(string path) where T : Asset
    {
        await Wait.NextFrame();
        return (T)this[path];
    }
}

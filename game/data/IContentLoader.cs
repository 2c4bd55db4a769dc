namespace Mewkin2;

/// <summary>Loads what records show: icons, models, materials, motions.</summary>
public interface IContentLoader
{
    /// <summary>Fails when there is no such asset.</summary>
    IFuture<T> LoadAsync<T>(string path) where T : Asset;
}

namespace Mewkin2;

/// <summary>Loads what records show: icons, models, materials, motions.</summary>
public interface IContentLoader
{
    /// <summary>Fails when there is no such asset.</summary>
    IFuture<T> LoadAsync<T>(string path) where T : Asset;

    /// <summary>False when it is known that there is no such asset.</summary>
    bool Has(string path) => true;

    /// <summary>For what may be missing: gives none then.</summary>
    async IFuture<T?> FindAsync<T>(string path) where T : Asset
    {
        try
        {
            return await LoadAsync<T>(path);
        }
        catch (FileNotFoundException)
        {
            return null;
        }
    }
}

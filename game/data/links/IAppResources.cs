namespace Mewkin2;

/// <summary>The assets that come with the application itself.</summary>
public interface IAppResources
{
    /// <summary>Null when there is no such asset of this type.</summary>
    T? Load<T>(string path) where T : class;
}

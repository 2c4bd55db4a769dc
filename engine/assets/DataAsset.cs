namespace Engine;

/// <summary>
/// Authored data shared by reference. Its saved fields may hold other assets in base-typed fields, in circles too; a
/// field that a package lacks keeps what the constructor gave it.
/// </summary>
public abstract class DataAsset : Asset
{
    protected DataAsset() => Name = GetType().Name;

    /// <summary>A copy of its own with the same class and name: records and lists are copied, other assets are shared.</summary>
    public DataAsset Clone()
    {
        var type = SavedType.For(GetType());
        var clone = (DataAsset)type.New();
        clone.Name = Name;
        type.Copy(this, clone);
        return clone;
    }
}

public static class DataAssetExtensions
{
    /// <summary>A typed <see cref="DataAsset.Clone"/>.</summary>
    public static T Cloned<T>(this T asset) where T : DataAsset => (T)asset.Clone();
}

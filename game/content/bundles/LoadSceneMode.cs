namespace Vorneth.AssetBundles;

/// <summary>Whether a scene takes the place of all others.</summary>
public enum LoadSceneMode
{
    Single = 0,
    Additive = 1,
}

namespace Vorneth.AssetBundles;

/// <summary>Tells packages apart. Two of them may well have the same version text.</summary>
readonly record struct BundleKey(string Name, string Hash);

/*
 * Turns the index entries for the content server into one manifest package, named by a hash of
 * what it lists. Write has ManifestOf build it only when no file of that name exists, and records
 * the hash last, when the manifest is already saved. Packages refer to each other by their
 * position in one array, so its order must hold throughout.
 */
using Vorneth.AssetBundles.Manifest;

namespace Authoring;

/// <summary>Makes the built packages ready for the content server: the manifest that clients go by.</summary>
static class ContentRelease
{
    public static void Write(ContentIndex index, string target)
    {
        var content = new BuiltContent(target);
        var packages = index.Entries.Where(e => e.Value.Place == ContentPlace.Packages).ToArray();
        // A promise has CRC and size 0 and may keep its version once made. The extra word then
        // changes the hash, so that the manifest is written anew.
        var hash = Marks.Of(string.Join('\n', packages.Select(p => $"{p.Key} {p.Value.Version}{(p.Value.IsPromise ? " promised" : "")}")));
        var path = AssetBundleResources.GetCustomManifestAssetName(hash);
        var file = content.FileOf(path + AssetBundleResources.ASSETBUNDLE_EXT);
        if (!File.Exists(file))
        {
            var folder = Path.GetDirectoryName(file)!;
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
            var builder = new PackageBuilder(path);
            builder.Add(AssetBundleResources.GetCustomManifestName(), ManifestOf(packages));
            builder.Save(file);
        }
        content.WriteManifestHash(hash);
    }

    static DefaultCustomManifestDataAsset ManifestOf(KeyValuePair<string, ContentIndex.Entry>[] packages)
    {
        var places = packages.Select((p, i) => (p.Key, i)).ToDictionary(StringComparer.OrdinalIgnoreCase);
        var lists = new Dictionary<string, int>();
        var dependencies = new List<BundleDataDependencies>();
        var data = new BundleData[packages.Length];
        for (var i = 0; i < packages.Length; i++)
        {
            var (path, entry) = packages[i];
            // What comes with the program is there anyway.
            int[] needs = [.. entry.Needs.Where(places.ContainsKey).Select(n => places[n]).Order()];
            // A size above 2,147,483,647 throws here instead of wrapping.
            data[i] = new BundleData(
                path + AssetBundleResources.ASSETBUNDLE_EXT, entry.Version, entry.Crc, checked((int)entry.Size), ListOf(needs));
        }
        var manifest = new DefaultCustomManifestDataAsset();
        manifest.SetData(data, [.. dependencies]);
        return manifest;

        // Packages with the same needs share a list: if two need only number 2, the first adds key
        // "2" as list 0 and the second gets 0 back. Needs must come sorted, or one set could make
        // two keys.
        int ListOf(int[] needs)
        {
            if (needs.Length == 0)
                return -1;
            var key = string.Join(' ', needs);
            if (!lists.TryGetValue(key, out var known))
            {
                lists.Add(key, known = dependencies.Count);
                dependencies.Add(new BundleDataDependencies(needs));
            }
            return known;
        }
    }
}

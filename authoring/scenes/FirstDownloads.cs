namespace Authoring.Scenes;

/// <summary>What a new player's device must have before the first steps on the island, so that nothing is fetched on the way.</summary>
sealed class FirstDownloads : IContent
{
    static readonly string[] Kinds =
    [
        "terrain/", "chara/", "animation/", "bht/", "facility/fct_", "deco/dec_", "effect/", "resourceholder/", "text/",
        "ui/areaimage/", "sound/set/", "ui/pickup/", "placement/", "bgm/bgm_1000",
    ];

    public void Declare(ContentList list) => list.BuiltIn(PreDownloader.preDownloadNamesPath, () => new PackageNames
    {
        Names = [.. list.Items.Where(static item => item.Place == ContentPlace.Packages && Kinds.Any(item.Path.StartsWith))
            .Select(static item => item.Path + AssetBundleResources.ASSETBUNDLE_EXT)],
    });
}

using Engine;
using Mewkin2;

namespace Authoring.Scenes;

/// <summary>What a new player's device must have before the first steps on the island. What these need comes along.</summary>
sealed class FirstDownloads : IContent
{
    static readonly string[] Names =
    [
        "terrain/scn_ter_0101", "chara/mdl_chr_mewkin", "animation/ctl_chr_mewkin", SoundManager.ResidentCommonSoundPath, "text/japanese/game", "bgm/bgm_1001",
    ];

    public void Declare(ContentList list)
        => list.BuiltIn(PreDownloader.preDownloadNamesPath, static () => new PackageNames { Names = [.. Names.Select(static name => name + AssetBundleResources.ASSETBUNDLE_EXT)] });
}

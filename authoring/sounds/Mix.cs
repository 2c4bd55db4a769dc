/*
 * Registers the sound mixer with the content list as a function that builds it: groups first, then
 * the volumes that can be set by name, then the snapshots with their levels for groups.
 */
using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>Who is heard how loudly where: the island's music steps back for talks and films, its sounds for full screens.</summary>
sealed class Mix : IContent
{
    /// <summary>
    /// Groups, exposed volumes and snapshots refer to the same paths, so these are shared.
    /// </summary>
    const string Music = "Master/CONFIG_BGM/BGM", Surroundings = "Master/CONFIG_SE/AMBIENCE", Island = "Master/CONFIG_SE/SPATIAL_SE";

    public void Declare(ContentList list) => list.BuiltIn("Audio/Mixer", () =>
    {
        var mix = new SoundMix();
        foreach (var path in (string[])[Music, Surroundings, "Master/CONFIG_SE/SE", Island, "Master/CONFIG_SE/JINGLE"])
            mix.Group(path);
        mix.Expose("ConfigBGMVolume", "Master/CONFIG_BGM");
        // This is the parent in the paths of four groups, three of which also get a volume of
        // their own below.
        mix.Expose("ConfigSEVolume", "Master/CONFIG_SE");
        mix.Expose("AmbienceVolume", Surroundings);
        mix.Expose("SpatialSEVolume", Island);
        mix.Expose("JingleVolume", "Master/CONFIG_SE/JINGLE");
        mix.AddSnapshot("InGame", (Music, -6), (Surroundings, -8));
        // Snapshots name only some groups; SE and JINGLE are in none of them.
        mix.AddSnapshot("FullScreenUI", (Music, -5), (Surroundings, -40), (Island, -30));
        mix.AddSnapshot("Talk", (Music, -12), (Surroundings, -18), (Island, -14));
        mix.AddSnapshot("FacilityView", (Music, -8), (Surroundings, -14));
        mix.AddSnapshot("Movie", (Music, -60), (Surroundings, -60), (Island, -60));
        return mix;
    });
}

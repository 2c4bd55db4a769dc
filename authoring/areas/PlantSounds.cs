/*
 * Builds one short rustle out of three overlapping puffs and registers it in Declare under
 * RustleId. Rustle fetches the built record by that same id.
 */
using Authoring.Sounds;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring.Areas;

/// <summary>What plants answer with when they are tapped.</summary>
sealed class PlantSounds : IContent
{
    const uint RustleId = 20300001;

    public static AudioData Rustle => ContentBuild.Get<AudioData>(SoundEffects.PathOf(RustleId));

    public void Declare(ContentList list)
        => SoundEffects.Declare(
            list, RustleId,
            static () => new Cue().Puff(2400, 3600, 0.1, 0, 0.3).Puff(1700, 3000, 0.22, 0.07, 0.35).Puff(2600, 1900, 0.2, 0.2, 0.2),
            0.3);
}

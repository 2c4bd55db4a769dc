using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring.Behaviours;

/// <summary>A short mew for each kind of voice.</summary>
sealed class MewkinVoices : IContent
{
    public const string Path = "sound/set/mewkin_voice";

    public void Declare(ContentList list)
        => list.Add(Path, static () => new SESet([
            .. SE_ID.Mews_Girl.Concat(SE_ID.Mews_Boy).Select(static id => ContentBuild.Get<AudioData>(SoundEffects.PathOf((uint)id))),
        ]) { Name = "mewkin_voice" });
}

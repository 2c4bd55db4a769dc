using Mewkin2;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring.Behaviours;

/// <summary>A short mew for each kind of voice.</summary>
sealed class MewkinVoices : IContent
{
    public const string Path = "sound/set/mewkin_voice";

    static readonly uint[] Mews = [70000001, 70000002];

    public void Declare(ContentList list)
        => list.Add(Path, static () => new SESet([.. Mews.Select(id => ContentBuild.Get<AudioData>(SoundEffects.PathOf(id)))]) { Name = "mewkin_voice" });
}

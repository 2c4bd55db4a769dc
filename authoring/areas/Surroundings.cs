using System.Numerics;
using Authoring.Models.Islands;
using Authoring.Sounds;
using Engine;
using Engine.Sound;
using Mewkin2;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring.Areas;

/// <summary>What an island sounds like when nobody does anything: waves along the shore, birds in the trees.</summary>
sealed class Surroundings : IContent
{
    public const uint Waves = 20300002, Birds = 20300003;

    public void Declare(ContentList list)
    {
        SoundEffects.Declare(list, Waves, MakeWaves, 0.34, reach: 24);
        SoundEffects.Declare(list, Birds, MakeBirds, 0.24, room: 0.3, reach: 24);
    }

    /// <summary>Each rolls in low, breaks and draws back with a hiss; the loop closes in the pause after the last.</summary>
    static Cue MakeWaves()
    {
        var cue = new Cue();
        foreach (var (at, strength) in ((double, double)[])[(0, 1), (4.6, 0.7), (8.8, 0.9)])
            cue.Puff(280, 420, 4.6, at, 0.5 * strength, 0.4).Puff(640, 900, 4.2, at + 0.5, 0.34 * strength, 0.36)
                .Puff(1500, 1900, 3.8, at + 1, 0.2 * strength, 0.3).Puff(3300, 3900, 3.2, at + 1.5, 0.1 * strength, 0.26);
        return cue;
    }

    /// <summary>Two that answer each other, with long pauses.</summary>
    static Cue MakeBirds()
    {
        var cue = new Cue();
        foreach (var (at, pitch, count) in ((double, double, int)[])[(3.4, 2300, 3), (4.7, 2900, 2), (9.6, 2300, 4), (11.4, 2900, 3), (16.2, 2600, 2)])
            for (var i = 0; i < count; i++)
                cue.Glide(pitch * 0.86, pitch * (1.12 + 0.05 * i), 0.09, at + i * 0.15, 0.4).Glide(pitch * 1.1, pitch * 0.92, 0.07, at + i * 0.15 + 0.07, 0.25);
        return cue;
    }

    /// <summary>The sea comes from wherever the shore is nearest to whoever listens; softly it is heard everywhere.</summary>
    public static void Surround(Transform parent, Island plan)
    {
        const int points = 24;
        var shore = new SceneObject("shore", parent).Transform;
        for (var i = 0; i <= points; i++)
        {
            var angle = i % points * MathF.Tau / points;
            new SceneObject($"{i}", shore).Transform.LocalPosition = new(MathF.Cos(angle) * plan.Shore(angle), 1, MathF.Sin(angle) * plan.Shore(angle));
        }
        Put(parent, Waves, 0, 0).Add<TransformFollowAudioListenerOnLine>().root = shore;
    }

    public static SceneObject Put(Transform parent, uint sound, float x, float z)
    {
        var place = new SceneObject($"sound {sound}", parent);
        place.Transform.LocalPosition = new Vector3(x, 1, z);
        var record = ContentBuild.Get<AudioData>(SoundEffects.PathOf(sound));
        var source = place.Add<SoundSource>();
        (source.SpatialBlend, source.MaxDistance, source.Loop) = (1, record.maxDistance, true);
        place.Add<AmbiencePlayer>().audioData = record;
        return place;
    }
}

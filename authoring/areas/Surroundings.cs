using Authoring.Models.Islands;
using Authoring.Sounds;
using Engine.Sound;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring.Areas;

/// <summary>
/// What an island sounds like when nobody does anything: waves along the shore, birds in the
/// trees, crickets when those sleep, and something small now and then.
/// </summary>
sealed class Surroundings : IContent
{
    public const uint Waves = 20300002, Birds = 20300003, NowAndThen = 20300004;
    const uint Crickets = 20300015;

    public void Declare(ContentList list)
    {
        SoundEffects.Declare(list, Waves, MakeWaves, 0.34, reach: 24);
        SoundEffects.Declare(list, Birds, MakeBirds, 0.24, room: 0.3, reach: 24);
        SoundEffects.Declare(list, NowAndThen, MakeNowAndThen, 0.16, room: 0.4, reach: 30);
        SoundEffects.Declare(list, Crickets, MakeCrickets, 0.17, room: 0.3, reach: 26);
    }

    /// <summary>Each rolls in low, breaks and draws back with a hiss; no pause is like another. The loop closes in the last one.</summary>
    static Cue MakeWaves()
    {
        var (cue, at) = (new Cue(), 0.0);
        foreach (var (strength, pause) in ((double, double)[])[
            (1, 4.6), (0.7, 4.2), (0.9, 5.1), (0.5, 3.4), (0.85, 4.4), (0.6, 3.8), (1, 6.2), (0.55, 4), (0.75, 5),
        ])
        {
            cue.Puff(280, 420, 4.6, at, 0.5 * strength, 0.4).Puff(640, 900, 4.2, at + 0.5, 0.34 * strength, 0.36)
                .Puff(1500, 1900, 3.8, at + 1, 0.2 * strength, 0.3).Puff(3300, 3900, 3.2, at + 1.5, 0.05 * strength, 0.26);
            at += pause;
        }
        return cue;
    }

    /// <summary>Four kinds, each with a call of its own, far apart and never at an even distance.</summary>
    static Cue MakeBirds()
    {
        var cue = new Cue();
        foreach (var at in (double[])[3.4, 37.1, 58.2])
            Chirp(at, 2300, 3);
        foreach (var at in (double[])[4.7, 22.6, 59.6])
            Chirp(at, 2900, 2);
        foreach (var at in (double[])[11.2, 45.9])
            cue.Glide(2600, 2100, 0.18, at, 0.35).Glide(2600, 2100, 0.18, at + 0.34, 0.3);
        foreach (var at in (double[])[16.8, 52.3])
            for (var i = 0; i < 8; i++)
                cue.Glide(2950, 3080, 0.05, at + i * 0.06, 0.14 + 0.02 * i);
        foreach (var at in (double[])[28.9, 69.4])
            for (var i = 0; i < 3; i++)
                cue.Glide(520, 470, 0.35, at + i * 0.5, 0.3);
        return cue;

        void Chirp(double at, double pitch, int count)
        {
            for (var i = 0; i < count; i++)
                cue.Glide(pitch * 0.86, pitch * (1.12 + 0.05 * i), 0.09, at + i * 0.15, 0.4)
                    .Glide(pitch * 1.1, pitch * 0.92, 0.07, at + i * 0.15 + 0.07, 0.25);
        }
    }

    /// <summary>One begins, and the other takes over.</summary>
    static Cue MakeCrickets()
    {
        var cue = new Cue();
        foreach (var (at, pitch) in ((double, double)[])[(0, 3900), (1.7, 4300), (3.6, 3900), (5.1, 4300), (7.4, 3900)])
            for (var i = 0; i < 9; i++)
                cue.Glide(pitch, pitch * 1.02, 0.05, at + i * 0.11, 0.28 * Math.Sin(Math.PI * (i + 1) / 10));
        return cue;
    }

    /// <summary>Wind in the leaves, the bell of a ship far out, a fish that jumps.</summary>
    static Cue MakeNowAndThen()
    {
        var cue = new Cue();
        foreach (var (at, strength) in ((double, double)[])[(6.5, 0.5), (49.3, 0.35), (82.1, 0.45)])
            cue.Puff(900, 1600, 3.4, at, strength, 0.45).Puff(2400, 3400, 2.6, at + 0.7, 0.3 * strength, 0.4);
        foreach (var at in (double[])[31.4, 33.1])
            cue.Notes(Struck.Glockenspiel(0.9), "g5 g5", 0.42, at, 0.2);
        foreach (var (at, pitch) in ((double, double)[])[(19.8, 420), (66.2, 520)])
            cue.Puff(1500, 2200, 0.14, at, 0.25).Glide(pitch, pitch * 2.2, 0.08, at + 0.45, 0.3)
                .Puff(1900, 1000, 0.3, at + 0.47, 0.3, 0.15);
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
            new SceneObject($"{i}", shore).Transform.LocalPosition = new(
                MathF.Cos(angle) * plan.Shore(angle), 1, MathF.Sin(angle) * plan.Shore(angle));
        }
        foreach (var sound in (uint[])[Waves, NowAndThen])
            Put(parent, sound, 0, 0).Add<TransformFollowAudioListenerOnLine>().root = shore;
    }

    public static void PutCrickets(Transform parent, params (float X, float Z)[] places)
    {
        foreach (var (x, z) in places)
            Put(parent, Crickets, x, z, from: 18, until: 4);
    }

    /// <summary>A lasting sound at a place, all day or from one hour until another.</summary>
    public static SceneObject Put(Transform parent, uint sound, float x, float z, int from = 0, int until = 0)
    {
        var place = new SceneObject($"sound {sound}", parent);
        place.Transform.LocalPosition = new Vector3(x, 1, z);
        var record = ContentBuild.Get<AudioData>(SoundEffects.PathOf(sound));
        var source = place.Add<SoundSource>();
        (source.SpatialBlend, source.MaxDistance, source.Loop) = (1, record.maxDistance, true);
        var player = place.Add<AmbiencePlayer>();
        (player.audioData, player.from, player.until) = (record, from, until);
        return place;
    }
}

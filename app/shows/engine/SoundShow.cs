/*
 * Fills a scrolling grid with buttons for a recording, a test tone, the music files and the sounds
 * of two sets, under a level bar. Music shares one looping source, so a new piece takes the place
 * of the last, while sounds get a source per press and can overlap. The bar listens to the mixer's
 * output and redraws itself every frame.
 */
using System.Numerics;
using Engine.Sound;
using Engine.UI;
using Vorneth.Codec;
using static App.Shows.Page;

namespace App.Shows;

/// <summary>Every sound and every piece of music, to be touched and heard, above what the mixer puts out.</summary>
static class SoundShow
{
    [Show("sounds")]
    static void Build()
    {
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        var panel = Box<Image>("Panel", canvas.Transform, new Vector2(0.5f), default, new Vector2(1008, 1760));
        Dress(panel, Skin("panel"));
        var track = Box<Image>("Track", panel.Transform, new Vector2(0.5f, 1), new Vector2(0, -80), new Vector2(880, 48));
        Dress(track, Skin("track"));
        var level = Box<Image>("Level", track.Transform, new Vector2(0.5f), default, new Vector2(864, 32));
        Dress(level, Skin("fill"));
        level.Owner.Add<LevelMeter>();

        var cells = List<GridLayout>(panel.Transform, new Vector2(0, -930), new Vector2(920, 1580));
        (cells.CellSize, cells.Spacing) = (new Vector2(440, 112), new Vector2(20, 16));
        var music = canvas.Owner.Add<SoundSource>();
        music.Loop = true;
        AddButton(cells, "● 5びょう ろくおん", "card-chosen", () => Record().Forget());
        // The tone is given in radians per second: 440 turns of 2π.
        AddButton(cells, "● 5びょうの ピー", "card-chosen", static () => Console.WriteLine(WaveRecorder.Beep(2 * MathF.PI * 440)));
        // The number after the last underscore is the piece's id. A file name without one makes
        // uint.Parse throw.
        foreach (var path in Pieces())
            AddButton(
                cells, "♪ " + NameOf(typeof(BGM_ID), uint.Parse(path.AsSpan(path.LastIndexOf('_') + 1))), "card-chosen",
                () => Play(music, Assets.Load<AudioData>(path)));
        foreach (var set in new[] { "sound/set/residentcommonse", "sound/set/mewkin_voice" })
            foreach (var sound in Assets.Load<SESet>(set).AudioDatas)
                AddButton(cells, NameOf(typeof(SE_ID), sound.id), "card", () => Play(canvas.Owner.Add<SoundSource>(), sound));
        Play(music, Assets.Load<AudioData>(Pieces().First()));
    }

    /// <summary>
    /// Success and file errors both end as a line on the console. Other exceptions are not caught
    /// here.
    /// </summary>
    static async Task Record()
    {
        try
        {
            Console.WriteLine($"Success: {await WaveRecorder.RecordToWav()}");
        }
        catch (IOException error)
        {
            Console.WriteLine($"Failed: {error.Message}");
        }
    }

    /// <summary>
    /// Reads the folder anew each time it is walked, in sorted order, so the first piece is the
    /// same for the buttons and for the start.
    /// </summary>
    static IEnumerable<string> Pieces()
        => Directory.EnumerateFiles(Path.Combine(LocalContent.Folder, "packages", "bgm"))
            .Order().Select(file => "bgm/" + Path.GetFileNameWithoutExtension(file));

    /// <summary>
    /// Looks for an int constant with this value and turns its underscores into spaces. The first
    /// match wins, and an id without a match is shown as its number. IsLiteral is asked first,
    /// because GetRawConstantValue throws for other fields.
    /// </summary>
    static string NameOf(Type table, uint id)
        => Array.Find(
            table.GetFields(),
            field => field.IsLiteral && field.GetRawConstantValue() is int known && known == id)?.Name.Replace('_', ' ')
            ?? $"{id}";

    static void Play(SoundSource source, AudioData sound)
    {
        (source.Clip, source.Volume) = (sound.clip, sound.volumeScale);
        source.Play();
    }

    static void AddButton(GridLayout cells, string name, string skin, Action press)
    {
        var cell = SceneObject.Rect(name, cells.Transform).Add<Image>();
        Dress(cell, Skin(skin));
        cell.Owner.Add<Button>().Click.Add(press);
        Write("Name", cell.Transform, name, 28, Ink).Rect.Stretch(new Vector4(20, 8, 20, 8));
    }

    /// <summary>As wide as the loudest moment since the last frame.</summary>
    sealed class LevelMeter : Component
    {
        float loudest, shown;

        protected override void OnEnable() => SoundMixer.Tap += Hear;
        protected override void OnDisable() => SoundMixer.Tap -= Hear;

        void Hear(ReadOnlySpan<float> block)
        {
            foreach (var sample in block)
                loudest = Math.Max(loudest, Math.Abs(sample));
        }

        /// <summary>
        /// Rises at once and falls by 15 percent a frame: after a peak of 1, silence gives 0.85,
        /// then 0.72. The width goes from 32 to 864, which leaves 8 free at either end of the 880
        /// wide track. Clearing the peak starts the next frame's measure.
        /// </summary>
        protected override void OnUpdate()
        {
            shown = Math.Max(loudest, shown * 0.85f);
            loudest = 0;
            Owner.RectTransform.Pin(new Vector2(0, 0.5f), new Vector2(8, 0), new Vector2(32 + 832 * shown, 32));
        }
    }
}

using System.Diagnostics;
using Engine.Sound;
using SDL;
using Xunit;

namespace Engine.Tests.Sound;

public class SoundTests
{
    const int BlockFrames = 480;

    /// <summary>For what is unpacked or played beside the test.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    readonly World world = new();
    readonly float[] block = new float[BlockFrames * 2];

    public SoundTests()
    {
        // What other tests left playing is none of ours.
        for (var i = 0; i < 500 && SoundMixer.Playing > 0; i++)
            SoundMixer.Mix(block);
    }

    static SoundClip Steady(int blocks, short level = 16384) => new(Enumerable.Repeat(level, BlockFrames * blocks).ToArray(), 1);

    SoundSource Play(SoundClip clip, Action<SoundSource>? with = null)
    {
        var source = new SceneObject("source").Add<SoundSource>();
        source.Clip = clip;
        with?.Invoke(source);
        source.Play();
        return source;
    }

    float[] Mix()
    {
        SoundMixer.Mix(block);
        world.Step(0.01f);
        return block;
    }

    [Fact]
    public void A_clip_ends_on_its_last_sample_and_a_loop_does_not()
    {
        var once = Play(Steady(2));
        Mix();
        Assert.True(once.IsPlaying);
        Mix();
        Mix();
        Assert.False(once.IsPlaying);

        var loop = Play(Steady(2), s => s.Loop = true);
        for (var i = 0; i < 5; i++)
            Assert.Equal(0.5f, Mix()[^1], 3);
        loop.Stop();
        Mix();
        Assert.Equal(0, Mix()[^1]);
    }

    [Fact]
    public void A_clip_that_was_not_heard_for_long_gives_its_memory_back_and_plays_again()
    {
        var clip = new SoundClip(
            PackedSound.From([.. Enumerable.Range(0, SoundClip.Rate).Select(static i => (short)(8000 * Math.Sin(i * 0.05)))], 1));
        for (var time = 0; time < 2; time++)
        {
            var source = Play(clip);
            var loudest = 0f;
            for (var started = Stopwatch.StartNew(); source.IsPlaying && started.Elapsed < Patience;)
                loudest = Math.Max(loudest, Mix().Max());
            Assert.InRange(loudest, 0.2f, 0.35f);
            Assert.True(clip.CanRest);
            for (var i = 0; i < 4000; i++)
                Mix();
            Assert.False(clip.CanRest);
        }
    }

    [Fact]
    public void A_pause_keeps_the_place_and_fades_without_a_click()
    {
        var source = Play(Steady(10));
        Mix();
        source.Pause();
        Mix();
        Assert.InRange(block[BlockFrames], 0.1f, 0.4f);
        var place = source.Time;
        Mix();
        Assert.Equal(0, block[10]);
        Assert.Equal(place, source.Time);
        source.Resume();
        Mix();
        Assert.True(source.IsPlaying && source.Time > place);
    }

    [Fact]
    public void A_sound_that_nobody_hears_goes_on_meanwhile_and_ends()
    {
        const int blocks = 20, level = 1000;
        var steps = new SoundClip([.. Enumerable.Range(0, BlockFrames * blocks).Select(static i => (short)(i / BlockFrames * level))], 1);
        var (loop, once) = (Play(steps, static s => (s.Loop, s.Volume) = (true, 0)), Play(steps, static s => s.Volume = 0));
        for (var i = 0; i < blocks; i++)
            Mix();
        Assert.True(once.IsPlaying);
        for (var i = 0; i < 5; i++)
            Mix();
        Assert.False(once.IsPlaying);
        loop.Volume = 1;
        Mix();
        Mix();
        Assert.Equal(7 * level / 32768f, Mix()[^1], 3);
    }

    [Fact]
    public void A_voice_that_fails_costs_nobody_else_a_sound()
    {
        using var reports = new Hearing();
        var failing = Play(Steady(5), s => s.Pitch = -1);
        Play(Steady(5));
        Mix();
        Assert.Equal(0.5f, Mix()[^1], 3);
        Assert.False(failing.IsPlaying);
        Assert.Single(reports);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(30, 0.5f)]
    [InlineData(60, 0)]
    public void Distance_takes_a_spatial_sound_away_in_a_straight_line(float distance, float expected)
    {
        new SceneObject("ears").Add<SoundListener>();
        var source = new SceneObject("bird").Add<SoundSource>();
        source.Transform.Position = new(0, 0, distance);
        (source.Clip, source.SpatialBlend) = (Steady(3), 1);
        source.Play();
        Assert.Equal(0.5f * expected, Mix()[0], 3);
    }

    [Fact]
    public void Groups_multiply_and_snapshots_blend()
    {
        var mix = new SoundMix();
        var music = mix.Group("Master/Music");
        mix.Expose("MusicVolume", "Master/Music");
        mix.AddSnapshot("Field", ("Master", -20));
        var talk = mix.AddSnapshot("Talk", ("Master", -40));
        SoundMix.Current = mix;
        mix.Step(0);
        Assert.Equal(0.1f, music.Gain, 4);
        mix.SetLevel("MusicVolume", -20);
        mix.TransitionTo(talk, 1);
        world.Step(0.25f);
        world.Step(0.25f);
        Assert.Equal(-30, mix.Group("Master").Level, 2);
        world.Step(0.25f);
        world.Step(0.25f);
        Assert.Equal(0.001f, music.Gain, 5);
        Assert.Equal(-20, mix.GetLevel("MusicVolume"));
        SoundMix.Current = null;
    }

    [Fact]
    public void A_packed_clip_sounds_as_before_and_keeps_its_length()
    {
        var tone = new short[SoundClip.Rate / 2];
        for (var i = 0; i < tone.Length; i++)
            tone[i] = (short)(12000 * Math.Sin(i * 2 * Math.PI * 440 / SoundClip.Rate));
        using var stream = new MemoryStream();
        var builder = new PackageBuilder("sounds");
        builder.Add("tone", new SoundClip(tone, 1));
        builder.Save(stream);
        Assert.True(stream.Length < tone.Length * 2 / 6);
        var clip = Package.Open(stream.ToArray(), "sounds").Load<SoundClip>("tone")!;
        clip.Prepare();
        Assert.True(SpinWait.SpinUntil(() => clip.Samples.Length == tone.Length, Patience));
        Assert.Equal(tone.Length, clip.Frames);
        var error = 0.0;
        for (var i = 2000; i < tone.Length; i++)
            error += Math.Abs(clip.Samples[i] - tone[i]);
        Assert.True(error / tone.Length < 600, $"off by {error / tone.Length}");
    }

    [Fact]
    public void A_long_clip_is_heard_as_it_is_across_its_end_and_from_any_moment()
    {
        const int length = 12 * SoundClip.Rate + 321;
        var tune = new short[length];
        for (var i = 0; i < length; i++)
            tune[i] = (short)(12000 * Math.Sin(i * (0.02 + 0.03 * i / length)));
        var packed = PackedSound.From(tune, 1);
        var expected = new short[length];
        for (var reader = new SoundReader(packed); reader.Read(expected.AsSpan(reader.Frame)) > 0;) { }

        var source = Play(new SoundClip(packed), s => (s.Loop, s.Time) = (true, 5));
        Compare(5 * SoundClip.Rate, seconds: 9);
        source.Time = 3;
        Compare(3 * SoundClip.Rate, seconds: 1);

        // The game has no use for it any more, and it is still fading.
        source.Clip!.Destroy();
        source.Time = 7;
        Compare(7 * SoundClip.Rate, seconds: 2);

        void Compare(int from, int seconds)
        {
            var error = 0f;
            for (var at = 0; at < seconds * SoundClip.Rate; at += BlockFrames)
            {
                Assert.True(SpinWait.SpinUntil(() => Mix().Any(sample => sample != 0), Patience));
                for (var i = 0; i < BlockFrames; i++)
                    error = Math.Max(error, Math.Abs(block[i * 2] - expected[(from + at + i) % length] / 32768f));
            }
            Assert.True(error < 0.01f, $"off by {error}");
        }
    }

    /// <summary>
    /// Somebody plugs in a headset. Then the system's sound server hangs, or lets it sleep: here it is a pipe that comes late
    /// and that nobody empties.
    /// </summary>
    [Fact]
    public async Task A_device_that_comes_late_is_played_on_and_holds_nothing_up_when_it_stands_still()
    {
        var (made, plugged) = (Directory.CreateTempSubdirectory().FullName, Path.Combine(Path.GetTempPath(), Path.GetRandomFileName()));
        Process.Start("mkfifo", Path.Combine(made, "device")).WaitForExit();
        using (var device = File.Open(Path.Combine(made, "device"), FileMode.Open, FileAccess.ReadWrite))
        {
            SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk");
            SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, Path.Combine(plugged, "device"));
            using var output = new SoundOutput();
            Assert.Equal("disk", SDL3.SDL_GetCurrentAudioDriver());
            Directory.Move(made, plugged);
            await Task.Run(device.ReadByte, TestContext.Current.CancellationToken)
                .WaitAsync(Patience, TestContext.Current.CancellationToken);
            var source = Play(Steady(150));
            Assert.True(SpinWait.SpinUntil(() => !source.IsPlaying, Patience));
        }
        Directory.Delete(plugged, recursive: true);
    }

    [Fact]
    public void A_hundred_voices_mix_in_a_part_of_their_time()
    {
        for (var i = 0; i < 100; i++)
            Play(Steady(4), s => (s.Loop, s.Pitch, s.Volume) = (true, 1.01f, 0.01f));
        Timing.AssertWithin(1, () => SoundMixer.Mix(block));
        Assert.Equal(100, SoundMixer.Playing);
        foreach (var root in world.Roots.ToArray())
            root.Owner.DestroyNow();
    }
}

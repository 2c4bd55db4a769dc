using System.Buffers;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;
using Engine.Rendering;
using Engine.Sound;
using Engine.Video;
using Vorneth.Codec;

namespace Game.Tests.Photo;

public sealed class FilmTests : IDisposable
{
    const int Width = 64, Height = 96;

    readonly string path = Path.Combine(Path.GetTempPath(), $"mewkin-test-{Guid.NewGuid()}.mp4");
    readonly string toolFolder = FilmTool.Folder;
    readonly DirectoryInfo own = Directory.CreateTempSubdirectory("mewkin-test-");

    public void Dispose()
    {
        FilmTool.Folder = toolFolder;
        File.Delete(path);
        own.Delete(recursive: true);
    }

    /// <summary>As somebody has it who copied just that one beside the game.</summary>
    void KeepOneProgram()
    {
        var program = Environment.GetEnvironmentVariable("PATH")!.Split(Path.PathSeparator)
            .Select(static folder => Path.Combine(folder, "ffmpeg")).First(File.Exists);
        File.CreateSymbolicLink(Path.Combine(own.FullName, "ffmpeg"), program);
        FilmTool.Folder = own.FullName;
    }

    /// <summary>What other programs read in a film of these streams: kind, size and length.</summary>
    static string[] Facts(string film)
        => Encoding.UTF8.GetString(FilmTool.Run(
            "ffprobe", "-show_entries", "stream=codec_name,width,height,duration", "-of", "csv=p=0",
            film)).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    static double LengthOf(string fact) => double.Parse(fact[(fact.LastIndexOf(',') + 1)..], CultureInfo.InvariantCulture);

    /// <summary>One brightness all over.</summary>
    static FilmPicture Plain(int number, byte brightness)
    {
        var bytes = ArrayPool<byte>.Shared.Rent(Width * Height * 3 / 2);
        bytes.AsSpan().Fill(128);
        bytes.AsSpan(0, Width * Height).Fill(brightness);
        return new FilmPicture(number, bytes);
    }

    [FilmFact]
    public void A_minute_with_missing_pictures_ends_with_its_sound_and_plays_again()
    {
        // Every other picture came too late, and the last second brought none.
        var pictures = Enumerable.Range(0, 885).Select(static i => Plain(i * 2, i < 300 ? (byte)40 : (byte)200));
        VornethEncoder.Encode(path, Width, Height, 30, pictures, static () => new short[60 * SoundClip.Rate]);

        var facts = Facts(path);
        Assert.StartsWith($"h264,{Width},{Height},", facts[0]);
        Assert.StartsWith("aac,", facts[1]);
        Assert.Equal(60, LengthOf(facts[0]), 0.04);
        Assert.Equal(LengthOf(facts[0]), LengthOf(facts[1]), 0.04);

        KeepOneProgram();
        var world = new World();
        var player = new SceneObject("cinema").Add<VideoPlayer>();
        player.File = path;
        player.Play();
        foreach (var (time, isBright) in new[] { (0f, false), (30f, true), (1f, false) })
        {
            for (var i = 0; i < 300_000 && !player.IsPrepared; i++)
                Step();
            player.Time = time;
            for (var i = 0; i < 300_000 && player.Picture!.Pixels[0] > 128 != isBright; i++)
                Step();
            Assert.Equal(isBright, player.Picture!.Pixels[0] > 128);
        }
        player.File = "";

        void Step()
        {
            world.Step(0);
            Thread.Sleep(1);
        }
    }

    /// <summary>Hears at once how long the film is.</summary>
    sealed class Watch(Action<TimeSpan> report) : IProgress<TimeSpan>
    {
        public void Report(TimeSpan value) => report(value);
    }

    [FilmFact]
    public async Task A_window_is_filmed_while_it_goes_on_drawing_and_looks_the_same_in_the_film()
    {
        _ = new World();
        using var window = new Window("test", 101, 61);
        var loop = new GameLoop(window);
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Clear, camera.Background) = (ClearRule.Color, Color.Hex("#3060C0"));
        using var stop = new CancellationTokenSource();
        var told = TimeSpan.Zero;
        var begun = Stopwatch.GetTimestamp();
        // On a busy machine a second may be over before the first picture is there: the film itself has to be so long.
        var film = VornethEncoder.Record(
            path, TimeSpan.FromMinutes(1), 30, static frame => frame.Display, new Watch(time => told = time), new Watch(time =>
            {
                if (time.TotalSeconds >= 1)
                    stop.Cancel();
            }), stop.Token);
        while (!film.IsCompleted)
            loop.Frame(1 / 60f);
        var took = Stopwatch.GetElapsedTime(begun).TotalSeconds;
        Assert.Equal((100, 60), await film);
        Assert.True(told > TimeSpan.Zero);
        // A busy machine may see late that a second is over.
        Assert.InRange(LengthOf(Facts(path)[0]), 1, took + 0.1);
        var pixel = FilmTool.Run("ffmpeg", "-i", path, "-frames:v", "1", "-f", "rawvideo", "-pix_fmt", "rgb24", "-")[..3];
        Assert.All(pixel.Zip((byte[])[0x30, 0x60, 0xC0]), static pair => Assert.InRange(pair.First - pair.Second, -8, 8));
    }

    [FilmFact]
    public async Task A_film_for_trial_is_as_long_as_its_tone()
    {
        var film = await PhotoUI.ConcealVideo();
        var facts = Facts(film);
        File.Delete(film);
        Assert.StartsWith("h264,128,128,", facts[0]);
        Assert.All(facts, static fact => Assert.Equal(5, LengthOf(fact), 0.04));
    }

    [FilmFact]
    public async Task The_same_film_lies_there_piece_by_piece_for_whoever_works_on_the_recorder()
    {
        await VornethEncoder.TestEncode(path, isLoose: true);
        var folder = Path.ChangeExtension(path, null);
        var pieces = Directory.GetFiles(folder).Order(StringComparer.Ordinal).Select(Path.GetFileName).ToArray();
        var (second, sound) = (ImageFile.Load(Path.Combine(folder, pieces[1]!)), Facts(Path.Combine(folder, "audio.wav")));
        Directory.Delete(folder, recursive: true);
        Assert.False(File.Exists(path));
        Assert.Equal((301, "00000_0.jpg", "00001_16666.jpg", "audio.wav"), (pieces.Length, pieces[0], pieces[1], pieces[^1]));
        Assert.Equal(["pcm_s16le,5.000000"], sound);
        // The brightness grows to the right and downwards; the colours lie below.
        Assert.Equal((128, 192), (second.Width, second.Height));
        Assert.True(second.Pixels[0] + 100 < second.Pixels[(100 * 128 + 100) * 4]);
    }

    [FilmFact]
    public void A_recorded_sound_is_a_file_that_other_programs_read()
    {
        using (var file = File.Create(path))
            WaveRecorder.SaveToWav(file, new short[SoundClip.Rate / 2], SoundClip.Rate);
        Assert.Equal(44 + SoundClip.Rate, new FileInfo(path).Length);
        Assert.Equal(["pcm_s16le,0.500000"], Facts(path));
    }

    [Fact]
    public async Task A_film_without_pictures_or_without_a_place_to_go_ends_with_an_error()
    {
        _ = new World();
        using var stop = new CancellationTokenSource();
        stop.Cancel();
        await Assert.ThrowsAsync<InvalidOperationException>(
            () => VornethEncoder.Record(path, TimeSpan.FromSeconds(1), 30, static frame => frame.Display, stop: stop.Token));
        Assert.Throws<IOException>(() => VornethEncoder.Encode("/nowhere/film.mp4", Width, Height, 30, [Plain(0, 40)], static () => []));
    }
}

/// <summary>The game makes films where ffmpeg is installed.</summary>
sealed class FilmFactAttribute : FactAttribute
{
    public FilmFactAttribute([CallerFilePath] string? file = null, [CallerLineNumber] int line = -1) : base(file, line)
        => (Skip, SkipType, SkipUnless) = ("ffmpeg isn't installed.", typeof(FilmTool), nameof(FilmTool.IsThere));
}

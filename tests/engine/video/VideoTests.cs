using Engine.Rendering;
using Engine.Video;
using Xunit;

namespace Engine.Tests;

public sealed class VideoTests : IDisposable
{
    readonly World world = new();
    readonly VideoPlayer player = new SceneObject("Cinema").Add<VideoPlayer>();
    readonly Hearing faults = new();
    int ended;

    public VideoTests() => player.Ended += () => ended++;

    public void Dispose() => faults.Dispose();

    /// <summary>A frame of one grey each tenth of a second, a second in all, with a hum.</summary>
    static byte[] Film()
    {
        var stream = new MemoryStream();
        using var writer = new VideoWriter(stream, 16, 8);
        for (var i = 0; i < 10; i++)
            writer.AddFrame([.. Enumerable.Repeat((byte)(i * 20), 16 * 8 * 4)], i / 10f);
        writer.AddSound([.. Enumerable.Range(0, 48000).Select(i => (short)(1000 * Math.Sin(i / 20.0)))], 1);
        writer.Finish(1f);
        return stream.ToArray();
    }

    void WaitFor(Func<bool> condition, float step = 0f) => world.StepUntil(condition, step);

    int Grey => player.Picture!.Pixels[0];

    [Fact]
    public void A_clip_of_a_package_is_prepared_played_and_ends_once()
    {
        var builder = new PackageBuilder("cinema");
        builder.Add("film", new VideoClip(Film()));
        using var package = new MemoryStream();
        builder.Save(package);
        using var opened = Package.Open(package.ToArray(), "cinema.pack");
        player.Clip = opened.Load<VideoClip>("film");
        player.Prepare();
        Assert.False(player.IsPrepared);
        WaitFor(() => player.IsPrepared);
        Assert.Equal((false, 1f, 16, 8), (player.IsPlaying, player.Length, player.Picture!.Width, player.Picture.Height));
        player.Play();
        world.Step(0.25f);
        world.Step(0.2f);
        WaitFor(() => Math.Abs(Grey - 80) <= 2);
        player.Pause();
        world.Step(0.3f);
        Assert.Equal(0.45f, player.Time, 0.001f);
        player.Play();
        for (var i = 0; i < 3; i++)
            world.Step(0.3f);
        Assert.Equal((false, 1, 1f), (player.IsPlaying, ended, player.Time));
        player.Stop();
        WaitFor(() => Grey <= 2);
    }

    [Fact]
    public void A_file_loops_until_it_is_stopped_and_a_damaged_one_is_reported()
    {
        var path = Path.GetTempFileName();
        var film = Film();
        File.WriteAllBytes(path, film);
        player.File = path;
        player.Loop = true;
        player.Play();
        Assert.True(player.IsPlaying);
        WaitFor(() => ended == 3, 0.1f);
        Assert.True(player.IsPlaying);

        foreach (var damaged in new[] { film[..^40], [], [.. film[..200], .. new byte[400], .. film[600..]] })
        {
            faults.Clear();
            player.File = "";
            File.WriteAllBytes(path, damaged);
            player.File = path;
            player.Play();
            WaitFor(() => !player.IsPlaying, 0.1f);
            Assert.Contains(path, Assert.Single(faults));
        }
        player.File = "";
        File.Delete(path);
    }

    [Fact]
    public void The_picture_reaches_its_target_upright_and_in_its_size()
    {
        using var window = new Window("test", 64, 64);
        var sky = new byte[16 * 8 * 4];
        for (var i = 0; i < sky.Length; i += 4)
            (sky[i], sky[i + 2], sky[i + 3]) = (i < sky.Length / 2 ? (byte)0 : (byte)255, i < sky.Length / 2 ? (byte)255 : (byte)0, 255);
        var target = new RenderTexture(32, 32, depth: false);
        window.Graphics.Copy(new Texture(16, 8, sky), target);
        var seen = window.Graphics.Read(target, 32, 32).Pixels;
        Assert.Equal((0, 255), (seen[0], seen[2]));
        Assert.Equal((255, 0), (seen[^4], seen[^2]));
    }
}

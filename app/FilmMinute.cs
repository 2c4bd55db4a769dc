using System.Diagnostics;
using System.Globalization;
using System.Text;
using App.Shows;
using Engine.Sound;
using Engine.Video;
using Vorneth.Plugins;

namespace App;

/// <summary>
/// Films the island for a minute, as a player does, and prints whether it keeps its pace meanwhile, and how long the picture
/// and the sound of the film are.
/// </summary>
static class FilmMinute
{
    const double Before = 10;

    static PhotoUI Screen => GameUI.I.Stacker.Get<PhotoUI>()!;

    public static void Run(int width, int height)
    {
        using var window = new Window("Mewkin", width, height);
        using var sound = new SoundOutput();
        var loop = new GameLoop(window);
        PhotoShows.Aim();
        Play(static () => GameUI.IsValid && GameUI.I.Stacker is { Peek: PhotoUI, IsProcessing: false });
        var end = Clock.RealNow + Before;
        Print("before", Play(() => Clock.RealNow >= end));

        Screen.m_ToggleSwitch.OnClick();
        Screen.m_BeginRecordVideo.button.Click.Invoke();
        Play(static () => Screen.m_RecordProgress.FillAmount > 0);
        Play(static () => Screen.m_EndRecordVideo.button.Interactable);
        Print("while filming", Play(static () => !Screen.m_EndRecordVideo.button.Interactable));
        Play(static () => Screen.m_Save.group.BlocksTouches);
        Screen.m_Save.button.Click.Invoke();
        Play(static () => Screen.m_BeginRecordVideo.group.BlocksTouches);

        var film = Directory.GetFiles(ImageUtility.VideoFolder, "*.mp4").MaxBy(File.GetLastWriteTimeUtc)!;
        foreach (var stream in Encoding.UTF8.GetString(FilmTool.Run(
            "ffprobe", "-show_entries", "stream=codec_type,duration", "-of", "csv=p=0",
            film)).Split('\n', StringSplitOptions.RemoveEmptyEntries))
            Console.WriteLine($"{stream.Split(',')[0],-24} {double.Parse(stream.Split(',')[1], CultureInfo.InvariantCulture),7:0.00} s");
        Console.WriteLine(film);
        World.End();

        // As the window does it, at the player's pace.
        List<double> Play(Func<bool> isOver)
        {
            var frames = new List<double>();
            while (!isOver())
            {
                var started = Stopwatch.GetTimestamp();
                loop.Frame();
                if (loop.Window.Pace - Stopwatch.GetElapsedTime(started) is var left && left > TimeSpan.Zero)
                    Thread.Sleep(left);
                frames.Add(Stopwatch.GetElapsedTime(started).TotalMilliseconds);
            }
            return frames;
        }
    }

    static void Print(string what, List<double> frames)
        => Console.WriteLine(
            $"{what,-24} {frames.Average(),7:0.0} ms a frame {frames.Order().ElementAt(frames.Count * 95 / 100),7:0.0} ms for the slowest 5 % {frames.Count,5} frames");
}

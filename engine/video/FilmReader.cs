/*
 * Plays a film through ffmpeg. The constructor reads size and length from the tool's description
 * and unpacks the whole sound, while the pictures come later from a process that Unpack starts
 * when first needed. That process writes raw frames in order into a pipe, and following is the
 * number of the next one in it. Dispose ends the process; another Unpack would begin again at
 * frame 0.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Engine.Sound;

namespace Engine.Video;

/// <summary>
/// Lets the film tool unpack a film while it plays. The tool waits whenever it is ahead; a jump back starts it anew.
/// </summary>
sealed partial class FilmReader : IVideoSource
{
    const int FramesPerSecond = 30;

    readonly string path;
    Process? unpacking;
    int following;

    public FilmReader(string path)
    {
        this.path = path;
        try
        {
            var facts = FactsAbout().Match(FilmTool.Describe(path));
            if (!facts.Success)
                throw new InvalidDataException("it has no picture or no length");
            Width = int.Parse(facts.Groups["width"].ValueSpan, CultureInfo.InvariantCulture);
            Height = int.Parse(facts.Groups["height"].ValueSpan, CultureInfo.InvariantCulture);
            Length = (float)TimeSpan.Parse(facts.Groups["length"].Value, CultureInfo.InvariantCulture).TotalSeconds;
            Sound = ReadSound();
        }
        catch (Exception error) when (error is IOException or InvalidDataException or FormatException)
        {
            throw new InvalidDataException($"{path} is no film, or it is damaged or cut off", error);
        }
    }

    /// <summary>As in "Duration: 00:00:05.03, start: …" and "Stream #0:0: Video: h264 (High), yuv420p, 720x1280, 30 fps".</summary>
    [GeneratedRegex(@"Duration: (?<length>[\d:.]+),.*?Video: .*?, (?<width>\d+)x(?<height>\d+)", RegexOptions.Singleline)]
    private static partial Regex FactsAbout();

    public int Width { get; }
    public int Height { get; }
    public float Length { get; }
    public SoundClip? Sound { get; }
    /// <summary>
    /// At least 1, because Math.Clamp in FrameAt throws when its upper bound is below 0. A length
    /// of 5.03 seconds gives 150 frames, numbered 0 to 149.
    /// </summary>
    public int FrameCount => Math.Max(1, (int)(Length * FramesPerSecond));

    SoundClip? ReadSound()
    {
        try
        {
            var samples = FilmTool.Run("ffmpeg", "-i", path, "-vn", "-ac", "2", "-ar", $"{SoundClip.Rate}", "-f", "s16le", "-");
            return new SoundClip(MemoryMarshal.Cast<byte, short>(samples).ToArray(), 2) { Name = path };
        }
        catch (IOException)
        {
            // It is a silent film.
            return null;
        }
    }

    public int FrameAt(float time) => Math.Clamp((int)(time * FramesPerSecond), 0, FrameCount - 1);

    public void Unpack(int frame, byte[] pixels)
    {
        // This holds for the frame just read, too: after Unpack(5) following is 6, so asking for 5
        // again starts over and reads six frames.
        if (unpacking is null || frame < following)
            Begin();
        // Frames in between are read into the same buffer and overwritten. It must hold exactly
        // width × height × 4 bytes, or later reads begin in the middle of a frame.
        for (; following <= frame; following++)
            // A film may end a little earlier than it says: its last frame stays.
            if (unpacking!.StandardOutput.BaseStream.ReadAtLeast(pixels, pixels.Length, throwOnEndOfStream: false) < pixels.Length)
                break;
    }

    void Begin()
    {
        Dispose();
        // The fps filter repeats or drops pictures to give 30 a second whatever the film's own
        // rate, which keeps frame numbers in step with FrameAt.
        unpacking = FilmTool.Start("ffmpeg", "-i", path, "-an", "-vf", $"fps={FramesPerSecond}", "-f", "rawvideo", "-pix_fmt", "rgba", "-");
        unpacking.StandardInput.Close();
        unpacking.ErrorDataReceived += static (_, _) => { };
        // Messages must be drained, or a full error pipe would stop ffmpeg and leave Unpack
        // waiting for pixels.
        unpacking.BeginErrorReadLine();
        following = 0;
    }

    public void Dispose()
    {
        if (unpacking is null)
            return;
        unpacking.Kill();
        unpacking.Dispose();
        unpacking = null;
    }
}

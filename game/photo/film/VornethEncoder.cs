using System.Buffers;
using System.Globalization;
using Engine.Rendering;
using Engine.Sound;
using Engine.Video;

namespace Vorneth.Codec;

/// <summary>A picture of a film on its way into the file.</summary>
/// <param name="Number">Its place among all pictures of the film.</param>
/// <param name="Bytes">Borrowed from the shared pool: brightness row by row, then the colours in half the size.</param>
public readonly record struct FilmPicture(int Number, byte[] Bytes);

/// <summary>Makes films that every program plays, out of what the game draws and sounds like. The film tool does the packing.</summary>
public static partial class VornethEncoder
{
    /// <summary>
    /// Films until the time is over or somebody stops it; the file is complete at the end. Time is that of the player, like
    /// the sound's, whatever pace the game keeps.
    /// </summary>
    /// <param name="filePath">The film, an MP4 file.</param>
    /// <param name="timeLimit">The longest film.</param>
    /// <param name="targetFPS">Pictures a second.</param>
    /// <param name="develop">Gives the picture of a frame.</param>
    /// <param name="recordProgress">Hears how long the film is by now.</param>
    /// <param name="encodeProgress">Hears how much of it is packed.</param>
    /// <param name="stop">Ends it early.</param>
    /// <exception cref="IOException">It can't be written.</exception>
    public static async Task<(int Width, int Height)> Record(
        string filePath, TimeSpan timeLimit, int targetFPS, Func<CameraFrameBuffersStack, RenderTexture> develop,
        IProgress<TimeSpan>? recordProgress = null, IProgress<TimeSpan>? encodeProgress = null, CancellationToken stop = default)
    {
        using var capture = new FilmCapture(targetFPS, develop, recordProgress);
        var encoding = Task.Run(async () =>
        {
            var (width, height) = await capture.Size;
            Encode(filePath, width, height, targetFPS, capture.Pictures, capture.TakeSound, encodeProgress);
            return (width, height);
        }, CancellationToken.None);
        // At once, and not with the next frame: there may be none.
        await using var ending = stop.Register(capture.End);
        var wholeTime = Task.Delay(timeLimit, stop);
        await Task.WhenAny(encoding, wholeTime);
        capture.End();
        var size = await encoding;
        if (wholeTime.IsCompletedSuccessfully)
        {
            recordProgress?.Report(timeLimit);
            encodeProgress?.Report(timeLimit);
        }
        return size;
    }

    /// <summary>Writes a film. Blocks its thread until all of it is packed.</summary>
    /// <param name="filePath">An MP4 file.</param>
    /// <param name="width">An even number, like the height.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="fps">Pictures a second; those that are missing stand still.</param>
    /// <param name="pictures">In their order.</param>
    /// <param name="takeSound">Gives the whole sound, one channel at <see cref="SoundClip.Rate"/>, when the pictures have ended.</param>
    /// <param name="progress">Hears how much is packed.</param>
    public static void Encode(
        string filePath, int width, int height, int fps, IEnumerable<FilmPicture> pictures, Func<short[]> takeSound,
        IProgress<TimeSpan>? progress = null)
    {
        var silent = filePath + ".silent.mp4";
        try
        {
            var sound = WriteSilent(silent, width, height, fps, pictures, takeSound, progress);
            using var joining = FilmTool.Start(
                "ffmpeg", "-y", "-i", silent, "-f", "s16le", "-ar", $"{SoundClip.Rate}", "-ac", "1", "-i", "-",
                "-c:v", "copy", "-c:a", "aac", "-b:a", "128k", "-movflags", "+faststart", filePath);
            FilmTool.Feed(joining, input => input.Write(System.Runtime.InteropServices.MemoryMarshal.AsBytes(sound.AsSpan())));
        }
        finally
        {
            if (File.Exists(silent))
                AtomicFile.Delete(silent);
        }
    }

    /// <summary>Gives the sound, which is exactly as long as the pictures.</summary>
    static short[] WriteSilent(
        string filePath, int width, int height, int fps, IEnumerable<FilmPicture> pictures, Func<short[]> takeSound,
        IProgress<TimeSpan>? progress)
    {
        short[] sound = [];
        using var packing = FilmTool.Start(
            "ffmpeg", "-y", "-f", "rawvideo", "-pix_fmt", "nv12", "-s", $"{width}x{height}", "-r",
            fps.ToString(CultureInfo.InvariantCulture), "-i", "-",
            // Quick rather than small, and not on all cores: the game goes on meanwhile.
            "-c:v", "libx264", "-threads", "2", "-preset", "ultrafast", "-crf", "20", "-maxrate", "10M", "-bufsize", "20M",
            "-pix_fmt", "yuv420p",
            "-colorspace", "smpte170m", "-color_primaries", "bt709", "-color_trc", "bt709", "-color_range", "tv", filePath);
        FilmTool.Feed(packing, input =>
        {
            var last = new byte[width * height * 3 / 2];
            var written = 0;
            foreach (var picture in pictures)
            {
                FillUpTo(picture.Number);
                picture.Bytes.AsSpan(0, last.Length).CopyTo(last);
                ArrayPool<byte>.Shared.Return(picture.Bytes);
                FillUpTo(picture.Number + 1);
                progress?.Report(TimeSpan.FromSeconds((double)written / fps));
            }
            sound = takeSound();
            FillUpTo((int)Math.Round((double)sound.Length / SoundClip.Rate * fps));
            Array.Resize(ref sound, (int)((long)written * SoundClip.Rate / fps));

            void FillUpTo(int number)
            {
                for (; written < number; written++)
                    input.Write(last);
            }
        });
        return sound;
    }
}

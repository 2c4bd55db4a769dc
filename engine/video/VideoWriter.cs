using System.Text;
using Engine.Rendering;
using Engine.Sound;

namespace Engine.Video;

/// <summary>
/// Writes a video: a header, the frames as JPEG one after the other, the packed sound, and an index at the end, so that
/// a long recording never has to be kept in memory. Used by one thread at a time; any will do.
/// </summary>
public sealed class VideoWriter : IDisposable
{
    internal static ReadOnlySpan<byte> Magic => "MEWVID1\n"u8;

    readonly BinaryWriter file;
    readonly int width, height, quality;
    readonly List<(float Time, long Offset, int Size)> frames = [];
    readonly List<short> samples = [];
    int channels;

    public VideoWriter(string path, int width, int height, int quality = 85) : this(File.Create(path), width, height, quality) { }

    /// <summary>Closes the stream in the end.</summary>
    public VideoWriter(Stream stream, int width, int height, int quality = 85)
    {
        if (width <= 0 || height <= 0)
            throw new ArgumentException($"a video can't be {width} × {height}");
        (this.width, this.height, this.quality) = (width, height, quality);
        file = new BinaryWriter(stream, Encoding.UTF8);
        file.Write(Magic);
        file.Write(width);
        file.Write(height);
    }

    /// <summary>Four bytes a pixel, the first row on top; shown from that time on, in seconds since the start.</summary>
    public void AddFrame(ReadOnlySpan<byte> pixels, float time)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException($"{pixels.Length} bytes are no frame of {width} × {height}");
        if (frames.Count > 0 && time < frames[^1].Time)
            throw new ArgumentException($"a frame at {time} s can't follow the one at {frames[^1].Time} s");
        using var data = ImageFile.PackJpeg(pixels, width, height, quality);
        frames.Add((time, file.BaseStream.Position, (int)data.Size));
        file.Write(data.AsSpan());
    }

    /// <summary>Continues the sound track, at <see cref="SoundClip.Rate"/>.</summary>
    public void AddSound(ReadOnlySpan<short> block, int channels)
    {
        if (this.channels != 0 && this.channels != channels)
            throw new ArgumentException($"the sound began with {this.channels} channels and can't go on with {channels}");
        this.channels = channels;
        samples.AddRange(block);
    }

    /// <summary>Completes the file; without it, nobody can play it.</summary>
    public void Finish(float length)
    {
        var sound = file.BaseStream.Position;
        if (samples.Count > 0)
            PackedSound.From(samples.ToArray(), channels).Write(file);
        var index = file.BaseStream.Position;
        file.Write(length);
        file.Write(index > sound ? sound : 0L);
        file.Write(frames.Count);
        foreach (var (time, offset, size) in frames)
        {
            file.Write(time);
            file.Write(offset);
            file.Write(size);
        }
        file.Write(index);
        file.Write(Magic);
        file.Flush();
    }

    public void Dispose() => file.Dispose();
}

using System.Text;
using Engine.Sound;
using SkiaSharp;

namespace Engine.Video;

/// <summary>Reads what a <see cref="VideoWriter"/> wrote, frame by frame; used by one thread at a time.</summary>
sealed class VideoReader : IVideoSource
{
    readonly BinaryReader file;
    readonly string source;
    readonly (float Time, long Offset, int Size)[] frames;
    byte[] packed = [];

    public VideoReader(string path) : this(File.OpenRead(path), path) { }

    public VideoReader(Stream stream, string source)
    {
        (file, this.source) = (new BinaryReader(stream, Encoding.UTF8), source);
        try
        {
            Expect(file.ReadBytes(VideoWriter.Magic.Length));
            (Width, Height) = (file.ReadInt32(), file.ReadInt32());
            stream.Position = stream.Length - VideoWriter.Magic.Length - sizeof(long);
            var index = file.ReadInt64();
            Expect(file.ReadBytes(VideoWriter.Magic.Length));
            stream.Position = index;
            Length = file.ReadSingle();
            var sound = file.ReadInt64();
            frames = ReadIndex(index);
            if (sound > 0)
            {
                stream.Position = sound;
                Sound = new SoundClip(PackedSound.Read(file)) { Name = source };
            }
        }
        catch (Exception error) when (error is IOException or ArgumentException or InvalidDataException)
        {
            file.Dispose();
            throw new InvalidDataException($"{source} is no video, or it is damaged or cut off", error);
        }
    }

    /// <summary>Whether a file begins like one of these.</summary>
    public static bool IsOwn(string path)
    {
        using var file = File.OpenRead(path);
        var start = new byte[VideoWriter.Magic.Length];
        return file.ReadAtLeast(start, start.Length, throwOnEndOfStream: false) == start.Length && VideoWriter.Magic.SequenceEqual(start);
    }

    public int Width { get; }
    public int Height { get; }
    public float Length { get; }
    public SoundClip? Sound { get; }

    (float, long, int)[] ReadIndex(long end)
    {
        var count = file.ReadInt32();
        if (count <= 0 || count > end || Width is <= 0 or > 8192 || Height is <= 0 or > 8192 || !(Length >= 0f))
            throw new InvalidDataException();
        var index = new (float Time, long Offset, int Size)[count];
        for (var i = 0; i < count; i++)
        {
            index[i] = (file.ReadSingle(), file.ReadInt64(), file.ReadInt32());
            if (index[i].Offset < 0 || index[i].Size <= 0 || index[i].Offset > end - index[i].Size)
                throw new InvalidDataException();
        }
        return index;
    }

    static void Expect(ReadOnlySpan<byte> magic)
    {
        if (!magic.SequenceEqual(VideoWriter.Magic))
            throw new InvalidDataException();
    }

    public int FrameAt(float time)
    {
        var (low, high) = (0, frames.Length - 1);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (frames[middle].Time <= time)
                low = middle;
            else
                high = middle - 1;
        }
        return low;
    }

    public int FrameCount => frames.Length;

    public unsafe void Unpack(int frame, byte[] pixels)
    {
        var (_, offset, size) = frames[frame];
        if (packed.Length < size)
            packed = new byte[size * 3 / 2];
        file.BaseStream.Position = offset;
        file.BaseStream.ReadExactly(packed, 0, size);
        using var data = SKData.CreateCopy(packed.AsSpan(0, size));
        using var codec = SKCodec.Create(data);
        fixed (byte* first = pixels)
            if (codec is null || codec.Info.Width != Width || codec.Info.Height != Height
                || codec.GetPixels(
                    new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul),
                    (nint)first) != SKCodecResult.Success)
                throw new InvalidDataException($"frame {frame} of {source} is damaged");
    }

    public void Dispose() => file.Dispose();
}

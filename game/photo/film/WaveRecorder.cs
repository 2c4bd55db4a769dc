using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using Engine.Sound;

namespace Vorneth.Codec;

/// <summary>Keeps sounds in WAV files, which every program plays.</summary>
public static class WaveRecorder
{
    const int HeaderSize = 44;

    static readonly TimeSpan UsualTime = TimeSpan.FromSeconds(5);

    /// <summary>In the system's folder for what needs no keeping.</summary>
    static string UsualPath
        => Path.Combine(Path.GetTempPath(), string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:hh_mm_ss}.wav"));

    /// <summary>The next five seconds of the game.</summary>
    /// <returns>The file.</returns>
    public static async Task<string> RecordToWav()
    {
        var path = UsualPath;
        await RecordToWav(path, UsualTime);
        return path;
    }

    /// <exception cref="IOException">It can't be written.</exception>
    public static async Task RecordToWav(string filePath, TimeSpan duration)
    {
        using var tape = new SoundTape();
        await Task.Delay(duration);
        await Task.Run(() => Write(filePath, tape.Samples));
    }

    /// <summary>A tone that comes and goes every second, to hear whether files are right.</summary>
    /// <param name="f">In radians a second.</param>
    /// <returns>The file.</returns>
    public static string Beep(float f)
    {
        var samples = new short[(int)UsualTime.TotalSeconds * SoundClip.Rate];
        for (var i = 0; i < samples.Length; i++)
            if (i % SoundClip.Rate < SoundClip.Rate / 2)
                samples[i] = (short)(MathF.Sin(f * i / SoundClip.Rate) * short.MaxValue);
        var path = UsualPath;
        Write(path, samples);
        return path;
    }

    static void Write(string filePath, short[] samples)
    {
        using var file = File.Create(filePath);
        SaveToWav(file, samples, SoundClip.Rate);
    }

    /// <param name="file">Takes all of it; closing it is the caller's.</param>
    /// <param name="samples">One channel.</param>
    /// <param name="outputSampleRate">Samples a second.</param>
    public static void SaveToWav(Stream file, ReadOnlySpan<short> samples, int outputSampleRate)
    {
        const short whole = 1, channels = 1, size = sizeof(short);
        var data = MemoryMarshal.AsBytes(samples);
        using var writer = new BinaryWriter(file, Encoding.ASCII, leaveOpen: true);
        writer.Write("RIFF"u8);
        writer.Write(HeaderSize - 8 + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(whole);
        writer.Write(channels);
        writer.Write(outputSampleRate);
        writer.Write(outputSampleRate * size);
        writer.Write(size);
        writer.Write((short)(size * 8));
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
    }
}

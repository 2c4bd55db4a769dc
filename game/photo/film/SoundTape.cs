using Engine.Sound;

namespace Vorneth.Codec;

/// <summary>Takes down what the game sounds like, in one channel at <see cref="SoundClip.Rate"/>, until it is put away.</summary>
sealed class SoundTape : IDisposable
{
    readonly List<short> samples = [];

    public SoundTape() => SoundMixer.Tap += Listen;

    /// <summary>All of it so far.</summary>
    public short[] Samples
    {
        get
        {
            lock (samples)
                return [.. samples];
        }
    }

    /// <summary>On the thread of the sound.</summary>
    void Listen(ReadOnlySpan<float> block)
    {
        lock (samples)
            for (var i = 0; i + 1 < block.Length; i += 2)
                samples.Add((short)(Math.Clamp((block[i] + block[i + 1]) / 2, -1, 1) * short.MaxValue));
    }

    public void Dispose() => SoundMixer.Tap -= Listen;
}

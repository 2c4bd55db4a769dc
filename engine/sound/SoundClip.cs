namespace Engine.Sound;

/// <summary>
/// A recorded sound at <see cref="Rate"/>, one or two channels. Packed clips unpack in the background: playing may
/// begin as soon as the first part is there, and loops join without a seam. Long ones unpack anew for each voice, while
/// it plays.
/// </summary>
[SavedBy(typeof(SoundClipCodec))]
public sealed class SoundClip : Asset
{
    public const int Rate = 48000;

    const int LongFrames = 4 * Rate;

    PackedSound? packed;
    short[]? samples;
    int ready;
    int unpacking;

    public SoundClip(short[] samples, int channels)
    {
        (this.samples, Channels, Frames) = (samples, channels, samples.Length / channels);
        ready = Frames;
    }

    public SoundClip(PackedSound packed)
    {
        this.packed = packed;
        (Channels, Frames) = (packed.Channels, packed.Frames);
    }

    public int Channels { get; }

    /// <summary>How many moments there are, each with a sample a channel.</summary>
    public int Frames { get; }

    public float Length => (float)Frames / Rate;

    /// <summary>The samples unpacked so far; asking for them begins the work.</summary>
    internal ReadOnlySpan<short> Samples
    {
        get
        {
            if (samples is null)
                Prepare();
            return samples.AsSpan(0, Volatile.Read(ref ready) * Channels);
        }
    }

    /// <summary>For a voice to hear a long clip by; null where it can have all <see cref="Samples"/>.</summary>
    internal SoundStream? OpenStream() => IsLong ? new SoundStream(packed!) : null;

    bool IsLong => packed is { Frames: > LongFrames };

    /// <summary>Begins to unpack, so that the first play is not late.</summary>
    public void Prepare()
    {
        if (packed is null || IsLong || Interlocked.Exchange(ref unpacking, 1) == 1)
            return;
        var target = new short[Frames * Channels];
        samples = target;
        Task.Run(() =>
        {
            try
            {
                using var reader = new SoundReader(packed);
                while (reader.Read(target.AsSpan(reader.Frame * Channels)) > 0)
                    Volatile.Write(ref ready, reader.Frame);
            }
            catch (Exception error)
            {
                Faults.Report($"{this} can't be unpacked: {error.Message}");
                Array.Clear(target);
            }
            Volatile.Write(ref ready, Frames);
        });
    }

    /// <summary>Whether it is unpacked as a whole, and can be so again.</summary>
    internal bool CanRest => packed is not null && Volatile.Read(ref ready) == Frames;

    /// <summary>For the audio thread, while no voice has it.</summary>
    internal void Rest() => (samples, ready, unpacking) = (null, 0, 0);

    /// <summary>All samples at once, for whoever measures or saves them.</summary>
    public short[] Unpack()
    {
        if (packed is null)
            return samples!;
        var all = new short[Frames * Channels];
        using var reader = new SoundReader(packed);
        while (reader.Read(all.AsSpan(reader.Frame * Channels)) > 0)
        {
        }
        return all;
    }

    /// <summary>
    /// Music takes much memory, and many remember what they have played. Voices that still fade have a stream of their own.
    /// </summary>
    protected override void OnDestroy()
    {
        if (IsLong)
            packed = null;
    }

    /// <summary>What a package stores.</summary>
    public PackedSound Pack() => packed ?? PackedSound.From(samples!, Channels);
}

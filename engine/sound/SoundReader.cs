using Concentus;

namespace Engine.Sound;

/// <summary>Unpacks a sound packet by packet, from its start or any other moment on.</summary>
sealed class SoundReader(PackedSound sound) : IDisposable
{
    /// <summary>Begun in the middle, the decoder needs so many packets until it sounds right.</summary>
    const int RunUp = 12;

    readonly IOpusDecoder decoder = OpusCodecFactory.CreateDecoder(SoundClip.Rate, sound.Channels);
    readonly short[] packet = new short[PackedSound.PacketFrames * sound.Channels];
    Stream? stored;
    byte[] packed = new byte[512];
    int next;
    int packetEnd = -sound.Lead;

    /// <summary>Where the next samples begin.</summary>
    public int Frame { get; private set; }

    public void Seek(int frame)
    {
        decoder.ResetState();
        Dispose();
        (next, packetEnd, Frame) = (0, -sound.Lead, frame);
        for (var skip = (frame + sound.Lead) / PackedSound.PacketFrames - RunUp; skip > 0 && next < sound.Packets.Length; skip--)
            TakePacket();
    }

    /// <summary>Up to a packet of samples; tells how many, and 0 at the end.</summary>
    public int Read(Span<short> target)
    {
        while (packetEnd <= Frame)
        {
            if (next >= sound.Packets.Length)
                return 0;
            decoder.Decode(TakePacket(), packet, PackedSound.PacketFrames, false);
        }
        var from = Frame - (packetEnd - PackedSound.PacketFrames);
        var count = Math.Min(target.Length / sound.Channels, Math.Min(packetEnd, sound.Frames) - Frame);
        packet.AsSpan(from * sound.Channels, count * sound.Channels).CopyTo(target);
        Frame += count;
        return count * sound.Channels;
    }

    ReadOnlySpan<byte> TakePacket()
    {
        stored ??= sound.Packets.Open();
        stored.ReadExactly(packed, 0, sizeof(ushort));
        var length = BitConverter.ToUInt16(packed);
        if (packed.Length < length)
            packed = new byte[length];
        stored.ReadExactly(packed, 0, length);
        next += sizeof(ushort) + length;
        packetEnd += PackedSound.PacketFrames;
        return packed.AsSpan(0, length);
    }

    public void Dispose()
    {
        stored?.Dispose();
        stored = null;
    }
}

/*
 * Compresses 16-bit samples with Opus and carries the result to and from packages and plain binary
 * streams. From encodes block by block; each Write stores channels, frames, lead and packets in
 * that order, and the Read beside it must take them in the same one. Both ways of reading end in
 * Checked, which refuses impossible values before an instance is made.
 */
using Concentus;
using Concentus.Enums;

namespace Engine.Sound;

/// <summary>A compressed clip: packets of 20 milliseconds, each behind its length.</summary>
public sealed class PackedSound
{
    /// <summary>
    /// 48000 / 50 = 960 frames, the 20 milliseconds that one Opus packet holds here.
    /// </summary>
    internal const int PacketFrames = SoundClip.Rate / 50;
    const int BitsPerChannel = 56000;

    PackedSound(int channels, int frames, int lead, StoredBytes packets)
    {
        Channels = channels;
        Frames = frames;
        Lead = lead;
        Packets = packets;
    }

    public int Channels { get; }
    public int Frames { get; }

    /// <summary>How many frames of silence the packets begin with.</summary>
    internal int Lead { get; }

    internal StoredBytes Packets { get; }

    public static PackedSound From(ReadOnlySpan<short> samples, int channels)
    {
        var encoder = OpusCodecFactory.CreateEncoder(SoundClip.Rate, channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = BitsPerChannel * channels;
        encoder.Complexity = 4;
        var frames = samples.Length / channels;
        // The encoder delays the sound by this many frames, so the loop runs as much longer to
        // bring the end out. With 48000 frames and a lead of 312, say, it writes 51 packets
        // instead of 50.
        var lead = encoder.Lookahead;
        using var packets = new MemoryStream();
        var writer = new BinaryWriter(packets);
        var block = new short[PacketFrames * channels];
        var packet = new byte[4000];
        for (var at = 0; at < frames + lead; at += PacketFrames)
        {
            Array.Clear(block);
            // Beyond the last sample the start is held at the end, so the rest is empty and the
            // cleared block goes in as silence. Without the clearing, a short last block would
            // still hold samples of the one before.
            var rest = samples[(Math.Min(at, frames) * channels)..];
            rest[..Math.Min(rest.Length, block.Length)].CopyTo(block);
            var size = encoder.Encode(block, PacketFrames, packet, packet.Length);
            // Two bytes are enough for the length, as the buffer limits a packet to 4000 bytes.
            writer.Write((ushort)size);
            writer.Write(packet, 0, size);
        }
        return new PackedSound(channels, frames, lead, new StoredBytes(packets.ToArray()));
    }

    internal void Write(AssetWriter writer)
    {
        writer.Write((byte)Channels);
        writer.Write(Frames);
        writer.Write(Lead);
        writer.WriteArray(Packets.ToArray());
    }

    internal static PackedSound Read(AssetReader reader)
        => Checked(reader.Read<byte>(), reader.Read<int>(), reader.Read<int>(), reader.ReadStored(out _));

    /// <summary>The same outside of packages.</summary>
    internal void Write(BinaryWriter writer)
    {
        writer.Write((byte)Channels);
        writer.Write(Frames);
        writer.Write(Lead);
        writer.Write(Packets.Length);
        writer.Write(Packets.ToArray());
    }

    /// <summary>
    /// Arguments are evaluated from left to right, which keeps the order of Write; the innermost
    /// number read is the count of packet bytes.
    /// </summary>
    internal static PackedSound Read(BinaryReader reader)
        => Checked(reader.ReadByte(), reader.ReadInt32(), reader.ReadInt32(), new StoredBytes(reader.ReadBytes(reader.ReadInt32())));

    static PackedSound Checked(byte channels, int frames, int lead, StoredBytes packets)
    {
        // Each packet takes at least one byte, so 100 bytes can't stand for more than 96000
        // frames. Clips reserve memory by Frames, and this keeps a damaged number from asking for
        // far more than the data could fill. The product is a long because an int would overflow
        // from a little over two million bytes.
        return channels is 1 or 2 && lead >= 0 && frames >= 0 && frames <= (long)packets.Length * PacketFrames
            ? new PackedSound(channels, frames, lead, packets)
            : throw new InvalidDataException("this is no packed sound");
    }
}

sealed class SoundClipCodec : AssetCodec<SoundClip>
{
    /// <summary>
    /// A clip that is still packed is stored as it is; only one made from raw samples is encoded
    /// here.
    /// </summary>
    public override void Write(SoundClip clip, AssetWriter writer) => clip.Pack().Write(writer);
    public override SoundClip Read(AssetReader reader) => new(PackedSound.Read(reader));
}

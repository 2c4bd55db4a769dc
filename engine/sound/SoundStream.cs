namespace Engine.Sound;

/// <summary>A long clip as one voice hears it: always about a second is unpacked ahead, over the end into the beginning.</summary>
sealed class SoundStream(PackedSound sound) : IThreadPoolWorkItem
{
    const int PartFrames = SoundClip.Rate;

    sealed class Part(int channels)
    {
        public readonly short[] Samples = new short[PartFrames * channels];
        public int First = -PartFrames;
    }

    readonly SoundReader reader = new(sound);
    Part heard = new(sound.Channels), coming = new(sound.Channels);
    volatile bool isUnpacking;

    /// <summary>
    /// The unpacked samples around a frame, and the frame that they begin with, which is negative where they began before
    /// the end. None while they aren't there yet: ask again in the next block. Called by the audio thread.
    /// </summary>
    public ReadOnlySpan<short> Around(int frame, out int first)
    {
        if (!Has(heard, frame, out first))
        {
            if (isUnpacking)
                return [];
            var isNext = Has(coming, frame, out first);
            if (isNext)
                (heard, coming) = (coming, heard);
            coming.First = isNext ? (heard.First + PartFrames) % sound.Frames : frame;
            isUnpacking = true;
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
            if (!isNext)
                return [];
        }
        return heard.Samples;
    }

    bool Has(Part part, int frame, out int first)
    {
        first = part.First <= frame ? part.First : part.First - sound.Frames;
        return frame - first < PartFrames;
    }

    void IThreadPoolWorkItem.Execute()
    {
        try
        {
            Unpack(coming);
        }
        catch (Exception error)
        {
            Faults.Report($"a part of a long sound can't be unpacked: {error.Message}");
            Array.Clear(coming.Samples);
        }
        isUnpacking = false;
    }

    void Unpack(Part part)
    {
        if (reader.Frame != part.First)
            reader.Seek(part.First);
        for (var rest = part.Samples.AsSpan(); rest.Length > 0;)
        {
            var count = reader.Read(rest);
            rest = rest[count..];
            if (count > 0)
                continue;
            if (reader.Frame < sound.Frames)
                throw new InvalidDataException("its end is missing");
            reader.Seek(0);
        }
    }
}

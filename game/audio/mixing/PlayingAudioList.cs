/*
 * Keeps the voices that were started for one clip, and answers whether another may start. The
 * group asks IsLimitNumOver and IsIntervalOver before it adds a voice, and adds refused ones too.
 * PolyphonyControl then quiets or stops voices that sound together, depending on the clip's
 * culling type.
 */
namespace Mewkin2;

/// <summary>The voices of one clip in one group, and the clip's rule for too many of them.</summary>
public sealed class PlayingAudioList(AudioData audioData)
{
    const int AudioObjectsCapacisty = 32;

    readonly List<AudioObject> audioObjects = new(AudioObjectsCapacisty);
    readonly List<AudioObject> polyphonyList = new(AudioObjectsCapacisty);

    public int PlayingCount
    {
        get
        {
            // Counted anew on each call, since the list also holds voices that are silent.
            var count = 0;
            foreach (var voice in audioObjects)
                if (voice.IsPlaying())
                    count++;
            return count;
        }
    }

    /// <summary>
    /// A limit below 1 means no limit; with 3, a request is refused while three voices play.
    /// </summary>
    public bool IsLimitNumOver() => audioData.limitNum >= 1 && PlayingCount >= audioData.limitNum;

    /// <summary>Whether an overwriting clip has sounded long enough to begin anew.</summary>
    public bool IsIntervalOver()
    {
        if (audioData.cullingType != AudioData.CullingType.OverWrite)
            return true;
        var isPlaying = false;
        foreach (var voice in audioObjects)
        {
            if (!voice.IsPlaying())
                continue;
            isPlaying = true;
            if (voice.PlayingTime > audioData.intervalLimit)
                return true;
        }
        // With nothing playing a new start is free; otherwise one voice past the interval is
        // enough.
        return !isPlaying;
    }

    public void Add(AudioObject voice) => audioObjects.Add(voice);
    public void Remove(AudioObject voice) => audioObjects.Remove(voice);

    public void PolyphonyControl()
    {
        if (audioObjects.Count < 2)
            return;
        if (audioData.cullingType == AudioData.CullingType.Averaging)
            Average();
        else if (audioData.cullingType == AudioData.CullingType.OverWrite)
            OverWrite();
    }

    // Many at once are each a little quieter.
    void Average()
    {
        Collect(loopsToo: false);
        var count = polyphonyList.Count;
        // With a magnification of 0.5 and three voices each gets (0.5 * 2 + 1) / 3, about 0.67 of
        // its initial volume. Starting from the initial volume keeps repeated calls from adding
        // up, and a voice left alone returns to its full level.
        foreach (var voice in polyphonyList)
            voice.MasterVolume = (audioData.averagingMagnification * (count - 1) + 1f) / count * voice.InitialMasterVolume;
    }

    // The newest stays, the older ones fade.
    void OverWrite()
    {
        Collect(loopsToo: true);
        // Loops count as company for the others but are not stopped themselves.
        for (var i = polyphonyList.Count - 1; i >= 0 && polyphonyList.Count > 1; i--)
            if (!polyphonyList[i].loop && polyphonyList[i].PlayingTime >= audioData.intervalLimit)
                polyphonyList[i].Stop(isImmidiate: false);
    }

    void Collect(bool loopsToo)
    {
        polyphonyList.Clear();
        foreach (var voice in audioObjects)
            if (voice.IsPlaying() && (loopsToo || !voice.loop))
                polyphonyList.Add(voice);
    }
}

namespace Mewkin2;

/// <summary>The voices of one clip in one group, and the clip's rule for too many of them.</summary>
public sealed class PlayingAudioList(AudioData audioData)
{
    const int AudioObjectsCapacisty = 32;

    readonly List<AudioObject> audioObjects = new(AudioObjectsCapacisty);
    readonly List<AudioObject> polyphonyList = new(AudioObjectsCapacisty);
    int polyphonyListCountPrev;

    public int PlayingCount
    {
        get
        {
            var count = 0;
            foreach (var voice in audioObjects)
                if (voice.IsPlaying())
                    count++;
            return count;
        }
    }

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
        return !isPlaying;
    }

    public void Add(AudioObject voice) => audioObjects.Add(voice);
    public void Remove(AudioObject voice) => audioObjects.Remove(voice);

    public void PolyphonyControl()
    {
        if (audioObjects.Count < 2)
        {
            polyphonyListCountPrev = 0;
            return;
        }
        switch (audioData.cullingType)
        {
            case AudioData.CullingType.Averaging when !Average():
            case AudioData.CullingType.OverWrite when !OverWrite():
                return;
        }
        polyphonyListCountPrev = audioObjects.Count;
    }

    // Many at once are each a little quieter.
    bool Average()
    {
        Collect(loopsToo: false);
        var count = polyphonyList.Count;
        if (count == polyphonyListCountPrev)
            return false;
        var factor = (audioData.averagingMagnification * (count - 1) + 1f) / Math.Max(count, 1);
        foreach (var voice in polyphonyList)
            voice.MasterVolume = factor * voice.InitialMasterVolume;
        return true;
    }

    // The newest stays, the older ones fade.
    bool OverWrite()
    {
        Collect(loopsToo: true);
        if (polyphonyList.Count < 2)
            return false;
        for (var i = polyphonyList.Count - 1; i >= 0; i--)
            if (!polyphonyList[i].loop && polyphonyList[i].PlayingTime >= audioData.intervalLimit)
                polyphonyList[i].Stop(isImmidiate: false);
        return true;
    }

    void Collect(bool loopsToo)
    {
        polyphonyList.Clear();
        foreach (var voice in audioObjects)
            if (voice.IsPlaying() && (loopsToo || !voice.loop))
                polyphonyList.Add(voice);
    }
}

using Engine.Sound;

namespace Mewkin2;

/// <summary>A sound as the game knows it: the clip, and how it behaves among others.</summary>
public sealed class AudioData : DataAsset
{
    public enum CullingType { None, OverWrite, Averaging }

    public uint id;

    /// <summary>Seconds of a faded start or resume.</summary>
    public float attackDuration = 0.5f;

    /// <summary>Seconds of a faded stop or pause.</summary>
    public float releaseDuration = 0.5f;

    public float volumeScale = 1f;

    /// <summary>How far each play may lie above or below the recorded pitch, so that what is heard often doesn't tire.</summary>
    public float pitchRange;

    /// <summary>From which second on a piece of music only rings out and rests; 0 if it never does.</summary>
    public float restFrom;

    /// <summary>Each play soon after the last one begins a note higher: things that are gathered in a row climb.</summary>
    public bool climbs;

    /// <summary>How far a spatial sound reaches, in world units.</summary>
    public float maxDistance = 60f;

    public bool isSpatial;
    public bool isJingle;
    public int priority;

    /// <summary>The most voices of this clip at once in one group; below 1 for any number.</summary>
    public int limitNum;

    public float intervalLimit = 0.1f;
    public float averagingMagnification;
    public CullingType cullingType;
    public SoundClip? clip;

    /// <summary>What <see cref="climbs"/> goes up by, and how long it waits for the next play.</summary>
    static readonly float[] steps = [1f, 1.122f, 1.26f, 1.498f, 1.682f];

    const double Patience = 0.8;

    double lastPlay = double.MinValue;
    int step;

    /// <summary>The pitch of the next play. At the top it swings between the last two.</summary>
    public float NextStep()
    {
        if (!climbs)
            return 1f;
        step = Clock.UnscaledNow - lastPlay > Patience ? 0 : step == steps.Length - 1 ? step - 1 : step + 1;
        lastPlay = Clock.UnscaledNow;
        return steps[step];
    }

    /// <summary>Lets the clip and the record itself leave memory.</summary>
    public void Unload()
    {
        clip?.Destroy();
        Destroy();
    }
}

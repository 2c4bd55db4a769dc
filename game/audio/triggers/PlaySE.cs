namespace Mewkin2;

/// <summary>Plays one sound, given as a record or by the number of one that is loaded.</summary>
public abstract class PlaySE : Component
{
    public AudioData? audioData;
    public int seId;
    public bool isSpatial = true;

    protected void Play()
    {
        if (!SoundManager.IsValid)
            return;
        var se = SoundManager.I.SE;
        if (audioData is not null && isSpatial)
            se.Play(audioData, Owner);
        else if (audioData is not null)
            se.Play(audioData);
        else if (seId >= 1 && isSpatial)
            se.Play(seId, Owner);
        else if (seId >= 1)
            se.Play(seId);
    }
}

/// <summary>Sounds when its object is created.</summary>
public sealed class PlaySEOnAwake : PlaySE
{
    protected override void OnCreate() => Play();
}

/// <summary>Sounds each time its object is enabled.</summary>
public sealed class PlaySEOnEnable : PlaySE
{
    protected override void OnEnable() => Play();
}

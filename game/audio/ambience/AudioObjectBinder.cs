namespace Mewkin2;

/// <summary>Carries the sounds of an object along with it and ends them with it.</summary>
[FrameOrder(0, Late = 500)]
public sealed class AudioObjectBinder : Component
{
    readonly record struct SpatialAudio(SceneObject AudioObject, AudioHandler Handler);

    const int SpatialAudiosCapacity = 4;

    readonly List<SpatialAudio> spatialAudios = new(SpatialAudiosCapacity);

    /// <summary>The sound played last; null when there was no voice for it.</summary>
    public AudioHandler? LatestAudioHandler { get; private set; }

    public bool IsValid
    {
        get
        {
            foreach (var audio in spatialAudios)
                if (audio.Handler.IsValid && audio.AudioObject.IsAlive())
                    return true;
            return false;
        }
    }

    public void AddSpatialAudio(SceneObject? audioObject, AudioHandler? handler)
    {
        LatestAudioHandler = handler;
        if (handler is not null && audioObject is not null)
            spatialAudios.Add(new SpatialAudio(audioObject, handler));
    }

    public void RemoveStopAudioHandler() => spatialAudios.RemoveAll(static a => !a.Handler.IsCheckPlaying && !a.Handler.IsIntervalPlaying);

    public void StopAndRemoveAudioAll()
    {
        for (var i = spatialAudios.Count - 1; i >= 0; i--)
            spatialAudios[i].Handler.Release(isImmidiate: true);
        spatialAudios.Clear();
    }

    public void SetMaxDistanceRatio(float ratio)
    {
        foreach (var audio in spatialAudios)
            audio.Handler.MaxDistance = audio.Handler.MasterMaxDistance * ratio;
    }

    public void SetVolumeRatio(float ratio)
    {
        foreach (var audio in spatialAudios)
            audio.Handler.Volume = audio.Handler.MasterVolume * ratio;
    }

    protected override void OnLateUpdate()
    {
        foreach (var audio in spatialAudios)
            if (audio.Handler.IsValid && audio.AudioObject.IsAlive() && audio.AudioObject != Owner)
                (audio.AudioObject.Transform.Position, audio.AudioObject.Transform.Rotation) = (Transform.Position, Transform.Rotation);
    }

    protected override void OnDestroy() => StopAndRemoveAudioAll();
}

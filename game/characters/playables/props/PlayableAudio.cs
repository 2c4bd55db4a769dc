namespace Mewkin2;

/// <summary>The sound of something at work. From inside a house it is heard as far as the doors are open.</summary>
public sealed class PlayableAudio : PlayableObjectBase
{
    public AudioData? audioData;
    public bool isLoop;

    /// <summary>Begins at full level, without the clip's attack.</summary>
    public bool isFadeIn;

    /// <summary>Ends at once, without the clip's release.</summary>
    public bool isFadeOut;

    public bool isStopPrevAudio = true;
    public bool isInside = true;
    public float masterVolumeRate = 1f;

    AudioHandler? handler;
    ObjectBase? owner;

    public override void OnInit(ObjectBase owner) => this.owner = owner;

    public override void OnRun()
    {
        if (isStopPrevAudio)
            Release();
        if (SoundManager.IsValid)
            handler = SoundManager.I.SE.Play(
                audioData, Owner,
                AudioSEController.DefaultOption with { isLoop = isLoop, isImmidiate = isFadeIn })?.LatestAudioHandler;
        UpdateVolume();
    }

    public override void OnStop() => Release();
    public override void OnExecute() => UpdateVolume();
    protected override void OnDestroy() => Release();

    void Release() => handler?.Release(isFadeOut);

    void UpdateVolume()
    {
        if (handler is not { IsValid: true } || !owner.IsAlive())
            return;
        var rate = masterVolumeRate * Math.Clamp(owner.Model.LocalScale.X, 0f, 1f) * (isInside ? owner.OpenRate : 1f);
        (handler.Volume, handler.MaxDistance) = (rate * handler.MasterVolume, rate * handler.MasterMaxDistance);
    }
}

using Engine.Sound;

namespace Mewkin2;

/// <summary>The lasting sound of an object that has a source of its own: a brook, a mill. Silent until the field is ready.</summary>
public sealed class AmbiencePlayer : Component
{
    /// <summary>How often to look at the clock, in seconds.</summary>
    const float Patience = 20;

    public AudioData? audioData;

    /// <summary>The hours between which it is heard; the same for all day. Birds sleep, crickets don't.</summary>
    public int from, until;

    AudioObject? voice;
    AudioHandler? audioHandler;

    bool IsAwake => IsHeardAt(DateTime.Now.Hour);

    public bool IsHeardAt(int hour) => from == until || (from < until ? hour >= from && hour < until : hour >= from || hour < until);

    public bool IsValid => audioHandler is { IsValid: true };

    protected override void OnCreate() => Prepare().Forget();

    async Task Prepare()
    {
        await Wait.Until(static () => SoundManager.IsValid, DestroyToken);
        if (Get<SoundSource>() is not { } source || audioData is null)
            return;
        voice = AudioObject.Create(source, isInitialize: false);
        var binder = SoundManager.I.SE.Play(audioData, Owner, new AudioControlGroup.Option(true, 1f, true, true, true, voice));
        audioHandler = binder?.LatestAudioHandler;
        SoundManager.I.AmbienceList.AddList(this);
        if (from != until)
            KeepHours().Forget();
    }

    async Task KeepHours()
    {
        for (var wasAwake = IsAwake; ; wasAwake = IsAwake)
        {
            await Wait.Seconds(Patience, DestroyToken);
            if (IsAwake && !wasAwake)
                UnPause(isImmidiate: false);
            else if (!IsAwake && wasAwake)
                Pause(isImmidiate: false);
        }
    }

    public void Play() => audioHandler?.Play();
    public void Pause(bool isImmidiate) => audioHandler?.Pause(isImmidiate);

    public void UnPause(bool isImmidiate)
    {
        // Several of them side by side must not sound as one.
        if (IsAwake && audioHandler is { } handler)
            handler.UnPause(handler.IsRegist ? GlobalRandom.Range(0f, handler.Length) : -1f, isImmidiate);
    }

    /// <summary>The voice is its own, so no pool tells that it has ended.</summary>
    protected override void OnDestroy()
    {
        audioHandler?.Release(isImmidiate: true);
        voice?.Returned();
    }
}

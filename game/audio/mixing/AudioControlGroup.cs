using Engine.Sound;

namespace Mewkin2;

/// <summary>Starts voices on one group of the mix and keeps each clip to its limits.</summary>
public sealed class AudioControlGroup
{
    /// <param name="isLoop">Plays on until it is released.</param>
    /// <param name="volume">The level that is asked for.</param>
    /// <param name="isImmidiate">At full level at once, without the clip's attack.</param>
    /// <param name="isRegist">Prepared only; a later resume starts it.</param>
    /// <param name="isAmbience">Belongs to the surroundings.</param>
    /// <param name="audioObject">A voice to use instead of one from the pool.</param>
    public readonly record struct Option(
        bool isLoop, float volume, bool isImmidiate, bool isRegist, bool isAmbience, AudioObject? audioObject);

    const int PlayingAudioObjectsCapacity = 32;

    readonly Dictionary<uint, PlayingAudioList> playingAudioObjects = new(PlayingAudioObjectsCapacity);
    readonly List<PlayingAudioList> playingAudioObjectList = new(PlayingAudioObjectsCapacity);
    readonly SoundGroup? mixer;

    AudioControlGroup(SoundGroup? group) => mixer = group;

    public static AudioControlGroup Create(SoundGroup? group) => new(group);

    public AudioHandler? Play(AudioData data, in Option option)
        => PlayImpl(GetOrCreatePlayingAudioList(data), data, option) is { } voice ? new AudioHandler(voice) : null;

    /// <summary>The sound follows the object and ends with it.</summary>
    public AudioObjectBinder PlayWithTarget(SceneObject target, AudioData data, in Option option)
    {
        var binder = target.GetOrAdd<AudioObjectBinder>();
        binder.RemoveStopAudioHandler();
        if (PlayImpl(GetOrCreatePlayingAudioList(data), data, option) is { } voice)
            binder.AddSpatialAudio(voice.SceneObject, new AudioHandler(voice));
        else
            binder.AddSpatialAudio(null, null);
        return binder;
    }

    public void PolyphonyControl()
    {
        foreach (var list in playingAudioObjectList)
            list.PolyphonyControl();
    }

    PlayingAudioList GetOrCreatePlayingAudioList(AudioData data)
    {
        if (playingAudioObjects.TryGetValue(data.id, out var list))
            return list;
        list = new PlayingAudioList(data);
        playingAudioObjects.Add(data.id, list);
        playingAudioObjectList.Add(list);
        return list;
    }

    // A refused request takes a voice too: its handle stays silent and empties with the next frame.
    AudioObject? PlayImpl(PlayingAudioList list, AudioData data, in Option option)
    {
        if ((option.audioObject ?? AudioObjectPool.Borrow()) is not { } voice)
            return null;
        voice.audioData = data;
        voice.MasterVolume = option.volume * data.volumeScale;
        voice.SetLoop(option.isLoop);
        voice.Among = list;
        if (list.IsLimitNumOver() || !list.IsIntervalOver())
            voice.SetLoop(false);
        else if (option.isRegist)
            voice.RegistWithInitialize(mixer, option.audioObject is not null);
        else
            voice.PlayWithInitialize(mixer, option.audioObject is not null, option.isImmidiate);
        list.Add(voice);
        return voice;
    }
}

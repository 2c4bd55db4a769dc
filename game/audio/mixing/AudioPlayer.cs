using Engine.Sound;

namespace Mewkin2;

/// <summary>One way to be heard: music, effects, effects in the world, jingles or ambience, each with its own level.</summary>
public sealed class AudioPlayer(AudioMixerControl mixer, SoundGroup? group, string m_VolumeKey)
{
    readonly AudioControlGroup m_ControlGroup = AudioControlGroup.Create(group);

    public float Volume { get; private set; }

    public void SetVolume(float volume)
    {
        Volume = volume;
        if (m_VolumeKey != "")
            mixer.ApplyVolume(m_VolumeKey, volume);
    }

    public AudioHandler? Play(AudioData data, in AudioControlGroup.Option option) => m_ControlGroup.Play(data, option);

    public AudioObjectBinder PlayWithTarget(SceneObject target, AudioData data, in AudioControlGroup.Option option)
        => m_ControlGroup.PlayWithTarget(target, data, option);

    public void PolyphonyControl() => m_ControlGroup.PolyphonyControl();
}

using Engine.Sound;

namespace Engine.Animation;

/// <summary>Plays sounds through a <see cref="SoundSource"/>, one at a time.</summary>
[Serializable]
public sealed class SoundTrack : TimelineTrack
{
    public override Type BindingType => typeof(SoundSource);

    public override TrackMixer CreateMixer() => new Mixer();

    sealed class Mixer : TrackMixer
    {
        TimelineClip? heard;

        protected override void OnFrame(float from, float time)
        {
            if (Bound is not SoundSource source)
                return;
            ClipInput now = default;
            foreach (var input in Inputs)
                if (input.Weight > 0f || input.Clip.Start == time)
                    now = input;
            if (now.Clip == heard)
                return;
            heard = now.Clip;
            source.Stop();
            if (now.Clip is not SoundPart { Sound: { } sound } part)
                return;
            (source.Clip, source.Volume, source.Time) = (sound, part.Volume, now.Time);
            source.Play();
        }

        protected override void OnStop()
        {
            if (heard is not null)
                (Bound as SoundSource)?.Stop();
            heard = null;
        }
    }
}

[Serializable]
public sealed class SoundPart : TimelineClip
{
    [field: Saved] public SoundClip? Sound { get; set; }
    [field: Saved] public float Volume { get; set; } = 1f;
}

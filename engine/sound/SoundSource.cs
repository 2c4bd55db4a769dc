using System.Numerics;

namespace Engine.Sound;

/// <summary>Plays one clip at a time, at its place in the world as far as <see cref="SpatialBlend"/> says.</summary>
[FrameOrder(1000)]
public sealed class SoundSource : Component
{
    Voice? voice;
    [Saved] SoundClip? clip;
    float time;

    public SoundGroup? Group { get; set; }
    [field: Saved] public float Volume { get; set; } = 1;
    [field: Saved] public float Pitch { get; set; } = 1;
    [field: Saved] public bool Loop { get; set; }
    [field: Saved] public bool PlayOnEnable { get; set; }

    /// <summary>0: the same everywhere. 1: louder and quieter with the distance, and from its side.</summary>
    [field: Saved] public float SpatialBlend { get; set; }

    /// <summary>Full volume up to here, falling in a straight line to nothing at <see cref="MaxDistance"/>.</summary>
    [field: Saved] public float MinDistance { get; set; }
    [field: Saved] public float MaxDistance { get; set; } = 60;

    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value)
                return;
            Stop();
            clip = value;
            time = 0;
        }
    }

    public bool IsPlaying => voice is { Finished: false, Paused: false, Stopped: false };
    public bool IsPaused => voice is { Finished: false, Paused: true, Stopped: false };

    /// <summary>Where in the clip it is, in seconds; may be set before it plays.</summary>
    public float Time
    {
        get => voice is null ? time : (float)voice.Frame / SoundClip.Rate;
        set
        {
            time = value;
            if (voice is not null)
                voice.Frame = (int)(value * SoundClip.Rate);
        }
    }

    public void Play()
    {
        if (clip is null || !ActiveAndEnabled)
            return;
        voice?.Stopped = true;
        voice = new Voice(clip, Group) { Frame = (int)(time * SoundClip.Rate) };
        time = 0;
        Apply(voice);
        SoundMixer.Begin(voice);
    }

    public void Stop()
    {
        voice?.Stopped = true;
        voice = null;
        time = 0;
    }

    public void Pause() => voice?.Paused = true;

    public void Resume() => voice?.Paused = false;

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable() => Stop();

    protected override void OnLateUpdate()
    {
        if (voice is null)
            return;
        if (voice.Finished)
            voice = null;
        else
            Apply(voice);
    }

    void Apply(Voice voice)
    {
        var (left, right) = (1f, 1f);
        if (SpatialBlend > 0 && SoundListener.Current is { } ears)
        {
            var way = Transform.Position - ears.Transform.Position;
            var distance = way.Length();
            var near = 1 - Math.Clamp((distance - MinDistance) / Math.Max(MaxDistance - MinDistance, 0.01f), 0, 1);
            // Close sounds surround the listener; only farther ones come from a side, and never from one alone.
            var side = distance > 0.01f ? Vector3.Dot(way / distance, ears.Transform.Right) * Math.Min(1, distance / 4) * 0.7f : 0;
            left = float.Lerp(1, near * Math.Min(1, 1 - side), SpatialBlend);
            right = float.Lerp(1, near * Math.Min(1, 1 + side), SpatialBlend);
        }
        voice.Left = left * Volume;
        voice.Right = right * Volume;
        voice.Pitch = Pitch;
        voice.Loop = Loop;
    }
}

using Engine.Animation;
using Engine.Rendering;
using Engine.Sound;

namespace Engine.Video;

/// <summary>Plays a video, from a package or a file, into a texture.</summary>
public sealed class VideoPlayer : Component, IAnimationStep
{
    [Saved] VideoClip? clip;
    string file = "";
    Task<VideoFrames>? preparing;
    VideoFrames? frames;
    Voice? voice;
    double time;

    [field: Saved] public bool Loop { get; set; }
    [field: Saved] public bool PlayOnEnable { get; set; }
    [field: Saved] public float Volume { get; set; } = 1f;
    public SoundGroup? SoundGroup { get; set; }

    /// <summary>Receives each frame, fitted to its size; shows nothing new while none is set.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The frame in the video's own size; null until it is prepared.</summary>
    public Texture? Picture => frames?.Picture;

    /// <summary>It has reached its end; loops tell it each time.</summary>
    public event Action? Ended;

    public VideoClip? Clip
    {
        get => clip;
        set
        {
            Close();
            (clip, file) = (value, "");
        }
    }

    /// <summary>A path, in place of a clip; empty for none. Films of other programs play where the film tool is installed.</summary>
    public string File
    {
        get => file;
        set
        {
            Close();
            (clip, file) = (null, value);
        }
    }

    public bool IsPrepared => frames is not null;

    /// <summary>From the call of <see cref="Play"/> on, also while it is being prepared, until the end, a pause or a stop.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>In seconds; 0 until it is prepared.</summary>
    public float Length => frames?.Reader.Length ?? 0f;

    public float Time
    {
        get => (float)time;
        set
        {
            time = Math.Clamp(value, 0f, Length);
            if (voice is not null)
                voice.Frame = (int)(time * SoundClip.Rate);
        }
    }

    /// <summary>Opens the video and unpacks its beginning in the background.</summary>
    public void Prepare()
    {
        if (preparing is not null || frames is not null || clip is null && file.Length == 0)
            return;
        var (source, path) = (clip, file);
        preparing = Task.Run(() => VideoFrames.Open(source?.Open() ?? IVideoSource.Open(path)));
    }

    public void Play()
    {
        if (IsPlaying)
            return;
        Prepare();
        IsPlaying = preparing is not null || frames is not null;
        voice?.Paused = false;
    }

    public void Pause()
    {
        IsPlaying = false;
        voice?.Paused = true;
    }

    /// <summary>Back to the start; it stays prepared.</summary>
    public void Stop()
    {
        IsPlaying = false;
        time = 0;
        Silence();
    }

    void IAnimationStep.Step()
    {
        try
        {
            if (preparing is { IsCompleted: true } done)
                (frames, preparing) = (done.GetAwaiter().GetResult(), null);
            if (frames is not null)
                Show(frames);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Close();
            Faults.Report($"{Owner.Path} can't play its video: {error.Message}");
        }
    }

    void Show(VideoFrames frames)
    {
        if (IsPlaying)
            Advance(frames.Reader);
        if (frames.Show((float)time) && Target.IsAlive())
            GraphicsDevice.Current?.Copy(frames.Picture, Target);
    }

    void Advance(IVideoSource video)
    {
        Sound(video.Sound);
        time += Clock.UnscaledDelta;
        if (time < video.Length)
            return;
        Silence();
        IsPlaying = Loop;
        time = !Loop ? video.Length : video.Length > 0f ? time % video.Length : 0;
        Ended?.Invoke();
    }

    /// <summary>Keeps the sound with the picture, which may have lost time to a slow frame.</summary>
    void Sound(SoundClip? sound)
    {
        var frame = (int)(time * SoundClip.Rate);
        if (sound is null || frame >= sound.Frames)
            return;
        if (voice is null)
            SoundMixer.Begin(voice = new Voice(sound, SoundGroup) { Left = Volume, Right = Volume, Frame = frame });
        else if (Math.Abs(voice.Frame - frame) > SoundClip.Rate / 5)
            voice.Frame = frame;
    }

    void Silence()
    {
        voice?.Stopped = true;
        voice = null;
    }

    void Close()
    {
        Stop();
        frames?.Dispose();
        preparing?.ContinueWith(static task => task.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        (frames, preparing) = (null, null);
    }

    protected override void OnEnable()
    {
        World.Current.Animations.Add(this, AnimationRank.Timelines);
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable()
    {
        World.Current.Animations.Remove(this, AnimationRank.Timelines);
        Stop();
    }

    protected override void OnDestroy() => Close();
}

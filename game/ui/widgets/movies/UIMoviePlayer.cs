using Engine.Rendering;
using Engine.UI;
using Engine.Video;

namespace Mewkin2;

/// <summary>Shows a movie within a screen, once it is prepared and asked to.</summary>
public sealed class UIMoviePlayer : Component
{
    public sealed class Param
    {
        /// <summary>The path of its content.</summary>
        public string MovieFileName { get; set; } = "";

        /// <summary>In place of content that has to be loaded.</summary>
        public VideoClip? VideoClip { get; set; }

        /// <summary>Called at the end of every pass.</summary>
        public Action? OnComplete { get; set; }
        public bool IsLoop { get; set; }
    }

    public VideoPlayer videoPlayer = null!;
    public RawImage rawImage = null!;

    RenderTexture? renderTexture;
    int preparation;

    public Param? Parameter { get; private set; }

    bool IsReady => videoPlayer.Clip is not null && videoPlayer.IsPrepared;

    protected override void OnCreate()
    {
        var size = Owner.RectTransform.Size;
        renderTexture = new RenderTexture(Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y));
        (videoPlayer.Target, rawImage.Source, rawImage.Enabled) = (renderTexture, renderTexture, false);
        videoPlayer.Ended += OnLoopPoint;
    }

    void OnLoopPoint() => Parameter?.OnComplete?.Invoke();

    public void SetParam(Param param, bool toPrepare)
    {
        Parameter = param;
        if (toPrepare)
            Prepare().Forget();
    }

    public async Task Prepare()
    {
        if (Parameter is not { } param)
            return;
        var number = ++preparation;
        videoPlayer.Clip = null;
        var clip = param.VideoClip ?? await LoadVideoClip();
        // Somebody may want another movie by now, or none.
        if (number != preparation || IsGone || clip is null)
            return;
        (videoPlayer.Clip, videoPlayer.Loop) = (clip, param.IsLoop);
        videoPlayer.Prepare();
    }

    /// <summary>None when there is no such movie.</summary>
    public async Task<VideoClip?> LoadVideoClip()
        => Parameter is { } param ? await ServiceLocator<IContentLoader>.Instance.FindAsync<VideoClip>(param.MovieFileName) : null;

    /// <summary>Begins as soon as the movie is ready.</summary>
    public async Task Play()
    {
        await Wait.Until(() => IsReady, DestroyToken);
        rawImage.Enabled = true;
        videoPlayer.Play();
    }

    /// <summary>Nobody hears of it.</summary>
    public void OnPressSkip() => videoPlayer.Stop();

    protected override void OnDestroy()
    {
        preparation++;
        videoPlayer.Ended -= OnLoopPoint;
        renderTexture?.Destroy();
    }
}

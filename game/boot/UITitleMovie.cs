/*
 * Plays a clip into a texture as large as the image on screen. OnOpen starts PlayMovie without
 * waiting, and image and skip button stay hidden until the film runs. The film's end, a missing
 * clip and the skip button all meet in End, where isLeaving keeps a second call from doing
 * anything.
 */
using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Engine.Video;

namespace Mewkin2;

/// <summary>One film over the whole screen, which the player may skip.</summary>
public sealed class UITitleMovie : AppStackableUIBase<UITitleMovie.Param>
{
    public const string AssetPath = "UI/Title/TitleMovie";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public VideoClip? MovieClip;

        /// <summary>Called at the end and by the skip button; not by the back key.</summary>
        public Action? OnEndMovie;
    }

    public VideoPlayer videoPlayer = null!;
    public RawImage rawImage = null!;
    public Button skipButton = null!;

    Param param = new();
    RenderTexture? renderTexture;
    bool isLeaving;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        rawImage.Enabled = false;
        skipButton.Owner.SetActive(false);
        PlayMovie(DestroyToken).Forget();
        return null;
    }

    async Task PlayMovie(CancellationToken token)
    {
        if (param.MovieClip is not { } movieClip)
        {
            End();
            return;
        }
        var size = rawImage.Rect.Rect.Size;
        // The casts drop fractions and Max keeps each side at 1 or more: 0 by 720.6 becomes 1 by
        // 720.
        renderTexture = new RenderTexture(Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y), depth: false);
        (videoPlayer.Clip, videoPlayer.Target, rawImage.Source) = (movieClip, renderTexture, renderTexture);
        videoPlayer.Prepare();
        await Wait.Until(() => videoPlayer.IsPrepared, token);
        videoPlayer.Play();
        await Wait.NextFrame(token);
        rawImage.Enabled = true;
        skipButton.Owner.SetActive(true);
        await Wait.Until(() => !videoPlayer.IsPlaying, token);
        End();
    }

    /// <summary>What the skip button calls.</summary>
    public void OnSkip()
    {
        // Stopping also ends the wait in PlayMovie, which then calls End itself.
        End();
        videoPlayer.Stop();
    }

    void End()
    {
        if (isLeaving)
            return;
        param.OnEndMovie?.Invoke();
        OnEscape(null);
    }

    /// <summary>
    /// The assignment yields true, so the first call succeeds and marks the leave; later ones
    /// return false.
    /// </summary>
    protected override bool TryLeave() => !isLeaving && (isLeaving = true);

    /// <summary>
    /// Still null if there was no clip to play.
    /// </summary>
    protected override void OnDestroy() => renderTexture?.Destroy();
}

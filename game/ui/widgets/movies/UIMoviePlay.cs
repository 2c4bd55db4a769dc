/*
 * Loads a movie by its name and plays it on a raw image. OnOpen stores the parameters and starts
 * Play without waiting for it; Play finds the clip, prepares the player, and only then changes the
 * HUD, the picture and the sound mix. The end of the movie, the skip button and a missing clip all
 * go through OnEscape, and TryLeave accepts only the first departure.
 */
using System.Collections;
using Engine.UI;
using Engine.Video;

namespace Mewkin2;

/// <summary>Plays a movie over the whole screen and closes at its end.</summary>
public sealed class UIMoviePlay : AppStackableUIBase<UIMoviePlay.Param>
{
    public const string AssetPath = "UI/Movie/MoviePlay";
    const string FormatMovieAsset = "movie/{0}";
    const float MixTime = 1f;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public string MovieFileName { get; set; } = "";
        public Action? OnComplete { get; set; }
    }

    public VideoPlayer videoPlayer = null!;
    public RawImage rawImage = null!;

    readonly MovieMix mix = new();
    bool isLeaving;

    public Param Parameter { get; private set; } = new();

    public string GetFilePath() => string.Format(FormatMovieAsset, Parameter.MovieFileName);

    public override IEnumerator? OnOpen(Param? param)
    {
        Parameter = param ?? Parameter;
        rawImage.Enabled = false;
        Play().Forget();
        return null;
    }

    async Task Play()
    {
        var clip = await ServiceLocator<IContentLoader>.Instance.FindAsync<VideoClip>(GetFilePath());
        // The screen may have been left while the clip was loading; the movie must not start then.
        if (IsGone || isLeaving)
            return;
        if (clip is null)
        {
            Faults.Warn($"There is no movie at {GetFilePath()}.");
            OnEscape(null);
            return;
        }
        (videoPlayer.Clip, videoPlayer.Loop) = (clip, false);
        videoPlayer.Ended += OnPressSkip;
        videoPlayer.Prepare();
        await Wait.Until(() => videoPlayer.IsPrepared, DestroyToken);
        // Asked again, because preparing takes time as well.
        if (isLeaving)
            return;
        ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.None);
        (rawImage.Source, rawImage.Enabled) = (videoPlayer.Picture, true);
        mix.Change(true, MixTime);
        videoPlayer.Play();
    }

    /// <summary>What the skip button calls, and the end.</summary>
    public void OnPressSkip() => OnEscape(null);

    protected override bool TryLeave()
    {
        if (isLeaving)
            return false;
        // Set before OnComplete runs, so a callback that tries to leave again is refused.
        isLeaving = true;
        Parameter.OnComplete?.Invoke();
        mix.Change(false, MixTime);
        return true;
    }

    /// <summary>
    /// Gives the sound back if the screen is destroyed without TryLeave; after TryLeave, MovieMix
    /// ignores the call.
    /// </summary>
    protected override void OnDestroy() => mix.Change(false, MixTime);
}

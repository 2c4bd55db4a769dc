using Engine.Animation;

namespace Mewkin2.Timeline;

/// <summary>Covers the screen and uncovers it, each time for as long as the clip.</summary>
[Serializable]
public sealed class FadeTrack : TimelineTrack
{
    public override Type BindingType => typeof(TimelinePlayer);

    public override TrackMixer CreateMixer() => new FadeClip.Mixer();
}

[Serializable]
public sealed class FadeClip : TimelineClip
{
    /// <summary>It uncovers the screen.</summary>
    [field: Saved] public bool IsIn { get; set; }

    public sealed class Mixer : BeginningMixer<FadeClip>
    {
        protected override void Begin(FadeClip clip)
        {
            var player = Bound as TimelinePlayer;
            if (clip.IsIn)
                player?.PlayFadeIn(clip.Length);
            else
                player?.PlayFadeOut(clip.Length);
        }
    }
}

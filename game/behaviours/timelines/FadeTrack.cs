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

    public sealed class Mixer : TrackMixer
    {
        protected override void OnFrame(float from, float time)
        {
            foreach (var input in Inputs)
                if (input.Clip.Start > from && input.Clip.Start <= time && Bound is TimelinePlayer player)
                    Begin(player, (FadeClip)input.Clip);
        }

        static void Begin(TimelinePlayer player, FadeClip fade)
        {
            if (fade.IsIn)
                player.PlayFadeIn(fade.Length);
            else
                player.PlayFadeOut(fade.Length);
        }
    }
}

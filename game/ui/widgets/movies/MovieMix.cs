/*
 * Moves the sound mixer to its movie setting and back; isOn drops repeated requests, so callers
 * may ask for the end more than once.
 */
namespace Mewkin2;

/// <summary>The island falls silent while a movie is heard.</summary>
public sealed class MovieMix
{
    bool isOn;

    public void Change(bool isMovie, float seconds)
    {
        if (isOn == isMovie || !SoundManager.IsValid)
            return;
        isOn = isMovie;
        if (isMovie)
            SoundManager.I.MixerControl.TransitionTo(AudioMixerControl.MixerType.Movie, seconds);
        else
            SoundManager.I.MixerControl.TransitionToPrev(seconds);
    }
}

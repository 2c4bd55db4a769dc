/*
 * Adds one clip's 16-bit samples to a stereo block, at a gain and speed that may change while it
 * plays. Once a block, MixInto takes over a pending seek, works out the gains to reach, then lets
 * Pass skip an inaudible block or Mix fill it. Mix cuts the block into runs where the clip or its
 * unpacked samples end, and Copy or Stretch adds each run.
 */
using System.Runtime.CompilerServices;

namespace Engine.Sound;

/// <summary>
/// One playing clip. The main thread writes what is wanted, the audio thread reads it once a block and moves there
/// without a click.
/// </summary>
sealed class Voice(SoundClip clip, SoundGroup? group)
{
    const float Step = 1f / 32768f;

    // Written by the main thread.
    public volatile float Left, Right, Pitch = 1;
    public volatile bool Loop, Paused, Stopped;
    volatile int seek = -1;

    readonly SoundStream? stream = clip.OpenStream();

    // Written by the audio thread.
    double position;
    /// <summary>
    /// The gains reached when the last block ended, where the next ramp starts.
    /// </summary>
    float left, right;
    bool begun;
    volatile int heardUntil;
    volatile bool finished;

    public SoundClip Clip { get; } = clip;
    public bool Finished => finished;

    /// <summary>
    /// A jump not yet taken already counts as the place, so a value reads back as soon as it is
    /// set.
    /// </summary>
    public int Frame
    {
        get => seek >= 0 ? seek : heardUntil;
        set => seek = Math.Clamp(value, 0, Clip.Frames);
    }

    /// <summary>Called by the audio thread.</summary>
    public void End() => finished = true;

    /// <summary>Adds this voice to an interleaved stereo block.</summary>
    public void MixInto(Span<float> block)
    {
        if (seek is var wanted and >= 0)
        {
            position = wanted;
            // Set before the jump is cleared, or Frame would briefly tell the old place. The
            // exchange leaves a newer jump for the next block.
            heardUntil = wanted;
            Interlocked.CompareExchange(ref seek, -1, wanted);
        }
        var silent = Paused || Stopped;
        // A paused or stopped voice first ramps down to zero for one block, and rests from the
        // next.
        if (silent && left == 0 && right == 0)
        {
            finished = Stopped;
            return;
        }
        var gain = silent ? 0 : group?.Gain ?? 1;
        var (toLeft, toRight) = (Left * gain, Right * gain);
        // The first block heard starts at its full gain, so that the clip's attack isn't faded.
        if (!begun)
            (left, right, begun) = (toLeft, toRight, true);
        // Where samples were missing, the lower gain is kept: a fade out counts as done, and a
        // fade in from 0 starts over once they arrive.
        if ((left, right, toLeft, toRight) == default)
            Pass(block.Length / 2);
        else if (Mix(block, toLeft, toRight))
            (left, right) = (toLeft, toRight);
        else
            (left, right) = (Math.Min(left, toLeft), Math.Min(right, toRight));
        heardUntil = (int)position;
        finished |= Stopped;
    }

    /// <summary>Far away, or below a screen that is louder, it goes on unheard: nothing has to be unpacked.</summary>
    void Pass(int frames)
    {
        position += frames * Pitch;
        if (position <= Clip.Frames)
            return;
        // In a clip of 1000 frames, 900 and 480 more give 380.
        if (Loop && Clip.Frames > 0)
            position %= Clip.Frames;
        else
            finished = true;
    }

    /// <returns>Whether all was there already.</returns>
    bool Mix(Span<float> block, float toLeft, float toRight)
    {
        var frames = block.Length / 2;
        // From 0 to 1 over 480 frames, each frame adds 1/480, times Step.
        var gains = (
            Left: left * Step,
            Right: right * Step,
            StepLeft: (toLeft - left) * Step / frames,
            StepRight: (toRight - right) * Step / frames);
        for (var done = 0; done < frames;)
        {
            if (position >= Clip.Frames)
            {
                if (!Loop || Clip.Frames == 0)
                {
                    finished = true;
                    return true;
                }
                position -= Clip.Frames;
            }
            var first = 0;
            var samples = stream is null ? Clip.Samples : stream.Around((int)position, out first);
            // An empty span puts the end at or before the position, which then counts as not
            // unpacked.
            var end = Math.Min(first + samples.Length / Clip.Channels, Clip.Frames);
            // Not unpacked yet: wait for it in silence.
            if (position >= end)
                return false;
            // Rounded up, as the last step may pass the end: from 10 to 15 at pitch 2 it is 3
            // frames, read at 10, 12 and 14.
            var count = Math.Min(frames - done, (int)Math.Ceiling((end - position) / Pitch));
            var target = block.Slice(done * 2, count * 2);
            position -= first;
            if (Pitch == 1 && position == Math.Floor(position))
                Copy(target, samples[((int)position * Clip.Channels)..], ref gains);
            else
                Stretch(target, samples, ref gains);
            position += first;
            done += count;
        }
        return true;
    }

    // The audio thread can't wait until the runtime finds these loops worth its trouble.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Copy(Span<float> target, ReadOnlySpan<short> samples, ref (float Left, float Right, float StepLeft, float StepRight) gains)
    {
        var (gainLeft, gainRight, stepLeft, stepRight) = gains;
        // 0 for mono, so both sides read the same sample; 1 for stereo.
        var stereo = Clip.Channels - 1;
        var at = 0;
        for (var i = 0; i + 1 < target.Length; i += 2)
        {
            target[i] += samples[at] * gainLeft;
            target[i + 1] += samples[at + stereo] * gainRight;
            gainLeft += stepLeft;
            gainRight += stepRight;
            at += stereo + 1;
        }
        position += target.Length / 2;
        gains = (gainLeft, gainRight, stepLeft, stepRight);
    }

    /// <summary>
    /// Blends neighbouring frames in a straight line: 10.25 takes three quarters of frame 10 and
    /// one of frame 11.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Stretch(Span<float> target, ReadOnlySpan<short> samples, ref (float Left, float Right, float StepLeft, float StepRight) gains)
    {
        var (gainLeft, gainRight, stepLeft, stepRight) = gains;
        var stereo = Clip.Channels - 1;
        var last = samples.Length - Clip.Channels;
        // Only a looping clip held whole has its first frame follow its last; a streamed part
        // repeats its last frame instead.
        var wraps = Loop && stream is null;
        var (place, speed) = (position, (double)Pitch);
        for (var i = 0; i + 1 < target.Length; i += 2)
        {
            var frame = (int)place;
            var part = (float)(place - frame);
            var a = Math.Min(frame * (stereo + 1), last);
            var b = a < last ? a + stereo + 1 : wraps ? 0 : a;
            target[i] += (samples[a] + (samples[b] - samples[a]) * part) * gainLeft;
            target[i + 1] += (samples[a + stereo] + (samples[b + stereo] - samples[a + stereo]) * part) * gainRight;
            gainLeft += stepLeft;
            gainRight += stepRight;
            place += speed;
        }
        position = place;
        gains = (gainLeft, gainRight, stepLeft, stepRight);
    }
}

using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>A short sound put together from notes, glides, puffs of air and small voices, each at its moment in seconds.</summary>
sealed class Cue
{
    /// <summary>Rounds of what sounds again and again.</summary>
    const int Rounds = 6;

    static readonly Shaken Drum = new();

    float[] sound = [];
    bool isMelodic, isLoop;

    /// <summary>How far one play may differ from the next in pitch: knocks and breath more than notes.</summary>
    public float Variation => isLoop ? 0 : isMelodic ? 0.01f : 0.05f;

    /// <summary>Notes one after the other, so far apart.</summary>
    public Cue Notes(Instrument instrument, string notes, double apart, double at = 0, double strength = 0.7, double length = 0.3)
    {
        isMelodic |= instrument is not Struck { IsWooden: true };
        foreach (var note in notes.Split(' '))
        {
            if (note != "-")
                Play(instrument, Pitch.Note(note), at, strength, length);
            at += apart;
        }
        return this;
    }

    public Cue Hit(int shaken, double at = 0, double strength = 0.6) => Play(Drum, shaken, at, strength, 0.1);

    Cue Play(Instrument instrument, int tone, double at, double strength, double length)
    {
        var samples = instrument.Play(instrument.Choose(tone, length, strength));
        var rest = Instrument.Rest(strength);
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= rest;
        return Mix(samples, at);
    }

    /// <summary>A round tone that slides from one pitch to another: bubbles, drops and little springs.</summary>
    public Cue Glide(double from, double to, double seconds, double at = 0, double strength = 0.6, double wobble = 0)
    {
        var samples = new float[(int)(seconds * SoundClip.Rate)];
        var phase = 0.0;
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / samples.Length;
            var pitch = from * Math.Pow(to / from, t) * (1 + wobble * Math.Sin(Math.Tau * 18 * t * seconds));
            phase += Math.Tau * pitch / SoundClip.Rate;
            var level = Math.Min(1, t * seconds / 0.004) * Math.Pow(1 - t, 1.5);
            samples[i] = (float)((Math.Sin(phase) + 0.15 * Math.Sin(phase * 2)) * level * strength);
        }
        return Mix(samples, at);
    }

    /// <summary>Air that swells and passes: wind, a cloud, a page.</summary>
    public Cue Puff(double from, double to, double seconds, double at = 0, double strength = 0.5, double peak = 0.4)
    {
        var samples = new float[(int)(seconds * SoundClip.Rate)];
        var random = new Random(samples.Length);
        var air = new Formant(from, from * 0.7);
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / samples.Length;
            if (i % 32 == 0)
                air.Tune(from * Math.Pow(to / from, t), from * 0.7);
            var level = t < peak ? Math.Pow(t / peak, 1.5) : Math.Pow((1 - t) / (1 - peak), 2);
            samples[i] = (float)(air.Pass(random.NextSingle() * 2 - 1) * level * strength * 3);
        }
        return Mix(samples, at);
    }

    /// <summary>
    /// A cat's voice: a buzzing throat behind a mouth that opens and closes. The melody is in hertz, the mouth from 0
    /// (m) over 0.5 (ya) to 1 (o).
    /// </summary>
    public Cue Mew(double seconds, double[] melody, double[] mouth, double at = 0, double strength = 0.7)
    {
        var samples = new float[(int)(seconds * SoundClip.Rate)];
        var (low, high, nose) = (new Formant(500, 120), new Formant(1800, 260), new Formant(3200, 500));
        var random = new Random(samples.Length);
        var phase = 0.0;
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / samples.Length;
            var open = Along(mouth, t);
            if (i % 32 == 0)
            {
                low.Tune(420 + 620 * Math.Sin(open * Math.PI), 130);
                high.Tune(2500 - 1300 * open, 280);
            }
            phase = (phase + Along(melody, t) * (1 + 0.012 * Math.Sin(Math.Tau * 7 * t * seconds)) / SoundClip.Rate) % 1;
            var throat = (float)(Math.Exp(-phase * 9) * 2 - 0.22 + (random.NextDouble() - 0.5) * 0.06);
            var voice = low.Pass(throat) + high.Pass(throat) * 0.55f + nose.Pass(throat) * 0.18f;
            var level = Math.Min(1, t / 0.12) * Math.Min(1, (1 - t) / 0.35)
                * (0.35 + 0.65 * Math.Sin(Math.Clamp(open, 0.05, 0.95) * Math.PI));
            samples[i] = (float)(voice * level * strength * 2);
        }
        return Mix(samples, at);
    }

    static double Along(double[] points, double t)
    {
        var at = Math.Min(t * (points.Length - 1), points.Length - 1.001);
        var part = at - Math.Floor(at);
        part = part * part * (3 - 2 * part);
        return points[(int)at] + (points[(int)at + 1] - points[(int)at]) * part;
    }

    /// <summary>Makes a loop of it: several rounds, so many seconds each, of which none is quite like another.</summary>
    public Cue Until(double seconds)
    {
        var (round, length) = (sound, (int)(seconds * SoundClip.Rate));
        var random = new Random(length);
        (sound, isLoop) = (new float[length * Rounds], true);
        for (var start = 0; start < sound.Length; start += length)
        {
            var (pitch, strength, late) = (0.96 + 0.08 * random.NextDouble(), 0.7f + 0.3f * random.NextSingle(), random.Next(length / 16));
            for (var i = 0; i * pitch < round.Length - 1; i++)
            {
                var at = i * pitch;
                var (left, part) = ((int)at, (float)(at - (int)at));
                // The last one rings on into the first.
                sound[(start + late + i) % sound.Length] += (round[left] + (round[left + 1] - round[left]) * part) * strength;
            }
        }
        return this;
    }

    Cue Mix(float[] samples, double at)
    {
        var start = (int)(at * SoundClip.Rate);
        if (sound.Length < start + samples.Length)
            Array.Resize(ref sound, start + samples.Length);
        for (var i = 0; i < samples.Length; i++)
            sound[start + i] += samples[i];
        return this;
    }

    /// <param name="level">How loud, from 0 to 1.</param>
    /// <param name="room">How much of a small room is around it.</param>
    public SoundClip Render(double level = 0.4, double room = 0.1)
    {
        if (room <= 0)
            return Finish.Mono(sound, level, isLoop);
        if (!isLoop)
            Array.Resize(ref sound, sound.Length + SoundClip.Rate / 2);
        var (left, right) = (new float[sound.Length], new float[sound.Length]);
        Room.Add(left, right, [.. sound.Select(s => s * (float)room)], isLoop);
        for (var i = 0; i < sound.Length; i++)
            sound[i] += (left[i] + right[i]) * 0.5f;
        return Finish.Mono(sound, level, isLoop);
    }
}

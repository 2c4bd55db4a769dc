using System.Globalization;
using System.Runtime.InteropServices;
using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>
/// A short piece written as text. Notes: "c5" lasts a beat, "c5/2" half of one, "c5*3" three; "-" is a rest; "|" ends a
/// bar and is checked. Chords stand a bar each, or share it: "C | Am F".
/// </summary>
sealed class Score(double tempo, int beats = 4, double swing = 0)
{
    /// <summary>Seconds by which a hand may be late, on average, and the part by which its strength varies.</summary>
    const double Late = 0.009, Uneven = 0.14;

    const int Takes = 3;

    readonly record struct Note(Instrument Instrument, double Tone, double Beat, double Beats, double Strength, double Pan);

    /// <summary>What becomes of a note: how many seconds it is late, and how loud its take is to be.</summary>
    readonly record struct Played(Note Note, Instrument.Take Take, double Late, float Level);

    readonly List<Note> notes = [];

    public double Beats { get; private set; }

    /// <summary>The room in which it is played.</summary>
    public float Echo { get; init; } = Room.Small;

    /// <summary>A melody from the beginning, or from a bar on.</summary>
    public Score Play(Instrument instrument, string melody, double strength = 0.7, double pan = 0, int shift = 0, int bar = 0)
    {
        var beat = (double)bar * beats;
        var barStart = beat;
        var words = melody.Replace("|", " | ").Split((char[])[' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < words.Length; i++)
        {
            var word = words[i];
            if (word == "|")
            {
                if (Math.Abs(beat - barStart - beats) > 0.01)
                    throw new FormatException(
                        $"bar {Math.Round(barStart / beats) + 1} has {beat - barStart} beats: …{word} in {melody.Trim()}");
                barStart = beat;
                continue;
            }
            var split = word.IndexOfAny(['*', '/']);
            var length = split < 0 ? 1 : double.Parse(word[(split + 1)..], CultureInfo.InvariantCulture);
            if (split >= 0 && word[split] == '/')
                length = 1 / length;
            var name = split < 0 ? word : word[..split];
            if (name != "-")
                Add(
                    instrument, Pitch.Note(name) + shift, beat, length * (IsRest(words, i + 1) ? 0.7 : 0.95),
                    strength * Accent(beat) * Breath(beat), pan);
            beat += length;
        }
        Beats = Math.Max(Beats, Math.Ceiling(beat / beats - 0.01) * beats);
        return this;
    }

    static bool IsRest(string[] words, int next)
        => next < words.Length && (words[next] == "|" ? next + 1 < words.Length && words[next + 1][0] == '-' : words[next][0] == '-');

    /// <summary>A phrase of four bars grows towards its middle.</summary>
    double Breath(double beat) => 0.95 + 0.1 * Math.Sin(Math.PI * (beat / beats % 4) / 4);

    /// <summary>Chords in eighths: D and U strum down and up, x mutes, anything else lets it ring until the next chord.</summary>
    public Score Strum(
        Instrument instrument, string chords, string pattern, int lowest, double strength = 0.5, double pan = 0, int shift = 0)
    {
        EachChord(chords, (chord, start, length) =>
        {
            var tones = Pitch.Chord(chord, lowest - shift);
            // Together the strings are as loud as one.
            var each = strength / Math.Sqrt(tones.Length);
            for (var e = 0; e < length * 2; e++)
            {
                var stroke = pattern[(int)(start * 2 % (beats * 2) + e) % pattern.Length];
                if (stroke is not ('D' or 'U' or 'x'))
                    continue;
                for (var s = 0; s < tones.Length; s++)
                    Add(
                        instrument, tones[stroke == 'U' ? tones.Length - 1 - s : s] + shift, start + e / 2.0 + s * 0.018,
                        stroke == 'x' ? 0.08 : Math.Min(1.2, length - e / 2.0),
                        each * (stroke == 'D' ? 1 : 0.7) * (s == 0 ? 1 : 0.85), pan);
            }
        });
        return this;
    }

    /// <summary>The chords' notes one after the other; digits choose them from the lowest, in eighths, from a bar on.</summary>
    public Score Pick(
        Instrument instrument, string chords, string pattern, int lowest, double strength = 0.5, double pan = 0, int shift = 0,
        int bar = 0)
    {
        EachChord(chords, (chord, start, length) =>
        {
            var tones = Pitch.Chord(chord, lowest - shift);
            for (var e = 0; e < length * 2; e++)
                if (pattern[(int)(start * 2 % (beats * 2) + e) % pattern.Length] is >= '0' and <= '9' and var digit)
                    Add(
                        instrument, shift + tones[(digit - '0') % tones.Length] + (digit - '0') / tones.Length * 12,
                        bar * beats + start + e / 2.0, Math.Min(1.4, length - e / 2.0), strength * (e == 0 ? 1 : 0.8), pan);
        });
        return this;
    }

    public Score Hold(Instrument instrument, string chords, int lowest, double strength = 0.3, double pan = 0, int shift = 0)
    {
        EachChord(chords, (chord, start, length) =>
        {
            foreach (var tone in Pitch.Chord(chord, lowest - shift))
                Add(instrument, tone + shift, start, length * 0.98, strength, pan);
        });
        return this;
    }

    /// <summary>The bass: r plays the chord's root, f the fifth above it, o the octave, in eighths.</summary>
    public Score Walk(Instrument instrument, string chords, string pattern, int lowest = 40, double strength = 0.7, int shift = 0)
    {
        EachChord(chords, (chord, start, length) =>
        {
            var root = Pitch.Root(chord, lowest - shift);
            for (var e = 0; e < length * 2; e++)
                if ("rfo".IndexOf(pattern[(int)(start * 2 % (beats * 2) + e) % pattern.Length]) is >= 0 and var part)
                    Add(
                        instrument, root + shift + (part == 0 ? 0 : part == 1 ? 7 : 12), start + e / 2.0,
                        Math.Min(0.9, length - e / 2.0), strength, 0);
        });
        return this;
    }

    /// <summary>One sound in sixteenths, bar for bar until the piece ends: X loud, x soft.</summary>
    public Score Beat(Instrument instrument, int sound, string pattern, double strength = 0.5, double pan = 0)
    {
        for (var s = 0; s < Beats * 4; s++)
            if (char.ToLowerInvariant(pattern[s % pattern.Length]) == 'x')
                Add(instrument, sound, s / 4.0, 0.2, strength * (pattern[s % pattern.Length] == 'X' ? 1 : 0.55), pan);
        return this;
    }

    /// <summary>The second from which the last notes only ring out, if the piece ends with a rest worth the name.</summary>
    public double RestFrom
        => notes.Max(static note => note.Beat + note.Beats) is var last && Beats - last > 3 * beats ? last * 60 / tempo : 0;

    /// <summary>An empty part at the same pace.</summary>
    public Score Again() => new(tempo, beats, swing);

    /// <summary>Nobody plays, and the last notes ring out.</summary>
    public Score Rest(int bars)
    {
        Beats += bars * beats;
        return this;
    }

    /// <summary>Goes on with another part, at this one's pace.</summary>
    public Score Then(Score next)
    {
        foreach (var note in next.notes)
            notes.Add(note with { Beat = note.Beat + Beats });
        Beats += next.Beats;
        return this;
    }

    void EachChord(string chords, Action<string, double, double> play)
    {
        var bar = 0;
        foreach (var names in chords.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var inBar = names.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < inBar.Length; i++)
                play(inBar[i], (bar + (double)i / inBar.Length) * beats, (double)beats / inBar.Length);
            bar++;
        }
        Beats = Math.Max(Beats, bar * beats);
    }

    double Accent(double beat) => beat % beats < 0.01 ? 1.08 : beat % 1 < 0.01 ? 1 : 0.9;

    void Add(Instrument instrument, double tone, double beat, double length, double strength, double pan)
    {
        // The second half of each beat comes a little late.
        var half = beat * 2 % 2;
        if (half is >= 0.95 and < 1.5)
            beat += swing / 2;
        notes.Add(new Note(instrument, tone, beat, length, Math.Min(1, strength), pan));
    }

    /// <summary>The finished piece. A loop's last notes ring on into its beginning.</summary>
    public SoundClip Render(bool loops, double level = 0.5)
    {
        var beat = 60 / tempo * SoundClip.Rate;
        var length = (int)(Beats * beat) + (loops ? 0 : SoundClip.Rate * 2);
        var (left, right, send) = (new float[length], new float[length], new float[length]);
        var hand = new Random(notes.Count);
        var played = notes.ConvertAll(note => Interpret(note, hand));
        // What sounds alike is played once, and nothing is kept: long pieces have thousands of notes.
        foreach (var alike in played.GroupBy(static one => (one.Note.Instrument, one.Take)))
        {
            var samples = alike.Key.Instrument.Play(alike.Key.Take);
            foreach (var one in alike)
                Lay(samples, one);
        }
        Room.Add(left, right, send, loops, Echo);
        return Finish.Stereo(left, right, level);

        void Lay(float[] samples, Played one)
        {
            var pan = (one.Note.Pan + 1) * Math.PI / 4;
            var (toLeft, toRight) = (one.Level * (float)Math.Cos(pan), one.Level * (float)Math.Sin(pan));
            var at = (int)(one.Note.Beat * beat + one.Late * SoundClip.Rate);
            for (var done = 0; done < samples.Length && (at < length || loops);)
            {
                at %= length;
                var part = samples.AsSpan(done, Math.Min(samples.Length - done, length - at));
                Mix(part, toLeft, left.AsSpan(at));
                Mix(part, toRight, right.AsSpan(at));
                Mix(part, one.Level * one.Note.Instrument.Room, send.AsSpan(at));
                (at, done) = (at + part.Length, done + part.Length);
            }
        }
    }

    /// <summary>A hand is never quite on the beat, nor twice as strong.</summary>
    Played Interpret(Note note, Random hand)
    {
        var late = (hand.NextDouble() + hand.NextDouble()) * Late * note.Instrument.Looseness;
        var strength = Math.Min(1, note.Strength * (1 - Uneven + 2 * Uneven * hand.NextDouble()));
        return new Played(
            note, note.Instrument.Choose(note.Tone, note.Beats * 60 / tempo, strength, hand.Next(Takes)), late,
            Instrument.Rest(strength));
    }

    static void Mix(ReadOnlySpan<float> sound, float level, Span<float> into)
    {
        var wide = MemoryMarshal.Cast<float, Vector<float>>(sound);
        var target = MemoryMarshal.Cast<float, Vector<float>>(into);
        for (var i = 0; i < wide.Length; i++)
            target[i] += wide[i] * level;
        for (var i = wide.Length * Vector<float>.Count; i < sound.Length; i++)
            into[i] += sound[i] * level;
    }
}

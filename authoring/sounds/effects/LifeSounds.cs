/*
 * Declares the recipes for the sounds of island life, from paws and cats to bells, water and fire.
 * Declare joins an id to a function that builds a Cue, with a level and a reach, and its local Add
 * passes them to Effects.Declare. Short recipes are lambdas there; longer ones have methods below,
 * which lay many small sounds along a timeline. Where chance is needed, the method makes its own
 * Random with a fixed seed, so recipes share no changing state.
 */
using System.Runtime.CompilerServices;
using static Authoring.Sounds.Effects;

namespace Authoring.Sounds;

/// <summary>What the islanders do, and what they do it with. All of it comes from where it happens, and not from far.</summary>
sealed class LifeSounds : IContent
{
    /// <summary>
    /// Ids must stay distinct, since a sound's path is made from its id. Offsets 22 to 24 and 45 to
    /// 47 are taken too, by the two arrays below.
    /// </summary>
    const uint First = 92_000_000;
    const float Near = 13, Far = 22;

    // Paws at work and at play.
    public const uint Paws = First + 1,
        Hammer = First + 2,
        Saw = First + 3,
        Chop = First + 4,
        Knit = First + 5,
        March = First + 6,
        Claws = First + 7,
        Nibble = First + 8;

    // Cats.
    public const uint Snore = First + 20, Purr = First + 21;

    /// <summary>Nobody sneezes twice in the same way.</summary>
    public const string Sneezes = "sound/set/sneezes";

    static readonly uint[] sneezes = [First + 22, First + 23, First + 24];

    // Things that are played with.
    public const uint Drum = First + 40,
        Piano = First + 41,
        WrongNote = First + 42,
        Waltz = First + 43,
        Ragtime = First + 44,
        Chimes = First + 48,
        Squeak = First + 49,
        Splash = First + 50,
        Cheers = First + 51,
        Leaves = First + 52,
        Song = First + 53;
    public const uint Top = First + 54, Shutter = First + 55, Rocket = First + 56, Whistle = First + 57, GreatBell = First + 58;

    /// <summary>From the lowest to the highest.</summary>
    public static readonly uint[] ThreeBells = [First + 45, First + 46, First + 47];

    // Things that sound by themselves.
    public const uint Fountain = First + 60, Fire = First + 61, MailCart = First + 62, MilkCart = First + 63, Oven = First + 64;

    // Things inside houses that somebody touches.
    public const uint Sack = First + 70, Clink = First + 71, Rattle = First + 72, Rustle = First + 73, Plop = First + 74;

    public void Declare(ContentList list)
    {
        Add(Paws, () => new Cue().Hit(Shaken.Clap, 0, 0.5), 0.2);
        Add(Hammer, () => new Cue().Notes(Wood, "c5", 0, strength: 0.9).Puff(900, 500, 0.06, 0, 0.4).Hit(Shaken.Thump, 0, 0.1), 0.26);
        Add(Saw, () => new Cue().Puff(900, 1700, 0.32, 0, 0.4).Puff(1700, 1100, 0.28, 0.36, 0.3), 0.18);
        Add(Chop, () => new Cue().Notes(Wood, "a4 e5", 0.008, strength: 0.5), 0.18);
        Add(Knit, () => new Cue().Notes(Wood, "g6 e6", 0.09, strength: 0.3), 0.1);
        Add(
            March,
            () => new Cue().Puff(700, 420, 0.08, 0, 0.4, 0.1).Hit(Shaken.Thump, 0, 0.05).Puff(620, 400, 0.08, 0.45, 0.35, 0.1),
            0.16);
        Add(
            Claws,
            () => new Cue().Puff(2200, 900, 0.16, 0, 0.5, 0.1).Puff(2000, 800, 0.14, 0.3, 0.4, 0.1).Puff(2300, 900, 0.16, 0.6, 0.5, 0.1),
            0.2);
        Add(
            Nibble,
            () => new Cue().Puff(1800, 2600, 0.05, 0, 0.5).Puff(1600, 2400, 0.05, 0.13, 0.4).Puff(1900, 2500, 0.05, 0.26, 0.3),
            0.18);

        Add(
            Snore,
            () => new Cue().Puff(150, 260, 1.1, 0, 0.9, 0.7).Glide(90, 130, 0.9, 0.15, 0.25, 0.05).Puff(700, 420, 0.9, 1.3, 0.3, 0.2),
            0.16);
        Add(Purr, Purring, 0.16);
        for (var i = 0; i < sneezes.Length; i++)
        {
            // The factors are 0.82, 1 and 1.18, so 480 becomes about 394, 480 and 566. The recipe
            // uses this copy, new in each round, because i is shared by all rounds and stands at 3
            // after the loop.
            var pitch = 1 + (i - 1) * 0.18;
            Add(
                sneezes[i],
                () => new Cue().Mew(0.16, [480 * pitch, 760 * pitch], [0.4, 0.6], 0, 0.5).Puff(2600, 1300, 0.26, 0.12, 0.8, 0.08),
                0.3);
        }
        // The set looks up its members by the paths of their ids, so the loop above has to declare
        // each id that the array holds.
        list.Add(
            Sneezes,
            static () => new SESet([.. sneezes.Select(static id => ContentBuild.Get<AudioData>(PathOf(id)))]) { Name = "sneezes" });

        Add(Drum, () => new Cue().Hit(Shaken.Thump, 0, 0.4)
            .Glide(620, 380, 0.2, 0, 0.5)
            .Puff(900, 500, 0.12, 0, 0.6, 0.05)
            .Glide(120, 62, 0.4, 0, 0.2), 0.4, Far);
        // Both voices last equally long: 32 places of 0.21 and 16 of 0.42 make 6.72 seconds each.
        // Dashes count as places, so a change to one voice must keep its count.
        Add(Piano, () => new Cue().Notes(
            Box, "e4 - g4 - c5 - g4 - e4 - g4 - c5 e5 d5 c5 a4 - c5 - f4 - a4 - g4 - b4 - c5 - - -", 0.21, 0, 0.6,
            0.5).Notes(Marimba, "c4 - - - g3 - - - f3 - - - g3 - c4 -", 0.42, 0, 0.35), 0.3, Far);
        Add(
            WrongNote,
            () => new Cue().Notes(Box, "f#5", 0, 0, 0.8).Notes(Box, "g5", 0, 0.02, 0.8).Notes(Box, "c5", 0, 0.04, 0.6), 0.3, Far);
        Add(Waltz, () => new Cue().Notes(Flute, "g4 - - e5 - - d5 - c5 a4 - - f4 - a4 c5 - - b4 - a4 g4 - -", 0.24, 0, 0.4, 0.4)
            .Notes(Ukulele, "c4 g4 g4 c4 g4 g4 f4 a4 a4 f4 a4 a4 f4 a4 a4 d4 a4 a4 g3 f4 f4 c4 g4 g4", 0.24, 0, 0.35), 0.28, Far);
        Add(Ragtime, () => new Cue().Notes(
            Flute, "c5 e5 - c5 e5 - g5 - a5 g5 - e5 c5 - d5 - e5 c5 - a4 c5 - g4 - a4 b4 c5 - c5 - - -", 0.16, 0, 0.4,
            0.25).Notes(Ukulele, "c4 g4 e4 g4 f4 a4 c4 g4 a3 e4 d4 a4 g3 f4 c4 g4", 0.32, 0, 0.35), 0.28, Far);
        // Zip pairs by position and stops at the shorter list: a fourth bell without a fourth note
        // would stay undeclared.
        foreach (var (bell, note) in ThreeBells.Zip((string[])["c5", "e5", "g5"]))
            Add(bell, () => new Cue().Notes(Bells, note, 0, 0, 0.8, 1).Notes(Box, note, 0, 0, 0.3, 1), 0.36, Far, room: 0.3);
        Add(Chimes, () => new Cue().Notes(Bells, "c5 e5 g5 e5 c5 g5 - e5 g5 c6 - c6", 0.2, 0, 0.7, 0.8)
            .Notes(Harp, "c4 - - g4 - - c4 - - g4 c4", 0.2, 0, 0.35, 0.8), 0.38, Far, room: 0.3);
        Add(Squeak, () => new Cue().Glide(700, 1150, 0.09, 0, 0.5).Glide(1000, 640, 0.1, 0.12, 0.35), 0.16);
        Add(
            Splash,
            () => new Cue().Puff(900, 2600, 0.3, 0, 0.6, 0.1).Glide(520, 980, 0.09, 0.12, 0.4).Glide(700, 1250, 0.07, 0.24, 0.3),
            0.24);
        Add(Leaves, () => new Cue().Puff(1500, 3400, 0.16, 0, 0.6, 0.04)
            .Puff(2600, 3800, 0.3, 0.1, 0.5, 0.1)
            .Puff(3200, 2000, 0.5, 0.3, 0.4, 0.2)
            .Puff(2800, 3400, 0.12, 0.74, 0.2, 0.05), 0.26);
        Add(Top, () => new Cue().Glide(520, 540, 1, 0, 0.3).Glide(540, 520, 1, 0.5, 0.3).Puff(1500, 1700, 1.5, 0, 0.1, 0.5), 0.1);
        Add(Shutter, () => new Cue().Puff(3000, 2000, 0.03, 0, 0.7).Puff(2200, 3200, 0.05, 0.08, 0.5), 0.22);
        Add(
            Rocket,
            () => new Cue().Puff(400, 1800, 1.4, 0, 0.6, 0.3).Glide(400, 1300, 1.3, 0.1, 0.25).Glide(1200, 420, 1.1, 2.2, 0.2),
            0.28, Far);
        Add(Whistle, () => new Cue().Notes(Flute, "e5 - e5", 0.18, 0, 0.5, 0.4).Notes(Flute, "g5 - g5", 0.18, 0, 0.4, 0.4)
            .Puff(2400, 1600, 0.8, 0, 0.15, 0.2), 0.26, Far);
        Add(Song, Singing, 0.26);
        Add(GreatBell, Rolling, 0.36, 45, room: 0.35);
        Add(Cheers, () => new Cue().Notes(Bells, "e6 g6", 0.02, 0, 0.5, 0.4), 0.2);

        Add(Fountain, Bubbling, 0.16);
        Add(Fire, Crackling, 0.18);
        Add(MailCart, () => Rattling("g5 e5"), 0.2);
        Add(MilkCart, () => Rattling("c6 e6 g6 e6"), 0.2);
        Add(Oven, () => new Cue().Notes(Bells, "g5 c6", 0.12, 0, 0.6, 0.5), 0.26);

        Add(
            Sack,
            () => new Cue().Hit(Shaken.Thump, 0, 0.25).Puff(520, 260, 0.14, 0, 0.5, 0.05).Puff(1500, 700, 0.34, 0.14, 0.4, 0.15),
            0.3);
        Add(Clink, () => new Cue().Notes(Bells, "e6 g6 - e6", 0.07, 0, 0.5, 0.4), 0.26);
        Add(Rattle, () => new Cue().Notes(Wood, "g4 d5 a4 e5", 0.06, 0, 0.7), 0.3);
        Add(Rustle, () => new Cue().Puff(1700, 3000, 0.12, 0, 0.5, 0.04).Puff(2500, 1600, 0.2, 0.12, 0.4, 0.08), 0.26);
        Add(Plop, () => new Cue().Glide(360, 820, 0.09, 0, 0.6).Glide(420, 980, 0.07, 0.16, 0.4).Puff(900, 1900, 0.12, 0.02, 0.25), 0.28);

        // The compiler fills in line where Add is called; passing it on lets the declaration carry
        // the recipe's line and not this one. Without a reach of its own a sound gets Near, while
        // the great bell asks for 45, more than twice Far.
        void Add(uint id, Func<Cue> make, double level, float reach = Near, double room = 0, [CallerLineNumber] int line = 0)
            => Effects.Declare(list, id, make, level, room, reach: reach, line: line);
    }

    /// <summary>
    /// Built once and used again by each recipe. A ring of 1.1 instead of the usual 0.5 gives about
    /// 1.02 seconds at 523 Hz; six times that is beyond Struck's limit, so the buffer is 5 seconds
    /// long.
    /// </summary>
    static readonly Instrument Ukulele = Plucked.Ukulele(), GreatOne = Struck.Glockenspiel(1.1);

    /// <summary>More heart than pitch.</summary>
    static Cue Singing()
    {
        var cue = new Cue();
        // Each note slides from 3 percent below its pitch to 1 percent above it: 523 goes from 507
        // to 528. The last begins at 3.2 and lasts 0.8, so the song ends at 4 seconds.
        foreach (var (at, pitch, length) in ((double, double, double)[])[
            (0, 523, 0.36), (0.4, 523, 0.3), (0.8, 659, 0.36), (1.2, 784, 0.62), (2, 698, 0.3), (2.4, 659, 0.36),
            (2.8, 587, 0.3), (3.2, 523, 0.8),
        ])
            cue.Mew(length, [pitch * 0.97, pitch, pitch * 1.01], [0.2, 0.6, 0.4], at, 0.5);
        return cue;
    }

    /// <summary>It swings, and what is inside rolls to and fro until it lies still.</summary>
    static Cue Rolling()
    {
        var cue = new Cue();
        // Gaps shrink from 0.42 to 0.11 as the first swing dies down, and the strike at 1.5 starts
        // a second, weaker run. One strength leads all three instruments: 0.8 gives the box 0.24
        // and the wood 0.16.
        foreach (var (at, strength) in ((double, double)[])[
            (0, 0.8), (0.42, 0.3), (0.6, 0.35), (0.74, 0.3), (0.85, 0.22), (1.5, 0.5), (1.86, 0.2), (2, 0.22), (2.1, 0.14),
        ])
            cue.Notes(GreatOne, "c5", 0, at, strength).Notes(Box, "g5", 0, at, 0.3 * strength, 1).Notes(Wood, "g5", 0, at, 0.2 * strength);
        return cue;
    }

    /// <summary>
    /// Each breath is 26 puffs, 0.04 apart and 0.036 long, so a tiny gap keeps them a flutter. The
    /// first breath ends at 1.036 and the second waits until 1.16. Dividing by 27 keeps the sine
    /// above zero at both ends: the strength swells from about 0.25 to almost 0.6 and sinks back.
    /// </summary>
    static Cue Purring()
    {
        var cue = new Cue();
        // Out, and in again a little lower.
        foreach (var (start, pitch) in ((double, double)[])[(0, 330), (1.16, 280)])
            for (var i = 0; i < 26; i++)
                cue.Puff(pitch, pitch * 0.73, 0.036, start + i * 0.04, 0.2 + 0.4 * Math.Sin(Math.PI * (i + 1) / 27));
        return cue;
    }

    /// <summary>As long as the effect beside it, so that it begins again when that does.</summary>
    public const double Round = 4;

    static Cue Bubbling()
    {
        // The fixed seed gives the same drops each time. Every draw moves the sequence on, so
        // adding or reordering one changes all that come after it.
        var (cue, chance) = (new Cue(), new Random(101009));
        // Drops start before 3.9 and last 0.06, so they end within Round. They may rise or fall:
        // 1199 can be drawn with 900.
        for (var i = 0; i < 46; i++)
            cue.Glide(
                500 + chance.Next(700), 900 + chance.Next(900), 0.06, chance.NextDouble() * (Round - 0.1),
                0.12 + 0.16 * chance.NextDouble());
        // The second half mirrors the first, 1500 to 1900 and back, so that the end meets the
        // beginning when the sound repeats. It starts 0.1 early to cover the seam.
        return cue.Puff(1500, 1900, Round / 2, 0, 0.16, 0.5).Puff(1900, 1500, Round / 2, Round / 2 - 0.1, 0.16, 0.5);
    }

    static Cue Crackling()
    {
        var (cue, chance) = (new Cue(), new Random(9001));
        for (var i = 0; i < 26; i++)
            cue.Puff(
                1400 + chance.Next(2200), 700, 0.02 + 0.03 * chance.NextDouble(), chance.NextDouble() * (Round - 0.1),
                0.3 + 0.5 * chance.NextDouble(), 0.1);
        // A low bed lies under the whole round, so that the pauses between crackles are not empty.
        return cue.Puff(260, 340, Round, 0, 0.2, 0.5);
    }

    /// <summary>Wheels on stones, and a bell that can't keep still.</summary>
    static Cue Rattling(string bell)
    {
        // The length of the bell's text is the seed: 5 for the mail cart, 11 for the milk cart, so
        // their wheels jolt differently. Texts of equal length would share their jolts.
        var (cue, chance) = (new Cue(), new Random(bell.Length));
        for (var i = 0; i < 16; i++)
            cue.Hit(Shaken.Thump, i * 0.22 + chance.NextDouble() * 0.03, 0.08 + 0.08 * chance.NextDouble());
        return cue.Notes(Bells, bell, 0.16, 1.1, 0.2, 0.5).Until(3.6);
    }
}

using Mewkin2;

namespace Authoring.Sounds;

/// <summary>What the island answers when it is touched: wood for buttons, rising notes for rewards, and small voices.</summary>
sealed class Effects : IContent
{
    static readonly Instrument Wood = Struck.WoodBlock(), Marimba = Struck.Marimba(), Bells = Struck.Glockenspiel(), Box = Struck.MusicBox(), Harp = Plucked.Harp(), Flute = Blown.Recorder();

    public void Declare(ContentList list)
    {
        // Buttons.
        Add(list, 1, () => new Cue().Notes(Wood, "e5", 0, strength: 0.5), 0.26);
        Add(list, 13, () => new Cue().Notes(Wood, "g5", 0).Notes(Marimba, "g5", 0, 0.01, 0.35), 0.32);
        Add(list, 9, () => new Cue().Notes(Wood, "g5 c6", 0.06).Notes(Marimba, "c5 g5", 0.06, 0, 0.4), 0.36);
        Add(list, 2, () => new Cue().Notes(Wood, "d5 a4", 0.06), 0.3);
        Add(list, 3, () => new Cue().Notes(Marimba, "e4 eb4", 0.1, 0, 0.5), 0.34);
        Add(list, 4, () => new Cue().Notes(Wood, "b5", 0).Puff(1800, 2600, 0.07, 0, 0.12), 0.28);
        Add(list, 12, () => new Cue().Notes(Wood, "a5", 0, strength: 0.4), 0.24);
        Add(list, 14, () => new Cue().Notes(Wood, "c6", 0, strength: 0.5), 0.26);
        Add(list, 15, () => new Cue().Notes(Wood, "e6", 0, strength: 0.3), 0.16);
        Add(list, 17, () => new Cue().Glide(700, 980, 0.06, 0, 0.4), 0.24);
        Add(list, 22, () => new Cue().Notes(Marimba, "c5 e5 g5 c6", 0.07).Notes(Bells, "e6 g6", 0.09, 0.26, 0.35), 0.45, 0.3);

        // Windows and messages.
        Add(list, 6, () => new Cue().Glide(380, 760, 0.09).Notes(Marimba, "g5", 0, 0.05, 0.3), 0.32);
        Add(list, 20, () => new Cue().Puff(500, 1400, 0.16, 0, 0.25).Notes(Marimba, "c5 g5", 0.07, 0.04, 0.4), 0.34);
        Add(list, 21, () => new Cue().Notes(Box, "e5 g5", 0.09, 0, 0.4), 0.32, 0.2);
        Add(list, 20000, () => new Cue().Glide(300, 620, 0.08).Notes(Box, "c6", 0, 0.06, 0.35), 0.34, 0.2);
        Add(list, 14001, () => new Cue().Puff(260, 700, 0.75, 0, 0.5).Puff(420, 1100, 0.6, 0.1, 0.3), 0.36, 0.2);
        Add(list, 27, () => new Cue().Puff(1500, 2400, 0.14, 0, 0.3), 0.24);

        // Things that one gets.
        Add(list, 5, () => new Cue().Notes(Marimba, "c5 e5 g5", 0.09).Notes(Bells, "c6", 0, 0.27, 0.4), 0.45, 0.3);
        Add(list, 7, () => new Cue().Notes(Bells, "b5 e6", 0.07, 0, 0.5), 0.34, 0.15);
        Add(list, 8, () => new Cue().Notes(Box, "g5 b5 d6", 0.05, 0, 0.4), 0.34, 0.2);
        Add(list, 33, () => new Cue().Glide(600, 1250, 0.12, 0, 0.4).Notes(Box, "d6", 0, 0.08, 0.35), 0.32, 0.2);
        Add(list, 10, () => new Cue().Glide(420, 900, 0.4, 0, 0.4, 0.03), 0.26);
        Add(list, 11, () => new Cue().Notes(Marimba, "g4 c5 e5", 0.07), 0.38, 0.2);
        Add(list, 13000, () => new Cue().Hit(Shaken.Thump, 0, 0.9).Notes(Wood, "c5", 0, 0.01), 0.5);
        Add(list, 6000, () => new Cue().Notes(Marimba, "c5 e5 g5 c6 - e6", 0.11).Notes(Harp, "c4 g4 e5", 0.02, 0.44, 0.6, 1.5).Notes(Bells, "g6 c7", 0.1, 0.62, 0.4), 0.55, 0.35, jingle: true);
        Add(list, 9004, () => new Cue().Notes(Wood, "g4 g4", 0.1).Notes(Marimba, "c5 g5 c6", 0.09, 0.22).Notes(Flute, "e5", 0, 0.4, 0.35, 0.5).Puff(900, 2200, 0.4, 0.3, 0.2), 0.5, 0.3);

        // On the island.
        Add(list, 16, () => new Cue().Hit(Shaken.Thump, 0, 0.5).Notes(Wood, "c5 e5", 0.05), 0.36);
        Add(list, 28, () => new Cue().Hit(Shaken.Thump, 0, 1).Puff(1400, 240, 0.35, 0, 0.7, 0.06).Hit(Shaken.Thump, 0.09, 0.6), 0.55, 0.2);
        Add(list, 16000, () => new Cue().Glide(420, 980, 0.07, 0, 0.7), 0.34);
        Add(list, 20100009, () => new Cue().Notes(Wood, "d5", 0).Glide(500, 720, 0.08, 0.02, 0.3), 0.32);
        Add(list, 20000009, () => new Cue().Puff(300, 500, 0.25, 0, 0.3).Notes(Wood, "g3", 0, 0.2, 0.8).Notes(Bells, "a6 e6", 0.08, 0.1, 0.18), 0.4, 0.2, reach: 25);

        // Cats.
        Add(list, 70000001, () => new Cue().Mew(0.36, [640, 860, 900, 700], [0.05, 0.5, 0.6, 0.95]), 0.4, 0.1);
        Add(list, 70000002, () => new Cue().Mew(0.4, [470, 620, 640, 480], [0.05, 0.45, 0.6, 0.95]), 0.4, 0.1);
        Add(list, 20041000, () => new Cue().Hit(Shaken.Clap).Hit(Shaken.Clap, 0.22, 0.5).Hit(Shaken.Clap, 0.44, 0.6), 0.34, 0.2, reach: 25);
    }

    static void Add(ContentList list, uint id, Func<Cue> make, double level, double room = 0, bool jingle = false, float reach = 0,
        [System.Runtime.CompilerServices.CallerLineNumber] int line = 0)
        => list.Add($"se/se_{id:00000000}", () => new AudioData
        {
            id = id,
            clip = make().Render(level, room),
            isJingle = jingle,
            isSpatial = reach > 0,
            maxDistance = reach > 0 ? reach : 60,
            limitNum = 3,
        }, line: line);
}

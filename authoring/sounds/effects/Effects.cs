using System.Runtime.CompilerServices;
using Mewkin2;

namespace Authoring.Sounds;

/// <summary>What the island answers when it is touched: wood for buttons, rising notes for rewards, and small voices.</summary>
sealed class Effects : IContent
{
    readonly List<uint> resident = [];

    static readonly Instrument Wood = Struck.WoodBlock(), Marimba = Struck.Marimba(), Bells = Struck.Glockenspiel(), Box = Struck.MusicBox(), Harp = Plucked.Harp(), Flute = Blown.Recorder();

    public void Declare(ContentList list)
    {
        // All of these are there from the title on.
        list.Add(SoundManager.ResidentCommonSoundPath, () => new SESet([.. resident.Select(id => ContentBuild.Get<AudioData>(PathOf(id)))]));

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
        Add(list, 70000001, () => new Cue().Mew(0.36, [640, 860, 900, 700], [0.05, 0.5, 0.6, 0.95]), 0.4, 0.1, reach: 40);
        Add(list, 70000002, () => new Cue().Mew(0.4, [470, 620, 640, 480], [0.05, 0.45, 0.6, 0.95]), 0.4, 0.1, reach: 40);
        Add(list, 20041000, () => new Cue().Hit(Shaken.Clap).Hit(Shaken.Clap, 0.22, 0.5).Hit(Shaken.Clap, 0.44, 0.6), 0.34, 0.2, reach: 25);

        // Things on their way.
        Add(list, 14000, () => new Cue().Glide(520, 840, 0.1, 0, 0.35).Notes(Wood, "g5", 0), 0.28);
        Add(list, 14002, () => new Cue().Puff(700, 1500, 0.16, 0, 0.3), 0.24);
        Add(list, 14003, () => new Cue().Notes(Wood, "c5 g5", 0.07).Puff(600, 1300, 0.14, 0, 0.2), 0.3);
        Add(list, 14004, () => new Cue().Glide(500, 900, 0.1).Notes(Box, "g5", 0, 0.06, 0.35), 0.32, 0.2);
        Add(list, 14005, () => new Cue().Glide(900, 480, 0.1, 0, 0.4).Notes(Wood, "c5", 0, 0.08, 0.4), 0.28);
        Add(list, 22002, () => new Cue().Notes(Wood, "e5 b5", 0.05), 0.26);
        Add(list, 21000, () => new Cue().Glide(360, 620, 0.07), 0.28);
        Add(list, 22013, () => new Cue().Puff(600, 1900, 0.2, 0, 0.3).Notes(Wood, "e5", 0, 0.16), 0.28);
        Add(list, 9010, () => new Cue().Glide(760, 380, 0.14, 0, 0.4).Notes(Wood, "g4", 0, 0.12), 0.32);
        Add(list, 15000, () => new Cue().Hit(Shaken.Thump, 0, 0.6).Notes(Marimba, "c5 g5", 0.06, 0.02), 0.36);
        Add(list, 10000000, () => new Cue().Glide(300, 1300, 0.35, 0, 0.4, 0.04).Notes(Bells, "c6 g6", 0.07, 0.28, 0.3), 0.34, 0.35, reach: 40);

        // Windows, pages, marks.
        Add(list, 9022, () => new Cue().Puff(900, 1700, 0.1, 0, 0.2).Notes(Box, "g5 c6", 0.06, 0.03, 0.35), 0.3);
        Add(list, 23, () => new Cue().Notes(Wood, "g4 c5", 0.06).Notes(Marimba, "g5", 0, 0.1, 0.4), 0.34);
        Add(list, 29, () => new Cue().Notes(Bells, "g5 d6 g6", 0.08, 0, 0.4), 0.36, 0.3);
        Add(list, 19, () => new Cue().Notes(Bells, "e6 b5", 0.08, 0, 0.45), 0.32, 0.2);
        Add(list, 17000, () => new Cue().Puff(400, 900, 0.2, 0, 0.25).Notes(Box, "e5", 0, 0.08, 0.3), 0.26);
        Add(list, 17001, () => new Cue().Puff(900, 400, 0.18, 0, 0.25), 0.22);
        Add(list, 20003, () => new Cue().Puff(300, 1000, 0.5, 0, 0.35), 0.28, 0.2);
        Add(list, 21003, () => new Cue().Notes(Bells, "b6", 0, 0, 0.3), 0.16);
        Add(list, 21008, () => new Cue().Notes(Wood, "c6 g6", 0.05), 0.28);
        Add(list, 22020, () => new Cue().Notes(Wood, "a5", 0).Notes(Marimba, "a5", 0, 0, 0.3), 0.28);
        Add(list, 22023, () => new Cue().Notes(Wood, "g6", 0, strength: 0.25), 0.12);
        Add(list, 20019001, () => new Cue().Glide(480, 1050, 0.08, 0, 0.6), 0.3);
        Add(list, 600080500, () => new Cue().Puff(700, 2600, 0.3, 0, 0.35).Notes(Bells, "e6 g6 b6", 0.06, 0.14, 0.35), 0.36, 0.3);

        // Something was achieved.
        Add(list, 20001, () => new Cue().Notes(Marimba, "g4 c5 e5 g5", 0.07).Notes(Bells, "c6", 0, 0.28, 0.4), 0.42, 0.3);
        Add(list, 20004, () => new Cue().Notes(Flute, "g5 c6", 0.12, 0, 0.35, 0.14).Notes(Wood, "c5", 0), 0.36, 0.25);
        Add(list, 20005, () => new Cue().Notes(Marimba, "c5 e5 g5 e5 c6", 0.08).Notes(Bells, "e6 g6", 0.08, 0.38, 0.4), 0.46, 0.35);
        Add(list, 30, () => new Cue().Notes(Harp, "c4 e4 g4 c5 e5 g5", 0.05, 0, 0.6, 0.9).Notes(Bells, "c6 e6", 0.1, 0.3, 0.4), 0.48, 0.35);
        Add(list, 13001, () => new Cue().Hit(Shaken.Thump, 0, 0.7).Notes(Marimba, "e5 g5 c6", 0.08, 0.04).Notes(Bells, "g6", 0, 0.26, 0.35), 0.46, 0.3);
        Add(list, 9016, () => new Cue().Notes(Wood, "c5 e5", 0.07).Notes(Marimba, "g5 c6", 0.08, 0.14), 0.4, 0.2);
        Add(list, 6001, () => new Cue().Notes(Harp, "c4 g4 c5 e5", 0.03, 0, 0.6, 1.2).Notes(Flute, "g5 a5 b5 c6", 0.12, 0.2, 0.35, 0.14), 0.48, 0.35, jingle: true);
        Add(list, 6002, () => new Cue().Notes(Marimba, "c5 g5 c6", 0.09).Notes(Bells, "e6", 0, 0.27, 0.4), 0.44, 0.3, jingle: true);
        Add(list, 6004, () => new Cue().Glide(500, 1000, 0.12, 0, 0.4).Notes(Box, "c6", 0, 0.1, 0.4), 0.34, 0.2);
        Add(list, 60008060, () => new Cue().Puff(600, 1600, 0.2, 0, 0.3).Notes(Marimba, "e5 a5", 0.08, 0.08), 0.34, 0.2);
        Add(list, 60008061, () => new Cue().Hit(Shaken.Thump, 0, 0.8).Notes(Harp, "g3 d4 g4 b4 d5 g5", 0.045, 0.08, 0.6, 1).Notes(Bells, "b5 d6 g6", 0.09, 0.3, 0.4), 0.5, 0.35);
        Add(list, 6014, () => new Cue().Puff(500, 2400, 0.6, 0, 0.3).Notes(Bells, "c6 e6 g6 c7", 0.08, 0.1, 0.35), 0.4, 0.35);
        Add(list, 6016, () => new Cue().Notes(Marimba, "e5 g5", 0.08), 0.34, 0.2);
        Add(list, 31, () => new Cue().Notes(Box, "c5 e5 g5 c6 e6", 0.08, 0, 0.45), 0.4, 0.35);
        Add(list, 21007, () => new Cue().Glide(420, 900, 0.1).Notes(Bells, "e6", 0, 0.08, 0.4), 0.36, 0.2);
        Add(list, 20019011, () => new Cue().Notes(Marimba, "c5 e5 g5", 0.08), 0.38, 0.25);
        Add(list, 20019012, () => new Cue().Notes(Marimba, "c5 e5 g5 c6", 0.08).Notes(Bells, "e6 g6 c7", 0.07, 0.3, 0.4), 0.46, 0.35);

        // The store.
        Add(list, 21005, () => new Cue().Notes(Bells, "g6 e6", 0.14, 0, 0.4).Notes(Wood, "g4", 0), 0.36, 0.25);
        Add(list, 21010, () => new Cue().Notes(Wood, "e5", 0).Glide(500, 700, 0.06, 0.01, 0.3), 0.28);
        Add(list, 21002, () => new Cue().Notes(Bells, "b5 e6 b6", 0.06, 0, 0.45), 0.36, 0.2);
        Add(list, 6003, () => new Cue().Notes(Box, "d6 a6", 0.07, 0, 0.45), 0.34, 0.25);
        Add(list, 20019009, () => new Cue().Puff(1200, 2200, 0.12, 0, 0.3).Notes(Box, "g5 b5 d6", 0.06, 0.06, 0.4), 0.36, 0.25);
        Add(list, 40000001, () => new Cue().Puff(1500, 900, 0.14, 0, 0.35).Notes(Wood, "d5", 0, 0.1), 0.28);

        // On the island, farther on.
        Add(list, 10004000, () => new Cue().Notes(Wood, "g3 g3 - c4 g3", 0.14, strength: 0.9).Hit(Shaken.Thump, 0.28, 0.4), 0.42, 0.2, reach: 30);
        Add(list, 20100008, () => new Cue().Puff(400, 900, 0.3, 0, 0.3).Notes(Bells, "e6 c6", 0.1, 0.1, 0.25), 0.32, 0.25);
        Add(list, 20000010, () => new Cue().Puff(800, 1600, 0.4, 0, 0.4).Notes(Bells, "g5 e5", 0.18, 0.2, 0.25), 0.36, 0.2, reach: 25);
        Add(list, 20000011, () => new Cue().Puff(350, 600, 0.35, 0, 0.5).Notes(Wood, "d4", 0, 0.32), 0.38, 0.1, reach: 25);
        Add(list, 20000028, () => new Cue().Puff(600, 900, 0.2, 0, 0.25).Notes(Bells, "d6 a6", 0.05, 0.12, 0.25), 0.36, 0.2, reach: 25);
        Add(list, 20000036, () => new Cue().Puff(300, 500, 0.25, 0, 0.3).Notes(Wood, "g3", 0, 0.2, 0.8), 0.38, 0.1, reach: 25);
        Add(list, 20006007, () => new Cue().Notes(Wood, "c4 g3", 0.09, strength: 0.8), 0.36, 0.1, reach: 25);
        Add(list, 20001004, () => new Cue().Puff(900, 2000, 0.14, 0, 0.4).Glide(420, 860, 0.08, 0.05), 0.36);
        Add(list, 22010, () => new Cue().Hit(Shaken.Thump, 0, 0.4).Notes(Marimba, "e5", 0), 0.34, 0.2);
        Add(list, 22011, () => new Cue().Glide(900, 320, 0.12, 0, 0.5).Glide(500, 1100, 0.1, 0.09, 0.35).Puff(1200, 2600, 0.3, 0.02, 0.2), 0.34, 0.2);
        Add(list, 22032, () => new Cue().Notes(Wood, "c5 c5", 0.08).Notes(Bells, "g5 c6 e6", 0.09, 0.2, 0.4), 0.42, 0.3);
        Add(list, 22033, () => new Cue().Puff(300, 1200, 0.6, 0, 0.35).Notes(Harp, "c4 g4 c5 e5 g5", 0.07, 0.1, 0.5, 1), 0.44, 0.35);
        Add(list, 22034, () => new Cue().Puff(260, 420, 0.9, 0, 0.5).Glide(180, 150, 0.7, 0.05, 0.3, 0.02), 0.36, 0.2);
        Add(list, 22012, () => new Cue().Notes(Flute, "c5 e5 g5 c6", 0.12, 0, 0.4, 0.16).Notes(Bells, "e6 g6", 0.1, 0.4, 0.35), 0.46, 0.35);

        // Cats, once more.
        Add(list, 20000031, () => new Cue().Glide(700, 420, 0.1, 0, 0.3).Mew(0.22, [820, 940, 780], [0.1, 0.55, 0.8], 0.04), 0.36, 0.1);
        Add(list, 20000032, () => new Cue().Glide(560, 330, 0.1, 0, 0.3).Mew(0.25, [560, 660, 540], [0.1, 0.55, 0.8], 0.04), 0.36, 0.1);
        Add(list, 70000003, () => new Cue().Hit(Shaken.Thump, 0, 0.5).Notes(Marimba, "g5", 0, 0.02, 0.4), 0.34);
        Add(list, 70000004, () => new Cue().Glide(420, 780, 0.1, 0, 0.4), 0.28);
        Add(list, 20000039, () => new Cue().Glide(380, 1300, 0.12, 0, 0.7).Notes(Bells, "e6", 0, 0.1, 0.3), 0.36, 0.2);
        Add(list, 20041001, () => new Cue().Hit(Shaken.Clap, 0, 0.5).Hit(Shaken.Clap, 0.16).Hit(Shaken.Clap, 0.32, 0.5).Hit(Shaken.Clap, 0.48), 0.34, 0.2, reach: 25);
    }

    void Add(ContentList list, uint id, Func<Cue> make, double level, double room = 0, bool jingle = false, float reach = 0, [CallerLineNumber] int line = 0)
    {
        resident.Add(id);
        Declare(list, id, make, level, room, jingle, reach, line: line);
    }

    internal static void Declare(ContentList list, uint id, Func<Cue> make, double level, double room = 0, bool jingle = false, float reach = 0,
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
        => list.Add(PathOf(id), () => new AudioData
        {
            id = id,
            clip = make().Render(level, room),
            isJingle = jingle,
            isSpatial = reach > 0,
            maxDistance = reach > 0 ? reach : 60,
            limitNum = 3,
        }, file, line);

    internal static string PathOf(uint id) => $"se/se_{id:00000000}";
}

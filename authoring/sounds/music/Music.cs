/*
 * Turns written scores into looping audio and registers it under the game's numbers. Declare names
 * the pieces of this class, while IslandDays and ShopMusic send theirs through the same Add, so
 * all share one way of naming, one level and one set of fades. Add stores a function, and no score
 * is written or rendered until the list calls it. The pieces lay their tunes over one long chord
 * text by bar number, and some join further scores with Then. Whoever changes the length of a
 * section must therefore move every bar number after it.
 */
using System.Runtime.CompilerServices;

namespace Authoring.Sounds;

/// <summary>The island's music, by the number under which the game asks for it.</summary>
sealed class Music : IContent
{
    public void Declare(ContentList list)
    {
        Add(list, TitleScene.OpeningBGM, Title);
        Add(list, BGM_ID.Scene_DayTime_1, Daytime);
        Add(list, BGM_ID.Scene_DayTime_4, SpringNight);
        Add(list, BGM_ID.Scene_Night_1, Night);
        Add(list, BGM_ID.Scene_Park, Park);
    }

    /// <summary>
    /// The compiler fills in file and line where Add is called, so a piece is registered with the
    /// place of its own declaration. They are handed on by name of place, not left to the inner
    /// call, which would stand in this method. The number is padded to four digits: 9 gives
    /// bgm/bgm_0009.
    /// </summary>
    internal static void Add(
        ContentList list, int id, Func<Score> write, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
        => list.Add($"bgm/bgm_{id:0000}", () =>
        {
            // This runs when the list asks for the asset, not during Declare, so a mistake in a
            // piece's text shows up only then. Each run writes a fresh score.
            var score = write();
            return new AudioData
            {
                id = (uint)id, clip = score.Render(loops: true, level: 0.42), restFrom = (float)score.RestFrom,
                attackDuration = 1, releaseDuration = 1,
            };
        }, file, line);

    /// <summary>Seen from the sea: recorder over picked strings, first alone, then with everyone.</summary>
    static Score Title()
    {
        const string first = """
            a4/2 c5/2 f5 e5/2 d5/2 c5 | c5*1.5 a4/2 a4*2 | bb4/2 c5/2 d5 c5/2 bb4/2 a4 | g4*3 - |
            a4/2 c5/2 f5 e5/2 d5/2 c5 | d5 f5 a5*2 | g5 f5/2 d5/2 e5 g5 | f5*3 - |
            """;
        const string second = """
            d5*1.5 f5/2 d5 bb4 | c5*1.5 e5/2 c5 g4 | a4/2 c5/2 e5*2 c5 | d5*3 - |
            bb4/2 d5/2 g5 f5/2 d5/2 bb4 | c5/2 e5/2 g5 e5 c5 | a5*2 g5/2 f5/2 c5 | g5*2 e5 c5 |
            """;
        // Every chord text ends in a bar line, because they are joined with a plain +. Lacking it,
        // the last F here and the Bb of secondChords would become one word, and all later bars
        // would move up by one.
        const string firstChords = "F | Am | Bb | C7 | F | Dm | Gm7 C7 | F |";
        const string secondChords = "Bb | C | Am7 | Dm | Gm7 | C7 | F | C7 |";
        const string third = """
            f5*1.5 d5/2 bb4 d5 | e5*3 c5 | a4 c5 f5 a5 | a5*1.5 g5/2 f5*2 | d5*1.5 f5/2 bb5*2 | a5 f5 c5*2 | bb4 d5 g5 f5 | e5*3 - |
            """;
        const string thirdChords = "Bb | C | F | Dm | Bb | F | Gm7 | C7 |";
        const string waves = "F | Dm7 | Bb | C7 |";
        // The sections are 8 + 8 + 4 + 8 + 8 = 36 bars. They begin at bars 0, 8, 16, 20 and 28,
        // and the bar numbers below come from this sum.
        const string song = firstChords + secondChords + waves + firstChords + thirdChords;
        var (recorder, ukulele, box) = (Blown.Recorder(), Plucked.Ukulele(), Struck.MusicBox());
        // Bars 16 to 19 have no tune, so that the waves are heard. This piece has neither ending
        // nor rest: its last C7 leads straight back into the F at the start when it loops. 36 bars
        // at 96 last 90 seconds.
        return new Score(96)
            .Play(recorder, first + second, 0.42, -0.15)
            .Play(box, first, 0.4, 0.3, 12, bar: 20)
            .Play(recorder, third, 0.42, -0.15, bar: 28)
            .Play(box, third, 0.16, 0.35, 12, bar: 28)
            .Pick(ukulele, song, "02130213", 60, 0.38, 0.2)
            .Walk(Plucked.Bass(), song, "r...f...", 41, 0.45)
            .Hold(Blown.Bellows(), song, 53, 0.07, -0.3)
            .Beat(new Shaken(), Shaken.Shaker, "x.x.X.x.", 0.35, 0.4);
    }

    /// <summary>A late morning with things to do: marimba and ukulele, the recorder answers. A rest in the shade, and on it goes.</summary>
    static Score Daytime()
    {
        const string work = """
            e5/2 g5/2 e5/2 c5/2 d5 e5 | d5/2 b4/2 g4 -/2 g4/2 a4/2 b4/2 | c5 a4/2 c5/2 e5 c5 | a4*2 - a4/2 b4/2 |
            c5/2 e5/2 g5 g5/2 a5/2 g5 | d5/2 g5/2 b5 a5 g5 | a5/2 g5/2 f5 g5/2 f5/2 d5 | e5/2 d5/2 c5*2 - |
            """;
        const string rest = """
            f5*1.5 a5/2 f5 c5 | e5*1.5 g5/2 e5 c5 | d5/2 e5/2 d5/2 b4/2 g4 b4 | c5*3 - |
            a4/2 c5/2 f5 a5/2 g5/2 f5 | g5 e5/2 c5/2 g4*2 | a4/2 d5/2 f5 e5/2 d5/2 c5 | b4/2 d5/2 g5*2 - |
            """;
        // The answer is made for workChords and is always played over them: by the recorder alone
        // in bars 8 to 15, later by the marimba beneath the recorder's work. Its silent bars leave
        // room for the other tune.
        const string answer = """
            - - g4/2 a4/2 c5 | - - - - | - - e4/2 a4/2 c5 | f4*2 c5*2 |
            - - e5/2 f5/2 e5 | b4*2 d5*2 | c5*2 b4*2 | g4*3 - |
            """;
        const string workChords = "C6 | G6 | Am7 | Fmaj7 | C6 | Em7 | Dm7 G7 | C6 |";
        const string restChords = "Fmaj7 | C6 | Dm7 G7 | Am7 | Fmaj7 | C/E | Dm7 | G7 |";
        var (marimba, recorder, whistle) = (Struck.Marimba(), Blown.Recorder(), Blown.Whistle());
        // Bar numbers count from the start of the score they are given to, not from the start of
        // the piece. The first Band has 32 bars, the second begins again at 0. Opening, Shade and
        // second Band add 2, 16 and 16 bars.
        return Players.Opening(new Score(104, swing: 0.14), "C6 | Fmaj7 |")
            .Then(Band(workChords + workChords + restChords + workChords)
                .Play(marimba, work, 0.62, -0.2)
                .Play(recorder, answer, 0.36, 0.3, bar: 8)
                .Play(recorder, rest, 0.4, 0.15, bar: 16)
                .Play(marimba, work, 0.6, -0.2, bar: 24)
                .Play(whistle, work, 0.16, 0.3, 12, bar: 24))
            .Then(Shade())
            .Then(Band(workChords + restChords)
                .Play(recorder, work, 0.4, 0.15)
                .Play(marimba, answer, 0.4, -0.25)
                .Play(marimba, rest, 0.58, -0.2, bar: 8)
                .Play(whistle, rest, 0.14, 0.3, bar: 8))
            .Then(Players.Ending(new Score(104), "C6"))
            .Rest(10);

        // The length of a Band is that of its chords, so any Play added to it has to end within
        // them. Strum and bass are patterns of eighths, the three beats of sixteenths.
        static Score Band(string chords) => new Score(104, swing: 0.14)
            .Strum(Plucked.Ukulele(), chords, "D.DU.UDU", 60, 0.62, 0.3)
            .Walk(Plucked.Bass(), chords, "r..rf...", 40, 0.46)
            .Beat(new Shaken(), Shaken.Shaker, "x.x.X.xx", 0.4, -0.4)
            .Beat(new Shaken(), Shaken.Thump, "X.......x.x.....", 0.3)
            .Beat(Struck.WoodBlock(), 79, "......x.........", 0.4, 0.5);
    }

    /// <summary>The midday of <see cref="Daytime"/>: harp and music box, then the recorder, half asleep.</summary>
    static Score Shade()
    {
        const string box = """
            e5*2 a5 g5 | g5*1.5 e5/2 b4*2 | a4 c5 f5 e5 | e5*3 - | d5*1.5 f5/2 a5 f5 | g5 f5/2 d5/2 b4*2 | c5/2 d5/2 e5 g5 e5 | c5*2 bb4*2 |
            """;
        const string air = """
            a4/2 c5/2 f5*2 a5 | ab5*2 f5 c5 | g5*1.5 e5/2 c5*2 | a4 c5 e5*2 | f5 e5/2 d5/2 c5 a4 | b4 d5 f5*2 | e5*3 d5/2 c5/2 | d5*3 - |
            """;
        const string chords = "Am | Em | F | C | Dm7 | G7 | C | C7 | F | Fm | C | Am | Dm7 | G7 | C | G7 |";
        // This is a middle part for Daytime and has no ending of its own: G7 leads back to the C6
        // that follows. It keeps the tempo of 104 but drops the swing. Box takes the first eight
        // bars and air the other eight.
        return new Score(104)
            .Play(Struck.MusicBox(), box, 0.4, 0.15)
            .Play(Blown.Recorder(), air, 0.44, -0.1, bar: 8)
            .Pick(Plucked.Harp(), chords, "0.1.2.1.", 57, 0.42, -0.3)
            .Walk(Plucked.Bass(), chords, "r.....f.", 40, 0.5)
            .Hold(Blown.Bellows(), chords, 53, 0.07, 0.25)
            .Beat(new Shaken(), Shaken.Shaker, "x...x...", 0.1, -0.4);
    }

    /// <summary>Lamps and crickets: a music box that takes its time, and once the harp looks up at the stars.</summary>
    static Score Night()
    {
        const string box = """
            e5*1.5 g5/2 c6*2 | b5/2 a5/2 e5*3 | a5 g5/2 f5/2 c5*2 | d5*1.5 g5/2 b4*2 |
            e5*1.5 g5/2 c6 d6 | e6 c6/2 a5/2 a5*2 | f5/2 a5/2 c6 b5 g5 | c5*3 - |
            """;
        const string air = """
            a4*3 c5 | b4*2 g4*2 | f4*2 a4*2 | g4*3 - | a4*3 c5 | e5*2 d5*2 | c5*2 a4 b4 | c5*3 - |
            """;
        const string stars = """
            e5*2 c5 a4 | b4*2 g4*2 | a4 c5 f5*2 | e5*3 - | f5*1.5 e5/2 d5 a4 | b4*2 d5*2 | c5 e5 g5*2 | d5*2 b4*2 |
            """;
        const string boxChords = "Cmaj7 | Am7 | Fmaj7 | G7 | Cmaj7 | Am7 | Fmaj7 G7 | C |";
        const string airChords = "Fmaj7 | G | Dm7 | G7 | Fmaj7 | C | Dm7 G7 | C |";
        const string starChords = "Am | Em | F | C | Dm7 | G7 | C | G7 |";
        // Four sections of eight bars start at 0, 8, 16 and 24. The stars are not among them, as
        // they get their own score further down.
        const string song = boxChords + airChords + boxChords + airChords;
        var (musicBox, recorder, harp) = (Struck.MusicBox(), Blown.Recorder(), Plucked.Harp());
        // Both tunes come twice and change hands: box returns at bar 16 with the recorder an
        // octave below, air at bar 24 on the music box an octave up. Bass and bellows stop with
        // this score, which leaves the harp by itself afterwards.
        return new Score(72)
            .Play(musicBox, box, 0.45, 0.1)
            .Play(recorder, air, 0.3, -0.2, bar: 8)
            .Play(recorder, box, 0.24, -0.2, -12, bar: 16)
            .Play(musicBox, box, 0.3, 0.1, bar: 16)
            .Play(musicBox, air, 0.36, 0.1, 12, bar: 24)
            .Pick(harp, song, "0.1.2.3.", 55, 0.34, -0.3)
            .Walk(Plucked.Bass(), song, "r.......", 36, 0.42)
            .Hold(Blown.Bellows(), song, 53, 0.05, 0.2)
            // The harp alone looks up.
            .Then(new Score(72).Play(harp, stars, 0.55, 0.15).Pick(harp, starChords, "0.1.2.3.", 55, 0.3, -0.3))
            .Then(Players.Ending(new Score(72), "Cmaj7"))
            .Rest(11);
    }

    /// <summary>Steam under the stars: a slow waltz, handed on from the music box to the recorder and to the harp.</summary>
    static Score SpringNight()
    {
        const string sway = """
            b4*2 d5 | g5*2 e5 | e5 d5 c5 | a4*3 | b4*2 d5 | g5 b5 g5 | a5*2 g5 | f#5*3 |
            g5*2 d5 | e5*2 b4 | c5 e5 g5 | e5*2 c5 | d5*2 f#5 | e5 d5 c5 | a4 d5 f#5 | g5*2 - |
            """;
        const string steam = """
            e5*2 g5 | f#5*2 d5 | e5 c5 e5 | d5*3 | c5*2 e5 | b4*2 g4 | c5 d5 e5 | d5*3 |
            g5*2 b5 | f#5*2 b5 | g5*2 e5 | d5*2 b4 | c5 e5 g5 | f#5*2 e5 | g5*3 | a5*2 f#5 |
            """;
        const string swayChords = "G | Em | C | D | G | Em | Am7 | D7 | G | Em | C | Am7 | Bm | C | D7 | G |";
        const string steamChords = "Em | Bm | C | G | Am | Em | C | D | Em | Bm | C | G | Am7 | D7 | G | D7 |";
        const string idle = "G | Em | C | D | G | Em | Am7 | D7 |";
        // The sections have 16, 8, 16, 16 and 16 bars, 72 in all, and begin at 0, 16, 24, 40 and
        // 56. During idle, bars 16 to 23, no tune is set.
        const string song = swayChords + idle + steamChords + swayChords + steamChords;
        var (musicBox, recorder, harp) = (Struck.MusicBox(), Blown.Recorder(), Plucked.Harp());
        // With three beats to the bar the patterns have six eighths instead of eight, and each bar
        // of melody must add up to three. The ending is given beats: 3 as well, to stay in the
        // same measure.
        return new Score(92, beats: 3) { Echo = Room.Open }
            .Play(musicBox, sway, 0.42, 0.1)
            .Play(recorder, steam, 0.3, -0.2, bar: 24)
            .Play(musicBox, steam, 0.14, 0.3, 12, bar: 24)
            .Play(recorder, sway, 0.28, -0.2, bar: 40)
            .Play(harp, steam, 0.55, 0.15, bar: 56)
            .Pick(harp, song, "0.1.2.", 55, 0.34, -0.3)
            .Walk(Plucked.Bass(), song, "r.....", 40, 0.42)
            .Hold(Blown.Bellows(), song, 53, 0.09, 0.2)
            .Then(Players.Ending(new Score(92, beats: 3), "G"))
            .Rest(18);
    }

    /// <summary>Everybody out on the grass.</summary>
    static Score Park()
    {
        const string jump = """
            b4/2 d5/2 g5 -/2 d5/2 b4 | c5/2 e5/2 g5 -/2 e5/2 c5 | b4/2 d5/2 g5/2 a5/2 b5 g5 | a5*2 d5*2 |
            b4/2 d5/2 g5 -/2 d5/2 b4 | c5/2 e5/2 g5/2 a5/2 g5 e5 | d5/2 e5/2 f#5 a5 f#5 | g5*3 - |
            """;
        // This constant is a melody. The swing: written in the Score calls below is the name of a
        // parameter and has nothing to do with it.
        const string swing = """
            e5 g5/2 e5/2 b4*2 | d5 g5/2 d5/2 b4*2 | c5/2 d5/2 e5 g5 e5 | d5*3 - |
            e5 g5/2 e5/2 b4*2 | d5 g5/2 b5/2 a5*2 | g5/2 e5/2 c5 e5 g5 | f#5/2 e5/2 d5*2 - |
            """;
        const string jumpChords = "G | C | G | D7 | G | C | D7 | G |";
        const string swingChords = "Em | G | C | D | Em | G | C | D7 |";
        // Five sections of eight bars make 40, beginning at 0, 8, 16, 24 and 32, with jump at both
        // ends.
        const string song = jumpChords + swingChords + jumpChords + swingChords + jumpChords;
        var (marimba, recorder, bells) = (Struck.Marimba(), Blown.Recorder(), Struck.Glockenspiel());
        // Everything before the first Then belongs to these 40 bars. The four parts after it are
        // eight bars each and start from Alone, so strumming and claps have to be added again
        // where they are wanted. Together the 72 bars last about 137 seconds at 126.
        return new Score(126, swing: 0.08)
            .Play(marimba, jump, 0.65, -0.2)
            .Play(recorder, swing, 0.4, 0.1, bar: 8)
            .Play(marimba, jump, 0.6, -0.2, bar: 16)
            .Play(bells, jump, 0.16, 0.35, 12, bar: 16)
            .Play(marimba, swing, 0.55, -0.2, bar: 24)
            .Play(recorder, jump, 0.4, 0.1, bar: 32)
            .Play(marimba, jump, 0.4, -0.3, -12, bar: 32)
            .Strum(Plucked.Ukulele(), song, "D.xUD.xU", 59, 0.6, 0.3)
            .Walk(Plucked.Bass(), song, "r.f.r.fo", 43, 0.4)
            .Beat(new Shaken(), Shaken.Thump, "X...x...", 0.3)
            .Beat(new Shaken(), Shaken.Clap, "....X.......X..x", 0.5, 0.2)
            .Beat(new Shaken(), Shaken.Shaker, "x.xxX.xx", 0.35, -0.4)
            .Then(Alone(swingChords).Play(Plucked.Harp(), swing, 0.56, 0.1))
            .Then(Alone(jumpChords).Play(Struck.MusicBox(), jump, 0.34, -0.1))
            .Then(Alone(swingChords).Play(recorder, swing, 0.36, 0.15).Strum(Plucked.Ukulele(), swingChords, "D.xUD.xU", 59, 0.5, 0.3))
            .Then(Alone(jumpChords)
                .Play(marimba, jump, 0.6, -0.2)
                .Strum(Plucked.Ukulele(), jumpChords, "D.xUD.xU", 59, 0.6, 0.3)
                .Beat(new Shaken(), Shaken.Clap, "....X.......X..x", 0.5, 0.2))
            .Then(Players.Ending(new Score(126), "G"))
            .Rest(20);

        // Guitar and bass alone carry the quieter half. Tempo and swing repeat those of the main
        // score and should be changed along with them.
        static Score Alone(string chords) => new Score(126, swing: 0.08)
            .Pick(Plucked.Guitar(), chords, "0.213.2.", 55, 0.42, -0.25).Walk(Plucked.Bass(), chords, "r...f...", 43, 0.4);
    }
}

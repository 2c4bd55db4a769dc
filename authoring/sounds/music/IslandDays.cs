/*
 * Writes six pieces as text and registers each through Music.Add under its number. Each method
 * holds its melodies and chords as constants, then joins short scores with Then, so that every
 * part can have other players. A part starts from the method's local Alone or, in all but the dawn
 * piece, from Band, which is Alone with more players added. Every piece closes with Players.Ending
 * and a Rest. Melody and chords that sound together must have the same number of bars, because
 * nothing here ties the two texts to each other.
 */
namespace Authoring.Sounds;

/// <summary>
/// What the islands play beside their main pieces, from dawn to dusk. Each part is a score of its own and brings its own
/// players, so that instruments come and go.
/// </summary>
sealed class IslandDays : IContent
{
    /// <summary>Free numbers beside those of the game's list.</summary>
    public const int Dawn = 1005, Dusk = 1007, Errands = 1008, Veranda = 1009;

    /// <summary>
    /// One set of players serves all six pieces. Seeds plays Brush as well as Shaker, because the
    /// call to Beat picks the sound.
    /// </summary>
    static readonly Instrument
        Harp = Plucked.Harp(),
        Guitar = Plucked.Guitar(),
        Uke = Plucked.Ukulele(),
        Bass = Plucked.Bass(),
        Marimba = Struck.Marimba(0.4),
        Box = Struck.MusicBox(),
        Recorder = Blown.Recorder(), Whistle = Blown.Whistle(), Clarinet = Blown.Clarinet(), Seeds = new Shaken();

    public void Declare(ContentList list)
    {
        Music.Add(list, BGM_ID.Scene_DayTime_2, Springs);
        Music.Add(list, BGM_ID.Scene_DayTime_3, Shore);
        // The number also makes the asset's name, here bgm/bgm_1005, so it must not be used for a
        // second piece.
        Music.Add(list, Dawn, MakeDawn);
        Music.Add(list, Dusk, MakeDusk);
        Music.Add(list, Errands, MakeErrands);
        Music.Add(list, Veranda, MakeVeranda);
    }

    /// <summary>Dew on the grass, and somebody who is up already and whistles.</summary>
    static Score MakeDawn()
    {
        // A plain note lasts one beat, *n lengthens it, /2 halves it, and a dash is silence. Every
        // bar has to fill four beats: f5*1.5 g5/2 a5*2 is 1.5 + 0.5 + 2.
        const string wake = "c5*2 f5*2 | e5*3 c5 | d5*2 f5 a5 | g5*3 - | f5*1.5 g5/2 a5*2 | g5 e5 c5*2 | bb4 d5 e5 g5 | f5*3 - |";
        const string dew = "d5*3 f5 | c5*2 a4*2 | bb4 d5 g5*2 | f5*3 - | a5*2 f5 d5 | e5*2 g5 e5 | d5*1.5 f5/2 bb5*2 | g5*3 - |";
        // Two chords in one bar share it: over Gm7 C7 the tune has bb4 d5 for the first and e5 g5
        // for the second. Moving one means moving the other.
        const string wakeChords = "F | Am7 | Bbmaj7 | C | Dm7 | Am7 | Gm7 C7 | F |";
        const string dewChords = "Bbmaj7 | F | Gm7 | Dm7 | Bbmaj7 | Am7 | Gm7 | C7 |";
        const string idle = "F | Bbmaj7 | F | C |";
        // 4 + 8 + 8 + 8 + 8 + 4 + 8 make 48 bars before the ending, that is 192 beats, or about
        // 152 seconds at 76 beats a minute.
        return Alone(idle)
            .Then(Alone(wakeChords).Play(Whistle, wake, 0.32, 0.15))
            .Then(Alone(dewChords).Play(Box, dew, 0.36, -0.1))
            .Then(Alone(wakeChords).Play(Guitar, wake, 0.56, 0.1))
            .Then(Alone(dewChords).Play(Recorder, dew, 0.34, 0.15))
            .Then(Alone(idle))
            .Then(Alone(wakeChords).Play(Whistle, wake, 0.3, 0.15).Play(Box, wake, 0.14, -0.3, 12))
            .Then(Players.Ending(new Score(76), "F"))
            .Rest(8);

        // Each call makes a new Score, since the playing methods add to the score they are called
        // on. Harp and bass read the same chord text, so they cannot drift apart.
        static Score Alone(string chords)
            => new Score(76).Pick(Harp, chords, "0.1.2.3.", 53, 0.4, -0.25).Walk(Bass, chords, "r.......", 41, 0.34);
    }

    /// <summary>Baskets to carry, neighbours to greet.</summary>
    static Score MakeErrands()
    {
        const string away = "d5/2 g5/2 b5 a5/2 g5/2 e5 | g5*2 -/2 e5/2 d5 | e5/2 g5/2 e5 c5/2 e5/2 g5 | a5*2 f#5*2 | b5/2 a5/2 g5 d5/2 e5/2 g5 | f#5*1.5 d5/2 b4*2 | c5 e5 f#5 a5 | g5*3 - |";
        const string chat = "e5*2 g5 e5 | f#5*1.5 a5/2 f#5*2 | d5/2 f#5/2 b5 a5 f#5 | g5*3 - | c5/2 e5/2 g5 b5 g5 | d5*2 b4*2 | c5/2 d5/2 e5 a5 g5 | f#5*3 - |";
        const string outChords = "G6 | Em7 | Cmaj7 | D7 | G6 | Bm7 | Am7 D7 | G6 |";
        const string chatChords = "Cmaj7 | D7 | Bm7 | Em7 | Cmaj7 | G6 | Am7 | D7 |";
        const string idle = "G6 | Cmaj7 | G6 | D7 |";
        // The fourth number of Play moves the tune by half tones: -12 puts the clarinet an octave
        // below chat as written, 12 puts the whistle an octave above it. The whole comes to 72
        // bars, 160 seconds at 108.
        return Alone(idle)
            .Then(Band(outChords).Play(Marimba, away, 0.6, -0.15))
            .Then(Band(chatChords).Play(Clarinet, chat, 0.34, 0.2, -12))
            .Then(Band(outChords).Play(Recorder, away, 0.36, 0.15))
            .Then(Alone(chatChords).Play(Harp, chat, 0.56, 0.1))
            .Then(Band(idle))
            .Then(Band(chatChords).Play(Marimba, chat, 0.56, -0.15).Play(Whistle, chat, 0.12, 0.3, 12))
            .Then(Band(outChords).Play(Marimba, away, 0.58, -0.15)
                .Play(Clarinet, "g4*4 | - - - - | e4*4 | - - - - | d4*4 | - - - - | e4*2 f#4*2 | g4*3 - |", 0.24, 0.3))
            .Then(Alone(chatChords).Play(Box, chat, 0.34, 0.2))
            .Then(Alone(outChords).Play(Guitar, away, 0.56, 0.1))
            .Then(Players.Ending(new Score(108), "G6"))
            .Rest(12);

        static Score Alone(string chords)
            => new Score(108, swing: 0.12).Pick(Guitar, chords, "0.213.2.", 55, 0.42, -0.25).Walk(Bass, chords, "r...f...", 43, 0.38);

        // Band adds to the score that Alone has just made, so a change in Alone is heard in both.
        // The wood block's sixteen steps have strokes on the fifth and thirteenth, which are beats
        // two and four.
        static Score Band(string chords) => Alone(chords).Strum(Uke, chords, "..DU.UD.", 59, 0.5, 0.35)
            .Beat(Seeds, Shaken.Shaker, "x.x.X.xx", 0.36, -0.4).Beat(Struck.WoodBlock(), 79, "....x.......x...", 0.3, 0.4);
    }

    /// <summary>After lunch, with the feet up.</summary>
    static Score MakeVeranda()
    {
        // The line breaks count as mere space between bars. The leading -/2 lets the tune come in
        // half a beat late and still counts towards the bar: 0.5 + 0.5 + 2 + 1 = 4.
        const string call = """
            -/2 c5/2 a5*2 g5 | f5*1.5 e5/2 c5*2 | -/2 bb4/2 g5*2 f5 | e5*1.5 d5/2 c5 - |
            -/2 c5/2 a5*2 c6 | a5 g5/2 e5/2 f5*2 | d5 f5 e5*1.5 d5/2 | c5*3 - |
            """;
        const string shade = """
            d5*1.5 f5/2 a5*2 | g5 e5/2 g5/2 bb5*2 | a5*1.5 g5/2 e5*2 | f5*3 - |
            d5*1.5 f5/2 g5 bb5 | ab5*1.5 f5/2 db5*2 | c5*2 a5 f5 | g5*2 e5 - |
            """;
        const string callChords = "Fmaj7 | Dm7 | Gm7 | C7 | Fmaj7 | Am7 Dm7 | Gm7 C7 | F6 |";
        // Bbm7 belongs to the bar ab5 f5 db5 in shade, whose flats are its own notes. F/C asks for
        // a C beneath the F chord, the note on which C7 then follows.
        const string shadeChords = "Bbmaj7 | C7 | Am7 | Dm7 | Gm7 | Bbm7 | F/C | C7 |";
        const string idle = "Fmaj7 | Bbmaj7 | Fmaj7 | C7 |";
        // Joining idle to itself gives eight bars, and works because the text ends in a bar line.
        // Without that, C7 and the next Fmaj7 would run together into one word.
        return Alone(idle)
            .Then(Alone(callChords).Play(Harp, call, 0.6, 0.1))
            .Then(Band(callChords).Play(Marimba, call, 0.6, -0.15))
            .Then(Band(shadeChords).Play(Recorder, shade, 0.36, 0.15))
            .Then(Alone(idle + idle))
            .Then(Alone(callChords).Play(Box, call, 0.34, 0.2, 12))
            .Then(Band(shadeChords).Play(Marimba, shade, 0.56, -0.15))
            .Then(Band(callChords).Play(Recorder, call, 0.34, 0.15))
            .Then(Alone(shadeChords).Play(Harp, shade, 0.56, 0.1))
            .Then(Players.Ending(new Score(84), "F6"))
            .Rest(8);

        static Score Alone(string chords)
            => new Score(84, swing: 0.1).Pick(Guitar, chords, "0.213.2.", 53, 0.4, -0.25).Walk(Bass, chords, "r.......", 40, 0.38);

        // The second Walk fills gaps that the first leaves: r....... and ....f..r together give
        // r...f..r, with the added notes a little softer, 0.3 against 0.38.
        static Score Band(string chords)
            => Alone(chords).Strum(Uke, chords, "...D..U.", 60, 0.5, 0.35).Walk(Bass, chords, "....f..r", 40, 0.3)
                .Beat(Seeds, Shaken.Brush, "....x.......x..x", 0.5, 0.3).Beat(Seeds, Shaken.Shaker, "x.x.x.x.", 0.4, -0.4);
    }

    /// <summary>The lamps are lit one after the other.</summary>
    static Score MakeDusk()
    {
        const string lamp = "a4*1.5 c5/2 f5*2 | e5 d5/2 b4/2 g4*2 | e4/2 g4/2 b4*2 c5 | a4*3 - | f4/2 a4/2 c5 f5 e5 | d5*1.5 b4/2 g4*2 | a4 g4 e4*2 | c5*3 - |";
        const string home = "a4*2 c5 e5 | d5*1.5 b4/2 g4*2 | c5/2 d5/2 e5 g5 e5 | f5*3 - | e5*1.5 c5/2 a4*2 | b4 d5 c5 a4 | f4 a4 d5 f5 | d5*3 - |";
        const string lampChords = "Dm7 | G7 | Cmaj7 | Am7 | Dm7 | G7 | C6 | C6 |";
        const string homeChords = "Fmaj7 | Em7 | Am7 | Dm7 | Fmaj7 | Em7 Am7 | Dm7 | G7 |";
        const string idle = "Cmaj7 | Am7 | Dm7 | G7 |";
        // The form is 4 + 8 + 8 + 8 + 4 + 8 + 8, or 48 bars, and lasts 144 seconds at 80. The last
        // tune already rests on C6, which the ending takes up as Cmaj7.
        return Alone(idle)
            .Then(Band(lampChords).Play(Clarinet, lamp, 0.4, 0.15))
            .Then(Band(homeChords).Play(Harp, home, 0.56, 0.1))
            .Then(Alone(lampChords).Play(Recorder, lamp, 0.3, 0.15))
            .Then(Alone(idle))
            .Then(Band(homeChords).Play(Clarinet, home, 0.38, 0.15).Play(Box, home, 0.12, -0.3, 12))
            .Then(Alone(lampChords).Play(Box, lamp, 0.36, -0.1, 12))
            .Then(Players.Ending(new Score(80), "Cmaj7"))
            .Rest(10);

        // The guitar strums here, on the first and the fifth eighth. A bar with two chords, such
        // as Em7 Am7 in homeChords, so gets one stroke for each of them.
        static Score Alone(string chords)
            => new Score(80, swing: 0.08).Strum(Guitar, chords, "D...U...", 52, 0.6, -0.2).Walk(Bass, chords, "r.......", 36, 0.38);

        static Score Band(string chords)
            => Alone(chords).Beat(Seeds, Shaken.Brush, "....x.......x...", 0.44, 0.3).Beat(Seeds, Shaken.Shaker, "x...x...", 0.3, -0.4);
    }

    /// <summary>Steam over the pines by day: harp and recorder, with much air between them.</summary>
    static Score Springs()
    {
        const string mist = "d5*2 b4 d5 | g5*1.5 e5/2 d5*2 | e5 g5 b5*2 | a5/2 g5/2 d5*3 | b5*1.5 g5/2 e5*2 | d5 f#5 a5*2 | g5 e5 c5 e5 | d5*3 - |";
        const string pine = "e5*2 g5*2 | d5*1.5 b4/2 g4*2 | c5/2 e5/2 a5*2 g5 | e5*3 - | g5*1.5 e5/2 c5 e5 | d5 b4 g5*2 | e5 c5 a4 c5 | d5*3 - |";
        const string mistChords = "G | Em7 | Cmaj7 | G | Em7 | Bm7 | Am7 | D7 |";
        const string pineChords = "Cmaj7 | G | Am7 | Em7 | Cmaj7 | G | Am7 | D7 |";
        const string idle = "G | Cmaj7 | Em7 | D7 |";
        // The clarinet's line under the music box must stay eight bars long like mist; its silent
        // bars are written out as four dashes to keep the count. In all 56 bars pass before the
        // ending.
        return Alone(idle)
            .Then(Alone(mistChords).Play(Harp, mist, 0.56, 0.1))
            .Then(Alone(pineChords).Play(Recorder, pine, 0.36, 0.15))
            .Then(Alone(idle))
            .Then(Band(mistChords).Play(Recorder, mist, 0.36, 0.15))
            .Then(Band(pineChords).Play(Marimba, pine, 0.54, -0.15))
            .Then(Band(mistChords).Play(Box, mist, 0.34, 0.1)
                .Play(Clarinet, "b3*4 | - - - - | e4*4 | - - - - | g4*4 | - - - - | e4*4 | d4*3 - |", 0.24, -0.3))
            .Then(Alone(pineChords).Play(Whistle, pine, 0.26, 0.15))
            .Then(Players.Ending(new Score(88), "G"))
            .Rest(10);

        // The harp accompanies even where it also leads, as in the first mist. The two lines are
        // kept apart by place, -0.25 against 0.1, and by strength.
        static Score Alone(string chords)
            => new Score(88, swing: 0.08).Pick(Harp, chords, "0.1.2.1.", 55, 0.4, -0.25).Walk(Bass, chords, "r.......", 40, 0.36);

        static Score Band(string chords)
            => Alone(chords).Strum(Uke, chords, "..D...U.", 60, 0.44, 0.35).Beat(Seeds, Shaken.Shaker, "x.x.x.xx", 0.34, -0.4);
    }

    /// <summary>Feet in the warm sand, sails far out.</summary>
    static Score Shore()
    {
        const string sail = """
            d5*1.5 e5/2 g5 b5 | a5/2 g5/2 e5*3 | -/2 g4/2 c5/2 e5/2 g5*2 | f#5*1.5 e5/2 d5*2 |
            -/2 d5/2 f#5/2 a5/2 b5*2 | g5*1.5 f#5/2 e5 b4 | c5 e5 f#5 a5 | g5*3 - |
            """;
        const string calm = """
            e5*2 g5 b5 | a5 f#5/2 d5/2 b4*2 | c5/2 e5/2 a5*2 g5 | d5*3 - |
            e5*1.5 g5/2 b5 c6 | b5 a5 g5 e5 | c5/2 e5/2 g5 a5*2 | f#5*2 d5 - |
            """;
        const string sailChords = "Gmaj7 | Em7 | Cmaj7 | D7 | Bm7 | Em7 | Am7 D7 | G6 |";
        const string calmChords = "Cmaj7 | Bm7 | Am7 | G6 | Cmaj7 | Bm7 Em7 | Am7 | D7 |";
        const string idle = "Gmaj7 | Cmaj7 | Gmaj7 | D7 |";
        // When sail returns, the marimba doubles the recorder an octave lower at half its former
        // strength, 0.3 instead of 0.6, so that it supports and does not lead.
        return Alone(idle)
            .Then(Band(sailChords).Play(Marimba, sail, 0.6, -0.2))
            .Then(Band(calmChords).Play(Whistle, calm, 0.3, 0.2))
            .Then(Alone(sailChords).Play(Guitar, sail, 0.6, 0.1))
            .Then(Band(calmChords).Play(Clarinet, calm, 0.34, 0.2, -12))
            .Then(Alone(idle))
            .Then(Band(sailChords).Play(Recorder, sail, 0.36, 0.15).Play(Marimba, sail, 0.3, -0.3, -12))
            .Then(Alone(calmChords).Play(Box, calm, 0.34, 0.1))
            .Then(Players.Ending(new Score(92), "G6"))
            .Rest(10);

        static Score Alone(string chords)
            => new Score(92, swing: 0.06).Pick(Harp, chords, "0.213.2.", 55, 0.4, -0.3).Walk(Bass, chords, "r.......", 40, 0.38);

        // The added bass note falls on the fourth eighth, between beats two and three, and gives
        // the band its push. Alone keeps just the note on the first beat.
        static Score Band(string chords) => Alone(chords).Strum(Uke, chords, "..D..U.U", 60, 0.48, 0.35)
            .Walk(Bass, chords, "...r....", 40, 0.3).Beat(Seeds, Shaken.Shaker, "x.x.x.xx", 0.38, -0.4);
    }
}

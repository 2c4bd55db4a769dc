/*
 * Builds the music of each house from a small stock of tunes, so that a new house needs one line
 * in Declare. A Tune holds melody and chords, a Manner holds the patterns of the accompaniment,
 * and Arrange joins them with two leading instruments, a tempo and a shift in half tones. The
 * private Add wraps that call in a function for Music.Add, so the arranging waits until the asset
 * is asked for. Arrange counts eight bars for every tune, and all the tunes here keep to that.
 */
namespace Authoring.Sounds;

/// <summary>
/// Music for the insides of the houses and for special places. A few small tunes go round the island; each house plays two
/// of them in its own way, with its own instruments and at its own pace.
/// </summary>
sealed class ShopMusic : IContent
{
    /// <summary>At the fishing bridge, where nobody is in a hurry.</summary>
    public const int Angling = 9;

    /// <summary>
    /// Both texts must hold exactly eight bars of four beats, and Chords must end in a bar line,
    /// since Arrange joins chord texts directly and moves on by eight bars for each tune.
    /// </summary>
    sealed record Tune(string Melody, string Chords);

    /// <summary>How the others play along; each pattern is a bar of eighths, the beats of sixteenths.</summary>
    sealed record Manner(
        string Strum, string Bass, string Shaker, string Thump, double Swing, string Brush = ".", string Clock = ".",
        string Between = ".", float Echo = Room.Small);

    static readonly Tune Kettle = new("""
        g4/2 c5/2 e5 d5/2 c5/2 a4 | g4*2 e5*2 | f5/2 e5/2 d5 b4/2 c5/2 d5 | c5*2 g4*2 |
        g4/2 c5/2 e5 g5/2 e5/2 c5 | a4*2 c5*2 | b4/2 c5/2 d5 g4/2 a4/2 b4 | c5*3 - |
        """, "C | C | Dm7 G7 | C | C | F | G7 | C |");

    static readonly Tune Ribbon = new("""
        e5*1.5 d5/2 c5 e5 | a4*2 -/2 a4/2 b4/2 c5/2 | d5*1.5 c5/2 b4 d5 | g4*3 - |
        c5*1.5 d5/2 e5 f5 | g5 e5 c5*2 | d5/2 e5/2 f5/2 d5/2 b4 g4 | c5*3 - |
        """, "Am7 | Fmaj7 | G6 | C6 | Am7 | C6 | Dm7 G7 | C6 |");

    static readonly Tune Hammer = new("""
        c5/2 c5/2 g4 e4/2 g4/2 c5 | d5/2 d5/2 a4 f4/2 a4/2 d5 | e5/2 e5/2 c5/2 e5/2 g5 e5 | d5*2 g4*2 |
        c5/2 c5/2 g4 e4/2 g4/2 c5 | f5/2 e5/2 d5/2 c5/2 a4 d5 | g4/2 b4/2 d5/2 g5/2 f5 d5 | c5 g4 c5 - |
        """, "C6 | Dm7 | C6 | G7 | C6 | Fmaj7 | G7 | C6 |");

    static readonly Tune Window = new("""
        e5*2 g5 b4 | c5*3 e5 | d5*2 f5 a4 | b4*3 - | a4/2 b4/2 c5 e5 a5 | g5*2 e5*2 | f5 d5 b4 g4 | c5*3 - |
        """, "Cmaj7 | Am7 | Dm7 | G7 | Fmaj7 | C6 | Dm7 G7 | C6 |");

    static readonly Tune Lantern = new("""
        e5*1.5 d5/2 b4*2 | d5 b4/2 a4/2 g4*2 | a4/2 b4/2 d5 e5 g5 | e5*3 - | g5*1.5 e5/2 d5*2 | e5 d5/2 b4/2 a4*2 | g4/2 a4/2 b4 d5 b4 | a4*3 - |
        """, "Em | G | Am | Em | C | Am | G | Am |");

    /// <summary>
    /// Steam is written round G, not C. A shift counts from the notes as they stand, so 5 brings
    /// this tune to C while it brings Kettle to F.
    /// </summary>
    static readonly Tune Steam = new("""
        d5*1.5 e5/2 g5*2 | a5 g5/2 e5/2 d5*2 | b4/2 d5/2 e5 g5 e5 | d5*3 - | a4*1.5 b4/2 d5*2 | e5 d5/2 b4/2 a4*2 | b4/2 a4/2 g4 a4 b4 | g4*3 - |
        """, "G | C | Em | G | Am | Em | C D7 | G |");

    static readonly Tune Pebble = new("""
        c5/2 e5/2 g5 e5/2 c5/2 a4 | b4/2 d5/2 g4*2 b4 | a4/2 c5/2 f5 e5 c5 | c5*1.5 d5/2 e5*2 |
        f5/2 e5/2 d5/2 c5/2 a4 c5 | e5/2 d5/2 c5/2 b4/2 g4 c5 | d5 f5/2 d5/2 b4 d5 | c5*3 - |
        """, "C | G | F | C | F | C | G7 | C |");

    static readonly Tune Breeze = new("""
        a4*1.5 c5/2 e5*2 | f5 e5/2 c5/2 a4*2 | g4/2 c5/2 e5 g5 e5 | d5*3 - |
        a4*1.5 c5/2 e5 a5 | g5 f5/2 e5/2 c5*2 | d5/2 e5/2 f5 d5 b4 | c5*3 - |
        """, "Am | F | C | G | Am | C | Dm7 G7 | C |");

    static readonly Tune Crumb = new("""
        e5/2 g5/2 a5 g5/2 e5/2 d5 | c5*1.5 e5/2 d5*2 | a4/2 c5/2 d5 f5 e5 | d5*3 - |
        e5/2 g5/2 a5 c6 b5/2 a5/2 | g5*1.5 e5/2 b4*2 | d5/2 e5/2 f5 d5/2 b4/2 d5 | c5*3 - |
        """, "C6 | Am7 | Dm7 | G7 | C6 | Em7 | Dm7 G7 | C6 |");

    static readonly Tune Harbour = new("""
        g5*1.5 e5/2 c5 e5 | a5*2 f5 c5 | g5/2 a5/2 g5 e5 c5 | d5*3 - |
        c5 e5 a5*2 | a5*1.5 g5/2 f5*2 | f5 d5 b4 d5 | c5*3 - |
        """, "C6 | Fmaj7 | C6 | G7 | Am7 | Fmaj7 | Dm7 G7 | C6 |");

    static readonly Tune Marble = new("""
        a4 c5 e5*2 | d5*1.5 f5/2 a5*2 | g5 f5/2 d5/2 b4*2 | e5*3 - |
        c5 e5 a5 g5 | f5*2 d5 f5 | b4 d5 g5*2 | e5*3 - |
        """, "Am7 | Dm7 | G7 | C6 | Fmaj7 | Dm7 | G7 | Am7 |");

    static readonly Tune Ponder = new("""
        e5*3 g5 | b5*2 g5*2 | a5 g5 e5 c5 | d5*3 - | c5*2 e5 a5 | g5*2 e5 b4 | d5 f5 a5 f5 | d5*2 g5*2 |
        """, "C6 | Em7 | Fmaj7 | G7 | Am7 | Em7 | Dm7 | G7 |");

    static readonly Tune Biscuit = new("""
        a5*1.5 g5/2 e5 c5 | b4 d5 g5*2 | f5*1.5 e5/2 d5 a4 | b4*2 g4*2 |
        c5/2 e5/2 a5 g5 e5 | d5 g5 e5 c5 | f5 d5 g5 b4 | c5*3 - |
        """, "Fmaj7 | Em7 | Dm7 | G7 | Fmaj7 | Em7 Am7 | Dm7 G7 | C6 |");

    static readonly Tune Petal = new("""
        d5*1.5 b4/2 g4 b4 | e5*2 g5*2 | e5 c5 a4 c5 | f#5*3 - |
        g5*1.5 b5/2 d6 b5 | a5*2 f#5 d5 | e5 g5 f#5 a5 | g5*3 - |
        """, "G6 | Em7 | Am7 | D7 | G6 | Bm7 | Am7 D7 | G6 |");

    // The float bobs, lies still, and bobs again.
    static readonly Tune Float = new("""
        g5/2 e5/2 g5 - e5 | a5/2 e5/2 a5 - - | f5/2 d5/2 f5 a5 c6 | b5*1.5 a5/2 g5*2 |
        g5/2 e5/2 g5 - c6 | b5/2 a5/2 e5*2 c5 | d5 f5 e5/2 d5/2 b4 | c5*3 - |
        """, "C6 | Am7 | Dm7 | G7 | C6 | Am7 | Dm7 G7 | C6 |");

    static readonly Tune Ripple = new("""
        a4/2 c5/2 e5 a5*2 | g5*1.5 e5/2 b4*2 | a4/2 d5/2 f5 a5*2 | g5*3 - |
        c6*1.5 a5/2 f5 e5 | g5 e5 c5*2 | d5/2 -/2 d5/2 -/2 f5 - | d5*2 g4 - |
        """, "Fmaj7 | Em7 | Dm7 | C6 | Fmaj7 | Em7 Am7 | Dm7 | G7 |");

    /// <summary>
    /// The order matters: static fields are set from top to bottom, and Cafe, Clockwork and Garden
    /// copy a manner above them. Placed before its model, a copy would be made from null and the
    /// class would fail to load. Garden also takes over the harp of Hush.
    /// </summary>
    static readonly Manner
        Stroll = new("D.DU.UDU", "r..rf...", "x.x.X.xx", "X.......x.......", 0.14),
        March = new("D.x.D.x.", "r.f.r.f.", "x.xxX.x.", "X...x...X...x...", 0),
        Cosy = new("D...U.D.", "r...f...", "x...x...", "X...............", 0.08),
        Beach = new("D..U..D.", "r..f..r.", "x.xxX.xx", "X.....x.........", 0),
        // So few play there that a harp helps out while nobody leads.
        Hush = new("D.......", "r.......", "x...............", "................", 0) { Between = "0.213.2." },
        // One more player, whom nobody else has.
        Cafe = Cosy with { Brush = "....x.......x..x" },
        Clockwork = March with { Clock = "x.x.x.x.x.x.x.x." },
        Garden = Hush with { Strum = "........", Shaker = "........", Echo = Room.Open };

    /// <summary>
    /// Clock is the wood block here, while manner.Clock is the pattern it plays.
    /// </summary>
    static readonly Instrument
        Marimba = Struck.Marimba(),
        Box = Struck.MusicBox(),
        Bells = Struck.Glockenspiel(),
        Thumbs = Struck.Kalimba(),
        Clock = Struck.WoodBlock(),
        Flute = Blown.Recorder(), Whistle = Blown.Whistle(), Clarinet = Blown.Clarinet(), Bellows = Blown.Bellows(),
        Harp = Plucked.Harp(), Fiddle = Plucked.Pizzicato(), Uke = Plucked.Ukulele(), Bass = Plucked.Bass(), Seeds = new Shaken();

    public void Declare(ContentList list)
    {
        // Half tones up or down from C. The sound effects' notes are those of C: only F and G, its neighbours, go with them.
        Add(list, 40, 100, -5, Fiddle, Marimba, Cosy, Marble, Breeze);
        // Where people think: slow, and three minutes long.
        Add(list, 60, 100, 0, Harp, Marimba, Stroll, Ponder, Marble, Pebble, Window);
        Add(list, 90, 96, 0, Whistle, Uke, Beach, Harbour, Pebble, Breeze);
        // The copy changes swing and echo for this place alone, and Beach stays as it is for the
        // others that use it.
        Add(list, Angling, 84, 0, Thumbs, Flute, Beach with { Swing = 0.14, Echo = Room.Open }, Ripple, Float);
        // Five half tones up turn the C6 of Ribbon into F6; in the next line, five down turn the
        // C6 of Hammer into G6.
        Add(list, BGM_ID.Facility_ClothesStore, 106, 5, Flute, Box, Stroll, Ribbon, Petal);
        Add(list, BGM_ID.Facility_FarmLand, 110, -5, Whistle, Marimba, Stroll, Hammer, Pebble);
        Add(list, BGM_ID.Facility_PolishYourself, 92, 5, Box, Harp, Cosy, Window, Steam);
        // Clockwork ticks eight times a bar. At 120 a bar lasts two seconds, which makes four
        // ticks a second.
        Add(list, BGM_ID.Facility_Watchmaker, 120, 0, Bells, Marimba, Clockwork, Kettle, Window);
        Add(list, BGM_ID.Facility_GeneralStore, 108, 0, Marimba, Flute, Stroll, Crumb, Kettle);
        Add(list, BGM_ID.Facility_Quarry, 96, -5, Marimba, Harp, March, Hammer, Lantern);
        Add(list, BGM_ID.Facility_LuxuryStore, 84, 5, Harp, Flute, Cosy, Petal, Breeze);
        Add(list, BGM_ID.Facility_Factory, 126, -5, Fiddle, Clarinet, March, Hammer, Kettle);
        Add(list, BGM_ID.Facility_SalesOutlet, 118, 0, Thumbs, Whistle, Stroll, Biscuit, Petal);
        Add(list, BGM_ID.Facility_CoffeeShop, 88, -5, Clarinet, Harp, Cafe, Biscuit, Ribbon);
        Add(list, BGM_ID.Facility_FastFoodRestaurant, 130, 5, Marimba, Whistle, Stroll, Kettle, Pebble);
        Add(list, BGM_ID.Facility_DepartmentStore, 114, 5, Flute, Thumbs, Stroll, Petal, Ribbon);
        Add(list, BGM_ID.Facility_Simple, 100, 0, Thumbs, Flute, Cosy, Crumb, Biscuit);
        Add(list, BGM_ID.Facility_MusicBox, 80, 5, Box, Harp, Hush, Lantern, Window);
        Add(list, BGM_ID.Facility_MusicStore, 116, 0, Uke, Flute, Stroll, Biscuit, Ribbon);
        Add(list, BGM_ID.Facility_RadioTower, 122, 0, Whistle, Clarinet, Beach, Harbour, Crumb);
        Add(list, BGM_ID.Facility_ToyStore, 128, 5, Bells, Fiddle, March, Crumb, Hammer);
        Add(list, BGM_ID.Facility_PoliceStation, 112, -5, Fiddle, Clarinet, March, Lantern, Steam);
        Add(list, BGM_ID.Facility_JapaneseStyle, 76, 0, Harp, Flute, Garden, Lantern, Steam);
    }

    /// <summary>
    /// Music.Add is called from this one place, so all the houses are registered with the same file
    /// and line. At least one tune is needed: with none, Arrange would fail at tunes[^1] when the
    /// asset is built.
    /// </summary>
    static void Add(
        ContentList list, int id, double tempo, int shift, Instrument lead, Instrument friend, Manner manner, params Tune[] tunes)
        => Music.Add(list, id, () => Arrange(tempo, shift, lead, friend, manner, tunes));

    /// <summary>All tunes by one instrument; then nobody leads, and one hears the others; then all tunes by its friend.</summary>
    static Score Arrange(double tempo, int shift, Instrument lead, Instrument friend, Manner manner, Tune[] tunes)
    {
        // The playing methods change this score in place, which is why their results can be
        // dropped below. With two tunes it has 16 + 8 + 16 = 40 bars; with four it has 72, and
        // with the two of the opening that is 74 bars, or about 178 seconds at 100.
        var score = new Score(tempo, swing: manner.Swing);
        var (chords, bar) = ("", 0);
        Lead(lead, 0.52, -0.2);
        // The middle goes over the chords of the last tune once more. In most manners Between is a
        // lone dot and the harp stays silent; Hush and Garden give it notes.
        score.Pick(Harp, tunes[^1].Chords, manner.Between, 60, 0.42, 0.1, shift, bar);
        (chords, bar) = (chords + tunes[^1].Chords, bar + 8);
        Lead(friend, 0.42, 0.2);
        // The accompaniment comes last because chords is complete only after both calls of Lead.
        // Every player is called for every manner, and a pattern of dots keeps out those who are
        // not wanted. The beats take no shift, having no chords to follow.
        score.Strum(Uke, chords, manner.Strum, 60, 0.56, 0.3, shift)
            .Walk(Bass, chords, manner.Bass, 40, 0.42, shift)
            .Hold(Bellows, chords, 53, 0.06, -0.3, shift)
            .Beat(Seeds, Shaken.Shaker, manner.Shaker, 0.28, -0.4)
            .Beat(Seeds, Shaken.Thump, manner.Thump, 0.25)
            .Beat(Seeds, Shaken.Brush, manner.Brush, 0.5, 0.3)
            .Beat(Clock, 79, manner.Clock, 0.2, 0.4);
        // The opening borrows the first two bars of the first tune: for Kettle, cutting at the bar
        // lines and joining again gives C | C. The echo is set on this score, to which the main
        // one is then joined.
        return Players.Opening(
            new Score(tempo, swing: manner.Swing) { Echo = manner.Echo }, string.Join('|', tunes[0].Chords.Split('|')[..2]),
            shift).Then(score);

        // Works on the chords and bar of Arrange itself, so each call goes on where the last one
        // stopped, and the order of the calls is the order of the piece.
        void Lead(Instrument who, double strength, double pan)
        {
            foreach (var tune in tunes)
            {
                // The melody is placed before bar moves on. With two tunes the lead starts at bars
                // 0 and 8, the friend at 24 and 32.
                score.Play(who, tune.Melody, strength, pan, shift, bar);
                (chords, bar) = (chords + tune.Chords, bar + 8);
            }
        }
    }
}

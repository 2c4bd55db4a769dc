using Mewkin2;

namespace Authoring.Sounds;

/// <summary>
/// Music for the insides of the houses and for special places. A few small tunes go round the island; each house plays two
/// of them in its own way, with its own instruments and at its own pace.
/// </summary>
sealed class ShopMusic : IContent
{
    sealed record Tune(string Melody, string Chords);

    /// <summary>How the others play along; each pattern is a bar of eighths, the beats of sixteenths.</summary>
    sealed record Manner(string Strum, string Bass, string Shaker, string Thump, double Swing);

    static readonly Tune Kettle = new("""
        g4/2 c5/2 e5 d5/2 c5/2 a4 | g4*2 e5*2 | f5/2 e5/2 d5 b4/2 c5/2 d5 | c5*2 g4*2 |
        g4/2 c5/2 e5 g5/2 e5/2 c5 | a4*2 c5*2 | b4/2 c5/2 d5 g4/2 a4/2 b4 | c5*3 - |
        """, "C | C | Dm7 G7 | C | C | F | G7 | C |");

    static readonly Tune Ribbon = new("""
        e5*1.5 d5/2 c5 e5 | a4*2 -/2 a4/2 b4/2 c5/2 | d5*1.5 c5/2 b4 d5 | g4*3 - |
        c5*1.5 d5/2 e5 f5 | g5 e5 c5*2 | d5/2 e5/2 f5/2 d5/2 b4 g4 | c5*3 - |
        """, "Am | F | G | C | Am | C | Dm7 G7 | C |");

    static readonly Tune Hammer = new("""
        c5/2 c5/2 g4 e4/2 g4/2 c5 | d5/2 d5/2 a4 f4/2 a4/2 d5 | e5/2 e5/2 c5/2 e5/2 g5 e5 | d5*2 g4*2 |
        c5/2 c5/2 g4 e4/2 g4/2 c5 | f5/2 e5/2 d5/2 c5/2 a4 d5 | g4/2 b4/2 d5/2 g5/2 f5 d5 | c5 g4 c5 - |
        """, "C | Dm7 | C | G7 | C | F | G7 | C |");

    static readonly Tune Window = new("""
        e5*2 g5 b4 | c5*3 e5 | d5*2 f5 a4 | b4*3 - | a4/2 b4/2 c5 e5 a5 | g5*2 e5*2 | f5 d5 b4 g4 | c5*3 - |
        """, "C | Am7 | Dm7 | G7 | F | C | Dm7 G7 | C |");

    static readonly Tune Lantern = new("""
        e5*1.5 d5/2 b4*2 | d5 b4/2 a4/2 g4*2 | a4/2 b4/2 d5 e5 g5 | e5*3 - | g5*1.5 e5/2 d5*2 | e5 d5/2 b4/2 a4*2 | g4/2 a4/2 b4 d5 b4 | a4*3 - |
        """, "Em | G | Am | Em | C | Am | G | Am |");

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

    static readonly Manner
        Stroll = new("D.DU.UDU", "r..rf...", "x.x.X.xx", "X.......x.......", 0.14),
        March = new("D.x.D.x.", "r.f.r.f.", "x.xxX.xx", "X...x...X...x...", 0),
        Cosy = new("D...U.D.", "r...f...", "x...x...", "X...............", 0.08),
        Beach = new("D..U..D.", "r..f..r.", "x.xxx.xx", "X.....x.........", 0),
        Hush = new("D.......", "r.......", "........", "................", 0);

    static readonly Instrument Marimba = Struck.Marimba();
    static readonly Instrument Box = Struck.MusicBox();
    static readonly Instrument Bells = Struck.Glockenspiel();
    static readonly Instrument Flute = Blown.Recorder();
    static readonly Instrument Whistle = Blown.Whistle();
    static readonly Instrument Harp = Plucked.Harp();
    static readonly Instrument Uke = Plucked.Ukulele(), Bass = Plucked.Bass(), Bellows = Blown.Bellows(), Seeds = new Shaken();

    public void Declare(ContentList list)
    {
        // Half tones up or down from C. The sound effects' notes are those of C: only F and G, its neighbours, go with them.
        Add(list, BGM_ID.UI_Gacha, 132, 5, Marimba, Bells, March, Hammer, Kettle);
        Add(list, 9, 100, 0, Box, Flute, Cosy, Kettle, Window);
        Add(list, 40, 112, -5, Marimba, Flute, Stroll, Ribbon, Kettle, Breeze);
        Add(list, 60, 128, 0, Marimba, Whistle, March, Kettle, Hammer, Pebble, Breeze);
        Add(list, 90, 108, 0, Flute, Marimba, Stroll, Hammer, Ribbon, Pebble);
        Add(list, BGM_ID.Scene_DayTime_2, 88, 0, Harp, Flute, Cosy, Steam, Lantern, Steam, Breeze);
        Add(list, BGM_ID.Scene_DayTime_3, 116, 0, Whistle, Marimba, Beach, Ribbon, Hammer, Kettle);
        Add(list, BGM_ID.Facility_ClothesStore, 106, 5, Flute, Box, Stroll, Ribbon, Window);
        Add(list, BGM_ID.Facility_FarmLand, 110, -5, Whistle, Marimba, Stroll, Hammer, Ribbon);
        Add(list, BGM_ID.Facility_FireDepartment, 134, 0, Marimba, Whistle, March, Hammer, Pebble);
        Add(list, BGM_ID.Facility_PolishYourself, 92, 5, Box, Harp, Cosy, Window, Ribbon);
        Add(list, BGM_ID.Facility_Watchmaker, 120, 0, Bells, Marimba, March, Kettle, Window);
        Add(list, BGM_ID.Facility_GeneralStore, 108, 0, Marimba, Flute, Stroll, Kettle, Ribbon);
        Add(list, BGM_ID.Facility_Quarry, 96, -5, Marimba, Harp, March, Hammer, Lantern);
        Add(list, BGM_ID.Facility_LuxuryStore, 84, 5, Harp, Flute, Cosy, Window, Breeze);
        Add(list, BGM_ID.Facility_Factory, 126, -5, Marimba, Bells, March, Hammer, Kettle);
        Add(list, BGM_ID.Facility_SalesOutlet, 118, 0, Whistle, Marimba, Stroll, Kettle, Hammer);
        Add(list, BGM_ID.Facility_CoffeeShop, 88, -5, Harp, Flute, Cosy, Ribbon, Window);
        Add(list, BGM_ID.Facility_FastFoodRestaurant, 130, 5, Marimba, Whistle, Stroll, Kettle, Pebble);
        Add(list, BGM_ID.Facility_DepartmentStore, 114, 5, Flute, Bells, Stroll, Ribbon, Kettle);
        Add(list, BGM_ID.Facility_Simple, 100, 0, Marimba, Box, Cosy, Kettle, Window);
        Add(list, BGM_ID.Facility_MusicBox, 80, 5, Box, Box, Hush, Window, Ribbon);
        Add(list, BGM_ID.Facility_MusicStore, 116, 0, Uke, Flute, Stroll, Ribbon, Hammer);
        Add(list, BGM_ID.Facility_RadioTower, 122, 0, Whistle, Bells, Beach, Kettle, Lantern);
        Add(list, BGM_ID.Facility_ToyStore, 128, 5, Bells, Marimba, March, Kettle, Hammer);
        Add(list, BGM_ID.Facility_PoliceStation, 112, -5, Flute, Marimba, March, Hammer, Ribbon);
        Add(list, BGM_ID.Facility_JapaneseStyle, 76, 0, Harp, Flute, Hush, Lantern, Steam);
    }

    static void Add(ContentList list, int id, double tempo, int shift, Instrument lead, Instrument friend, Manner manner, params Tune[] tunes)
        => Music.Add(list, id, () => Arrange(tempo, shift, lead, friend, manner, tunes));

    /// <summary>Each tune is played by one instrument, then by the other with the first one answering an octave away.</summary>
    static Score Arrange(double tempo, int shift, Instrument lead, Instrument friend, Manner manner, Tune[] tunes)
    {
        var score = new Score(tempo, swing: manner.Swing);
        var chords = "";
        var bar = 0;
        foreach (var tune in tunes)
        {
            score.Play(lead, tune.Melody, 0.52, -0.2, shift, bar);
            score.Play(friend, tune.Melody, 0.42, 0.2, shift, bar + 8);
            score.Play(lead, tune.Melody, 0.18, -0.3, shift + 12, bar + 8);
            chords += tune.Chords + tune.Chords;
            bar += 16;
        }
        return score
            .Strum(Uke, chords, manner.Strum, 60, 0.34, 0.3, shift)
            .Walk(Bass, chords, manner.Bass, 40, 0.6, shift)
            .Hold(Bellows, chords, 53, 0.06, -0.3, shift)
            .Beat(Seeds, Shaken.Shaker, manner.Shaker, 0.16, -0.4)
            .Beat(Seeds, Shaken.Thump, manner.Thump, 0.36);
    }
}

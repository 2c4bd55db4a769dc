using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// Little stories with several who talk. The first is the player's partner, the others stand beside it.
sealed partial class TalkContent
{
    const int Mochi = 1000, Kinako = 1001, Mitarashi = 1002, Goma = 1003, Yuzu = 1006, Konbu = 1012, Azuki = 1016;

    /// <summary>At home on every island.</summary>
    const int Mayor = Mewkin2.NPCID.Village_Mayor_ID;

    static Talk Story(int number, params int[] others)
    {
        var talk = new Talk($"{number:D8}").Camera(others.Length > 1 ? 0 : 0.4f, 0.35f, 0, others.Length > 1 ? 9.5f : 8, seconds: 0, wait: false);
        for (var i = 0; i < others.Length; i++)
            talk.Enter(i + 1, others[i], i == 0 ? 0.8f : -0.8f, 0.1f, others[i] == Mayor ? Mewkin2.CmdCharIn.CharaType.UniqueNPC : Mewkin2.CmdCharIn.CharaType.PlayerMewkin);
        return talk.Curtain(isOpen: true);
    }

    static IEnumerable<Talk> Stories() =>
    [
        Story(1, Kinako, Mitarashi).Say("…と いうわけニャ。", "nod").Say(1, "だから、${USER_NAME}を\nまってたニャ！", "joy", Happy, Glad).Say(2, "しまを みせるニャ！", "beckon", Onpu, Glad)
            .Fly(CameraFlights.AroundTheIsland).CameraBack(0.6f).Camera(0, 0.35f, 0, 9.5f, 0.3f)
            .Say(1, "つぎは、あたらしい\nおうちニャ！ いこうニャ！", "beckon", Onpu, Glad),
        Story(2, Mochi).Say("いいことを かんがえたニャ。\nジャムパンニャ！", "hop", Hirameki, Glad).Say(1, "いいニャ。ジャムは？").Say("ないニャ。", "nod").Say(1, "じゃあ、パンニャ。")
            .Say("…パンでも いいニャ？", "pause_shy", Question)
            .Ask(("パン、だいすき", static t => t.Say("よかったニャ！\nジャムは きもちで のせたニャ。", "joy", Heart, Glad)), ("ジャムを つくろう", static t => t.Say(1, "おおごとに なってきたニャ。", "stretch", Ase2, Surprised)))
            .Say(1, "おなかが すいたニャ。", mood: Dreamy),
        Story(3, Goma).Say("${SLOT1_NAME}、かくれんぼ するニャ！", "beckon", mood: Glad).Say(1, "もう してるニャ。").Say("…いつからニャ？", "surprise", Surprise, Surprised).Say(1, "きのうからニャ。", mood: Proud)
            .Ask(("みつけた！", static t => t.Say(1, "やっとニャ。\nちょっと さみしかったニャ。", "cuddle", Heart, Glad)), ("ずっと そこに いたね", static t => t.Say(1, "かくれるのが うますぎて、\nとなりで ごはん たべてたニャ。", "nod")))
            .Say("こんどは ぼくが かくれるニャ。\nさがしてニャ！", "run", Onpu, Glad),
        Story(4, Konbu, Azuki).Say("だれが いちばん\nおおきいニャ？", "pause_curious", Question).Say(1, "ぼくニャ。", "pause_proud", mood: Proud).Say(2, "わたしニャ。", "stretch", mood: Proud).Say("じゃあ、せいくらべニャ！", "clap", mood: Glad)
            .Say(1, "せのびは なしニャ。").Say(2, "これは もともとニャ。", "stretch", Ase2)
            .Ask(("みんな おなじ", static t => t.Say("おなじが いちばん\nおおきいって ことニャ！", "joy", Hirameki, Glad)), ("耳まで いれる？", static t => t.Say(1, "耳は ずるいニャ！", "tantrum", Angry, Cross).Say(2, "耳は いのちニャ。", "nod"))),
        Story(5, Yuzu).Say("おふろに はいりたいニャ。", mood: Dreamy).Say(1, "うみが あるニャ。", "pause_cool").Say("つめたいニャ。").Say(1, "みかんを いれるニャ。", "goodjob", Hirameki, Proud).Say("うみに？", "surprise", Question, Surprised)
            .Ask(("みかんが たりない", static t => t.Say(1, "あと、100まんこで\nちょうど いいニャ。", "nod")), ("いいゆだね", static t => t.Say("まだ なにも はじまってないニャ。", "stretch", Ase2)))
            .Say("きょうは ひなたに はいるニャ。", "stretch", Happy, Glad),
        Story(6, Mitarashi, Kinako).Say("たいへんニャ！\nじけんニャ！", "run", Surprise, Surprised).Say("だいじな パンが\nきえたニャ！", "tantrum", Angry, Cross).Say(1, "もぐもぐ。", mood: Glad).Say(2, "なぞニャ…。", "pause_curious", Question)
            .Ask(("${SLOT1_NAME}、口もと", static t => t.Say(1, "これは… もようニャ。", "pause_shy", Ase3, Surprised)), ("なぞだね", static t => t.Say(1, "もぐ… まったくニャ。", "nod", mood: Proud)))
            .Say(2, "もう 1こ やけたニャ。", "wave", mood: Glad).Say(1, "なぞが とけたニャ。\nおなかが すいてたニャ。", "bow", Happy, Glad),
        Story(7, Goma, Mochi).Say("みんなで しゃしん とるニャ！", "beckon", Kira, Glad).Say(1, "うつってるニャ？").Say(2, "のびてるニャ？", "stretch").Say("せーの…").Say("…カメラ、だれが もってるニャ？", "surprise", Question, Surprised)
            .Ask(("もってるよ", static t => t.Say("さすが ${USER_NAME}ニャ！\nはい、もちっ。", "goodjob", Kira, Glad)), ("目に やきつけたよ", static t => t.Say(1, "それが いちばん\nなくさないニャ。", "nod", Heart, Glad))),
        Story(8, Azuki).Say("よる、ほしを みたニャ。", "pause_dreamy", mood: Dreamy).Say(1, "ほし、いくつ あったニャ？").Say("ふたつニャ。").Say(1, "すくないニャ。", mood: Surprised).Say("すぐ ねちゃったニャ。", "nod", Ase2, Sleepy)
            .Ask(("こんやは いっしょに", static t => t.Say(1, "3つは みたいニャ。", "joy", Onpu, Glad)), ("ねるのも だいじ", static t => t.Say("ほしも そう いってたニャ。", "cuddle", Heart, Glad))),
        Story(9, Mitarashi, Yuzu).Say("おみせやさんごっこ、するニャ。", "clap", mood: Glad).Say(1, "いらっしゃいませニャ。", "bow").Say(2, "いらっしゃいませニャ。", "bow").Say("いらっしゃいませニャ。", "bow").Say("…おきゃくさんが いないニャ。", "surprise", Ase2, Surprised)
            .Ask(("ごめんください", static t => t.Say(1, "きたニャ！", "hop", Surprise, Glad).Say(2, "ほんものニャ！", "hop", Kira, Glad).Say("なにも うってないニャ！", "tantrum", Ase3, Surprised)), ("いらっしゃいませ", static t => t.Say("4人めニャ…。", "nod", Gakkari, Down)))
            .Say("また あした ひらくニャ。", "wave"),
        Story(10, Mayor).Say("村長、なに してるニャ？", "pause_curious", Question).Say(1, "しごとじゃ。\nすわって しまを ながめる。", mood: Dreamy).Say("かんたんそうニャ。").Say(1, "そう おもうじゃろ。\nこしが いたいんじゃ。", "stretch", Ase2)
            .Ask(("かわりましょうか", static t => t.Say(1, "おお！ では、ゆうがたまで…\nいや、おやつまでで ええ。", "joy", Heart, Glad)), ("おつかれさまです", static t => t.Say(1, "ほっほ。その ひとことで、\nあと 3じかん すわれるのう。", "nod", Happy, Glad)))
            .Say("ぼくも すわる れんしゅうニャ。", "stretch", mood: Sleepy),
        Story(11, Mayor).Say(1, "きのう、くぎを 1本 うったぞ。", "pause_proud", mood: Proud).Say("すごいニャ！\nどのくらい かかったニャ？", "clap", mood: Glad).Say(1, "あさから ゆうがたまでじゃ。", "nod").Say("おおきい くぎニャ。", mood: Surprised).Say(1, "ふつうの くぎじゃ。\nおやつを はさんだでの。", feeling: Ase2)
            .Ask(("みせてください", static t => t.Say(1, "まっすぐじゃろ。\nくびを かしげて みるんじゃ。", "pause_proud", Kira, Proud)), ("おやつは なに？", static t => t.Say(1, "まんじゅう 3つじゃ。\n…くぎより おおいのう。", "surprise", Hirameki, Surprised)))
            .Say("あしたは 2本めニャ。", "salute", mood: Glad).Say(1, "あしたは おやすみじゃ。", "stretch", mood: Dreamy),
        Story(12, Mayor).Say(1, "ながい たびに でるなら、\nなにを もっていくかの。", "pause_curious", Question).Say("おひるねニャ。", mood: Proud).Say(1, "それは もちものかの。").Say("まくらは おいていくニャ。\nひざが あるニャ。", "nod", mood: Wink)
            .Ask(("ひざ、かします", static t => t.Say("ほらニャ。\nもう じゅんびできたニャ。", "cuddle", Heart, Glad)), ("おべんとうも いるよ", static t => t.Say(1, "それじゃ！\n…もう たべたがの。", "surprise", Ase3, Surprised)))
            .Say(1, "いそがんで ええ。\nしまは にげんからの。", "wave", Onpu, Glad),
    ];
}

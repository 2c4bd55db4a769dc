using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// Wishes that somebody tells of, and what comes of them.
sealed partial class TalkContent
{
    /// <summary>
    /// The number is the only tie between a talk and its mission: Wish(501) gives tlk_wish_501, and
    /// Thanks(501) gives tlk_thanks_501. A wrong number would therefore put the words under another
    /// mission's name, and a repeated one would claim a path already taken. This helper only starts
    /// the talk; the method of the same name on Talk, called further down the chain, is a different
    /// one and adds the two answers to the wish.
    /// </summary>
    static Talk Wish(int mission) => new($"tlk_wish_{mission}");

    /// <summary>Whoever comes in somebody's name brings its words along.</summary>
    static Talk Thanks(int mission) => new Talk($"tlk_thanks_{mission}")
        .IfStandIn(static t => t.Say($"${{{MissionController.WisherName}}}から\nでんごんニャ！", "salute", mood: Proud));

    static IEnumerable<Talk> Wishes() =>
    [
        Wish(501).Say("${USER_NAME}、たいへんニャ。", "call", Surprise, Surprised).Say("パンが、ジャムを\nまってるニャ。", "pause_shy", MissionOrder, Dreamy)
            .Wish(
                ("まかせて", static t => t.Say("パンに つたえてくるニャ！", "joy", Happy, Glad)),
                ("だれが まってるの？", static t => t.Say("パンニャ。\n…ぼくも ちょっとニャ。", "pause_shy", Ase2, Wink))),
        Thanks(501).Say("ジャムニャ！\nパンが ないて よろこぶニャ！", "joy", MissionAchieved, Glad).Thank("bow").Say("…ないてるのは ぼくニャ。", "cuddle", Heart, Dreamy),

        Wish(502).Say("この しま、すきニャ。", "pause_dreamy", mood: Dreamy).Say("でも、ひろばの すみが\nちょっと さみしいニャ。", "nod", MissionOrder)
            .Wish(
                ("どこ？", static t => t.Say("あっちニャ。\nみると、しっぽが さがるニャ。", "beckon", Question)),
                ("にぎやかに しよう", static t => t.Say("にぎやかに なるニャ？\nまちきれないニャ！", "hop", Onpu, Glad))),
        Thanks(502).Say("しっぽが さがらないニャ！", "surprise", MissionAchieved, Surprised).Thank("clap")
            .Say("こんどは ここが おきにいりニャ。\nきのうまでの ぶんも すわるニャ。", "stretch", Happy, Glad),

        Wish(531).Say("みなとの 船が、\nずーっと ねてるニャ。", "pause_curious", Question).Say("おしごとの ゆめを\nみてるニャ。ねごとで わかるニャ。", "nod", MissionOrder, Dreamy)
            .Wish(
                ("おこしてくるね", static t => t.Say("パンの においで\nおきるニャ。ぼくも そうニャ。", "salute", Happy, Glad)),
                ("船が ねごと？", static t => t.Say("「ぎぃ」ニャ。\nねぞうも わるいニャ。", "pause_cool", Ase2))),
        Thanks(531).Say("船、おきたニャ！", "surprise", MissionAchieved, Surprised).Thank("bow")
            .Say("みおくってたら、\nぼくが ねむくなったニャ。", "stretch", Ase2, Sleepy),

        Wish(503).Say("しーっ。\nうしろを みないでニャ。", "pause_curious").Say("みんな、きのうと\nおなじ ふくニャ。", "nod", MissionOrder, Surprised)
            .Wish(
                ("けがわだよ", static t => t.Say("それは いわない\nやくそくニャ。", "surprise", Ase3, Surprised)),
                ("きがえの じかんだ", static t => t.Say("さすが ${USER_NAME}ニャ。\n目が いいニャ。", "goodjob", Kira, Proud))),
        Thanks(503).Say("みたニャ！？\nすごく おしゃれだったニャ！", "excited", MissionAchieved, Surprised).Thank("clap")
            .Say("ぼくまで おしゃれに なった\nきが するニャ。", "pause_proud", Kira, Proud),

        Wish(504).Say("きょうは さかなの日ニャ。", "salute", mood: Proud).Say("きのうも さかなの日だったけど、\nさかなが こなかったニャ。", "nod", MissionOrder, Down)
            .Wish(
                ("つってくるよ", static t => t.Say("じゃあ、おさらを\nあっためておくニャ！", "hop", Happy, Glad)),
                ("いっしょに まとう", static t => t.Say("まつのは とくいニャ。\n5ひきぶん まてるニャ。", "pause_cool", mood: Proud))),
        Thanks(504).Say("1、2、3、4、5…\nぜんいん きたニャ！", "joy", MissionAchieved, Glad).Thank("bow").Say("あしたも さかなの日に\nするニャ。", "wave", Onpu, Glad),

        Wish(505).Say("ひるねの けんきゅう、\nしてるニャ。", "pause_proud", mood: Proud).Say("あと すこしで\nさいこうの ベッドニャ。", "stretch", MissionOrder, Dreamy)
            .Wish(
                ("板で つくるの？", static t => t.Say("そうニャ。\nかたいと、ゆめが こぼれないニャ。", "nod", Hirameki, Proud)),
                ("けんきゅう、がんばって", static t => t.Say("もう 3かい ねたニャ。", "salute", Kira, Sleepy))),
        Thanks(505).Say("できたニャ！\nさいこうの ベッドニャ！", "excited", MissionAchieved, Glad).Thank("bow")
            .Say("もったいなくて、となりで\nねてるニャ。", "stretch", Ase2, Dreamy),

        Wish(506).Say("おんせんの あとは…", "pause_dreamy", mood: Dreamy).Say("…なんだっけニャ。\nのどまで でてるニャ。", "pause_curious", MissionOrder)
            .Wish(
                ("お茶？", static t => t.Say("それニャ！\nのどまで はいってほしいニャ。", "surprise", Hirameki, Glad)),
                ("おひるね？", static t => t.Say("それは おんせんの\nとちゅうで すませたニャ。", "nod", Ase2, Sleepy))),
        Thanks(506).Say("ふー、ふー。\n…ちょうど いいニャ。", "cuddle", MissionAchieved, Glad).Thank("bow")
            .Say("さめるまで まつ あいだに、\nまた おんせん いってくるニャ。", "wave", Onpu, Glad),

        Wish(510).Say("パズルの ピースが\nひとつ あまったニャ。", "pause_curious", Question).Say("あなの ほうが、\nさがしてるかもニャ。", "nod", MissionOrder, Down)
            .Wish(
                ("といてくるね", static t => t.Say("ぼくは ピースを\nはげましておくニャ。", "cuddle", Heart, Glad)),
                ("どこの ピース？", static t => t.Say("そらの とこニャ。\nどれも そらニャ。", "pause_dreamy", mood: Dreamy))),
        Thanks(510).Say("ぱちんって、ここまで\nきこえたニャ！", "surprise", MissionAchieved, Glad).Thank("clap")
            .Say("あまった ピースは、\nぼくの たからものニャ。", "pause_proud", Kira, Proud),

        Wish(511).Say("「また きます」を\nあつめてるニャ。", "pause_proud", mood: Proud).Say("あと 5つで そろうニャ。", "nod", MissionOrder)
            .Wish(
                ("まかせて", static t => t.Say("ならべる たなを\nあけておくニャ！", "salute", Kira, Glad)),
                ("いま いくつ？", static t => t.Say("5つ たりない かずニャ。", "pause_cool", mood: Proud))),
        Thanks(511).Say("5つ そろったニャ！", "joy", MissionAchieved, Glad).Thank("bow")
            .Say("でも、ほんとに また きたら、\n10こに なるニャ…！", "surprise", Hirameki, Surprised),

        Wish(512).Say("くさの なかに、\nだれか いるニャ。", "pause_curious", Question).Say("よんでも、くさしか\nへんじ しないニャ。", "nod", MissionOrder)
            .Wish(
                ("さがしてみよう", static t => t.Say("やさしく ぬいてニャ。\nひとみしりかもニャ。", "pause_shy", Ase2)),
                ("くさは なんて？", static t => t.Say("「さわさわ」ニャ。", "sniff", Onpu))),
        Thanks(512).Say("いたニャ！", "hop", MissionAchieved, Surprised).Thank("bow")
            .Say("バッタさんだったニャ。\nあいさつの とちゅうで、\nとんでったニャ。", "wave", Ase2, Glad),

        Wish(513).Say("そらから なにか くるニャ。", "surprise", Surprise, Surprised).Say("ぼくの てが、あと\nしまの たかさだけ たりないニャ。", "stretch", MissionOrder)
            .Wish(
                ("つついてくるね", static t => t.Say("つんつんは、\nつまさきでニャ。", "hop", Happy, Glad)),
                ("とんでみたら？", static t => t.Say("とんだニャ。\nおりてきたニャ。", "nod", Ase2))),
        Thanks(513).Say("みてたニャ！\nいい つんつんだったニャ！", "clap", MissionAchieved, Glad).Thank("bow")
            .Say("そらが くすぐったそうに\nしてたニャ。", "pause_dreamy", Onpu, Dreamy),

        Wish(514).Say("すべりだいが\nすべらないニャ。", "pause_shy", mood: Down).Say("バターを ぬるニャ。\n…てんさいニャ。", "pause_proud", MissionOrder, Proud)
            .Wish(
                ("それは だめ", static t => t.Say("じゃあ、パンに ぬるニャ。\nパンも よく すべるニャ。", "nod", Hirameki, Glad)),
                ("てんさいだ", static t => t.Say("いわれると、てれるニャ。\n…あじみは ひつようニャ。", "pause_shy", Heart))),
        Thanks(514).Say("すべったニャ！", "joy", MissionAchieved, Glad).Thank("bow").Say("のどを、つるんとニャ。", "nod", Onpu, Glad),

        Wish(517).Say("ファッションショーを\nひらくニャ！", "excited", Kira, Glad).Say("しんさいんは ぼくニャ。\nおきゃくさんも ぼくニャ。", "salute", MissionOrder, Proud)
            .Wish(
                ("モデルは？", static t => t.Say("それを おねがいするニャ。\nふたりニャ。", "bow", Question)),
                ("たのしみ", static t => t.Say("はくしゅは\nまかせるニャ！", "clap", Onpu, Glad))),
        Thanks(517).Say("ふたりとも 1とうニャ！", "excited", MissionAchieved, Glad).Thank("clap").Say("しんさいん、\nないてるニャ。", "cuddle", Heart, Dreamy),

        Wish(519).Say("うみの むこうに\nてを ふってるニャ。", "wave", Onpu, Glad).Say("とおくて、みえないみたいニャ。", "nod", MissionOrder, Down)
            .Wish(
                ("船で つたえよう", static t => t.Say("2かい、ていねいに\nおねがいニャ。", "bow", Happy, Glad)),
                ("だれに ふってるの？", static t => t.Say("むこうで ふってる\nひとにニャ。", "pause_dreamy", mood: Dreamy))),
        Thanks(519).Say("ふりかえしてくれたって\nきいたニャ！", "joy", MissionAchieved, Glad).Thank("bow")
            .Say("いまから おかえしに\nふるニャ。いそがしいニャ。", "wave", Onpu, Glad),

        Wish(520).Say("ゆめで みた ばしょ、\nほんとに あるニャ？", "pause_dreamy", Question, Dreamy).Say("おきたら、ちずを\nわすれてきたニャ。", "nod", MissionOrder)
            .Wish(
                ("どんな ところ？", static t => t.Say("ふかふかで、\nさかなの なる木が あるニャ。", "pause_proud", Kira, Glad)),
                ("さがしてくるね", static t => t.Say("ぼくも ゆめから さがすニャ。\nはさみうちニャ。", "salute", Hirameki, Proud))),
        Thanks(520).Say("あったニャ？", "pause_curious", MissionAchieved).Thank("bow").Say("…いいニャ。そのかお、\nゆめでも みたニャ。", "cuddle", Heart, Glad),

        Wish(522).Say("おうちの せが のびるって\nほんとニャ？", "surprise", Question, Surprised).Say("ぼくも となりで\nのびてみるニャ。", "stretch", MissionOrder)
            .Wish(
                ("そだててみよう", static t => t.Say("しょうぶニャ！\nおうち、まけないニャ！", "excited", Kira, Glad)),
                ("もう のびてるよ", static t => t.Say("これは のびを\nしてるだけニャ。", "stretch", Ase2))),
        Thanks(522).Say("おうち、おおきいニャ！", "surprise", MissionAchieved, Surprised).Thank("clap")
            .Say("ぼくは よこに のびたニャ。\nひきわけニャ。", "pause_proud", mood: Proud),

        Wish(523).Say("みんなが ぼくの うわさを\nしてるニャ。", "pause_shy", mood: Down).Say("きいてきてほしいニャ。\nいい うわさだけニャ。", "nod", MissionOrder)
            .Wish(
                ("3つ きいてくるね", static t => t.Say("そのあいだ、いいこに\nしてるニャ。", "salute", Kira, Glad)),
                ("わるい うわさは？", static t => t.Say("それは ぼくが\nもう しってるニャ。", "pause_cool", Ase2))),
        Thanks(523).Say("どうだったニャ？", "pause_curious", MissionAchieved).Thank("bow")
            .Say("…みんな、おやつの\nはなしだったニャ！？", "surprise", Ase3, Surprised),

        Wish(525).Say("けさ、しっぽが\nあたりの かたちニャ。", "pause_proud", Kira, Proud).Say("ほら、くるんってニャ。", "chase_tail", MissionOrder, Glad)
            .Wish(
                ("ふくびきを ひこう", static t => t.Say("しっぽが もどる まえにニャ！", "run", Surprise, Glad)),
                ("いつも その かたち", static t => t.Say("まいにち ついてるニャ。", "pause_cool", mood: Proud))),
        Thanks(525).Say("あたったニャ？\nはずれたニャ？", "excited", MissionAchieved, Glad).Thank("clap")
            .Say("どっちでも、ぼくが\nついてくるニャ。", "cuddle", Heart, Glad),

        Wish(529).Say("ての かたちが、\nゆのみを まってるニャ。", "pause_shy").Say("ほら、なにも ないニャ。", "nod", MissionOrder, Down)
            .Wish(
                ("やいてくるね", static t => t.Say("この かたちで\nまってるニャ。", "salute", Happy, Glad)),
                ("つかれない？", static t => t.Say("3日めニャ。", "stretch", Ase2))),
        Thanks(529).Say("ぴったりニャ！", "joy", MissionAchieved, Glad).Thank("bow").Say("…てが もとに\nもどらないニャ。", "surprise", Ase3, Surprised),
    ];
}

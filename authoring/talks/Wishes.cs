using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// Wishes that somebody tells of, and what comes of them.
sealed partial class TalkContent
{
    static Talk Wish(int mission) => new($"tlk_wish_{mission}");
    static Talk Thanks(int mission) => new($"tlk_thanks_{mission}");

    static IEnumerable<Talk> Wishes() =>
    [
        Wish(501).Say("${USER_NAME}、たいへんニャ。", "call").Say("パンが、ジャムを\nまってるニャ。", "pause_shy", MissionOrder, Dreamy)
            .Wish(("まかせて", static t => t.Say("パンに つたえてくるニャ！", "joy", Happy, Glad)), ("だれが まってるの？", static t => t.Say("パンニャ。\n…ぼくも ちょっとニャ。", "pause_shy", Ase2, Wink))),
        Thanks(501).Say("ジャムニャ！\nパンが ないて よろこぶニャ！", "joy", MissionAchieved, Glad).Thank("bow").Say("…ないてるのは ぼくニャ。", "cuddle", Heart, Dreamy),

        Wish(502).Say("この しま、すきニャ。", "pause_dreamy", mood: Dreamy).Say("でも、あそこが ちょっと\nすーすー するニャ。", "nod", MissionOrder)
            .Wish(("どこ？", static t => t.Say("あそこニャ。\nみえないけど、すーすーニャ。", "beckon", Question)), ("にぎやかに しよう", static t => t.Say("にぎやかに なるニャ？\nまちきれないニャ！", "hop", Onpu, Glad))),
        Thanks(502).Say("すーすー しないニャ！", "surprise", MissionAchieved, Surprised).Thank("clap").Say("こんどは ここが おきにいりニャ。\nきのうまでの ぶんも すわるニャ。", "stretch", Happy, Glad),

        Wish(503).Say("しーっ。\nうしろを みないでニャ。", "pause_curious").Say("みんな、きのうと\nおなじ ふくニャ。", "nod", MissionOrder, Surprised)
            .Wish(("けがわだよ", static t => t.Say("それは いわない\nやくそくニャ。", "surprise", Ase3, Surprised)), ("きがえの じかんだ", static t => t.Say("さすが ${USER_NAME}ニャ。\nめが こえてるニャ。", "goodjob", Kira, Proud))),
        Thanks(503).Say("みたニャ！？\nすごく おしゃれだったニャ！", "excited", MissionAchieved, Surprised).Thank("clap").Say("ぼくまで おしゃれに なった\nきが するニャ。", "pause_proud", Kira, Proud),

        Wish(504).Say("きょうは さかなの日ニャ。", "salute", mood: Proud).Say("きのうも さかなの日だったけど、\nさかなが こなかったニャ。", "nod", MissionOrder, Down)
            .Wish(("つってくるよ", static t => t.Say("じゃあ、おさらを\nあっためておくニャ！", "hop", Happy, Glad)), ("いっしょに まとう", static t => t.Say("まつのは とくいニャ。\n5ひきぶん まてるニャ。", "pause_cool", mood: Proud))),
        Thanks(504).Say("1、2、3、4、5…\nぜんいん きたニャ！", "joy", MissionAchieved, Glad).Thank("bow").Say("あしたも さかなの日に\nするニャ。", "wave", Onpu, Glad),

        Wish(505).Say("ひるねの けんきゅう、\nしてるニャ。", "pause_proud", mood: Proud).Say("あと すこしで\nさいこうの ベッドニャ。", "stretch", MissionOrder, Dreamy)
            .Wish(("板で つくるの？", static t => t.Say("そうニャ。\nかたいと、ゆめが こぼれないニャ。", "nod", Hirameki, Proud)), ("けんきゅう、がんばって", static t => t.Say("もう 3かい ねたニャ。", "salute", Kira, Sleepy))),
        Thanks(505).Say("できたニャ！\nさいこうの ベッドニャ！", "excited", MissionAchieved, Glad).Thank("bow").Say("もったいなくて、となりで\nねてるニャ。", "stretch", Ase2, Dreamy),

        Wish(506).Say("おんせんの あとは…", "pause_dreamy", mood: Dreamy).Say("…なんだっけニャ。\nのどまで でてるニャ。", "pause_curious", MissionOrder)
            .Wish(("お茶？", static t => t.Say("それニャ！\nのどまで はいってほしいニャ。", "surprise", Hirameki, Glad)), ("おひるね？", static t => t.Say("それは おんせんの\nとちゅうで すませたニャ。", "nod", Ase2, Sleepy))),
        Thanks(506).Say("ふー、ふー。\n…ちょうど いいニャ。", "cuddle", MissionAchieved, Glad).Thank("bow").Say("さめるまで まつ あいだに、\nまた おんせん いってくるニャ。", "wave", Onpu, Glad),
    ];
}

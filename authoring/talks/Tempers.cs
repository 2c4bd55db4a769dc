/*
 * Holds the small talks that depend on a Mewkin's temper, ten for each of six tempers. Temper
 * turns a temper and a number into the talk's name, the six lists build the talks on it, and
 * Tempers joins them for All, from where Declare registers them. Feelings come from EmotionID and
 * moods from Mood, both by static import, so near twins such as Surprise (feeling) and Surprised
 * (mood) must not be swapped. Texts are plain strings, not interpolated ones: ${USER_NAME} has to
 * stay in the script as it is written.
 */
using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// What only those of one temper would say.
sealed partial class TalkContent
{
    /// <summary>
    /// The values end up in the talk names, so changing one renames all ten talks of that temper:
    /// with Calmly = 1 they are tlk_temper_1_01 to tlk_temper_1_10. The order has no other meaning
    /// here. As members of the class, these names also hide anything of the same name from the
    /// static imports, in the other parts of TalkContent too; a mood or feeling called Cool, say,
    /// would have to be written with its type in front.
    /// </summary>
    const int Calmly = 1, Lively = 2, Clingy = 3, Earnest = 4, Curious = 5, Cool = 6;

    /// <summary>
    /// The number is padded to two digits, the temper is not: Temper(Cool, 3) gives tlk_temper_6_03
    /// and Temper(Cool, 10) gives tlk_temper_6_10. Declare puts the name into the path of the
    /// script, so a number may be used once only within a temper; a second talk with the same
    /// number would claim the same path.
    /// </summary>
    static Talk Temper(int temper, int number) => new($"tlk_temper_{temper}_{number:D2}");

    /// <summary>
    /// All takes these as they are, without Close, so no closing words are added as they are to
    /// wishes and errands: the last Say or Ask written in a talk is its end. A list for a further
    /// temper has to be spread in here, or its talks never reach Declare. The talks are built anew
    /// at each call.
    /// </summary>
    static IEnumerable<Talk> Tempers() => [.. Calms(), .. Livelies(), .. Clingies(), .. Earnests(), .. Seekers(), .. Cools()];

    /// <summary>
    /// The order of arguments in Say is text, gesture, feeling, mood. A line that skips one has to
    /// name what follows, as mood: Dreamy does in the first talk, where no feeling is given. Much
    /// of the humour is a slow turn between two lines, so they belong together: in talk 10
    /// something remembered yesterday is forgotten today, and Pause(0.8f) keeps the two apart. In
    /// talk 6 the good night only works because the reply then notices that it is still morning.
    /// </summary>
    static IEnumerable<Talk> Calms() =>
    [
        Temper(Calmly, 1)
            .Say("あわてなくて いいニャ。", "pause_dreamy", mood: Dreamy)
            .Say("あしたは、だまってても\nくるニャ。")
            .Say("いつも ちゃんと きて、\nえらいニャ。", "nod", Happy, Glad),
        Temper(Calmly, 2).Say("いま、いそいでるニャ。").Say("……").Say("これでもニャ。", "stretch", Ase2),
        Temper(Calmly, 3).Say("お茶が さめるのを まってたら、\nゆうがたに なったニャ。", mood: Dreamy)
            .Ask(
                ("さめた？", static t => t.Say("さめすぎたから、\nあっためてるニャ。", "nod")),
                ("きょうは いい天気", static t => t.Say("そうニャ。\nお茶より いい天気ニャ。", feeling: Onpu, mood: Glad))),
        Temper(Calmly, 4).Say("かたつむりと きょうそう\nしてるニャ。", "pause_proud").Say("いい しょうぶニャ。", mood: Proud)
            .Ask(
                ("どっちが かってる？", static t => t.Say("…かたつむり、\nもう ゴールしてたニャ。", "surprise", Surprise, Surprised)),
                ("がんばって", static t => t.Say("がんばると まけるニャ。\nきもちを らくに するニャ。", "stretch"))),
        Temper(Calmly, 5).Say("ひなたが うごいたから、\nぼくも うごくニャ。", "stretch").Say("これが ぼくの うんどうニャ。", mood: Proud),
        Temper(Calmly, 6).Say("かぜが 「ねてて いいよ」って\nいってるニャ。", mood: Sleepy)
            .Ask(
                ("ほんとに？", static t => t.Say("ぼくの ほんやくは、\nだいたい あってるニャ。", "nod", mood: Wink)),
                ("おやすみ", static t => t.Say("おやすみニャ。\n…あ、まだ あさだったニャ。", "surprise", Ase2, Surprised))),
        Temper(Calmly, 7).Say("${USER_NAME}と いると、\nじかんが ゆっくりニャ。", "cuddle", Heart, Glad).Say("ぼくだけだと、\nもっと ゆっくりニャ。", mood: Dreamy),
        Temper(Calmly, 8).Say("やかんの うたを\nきいてるニャ。", "pause_dreamy", mood: Dreamy).Say("まだ うたってないニャ。", "nod", Ase2),
        Temper(Calmly, 9).Say("「すぐ いく」って\nいってきたニャ。", "pause_dreamy").Say("ぼくの すぐは、\nゆうがたごろニャ。", "nod", mood: Wink)
            .Ask(
                ("いっしょに いそごう", static t => t.Say("いそいだニャ。\n…いま、いそいだ あとニャ。", "stretch", Ase2)),
                ("ゆっくりで いいよ", static t => t.Say("それなら、はやいニャ。", "joy", Happy, Glad))),
        Temper(Calmly, 10)
            .Say("きのう、ひとつ\nおもいだしたニャ。", "pause_curious", Hirameki)
            .Pause(0.8f)
            .Say("きょう、わすれたニャ。\nちょうど いいニャ。", "stretch", mood: Dreamy),
    ];

    /// <summary>
    /// Talks 1 and 4 pass a fifth argument, BalloonID.SHOUT, for the line that is shouted. Counts
    /// run through several lines and have to be changed together. In talk 2 the Mewkin has fallen 3
    /// times, one reply claims 4 risings, and the last line goes off for the 4th fall; that line
    /// stands after the Ask, so it must suit both answers. In talk 9 it has run 5 laps and starts
    /// the 6th backwards, which takes it back to the 5th. The gestures "call" and "goodjob" are
    /// among those TalkGestures lists as known, not made there.
    /// </summary>
    static IEnumerable<Talk> Livelies() =>
    [
        Temper(Lively, 1).Say("${USER_NAME}！ ${USER_NAME}！", "run", Surprise, Glad, Mewkin2.BalloonID.SHOUT)
            .Say("よんだだけニャ！", "hop", Happy, Glad),
        Temper(Lively, 2).Say("きょう、もう 3かい\nころんだニャ！", "joy", mood: Proud)
            .Ask(
                ("だいじょうぶ？", static t => t.Say("4かい おきたから、\nぼくの かちニャ！", "hop", Kira, Glad)),
                ("あしもと みてね", static t => t.Say("あしもとは、いつも\nうしろに いっちゃうニャ！", "run", Ase2)))
            .Say("じゃ、4かいめに いってくるニャ！", "wave", mood: Glad),
        Temper(Lively, 3).Say("かぜと かけっこ したニャ！", "run", mood: Glad).Say("かぜ、ずるいニャ。\nスタートが みえないニャ。", "tantrum", Angry, Cross),
        Temper(Lively, 4)
            .Say("じっと する れんしゅうニャ。\nみててニャ。", "pause_lively")
            .Say("……", mood: Cross)
            .Say("もう むりニャーーっ！", "excited", Surprise, Surprised, Mewkin2.BalloonID.SHOUT)
            .Ask(
                ("2びょう できたね", static t => t.Say("しんきろくニャ！", "joy", Kira, Glad)),
                ("いっしょに はねよう", static t => t.Say("それなら 100てんニャ！", "hop", Happy, Glad))),
        Temper(Lively, 5).Say("やまに 「やっほー」って\nいったニャ。", "call").Say("へんじが こなかったニャ。").Say("やま、なかったニャ。", "nod", Hirameki),
        Temper(Lively, 6).Say("あさごはん、はしりながら\nたべたニャ！", "run", mood: Glad)
            .Ask(
                ("おぎょうぎ わるい", static t => t.Say("じゃあ、ひるごはんは\nすわって はしるニャ。", "pause_curious", Hirameki)),
                ("おいしかった？", static t => t.Say("ごはんの ほうが はやくて、\nよく わからなかったニャ。", "nod", Ase2))),
        Temper(Lively, 7)
            .Say("げんきが あまってるニャ！", "excited", Kira, Glad)
            .Say("${USER_NAME}に すこし\nわけるニャ。はいっ！", "goodjob", Heart, Glad)
            .Say("…へらないニャ！？", "surprise", Surprise, Surprised),
        Temper(Lively, 8).Say("じゃんけん するニャ！", "excited", Kira, Glad).Say("ぐーニャ！\nぐーしか でないニャ！", "hop", Ase2)
            .Ask(
                ("ぐー", static t => t.Say("あいこニャ！\nあしたまで できるニャ！", "joy", Happy, Glad)),
                ("ぱー", static t => t.Say("まけたニャ！\nもう いっかいニャ！ ぐーニャ！", "hop", Surprise, Surprised))),
        Temper(Lively, 9)
            .Say("しまを 5しゅう したニャ！", "run", Kira, Proud)
            .Say("6しゅうめは、\nうしろむきで いくニャ！", "hop", Onpu, Glad)
            .Say("5しゅうめに もどるニャ！？", "surprise", Surprise, Surprised),
        Temper(Lively, 10)
            .Say("ジャンプで くもに\nさわったニャ！", "hop", Kira, Glad)
            .Say("…ぼうしだったニャ。", "nod", Ase2)
            .Say("ぼうしの もちぬし、\nせが たかいニャ！", "clap", mood: Glad),
    ];

    /// <summary>
    /// Several replies depend on the exact words before them. In talk 6 the line asks to be called
    /// cute 10 times, and the first choice answers with ×10, so both numbers change together. In
    /// talk 8 the right side is offered first; one reply goes to look at the left as well, the
    /// other cannot choose and takes the middle. Talk 10 is a play on sound: またね breaks off at ま
    /// and comes out as まだ, so another word of parting would lose the joke.
    /// </summary>
    static IEnumerable<Talk> Clingies() =>
    [
        Temper(Clingy, 1).Say("いま、なでて いい じかんニャ。", "cuddle", Heart, Glad)
            .Ask(
                ("いつまで？", static t => t.Say("あしたの いまごろまでニャ。", "nod", mood: Wink)),
                ("なでなで", static t => t.Say("もう いちにち、\nおねがいしますニャ。", "cuddle", Heart, Glad))),
        Temper(Clingy, 2).Say("さみしかったニャ…。", "pause_shy", Sad, Down).Say("5びょうも あえなかったニャ。").Say("かぞえてたから まちがいないニャ。", "nod", mood: Proud),
        Temper(Clingy, 3).Say("${USER_NAME}の かげ、\nふんでも いいニャ？", "pause_shy", Question)
            .Ask(
                ("いいよ", static t => t.Say("そーっと…。\nあったかい きが するニャ。", "cuddle", Heart, Glad)),
                ("ならんで あるこう", static t => t.Say("かげも ならんだニャ！", "hop", Happy, Glad))),
        Temper(Clingy, 4).Say("おひざが あいてたら\nおしえてニャ。", "bow").Say("いま、なんばんめニャ？", "pause_curious", Question)
            .Ask(
                ("1ばんめ", static t => t.Say("きょうは いい日ニャ…。", "joy", Heart, Glad)),
                ("2ばんめ", static t => t.Say("1ばんめは だれニャ！？\n…イスかニャ。なら いいニャ。", "surprise", Surprise, Surprised))),
        Temper(Clingy, 5).Say("ひとりで おるすばん できたニャ！", "salute", Kira, Proud).Say("ドアの まえで ずっと\nまってただけだけどニャ。", "pause_shy"),
        Temper(Clingy, 6).Say("「かわいい」って 10かい いうと、\nもっと かわいく なるニャ。", "pause_proud")
            .Ask(
                ("かわいい ×10", static t => t.Say("きいたニャ？ いまの きいたニャ？", "excited", Heart, Glad)),
                ("もう かわいいよ", static t => t.Say("……ニャ。", "cuddle", Heart, Dreamy))),
        Temper(Clingy, 7).Say("てがみを かいたニャ。\nよむニャ。", "bow").Say("「${USER_NAME}へ。\nいま、まえに います」").Say("ゆうびんより はやいニャ。", "hop", Heart, Glad),
        Temper(Clingy, 8).Say("みぎがわが あいてるニャ。", "pause_shy", Question)
            .Ask(
                ("どうぞ", static t => t.Say("ひだりがわも\nみてくるニャ。", "cuddle", Heart, Glad)),
                ("ひだりも あいてるよ", static t => t.Say("えらべないニャ…。\nまんなかに するニャ。", "cuddle", Heart, Dreamy))),
        Temper(Clingy, 9).Say("${USER_NAME}の においを\nおぼえたニャ。", "sniff", Heart, Glad).Say("わすれたら たいへんだから、\nもう いっかいニャ。", "sniff", mood: Wink),
        Temper(Clingy, 10)
            .Say("「またね」の れんしゅうを\nしたニャ。", "wave")
            .Say("ま… ま…", "pause_shy", mood: Down)
            .Say("「まだニャ」に なったニャ。", "cuddle", Heart, Glad),
    ];

    /// <summary>
    /// Exactness is the joke, so the figures have to agree within a talk. In talk 2 the count of
    /// grass stops at 4082, and the second reply repeats it as "about 4082, and many". The
    /// timetable in talk 3 goes to sleep at 1, turns over at 2 and keeps free time from 4, which
    /// answers the choice about turning over freely. In talk 8 the goal is to set a goal;
    /// Pause(0.6f) leaves a moment before it is reported as done, and only then does the choice
    /// come.
    /// </summary>
    static IEnumerable<Talk> Earnests() =>
    [
        Temper(Earnest, 1).Say("ほうこくニャ。", "salute").Say("きょうも、とくに\nほうこくは ないニャ。", mood: Proud).Say("いじょうニャ。", "bow"),
        Temper(Earnest, 2).Say("しまの くさを かぞえてるニャ。", "march").Say("4082ほんめで、かぜが ふいたニャ。", feeling: Gakkari, mood: Down)
            .Ask(
                ("てつだおうか？", static t => t.Say("では、みぎはんぶんを おねがいニャ。", "salute", Happy, Glad)),
                ("だいたいで いいよ", static t => t.Say("だいたい 4082ほんと、\nたくさんニャ。", "nod"))),
        Temper(Earnest, 3)
            .Say("おひるねの けいかくひょうニャ。", "pause_proud")
            .Say("1じから ねるニャ。\n2じに ねがえりニャ。")
            .Say("きのうは 3ぷん\nおくれたニャ…。", feeling: Ase2, mood: Down)
            .Ask(
                ("えらい", static t => t.Say("ねてただけニャ。\nでも、うれしいニャ。", "bow", Happy, Glad)),
                ("ねがえりは じゆうに", static t => t.Say("じゆうの じかんは、\n4じから とってあるニャ。", "nod"))),
        Temper(Earnest, 4).Say("あかしんごうが なくても、\nぼくは とまるニャ。", "salute", mood: Proud).Say("……").Say("あおに ならないニャ。", feeling: Ase2),
        Temper(Earnest, 5).Say("パンの やけぐあいを\nノートに つけてるニャ。").Say("「きのう：おいしい」\n「きょう：おいしい」", "nod")
            .Ask(
                ("ちがいは？", static t => t.Say("きょうの ほうが、きょうニャ。", "pause_cool", mood: Proud)),
                ("みせて みせて", static t => t.Say("パンくずが はさまってるから、\nそっと めくるニャ。", "bow"))),
        Temper(Earnest, 6).Say("しつもんが あるニャ。", "salute").Say("「てきとうに やって」の\nやりかたが わからないニャ。", feeling: Question)
            .Ask(
                ("こう、ふわっと", static t => t.Say("ふわっと…。\nはい、ふわっと しましたニャ！", "hop", Kira, Proud)),
                ("そのままで いいよ", static t => t.Say("しょうちニャ。\nこのまま、きっちり いくニャ。", "salute", Heart, Glad))),
        Temper(Earnest, 7).Say("わらう れんしゅうニャ。\n…ニ、ニャハ。", "pause_shy", mood: Cross).Say("どうニャ？")
            .Ask(
                ("いい かお！", static t => t.Say("ニャハハ！\n…いまのは ほんものニャ。", "joy", Happy, Glad)),
                ("かたいかも", static t => t.Say("あさの パンくらいニャ？\nもう すこし こねるニャ。", "groom"))),
        Temper(Earnest, 8).Say("きょうの もくひょうは、\n「もくひょうを きめる」ニャ。", "salute", mood: Proud).Pause(0.6f).Say("…できたニャ。")
            .Ask(
                ("えらい", static t => t.Say("あしたは おやすみに\nするニャ。", "bow", Happy, Glad)),
                ("つぎは？", static t => t.Say("それは あしたの\nもくひょうニャ。", "nod", mood: Proud))),
        Temper(Earnest, 9).Say("ならんでるニャ。", "salute").Say("なんの れつかは、\nまえの こに きくニャ。").Say("…まえの こ、いないニャ。", "surprise", Surprise, Surprised),
        Temper(Earnest, 10)
            .Say("わすれものチェックニャ。", "salute", mood: Proud)
            .Say("耳、よし。\nしっぽ、よし。")
            .Say("…おなか、ぺこぺこ。\nよくないニャ。", "goodjob", Kira, Glad),
    ];

    /// <summary>
    /// Built with Curious, though the list goes by another name. Questions here are mostly answered
    /// with another question, and the choices have to leave room for that. In talk 6 there are 100
    /// questions: one reply starts with the first and at once asks which it is at, the other makes
    /// its objection to "now" count as the first. In talk 4 both answers end with the button
    /// pressed, since whoever declines has it done for them. Pause(0.8f) in talk 10 comes between
    /// the riddle and the fright it gives.
    /// </summary>
    static IEnumerable<Talk> Seekers() =>
    [
        Temper(Curious, 1)
            .Say("これ、なにニャ？", "sniff", Question)
            .Say("…ぼくの しっぽだったニャ。", "surprise", Surprise, Surprised)
            .Say("はつめいした きぶんニャ。", mood: Proud),
        Temper(Curious, 2).Say("パンは、どうして\nまるいニャ？", "pause_curious", Question)
            .Ask(
                ("ころがるため", static t => t.Say("ころがったら おいかけるニャ。\n…それが ねらいニャ！？", "surprise", Hirameki, Surprised)),
                ("しかくも あるよ", static t => t.Say("しかくい パンは、\nまるいのを しってるニャ？", "sniff", Question))),
        Temper(Curious, 3).Say("あなを みつけたニャ！", "excited", Kira, Glad).Say("のぞいたら、むこうも\nのぞいてたニャ。").Say("みずたまりだったニャ。", "nod", Ase2),
        Temper(Curious, 4).Say("ボタンが あったら\nおすニャ？", "pause_curious", Question)
            .Ask(
                ("おす", static t => t.Say("なかまニャ！", "hop", Happy, Glad)),
                ("おさない", static t => t.Say("じゃあ、かわりに\nおしておくニャ。", "nod", mood: Wink))),
        Temper(Curious, 5)
            .Say("くもの あじを しらべてるニャ。")
            .Say("くちを あけて まつこと\n3じかんニャ。", "stretch", mood: Sleepy)
            .Say("あめの あじだったニャ。", "sniff", Hirameki),
        Temper(Curious, 6).Say("しつもんが 100こ あるニャ！", "excited", Question, Glad)
            .Ask(
                ("ひとつずつ どうぞ", static t => t.Say("1こめ。\n…いま、なんこめニャ？", "pause_curious", Question)),
                ("いまは だめ", static t => t.Say("「いま」って、\nいつまでニャ？ これ 1こめニャ。", "sniff", Question))),
        Temper(Curious, 7).Say("${USER_NAME}の ポケット、\nなにが はいってるニャ？", "sniff", Question).Say("ぼくの て、ニャ。", "cuddle", Heart, Glad),
        Temper(Curious, 8).Say("たまごと にわとり、\nどっちが さきニャ？", "pause_curious", Question)
            .Ask(
                ("たまご", static t => t.Say("じゃあ、あさごはんが\nさきニャ！", "surprise", Hirameki, Surprised)),
                ("にわとり", static t => t.Say("きいてくるニャ！\n…「コケ」って いわれたニャ。", "nod", Ase2))),
        Temper(Curious, 9)
            .Say("うみの おくには、\nなにが あるニャ？", "pause_dreamy", mood: Dreamy)
            .Say("かおを つけてみたニャ。", "sniff")
            .Say("しょっぱいのが あったニャ。", "sneeze", Ase2),
        Temper(Curious, 10)
            .Say("「なんで？」は、\nなんで「なんで」ニャ？", "pause_curious", Question)
            .Pause(0.8f)
            .Say("…こわい ところに\nきちゃったニャ。", "surprise", Ase3, Surprised),
    ];

    /// <summary>
    /// A cool line comes first and a softer one undoes it, so the order of the lines carries the
    /// joke. In talk 8 Pause(1) holds back the reason no friends are needed, namely that there are
    /// some already; without it the turn comes too soon. In talk 9 Pause(1) is followed by the Ask
    /// with no Say between: the silence is what the back is saying, and both choices answer it, one
    /// asking what was said and the other claiming to have heard.
    /// </summary>
    static IEnumerable<Talk> Cools() =>
    [
        Temper(Cool, 1).Say("フッ…。", "pause_cool", mood: Proud).Say("……").Say("つづきは、\nかんがえてなかったニャ。", feeling: Ase2),
        Temper(Cool, 2).Say("ぼくは ひとりが すきニャ。", "pause_cool")
            .Ask(
                ("じゃあ またね", static t => t.Say("…ひとりは、ふたりで いるときが\nいちばん いいニャ。", "pause_shy", Ase2)),
                ("となりに すわる", static t => t.Say("…そこは、あけておいたニャ。", "nod", Heart, Dreamy))),
        Temper(Cool, 3).Say("かぜが よんでるニャ。", "pause_cool").Say("「ごはんよー」ニャ。").Say("いま いくニャ！", "run", Happy, Glad),
        Temper(Cool, 4).Say("サングラスの かおニャ。", "pause_cool", mood: Cross).Say("まだ もってないけどニャ。")
            .Ask(
                ("にあいそう", static t => t.Say("しってるニャ。\n…ほんとニャ？", "surprise", Kira, Surprised)),
                ("まえ みえる？", static t => t.Say("かっこよさしか\nみえないニャ。", "pause_cool", mood: Proud))),
        Temper(Cool, 5).Say("よるの うみを みてきたニャ。", mood: Dreamy).Say("くらくて、なにも\nみえなかったニャ。").Say("そこが いいニャ。", "pause_cool", Kira, Proud),
        Temper(Cool, 6).Say("ぼくに さわると\nヤケドするニャ。", "pause_cool", mood: Proud)
            .Ask(
                ("そっと さわる", static t => t.Say("ゴロゴロ…。\n…いまのは エンジンニャ。", "cuddle", Heart, Dreamy)),
                ("ひなたに いたでしょ", static t => t.Say("…あさから ほしたニャ。\nふかふかニャ。", "nod", Ase2))),
        Temper(Cool, 7).Say("べつに、${USER_NAME}を\nまってた わけじゃないニャ。", "pause_cool").Say("たまたま、あさから\nここに いただけニャ。", "pause_shy", Ase2),
        Temper(Cool, 8).Say("ぼくに ともだちは\nいらないニャ。", "pause_cool").Pause(1).Say("もう いるからニャ。", "pause_shy", Heart),
        Temper(Cool, 9).Say("せなかで かたるニャ。", "pause_cool", mood: Proud).Pause(1)
            .Ask(
                ("…なんて？", static t => t.Say("「かいてほしい」ニャ。", "groom", Ase2)),
                ("きこえたよ", static t => t.Say("…どこまで きこえたニャ？\nおやつの とこは ひみつニャ。", "surprise", Ase3, Surprised))),
        Temper(Cool, 10).Say("ぼくの ことは、\n「かぜ」と よんでくれニャ。", "pause_cool", mood: Proud).Say("…よばれたら、\nすぐ いくニャ。", "nod", Ase2),
    ];
}

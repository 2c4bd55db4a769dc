/*
 * Writes out seventy short talks, each as one chain of calls on a Talk. Chat starts a talk with
 * its identifier, and Say, Ask and Pause add to it in the order in which they are chained. After
 * its words, a Say takes a gesture, a feeling and a mood; feelings and moods are bare names from
 * the two static imports, which hold for this file alone. The words are plain literals, not
 * interpolated ones, so C# leaves ${USER_NAME} as it stands and passes it on to Talk.
 */
using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// What anybody may have on its mind.
sealed partial class TalkContent
{
    /// <summary>
    /// Pads the number with zeros to seven digits: 11 becomes "tlk_0000011" and 145 becomes
    /// "tlk_0000145". A longer number would not be cut but would make a longer identifier. The
    /// number is all that tells one identifier from another, so a new chat needs one that isn't
    /// taken.
    /// </summary>
    static Talk Chat(int number) => new($"tlk_{number:D7}");

    /// <summary>
    /// Every call builds the whole list anew, at once. Numbers run in groups of five, 11 to 15, 21
    /// to 25 and so on up to 141 to 145. An Ask pairs each answer with a lambda that writes the
    /// reply to it; what is chained after the Ask belongs to the talk itself, so chat 11 has its
    /// last line just once, outside both answers. Named arguments skip a place: "mood: Proud"
    /// leaves out the feeling, "feeling: Ase2" the gesture. Mind the near twins: Surprise is a
    /// feeling, Surprised a mood.
    /// </summary>
    static IEnumerable<Talk> Chats() =>
    [
        Chat(11).Say("くんくん…\nパンの においが するニャ。", "sniff").Say("においは ただだから、\nいくらでも かぐニャ。", feeling: Onpu, mood: Glad)
            .Ask(
                ("いっしょに かごう", static t => t.Say("せーの… すーーーーっ！\nおなか いっぱいニャ。", "joy", Happy, Glad)),
                ("パンを たべよう", static t => t.Say("その てが あったニャ！", "surprise", Hirameki, Surprised)))
            .Say("また あしたも かぐニャ。", "wave"),
        Chat(12).Say("いま、くもを かぞえてたニャ。").Say("ひとつ、ふたつ…\nあ、くっついた。", "nod", Ase2, Surprised).Say("さいしょから やりなおしニャ。", "stretch", mood: Sleepy),
        Chat(13).Say("${USER_NAME}、しってるニャ？").Say("この しまは、あるいて\nいっしゅう できるニャ。", "march", mood: Proud)
            .Ask(
                ("やってみたの？", static t => t.Say("とちゅうで おひるねしたから、\nはんしゅうニャ。", "stretch", Ase2)),
                ("すごいね", static t => t.Say("しまが えらいニャ。\nぼくは あるいただけニャ。", "bow", Happy, Glad))),
        Chat(14).Say("しっぽが ついてくるニャ。", "chase_tail", Question).Say("もう 3日も ついてきてるニャ。", mood: Cross)
            .Say("…なかよく することに したニャ。", "cuddle", Heart, Glad),
        Chat(15).Say("いいことを おもいついたニャ！", "hop", Hirameki, Surprised).Say("えーと。").Say("……", mood: Dreamy)
            .Ask(
                ("なに なに？", static t => t.Say("いいことだった、ということは\nおぼえてるニャ。", "nod", Ase2)),
                ("ゆっくりで いいよ", static t => t.Say("やさしいニャ。\nそれが いいことだったかもニャ。", "cuddle", Heart, Glad))),

        Chat(21).Say("へいっ…くしゅん！", "sneeze", Ase2).Say("はなに タンポポが\nはいったニャ。").Say("でも、さくまで まつニャ。", mood: Proud),
        Chat(22).Say("おきゃくさんに\n「また きます」って いわれたニャ。", "joy", Onpu, Glad).Say("だから ここで まってるニャ。")
            .Ask(
                ("いつ いわれたの？", static t => t.Say("さっきニャ。\nまだ うしろすがたが みえるニャ。", "wave")),
                ("いっしょに まとう", static t => t.Say("ふたりだと、まつのも\nはんぶんニャ。", "cuddle", Heart, Glad))),
        Chat(23).Say("しーっ。\nいま、かくれてるニャ。", "pause_shy").Say("だれも さがしてないから、\nぜったい みつからないニャ。", mood: Proud)
            .Ask(
                ("みーつけた", static t => t.Say("ニャ！？\nつよすぎるニャ！", "surprise", Surprise, Surprised)),
                ("じゃましないね", static t => t.Say("たまに みに きてほしいニャ。", "cuddle", Heart))),
        Chat(24).Say("きょうは なにも しない日ニャ。", "stretch", mood: Dreamy).Say("あさから がんばってるニャ。", feeling: Ase2).Say("おもったより いそがしいニャ。", "nod"),
        Chat(25).Say("木に のぼったニャ！", "joy", Kira, Proud).Say("おりるときの ことは、\nのぼってから かんがえたニャ。").Say("2じかん かんがえたニャ。", "stumble", Ase3, Down),

        Chat(31).Say("さかなって、なんで\nぬれてるニャ？", "pause_curious", Question)
            .Ask(
                ("うみに いるから", static t => t.Say("じゃあ、うみは\nなんで ぬれてるニャ？", "surprise", Question)),
                ("なんでだろう", static t => t.Say("やっぱり、だれも\nしらないニャ…。", "nod", mood: Dreamy)))
            .Say("せかいは ふかいニャ。", mood: Dreamy),
        Chat(32).Say("ベンチに すわってたら、\nとなりに だれか すわったニャ。").Say("なにも しゃべらなかったけど、\nいい ひとだったニャ。", "nod", Onpu, Glad)
            .Say("…はとだったかもニャ。", feeling: Ase2),
        Chat(33).Say("あたらしい おどりニャ。\nみてニャ！", "dance", Onpu, Glad)
            .Ask(
                ("じょうず！", static t => t.Say("ころびそうに なった ところが、\nいちばん うけるニャ。", "bow", Happy, Proud)),
                ("もういちど", static t => t.Say("もう わすれたニャ。\nつぎの おどりを みせるニャ！", "dance", Onpu, Glad))),
        Chat(34).Say("きのう、ゆめを みたニャ。", mood: Dreamy).Say("ゆめの なかで ねてたニャ。\nすごく よく ねむれたニャ。", "stretch", mood: Sleepy)
            .Say("2ばい ねた きぶんニャ。", "hop", Happy, Glad),
        Chat(35).Say("この いし、ともだちニャ。").Say("きのうから いちども\nけんかしてないニャ。", "nod", mood: Proud)
            .Ask(
                ("なまえは？", static t => t.Say("イシダさんニャ。", "bow")),
                ("こんにちは、いしさん", static t => t.Say("…てれてるみたいニャ。\nいつもは もっと しゃべるニャ。", "cuddle", Heart, Glad))),

        Chat(41).Say("あめの においが するニャ。", "sniff").Say("はれてるけど。").Say("あめの ほうも、いま\nかんがえてる ところニャ。", "pause_cool", mood: Proud),
        Chat(42).Say("おてつだい、するニャ！", "salute", Kira, Proud)
            .Ask(
                ("じゃあ、おねがい", static t => t.Say("まかせるニャ！\n…なにを するんだっけニャ？", "stumble", Question)),
                ("やすんでて", static t => t.Say("やすむのも とくいニャ！\nまかせるニャ！", "joy", Happy, Glad)))
            .Say("やるきだけは やまもりニャ。", "march", mood: Glad),
        Chat(43).Say("かがみを みたら、\nすごく かわいい ねこが いたニャ。", "surprise", Heart, Surprised).Say("ぼくに むちゅうみたいだったニャ。", "pause_proud", mood: Wink),
        Chat(44).Say("おなかが なったニャ。").Say("「はい」って へんじ\nしておいたニャ。", "nod").Say("つぎは なんて いうかニャ。", "pause_curious", Question),
        Chat(45).Say("ちょうちょに みちを きかれたニャ。", "pause_curious").Say("「あっち」って いったら、\nこっちに きたニャ。", mood: Surprised)
            .Ask(
                ("ついていけば？", static t => t.Say("さすが ${USER_NAME}ニャ。\nあとで ちょうちょに きくニャ。", "goodjob", Hirameki, Glad)),
                ("ちょうちょは じゆう", static t => t.Say("じゆうは たいへんニャ。\nごはんの じかんも ないニャ。", "nod", mood: Dreamy))),

        Chat(51).Say("はやおき したニャ！", "stretch", Kira, Glad).Say("はやすぎて、まだ\nきのうだったニャ。", feeling: Ase2, mood: Sleepy),
        Chat(52).Say("さっき ころんだニャ。", "ouch", Sad, Down)
            .Ask(
                ("だいじょうぶ？", static t => t.Say("じめんが やさしく\nうけとめてくれたニャ。", "nod", mood: Glad)),
                ("いたいの とんでけ", static t => t.Say("とんでったニャ！\n…どこに おちたか しんぱいニャ。", "surprise", Surprise, Surprised))),
        Chat(53).Say("コインを みつけたニャ！", "hop", Kira, Glad).Say("ポケットに いれようと したら、\nポケットが なかったニャ。", "pause_shy", Ase2)
            .Say("だから、みただけニャ。\nいい コインだったニャ。"),
        Chat(54).Say("とおくの しまにも、\nぼくみたいな ねこが いるかニャ。", "pause_dreamy", mood: Dreamy)
            .Ask(
                ("きっと いるよ", static t => t.Say("じゃあ、てを ふっとくニャ。\nおーい。", "wave", Onpu, Glad)),
                ("きみは ひとりだけ", static t => t.Say("……\nいまの、もう いっかい いってニャ。", "cuddle", Heart, Glad))),
        Chat(55).Say("くつしたの いろで なやんで、\nはんにち たったニャ。").Say("くつした、もってないニャ。", "nod", Ase3).Say("これで ひとつ かいけつニャ。", "clap", Hirameki, Glad),

        Chat(61).Say("はこに ひっこしたニャ。\nへやは ひとつニャ。", "pause_proud", mood: Proud).Say("…ぼくで まんしつニャ。", "nod", Ase2),
        Chat(62).Say("なみに「いってらっしゃい」って\nいったニャ。", "wave").Say("すぐ かえってきたニャ。", mood: Surprised).Say("わすれものニャ。", "nod", Hirameki),
        Chat(63).Say("いま、なんじニャ？", "pause_curious", Question)
            .Ask(
                ("3じだよ", static t => t.Say("おやつニャ。", "joy", Happy, Glad)),
                ("さっきも きいたよ", static t => t.Say("さっきも おやつだったニャ。", "nod", mood: Wink))),
        Chat(64).Say("あしたの ぼくに\nおやつを のこしたニャ。", "pause_proud").Say("きょうの ぼくが\nたべたニャ。", mood: Down).Say("あしたの ぼく、\nごめんニャ。", "nod", Ase2),
        Chat(65).Say("みずたまりに そらが\nおちてたニャ。", "surprise", Surprise, Surprised)
            .Ask(
                ("ひろおう", static t => t.Say("すくったら、みずに\nなったニャ。はやわざニャ。", "nod", Ase2)),
                ("ふまないでね", static t => t.Say("そっと とびこえたニャ。\n…くもは ふんだニャ。", "hop", Ase3))),

        Chat(71).Say("かべと にらめっこしたニャ。", "pause_proud").Say("ちっとも わらわないニャ。", mood: Cross)
            .Ask(
                ("てつだおう", static t => t.Say("ふたりでも だめニャ。\n…ぼくが わらったニャ。", "joy", Happy, Glad)),
                ("かべの かち", static t => t.Say("おめでとうって\nいってくるニャ。", "bow", Onpu))),
        Chat(72).Say("あたらしい ねがえりニャ。\nみててニャ。", "salute", mood: Proud).Say("ごろん。", "stretch")
            .Say("おきあがる ほうは、\nまだ ないニャ。", feeling: Ase2, mood: Dreamy),
        Chat(73).Say("アリさんに\nあいさつしたニャ。", "bow").Say("32かいニャ。").Say("ぎょうれつだったニャ。", "stretch", Ase2),
        Chat(74).Say("この はっぱ、\nゆうびんニャ。", "sniff")
            .Ask(
                ("なんて かいてある？", static t => t.Say("「はっぱ」ニャ。\nみじかくて いい てがみニャ。", "nod", Heart, Glad)),
                ("だれから？", static t => t.Say("木ニャ。\nへんじは みずで だすニャ。", "bow", Onpu))),
        Chat(75).Say("ひげが ぴんと したニャ。\nあしたは はれニャ。", "pause_proud", mood: Proud).Say("きのうも そう いって、\nぬれたニャ。", "sneeze", Ase2),

        Chat(81).Say("みちに いい ぼうが\nあったニャ。", "hop", Kira, Glad).Say("もって かえったニャ。").Say("いま、いい ぼうが\n14ほん あるニャ。", "pause_proud", mood: Proud),
        Chat(82).Say("「ちょっと まって」って\nいわれたニャ。").Say("ちょっとって、\nどのくらいニャ？", "pause_curious", Question)
            .Ask(
                ("5ふん", static t => t.Say("もう 2じかん まったニャ。\nおつりが くるニャ。", "surprise", Hirameki, Surprised)),
                ("だれに いわれたの？", static t => t.Say("やかんニャ。", "nod", mood: Dreamy))),
        Chat(83).Say("たんていニャ。\nあしあとを たどるニャ。", "sniff", mood: Proud).Say("ぼくの うちに ついたニャ。", mood: Surprised)
            .Say("はんにんは るすだったニャ。", "nod", Ase2),
        Chat(84).Say("おはなに みずを あげたら、\nおじぎしたニャ。", "bow", Onpu, Glad).Say("ぼくも おじぎしたニャ。").Say("…どっちが さきに\nやめるニャ？", "bow", Ase2),
        Chat(85).Say("すなの おしろを\nつくったニャ。", "pause_proud", mood: Proud).Say("おうさまは なみニャ。").Say("まいにち ひっこしてきて、\nぜんぶ もっていくニャ。", "nod", Ase2),

        Chat(91).Say("${USER_NAME}、\nひみつ まもれるニャ？", "pause_curious", Question)
            .Ask(
                ("まもれるよ", static t => t.Say("ぼくもニャ。\nだから いえないニャ。", "pause_cool", mood: Proud)),
                ("たぶん", static t => t.Say("しょうじきニャ。\n…じゃあ、はんぶんだけニャ。\n「おや」ニャ。", "pause_shy", Heart))),
        Chat(92).Say("とりさんの うたに、\nハモったニャ。", "call", Onpu, Glad).Say("とりさん、いそいで\nかえったニャ。").Say("かんどうは、ひとりで\nしたい ほうニャ。", "nod", mood: Dreamy),
        Chat(93).Say("せなかが かゆいから、\n木に おねがいしたニャ。", "groom").Say("木も かゆかったみたいニャ。").Say("おたがいさまニャ。", "nod", Happy, Glad),
        Chat(94).Say("さんぽに いくニャ。").Pause(0.8f).Say("…ついたニャ。", "joy", mood: Proud)
            .Ask(
                ("どこに？", static t => t.Say("さんぽにニャ。\nいま、まんなかニャ。", "march", Onpu, Glad)),
                ("はやいね", static t => t.Say("ちかい ほうが、\nながく いられるニャ。", "nod", mood: Wink))),
        Chat(95).Say("ドアを あけたら、\nそとだったニャ。", "surprise", mood: Surprised).Say("しめたら、なかだったニャ。").Say("べんりな 板ニャ。", "nod", Hirameki, Proud),

        Chat(101).Say("カモメさんに\n「カモメ？」って きいたニャ。").Say("「カモ」って いったニャ。").Say("…まよってるみたいニャ。", "pause_curious", Ase2),
        Chat(102).Say("はじめて たべた あじ、\nおぼえてるニャ？", "pause_dreamy", Question, Dreamy)
            .Ask(
                ("おぼえてない", static t => t.Say("じゃあ、また はじめて\nたべられるニャ！", "hop", Kira, Glad)),
                ("パンかな", static t => t.Say("ぼくは「もういっこ」ニャ。\n2つめの ほうが すきニャ。", "nod", Onpu, Glad))),
        Chat(103).Say("つよそうな なまえを\nかんがえたニャ。", "pause_proud", mood: Proud).Say("「いわ」ニャ。").Say("よばれても、うごかなくて\nいいニャ。", "stretch", Happy, Glad),
        Chat(104).Say("きのう、みちを ゆずったニャ。", "bow").Say("むこうも ゆずったニャ。").Say("ゆうがたまで\nゆずりあったニャ。", "nod", Ase2, Glad),
        Chat(105).Say("きょうの いいこと、\nいうニャ。", "salute", mood: Glad).Say("${USER_NAME}に あえたニャ。", "cuddle", Heart, Glad)
            .Say("…あと、パンニャ。\nおなじくらいニャ。", "pause_shy", Onpu),

        Chat(111).Say("おもいでを さがしてるニャ。", "sniff").Say("きのうの ぶんが\nないニャ。", mood: Down)
            .Ask(
                ("いっしょに いたよ", static t => t.Say("あったニャ！\n${USER_NAME}が もってたニャ。", "joy", Heart, Glad)),
                ("きょう つくろう", static t => t.Say("つくりたてが\nいちばん おいしいニャ。", "hop", Onpu, Glad))),
        Chat(112).Say("ふうせんで とぶ\nけいさんを したニャ。", "pause_proud", mood: Proud).Say("ふうせんが 4つと、\nゆうきが 8つニャ。").Say("ふうせんは あるニャ。", "nod", Ase2),
        Chat(113).Say("さかなに なまえを\nつけたニャ。", "pause_proud").Say("「はやい」ニャ。").Say("もう いないニャ。", "nod", Ase2),
        Chat(114).Say("いちばん ちいさい こえで\nうたうニャ。", "pause_shy").Say("……", mood: Glad).Say("きこえたら、\nアンコールしてニャ。", "bow", Onpu, Glad),
        Chat(115).Say("かいだんを みつけたニャ。", "hop", Kira, Glad).Say("1だんニャ。").Say("のぼったら、\nとおくまで みえたニャ。", "pause_proud", mood: Proud),

        Chat(121).Say("くしゃみの かずを\nかぞえてるニャ。").Say("いま…は、はっくしょんニャ。", "sneeze", Ase2, Surprised).Say("…いくつだったか\nとんでいったニャ。", "nod", mood: Down),
        Chat(122).Say("この ベンチ、\nせが のびたニャ。", "pause_curious", Question).Say("…ぼくが すわりすぎて、\nちぢんだニャ？", "surprise", Surprise, Surprised)
            .Ask(
                ("どっちも そのまま", static t => t.Say("よかったニャ。\nすわりなおすニャ。", "stretch", Happy, Glad)),
                ("ベンチが せのび", static t => t.Say("えらいニャ。\nぼくも まねするニャ。", "stretch", Hirameki))),
        Chat(123).Say("つきに てを ふったニャ。", "wave", mood: Dreamy).Say("くもが めかくし\nしたニャ。").Say("てれやさん どうしニャ。", "pause_shy", Heart, Glad),
        Chat(124).Say("みちで ぼくと\nそっくりな こに あったニャ。", "surprise", mood: Surprised).Say("「にてるね」って\nいったら、「きみがね」って。", "nod")
            .Say("…なかよく なったニャ。", "joy", Happy, Glad),
        Chat(125).Say("あたらしい ことわざニャ。", "pause_proud", Hirameki, Proud).Say("「ころんだら、パン」ニャ。")
            .Ask(
                ("いみは？", static t => t.Say("これから できるニャ。", "nod", Ase2)),
                ("いい ことばだ", static t => t.Say("まいにち つかえるニャ。\nころばなくてもニャ。", "joy", Happy, Glad))),

        Chat(131).Say("あめを みかたに\nつけたいニャ。", "pause_proud").Say("まず、かさを\nしまうニャ。").Say("…みかたは つめたいニャ。", "sneeze", Ase2, Down),
        Chat(132).Say("いしころを けったら、\nいたかったニャ。", "ouch", Sad, Down).Say("いしころは、へいきな\nかおニャ。", "bow")
            .Say("きょうは、ぼくの\nまけニャ。", "nod", mood: Glad),
        Chat(133).Say("ふたつに わけたパン、\nどっちが おおきいニャ？", "pause_curious", Question)
            .Ask(
                ("みぎ", static t => t.Say("じゃあ、みぎを どうぞニャ。\n…ひだりも こっちを\nみてるニャ。", "pause_shy", Ase2)),
                ("ひだり", static t => t.Say("じゃあ、ひだりを どうぞニャ。\n…ぼくは えらいニャ。", "pause_proud", Kira, Proud))),
        Chat(134).Say("いま、はしごを\nおりてるニャ。", "march").Say("はしごが ないから、\nらくニャ。", "nod", mood: Proud),
        Chat(135).Say("だれかが ふえを\nふいてるニャ。", "sniff", Onpu).Say("かぜと、はっぱの\nすきまだったニャ。").Say("アンコールは\nあした ふくらしいニャ。", "clap", mood: Glad),

        Chat(141).Say("にわに せんを ひいたニャ。", "pause_proud").Say("こっちが ぼくの りょうち、\nあっちも ぼくの りょうちニャ。").Say("せんが たいくつそうニャ。", "nod", Ase2),
        Chat(142).Say("ほしを ひとつ\nとっておいたニャ。", "pause_shy", Kira, Glad).Say("${USER_NAME}の ぶんニャ。")
            .Say("まだ そらに\nおいてあるニャ。", "pause_dreamy", Heart, Dreamy),
        Chat(143).Say("とけいの ハリに\nのせてもらう ゆめニャ。", "pause_dreamy", mood: Dreamy).Say("1じかんで いっしゅうニャ。")
            .Say("はやい ほうは、\n目が まわるニャ。", "stumble", Ase3),
        Chat(144).Say("じめんに 耳を\nつけてみたニャ。", "pause_curious").Say("「ぐー」って いったニャ。", mood: Surprised).Say("…ぼくの おなかニャ。", "nod", Ase2),
        Chat(145).Say("いま、なにか\nいいかけたニャ。", "pause_curious", Question).Pause(1)
            .Ask(
                ("なんだろう", static t => t.Say("…「いい天気ニャ」ニャ。\nまにあったニャ。", "joy", Happy, Glad)),
                ("まってるよ", static t => t.Say("まってくれるなら、\nゆっくり わすれるニャ。", "cuddle", Heart, Glad))),
    ];
}

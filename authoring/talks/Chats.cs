using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// What anybody may have on its mind.
sealed partial class TalkContent
{
    static Talk Chat(int number) => new($"tlk_{number:D7}");

    static IEnumerable<Talk> Chats() =>
    [
        Chat(11).Say("くんくん…\nパンの においが するニャ。", "sniff").Say("においは ただだから、\nいくらでも かぐニャ。", feeling: Onpu, mood: Glad)
            .Ask(("いっしょに かごう", static t => t.Say("せーの… すーーーーっ！\nおなか いっぱいニャ。", "joy", Happy, Glad)), ("パンを たべよう", static t => t.Say("その てが あったニャ！", "surprise", Hirameki, Surprised)))
            .Say("また あしたも かぐニャ。", "wave"),
        Chat(12).Say("いま、くもを かぞえてたニャ。").Say("ひとつ、ふたつ…\nあ、くっついた。", "nod", Ase2, Surprised).Say("さいしょから やりなおしニャ。", "stretch", mood: Sleepy),
        Chat(13).Say("${USER_NAME}、しってるニャ？").Say("この しまは、あるいて\nいっしゅう できるニャ。", "march", mood: Proud)
            .Ask(("やってみたの？", static t => t.Say("とちゅうで おひるねしたから、\nはんしゅうニャ。", "stretch", Ase2)), ("すごいね", static t => t.Say("しまが えらいニャ。\nぼくは あるいただけニャ。", "bow", Happy, Glad))),
        Chat(14).Say("しっぽが ついてくるニャ。", "chase_tail", Question).Say("もう 3日も ついてきてるニャ。", mood: Cross).Say("…なかよく することに したニャ。", "cuddle", Heart, Glad),
        Chat(15).Say("いいことを おもいついたニャ！", "hop", Hirameki, Surprised).Say("えーと。").Say("……", mood: Dreamy)
            .Ask(("なに なに？", static t => t.Say("いいことだった、ということは\nおぼえてるニャ。", "nod", Ase2)), ("ゆっくりで いいよ", static t => t.Say("やさしいニャ。\nそれが いいことだったかもニャ。", "cuddle", Heart, Glad))),

        Chat(21).Say("へいっ…くしゅん！", "sneeze", Ase2).Say("はなに タンポポが\nはいったニャ。").Say("でも、さくまで まつニャ。", mood: Proud),
        Chat(22).Say("おきゃくさんに\n「また きます」って いわれたニャ。", "joy", Onpu, Glad).Say("だから ここで まってるニャ。")
            .Ask(("いつ いわれたの？", static t => t.Say("さっきニャ。\nまだ うしろすがたが みえるニャ。", "wave")), ("いっしょに まとう", static t => t.Say("ふたりだと、まつのも\nはんぶんニャ。", "cuddle", Heart, Glad))),
        Chat(23).Say("しーっ。\nいま、かくれてるニャ。", "pause_shy").Say("だれも さがしてないから、\nぜったい みつからないニャ。", mood: Proud)
            .Ask(("みーつけた", static t => t.Say("ニャ！？\nつよすぎるニャ！", "surprise", Surprise, Surprised)), ("じゃましないね", static t => t.Say("たまに みに きてほしいニャ。", "cuddle", Heart))),
        Chat(24).Say("きょうは なにも しない日ニャ。", "stretch", mood: Dreamy).Say("あさから がんばってるニャ。", feeling: Ase2).Say("おもったより いそがしいニャ。", "nod"),
        Chat(25).Say("木に のぼったニャ！", "joy", Kira, Proud).Say("おりるときの ことは、\nのぼってから かんがえたニャ。").Say("2じかん かんがえたニャ。", "stumble", Ase3, Down),

        Chat(31).Say("さかなって、なんで\nぬれてるニャ？", "pause_curious", Question)
            .Ask(("うみに いるから", static t => t.Say("じゃあ、うみは\nなんで ぬれてるニャ？", "surprise", Question)), ("なんでだろう", static t => t.Say("やっぱり、だれも\nしらないニャ…。", "nod", mood: Dreamy)))
            .Say("せかいは ふかいニャ。", mood: Dreamy),
        Chat(32).Say("ベンチに すわってたら、\nとなりに だれか すわったニャ。").Say("なにも しゃべらなかったけど、\nいい ひとだったニャ。", "nod", Onpu, Glad).Say("…はとだったかもニャ。", feeling: Ase2),
        Chat(33).Say("あたらしい おどりニャ。\nみてニャ！", "dance", Onpu, Glad)
            .Ask(("じょうず！", static t => t.Say("ころびそうに なった ところが、\nいちばん うけるニャ。", "bow", Happy, Proud)), ("もういちど", static t => t.Say("もう わすれたニャ。\nつぎの おどりを みせるニャ！", "dance", Onpu, Glad))),
        Chat(34).Say("きのう、ゆめを みたニャ。", mood: Dreamy).Say("ゆめの なかで ねてたニャ。\nすごく よく ねむれたニャ。", "stretch", mood: Sleepy).Say("2ばい ねた きぶんニャ。", "hop", Happy, Glad),
        Chat(35).Say("この いし、ともだちニャ。").Say("きのうから いちども\nけんかしてないニャ。", "nod", mood: Proud)
            .Ask(("なまえは？", static t => t.Say("イシダさんニャ。", "bow")), ("こんにちは、いしさん", static t => t.Say("…てれてるみたいニャ。\nいつもは もっと しゃべるニャ。", "cuddle", Heart, Glad))),

        Chat(41).Say("あめの においが するニャ。", "sniff").Say("はれてるけど。").Say("あめの ほうも、いま\nかんがえてる ところニャ。", "pause_cool", mood: Proud),
        Chat(42).Say("おてつだい、するニャ！", "salute", Kira, Proud)
            .Ask(("じゃあ、おねがい", static t => t.Say("まかせるニャ！\n…なにを するんだっけニャ？", "stumble", Question)), ("やすんでて", static t => t.Say("やすむのも とくいニャ！\nまかせるニャ！", "joy", Happy, Glad)))
            .Say("やる気だけは 山もりニャ。", "march", mood: Glad),
        Chat(43).Say("かがみを みたら、\nすごく かわいい ねこが いたニャ。", "surprise", Heart, Surprised).Say("ぼくに むちゅうみたいだったニャ。", "pause_proud", mood: Wink),
        Chat(44).Say("おなかが なったニャ。").Say("「はい」って へんじ\nしておいたニャ。", "nod").Say("つぎは なんて いうかニャ。", "pause_curious", Question),
        Chat(45).Say("ちょうちょに みちを きかれたニャ。", "pause_curious").Say("「あっち」って いったら、\nこっちに きたニャ。", mood: Surprised)
            .Ask(("ついていけば？", static t => t.Say("さすが ${USER_NAME}ニャ。\nあとで ちょうちょに きくニャ。", "goodjob", Hirameki, Glad)), ("ちょうちょは じゆう", static t => t.Say("じゆうは たいへんニャ。\nごはんの じかんも ないニャ。", "nod", mood: Dreamy))),

        Chat(51).Say("はやおき したニャ！", "stretch", Kira, Glad).Say("はやすぎて、まだ\nきのうだったニャ。", feeling: Ase2, mood: Sleepy),
        Chat(52).Say("さっき ころんだニャ。", "ouch", Sad, Down)
            .Ask(("だいじょうぶ？", static t => t.Say("じめんが やさしく\nうけとめてくれたニャ。", "nod", mood: Glad)), ("いたいの とんでけ", static t => t.Say("とんでったニャ！\n…どこに おちたか しんぱいニャ。", "surprise", Surprise, Surprised))),
        Chat(53).Say("コインを みつけたニャ！", "hop", Kira, Glad).Say("ポケットに いれようと したら、\nポケットが なかったニャ。", "pause_shy", Ase2).Say("だから、みただけニャ。\nいい コインだったニャ。"),
        Chat(54).Say("とおくの しまにも、\nぼくみたいな ねこが いるかニャ。", "pause_dreamy", mood: Dreamy)
            .Ask(("きっと いるよ", static t => t.Say("じゃあ、てを ふっとくニャ。\nおーい。", "wave", Onpu, Glad)), ("きみは ひとりだけ", static t => t.Say("……\nいまの、もう いっかい いってニャ。", "cuddle", Heart, Glad))),
        Chat(55).Say("くつしたの いろを なやんで、\nはんにち たったニャ。").Say("くつした、もってないニャ。", "nod", Ase3).Say("これで ひとつ かいけつニャ。", "clap", Hirameki, Glad),
    ];
}

/*
 * Turns each of twelve wishes into two talks: one in which the wish is told, and one of thanks.
 * Errands supplies the words, and Errand puts them into the common shape, so that all wishes run
 * alike. The handing over is written once, in a local function, and serves both talks: the first
 * takes it as a branch for when the thing is at hand, the second consists of it from the start. A
 * change to that function therefore shows in both talks of every errand.
 */
using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// Wishes for something that the player has or makes, settled from hand to paw.
sealed partial class TalkContent
{
    /// <param name="mission">What is wished for.</param>
    /// <param name="wish">Tells of it.</param>
    /// <param name="seen">The line of whoever sees that the player has it.</param>
    /// <param name="gesture">Of the thanks.</param>
    /// <param name="thanks">With the thing in its paws.</param>
    /// <param name="patience">The player keeps it for now.</param>
    static IEnumerable<Talk> Errand(int mission, Func<Talk, Talk> wish, string seen, string gesture, Action<Talk> thanks, string patience)
    {
        // The inner Wish starts the talk for this mission, then the caller's function adds its
        // lines and must return the talk, since IfAtHand is chained to what comes back. HandOver
        // is passed here, not called: IfAtHand decides when it runs. As this method is an
        // iterator, nothing at all happens before somebody enumerates it.
        yield return wish(Wish(mission)).IfAtHand(HandOver);
        // A second talk for the same mission, without the telling of the wish. For 507 it opens
        // directly with the smell of bread.
        var talk = Thanks(mission);
        // Called for its effect: HandOver returns nothing, so its lines must land in this very
        // talk before it is handed out below.
        HandOver(talk);
        // Comes after the wish, so each errand gives its pair in a fixed order: 507's wish, 507's
        // thanks, 508's wish, and so on.
        yield return talk;

        // The HandOver in the chain is Talk's own method, not a call of this function to itself.
        // Gesture, feeling and mood are fixed for the line of seeing and for the line of patience,
        // so an errand chooses only their words; the gesture of the thanks and what follows it are
        // its own. The thanks may be written into both talks, so they should work only on the talk
        // they are given. The last lambda can't be static like those of the errands, because it
        // captures patience.
        void HandOver(Talk talk)
            => talk.Say(seen, "sniff", Surprise, Surprised).HandOver(gesture, thanks, t => t.Say(patience, "nod", mood: Dreamy));
    }

    /// <summary>
    /// Each spread runs its Errand to the end while the list is built, so the result is a flat list
    /// of 24 talks, two for each of the twelve missions. In the telling, the line just before Wish
    /// always carries the feeling MissionOrder, and a new errand should keep to that. That Wish
    /// belongs to Talk and takes the player's answers with their replies, unlike the one in Errand,
    /// which takes a mission's number. The strings after the telling go by position: what is said
    /// on seeing the thing, the gesture, the thanks, and last the patience. Swapping two of the
    /// strings still compiles.
    /// </summary>
    static IEnumerable<Talk> Errands() =>
    [
        .. Errand(
            507,
            static t => t.Say("${USER_NAME}、\nパンを みせてほしいニャ。", "call").Say("みるだけニャ。\n…みっつ、みたいニャ。", "pause_shy", MissionOrder, Dreamy)
                .Wish(
                    ("たべるんでしょ", static t => t.Say("みてたら、なくなるだけニャ。", "nod", mood: Wink)),
                    ("もってくるね", static t => t.Say("おさらを もって\nみる じゅんびニャ！", "hop", Happy, Glad))),
            "その におい…\nパンニャ！", "bow",
            static t => t.Say("いま、みてるニャ。\nもぐもぐ みてるニャ。", "joy", Onpu, Glad).Say("…みおわったニャ。", "clap", Happy, Glad), "パンに よろしくニャ。"),
        .. Errand(508, static t => t.Say("みんな、しろい おひげが\nあるニャ。", "pause_curious").Say("ぼくだけ ないニャ。", "pause_shy", MissionOrder, Down)
            .Wish(
                ("ミルクだね", static t => t.Say("ちがうニャ。おひげニャ。", "nod", mood: Cross)),
                ("まかせて", static t => t.Say("はやす じゅんびを するニャ！", "groom", Kira, Glad))),
            "それは…\nおひげの もとニャ！", "bow", static t => t.Say("みてニャ！ はえたニャ！", "joy", Kira, Proud).Say("…なめたら、なくなったニャ。", "nod", Ase2),
            "おひげは にげないニャ。"),
        .. Errand(509, static t => t.Say("ぼくの しごとが にげたニャ。", "surprise", Sad, Down).Say("まるくて、ころがるニャ。", "pause_curious", MissionOrder)
            .Wish(
                ("それ、けいと？", static t => t.Say("しごとニャ。", "salute", mood: Cross)),
                ("おいかけた？", static t => t.Say("きのうから おいかけてるニャ。", "stretch", Ase2))),
            "しごとが いたニャ！", "salute", static t => t.Say("つかまえたニャ！", "joy", Kira, Glad)
                .Say("…あっ。", "surprise", Surprise, Surprised)
                .Pause(0.8f)
                .Say("また しごとが できたニャ。", "run", Happy, Glad), "しごとは まってくれるニャ。"),
        .. Errand(515, static t => t.Say("ともだちと けんかしたニャ。", "pause_shy", Sad, Down).Say("あついのを ふたりで\nふーふーすると、なおるニャ。", "nod", MissionOrder)
            .Wish(
                ("ココアだね", static t => t.Say("ふたりぶんニャ。\n…おおきい ほうは、あのこのニャ。", "pause_shy", Heart)),
                ("なんで けんかを？", static t => t.Say("どっちが さきに\nあやまるかでニャ。", "nod", Ase2))),
            "ゆげが ふたつ\nみえるニャ。", "bow", static t => t.Say("ふーふー してたら、\nなんで おこってたか\nわすれたニャ。", "cuddle", Heart, Glad), "あったかい うちに、\nおねがいニャ。"),
        .. Errand(516, static t => t.Say("たまごを あたためたいニャ。", "pause_proud", mood: Proud).Say("おなかの したは、\nあいてるニャ。", "stretch", MissionOrder)
            .Wish(
                ("たまごを あずけるね", static t => t.Say("いちにんまえの\nおなかに なるニャ！", "salute", Kira, Proud)),
                ("なにが うまれるの？", static t => t.Say("やるきニャ。", "pause_cool", Hirameki, Proud))),
            "まるい\nおきゃくさんニャ！", "cuddle",
            static t => t.Say("…ころがったニャ！\nいまの、げんきな しょうこニャ。", "surprise", Surprise, Surprised).Say("おなかが さきに\nそだったニャ。", "stretch", Ase2),
            "おなかは、あけておくニャ。"),
        .. Errand(518, static t => t.Say("はちさんに おれいが\nしたいニャ。", "pause_dreamy", mood: Dreamy).Say("はちみつを あげるニャ。", "nod", MissionOrder, Proud)
            .Wish(
                ("それ、はちさんの…", static t => t.Say("…ほんとニャ！\nじゃあ、おかえしニャ。", "surprise", Hirameki, Surprised)),
                ("いい かんがえ", static t => t.Say("おれいの おれいも\nくるかもニャ。", "hop", Happy, Glad))),
            "とろーりニャ！", "bow",
            static t => t.Say("はちさん、よろこんで\nはちみつを くれたニャ。", "joy", Happy, Glad).Say("…おれいが おわらないニャ。", "nod", Ase2),
            "はちさんには、まだ ないしょニャ。"),
        .. Errand(
            521,
            static t => t.Say("きょうの ゆうやけ、\nとっておきたいニャ。", "pause_dreamy", mood: Dreamy).Say("ふたを しめれば、\nにげないニャ。", "nod", MissionOrder, Proud)
                .Wish(
                    ("びんを もってくるね", static t => t.Say("おおきめのを おねがいニャ。\nくもも はいるニャ。", "hop", Onpu, Glad)),
                    ("はいるかな", static t => t.Say("はしっこを おれば\nはいるニャ。", "pause_proud", Hirameki, Proud))),
            "びんニャ！\nまだ まにあうニャ！", "salute",
            static t => t.Say("…つかまえたニャ！", "hop", Kira, Glad).Pause(0.8f).Say("…くらいニャ。\nよるが はいったニャ。", "nod", Ase2, Surprised),
            "ゆうやけは、あしたも くるニャ。"),
        .. Errand(524, static t => t.Say("かかしさんが さむそうニャ。", "pause_shy", mood: Down).Say("わらってるけど、\nあれは がまんニャ。", "nod", MissionOrder)
            .Wish(
                ("マフラーかな", static t => t.Say("ひとまきで いいニャ。\nえんりょぶかい ひとニャ。", "bow", Heart)),
                ("やさしいね", static t => t.Say("…ぼくも ちょっと\nさむいだけニャ。", "pause_shy", Ase2))),
            "それは…\nながくて あったかいニャ！", "bow",
            static t => t.Say("まいたニャ！\nかかしさん、あかくなったニャ。", "clap", Heart, Glad).Say("…ゆうひかもニャ。", "pause_cool", mood: Wink),
            "かかしさん、まつのは\nとくいニャ。"),
        .. Errand(526, static t => t.Say("むかし きいた うた、\nとちゅうまで でるニャ。", "pause_dreamy", mood: Dreamy)
            .Say("ニャ〜ニャ〜…ニャ？\nここニャ。", "pause_curious", MissionOrder)
            .Wish(
                ("オルゴールで きこう", static t => t.Say("それニャ！\nちいさい おんがくかニャ！", "surprise", Hirameki, Glad)),
                ("もう いっかい", static t => t.Say("ニャ〜ニャ〜…ニャ？\n…やっぱり ここニャ。", "nod", Ase2))),
            "うたう はこニャ！", "bow",
            static t => t.Say("これニャ！ この うたニャ！", "dance", Onpu, Glad).Say("…つづきは、あのとき\nねてたニャ。", "nod", Ase2, Sleepy),
            "はなうたで まってるニャ。"),
        .. Errand(527, static t => t.Say("だれかの おたんじょうびニャ。", "hop", Kira, Glad).Say("だれかは、まだ\nきめてないニャ。", "nod", MissionOrder)
            .Wish(
                ("わたしかも", static t => t.Say("おめでとうニャ！\nよかったニャ、きまったニャ！", "joy", Happy, Glad)),
                ("きみの？", static t => t.Say("ぼくは まいにちニャ。", "pause_proud", mood: Wink))),
            "おおきい ケーキニャ！", "clap",
            static t => t.Say("ろうそくは 1ぽんニャ。\nみんなで ふーってするニャ。", "joy", Onpu, Glad).Say("…ねがいごと、いま\nかなってるニャ。", "cuddle", Heart, Dreamy),
            "あしたも だれかの\nおたんじょうびニャ。"),
        .. Errand(528, static t => t.Say("まんじゅうと\nにらめっこするニャ。", "pause_proud", mood: Proud).Say("あいてが 4にん いるニャ。", "salute", MissionOrder)
            .Wish(
                ("かてそう？", static t => t.Say("あいては まるいニャ。\nゆだんは できないニャ。", "nod", mood: Cross)),
                ("もってくるね", static t => t.Say("目を ほぐしておくニャ！", "groom", Kira, Glad))),
            "きたニャ…。\n4にん いるニャ。", "bow", static t => t.Say("……", mood: Cross).Say("まけたニャ。\nたべちゃったニャ。", "nod", Ase2, Glad),
            "にげるニャ？\n…まんじゅうの ほうニャ。"),
        .. Errand(530, static t => t.Say("おふろで あった ひとに、\nばしょを ゆずってもらったニャ。", "nod", Heart, Glad)
            .Say("こんどは ぼくが\nゆずる ばんニャ。", "salute", MissionOrder, Proud)
            .Wish(
                ("なにを ゆずるの？", static t => t.Say("ゆずの お茶ニャ。", "pause_proud", mood: Proud)),
                ("いい はなしだね", static t => t.Say("おちが まだニャ。", "pause_cool", mood: Wink))),
            "ゆずの かおりニャ！", "bow",
            static t => t.Say("ゆずを ゆずったニャ！", "joy", Kira, Proud).Pause(1).Say("…わらってくれたの、\n${USER_NAME}だけニャ。", "cuddle", Heart, Glad),
            "ゆずを ゆずるのは、\nゆずれないニャ。"),
    ];
}

/*
 * Composes short scenes in which the player's partner, in slot 0, talks with up to three guests.
 * Story and Alone hand their cast to Begin, which records the camera, the guests and the opening
 * curtain; the calls chained in Stories then append the dialogue to the same Talk. That object
 * remembers from call to call who is there, who spoke last, and how everyone looks and where, and
 * derives glances and faces from it. Moving or removing one line can therefore change the steps
 * recorded for the lines after it. What cannot be played throws while the scene is being written.
 */
using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// Little stories with several who talk. The first is the player's partner, the others stand beside it.
sealed partial class TalkContent
{
    /// <summary>
    /// Numbers of the guests who enter as PlayerMewkin; the Mayor's number is told apart from them
    /// in Begin and selects UniqueNPC instead. The row has gaps (1004 and 1009, for example, are
    /// not in it), so a number can't be found by counting names. These say only who comes. Within a
    /// story a guest is addressed by its slot, which is its position in the argument list: in
    /// Story(7, Goma, Mochi), Say(1, …) is Goma and Say(2, …) is Mochi. Swapping two names swaps
    /// their lines, their sides and whoever ${SLOT1_NAME} stands for.
    /// </summary>
    const int Mochi = 1000,
        Kinako = 1001,
        Mitarashi = 1002,
        Goma = 1003,
        Shirasu = 1005,
        Yuzu = 1006,
        Chikuwa = 1007,
        Okaka = 1008,
        Mugi = 1010,
        Konbu = 1012,
        Ramune = 1015,
        Azuki = 1016;

    /// <summary>At home on every island.</summary>
    const int Mayor = NPCID.Village_Mayor_ID;

    // What they talk about lies in the air above them.
    const int Bread = 10100002, Bowl = 10100014, Shell = 10100030, Yarn = 10100023;

    /// <summary>Where the others stand, beside the partner.</summary>
    static readonly float[] places = [0.8f, -0.8f, 1.6f];

    /// <summary>A little farther away, so that faces are seen that turn to the partner; and from how far aside they come.</summary>
    const float Behind = 0.22f, Far = 3.4f;

    /// <summary>
    /// Records the opening that Story and Alone share. The places array sets the limit of three
    /// guests: a fourth would index past its end, although Talk itself accepts slots up to 4. With
    /// from at 0 a guest enters right at its place; otherwise it waits that far out on the same
    /// side, while Talk keeps the real place for Come. In Alone(1, Kinako, Mitarashi), Kinako waits
    /// at x = 3.4 and later walks to 0.8, and Mitarashi waits at -3.4 and walks to -0.8. Without
    /// guests the loop does nothing and the partner is alone.
    /// </summary>
    static Talk Begin(int number, int[] others, float from = 0)
    {
        // The number becomes a name of eight digits, so 1 gives "00000001"; it also heads the
        // message of whatever Talk refuses. The view depends on how many guests are expected, not
        // on how many are in sight, so it needn't change when they come in later. One guest at 0.8
        // puts the middle at 0.4, with a distance of 8; with more, who stand on both sides, it is
        // 0 and 9.5. Zero seconds without waiting sets it at once instead of gliding there. Story
        // 1 repeats the wide view by hand after its flight, so a change here belongs there too.
        var talk = new Talk($"{number:D8}")
            .Camera(others.Length > 1 ? 0 : 0.4f, 0.35f, 0, others.Length > 1 ? 9.5f : 8, seconds: 0, wait: false);
        // Slots begin at i + 1 because a new Talk already holds the partner at 0, and Enter
        // refuses a slot that is below 1 or taken. The sign of the place decides the side, and
        // with it the slight turn inwards or outwards that Enter adds. Story(30, Kinako,
        // Mitarashi, Mayor) puts Kinako in slot 1 at 0.8, Mitarashi in slot 2 at -0.8 and the
        // Mayor in slot 3 at 1.6, the last as UniqueNPC. A type that doesn't match the number
        // would look it up among the wrong characters.
        for (var i = 0; i < others.Length; i++)
            talk.Enter(
                i + 1, others[i], places[i], Behind,
                others[i] == Mayor ? CmdCharIn.CharaType.UniqueNPC : CmdCharIn.CharaType.PlayerMewkin, from);
        // Steps are kept in the order in which they are added, so sound and curtain come after the
        // camera and the guests: the picture opens on a scene that is already set, and everything
        // chained to the result follows the opening. Put earlier, the curtain would open before
        // the guests had been placed. What is returned isn't a whole talk yet. Make throws as long
        // as nobody has said or told anything, and it adds the closing CmdExit itself, which is
        // why no story ends with one.
        return talk.Sound(SE_ID.UI_StartTalkFade).Curtain(isOpen: true);
    }

    /// <summary>
    /// Leaves from at 0, so the guests stand at their places when the curtain opens and can speak
    /// without a Come. Alone passes Far instead, and there a guest should Come before its first
    /// line. Nothing enforces that: whoever waits already counts as present, so Say and Do accept
    /// its slot. For the same reason the partner's first line already turns it to slot 1, as in
    /// story 26, where it complains about the one who is late. Only a line with ${USER_NAME} in it
    /// would turn it to the player.
    /// </summary>
    static Talk Story(int number, params int[] others) => Begin(number, others);

    /// <summary>The others are still to come.</summary>
    static Talk Alone(int number, params int[] others) => Begin(number, others, Far);

    /// <summary>
    /// Whatever follows an Ask is played after any of its answers and must fit them all: in story
    /// 16 each of the three remembers SNACK before a line says it. Labels are kept apart by
    /// counting, so a first Ask with two answers takes answer-1, answer-2 and after-0, and a second
    /// one starts with answer-4 and after-3. An answer may have 18 letters, a name counting as
    /// eight: "${SLOT1_NAME}、口もと" has 12. Once slot 0 has moved, as in story 3, a further Come,
    /// Walk or RunOff throws. Story 30 says its own number aloud.
    /// </summary>
    static IEnumerable<Talk> Stories() =>
    [
        Alone(1, Kinako, Mitarashi)
            .Say("…と いうわけニャ。", "nod")
            .Come(1, isHasty: true)
            .Say(1, "だから、${USER_NAME}を\nまってたニャ！", "joy", Happy, Glad)
            .Come(2, isHasty: true)
            .Say(2, "しまを みせるニャ！", "beckon", Onpu, Glad)
            .Fly(CameraFlights.AroundTheIsland).CameraBack(0.6f).Camera(0, 0.35f, 0, 9.5f, 0.3f)
            .Say(1, "つぎは、あたらしい\nおうちニャ！ いこうニャ！", "beckon", Onpu, Glad),
        Story(2, Mochi).Say("いいことを かんがえたニャ。\nジャムパンニャ！", "hop", Hirameki, Glad).Say(1, "いいニャ。ジャムは？").Say("ないニャ。", "nod")
            .Pause(0.8f).Say(1, "じゃあ、パンニャ。").Show(Bread)
            .Say("…パンでも いいニャ？", "pause_shy", Question)
            .Ask(
                ("パン、だいすき", static t => t.Say("よかったニャ！\nジャムは きもちで のせたニャ。", "joy", Heart, Glad)),
                ("ジャムを つくろう", static t => t.Say(1, "おおごとに なってきたニャ。", "stretch", Ase2, Surprised)))
            .Show(null).Say(1, "おなかが すいたニャ。", mood: Dreamy),
        Story(3, Goma)
            .Say("${SLOT1_NAME}、かくれんぼ するニャ！", "beckon", mood: Glad)
            .Say(1, "もう してるニャ。")
            .Pause(0.7f)
            .Say("…いつからニャ？", "surprise", Surprise, Surprised)
            .Say(1, "きのうからニャ。", mood: Proud)
            .Ask(
                ("みつけた！", static t => t.Say(1, "やっとニャ。\nちょっと さみしかったニャ。", "cuddle", Heart, Glad)),
                ("ずっと そこに いたね", static t => t.Say(1, "かくれるのが うますぎて、\nとなりで ごはん たべてたニャ。", "nod")))
            .Say("こんどは ぼくが かくれるニャ。\n${USER_NAME}、さがしてニャ！", "hop", Onpu, Glad)
            .RunOff(0, -4.5f, 0.6f)
            .Pause(1)
            .Say(1, "…しっぽが みえてるニャ。", "pause_cool", mood: Wink),
        Story(4, Konbu, Azuki)
            .Say("だれが いちばん\nおおきいニャ？", "pause_curious", Question)
            .Say(1, "ぼくニャ。", "pause_proud", mood: Proud)
            .Say(2, "いや、ぼくニャ。", "stretch", mood: Proud)
            .Say("じゃあ、せいくらべニャ！", "clap", mood: Glad)
            .Walk(1, 0.55f, Behind).Walk(2, -0.55f, Behind).Say(1, "せのびは なしニャ。").Say(2, "これは もともとニャ。", "stretch", Ase2)
            .Ask(
                ("みんな おなじ", static t => t.Say("おなじが いちばん\nおおきいって ことニャ！", "joy", Hirameki, Glad)),
                ("耳まで いれる？", static t => t.Say(1, "耳は ずるいニャ！", "tantrum", Angry, Cross).Say(2, "耳は いのちニャ。", "nod"))),
        Story(5, Yuzu)
            .Say("おふろに はいりたいニャ。", mood: Dreamy)
            .Say(1, "うみが あるニャ。", "pause_cool")
            .Sound(SE_ID.OCEANMAP_TAP_WATER_SURFACE)
            .Say("つめたいニャ。")
            .Say(1, "みかんを いれるニャ。", "goodjob", Hirameki, Proud)
            .Pause(0.6f)
            .Say("うみに？", "surprise", Question, Surprised)
            .Ask(
                ("みかんが たりない", static t => t.Say(1, "あと、船 100そうぶんニャ。", "nod")),
                ("いい ゆだね", static t => t.Say("まだ なにも はじまってないニャ。", "stretch", Ase2)))
            .Say("きょうは ひなたに はいるニャ。", "stretch", Happy, Glad),
        Alone(6, Mitarashi, Kinako)
            .Say("たいへんニャ！\nじけんニャ！", "run", Surprise, Surprised)
            .Show(Bread)
            .Say("だいじな この パンが…")
            .Show(null)
            .Say("きえたニャ！", "tantrum", Angry, Cross)
            .Come(1)
            .Say(1, "もぐもぐ。", mood: Glad)
            .Come(2, isHasty: true)
            .Say(2, "なぞニャ…。", "pause_curious", Question)
            .Ask(
                ("${SLOT1_NAME}、口もと", static t => t.Say(1, "これは… もようニャ。", "pause_shy", Ase3, Surprised)),
                ("なぞだね", static t => t.Say(1, "もぐ… まったくニャ。", "nod", mood: Proud)))
            .Show(Bread).Say(2, "もう 1こ やけたニャ。", "wave", mood: Glad).Say(1, "なぞが とけたニャ。\nおなかが すいてたニャ。", "bow", Happy, Glad),
        Story(7, Goma, Mochi)
            .Say("みんなで しゃしん とるニャ！", "beckon", Kira, Glad)
            .Walk(1, 0.55f, Behind)
            .Say(1, "うつってるニャ？")
            .Say(2, "のびてるニャ？", "stretch")
            .Say("せーの…")
            .Sound(PhotoUI.SeTakePhoto)
            .Pause(0.8f)
            .Say("…カメラ、だれが もってるニャ？", "surprise", Question, Surprised)
            .Ask(
                ("もってるよ", static t => t.Say("さすが ${USER_NAME}ニャ！\nはい、もちっ。", "goodjob", Kira, Glad).Sound(PhotoUI.SeTakePhoto)),
                ("目に やきつけたよ", static t => t.Say(1, "それが いちばん\nなくさないニャ。", "nod", Heart, Glad))),
        Story(8, Azuki)
            .Say("よる、ほしを みたニャ。", "pause_dreamy", mood: Dreamy)
            .Say(1, "ほし、いくつ あったニャ？")
            .Say("ふたつニャ。")
            .Say(1, "すくないニャ。", mood: Surprised)
            .Say("すぐ ねちゃったニャ。", "nod", Ase2, Sleepy)
            .Ask(
                ("こんやは いっしょに", static t => t.Say(1, "3つは みたいニャ。", "joy", Onpu, Glad)),
                ("ねるのも だいじ", static t => t.Say("ほしも そう いってたニャ。", "cuddle", Heart, Glad))),
        Story(9, Mitarashi, Yuzu)
            .Say("おみせやさんごっこ、するニャ。", "clap", mood: Glad)
            .Say(1, "いらっしゃいませニャ。", "bow")
            .Say(2, "いらっしゃいませニャ。", "bow")
            .Say("いらっしゃいませニャ。", "bow")
            .Pause(1)
            .Say("…おきゃくさんが いないニャ。", "surprise", Ase2, Surprised)
            .Ask(
                ("ごめんください", static t => t.Sound(SE_ID.Store_Open)
                    .Say(1, "きたニャ！", "hop", Surprise, Glad)
                    .Say(2, "ほんものニャ！", "hop", Kira, Glad)
                    .Say("なにも うってないニャ！", "tantrum", Ase3, Surprised)),
                ("いらっしゃいませ", static t => t.Say("4ばんめニャ…。", "nod", Gakkari, Down)))
            .Say("また あした ひらくニャ。", "wave").Sound(SE_ID.Facility_NoBellWoodDoor).Pause(0.6f),
        Story(10, Mayor)
            .Say("村長、なに してるニャ？", "pause_curious", Question)
            .Say(1, "しごとじゃ。\nすわって しまを ながめる。", mood: Dreamy)
            .Say("かんたんそうニャ。")
            .Say(1, "そう おもうじゃろ。\nこしが いたいんじゃ。", "stretch", Ase2)
            .Ask(
                ("かわりましょうか", static t => t.Say(1, "おお！ では、ゆうがたまで…\nいや、おやつまでで ええ。", "joy", Heart, Glad)),
                ("おつかれさまです", static t => t.Say(1, "ほっほ。その ひとことで、\nあと 3じかん すわれるのう。", "nod", Happy, Glad)))
            .Say("ぼくも てつだうニャ。", "stretch", mood: Sleepy),
        Story(11, Mayor)
            .Say(1, "きのう、くぎを 1ぽん うったぞ。", "pause_proud", mood: Proud)
            .Say("すごいニャ！\nどのくらい かかったニャ？", "clap", mood: Glad)
            .Say(1, "あさから ゆうがたまでじゃ。", "nod")
            .Say("おおきい くぎニャ。", mood: Surprised)
            .Say(1, "ふつうの くぎじゃ。\nおやつを はさんだでの。", feeling: Ase2)
            .Ask(
                ("みせてください", static t => t.Say(1, "まっすぐじゃろ。\nくびを かしげて みるんじゃ。", "pause_proud", Kira, Proud).CameraLean(12)
                    .Pause(0.8f).CameraLean(-12)),
                ("おやつは なに？", static t => t.Say(1, "まんじゅう 3つじゃ。\n…くぎより おおいのう。", "surprise", Hirameki, Surprised)))
            .Say("あしたは 2ほんめニャ。", "salute", mood: Glad).Say(1, "あしたは おやすみじゃ。", "stretch", mood: Dreamy),
        Story(12, Mayor)
            .Say(1, "ながい たびに でるなら、\nなにを もっていくかの。", "pause_curious", Question)
            .Say("おひるねニャ。", mood: Proud)
            .Say(1, "それは もちものかの。")
            .Say("まくらは おいていくニャ。\nひざが あるニャ。", "nod", mood: Wink)
            .Ask(
                ("ひざ、かします", static t => t.Say("ほらニャ。\nもう じゅんびできたニャ。", "cuddle", Heart, Glad)),
                ("おべんとうも いるよ", static t => t.Say(1, "それじゃ！\n…もう たべたがの。", "surprise", Ase3, Surprised)))
            .Say(1, "いそがんで ええ。\nしまは にげんからの。", "wave", Onpu, Glad),

        Story(13, Goma, Mochi)
            .Say(2, "${SLOT1_NAME}が きえたニャ！", "surprise", Surprise, Surprised)
            .Say(1, "ここニャ。")
            .Say(2, "こえだけ のこってるニャ…。", "pause_shy", Sad, Down)
            .Say("ゆうがたは よく きえるニャ。", "nod")
            .Ask(
                ("あかりを つけよう", static t => t.Say(2, "かえってきたニャ！", "joy", Happy, Glad).Say(1, "いってないニャ。")),
                (
                    "目を とじてみて",
                    static t => t.Say(2, "もっと きえたニャ！", "tantrum", Surprise, Surprised).Say(1, "ぼくは らくニャ。", "stretch", mood: Dreamy))),
        Alone(14, Mayor)
            .Come(1)
            .Say(1, "この みちは、\nどこへ いくんじゃろ。", "pause_curious", Question)
            .Say("どこにも いかないニャ。\nずっと ここに いるニャ。")
            .Pause(0.8f)
            .Say(1, "…みちは えらいのう。", "nod", mood: Dreamy)
            .Ask(
                ("いっしょに あるこう", static t => t.Say(1, "おお。\nかえりは おんぶじゃ。", "joy", Heart, Glad)),
                ("ここに いよう", static t => t.Say("みちも よろこぶニャ。", "cuddle", Happy, Glad)))
            .Say(1, "さて、いって…くるかの。", "wave").RunOff(1, Far, Behind, isHasty: false).Pause(1.2f).Say("2ほで とまったニャ。", "nod", Ase2),
        Story(15, Azuki)
            .Say(1, "しまの めいぼを\nつくってるニャ。", "pause_proud", mood: Proud)
            .Say("ぼくは？")
            .Say(1, "「ひなたの いちばん いい とこに\nいるこ」で のせたニャ。")
            .Say("…まちがいないニャ。", "nod", mood: Glad)
            .Say(1, "こっちは「${USER_NAME}」。\nこれで あってるニャ？", "bow", Question)
            .Ask(
                ("あってるよ", static t => t.Say(1, "はなまるニャ。\nにくきゅうだけどニャ。", "goodjob", Kira, Glad)),
                ("かきなおすね", static t => t.AskName().Say(1, "「${USER_NAME}」…。\nいい おとニャ。", "nod", Heart, Glad)))
            .Say("めいぼ、ごはんの じゅんに\nしてほしいニャ。", "pause_shy", Onpu),
        Story(16, Mochi, Kinako)
            .Say("きょうの おやつを\nきめるニャ！", "clap", mood: Glad)
            .Say(1, "だいじな かいぎニャ。", "salute", mood: Proud)
            .Say(2, "${USER_NAME}が きめてニャ。", "beckon", Question)
            .Ask(
                ("ジャムパン", static t => t.Remember("SNACK", "ジャムパン").Say("いいニャ！", "hop", Onpu, Glad)),
                ("まんじゅう", static t => t.Remember("SNACK", "まんじゅう").Say("しぶいニャ！", "hop", Onpu, Glad)),
                ("おさかな", static t => t.Remember("SNACK", "おさかな").Say("それは ごはんニャ。\n…さんせいニャ！", "hop", Onpu, Glad)))
            .Say(1, "${SNACK}に きまりニャ！", "joy", Happy, Glad)
            .Say(2, "${SNACK}、ばんざいニャ！", "joy", Happy, Glad)
            .Pause(1)
            .Say("…で、${SNACK}は\nどこニャ？", "pause_curious", Question)
            .Say(2, "それは あしたの かいぎニャ。", "nod", Ase2),
        Story(17, Okaka, Yuzu)
            .Music(BGM_ID.Facility_MusicStore)
            .Say(1, "あたらしい おどりニャ！", "dance", Onpu, Glad)
            .Say(2, "まねするニャ。", "dance", Onpu, Glad)
            .Say("ぼくもニャ。", "dance", Onpu, Glad)
            .Pause(1)
            .Say(2, "なんていう おどりニャ？")
            .Say(1, "「しっぽに むしが\nとまった」ニャ！", "chase_tail", Ase3, Surprised)
            .Ask(
                ("とってあげる", static t => t.Say(1, "…とれたニャ？\nもう おどれないニャ。", "pause_shy", Gakkari, Down)),
                ("つづけて！", static t => t.Say(1, "むしも のってきたニャ！", "dance", Onpu, Glad)))
            .Say(2, "むしも ダンサーニャ。", "clap", mood: Glad),
        Story(18, Chikuwa)
            .Say(1, "ちくわで とおくが\nみえるニャ。", "pause_proud", mood: Proud)
            .Say("なにが みえるニャ？")
            .Say(1, "まるい しまニャ。")
            .Say("まわすと？")
            .Say(1, "まるい しまニャ。", "nod")
            .Ask(
                ("のぞかせて", static t => t.Say(1, "どうぞニャ。\n…いま、目が あったニャ。", "surprise", Heart, Surprised)),
                ("おなか すいた", static t => t.Say("ぼくもニャ。").Say(1, "だめニャ！\nしまが みえなくなるニャ！", "tantrum", Ase3, Surprised)))
            .Say("はんぶん たべても、\nはんぶん みえるニャ。", "pause_curious", Hirameki, Proud),
        Alone(19, Shirasu, Ramune)
            .Say("よーい…", "salute")
            .Say("ドンニャ！", "hop", Onpu, Glad, BalloonID.SHOUT)
            .Come(2, isHasty: true)
            .Say(2, "1とうニャ！", "joy", Kira, Proud)
            .Come(1)
            .Say(1, "1とうニャ。", mood: Proud)
            .Say(2, "ぼくが さきニャ！", "tantrum", Angry, Cross)
            .Say(1, "ゆっくりの ぶの、\n1とうニャ。", "pause_cool", mood: Proud)
            .Ask(
                ("ふたりとも 1とう", static t => t.Say("ぼくは よーいドンの ぶ、\n1とうニャ！", "hop", Happy, Glad)),
                ("ごほうびは？", static t => t.Say(2, "つぎの かけっこニャ！", "excited", Kira, Glad).Say(1, "…ぼくは お茶が いいニャ。", "stretch", Ase2))),
        Story(20, Mayor)
            .Say(1, "むかし、むかし…", "pause_dreamy", mood: Dreamy)
            .Say("どのくらい むかしニャ？")
            .Say(1, "おやつの まえじゃ。", "nod")
            .Say("さっきニャ。", feeling: Ase2)
            .Say(1, "あるところに、\nまんじゅうが おったそうな。")
            .Ask(
                ("どうなったの？", static t => t.Say(1, "めでたし、めでたしじゃ。", "stretch", Happy, Glad).Say("みじかいニャ！", "surprise", Surprise, Surprised)),
                ("たべたんですね", static t => t.Say(1, "なぜ おちが わかるんじゃ！", "surprise", Ase3, Surprised).Say("くちに ついてるニャ。", "nod")))
            .Say(1, "つづきは、あしたの\nおやつの あとじゃ。", "wave", Onpu, Glad),
        Story(21, Ramune)
            .Say(1, "は… は…", mood: Dreamy)
            .Say("くるニャ！\n${USER_NAME}、ふせてニャ！", "surprise", Surprise, Surprised)
            .Say(1, "は………")
            .Pause(1.4f)
            .Say(1, "…わすれたニャ。", "nod", Ase2)
            .Say("くしゃみを？", "pause_curious", Question)
            .Ask(
                ("お花を どうぞ", static t => t.Say(1, "へくちっ！", "sneeze", Ase2, Surprised).Say("でたニャ！ おめでとうニャ！", "clap", Happy, Glad)),
                ("おだいじに", static t => t.Say(1, "でてないのに、\nやさしいニャ…。", "cuddle", Heart, Glad))),
        Story(22, Mugi, Kinako).Tell("とんとん。").Sound(SE_ID.Facility_NoBellWoodDoor).Say("だれか きたニャ。", "pause_curious", Question)
            .Say(1, "ドアは ないニャ。").Say(2, "そとニャ。").Tell("とんとん。").Pause(0.5f)
            .Ask(
                ("どうぞ", static t => t.Say(1, "はいってきたニャ。\n…かぜニャ。", "sniff", Onpu, Glad)),
                ("どちらさま？", static t => t.Say(2, "キツツキさんだったニャ。\nおしごとちゅうニャ。", "bow", Ase2)))
            .Say("ていねいな おとだったニャ。", "nod", mood: Dreamy),
        Story(23, Shirasu)
            .Say(1, "たからものを ほったニャ！", "hop", Kira, Glad)
            .Show(Shell)
            .Say("にじいろニャ！", "surprise", Kira, Surprised)
            .Say(1, "だいじに しまうニャ。")
            .Show(null)
            .Say("どこにニャ？")
            .Say(1, "つちの なかニャ。", "nod", mood: Proud)
            .Ask(
                ("それ、まえにも…", static t => t.Say(1, "6かいめニャ。\nまいかい うれしいニャ。", "joy", Happy, Glad)),
                ("ちずを かこう", static t => t.Say(1, "ちずも うめたニャ。", "pause_proud", mood: Proud).Say("それは みつからないニャ。", feeling: Ase3)))
            .Say("あしたも さがすニャ。", "salute", Onpu, Glad),
        Story(24, Yuzu, Konbu)
            .Say(1, "この けいと、\nながいニャ。", "pause_curious")
            .Show(Yarn)
            .Say(2, "こっちにも はしが あるニャ。")
            .Say("ひっぱるニャ。")
            .Walk(1, 1.05f, Behind)
            .Walk(2, -1.05f, Behind)
            .Say(1, "つよいニャ！", "stretch", Ase2, Cross)
            .Say(2, "そっちこそニャ！", "stretch", Ase2, Cross)
            .Show(null)
            .Pause(0.5f)
            .Say("…まんなか、\nぼくに まいてあるニャ。", "pause_shy", Ase3, Surprised)
            .Ask(
                ("ほどくね", static t => t.Say("ゆっくりで いいニャ。\nあったかいニャ。", "cuddle", Heart, Dreamy)),
                ("にあってるよ", static t => t.Say("じゃあ、ふくニャ。", "pause_proud", Kira, Proud))),
        Story(25, Goma)
            .Say("${SLOT1_NAME}の かげ、\nおおきいニャ。", "pause_curious")
            .Say(1, "ゆうがたの ぼくは\nつよいニャ。", "pause_proud", mood: Proud)
            .Say("かげに ごはん、あげるニャ？")
            .Say(1, "もう たべたニャ。\nぼくと いっしょにニャ。", "nod")
            .Ask(
                ("かげも おかわり？", static t => t.Say(1, "ぼくが したら、するニャ。\n…するニャ。", "joy", Onpu, Glad)),
                ("なかよしだね", static t => t.Say(1, "はれの日だけ、\nくるニャ。", "pause_dreamy", Heart, Dreamy))),
        Alone(26, Mitarashi)
            .Say("${SLOT1_NAME}、おそいニャ。")
            .Pause(1)
            .Come(1, isHasty: true)
            .Say(1, "まったニャ？", "wave", Ase2, Glad)
            .Say("いま きた ところニャ。", "pause_cool")
            .Say(1, "あさから いたニャ。", mood: Surprised)
            .Say("あさ きた ところニャ。", "pause_shy", Ase3)
            .Ask(
                ("やさしいね", static t => t.Say("…しっぽが ばらしてるニャ？", "pause_shy", Heart, Surprised)),
                ("なにを するの？", static t => t.Say(1, "まちあわせニャ。").Say("もう おわったニャ。\nたのしかったニャ。", "joy", Happy, Glad))),
        Story(27, Mayor)
            .Say(1, "わしの めがねを\nしらんかの。", "pause_curious", Question)
            .Say("あたまの うえニャ。")
            .Say(1, "おお。\n…よく みえるのう。", "joy", Kira, Glad)
            .Say("まだ かけてないニャ。", feeling: Ase2)
            .Ask(
                ("なにが みえます？", static t => t.Say(1, "みんなが げんきなのが\nみえる。それで じゅうぶんじゃ。", "nod", Heart, Glad)),
                ("もう ひとつ ありますよ", static t => t.Say(1, "それは おやつの ときに\nさがす ぶんじゃ。", "pause_proud", mood: Wink))),
        Story(28, Azuki, Mochi)
            .Say("てがみが とどいたニャ！", "hop", Kira, Glad)
            .Say(1, "だれからニャ？")
            .Say("「げんきですか。\nぼくは げんきです」ニャ。")
            .Say(2, "いい ひとニャ。", "nod", Heart, Glad)
            .Say(1, "…この じ、きみのニャ。", "pause_curious", Question)
            .Ask(
                ("へんじを かこう", static t => t.Say("「げんきです」ニャ。\nポストに いってくるニャ！", "hop", Happy, Glad).Say(2, "また とどくニャ。", "clap", mood: Glad)),
                ("いい てがみだね", static t => t.Say("あさの ぼくは\nやさしいニャ。", "pause_proud", mood: Proud))),
        Story(29, Chikuwa, Ramune)
            .Say("しりとり するニャ。", "clap", mood: Glad)
            .Say(1, "しりとりニャ。")
            .Say(2, "りんごニャ。")
            .Say("ごはんニャ。")
            .Pause(0.8f)
            .Say(1, "…ぜんぶ「ニャ」で\nおわってるニャ。", "surprise", Hirameki, Surprised)
            .Ask(
                ("ニャから はじめよう", static t => t.Say(2, "ニャーニャ。").Say("ニャーニャ。").Say(1, "おわらないニャ！", "joy", Happy, Glad)),
                ("ひきわけ！", static t => t.Say("ひきわけニャ。").Say(2, "それも「ニャ」ニャ。", "nod", Ase2))),
        Story(30, Kinako, Mitarashi, Mayor)
            .Say("きょうで 30かいめの\nおはなしニャ。", "salute", mood: Proud)
            .Say(1, "かぞえてたニャ！？", "surprise", Surprise, Surprised)
            .Say("4かいめから、だいたいニャ。", "nod", Ase2)
            .Say(2, "さいしょの 日、おぼえてるニャ？", "pause_dreamy", mood: Dreamy)
            .Ask(
                ("おぼえてるよ", static t => t.Say(1, "ぼくもニャ！\nパンの においが したニャ。", "joy", Happy, Glad)),
                ("パンの 日だね", static t => t.Say(2, "まいにち パンの 日ニャ。", "nod", Onpu, Glad)))
            .Say(3, "さて、さいしょから\nはなすかの。", "pause_proud", mood: Proud).Say("ながくなるニャ。\n${USER_NAME}、お茶ニャ。", "wave", Heart, Glad),
    ];
}

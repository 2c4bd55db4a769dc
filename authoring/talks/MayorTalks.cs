/*
 * Builds the mayor's small talk as a list of Talk objects. An entry starts from Chat(number), and
 * the calls chained to it append steps in the order in which they are written, so moving a call
 * moves that moment of the scene. Talk checks lines, gestures and answers as they are added and
 * throws on a bad one. Entries 201 and 204 end with a choice for the player; the others run
 * straight through.
 */
using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// What the mayor has to say when nothing needs mending.
sealed partial class TalkContent
{
    /// <summary>
    /// The list is filled as soon as this is called, so one refused line stops all of it. In Say,
    /// the gesture is followed by the feeling and then the mood, which is why a mood without a
    /// feeling has to be named. A line without a mood is Calm: in 202 the proud face of the first
    /// line is taken back at "まるいんじゃ。".
    /// </summary>
    static IEnumerable<Talk> MayorTalks() =>
    [
        Chat(201).Say("おお、${USER_NAME}。\nよんだのは わしじゃ。", "beckon", mood: Glad).Say("…なんで よんだかのう。", "pause_curious", Question)
            .Ask(
                ("まちますよ", static t => t.Say("ほっほ。まっとる あいだに、\nよんだ ことを わすれるぞ。", "nod", Happy, Glad)),
                ("お茶ですか？", static t => t.Say("それじゃ！\n…もう のんだがの。", "surprise", Ase3, Surprised))),
        Chat(202).Say("この しまの ひみつを\nおしえよう。", "pause_proud", mood: Proud).Pause(0.8f).Say("まるいんじゃ。").Say("みんなには、\nもう いったがの。", "nod", Ase2),
        Chat(203).Say("しっぽが とまらんのじゃ。", "chase_tail", Ase2).Say("うれしい ときは、\nとしを きかんでの。", "joy", Happy, Glad),
        Chat(204).Say("わしが わかい ころはの…", "pause_dreamy", mood: Dreamy).Pause(1.2f).Say("…わかかったんじゃ。", "nod", mood: Proud)
            .Ask(
                ("いまも わかいです", static t => t.Say("ほっほ！\nもう いっかい いうてくれ。", "joy", Heart, Glad)),
                ("それから？", static t => t.Say("それから、いまじゃ。\nあっというまじゃのう。", "nod", mood: Dreamy))),
        Chat(205).Say("村長の しごとは 3つじゃ。", "salute", mood: Proud).Say("みる、うなずく、すわる。").Say("いま、ふたつ やっとる。", "nod", Ase2),
        Chat(206).Say("うみを ながめとると、\nじかんが とまるのう。", "pause_dreamy", mood: Dreamy)
            .Say("とけいも とまっとった。\nおやつを のがしたわい。", "surprise", Ase3, Surprised),

        // He has watched the great works rise.
        Chat(211).Say("とうだいの ねもとが\nできたのう！", "joy", Kira, Glad).Say("こねこの ころ、ここで\nおひるねを しとってな。", "pause_dreamy", mood: Dreamy)
            .Say("つづきを してきたわい。", "stretch", Ase2, Sleepy),
        Chat(212).Say("しましまの いろは、\nとうひょうで きめたんじゃ。", "salute", mood: Proud)
            .Say("わしは みどりに いれた。")
            .Pause(0.8f)
            .Say("みどりは わしだけじゃった。", "pause_shy", Ase2, Down),
        Chat(213).Say("てっぺんの へやまで\nのぼってきたぞ。", "pause_proud", mood: Proud).Say("かいだんは 100だんじゃ。")
            .Say("3だんから さきは、\nトンカチに きいたんじゃ。", "nod", Ase2),
        Chat(214).Say("とうだいが ひかっとる！\nもう だれも まいごに ならん。", "joy", Kira, Glad).Pause(0.8f)
            .Say("…わしの うちは、\nどっちだったかのう。", "pause_curious", Question),
        Chat(215).Say("あしゆは ええのう。", "stretch", Happy, Dreamy).Say("いちばんぶろは わしじゃ。\n4ほんとも いれたぞ。", "pause_proud", mood: Proud),
        Chat(216).Say("あかい はしらを、\nわしも たてたんじゃ。", "salute", mood: Proud).Say("みんなが もちあげて、\nわしが うなずいた。", "nod", Ase2, Glad),
        Chat(217).Say("やねに 耳が\nついとるじゃろう。", "beckon").Say("わしは 耳が とおいからの。\nやねに きいてもらうんじゃ。", "nod", Onpu, Glad),
        Chat(218).Say("ころりーん。\n…ええ おとじゃのう。", "pause_dreamy", Onpu, Dreamy)
            .Say("あの すずの もちぬしも、\nきいとるかのう。")
            .Pause(0.8f)
            .Say("さぞ おおきな\nねこじゃろうなあ。", "surprise", Question, Surprised),
    ];
}

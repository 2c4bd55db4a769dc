using static Authoring.Talks.Mood;
using static Mewkin2.EmotionID;

namespace Authoring.Talks;

// What the mayor has to say when nothing needs mending.
sealed partial class TalkContent
{
    static IEnumerable<Talk> MayorTalks() =>
    [
        Chat(201).Say("おお、${USER_NAME}。\nよんだのは わしじゃ。", "beckon", mood: Glad).Say("…なんで よんだかのう。", "pause_curious", Question)
            .Ask(("まちますよ", static t => t.Say("ほっほ。まっとる あいだに、\nよんだ ことを わすれるぞ。", "nod", Happy, Glad)), ("お茶ですか？", static t => t.Say("それじゃ！\n…もう のんだがの。", "surprise", Ase3, Surprised))),
        Chat(202).Say("この しまの ひみつを\nおしえよう。", "pause_proud", mood: Proud).Pause(0.8f).Say("まるいんじゃ。").Say("みんなには、\nもう いったがの。", "nod", Ase2),
        Chat(203).Say("しっぽが とまらんのじゃ。", "chase_tail", Ase2).Say("うれしい ときは、\nとしを きかんでの。", "joy", Happy, Glad),
        Chat(204).Say("わしが わかい ころはの…", "pause_dreamy", mood: Dreamy).Pause(1.2f).Say("…わかかったんじゃ。", "nod", mood: Proud)
            .Ask(("いまも わかいです", static t => t.Say("ほっほ！\nもう いっかい いうてくれ。", "joy", Heart, Glad)), ("それから？", static t => t.Say("それから、いまじゃ。\nあっというまじゃのう。", "nod", mood: Dreamy))),
        Chat(205).Say("村長の しごとは 3つじゃ。", "salute", mood: Proud).Say("みる、うなずく、すわる。").Say("いま、ふたつ やっとる。", "nod", Ase2),
        Chat(206).Say("うみを ながめとると、\nじかんが とまるのう。", "pause_dreamy", mood: Dreamy).Say("とけいも とまっとった。\nおやつを のがしたわい。", "surprise", Ase3, Surprised),
    ];
}

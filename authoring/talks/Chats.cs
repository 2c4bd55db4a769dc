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
    ];
}

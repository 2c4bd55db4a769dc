using Authoring.Characters;
using Mewkin2;
using Vorneth.Sequences;
using static Mewkin2.TapActionData;

namespace Authoring.Behaviours;

/// <summary>How Mewkins answer a tap, and what each temper does when it feels like it.</summary>
[MadeWith("motions", "models/*", "sounds")]
sealed class Reactions : IContent
{
    public const string Path = "chara/tap_mk";

    static readonly (string Motion, string[] Words)[] Tempers =
    [
        ("pause_proud", ["えっへんニャ!"]), ("pause_shy", ["はずかしいニャ…"]), ("pause_lively", ["げんきいっぱいニャ!"]),
        ("pause_dreamy", ["ふわふわ…"]), ("pause_curious", ["これ、なにかニャ?"]), ("pause_cool", ["フッ…"]),
    ];

    public static string TemperPath(int personalityId) => $"chara/seq_mk_temper_{personalityId}";

    public void Declare(ContentList list)
    {
        list.Add(Path, static () => new TapActionData { Name = "tap_mk", DataList = [.. Standing(), .. Walking()] });
        list.Add(Gestures.PathOf("talk_call"), static () => Acts.Of("seq_mk_talk_call", "wave").Make());
        for (var i = 0; i < Tempers.Length; i++)
        {
            var (id, (motion, words)) = (i + 1, Tempers[i]);
            list.Add(TemperPath(id), () => Acts.Of($"seq_mk_temper_{id}", motion, 2).At(0, Steps.FaceCamera()).At(0.4f, Steps.Mumble(words)).Make());
        }
    }

    static IEnumerable<Data> Standing() =>
    [
        On(StateType.Idle, Acts.Answer("cuddle", EmotionID.Heart, "もっとなでてニャ〜", "ゴロゴロ…")),
        On(StateType.Idle, Acts.Answer("joy", EmotionID.Happy, "わーいニャ!", "あそんでくれるニャ?")),
        On(StateType.Idle, Acts.Answer("wave", EmotionID.Onpu, "やっほーニャ!", "こんにちはニャ!")),
        On(StateType.Idle, Acts.Answer("surprise", EmotionID.Surprise, "ニャッ!?", "びっくりしたニャ〜")),
        On(StateType.Idle, Acts.Answer("salute", EmotionID.Kira, "まかせるニャ!", "いつでもどうぞニャ")),
    ];

    static IEnumerable<Data> Walking() =>
    [
        On(StateType.Walk, Acts.Startle("stumble", "おっとっと…!")),
        On(StateType.Walk, Acts.Startle("surprise", "ニャニャッ!?", "よんだニャ?")),
        On(StateType.Walk, Acts.Startle("hop", "はいニャ!")),
    ];

    static Data On(StateType state, Sequence answer) => new() { StateType = state, IsEnableUniqueNPC = true, MainSequence = answer };
}

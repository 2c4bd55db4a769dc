using Authoring.Characters;
using Authoring.Effects;
using Mewkin2;
using Vorneth.Sequences;
using static Mewkin2.TapActionData;

namespace Authoring.Behaviours;

/// <summary>How Mewkins answer a tap, and what each temper does when it feels like it.</summary>
sealed class Reactions : IContent
{
    public const string Path = "chara/tap_mk";

    static readonly (string Motion, int Effect, string[] Words)[] Tempers =
    [
        ("pause_dreamy", FancyEffects.ThoughtOfFish, ["ふわふわ…", "ゆめみたいニャ…"]),
        ("pause_lively", (int)EmotionID.Onpu, ["げんきいっぱいニャ！", "うごきたいニャ！"]),
        ("pause_shy", (int)EmotionID.Ase2, ["はずかしいニャ…", "みないでニャ〜"]),
        ("pause_proud", (int)EmotionID.Kira, ["えっへんニャ！", "みてみてニャ！"]),
        ("pause_curious", (int)EmotionID.Question, ["これ、なにかニャ？", "きになるニャ！"]),
        ("pause_cool", (int)EmotionID.Kira, ["フッ…", "きまったニャ"]),
    ];

    public static string TemperPath(int personalityId) => $"chara/seq_mk_temper_{personalityId}";

    public void Declare(ContentList list)
    {
        list.Add(Path, static () => new TapActionData { Name = "tap_mk", DataList = [.. Standing(), .. Walking()] });
        list.Add(Gestures.PathOf("talk_call"), static () => Acts.Of("seq_mk_talk_call", "wave").Make());
        for (var i = 0; i < Tempers.Length; i++)
        {
            var (id, (motion, effect, words)) = (i + 1, Tempers[i]);
            list.Add(TemperPath(id), () => Acts.Of($"seq_mk_temper_{id}", motion, 2).At(0, Steps.FaceCamera()).At(0.4f, Steps.Surround(effect)).At(0.4f, Steps.Mumble(words)).Make());
        }
    }

    static IEnumerable<Data> Standing() =>
    [
        On(StateType.Idle, Acts.Answer("cuddle", EmotionID.Heart, "もっと なでてニャ〜", "ゴロゴロ…")),
        On(StateType.Idle, Acts.Answer("joy", EmotionID.Happy, "わーいニャ！", "あそんでくれるニャ？")),
        On(StateType.Idle, Acts.Answer("wave", EmotionID.Onpu, "やっほーニャ！", "こんにちはニャ！")),
        On(StateType.Idle, Acts.Answer("surprise", EmotionID.Surprise, "ニャッ！？", "びっくりしたニャ〜")),
        On(StateType.Idle, Acts.Answer("salute", EmotionID.Kira, "まかせるニャ！", "いつでも どうぞニャ")),
        On(StateType.Idle, Acts.Answer("dance", EmotionID.Onpu, "いっしょに おどるニャ♪", "ニャンニャカニャン♪")),
        On(StateType.Idle, Acts.Answer("sniff", EmotionID.Question, "くんくん…おやつニャ？", "いい においが するニャ")),
        .. SmallTalks.Make().Select(static talk => On(StateType.Idle, talk)),
    ];

    static IEnumerable<Data> Walking() =>
    [
        On(StateType.Walk, Acts.Startle("stumble", "おっとっと…！")),
        On(StateType.Walk, Acts.Startle("surprise", "ニャニャッ！？", "よんだニャ？")),
        On(StateType.Walk, Acts.Startle("hop", "はいニャ！")),
    ];

    static Data On(StateType state, Sequence answer) => new() { StateType = state, IsEnableUniqueNPC = true, MainSequence = answer };
}

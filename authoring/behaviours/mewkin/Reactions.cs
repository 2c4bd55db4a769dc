/*
 * Registers the tap reactions of Mewkins and one short sequence for each temper. The tap data is a
 * single list, in which Standing supplies the entries for the idle state and Walking those for the
 * walking state, with On and Enough wrapping a sequence into an entry. Tempers lie apart from that
 * list, each under its own path from TemperPath, so other code reaches them by personality id.
 */
using Authoring.Characters;
using Authoring.Effects;
using Mewkin2.Sequences.Chara;
using Mewkin2.VisualScripting.Chara;
using Vorneth.Sequences;
using static Mewkin2.TapActionData;

namespace Authoring.Behaviours;

/// <summary>How Mewkins answer a tap, and what each temper does when it feels like it.</summary>
sealed class Reactions : IContent
{
    public const string Path = "chara/tap_mk";

    /// <summary>
    /// The position in this table is the personality id less one, so moving a row gives its temper
    /// to another personality. Effect is a plain int because thoughts and emotions share the
    /// column.
    /// </summary>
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
            // Copies made inside the loop give each factory its own values. A factory that read i
            // itself would find 6 once the loop is over. Ids start at 1.
            var (id, (motion, effect, words)) = (i + 1, Tempers[i]);
            // The motion plays twice, so the calming step sits 0.1 seconds before the end of the
            // second round: 3.9 for a motion of 2 seconds. Change both twos together.
            list.Add(TemperPath(id), () => Acts
                .Of($"seq_mk_temper_{id}", motion, 2)
                .At(0, Steps.FaceCamera())
                .At(0.4f, Steps.Surround(effect))
                .At(0.4f, Steps.Mumble(words))
                .At(Acts.Motion(motion).Length * 2 - 0.1f, Steps.CalmDown()).Make());
        }
    }

    /// <summary>
    /// Entries from Enough differ from the others by the IsEnough mark and by turning the Mewkin
    /// away; they stop its aiming at the start and must allow it again near the end.
    /// </summary>
    static IEnumerable<Data> Standing() =>
    [
        On(StateType.Idle, Acts.Answer("cuddle", EmotionID.Heart, "もっと なでてニャ〜", "ゴロゴロ…")),
        On(StateType.Idle, Acts.Answer("joy", EmotionID.Happy, "わーいニャ！", "あそんでくれるニャ？")),
        On(StateType.Idle, Acts.Answer("wave", EmotionID.Onpu, "やっほーニャ！", "こんにちはニャ！")),
        On(StateType.Idle, Acts.Answer("surprise", EmotionID.Surprise, "ニャッ！？", "びっくりしたニャ〜")),
        On(StateType.Idle, Acts.Answer("salute", EmotionID.Kira, "まかせるニャ！", "いつでも どうぞニャ")),
        On(StateType.Idle, Acts.Answer("dance", EmotionID.Onpu, "いっしょに おどるニャ♪", "ニャンニャカニャン♪")),
        On(StateType.Idle, Acts.Answer("sniff", EmotionID.Question, "くんくん…おやつニャ？", "いい においが するニャ")),
        Enough("groom", "もう いいニャ！", "けなみが みだれたニャ！"),
        Enough("pause_cool", "もう いいニャ！", "つづきは また あしたニャ"),
        Enough("stumble", "くすぐったいニャ〜！", "ひゃっ、まいったニャ！"),
        .. SmallTalks.Make().Select(static talk => On(StateType.Idle, talk)),
    ];

    /// <summary>It turns away, and won't be looked at for a while.</summary>
    static Data Enough(string motion, params string[] words) => new()
    {
        StateType = StateType.Idle, IsEnableUniqueNPC = true, IsEnough = true,
        MainSequence = Acts
            .Of($"seq_tap_enough_{motion}", motion, 2)
            .With(new Track(new SelfEventClipTrack(), [new(0, 8, new RotateDegreeClip { Degree = 150 })], []))
            .At(0, new IgnoreAimStart { Name = "don't look" })
            .At(0, Steps.Mew())
            .At(0.1f, Steps.Feel(EmotionID.Ase2))
            .At(0.2f, Steps.Say(words))
            .At(Acts.Motion(motion).Length * 2 - 0.1f, new IgnoreAimEnd { Name = "look again" }),
    };

    static IEnumerable<Data> Walking() =>
    [
        On(StateType.Walk, Acts.Startle("stumble", "おっとっと…！")),
        On(StateType.Walk, Acts.Startle("surprise", "ニャニャッ！？", "よんだニャ？")),
        On(StateType.Walk, Acts.Startle("hop", "はいニャ！")),
    ];

    /// <summary>
    /// Leaves IsEnough unset, so an ordinary answer doesn't count as having had enough.
    /// </summary>
    static Data On(StateType state, Sequence answer) => new() { StateType = state, IsEnableUniqueNPC = true, MainSequence = answer };
}

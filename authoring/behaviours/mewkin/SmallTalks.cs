/*
 * Makes the small talks that Reactions adds to the idle answers to a tap, each a thought followed
 * by a turn, in two halves of equal length.
 */
using Mewkin2.Sequences.Chara;
using Mewkin2.VisualScripting.Chara;
using Vorneth.Sequences;

namespace Authoring.Behaviours;

/// <summary>Answers to a tap that tell a thought, and what comes of it.</summary>
static class SmallTalks
{
    const float Pace = 3f;

    static readonly (string Name, string Thought, string Motion, EmotionID Feeling, string Turn)[] All =
    [
        ("fish", "きのう、うみで\nおおきな さかなを みたニャ！", "joy", EmotionID.Heart, "つぎは おともだちに\nなるニャ"),
        ("cloud", "あの くも、\nおさかなの かたちニャ", "gaze", EmotionID.Onpu, "…おなか すいてきたニャ"),
        ("nap", "ひるねの ばしょ、\nみつけたニャ", "stretch", EmotionID.Kira, "とくべつに\nおしえてあげるニャ〜"),
        ("dance", "あたらしい おどりを\nかんがえたニャ！", "dance", EmotionID.Onpu, "ニャンニャカ\nニャンニャン♪"),
        ("stone", "いしを ひっくり\nかえしたニャ", "surprise", EmotionID.Hirameki, "うらも いしだったニャ"),
        ("house", "おうちの におい、\nすきニャ", "cuddle", EmotionID.Heart, "きみの においも\nするニャ"),
        ("shell", "かいがらを 耳に\nあててみたニャ", "pause_curious", EmotionID.Kira, "「もしもし」って\nいわれたニャ"),
        ("morning", "けさは いちばんに\nおきたニャ！", "pause_proud", EmotionID.Happy, "そのあと また ねたニャ"),
        ("flower", "おはなに 「おはよう」\nしてきたニャ", "wave", EmotionID.Kira, "きみにも、\nおはようニャ！"),
        ("secret", "ないしょの はなしニャ…", "pause_shy", EmotionID.Heart, "この しま、\nだいすきニャ"),
    ];

    /// <summary>
    /// With a Pace of 3 each sequence lasts 6 seconds: the talking motion and the thought fill the
    /// first half, the talk's own motion, feeling and turn start at 3. The camera clips count in
    /// thirtieths of a second, so the second look runs from 90 to 98. Names come from the table and
    /// should stay distinct.
    /// </summary>
    public static IEnumerable<Sequence> Make() => All.Select(static talk
        => Act.OfChara($"seq_small_talk_{talk.Name}", Pace * 2)
            .Animate(Acts.Motion("talk"), length: Pace, fade: 0.2f).Animate(Acts.Motion(talk.Motion), from: Pace, fade: 0.2f)
            .With(new Track(
                new SelfEventClipTrack(),
                [new(0, 8, new LookAtCameraClip()), new((int)(Pace * 30), (int)(Pace * 30) + 8, new LookAtCameraClip())], []))
            .At(0, Steps.Mew())
            .At(0, Say(talk.Thought))
            .At(Pace, Steps.Feel(talk.Feeling))
            .At(Pace, Say(talk.Turn)).Make());

    /// <summary>
    /// Lasts 2.8 seconds, so the thought is gone 0.2 before the turn appears at 3.
    /// </summary>
    static Say Say(string text) => new() { Name = "say", Texts = [text], Duration = Pace - 0.2f };
}

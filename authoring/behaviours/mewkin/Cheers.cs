/*
 * Declares one cheering sequence for each row of a table, with its motion, feeling and words.
 * Paths is built from the same table, so it names just what Declare adds.
 */
using Authoring.Characters;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

/// <summary>How Mewkins cheer at a house in which somebody works.</summary>
sealed class Cheers : IContent
{
    static readonly (string Motion, int Repeat, EmotionID Feeling, string[] Words)[] All =
    [
        ("clap", 5, EmotionID.Happy, ["がんばれニャ〜！", "その ちょうしニャ！"]),
        ("joy", 4, EmotionID.Onpu, ["フレー！ フレー！", "できたら、ひとくち…"]),
        ("gaze", 2, EmotionID.Kira, ["いい においが するニャ…", "すごいニャ〜"]),
        ("dance", 3, EmotionID.Onpu, ["おうえんの おどりニャ♪"]),
    ];

    public static IEnumerable<string> Paths => All.Select(static cheer => Gestures.PathOf($"cheer_{cheer.Motion}"));

    public void Declare(ContentList list)
    {
        // The path is made from the motion alone, so two rows with the same motion would claim the
        // same path.
        foreach (var (motion, repeat, feeling, words) in All)
            list.Add(
                Gestures.PathOf($"cheer_{motion}"),
                () => Acts.Of($"seq_mk_cheer_{motion}", motion, repeat).At(0.3f, Feel(feeling)).At(0.3f, Mumble(words)).Make());
    }
}

/*
 * Makes the clips that Mewkins play while they talk, and gathers the names of those gestures.
 * Declare registers a clip for each entry of motions and lasting, while known only lends its names
 * to Names, so Names holds more than is registered here. A new gesture goes into one of the arrays
 * and reaches both from there.
 */
using Authoring.Behaviours;
using Authoring.Characters;
using Authoring.Motions;
using Engine.Animation;

namespace Authoring.Talks;

/// <summary>What Mewkins do while they talk.</summary>
sealed class TalkGestures : IContent
{
    /// <summary>Made elsewhere, since others use them as well.</summary>
    static readonly string[] known = ["call", "goodjob"];

    /// <summary>
    /// These reach Acts.Of as bare names, without the clip and turns that lasting brings.
    /// </summary>
    static readonly string[] motions =
    [
        "wave", "joy", "hop", "salute", "clap", "nod", "surprise", "dance", "bow", "sniff", "cuddle", "groom", "stretch",
        "stumble", "march", "chase_tail", "sneeze", "ouch",
        "pause_proud", "pause_shy", "pause_lively", "pause_dreamy", "pause_curious", "pause_cool",
    ];

    /// <summary>Of the common motions that go on and on, so many turns.</summary>
    static readonly (string Name, Func<AnimationClip> Motion, int Turns)[] lasting =
        [
            ("walk", static () => EverydayMotions.Walk(), 24),
            ("run", EverydayMotions.Run, 32),
            ("beckon", FeelingMotions.Beckon, 2),
            ("tantrum", FeelingMotions.Tantrum, 3),
            ("excited", FeelingMotions.Excited, 2),
        ];

    /// <summary>
    /// Static initialisers run from top to bottom, so this has to stay below the three arrays:
    /// above them it would spread null and throw.
    /// </summary>
    public static HashSet<string> Names { get; } = [.. known, .. motions, .. lasting.Select(static motion => motion.Name)];

    public void Declare(ContentList list)
    {
        foreach (var motion in motions)
            list.Add(Gestures.PathOf($"talk_{motion}"), () => Acts.Of($"seq_mk_talk_{motion}", motion).Make());
        // The clip is made only when the lambda runs; "walk" becomes talk_walk, with 24 turns.
        foreach (var (name, motion, turns) in lasting)
            list.Add(Gestures.PathOf($"talk_{name}"), () => Acts.Of($"seq_mk_talk_{name}", MewkinMotions.Fitting(motion()), turns).Make());
    }
}

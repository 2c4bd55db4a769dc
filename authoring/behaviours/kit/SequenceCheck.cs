/*
 * Checks a finished sequence and throws InvalidOperationException at the first part that can't
 * play. Run takes the tracks of the sequence and of its groups alike, and for each checks that it
 * suits the sequence's kind, then its clips, then its keys. All times are in frames, already
 * rounded from seconds by Act, whose Make calls this before handing the sequence out.
 */
using System.Reflection;
using Mewkin2.Sequences;
using Mewkin2.Sequences.Timeline;
using Mewkin2.VisualScripting;
using Vorneth.Sequences;

namespace Authoring.Behaviours;

/// <summary>Refuses a sequence with parts that would never play, or that stand where they can't work.</summary>
static class SequenceCheck
{
    public static void Run(Sequence sequence)
    {
        if (sequence.Frames <= 0)
            throw Fault(sequence, "has no length");
        foreach (var track in sequence.Tracks.Concat(sequence.Groups.SelectMany(group => group.Tracks)))
        {
            CheckKind(sequence, track);
            CheckClips(sequence, track);
            foreach (var key in track.Keys)
                CheckKey(sequence, track, key);
        }
    }

    static void CheckKind(Sequence sequence, Track track)
    {
        // A track without a behaviour or without the attribute gives null, and null == false is
        // false, so it passes.
        var wanted = track.BehaviourTemplate?.GetType().GetCustomAttribute<ParentBehaviourAttribute>()?.BehaviourType;
        if (wanted?.IsInstanceOfType(sequence.BehaviourTemplate) == false)
            throw Fault(sequence, $"has a {track.BehaviourTemplate!.GetType().Name}, which needs a {wanted.Name} around it");
    }

    static void CheckClips(Sequence sequence, Track track)
    {
        // An empty list means that the track names no clip kinds, and then any clip is taken.
        var allowed = track.BehaviourTemplate?.GetType().GetCustomAttributes<ChildBehaviourAttribute>().Select(child => child.BehaviourType).ToList()
            ?? [];
        var last = int.MinValue;
        foreach (var clip in track.Clips)
        {
            // Equal starts are allowed, and Act.On relies on that: a 0.2 s fade over 2.4 s gives
            // clips 0 to 6, 0 to 72 and 66 to 72.
            if (clip.StartFrame < last)
                throw Fault(
                    sequence,
                    $"has a clip that starts at frame {clip.StartFrame} behind one that starts later; it would be passed over");
            if (clip.EndFrame <= clip.StartFrame || clip.StartFrame < 0 || clip.EndFrame > sequence.Frames)
                throw Fault(sequence, $"has {sequence.Frames} frames, and a clip from {clip.StartFrame} to {clip.EndFrame}");
            if (clip.BehaviourTemplate is { } behaviour && allowed.Count > 0 && !allowed.Exists(kind => kind.IsInstanceOfType(behaviour)))
                throw Fault(
                    sequence,
                    $"has a {behaviour.GetType().Name} on a {track.BehaviourTemplate!.GetType().Name}, which doesn't take it");
            last = clip.StartFrame;
        }
    }

    static void CheckKey(Sequence sequence, Track track, Key key)
    {
        // A clip may end at the sequence's last boundary, but a key must lie before it: with 72
        // frames, 71 is the last that works.
        if (key.Frame < 0 || key.Frame >= sequence.Frames)
            throw Fault(sequence, $"has {sequence.Frames} frames, so nothing happens at frame {key.Frame}");
        if (key.BehaviourTemplate is not UniversalActionKey { Inner: var step })
            return;
        // A step needs the interface that belongs to its track; on any other kind of track an
        // action key is refused.
        var fits = track.BehaviourTemplate switch
        {
            UniversalTimelineActionTrack => step.CallDerive() is ITimelineAction,
            UniversalActionTrackBase => step.CallDerive() is ISequenceAction,
            _ => false,
        };
        if (!fits)
            throw Fault(sequence, $"can't run {step.GetType().Name} at a moment");
    }

    static InvalidOperationException Fault(Sequence sequence, string what) => new($"the sequence '{sequence.Name}' {what}");
}

/*
 * Compares what scripts ask for by number or name with what the object they are written for really
 * holds. The first Run goes through the steps of state machines, including those keyed in
 * sequences that a step plays, while the second goes through the bindings of a show. Each has its
 * own Wants, which turns a step or part into the things it needs, and an empty or null answer
 * means there is nothing to check. A new kind of step that points at something on the stage goes
 * unchecked until it has an arm there.
 */
using Engine.Animation;
using Engine.Particles;
using Mewkin2.Sequences;
using Mewkin2.Sequences.Timeline;
using Mewkin2.VisualScripting.Facility;
using Mewkin2.VisualScripting.FacilityChara.Object.Door;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.Playable.Object;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.Sequences;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours;

/// <summary>Refuses a script that looks for a part, a place or a machine which the thing that it was written for doesn't have.</summary>
public static class StageCheck
{
    /// <summary>
    /// Null entries and scripts that aren't state machines are skipped by the type test, so a
    /// caller can pass all it has.
    /// </summary>
    public static void Run(PlayableHolder stage, params IEnumerable<DataAsset?> scripts)
    {
        // A missing thing is excused when its slot is overridden, since the value then comes from
        // the blackboard and not from the number written in the step. The slot names given by
        // Wants must therefore equal the entry names that Reads stores, or a bound slot would be
        // refused for its unused value.
        foreach (var script in scripts)
            if (script is StateMachineAsset machine)
                foreach (var step in MachineCheck.StepsIn(machine).SelectMany(WithActs))
                    foreach (var (slot, what, isThere) in Wants(stage, step))
                        if (!isThere && !Array.Exists(step.Overridables, entry => entry.Slot == slot))
                            throw new InvalidOperationException(
                                $"the step '{step.Name}' of '{machine.Name}' looks for {what}, which '{stage.Owner.Name}' doesn't have");
    }

    /// <summary>The same for a show of the scene. What others bring along has a prefix, and is not looked for.</summary>
    public static void Run(BindingHolder cast, Sequence show)
    {
        // Looks at each track's clips, then its keys, then the track's own behaviour, as any of
        // them may carry a binding. Parts without one make Wants return null, which the tuple
        // pattern doesn't match. Act leaves the prefix empty, so the names it binds are looked up
        // here.
        foreach (var track in show.Tracks)
            foreach (var part in track.Clips.Select(static clip => (object?)clip.BehaviourTemplate)
                .Concat(track.Keys.Select(static key => key.BehaviourTemplate)).Append(track.BehaviourTemplate))
                if (Wants(part) is var (name, kind) && string.IsNullOrEmpty(name.Prefix) && cast.Find(kind, name.Key, name.Index) is null)
                    throw new InvalidOperationException(
                        $"the show '{show.Name}' looks for the {kind.Name} '{name.Key}', which '{cast.Owner.Name}' doesn't have");
    }

    /// <summary>
    /// Pairs a binding with the type of component to be found under that name. A name that exists
    /// with another type doesn't help, because the cast is searched by both.
    /// </summary>
    static (Binding Name, Type Kind)? Wants(object? part) => part switch
    {
        TimelineAnimationTrack track => (track.AnimatorBinding, typeof(Animator)),
        TimelineActivationTrack track => (track.SceneObjectBinding, typeof(SceneObject)),
        TimelineCallFunctionTrack track => (track.SceneObjectBinding, typeof(SceneObject)),
        UniversalTimelineActionTrack track => (track.SceneObjectBinding, typeof(SceneObject)),
        TimelineRenderingTrack track => (track.RootObjectBinding, typeof(SceneObject)),
        TimelineParticleClip clip => (clip.ParticleSystemBinding, typeof(ParticleSystem)),
        UniversalActionKey { Inner: PlayEffect effect } => (effect.gameObjectBinding, typeof(ParticleEffect)),
        _ => null,
    };

    /// <summary>Whoever plays a sequence also takes the steps in it.</summary>
    static IEnumerable<UniversalElementParam> WithActs(UniversalElementParam step) =>
    [
        step, .. SlotAttributeCache.Get(step.GetType()).OrderedEntries.Select(slot => slot.GetValue(step)).OfType<Sequence>()
            .SelectMany(static act => act.Tracks.SelectMany(static track => track.Keys))
            .Select(static key => key.BehaviourTemplate).OfType<UniversalActionKey>().Select(static key => key.Inner),
    ];

    /// <summary>
    /// Each entry holds the slot, the words for the message, and whether the thing is there.
    /// MoveToTransform is checked only when it moves to a transform and has no direct target, since
    /// only then does the number matter. A door needs a FacilityControl above the owner with a door
    /// control, and an index from 0 to DoorLength - 1. For an animator state, != false lets null
    /// through: if the animator is missing, the entry before it reports that, and without a
    /// controller there are no states to compare with.
    /// </summary>
    static (string Slot, string What, bool IsThere)[] Wants(PlayableHolder stage, UniversalElementParam step) => step switch
    {
        PropParam { Slot: var prop } => [("Slot", $"the prop {prop}", stage.GetPlayableObject(prop) is not null)],
        FacilityLoopCreateAction { PlayableId: var line } =>
        [
            ("PlayableId", $"the line {line}", stage.GetPlayableObject(line) is FacilityLoopCreateObject),
        ],
        ChangeVisible { Key: var part } => [("Key", $"the part '{part}'", stage.GetObject(part) is not null)],
        OverrideVanish { Key: var part } => [("Key", $"the part '{part}'", stage.GetObject(part) is not null)],
        MoveToTransform { MoveType: MoveToTransform.Type.Transform, TargetTrans: null, Target: var place } =>
        [
            Place(stage, "Target", place),
        ],
        CopyTransform { Type: CopyTransform.TargetType.TransformId, Target: var place } => [Place(stage, "Target", place)],
        StartTransformFollow { Target: var place } => [Place(stage, "Target", place)],
        ChangeParentTransform { Target: var place } => [Place(stage, "Target", place)],
        RotateToTransform { TransformId: var place } => [Place(stage, "TransformId", place)],
        IsStayTransform { Target: var place } => [Place(stage, "Target", place)],
        HoldObjectByPlayable { ObjectNo: var thing } => [("ObjectNo", $"the thing {thing}", stage.GetHoldObject(thing) is not null)],
        RestoreNotHoldHoldingObject { ObjectNo: var thing } => [("ObjectNo", $"the thing {thing}", stage.GetHoldObject(thing) is not null)],
        PathMove { PathId: var way } => [Way(stage, way)],
        PathStepParam { PathId: var way } => [Way(stage, way)],
        DoorParam { Index: var door } =>
        [
            ("Index", $"the door {door}", stage.Owner.FindInParents<FacilityControl>(inactive: true)?.m_doorControl is { } doors
                && door >= 0 && door < doors.DoorLength),
        ],
        PlayableStateParam { AnimatorNo: var animator, StateName: var state } =>
        [
            ("AnimatorNo", $"the animator {animator}", stage.GetAnimator(animator) is not null),
            (
                "StateName", $"the state '{state}'",
                stage.GetAnimator(animator)?.Controller?.Layers.SelectMany(static layer => layer.States).Any(known => known.Name == state)
                    != false),
        ],
        _ => [],
    };

    /// <summary>
    /// The slot is passed in because steps name it differently: RotateToTransform has TransformId
    /// where others have Target.
    /// </summary>
    static (string, string, bool) Place(PlayableHolder stage, string slot, int place)
        => (slot, $"the place {place}", stage.GetTransform(place) is not null);
    /// <summary>
    /// Ways are indices into MovePathParams, so with three of them 0 to 2 pass, and 3 or -1 is
    /// refused.
    /// </summary>
    static (string, string, bool) Way(PlayableHolder stage, int way)
        => ("PathId", $"the way {way}", way >= 0 && way < stage.MovePathParams.Length);
}

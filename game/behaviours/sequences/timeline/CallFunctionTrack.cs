/*
 * Lets timeline keys call a function on a bound object, start an effect at it or play a sound. The
 * track resolves the object once and keeps its ITimelineCallFunction, through which the keys reach
 * the object, even those that need only its gameObject. An object without that component therefore
 * gets no calls, effects or spatial sounds. A sound that isn't spatial needs no target.
 */
using Vorneth.Sequences;

namespace Mewkin2.Sequences.Timeline;

/// <summary>Calls the show's own object.</summary>
[Name("CallFunctionTrack"), ParentBehaviour(typeof(TimelineSequence))]
[ChildBehaviour(typeof(TimelineCallFunctionKey)), ChildBehaviour(typeof(TimelineCallFunctionKey_PlayEffect)),
ChildBehaviour(typeof(TimelineCallFunctionKey_PlaySE))]
public sealed class TimelineCallFunctionTrack : TrackBehaviour
{
    [Saved, Binding(typeof(SceneObject)), Convert] Binding sceneObjectBinding;

    public Binding SceneObjectBinding { get => sceneObjectBinding; set => sceneObjectBinding = value; }
    [field: NotSaved] public ITimelineCallFunction? Target { get; set; }

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence)
        => Target = resolver.Resolve<SceneObject>(sceneObjectBinding)?.Get<ITimelineCallFunction>();
}

[Name("CallFunction")]
public sealed class TimelineCallFunctionKey : TimelineKey<TimelineCallFunctionTrack>
{
    /// <summary>
    /// Handed on unchanged; what the three values mean is up to the receiver.
    /// </summary>
    public string key = "";
    public int value, subValue;

    protected override void Fire(TimelineCallFunctionTrack track) => track.Target?.CallFunctionFromTimeline(key, value, subValue);
}

/// <summary>An effect at the show's object, gone when it has played.</summary>
[Name("PlayEffect")]
public sealed class TimelineCallFunctionKey_PlayEffect : TimelineKey<TimelineCallFunctionTrack>
{
    public enum ConditionType
    {
        /// <summary>Only in this park.</summary>
        ParkId = 0,
    }

    [Serializable]
    public sealed class ConditionData
    {
        public ConditionType Type;
        public int Value;
    }

    public Template? effect;
    public ConditionData[] conditions = [];

    protected override void Fire(TimelineCallFunctionTrack track)
    {
        if (effect is not { IsGone: false } || track.Target?.gameObject is not { IsGone: false } target)
            return;
        // All conditions have to hold, and an empty list lets the effect play. With the value 3,
        // an effect nearest to park 2 is dropped before anything is made.
        foreach (var condition in conditions)
            if (condition.Type == ConditionType.ParkId && ParkNear(target.Transform.Position) != condition.Value)
                return;
        // Made as a child of the target, so the effect moves along with it.
        var made = effect.Instantiate(target.Transform);
        made.SetActive(true);
        var particles = made.GetOrAdd<ParticleEffect>();
        // These three lines put the copy exactly on its parent; whatever offset, turn or scale the
        // template has is overwritten.
        made.Transform.LocalPosition = Vector3.Zero;
        made.Transform.LocalRotation = Quaternion.Identity;
        made.Transform.LocalScale = Vector3.One;
        // The copy's own removal is passed as the callback. Without it, each firing would leave
        // one more object under the target.
        particles.Play(made.DestroyNow);
    }

    /// <summary>-1 where there is none.</summary>
    static int ParkNear(Vector3 position)
    {
        // Compares the nearest cell of each park, not its centre: with cells at distances 4 and
        // 2.5, the second park wins. At equal distances the first one stays, and a park that
        // yields no cell is passed over.
        var (nearest, least) = (-1, float.MaxValue);
        foreach (var park in FieldManager.Here?.GetParkAll() ?? [])
            if (park.Grid.GetNearByPositionAll(position, new Vector2Int(1, 1), 1) is { } cell
                && Vector3.Distance(cell.WorldPos, position) is var distance && distance < least)
                (nearest, least) = (park.ParkId, distance);
        return nearest;
    }
}

[Name("PlaySE")]
public sealed class TimelineCallFunctionKey_PlaySE : TimelineKey<TimelineCallFunctionTrack>
{
    public AudioData? se;

    /// <summary>From where the show is, or from the part of it that the name tells.</summary>
    public bool isSpatial = true;

    /// <summary>
    /// Both the flag and a name are needed. If no part has that name, the sound comes from the
    /// show's object itself.
    /// </summary>
    public bool useTarget;
    public string targetName = "";

    protected override void Fire(TimelineCallFunctionTrack track)
    {
        // Without a sound or a sound manager nothing plays, spatial or not.
        if (se is not { IsGone: false } || !SoundManager.IsValid)
            return;
        if (!isSpatial)
            SoundManager.I.SE.Play(se);
        else if (track.Target?.gameObject is { IsGone: false } show)
            SoundManager.I.SE.PlayPosition(
                se, (useTarget && targetName != "" ? show.FindByName(targetName) ?? show : show).Transform.Position,
                default).Forget();
    }
}

using Engine.Animation;
using Mewkin2.Sequences;
using Mewkin2.Sequences.Chara;
using Mewkin2.Sequences.Object;
using Mewkin2.Sequences.Timeline;
using Vorneth.Sequences;
using Vorneth.VisualScripting;
using Clip = Vorneth.Sequences.Clip;
using Key = Vorneth.Sequences.Key;

namespace Authoring.Behaviours;

/// <summary>
/// Puts a sequence together, timed in seconds:
/// <code>Act.OfChara("greet", 2.4f).Animate(wave, fade: 0.2f).At(0.5f, new PlaySystemSE { AudioData = bell })</code>
/// It is the sequence wherever one is wanted, and refuses parts that would never be seen.
/// </summary>
public sealed class Act
{
    const float FrameRate = 30f;

    readonly List<Track> tracks = [];
    readonly List<Key> steps = [];
    readonly string name;
    readonly float seconds;
    readonly SequenceBehaviour kind;

    Act(string name, float seconds, SequenceBehaviour kind) => (this.name, this.seconds, this.kind) = (name, seconds, kind);

    public static Act OfChara(string name, float seconds) => new(name, seconds, new CharaSequence { Name = name });
    public static Act OfObject(string name, float seconds) => new(name, seconds, new ObjectSequence { Name = name });

    /// <summary>A little show with several actors. Whoever holds it binds their names.</summary>
    public static Act OfScene(string name, float seconds) => new(name, seconds, new TimelineSequence { Name = name });

    /// <summary>Plays a clip on the one whose act it is.</summary>
    /// <param name="clip">Played once, or for as long as it has time if it loops.</param>
    /// <param name="from">When it begins.</param>
    /// <param name="length">How long it may play; to the act's end without it.</param>
    /// <param name="fade">Seconds in which it comes in over what the animator plays by itself, and goes out again.</param>
    /// <param name="isApplyMove">The character stays where the clip has taken it.</param>
    public Act Animate(AnimationClip clip, float from = 0f, float? length = null, float fade = 0f, bool isApplyMove = false)
    {
        PlayableAnimationClipBase behaviour = kind is CharaSequence
            ? new PlayableCharaAnimationClip { IsApplyMove = isApplyMove }
            : new ObjectAnimationClip();
        (behaviour.Name, behaviour.AnimationClip) = (clip.Name, clip);
        return On(kind is CharaSequence ? new PlayableSelfAnimationTrack() : new ObjectSelfAnimationTrack(), behaviour, from, length, fade);
    }

    /// <summary>Plays a clip on somebody or something else that the act has to do with.</summary>
    public Act On(PlayableAnimationTrackBase track, PlayableAnimationClipBase clip, float from = 0f, float? length = null, float fade = 0f)
    {
        var until = from + (length ?? seconds - from);
        Clip[] clips = fade > 0f
            ?
            [
                Part(from, from + fade, new PlayableAnimatorBlendClip()),
                Part(from, until, clip),
                Part(until - fade, until, new PlayableAnimatorBlendClip()),
            ]
            : [Part(from, until, clip)];
        return With(new Track(track, clips, []));
    }

    /// <summary>One clip after another for an actor of a show, each from its second on.</summary>
    public Act Let(string actor, params (float From, AnimationClip Clip)[] parts)
    {
        var clips = parts.Select((part, i) => Part(part.From, i + 1 < parts.Length
            ? parts[i + 1].From
            : seconds, new TimelineAnimationClip { Name = part.Clip.Name, AnimationClip = part.Clip }));
        return With(new Track(new TimelineAnimationTrack { AnimatorBinding = new Binding("", actor) }, [.. clips], []));
    }

    /// <summary>Tells the show itself at these seconds what it agreed on with its sequence.</summary>
    public Act Tell(string show, params (float Second, KeyBehaviour What)[] calls)
        => With(new Track(new TimelineCallFunctionTrack { SceneObjectBinding = new Binding("", show) }, [], Keys(calls)));

    /// <summary>Switches a part of a show on and off; it is off until then.</summary>
    public Act Switch(string part, params (float Second, KeyBehaviour What)[] keys)
        => With(new Track(new TimelineActivationTrack { SceneObjectBinding = new Binding("", part) }, [], Keys(keys)));

    /// <summary>Shows and hides a part of a show, which moves on meanwhile.</summary>
    public Act Draw(string part, bool atFirst, params (float Second, KeyBehaviour What)[] keys) =>
        With(new Track(new TimelineRenderingTrack { RootObjectBinding = new Binding("", part), DefaultValue = atFirst }, [], Keys(keys)));

    /// <summary>A part of a show fades away.</summary>
    public Act Fade(string part, float from, float until) =>
        With(new Track(
            new TimelineRenderingTrack { RootObjectBinding = new Binding("", part) },
            [Part(from, until, new TimelineRenderingChangeAlphaClip { reverse = true })], []));

    /// <summary>Particles of a show fly for so long.</summary>
    public Act Emit(string part, float from, float until) =>
        With(new Track(
            new TimelineEffectTrack(),
            [Part(from, until, new TimelineParticleClip { ParticleSystemBinding = new Binding("", part), isClear = false })],
            []));

    /// <summary>Somebody else takes these steps at that second.</summary>
    public Act By(UniversalActionTrackBase who, float second, params UniversalActionParam[] steps)
        => With(new Track(who, [], [.. steps.Select(step => new Key(FrameAt(second), new UniversalActionKey(step)))]));

    static Key[] Keys((float Second, KeyBehaviour What)[] keys)
        => [.. keys.OrderBy(static key => key.Second).Select(static key => new Key(FrameAt(key.Second), key.What))];

    static Clip Part(float from, float until, ClipBehaviour behaviour) => new(FrameAt(from), FrameAt(until), behaviour);
    static int FrameAt(float second) => (int)MathF.Round(second * FrameRate);

    /// <summary>Somebody's feet leave the ground for a moment, so many times.</summary>
    public Act Hop(EventClipTrackBase who, float from, int times = 1, float height = 0.12f)
    {
        const float rise = 0.15f;
        return With(new Track(who, [.. Enumerable.Range(0, 2 * times).Select(i => Part(
            from + i * rise, from + (i + 1) * rise,
            new MoveRelativePosClip { GoalRelativePos = new(0, i % 2 == 0 ? height : -height, 0) }))], []));
    }

    /// <summary>Runs a step of the scripts at that second.</summary>
    public Act At(float second, UniversalActionParam step)
    {
        steps.Add(new Key(FrameAt(second), new UniversalActionKey(step)));
        return this;
    }

    /// <summary>Any other track.</summary>
    public Act With(Track track)
    {
        tracks.Add(track);
        return this;
    }

    public Sequence Make()
    {
        UniversalActionTrackBase own = kind is CharaSequence
            ? new Mewkin2.Sequences.Chara.UniversalSelfActionTrack()
            : new Mewkin2.Sequences.Object.UniversalSelfActionTrack();
        Track[] all = steps.Count == 0 ? [.. tracks] : [.. tracks, new Track(own, [], [.. steps])];
        var sequence = new Sequence(FrameAt(seconds), kind, all) { Name = name };
        SequenceCheck.Run(sequence);
        return sequence;
    }

    public static implicit operator Sequence(Act act) => act.Make();
}

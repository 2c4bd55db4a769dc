using Engine.Animation;
using Vorneth.Sequences;

namespace Mewkin2.Sequences;

/// <summary>Plays an animation for as long as it lasts.</summary>
public abstract class PlayableAnimationClipBase : ClipBehaviour
{
    [Saved, Convert] AnimationClip animationClip = null!;
    PlayableSequenceBase? playableSequence;
    ClipNode? node;

    public AnimationClip AnimationClip { get => animationClip; set => animationClip = value; }

    /// <summary>While it plays.</summary>
    [field: NotSaved] public ClipNode? Playable { get; set; }

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track) => playableSequence = sequence as PlayableSequenceBase;
    public override void OnSetTime(float time) => Playable!.Time = time;

    /// <summary>Loops begin often, so the player is kept for the next time.</summary>
    public override void OnBegin()
    {
        Playable = node ??= playableSequence!.Graph.AddClip(animationClip);
        Playable.Time = 0;
    }

    public override void OnEnd() => Playable = null;
    protected override void OnDestroy() => node?.Destroy();
}

/// <summary>Stands for what the animator plays by itself, so that a clip can fade in from there and out to it.</summary>
[Name("Animatorとブレンド")]
public sealed class PlayableAnimatorBlendClip : ClipBehaviour;

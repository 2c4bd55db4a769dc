using Engine.Animation;
using Vorneth.Sequences;

namespace Mewkin2.Sequences;

/// <summary>Plays an animation for as long as it lasts.</summary>
public abstract class PlayableAnimationClipBase : ClipBehaviour
{
    [Saved, Convert] AnimationClip animationClip = null!;
    PlayableSequenceBase? playableSequence;

    public AnimationClip AnimationClip { get => animationClip; set => animationClip = value; }

    /// <summary>While it plays.</summary>
    [field: NotSaved] public ClipNode? Playable { get; set; }

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track) => playableSequence = sequence as PlayableSequenceBase;
    public override void OnBegin() => Playable = playableSequence!.Graph.AddClip(animationClip);
    public override void OnSetTime(float time) => Playable!.Time = time;

    public override void OnEnd()
    {
        Playable?.Destroy();
        Playable = null;
    }
}

/// <summary>Stands for what the animator plays by itself, so that a clip can fade in from there and out to it.</summary>
[Name("Animatorとブレンド")]
public sealed class PlayableAnimatorBlendClip : ClipBehaviour;

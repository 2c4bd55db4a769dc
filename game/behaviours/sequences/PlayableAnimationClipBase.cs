using Engine.Animation;
using Vorneth.Sequences;

namespace Mewkin2.Sequences;

/// <summary>Plays an animation for as long as it lasts.</summary>
public abstract class PlayableAnimationClipBase : ClipBehaviour
{
    [Saved, Convert] AnimationClip animationClip = null!;
    ClipNode? node;

    public AnimationClip AnimationClip { get => animationClip; set => animationClip = value; }

    /// <summary>While it plays.</summary>
    [field: NotSaved] public ClipNode? Playable { get; set; }

    public override void OnMake(SequenceBehaviour? sequence) => node = ((PlayableSequenceBase)sequence!).Graph.AddClip(animationClip);
    public override void OnSetTime(float time) => Playable!.Time = time;

    public override void OnBegin()
    {
        Playable = node!;
        Playable.Time = 0;
    }

    public override void OnEnd() => Playable = null;
    protected override void OnDestroy() => node?.Destroy();
}

/// <summary>Stands for what the animator plays by itself, so that a clip can fade in from there and out to it.</summary>
[Name("Animatorとブレンド")]
public sealed class PlayableAnimatorBlendClip : ClipBehaviour;

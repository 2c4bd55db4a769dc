/*
 * Mixes up to two clips and lays the result over an animator. OnMake builds a mixer with two
 * inputs and an output in the sequence's graph; OnCreate gives the output its animator, and OnRest
 * forgets that animator. When clips change, OnChangeClip picks the mode and connects the inputs,
 * OnChangeWeight shares out the weights between mixer and output, and OnProgress writes the
 * output's weight.
 */
using Engine.Animation;
using Vorneth.Sequences;

namespace Mewkin2.Sequences;

/// <summary>Lays animations over what an animator plays by itself. The kinds of tracks differ in whose animator that is.</summary>
public abstract class PlayableAnimationTrackBase : TrackBehaviour
{
    enum Mode { BlendIn, BlendOut, Animation }

    Animator? target;
    GraphOutput output = null!;
    MixerNode mixer = null!;
    Mode currentMode = Mode.Animation;
    float currentFromWeight, currentToWeight;

    protected PlayableSequenceBase PlayableSequence { get; private set; } = null!;
    protected BindingResolver BindingResolver { get; private set; } = null!;

    /// <summary>A second clip takes part.</summary>
    [field: NotSaved] public bool IsClipBlending { get; set; }

    /// <summary>How far the animator's own animation is covered.</summary>
    [field: NotSaved] public float CurrentWeight { get; set; }

    /// <summary>Asked once, when the sequence is prepared.</summary>
    protected abstract Animator? InitAndGetAnimator();

    public override void OnMake(SequenceBehaviour? sequence)
    {
        var graph = ((PlayableSequenceBase)sequence!).Graph;
        output = graph.AddOutput(Name, null);
        output.Source = mixer = graph.AddMixer(2);
    }

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence)
    {
        // Both properties are set before InitAndGetAnimator, which takes no arguments and can only
        // find the sequence and the bindings through them.
        BindingResolver = resolver;
        PlayableSequence = (PlayableSequenceBase)sequence!;
        target = InitAndGetAnimator();
        output.Target = target;
    }

    public override void OnRest() => target = null;

    public override void OnPlay() => output.Weight = 0f;
    public override void OnStop() => output.Weight = 0f;
    public override void OnSetSpeed(float speed) => mixer.Speed = speed;

    public override void OnChangeClip(ClipBehaviour? fromClip, float fromWeight, ClipBehaviour? toClip, float toWeight)
    {
        // An animator blend clip has no animation of its own: as the first clip it means fading in
        // from the animator, as the second fading out to it.
        currentMode = fromClip is PlayableAnimatorBlendClip
            ? Mode.BlendIn
            : toClip is PlayableAnimatorBlendClip ? Mode.BlendOut : Mode.Animation;
        if (currentMode == Mode.Animation)
            output.Weight = 1f;
        Connect(0, fromClip);
        Connect(1, toClip);
        OnChangeWeight(fromWeight, toWeight);
        if (PlayableSequence.Graph.Clock == GraphClock.Manual && target.IsAlive())
            target.Rebind();
        IsClipBlending = toClip is PlayableAnimationClipBase or PlayableAnimatorBlendClip;
    }

    void Connect(int input, ClipBehaviour? clip)
    {
        // Always emptied first, so an input whose new clip has no Playable, such as an animator
        // blend clip or one that hasn't begun, keeps nothing of the old one.
        mixer.Disconnect(input);
        if (clip is PlayableAnimationClipBase { Playable: { } playable })
            mixer.Connect(input, playable);
    }

    /// <summary>Fading with the animator is the output's part; a lone clip counts fully within the mix.</summary>
    public override void OnChangeWeight(float fromWeight, float toWeight)
    {
        (currentFromWeight, currentToWeight) = (fromWeight, toWeight);
        // The input skipped here belongs to the animator blend clip and has nothing connected, so
        // its old weight doesn't matter.
        if (currentMode != Mode.BlendIn)
            mixer.SetWeight(0, currentMode == Mode.BlendOut ? 1f : fromWeight);
        if (currentMode != Mode.BlendOut)
            mixer.SetWeight(1, currentMode == Mode.BlendIn ? 1f : toWeight);
    }

    public override void OnProgress(float fromTime, float toTime)
    {
        // The rate is the share that the animator keeps for itself; at 1 the track is not seen.
        // With a rate of 0.4, fading in at a toWeight of 0.5 gives 0.6 * 0.5 = 0.3. The switch
        // binds tighter than the multiplication, so the factor holds for every mode.
        var own = target.IsAlive() ? target.GetForceAnimatorRate() : 0f;
        CurrentWeight = (1f - own) * currentMode switch
        {
            Mode.BlendIn => currentToWeight,
            Mode.BlendOut => currentFromWeight,
            _ => 1f,
        };
        output.Weight = CurrentWeight;
    }
}

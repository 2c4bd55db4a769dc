/*
 * Plays the animations of a timeline track through a MixGraph that feeds the bound Animator.
 * OnStart builds one clip node per usable input, OnFrame passes on weights and times, and OnStop
 * destroys the graph.
 */
namespace Engine.Animation;

/// <summary>Plays clips on an <see cref="Animator"/>, over what its controller shows.</summary>
[Serializable]
public sealed class AnimationTrack : TimelineTrack
{
    public override Type BindingType => typeof(Animator);

    public override TrackMixer CreateMixer() => new Mixer();

    sealed class Mixer : TrackMixer
    {
        MixGraph? graph;
        ClipNode[] nodes = [];
        MixerNode? mixer;

        protected override void OnStart()
        {
            // The manual clock leaves time to OnFrame, which hands each node its stretch of the
            // clip.
            graph = new MixGraph("timeline") { Clock = GraphClock.Manual };
            mixer = graph.AddMixer(Inputs.Length);
            // Inputs without an animation leave their slot null, which keeps the indexes equal to
            // those of Inputs; OnFrame passes over them.
            nodes = new ClipNode[Inputs.Length];
            for (var i = 0; i < nodes.Length; i++)
                if (Inputs[i].Clip is AnimationPart { Animation: { } animation })
                    mixer.Connect(i, nodes[i] = graph.AddClip(animation), 0f);
            graph.AddOutput("timeline", Bound as Animator).Source = mixer;
            graph.Play();
        }

        protected override void OnFrame(float from, float time)
        {
            for (var i = 0; i < nodes.Length; i++)
            {
                if (nodes[i] is not { } node || Inputs[i].Clip is not AnimationPart part)
                    continue;
                mixer!.SetWeight(i, Inputs[i].Weight);
                // This is the timeline moment at which the animation's second 0 would fall. With
                // Start 10, Skip 2 and Speed 2 it is 9, so at time 10 the node stands at (10 - 9)
                // * 2 = 2, just past the skipped part.
                var start = part.Start - part.Skip / part.Speed;
                node.Play((from - start) * part.Speed, (time - start) * part.Speed);
            }
        }

        protected override void OnStop() => graph?.Destroy();
    }
}

[Serializable]
public sealed class AnimationPart : TimelineClip
{
    AnimationPart() { }

    public AnimationPart(AnimationClip animation, float start, float length = 0f)
        => (Animation, DisplayName, Start, Length) = (animation, animation.Name, start, length > 0f ? length : animation.Length);

    [field: Saved] public AnimationClip? Animation { get; private set; }
    [field: Saved] public float Speed { get; set; } = 1f;

    /// <summary>How many seconds of the animation are left out at its start.</summary>
    [field: Saved] public float Skip { get; set; }
}

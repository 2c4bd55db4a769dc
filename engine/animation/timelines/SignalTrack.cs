/*
 * Sends named signals from a timeline to a component that reacts to them. On each frame the
 * track's mixer looks for markers in the stretch just played and passes their signals to the bound
 * SignalReceiver, which invokes the reactions registered for that same signal.
 */
namespace Engine.Animation;

/// <summary>A name that timelines and those who react to them share. Compared by identity.</summary>
public sealed class Signal : DataAsset
{
    Signal() { }

    public Signal(string name) => Name = name;
}

/// <summary>A moment at which a signal is sent.</summary>
[Serializable]
public sealed class SignalMarker
{
    SignalMarker() { }

    public SignalMarker(float time, Signal signal) => (Time, Signal) = (time, signal);

    [field: Saved] public float Time { get; private set; }
    [field: Saved] public Signal? Signal { get; set; }
}

/// <summary>Sends signals to a <see cref="SignalReceiver"/>.</summary>
[Serializable]
public sealed class SignalTrack : TimelineTrack
{
    [Saved] List<SignalMarker> markers = [];

    public List<SignalMarker> Markers
    {
        get => markers;
        init => markers = value;
    }

    public override Type BindingType => typeof(SignalReceiver);

    /// <summary>
    /// A marker may lie behind the last clip, so the end is moved out to the latest marker.
    /// </summary>
    public override float End
    {
        get
        {
            var end = base.End;
            foreach (var marker in markers)
                end = Math.Max(end, marker.Time);
            return end;
        }
    }

    public override TrackMixer CreateMixer() => new Mixer(this);

    sealed class Mixer(SignalTrack track) : TrackMixer
    {
        protected override void OnFrame(float from, float time)
        {
            // The start is excluded and the end included, so adjoining frames send a marker once:
            // one at 1.0 is sent by the frame from 0.9 to 1.0, not by that from 1.0 to 1.1.
            foreach (var marker in track.markers)
                if (marker.Signal is { } signal && marker.Time > from && marker.Time <= time)
                    (Bound as SignalReceiver)?.Receive(signal);
        }
    }
}

/// <summary>Runs a reaction, saved with the tree, for each signal that it knows.</summary>
public sealed class SignalReceiver : Component
{
    [Saved] List<SignalReaction> reactions = [];

    public List<SignalReaction> Reactions => reactions;

    /// <summary>
    /// Adds a new reaction on each call, even for a signal that is known already; Receive then runs
    /// both, in the order they were added.
    /// </summary>
    public SavedEvent On(Signal signal)
    {
        var reaction = new SignalReaction { Signal = signal };
        reactions.Add(reaction);
        return reaction.Reaction;
    }

    public void Receive(Signal signal)
    {
        // Counting by index lets a reaction add further ones while this runs, which would make a
        // foreach throw.
        for (var i = 0; i < reactions.Count; i++)
            if (reactions[i].Signal == signal)
                reactions[i].Reaction.Invoke();
    }
}

[Serializable]
public sealed class SignalReaction
{
    [field: Saved] public Signal? Signal { get; set; }
    [field: Saved] public SavedEvent Reaction { get; private set; } = new();
}

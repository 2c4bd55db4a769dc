namespace Engine.Animation;

/// <summary>
/// A controller with some clips exchanged, for one or several animators; the controller that it wraps stays untouched. A
/// change shows when the state is played the next time.
/// </summary>
public sealed class ControllerOverride : AnimationController
{
    [Saved] AnimationController? source;
    readonly Dictionary<string, AnimationClip> replaced = new(4);

    ControllerOverride() { }

    public ControllerOverride(AnimationController source) => (this.source, Name) = (source.Source, source.Name);

    internal override AnimationController Source => source ?? this;

    /// <summary>
    /// The clip that plays in place of the one of that name, or in the state of that name. None takes a replacement
    /// back. Null when the controller knows no such name.
    /// </summary>
    public AnimationClip? this[string name]
    {
        get => replaced.GetValueOrDefault(name) ?? Original(name);
        set
        {
            if (value is null)
                replaced.Remove(name);
            else
                replaced[name] = value;
        }
    }

    public AnimationClip? Original(string name)
        => Source.Clips.FirstOrDefault(clip => clip.Name == name)
            ?? Layers.SelectMany(l => l.States).FirstOrDefault(state => state.Name == name)?.Motions.FirstOrDefault()?.Clip;

    internal override AnimationClip? ClipOf(ControllerState state, AnimationClip? clip)
        => replaced.GetValueOrDefault(state.Name) ?? (clip is null ? null : replaced.GetValueOrDefault(clip.Name, clip));
}

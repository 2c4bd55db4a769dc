namespace Engine.Animation;

/// <summary>
/// Which clips an <see cref="Animator"/> plays and when: layers of states, and parameters that lead from one state to
/// the next. Made with <see cref="ControllerMaker"/>.
/// </summary>
public class AnimationController : DataAsset, ISaveHooks
{
    [Saved] internal List<AnimatorParameter> ParameterList = [];
    [Saved] internal List<ControllerLayer> LayerList = [];
    PoseLayout? layout;

    public IReadOnlyList<AnimatorParameter> Parameters => Source.ParameterList;
    public IReadOnlyList<ControllerLayer> Layers => Source.LayerList;

    /// <summary>All clips, as the controller brings them.</summary>
    public IEnumerable<AnimationClip> Clips
        => Layers.SelectMany(l => l.States).SelectMany(s => s.Motions).Select(m => m.Clip).OfType<AnimationClip>().Distinct();

    /// <summary>The controller whose states and parameters count.</summary>
    internal virtual AnimationController Source => this;

    /// <summary>What all its animators share is made beside the game.</summary>
    void ISaveHooks.AfterLoad()
    {
        _ = Layout;
        foreach (var layer in LayerList)
            _ = layer.First;
    }

    internal PoseLayout Layout => Source.layout ??= new PoseLayout(Source.Clips);

    internal virtual AnimationClip? ClipOf(ControllerState state, AnimationClip? clip) => clip;
}

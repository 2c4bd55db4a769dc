using Engine.Animation;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.Sequences;

/// <summary>A sequence whose steps run in a scripting context.</summary>
public interface IVisualScriptable
{
    Context? Context { get; }
}

/// <summary>Owns the graph that the animations of one sequence play in.</summary>
public abstract class PlayableSequenceBase : SequenceBehaviour
{
    MixGraph? graph;

    /// <summary>Its clips move on with the game's time, unless the sequence is paused.</summary>
    public MixGraph Graph { get => graph!; set => graph = value; }

    public override void OnMake(SequenceBehaviour? sequence) => graph = new MixGraph(Name);
    public override void OnRest() => Graph.Reset();
    protected override void OnDestroy() => graph?.Destroy();
    public override void OnSetTime(float time) => Graph.Evaluate();

    public override void OnPlay()
    {
        RunByTime();
        Graph.Play();
    }

    public override void OnStop() => Graph.Stop();
    public override void OnPause() => Graph.Clock = GraphClock.Manual;

    public override void OnResume()
    {
        RunByTime();
        Graph.Play();
    }

    void RunByTime()
    {
        if (Graph.Clock != GraphClock.Manual)
            return;
        Graph.Clock = GraphClock.Game;
        Graph.Stop();
    }

    public override void OnProgress(float fromTime, float toTime)
    {
        if (Graph.Clock == GraphClock.Manual)
            Graph.Evaluate(toTime - fromTime);
    }
}

/// <summary>Runs in the context that the director's owner left in its <see cref="Director.UserData"/>.</summary>
public abstract class ScriptedSequence : PlayableSequenceBase, IVisualScriptable
{
    [field: NotSaved] public Context? VisualScriptingContext { get; set; }

    Context? IVisualScriptable.Context => VisualScriptingContext;

    public sealed override bool CanRest => true;

    public override void OnCreate(BindingResolver resolver)
    {
        base.OnCreate(resolver);
        VisualScriptingContext = UserData as Context;
    }

    public override void OnRest()
    {
        base.OnRest();
        VisualScriptingContext = null;
    }
}

[Name("キャラシーケンス")]
public sealed class CharaSequence : ScriptedSequence;

[Name("Objectシーケンス")]
public sealed class ObjectSequence : ScriptedSequence;

/// <summary>A scene's; it names all that it acts on by bindings.</summary>
[Name("Timeline")]
public sealed class TimelineSequence : PlayableSequenceBase;

using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// For whoever lives by one AI after another. What the earlier ones needed is there for the next, which finds nothing of what
/// they knew.
/// </summary>
public sealed class AIPlace
{
    /// <summary>Few scripts have more to remember.</summary>
    const int Entries = 16;

    Context context = MakeContext();
    AIRunner.IEvaluatorHandler latest = new AIHandler();

    /// <summary>What all of them know, until <see cref="Clear"/>.</summary>
    public Blackboard Blackboard => context.Blackboard;

    public void Clear()
    {
        // A step that has led here within its own tick may still write down what it did.
        if (latest.IsReleased)
            context.Clear();
        else
            context = MakeContext();
    }

    static Context MakeContext() => new(new Blackboard(room: Entries), events: new Events());

    /// <inheritdoc cref="AIRunner.Push(IRootAI, Blackboard?, float, bool)"/>
    /// <returns>Only for as long as it lasts: the next one may get the same.</returns>
    public AIRunner.IEvaluatorHandler Push(AIRunner runner, IRootAI ai, float interval = 0f, bool randomizeInterval = false)
        => latest = runner.Push(ai, context, interval, randomizeInterval, latest);
}

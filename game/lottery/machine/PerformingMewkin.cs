using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>Belongs to a show on the field. Whoever runs the show moves it; it has no life of its own.</summary>
public sealed class PerformingMewkin : MewkinBase
{
    /// <summary>From now on it does what the script says.</summary>
    public void Perform(IRootAI script, Blackboard blackboard)
    {
        InitializeAIRunner();
        blackboard.Set<CharaBase>(BlackboardKey.Self, this);
        var played = AIRunner.Push(script, blackboard);
        if (Director is { } director)
            director.UserData = played.Context;
        Show(isImmediate: true);
        AIRunner.Tick();
    }

    /// <summary>Its part of a frame.</summary>
    public void Step()
    {
        Execute();
        AIRunner.Tick();
        LateExecute();
    }

    public void EndPerformance()
    {
        Director?.Stop();
        AIRunner.OrNull()?.Dispose();
    }
}

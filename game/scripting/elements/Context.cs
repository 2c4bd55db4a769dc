namespace Vorneth.VisualScripting;

/// <summary>What the steps of one run share. The one who runs them makes it the current one before it calls them.</summary>
public sealed class Context(Blackboard? blackboard = null, Random? random = null, Events? events = null)
{
    public static Context? Current { get; set; }

    /// <summary>For what rests between two runs, and should hold on to none of those whom it met.</summary>
    internal static readonly Context Nobody = new();

    public Blackboard Blackboard { get; set; } = blackboard ?? new Blackboard();

    public Random Random { get => random ?? Random.Shared; set => random = value; }

    // Many scripts need none.
    public Events Events { get => events ??= new Events(); set => events = value; }

    /// <summary>For another run, which finds nothing of those before.</summary>
    public void Clear()
    {
        Blackboard.Clear();
        events?.Clear();
    }

    static int running;

    /// <summary>For whoever runs steps: a run within another one gives the outer one its context back at the end.</summary>
    internal static Run Begin(Context? context)
    {
        var run = new Run(Current);
        Current = context;
        running++;
        return run;
    }

    internal readonly struct Run(Context? outer) : IDisposable
    {
        public void Dispose()
        {
            if (--running > 0)
                Current = outer;
        }
    }

    public static void Push(Context ctx) => Current = ctx;
    public static void Pop() => Current = null;

    /// <summary>Other belongings for the current one.</summary>
    public static void Set(Blackboard blackboard, Random random, Events events)
    {
        var current = Current ?? throw new InvalidOperationException("no script is running");
        (current.Blackboard, current.Random, current.Events) = (blackboard, random, events);
    }
}

namespace Vorneth.VisualScripting;

/// <summary>A step that runs again and again, for somebody else each time.</summary>
interface IRunCounter
{
    int Runs { get; }
}

/// <summary>Hands on one call, if its step still does what it did, and is there for the next one.</summary>
sealed class Later
{
    static readonly Stack<Later> Resting = [];

    readonly Action call;
    IRunCounter? owner;
    Action? step;
    int run;

    Later() => call = Call;

    public static Action Take(IRunCounter owner, Action step)
    {
        var later = Resting.TryPop(out var used) ? used : new Later();
        (later.owner, later.run, later.step) = (owner, owner.Runs, step);
        return later.call;
    }

    void Call()
    {
        if (owner is null)
            return;
        var next = owner.Runs == run ? step : null;
        (owner, step) = (null, null);
        Resting.Push(this);
        next?.Invoke();
    }
}

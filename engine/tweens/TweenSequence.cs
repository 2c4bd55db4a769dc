/*
 * Plays tweens and calls on one time line by turning its own eased share into a position in
 * seconds. The building methods keep the parts sorted by start and stretch Duration; Apply then
 * takes the parts on through Pass, or back through PassBack. The last position tells the
 * direction, and each part's Passed flag tells whether it is done with on the present way.
 */
namespace Engine;

/// <summary>
/// Tweens, pauses and calls on one time line. It runs evenly unless it has an
/// ease, which then bends the time of all its parts.
/// </summary>
public sealed class TweenSequence : Tween
{
    sealed class Part(double at, Tween? tween, Action? call)
    {
        public readonly double At = at;
        public readonly Tween? Tween = tween;
        public readonly Action? Call = call;
        public bool Passed;
    }

    readonly List<Part> parts = [];
    double end;
    double lastStart;
    double position;

    public TweenSequence() : base(0f) => Plan.Ease = Engine.Ease.Linear;

    /// <summary>After all that is there.</summary>
    public TweenSequence Append(Tween tween) => Insert(end, tween);

    /// <summary>Together with what was added last.</summary>
    public TweenSequence Join(Tween tween) => Insert(lastStart, tween);

    public TweenSequence Insert(double at, Tween tween)
    {
        if (tween == this || tween.IsNested)
            throw new ArgumentException("a tween runs in one place only");
        tween.IsNested = true;
        // The length is read here, so delay, duration and loops of the tween must be set before it
        // is added. An endless one counts as a single pass.
        return Add(new Part(at, tween, null), tween.FullLength);
    }

    public TweenSequence Interval(float seconds)
    {
        // Set before the end grows, so a following Join starts together with the pause.
        lastStart = end;
        end += seconds;
        Duration = (float)end;
        return this;
    }

    public TweenSequence Call(Action call) => InsertCall(end, call);

    public TweenSequence InsertCall(double at, Action call) => Add(new Part(at, null, call), 0d);

    TweenSequence Add(Part part, double length)
    {
        var place = parts.Count;
        // Stops behind parts of the same time, so equals keep the order in which they were added.
        while (place > 0 && parts[place - 1].At > part.At)
            place--;
        parts.Insert(place, part);
        lastStart = part.At;
        end = Math.Max(end, part.At + length);
        Duration = (float)end;
        return this;
    }

    private protected override void Apply(float share, int carried)
    {
        // The clamp keeps an ease that overshoots from leaving the time line.
        var to = Math.Clamp(share, 0f, 1f) * end;
        var forward = to >= position;
        position = to;
        if (forward)
        {
            // The parts are sorted, so the first that is not due ends the walk. IsActive is asked
            // each time because a callback may kill the sequence.
            for (var i = 0; i < parts.Count && parts[i].At <= to + Tolerance && IsActive; i++)
                Pass(parts[i], to, carried);
        }
        else
        {
            for (var i = parts.Count - 1; i >= 0 && IsActive; i--)
                PassBack(parts[i], to, carried);
        }
    }

    static void Pass(Part part, double to, int carried)
    {
        // Once at its end it stays there: others may move the same value on.
        if (part.Passed)
            return;
        part.Tween?.EndWithOwner();
        if (part.Tween is { IsActive: true } tween)
        {
            // Makes incremental passes add up: in the third pass, carried 2, a part with two
            // incremental loops of its own begins its second at 1 + 2 * 2 = 5 whole ways.
            tween.CarriedLoops = carried;
            tween.Seek(to - part.At);
            part.Passed = to - part.At >= tween.FullLength - Tolerance;
        }
        else
        {
            part.Passed = true;
            part.Call?.Invoke();
        }
    }

    static void PassBack(Part part, double to, int carried)
    {
        part.Tween?.EndWithOwner();
        if (part.Tween is { IsActive: true } tween)
        {
            // Still beyond its end at the new time, so it keeps its end value and its mark.
            if (to - part.At >= tween.FullLength)
                return;
            part.Passed = false;
            tween.CarriedLoops = carried;
            tween.Seek(to - part.At);
        }
        else if (part.Passed && part.At >= to)
        {
            // Going back over a call runs it again, and clearing the mark lets the next way
            // forward run it too.
            part.Passed = false;
            part.Call?.Invoke();
        }
    }

    private protected override void BeginPass() => Reset();

    private protected override void Reset()
    {
        position = 0d;
        // Backwards, so that where several parts change one value, the earliest writes its start
        // value last.
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            parts[i].Passed = false;
            parts[i].Tween?.Rewind();
        }
    }

    internal override void SetActive(bool on)
    {
        base.SetActive(on);
        foreach (var part in parts)
        {
            part.Tween?.SetActive(on);
            // Seek does not end a part, so whoever awaits one goes on here at the latest, with the
            // end of the sequence.
            if (!on)
                part.Tween?.Resume();
        }
    }
}

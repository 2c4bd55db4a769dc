namespace UI.TweenAnimation;

/// <summary>
/// An animation whose timing and shape lie in one curve: the first key is the delay, the way to the last one the
/// duration, and the values are what the target gets.
/// </summary>
public abstract class TweenDataActionBase : AbstractTweenData
{
    [field: Saved] public Curve Curve { get; set; } = Curve.Linear(0f, 0f, 0.1f, 0f);

    public virtual Curve GetDefaultCurve() => Curve.Linear(0f, 0f, 0.1f, 0f);

    public override void OnCreateData() => Curve = GetDefaultCurve();

    public override float Delay
    {
        get => Curve.Keys is [var first, ..] ? first.Time : 0f;
        set => Curve = Curve.Retimed(value, 1f);
    }

    /// <summary>Writing 0 or less changes nothing.</summary>
    public override float Duration
    {
        get => Curve.Duration;
        set
        {
            if (value > 0f && Curve.Duration > 0f)
                Curve = Curve.Retimed(Delay, value / Curve.Duration);
        }
    }
}

/// <summary>The data of one kind of animation, made into motion by a TManeuver.</summary>
public abstract class TweenDataActionBase<TManeuver> : TweenDataActionBase where TManeuver : ITweenManeuver, new()
{
    public override ITweenManeuver CreateManeuver() => new TManeuver();
}

/// <summary>Something that happens once after a delay.</summary>
public abstract class TweenDataEventBase<TManeuver> : AbstractTweenData where TManeuver : ITweenManeuver, new()
{
    [field: Saved] public override float Delay { get; set; }

    /// <summary>Always 0.</summary>
    public override float Duration { get => 0f; set { } }

    public override ITweenManeuver CreateManeuver() => new TManeuver();
}

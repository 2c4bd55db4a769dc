namespace Mewkin2;

/// <summary>Turns the hands of a clock to the time of the device.</summary>
public sealed class ClockControl : Component
{
    public enum Axis
    {
        X = 0,
        Y = 1,
        Z = 2,
    }

    public Axis axis = Axis.Z;
    public bool reverse;

    /// <summary>The hands glide instead of jumping.</summary>
    public bool smoothSeconds, smoothMinutes = true;

    public Transform? second, minute, hour;

    DateTime prev;

    protected override void OnUpdate()
    {
        var now = DateTime.Now;
        if (!smoothSeconds && now.Second == prev.Second)
            return;
        prev = now;
        Turn(second, (now.Second + (smoothSeconds ? now.Millisecond / 1000f : 0f)) * 6f);
        Turn(minute, (now.Minute + (smoothMinutes ? now.Second / 60f : 0f)) * 6f);
        Turn(hour, now.Hour * 30f + now.Minute * 0.5f);
    }

    void Turn(Transform? hand, float angle)
    {
        if (!hand.IsAlive())
            return;
        var (euler, turned) = (hand.LocalEuler, reverse ? -angle : angle);
        hand.LocalEuler = axis switch
        {
            Axis.X => euler with { X = turned },
            Axis.Y => euler with { Y = turned },
            _ => euler with { Z = turned },
        };
    }
}

/*
 * Moves one layer through its states and adds the result to a pose. Advance runs the clocks first,
 * ends a fade that is due, and only then looks for an open transition, which goes through FadeTo.
 * AddTo shows what Advance left: the current state, mixed with the next one during a fade. Two
 * StatePlay objects are swapped and reused. Take and then Play must come before either.
 */
namespace Engine.Animation;

/// <summary>A layer of a controller as one animator plays it.</summary>
sealed class AnimatorLayer
{
    StatePlay current = new(), next = new();
    System.Numerics.Vector4[] frozenSums = [];
    float[] frozenCovers = [];
    bool[]? mask;
    int masked;
    bool fromFrozen;
    float faded, fade;

    public ControllerLayer Plan { get; private set; } = null!;
    public float Weight { get; set; }
    public StatePlay Current => current;

    /// <summary>Where it is fading to; its state is none when it isn't.</summary>
    public StatePlay Next => next;

    public bool IsFading => next.State is not null;

    /// <summary>Only time passes in it.</summary>
    public bool IsQuiet => !IsFading && !current.HasEvents;

    /// <summary>Becomes a layer of another controller. It is to play something first.</summary>
    public void Take(ControllerLayer plan) => (Plan, Weight, mask) = (plan, plan.Weight, null);

    public void Play(ControllerState? state, double time, AnimationController controller)
    {
        current.Begin(state, time, controller);
        EndFade();
    }

    /// <summary>Begins to fade from what shows now, which may be a fade itself.</summary>
    public void FadeTo(
        ControllerState state, float seconds, double time, AnimationController controller, AnimatorParameters parameters,
        Pose pose)
    {
        if (seconds <= 0f || current.State is null)
        {
            Play(state, time, controller);
            return;
        }
        if (IsFading)
        {
            // The mix must be caught before next begins anew and the fade's times are reset, since
            // AddStates reads both. The frozen pose then stands in for the old pair.
            AddStates(pose, parameters);
            pose.Freeze(ref frozenSums, ref frozenCovers);
            fromFrozen = true;
        }
        next.Begin(state, time, controller);
        (fade, faded) = (seconds, 0f);
    }

    void EndFade()
    {
        next.Begin(null, 0, null!);
        fromFrozen = false;
    }

    public void Advance(float seconds, AnimationController controller, AnimatorParameters parameters, Pose pose)
    {
        current.Advance(seconds, parameters, pose);
        if (IsFading)
        {
            next.Advance(seconds, parameters, pose);
            faded += seconds;
            // No transition is chosen until the fade is over.
            if (faded < fade)
                return;
            (current, next) = (next, current);
            EndFade();
        }
        // Triggers are consumed only once the target is found, so a way to a missing state leaves
        // them set.
        if (Choose(parameters) is not { } way || Plan.Find(Animator.Hash(way.To)) is not { } state)
            return;
        parameters.Consume(way.Conditions);
        FadeTo(state, way.Fade, way.Offset, controller, parameters, pose);
    }

    StateTransition? Choose(AnimatorParameters parameters)
    {
        // The first open way wins, so those from any state go before the state's own.
        foreach (var way in Plan.FromAny)
            if (way.To != current.State?.Name && IsOpen(way, parameters))
                return way;
        foreach (var way in current.State?.TransitionList ?? [])
            if (IsOpen(way, parameters))
                return way;
        return null;
    }

    bool IsOpen(StateTransition way, AnimatorParameters parameters)
    {
        if (way.ExitTime >= 0f)
        {
            // A loop opens only in a step that passes the exit time: with 0.75, going from 1.7 to
            // 1.8 lifts the floor from 0 to 1, while 1.8 to 1.9 stays at 1.
            var open = current.Loops
                ? Math.Floor(current.Time - way.ExitTime) > Math.Floor(current.Before - way.ExitTime)
                : current.Time >= way.ExitTime;
            if (!open)
                return false;
        }
        return parameters.Hold(way.Conditions);
    }

    public void AddTo(Pose pose, AnimatorParameters parameters, bool isLowest)
    {
        AddStates(pose, parameters);
        // Made again when Take has cleared it or the pose's KnownCount has changed.
        if (Plan.Parts.Length > 0 && (mask is null || masked != pose.KnownCount))
            (mask, masked) = (pose.MaskOf(Plan.Parts), pose.KnownCount);
        pose.Lay(isLowest ? 1f : Weight, mask, Plan.Blend);
    }

    void AddStates(Pose pose, AnimatorParameters parameters)
    {
        // FadeTo plays at once without positive seconds, so fade isn't 0 here. A share of 0.25
        // becomes about 0.16 below.
        var share = IsFading ? faded / fade : 0f;
        // Slow at both ends, so that the change has no edge.
        share = share * share * (3f - 2f * share);
        if (fromFrozen)
            pose.AddFrozen(frozenSums, frozenCovers, 1f - share);
        else
            current.AddTo(pose, 1f - share, parameters, Plan.Blend == LayerBlend.Add);
        if (IsFading)
            next.AddTo(pose, share, parameters, Plan.Blend == LayerBlend.Add);
    }
}

using System.Collections;
using Mewkin2.AnimationCommandParam;

namespace Mewkin2;

/// <summary>Runs lists of animation commands, at once or one after the other, in the game's time.</summary>
public sealed class AnimationCommandController : Component
{
    public IEnumerator ExecuteCommandsParallel(CommandBase[] commands, Action? onComplete = null)
    {
        var completed = 0;
        foreach (var command in commands)
            Start(command, () => completed++);
        yield return new WaitUntil(() => completed >= commands.Length);
        onComplete?.Invoke();
    }

    public IEnumerator ExecuteCommands(CommandBase[] commands, Action? onComplete = null)
    {
        foreach (var command in commands)
        {
            var isComplete = false;
            Start(command, () => isComplete = true);
            yield return new WaitUntil(() => isComplete);
        }
        onComplete?.Invoke();
    }

    /// <summary>Ends at once; the command goes on and calls back at its end.</summary>
    public IEnumerator ExecuteCommand(CommandBase command, Action? onComplete = null)
    {
        Start(command, onComplete);
        yield break;
    }

    void Start(CommandBase command, Action? onComplete)
        => StartRoutine(command switch
        {
            CommandMoveLinear c => ExecuteMoveLinear(c, onComplete),
            CommandMoveBezier c => ExecuteMoveBezier(c, onComplete),
            CommandMoveHermite2d c => ExecuteMoveHermite2d(c, onComplete),
            CommandRotateAdditive c => ExecuteRotate(c, onComplete),
            CommandRotateEularCurve c => ExecuteRotateEularCurve(c, onComplete),
            CommandScale c => ExecuteScale(c, onComplete),
            CommandScaleRoundTrip c => ExecuteScaleRoundTrip(c, onComplete),
            CommandScaleCurve c => ExecuteScaleCurve(c, onComplete),
            CommandWait c => ExecuteWait(c, onComplete),
            CommandActive c => ExecuteActive(c, onComplete),
            _ => throw new ArgumentException($"{command} is no animation command"),
        });

    /// <summary>Steps from 0 on, once a frame, then the final state in the frame in which the time is up.</summary>
    static IEnumerator Run(float duration, Action<float> step, Action final, Action? onComplete)
    {
        for (var t = 0f; t < duration; t += Time.deltaTime)
        {
            step(t);
            yield return null;
        }
        final();
        onComplete?.Invoke();
    }

    public IEnumerator ExecuteMoveLinear(CommandMoveLinear command, Action? onComplete = null)
    {
        return Run(
            command.MoveTimes.Sum(), Step, () => SetPosition(command.TargetTrans, command.TargetPositions[^1], command.IsLocal),
            onComplete);

        void Step(float t)
        {
            var segment = 0;
            while (segment < command.MoveTimes.Length - 1 && t >= command.MoveTimes[segment])
                t -= command.MoveTimes[segment++];
            var position = Vector3.Lerp(
                command.TargetPositions[segment], command.TargetPositions[segment + 1], t / command.MoveTimes[segment]);
            SetPosition(command.TargetTrans, position, command.IsLocal);
        }
    }

    public IEnumerator ExecuteMoveBezier(CommandMoveBezier command, Action? onComplete = null)
    {
        var curve = new BezierCurve(command.ControlPositions);
        return Run(command.MoveTime,
            t => SetPosition(command.TargetTrans, curve.EvaluateUniformSpeed(t / command.MoveTime), command.IsLocal),
            () => SetPosition(command.TargetTrans, command.ControlPositions[^1], command.IsLocal),
            onComplete);
    }

    public IEnumerator ExecuteMoveHermite2d(CommandMoveHermite2d command, Action? onComplete = null)
    {
        var spline = new HermiteCurve();
        for (var i = 0; i < command.TargetPositions.Length; i++)
            spline.AddPoint(command.TargetPositions[i], command.Tangents[i], command.Tangents[i], command.MoveTimes[i]);
        var (times, segment) = (command.MoveTimes, 0);
        return Run(times[^1],
            t => SetPosition2d(command.TargetTrans, spline.Evaluate(Shape(t)), command.IsLocal),
            () => SetPosition2d(command.TargetTrans, command.TargetPositions[^1], command.IsLocal),
            onComplete);

        float Shape(float t)
        {
            if (t >= times[segment + 1] && segment + 2 < times.Length)
                segment++;
            if (command.animationCurves?.ElementAtOrDefault(segment) is not { } curve)
                return t;
            var (start, length) = (times[segment], times[segment + 1] - times[segment]);
            return start + Math.Clamp(curve.Evaluate((t - start) / length), 0f, 1f) * length;
        }
    }

    public IEnumerator ExecuteRotate(CommandRotateAdditive command, Action? onComplete = null)
        => Run(command.Time, _ => command.TargetTrans.LocalEuler += command.Rotate * (Time.deltaTime * 30f), static () => { }, onComplete);

    public IEnumerator ExecuteRotateEularCurve(CommandRotateEularCurve command, Action? onComplete = null)
    {
        var length = LastKey(command.EularCurveX, command.EularCurveY, command.EularCurveZ);
        return Run(length, Turn, () => Turn(length), onComplete);

        void Turn(float t) => command.TargetTrans.LocalEuler
            = command.baseEular + At(t, 0f, command.EularCurveX, command.EularCurveY, command.EularCurveZ);
    }

    public IEnumerator ExecuteScale(CommandScale command, Action? onComplete = null)
    {
        var from = command.FromScale ?? command.TargetTrans.LocalScale;
        return Run(command.Time,
            t => command.TargetTrans.LocalScale = Vector3.Lerp(from, command.ToScale, t / command.Time),
            () => command.TargetTrans.LocalScale = command.ToScale,
            onComplete);
    }

    public IEnumerator ExecuteScaleRoundTrip(CommandScaleRoundTrip command, Action? onComplete = null)
    {
        var from = command.FromScale ?? command.TargetTrans.LocalScale;
        yield return Run(
            command.GoTime, t => command.TargetTrans.LocalScale = Vector3.Lerp(from, command.ToScale, t / command.GoTime),
            static () => { }, null);
        yield return Run(command.WaitTime, static _ => { }, static () => { }, null);
        yield return Run(command.BackTime,
            t => command.TargetTrans.LocalScale = Vector3.Lerp(command.ToScale, from, t / command.BackTime),
            () => command.TargetTrans.LocalScale = from,
            onComplete);
    }

    public IEnumerator ExecuteScaleCurve(CommandScaleCurve command, Action? onComplete = null)
    {
        var length = LastKey(command.CurveX, command.CurveY, command.CurveZ);
        return Run(length, Scale, () => Scale(length), onComplete);

        void Scale(float t)
            => command.TargetTrans.LocalScale = command.baseScale * At(t, 1f, command.CurveX, command.CurveY, command.CurveZ);
    }

    public IEnumerator ExecuteWait(CommandWait command, Action? onComplete = null)
        => Run(command.Time, static _ => { }, static () => { }, onComplete);

    public IEnumerator ExecuteActive(CommandActive command, Action? onComplete = null)
        => Run(0f, static _ => { }, () => command.TargetObject.SetActiveCheck(command.IsActive), onComplete);

    static float LastKey(params ReadOnlySpan<Curve?> curves)
    {
        var last = 0f;
        foreach (var curve in curves)
            if (curve is { Keys: [.., var key] })
                last = Math.Max(last, key.Time);
        return last;
    }

    static Vector3 At(float t, float otherwise, Curve? x, Curve? y, Curve? z)
        => new(x?.Evaluate(t) ?? otherwise, y?.Evaluate(t) ?? otherwise, z?.Evaluate(t) ?? otherwise);

    public static void SetPosition(Transform target, Vector3 position, bool isLocal)
    {
        if (isLocal)
            target.LocalPosition = position;
        else
            target.Position = position;
    }

    /// <summary>The depth stays.</summary>
    public static void SetPosition2d(Transform target, Vector2 position, bool isLocal)
        => SetPosition(target, new Vector3(position, isLocal ? target.LocalPosition.Z : target.Position.Z), isLocal);
}

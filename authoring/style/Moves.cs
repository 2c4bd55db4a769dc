using UI.TweenAnimation;

namespace Authoring;

/// <summary>How things on the screen move. What arrives goes a little too far and settles; what leaves is quicker.</summary>
public static class Moves
{
    /// <summary>A dialog or a balloon.</summary>
    public static TweenDataSequence PopIn(string target = "") => Of("pop-in",
        new TweenDataScale { TargetTag = target, Curve = Through((0, 0.6f), (0.16f, 1.06f), (0.26f, 1f)) },
        new TweenDataFade { TargetTag = target, Curve = Curve.Linear(0, 0, 0.1f, 1) });

    public static TweenDataSequence PopOut(string target = "") => Of("pop-out",
        new TweenDataScale { TargetTag = target, Curve = Through((0, 1), (0.05f, 1.03f), (0.15f, 0.7f)) },
        new TweenDataFade { TargetTag = target, Curve = Curve.Linear(0.05f, 1, 0.15f, 0) });

    public static TweenDataSequence FadeIn(float seconds) => Of("in", new TweenDataFade { Curve = Curve.Linear(0, 0, seconds, 1) });
    public static TweenDataSequence FadeOut(float seconds) => Of("out", new TweenDataFade { Curve = Curve.Linear(0, 1, seconds, 0) });

    /// <summary>From below, as far as the given way.</summary>
    public static TweenDataSequence RiseIn(float way, string target = "") => Of("rise-in",
        new TweenDataMove { TargetTag = target, TargetAxis = Axis.Y, Curve = Through((0, -way), (0.2f, way * 0.04f), (0.3f, 0)) });

    public static TweenDataSequence SinkOut(float way, string target = "") => Of("sink-out",
        new TweenDataMove
        {
            TargetTag = target,
            TargetAxis = Axis.Y,
            Curve = new Curve(new CurveKey(0, 0), new CurveKey(0.18f, -way, -way * 14, 0)),
        });

    /// <summary>A button's face goes down onto its edge. How the whole gives way, the common canvas says for all of them.</summary>
    public static TweenDataSequence Press(string face) => Of("press",
        new TweenDataMove { TargetTag = face, TargetAxis = Axis.Y, Curve = Through((0, 0), (0.06f, -Style.PillEdge)) });

    public static TweenDataSequence Release(string face) => Of("release",
        new TweenDataMove { TargetTag = face, TargetAxis = Axis.Y, Curve = Through((0, -Style.PillEdge), (0.1f, 2), (0.18f, 0)) });

    /// <summary>Pops up, stays to be read, and floats away: the whole life of a hint.</summary>
    public static TweenDataSequence Hint(float seconds, string target = "") => Of("hint",
        new TweenDataScale { TargetTag = target, Curve = Through((0, 0.5f), (0.14f, 1.08f), (0.24f, 1), (seconds, 1)) },
        new TweenDataMove
        {
            TargetTag = target,
            TargetAxis = Axis.Y,
            Curve = Through((0, -24), (0.2f, 0), (seconds - 0.25f, 0), (seconds, 28)),
        },
        new TweenDataFade { TargetTag = target, Curve = Through((0, 0), (0.1f, 1), (seconds - 0.2f, 1), (seconds, 0)) });

    /// <summary>Up and down for ever.</summary>
    public static TweenDataSequence Bob(float height, float seconds, string target = "")
    {
        var bob = Of("bob", new TweenDataMove
        {
            TargetTag = target,
            TargetAxis = Axis.Y,
            Curve = Through((0, 0), (seconds / 2, height), (seconds, 0)),
        });
        bob.IsLoop = true;
        return bob;
    }

    /// <summary>A beat now and then, for ever.</summary>
    public static TweenDataSequence Beat(string target = "")
    {
        var beat = Of("beat", new TweenDataScale
        {
            TargetTag = target,
            Curve = Through((0, 1), (0.12f, 1.2f), (0.26f, 0.96f), (0.36f, 1), (1.5f, 1)),
        });
        beat.IsLoop = true;
        return beat;
    }

    /// <summary>In and out, for ever: something waits to be pressed.</summary>
    public static TweenDataSequence Breathe(string target = "")
    {
        var breath = Of("breathe", new TweenDataScale { TargetTag = target, Curve = Through((0, 1), (0.8f, 1.035f), (1.8f, 1)) });
        breath.IsLoop = true;
        return breath;
    }

    public static TweenDataSequence Of(string name, params AbstractTweenData[] tweens) => new() { Name = name, Tweens = tweens };

    /// <summary>A curve that is level at each of its points.</summary>
    public static Curve Through(params (float Time, float Value)[] points)
        => new([.. points.Select(static p => new CurveKey(p.Time, p.Value))]);
}

namespace Engine;

/// <summary>What was set on a tween before it starts.</summary>
struct TweenPlan(Ease ease)
{
    public Ease Ease = ease;
    public Func<float, float>? CustomEase;
    public float Delay;
    public int Loops = 1;
    public TweenLoop LoopMode;
    public TweenPass Pass;
    public bool Unscaled;
    public IMortal? Owner;
    public CancellationToken Token;

    public readonly float Eased(float share) => CustomEase is null ? Ease.At(share) : CustomEase(share);
}

/// <summary>The settings of a tween, to be chained where it is made.</summary>
public static class TweenSettings
{
    /// <summary>Out-quad where nothing is said; sequences run evenly.</summary>
    public static T Ease<T>(this T tween, Ease ease) where T : Tween
    {
        (tween.Plan.Ease, tween.Plan.CustomEase) = (ease, null);
        return tween;
    }

    /// <summary>A curve over 0 to 1; its values may leave that range.</summary>
    public static T Ease<T>(this T tween, Curve curve) where T : Tween => tween.Ease(curve.Evaluate);

    public static T Ease<T>(this T tween, Func<float, float> ease) where T : Tween
    {
        tween.Plan.CustomEase = ease;
        return tween;
    }

    public static T Delay<T>(this T tween, float seconds) where T : Tween
    {
        tween.Plan.Delay = Math.Max(0f, seconds);
        return tween;
    }

    /// <param name="count">How many passes in all; <see cref="Tween.Endless"/> for no end.</param>
    public static T Loops<T>(this T tween, int count, TweenLoop mode = TweenLoop.Restart) where T : Tween
    {
        tween.Plan.Loops = count < 0 ? Tween.Endless : Math.Max(1, count);
        tween.Plan.LoopMode = mode;
        return tween;
    }

    public static T Pass<T>(this T tween, TweenPass pass) where T : Tween
    {
        tween.Plan.Pass = pass;
        return tween;
    }

    /// <summary>Runs on while the game's time stands still or runs faster.</summary>
    public static T Unscaled<T>(this T tween, bool on = true) where T : Tween
    {
        tween.Plan.Unscaled = on;
        return tween;
    }

    /// <summary>Killed when the object or component is destroyed.</summary>
    public static T EndWith<T>(this T tween, IMortal owner) where T : Tween
    {
        tween.Plan.Owner = owner;
        return tween;
    }

    /// <summary>Killed when the token is cancelled.</summary>
    public static T EndWith<T>(this T tween, CancellationToken token) where T : Tween
    {
        tween.Plan.Token = token;
        return tween;
    }

    public static T OnStart<T>(this T tween, Action call) where T : Tween
    {
        tween.Started += call;
        return tween;
    }

    public static T OnUpdate<T>(this T tween, Action call) where T : Tween
    {
        tween.Updated += call;
        return tween;
    }

    public static T OnStep<T>(this T tween, Action call) where T : Tween
    {
        tween.Stepped += call;
        return tween;
    }

    public static T OnComplete<T>(this T tween, Action call) where T : Tween
    {
        tween.Completed += call;
        return tween;
    }

    public static T OnKill<T>(this T tween, Action call) where T : Tween
    {
        tween.Killed += call;
        return tween;
    }
}

namespace Mewkin2.Puzzle;

/// <summary>A number that runs after its target. The target may move on at any time; nothing is lost on the way.</summary>
sealed class CountUp(Component owner, Action<int> show)
{
    Tween? tween;

    public int Shown { get; private set; }
    public int Target { get; private set; }

    public void Set(int value)
    {
        tween?.Kill();
        (Target, Shown) = (value, value);
        show(value);
    }

    /// <summary>Single steps, and steps back, happen at once.</summary>
    /// <returns>False when a newer target has taken over.</returns>
    public async Task<bool> RunTo(int target, float seconds)
    {
        if (target - Shown < 2)
        {
            Set(target);
            return true;
        }
        tween?.Kill();
        Target = target;
        var mine = tween = Tweens.FromTo(Shown, target, seconds, Show).Ease(Ease.Linear).EndWith(owner);
        await mine;
        return mine == tween && mine.IsCompleted;
    }

    void Show(int value)
    {
        if (value == Shown)
            return;
        Shown = value;
        show(value);
    }
}

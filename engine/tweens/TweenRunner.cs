/*
 * Moves the listed tweens on, each in the list for its pass and its clock. Add only queues a
 * tween; Place sorts the queue into the lists when a run begins, and the private Run advances one
 * list and drops what is over. Unscaled fixed tweens move only in RunUnscaledFixedSteps.
 */
namespace Engine;

/// <summary>The running tweens, by the pass in which they move.</summary>
sealed class TweenRunner
{
    /// <summary>
    /// Held back until Place, so that a callback that makes a tween does not change the list being
    /// walked.
    /// </summary>
    readonly List<Tween> fresh = [];
    readonly List<Tween>[] running = [[], [], [], [], [], []];
    double unscaledFixedTime;

    /// <summary>Its settings are read when the next pass begins.</summary>
    public void Add(Tween tween)
    {
        tween.IsListed = true;
        fresh.Add(tween);
    }

    public void Run(TweenPass pass)
    {
        Place();
        Run(ListOf(pass, unscaled: false), pass == TweenPass.Fixed ? Clock.FixedDelta : Clock.Delta);
        if (pass != TweenPass.Fixed)
            Run(ListOf(pass, unscaled: true), Clock.UnscaledDelta);
    }

    /// <summary>Fixed steps that go on while the game's time stands still.</summary>
    public void RunUnscaledFixedSteps()
    {
        Place();
        // The rest is kept: with steps of 0.02, a frame of 0.05 makes two and leaves 0.01.
        unscaledFixedTime += Clock.UnscaledDelta;
        for (; unscaledFixedTime >= Clock.FixedDelta; unscaledFixedTime -= Clock.FixedDelta)
            Run(ListOf(TweenPass.Fixed, unscaled: true), Clock.FixedDelta);
    }

    List<Tween> ListOf(TweenPass pass, bool unscaled) => running[(int)pass * 2 + (unscaled ? 1 : 0)];

    void Place()
    {
        foreach (var tween in fresh)
        {
            if (tween.IsNested)
                tween.IsListed = false;
            else
                ListOf(tween.Plan.Pass, tween.Plan.Unscaled).Add(tween);
        }
        fresh.Clear();
    }

    static void Run(List<Tween> tweens, float seconds)
    {
        // Survivors move down in order: with B over, A B C becomes A C C, and the tail is cut.
        var kept = 0;
        for (var i = 0; i < tweens.Count; i++)
        {
            var tween = tweens[i];
            try
            {
                tween.IsListed = tween.Advance(seconds);
            }
            catch (Exception error)
            {
                Faults.Report($"a tween is given up: {error}");
                tween.IsListed = false;
                tween.Abandon();
            }
            if (tween.IsListed)
                tweens[kept++] = tween;
        }
        tweens.RemoveRange(kept, tweens.Count - kept);
    }
}

/*
 * Picks one of several looks for a number by its size and tells derived classes when a look first
 * appears or rises. Init sets the limits and has to come before Show. Show finds the grade,
 * switches the look, draws the number and only then calls OnStart or OnGradeUp, so these can rely
 * on Shown being in place. Stop returns to the state without a grade.
 */
using Engine.UI;
using Mewkin2.Puzzle;

namespace Mewkin2;

/// <summary>A number that looks the grander the more it counts.</summary>
public abstract class UIPuzzleGradeImageCount : Component
{
    /// <summary>Lowest first.</summary>
    public UIPuzzleImageCount[] gradeRoots = [];

    ThresholdTable gradeValues = new();

    /// <summary>-1 while nothing is shown.</summary>
    protected int currentGrade = -1;

    protected int currentCount;

    public UIPuzzleImageCount[] GradeRoots => gradeRoots;
    /// <summary>
    /// Only valid while currentGrade is 0 or more.
    /// </summary>
    protected UIPuzzleImageCount Shown => gradeRoots[currentGrade];

    public void Init(int[] limits)
    {
        // Pairs each limit with its index, which is the grade: limits 3 and 6 become (3, 0) and
        // (6, 1).
        gradeValues = new ThresholdTable([.. limits.Select(static (limit, i) => (limit, i))]);
        Stop();
    }

    public virtual void Stop()
    {
        foreach (var grade in gradeRoots)
            grade.SetEnable(false);
        (currentGrade, currentCount) = (-1, 0);
        foreach (var group in Owner.FindAll<CanvasGroup>(inactive: true))
            group.Alpha = 1f;
    }

    public int GetGrade(int count) => gradeValues.IndexOf(count);

    /// <summary>A smaller number keeps the look that was reached.</summary>
    public virtual void Show(Vector2 position, int count)
    {
        if (GetGrade(count) is not (>= 0 and var grade))
            return;
        // The grade never falls before Stop: if grade 2 is shown and the new count is worth 1, the
        // look stays at 2 while the number changes.
        var before = currentGrade;
        (currentGrade, currentCount) = (Math.Max(grade, before), count);
        if (currentGrade != before)
            ChangeLook(before);
        Shown.Show(position, count, mix: currentGrade == gradeRoots.Length - 1);
        if (before < 0)
            OnStart(position);
        else if (currentGrade > before)
            OnGradeUp(position);
    }

    protected void ChangeLook(int before)
    {
        if (before >= 0)
            gradeRoots[before].SetEnable(false);
        Shown.SetEnable(true);
    }

    public virtual void OnStart(Vector2 position) { }
    public virtual void OnGradeUp(Vector2 position) { }

    public void PlayTween(UIPuzzleImageCount.AnimType type, Action? onComplete = null) => Shown.PlayTween(type, onComplete);

    /// <summary>Takes the place of the effect in the slot.</summary>
    protected static void Change(ref ParticleEffect? slot, ParticleEffect? next)
    {
        // The old effect is cleaned and stopped before its reference is lost; passing null just
        // empties the slot.
        slot.OrNull()?.Clean();
        slot.OrNull()?.Stop();
        slot = next;
    }
}

/*
 * Turns a sequence asset into maneuvers, one for each pair of tween and target, and passes later
 * calls on to them. Init must come first, since without it there are no maneuvers to act on. Loads
 * run as routines of the owner and are gathered in loads, so that StopLoad can end them.
 * CreateSequence asks each maneuver for its tween and puts them side by side into one sequence.
 */
using System.Collections;

namespace UI.TweenAnimation;

/// <summary>Plays one sequence asset for its owner: finds the targets once and builds a fresh tween for each play.</summary>
public sealed class TweenAnimationController(Component owner)
{
    readonly List<Routine> loads = [];
    ITweenManeuver[] maneuvers = [];
    TweenLoop? loopType;

    public void Init(TweenDataSequence data)
    {
        var root = (owner as ITweenAnimationPlayer)?.Root ?? owner.Transform;
        var tags = root.Owner.FindAll<TweenTargetTag>(inactive: true);
        var made = new List<ITweenManeuver>();
        foreach (var tween in data.Tweens)
        {
            if (tween.TargetTag == "")
                Add(tween, root);
            // Each matching tag gets a maneuver of its own: three objects with the same tag make
            // three, and a tag that nobody carries makes none.
            foreach (var tag in tags)
                if (tween.TargetTag != "" && tag.tagName == tween.TargetTag)
                    Add(tween, tag.Transform);
        }
        maneuvers = [.. made];
        loopType = data.IsLoop ? data.TargetLoopType : null;

        void Add(AbstractTweenData tween, Transform target)
        {
            var maneuver = tween.CreateManeuver();
            // TweenActionManeuverBase reads the target's value here, and Reset brings that value
            // back.
            maneuver.Init(tween, target);
            made.Add(maneuver);
        }
    }

    public void Reset() => Tell(static m => m.Reset());
    public void UpdateBasePosition() => Tell(static m => m.UpdateBasePosition());
    public void OnRequestPlay() => Tell(static m => m.OnRequestPlay());
    public void OnStart() => Tell(static m => m.Start());
    public void OnStepComplete() => Tell(static m => m.StepComplete());
    public void OnEnd() => Tell(static m => m.End());
    public void OnDestroy() => Tell(static m => m.OnDestroy());

    void Tell(Action<ITweenManeuver> word)
    {
        foreach (var maneuver in maneuvers)
            word(maneuver);
    }

    public bool IsRequireLoad => Array.Exists(maneuvers, static m => m.IsRequireLoad);

    /// <summary>Ends when everything that the targets need is there.</summary>
    public IEnumerator Load()
    {
        if (!owner.Owner.Active)
            yield break;
        StopLoad();
        yield return LoadAll();
        loads.Clear();
    }

    /// <summary>Calls back in any case; <see cref="StopLoad"/> doesn't concern it.</summary>
    public void LoadAsync(Action? onComplete)
    {
        if (!owner.Owner.Active)
        {
            onComplete?.Invoke();
            return;
        }
        StopLoad();
        owner.StartRoutine(LoadAndTell(onComplete));
        // Takes the routines gathered so far out of reach of StopLoad, which would keep the
        // callback from coming.
        loads.Clear();
    }

    IEnumerator LoadAndTell(Action? onComplete)
    {
        yield return LoadAll();
        onComplete?.Invoke();
    }

    IEnumerator LoadAll()
    {
        // Shared by all the callbacks: with three maneuvers, one done leaves 2, and the wait goes
        // on until the last. Without maneuvers it ends at its first check.
        var loading = 0;
        foreach (var maneuver in maneuvers)
        {
            loading++;
            loads.Add(owner.StartRoutine(maneuver.Load(() => loading--)));
        }
        yield return new WaitUntil(() => loading < 1);
    }

    public void StopLoad()
    {
        foreach (var load in loads)
            load.Stop();
        loads.Clear();
    }

    /// <summary>A new sequence, which begins by itself.</summary>
    public TweenSequence CreateSequence(CreateSequenceParameter? parameter = null)
    {
        parameter ??= CreateSequenceParameter.GetDefaultParam();
        // The tweens go in at 0 and differ by their own delays; with a timeScale of 2, a delay of
        // 0.5 becomes 1.
        var sequence = new TweenSequence().EndWith(owner);
        foreach (var maneuver in maneuvers)
            if (maneuver.GetTween(parameter.timeScale) is { } tween)
                sequence.Insert(0, tween);
        // An override counts even when the asset doesn't loop; null means a single pass.
        if ((parameter.isOverrideLoop ? parameter.overrideLoopType : loopType) is { } loop)
            sequence.Loops(Tween.Endless, loop);
        return sequence;
    }
}

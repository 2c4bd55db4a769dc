/*
 * Plays sequence 0 of the players directly below the target as one staggered tween. OnInit finds
 * and initialises them, and a request or a reset looks for them again. Loading, start, end and
 * CreateTween all work on the list from the latest search, so a player added later waits for the
 * next one.
 */
using System.Collections;

namespace UI.TweenAnimation;

/// <summary>Plays the first sequence of every player directly below the target, spread over its own time.</summary>
public sealed class TweenDataPlayerListTrigger : TweenDataActionBase<TweenPlayerListTriggerManeuver>
{
    /// <summary>The last one begins.</summary>
    [field: Saved] public bool IsInverse { get; set; }

    public override Curve GetDefaultCurve() => Curve.Linear(0f, 0f, 0.1f, 1f);
}

public sealed class TweenPlayerListTriggerManeuver : TweenTriggerManeuver<TweenDataPlayerListTrigger>
{
    const int TARGET_INDEX = 0;

    ITweenAnimationPlayer[] targetList = [];

    protected override void OnInit()
    {
        targetList = FindPlayers();
        foreach (var player in targetList)
            player.Init();
    }

    ITweenAnimationPlayer[] FindPlayers()
        => target.Owner.GetComponentsInOneLowerChildrenWithoutSelf<ITweenAnimationPlayer>(includeInactive: true);

    /// <summary>Objects may have come or gone since the last play.</summary>
    protected override void OnRequestPlay() => Refresh(static _ => { });

    protected override void OnReset() => Refresh(static player => player.Reset(TARGET_INDEX));

    void Refresh(Action<ITweenAnimationPlayer> known)
    {
        var players = FindPlayers();
        foreach (var player in players)
        {
            // Players are matched by Root. A newcomer is only initialised, and the known action is
            // not called for it.
            if (Array.Exists(targetList, old => old.Root == player.Root))
                known(player);
            else
                player.Init();
        }
        targetList = players;
    }

    protected override bool IsRequireLoad => Array.Exists(targetList, static player => player.IsRequireLoad(TARGET_INDEX));

    protected override IEnumerator OnLoad()
    {
        // Each finished load counts down; with no players the wait is over at once.
        var loading = targetList.Length;
        foreach (var player in targetList)
            player.LoadAsync(TARGET_INDEX, () => loading--);
        yield return new WaitUntil(() => loading < 1);
    }

    protected override void OnStart()
    {
        foreach (var player in targetList)
            player.OnStart(TARGET_INDEX);
    }

    protected override void OnEnd()
    {
        foreach (var player in targetList)
            player.OnEnd(TARGET_INDEX);
    }

    /// <summary>
    /// Three players of 0.4 seconds in a duration of 1 begin (1 - 0.4) / 2 = 0.3 apart, at 0, 0.3
    /// and 0.6. If the average exceeds the duration, the interval is 0 and they begin together.
    /// </summary>
    protected override Tween? CreateTween(float duration)
    {
        var count = targetList.Length;
        // A player without data adds 0 seconds but still counts in the average.
        var sum = targetList.Sum(static player => player.Data.ElementAtOrDefault(TARGET_INDEX)?.GetTotalSec() ?? 0f);
        if (sum <= 0f)
            return null;
        // One of average length that begins last ends with the trigger.
        var interval = count < 2 ? 0f : Math.Max(0f, (duration - sum / count) / (count - 1));
        TweenSequence? all = null;
        for (var i = 0; i < count; i++)
        {
            if (targetList[i].CreateSequence(TARGET_INDEX) is not { } sequence)
                continue;
            all ??= new TweenSequence();
            // All are inserted at 0, and the delay alone spreads them. A player without a sequence
            // leaves its slot empty.
            all.Insert(0, sequence.Delay(interval * (data.IsInverse ? count - 1 - i : i)));
        }
        return all;
    }
}

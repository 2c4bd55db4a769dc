using System.Collections;

namespace UI.TweenAnimation;

/// <summary>Plays a sequence of another player as a part of this one.</summary>
public sealed class TweenDataPlayerTrigger : TweenDataActionBase<TweenPlayerTriggerManeuver>
{
    [field: Saved] public int TargetIndex { get; set; }

    /// <summary>The other sequence keeps its own length instead of filling this one's.</summary>
    [field: Saved] public bool IsIgnoreTime { get; set; }

    public override Curve GetDefaultCurve() => Curve.Linear();
}

public sealed class TweenPlayerTriggerManeuver : TweenTriggerManeuver<TweenDataPlayerTrigger>
{
    ITweenAnimationPlayer? player;

    int Index => data.TargetIndex;
    TweenDataSequence? Triggered => player?.Data.ElementAtOrDefault(Index);

    protected override void OnInit()
    {
        if (!HasTag())
            return;
        player = target.Get<ITweenAnimationPlayer>();
        if (player is null)
            Faults.Report($"{target.Owner.Name}にITweenAnimationPlayerがありません");
        else
            player.Init();
    }

    /// <summary>Without a tag the trigger would play the very sequence that it belongs to.</summary>
    bool HasTag()
    {
        if (data.TargetTag != "")
            return true;
        Faults.Report("TargetTagが指定されていません(無限ループになります)");
        return false;
    }

    protected override void OnReset() => player?.Reset(Index);
    protected override void OnRequestPlay() => player?.OnRequestPlay(Index);
    protected override void OnStart() => player?.OnStart(Index);
    protected override bool IsRequireLoad => player?.IsRequireLoad(Index) ?? false;
    protected override IEnumerator? OnLoad() => player?.Load(Index);

    /// <summary>A loop has begun a play of its own by now, which goes on.</summary>
    protected override void OnEnd()
    {
        if (Triggered is not { IsLoop: true })
            player?.OnEnd(Index);
    }

    protected override Tween? CreateTween(float duration)
    {
        if (!HasTag() || player is not { } other)
            return null;
        if (Triggered is not { } sequence)
        {
            Faults.Report($"{other}にTweenDataSequenceが挿さっていません");
            return null;
        }
        if (sequence.IsLoop)
            return new TweenSequence().Call(() => other.Play(Index));
        var length = sequence.GetTotalSec();
        return other.CreateSequence(
            Index, new CreateSequenceParameter { timeScale = data.IsIgnoreTime || length <= 0f ? 1f : data.Duration / length });
    }
}

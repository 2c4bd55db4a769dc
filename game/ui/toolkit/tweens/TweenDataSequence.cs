namespace UI.TweenAnimation;

/// <summary>An authored animation: tweens that run side by side.</summary>
public sealed class TweenDataSequence : DataAsset
{
    [field: Saved] public bool IsLoop { get; set; }
    [field: Saved] public TweenLoop TargetLoopType { get; set; }

    /// <summary>The length of the time line on which it is edited.</summary>
    [field: Saved] public float EditSec { get; set; } = 3f;

    [field: Saved] public AbstractTweenData[] Tweens { get; set; } = [];

    /// <summary>Until the last tween ends, in seconds.</summary>
    public float GetTotalSec() => Tweens.Select(static tween => tween.GetTotalSec()).DefaultIfEmpty().Max();
}

/// <summary>What one tween of a sequence does, and to whom.</summary>
public abstract class AbstractTweenData : DataAsset
{
    /// <summary>The <see cref="TweenTargetTag"/> of its targets; empty for the player's own root.</summary>
    [field: Saved] public string TargetTag { get; set; } = "";

    public abstract float Delay { get; set; }
    public abstract float Duration { get; set; }
    public abstract ITweenManeuver CreateManeuver();

    /// <summary>Fills in what suits the kind when somebody begins a new one.</summary>
    public virtual void OnCreateData() { }

    public float GetTotalSec() => Delay + Duration;
}

/// <summary>Makes its object a target of every tween data with the same tag.</summary>
public sealed class TweenTargetTag : Component
{
    public string tagName = "";
}

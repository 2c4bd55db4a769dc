using System.Collections;

namespace UI.TweenAnimation;

/// <summary>Animates one property of one target, as a tween data says.</summary>
public interface ITweenManeuver
{
    void Init(AbstractTweenData data, Transform target);

    /// <summary>The target looks as it did at first.</summary>
    void Reset();

    /// <summary>Movements count from where the target stands now.</summary>
    void UpdateBasePosition();

    /// <summary>The target jumps to the look with which the animation begins.</summary>
    void Start();

    void OnRequestPlay();
    bool IsRequireLoad { get; }
    IEnumerator Load(Action onComplete);

    /// <summary>Null when there is nothing to play.</summary>
    Tween? GetTween(float timeScale);

    /// <summary>One pass of the sequence has ended.</summary>
    void StepComplete();

    void End();
    void OnDestroy();
}

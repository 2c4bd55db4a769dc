namespace Mewkin2;

/// <summary>Takes the taps on the collider beside it.</summary>
public interface ITapHandler
{
    /// <summary>Takes taps also while only a few chosen things do.</summary>
    bool IsTarget { get; set; }

    /// <summary>Off: a short tap is meant for what lies behind it.</summary>
    bool AnswersTaps { get; }

    void OnTapDown();

    /// <summary>The finger moved on, or is about to be lifted.</summary>
    void OnTapLeave();

    void OnTapUp();
}

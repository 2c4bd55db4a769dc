namespace Mewkin2;

/// <summary>Takes the taps on the collider beside it.</summary>
public interface ITapHandler
{
    /// <summary>Takes taps also while only a few chosen things do.</summary>
    bool IsTarget { get; set; }

    /// <summary>Off: a short tap is meant for what lies behind it.</summary>
    bool AnswersTaps { get; }

    /// <summary>Its collider fits who moves in it: a finger anywhere in there is meant for them.</summary>
    bool IsBody { get; }

    void OnTapDown();

    /// <summary>The finger moved on, or is about to be lifted.</summary>
    void OnTapLeave();

    void OnTapUp();
}

namespace Mewkin2;

/// <summary>A place on the field from which journeys start: its balloon tells how far the present one is.</summary>
public interface ITripBase
{
    public enum TripState { Preparation = 0, Running = 1, Result = 2, CoolTime = 3 }

    /// <summary>What the balloon hangs over.</summary>
    Transform BalloonPositionTransform { get; }

    TripState State { get; }
    bool IsRepaired { get; }
    bool IsGone { get; }

    /// <summary>Seconds, and from 0 to 1.</summary>
    int LeftTimeSecond { get; }
    float ProgressRate { get; }
    int LeftCoolTimeSecond { get; }
    float CoolTimeProgressRate { get; }

    /// <summary>Offers to be there sooner.</summary>
    void OnOpenRunningInfo();
}

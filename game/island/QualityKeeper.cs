namespace Mewkin2;

/// <summary>
/// Keeps the island's picture as fine as the machine draws it in time, as long as the player hasn't chosen how fine it is.
/// </summary>
public sealed class QualityKeeper : Component
{
    /// <summary>Once is enough, however often it changes.</summary>
    static bool hasTold;

    readonly QualityPace pace = new();
    bool wasSimplified;

    protected override void OnEnable() => FramePace.Measured += Follow;
    protected override void OnDisable() => FramePace.Measured -= Follow;

    void Follow()
    {
        if (QualityManager.IsChosenByPlayer || !GameManager.I.CanShowPopup)
            return;
        var level = pace.Judge(QualityManager.Mode, FramePace.Length, FramePace.Wanted);
        wasSimplified |= level > QualityManager.Mode;
        QualityManager.Adapt(level);
        if (!wasSimplified || hasTold || ServiceLocator<ITutorials>.Instance is { IsTutorial: true } || Newcomers.IsAnybodyComing)
            return;
        hasTold = true;
        // The title needn't say it once more.
        QualityManager.WasAutoDedicated = false;
        CommonUI.I.TellOfQuality().Forget();
    }
}

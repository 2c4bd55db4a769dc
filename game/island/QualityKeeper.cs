namespace Mewkin2;

/// <summary>
/// Keeps the island's picture as fine as the machine draws it in time, as long as the player hasn't chosen how fine it is.
/// </summary>
public sealed class QualityKeeper : Component
{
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
        // A new player has other things to see, and hears of it at the title.
        if (!wasSimplified || QualityManager.IsTold || GameManager.I.IsFirstLaunch
            || ServiceLocator<ITutorials>.Instance is { IsTutorial: true } || Newcomers.IsAnybodyComing)
            return;
        // The title needn't say it once more.
        (QualityManager.IsTold, QualityManager.WasAutoDedicated) = (true, false);
        GameUI.I.PopupController.Regist(
            PopupController.PopupLayoutType.BasicModeless, new UIPopupBasicModeless.Param { Message = CommonUI.QualityNews });
    }
}

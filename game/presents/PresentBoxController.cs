namespace Mewkin2;

/// <summary>Tells on the main screen of presents that wait, and of those that won't wait much longer.</summary>
public sealed class PresentBoxController
{
    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    DateTime toldUntil;

    public void OnGameStart() => TellOfLastDay();

    /// <summary>Some have no other day left. The player hears of it once, and again when a new day has begun.</summary>
    /// <returns>The notice opens.</returns>
    public bool TellOfLastDay()
    {
        var data = ServerDataManager.I;
        if (data.UserPresentSummary is not { ExpireApproaching: true } || !HasPassed(toldUntil))
            return false;
        toldUntil = data.UserDailyMissionSummary is { EndAt: var tomorrow } && !HasPassed(tomorrow) ? tomorrow : data.Time.Now + Day;
        ShowExpireApproachingDialog();
        return true;
    }

    static bool HasPassed(DateTime time) => ServerDataManager.I.Time.GetRemainingTime(time) <= TimeSpan.Zero;

    public void ShowExpireApproachingDialog()
        => GameUI.I.Stacker.Open<UIPresentBoxExpireApproachingDialog>(
            UIPresentBoxExpireApproachingDialog.AssetPath, new AppUIStackerDefaultParam { enableFader = true }).Forget();

    public void UpdatePresentButton()
    {
        if (ServerDataManager.I.UserPresentSummary is not { } summary || !GameUI.IsValid || !GameUI.I.Top.IsAlive())
            return;
        var isWaiting = summary.PresentCount > 0;
        GameUI.I.Top.Header.SetPresentBoxVisible(isWaiting);
        GameUI.I.Top.SetEnableBadge(UIGameTop.BadgeType.PresentBox, isWaiting);
    }
}

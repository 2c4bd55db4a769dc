namespace Mewkin2;

/// <summary>Tells on the main screen of presents that wait, and of those that won't wait much longer.</summary>
public sealed class PresentBoxController
{
    public void OnGameStart()
    {
        if (ServerDataManager.I.UserPresentSummary is { ExpireApproaching: true })
            ShowExpireApproachingDialog();
    }

    public void ShowExpireApproachingDialog()
        => GameUI.I.Stacker.Open<UIPresentBoxExpireApproachingDialog>(UIPresentBoxExpireApproachingDialog.AssetPath, new AppUIStackerDefaultParam { enableFader = true }).Forget();

    public void UpdatePresentButton()
    {
        if (ServerDataManager.I.UserPresentSummary is not { } summary || !GameUI.IsValid || !GameUI.I.Top.IsAlive())
            return;
        var isWaiting = summary.PresentCount > 0;
        GameUI.I.Top.Header.SetPresentBoxVisible(isWaiting);
        GameUI.I.Top.SetEnableBadge(UIGameTop.BadgeType.PresentBox, isWaiting);
    }
}

namespace Mewkin2;

/// <summary>The main screen as the data sees it: what it shows is brought up to date when records change.</summary>
public interface IMainScreen
{
    void UpdateHeader(bool isImmediate);
    void UpdateGoldNum(bool isImmediate);
    void UpdateTokenNum(bool isImmediate);
    void UpdateLotteryTicketNum(bool isImmediate);
    void UpdateCoinNum(bool isAnimation, float duration);
    void UpdateAssignItemInventory();
    void UpdateItemCollecting();
    void UpdateSubscription();
    void UpdateBanner();
    void ReloadNoticeBar();

    void SetShopBadge(bool isEnabled);
    void SetClothesBadge(bool isEnabled);
    void SetCollectionBadge(bool isEnabled);

    /// <summary>Presents a level-up of the player once the screen is free for it.</summary>
    void OnLevelUp();
}
